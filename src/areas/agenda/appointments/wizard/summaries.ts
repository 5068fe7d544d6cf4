/*
 * Turns the state of the appointment wizard's form into short lines of text. Lengths go through
 * `lengthOf` and the window through `windowOf`, the conversions that `appointmentOfferOf` uses
 * too, so a summary shows what the offer would hold.
 */
import { now } from '@/shell/clock'
import { t } from '@/shell/language'
import { getTimeZone } from '@/shell/words/dates'
import type { WizardForm } from '../../wizard/form'
import { windowText } from '../words'
import { lengthOf, windowOf, type HoursForm } from './form'

export function hoursSummary(hours: HoursForm): string {
  // Zero days or an empty first day counts as not chosen. Without this test `windowOf` would fall
  // back to today and the summary would show a window that nobody picked.
  const isChosen = hours.mode === 'nextDays' ? hours.days : hours.firstDay
  const window = isChosen ? windowText(windowOf(hours, getTimeZone(), now()).dates) : undefined
  const minutes = lengthOf(hours.duration)?.number
  if (!window && !minutes) return t('appointments.DATE_RANGE')
  // The number is in minutes whatever unit was typed: 2 hours read "120 min".
  const length = minutes ? `${minutes} min` : t('appointments.SESSION_DURATION')
  return `${window ?? t('appointments.DATE_INTERVAL')}, ${length}`
}

export function buffersSummary(hours: HoursForm): string {
  const [before, after] = [lengthOf(hours.before)?.number, lengthOf(hours.after)?.number]
  if (before && after) return t('appointments.KEPT_AROUND', { before, after })
  if (before) return t('appointments.KEPT_BEFORE', { before })
  return after ? t('appointments.KEPT_AFTER', { after }) : ''
}

export function audienceSummary({ bookable, useVoucher }: WizardForm): string {
  return [
    bookable && t(bookable === 'true' ? 'modals.newaddon.VISIBLECLIENTS' : 'appointments.TAGSCLIENT'),
    useVoucher && t('modals.newsession.USEVOUCHER'),
  ]
    .filter(Boolean)
    .join(' · ')
}
