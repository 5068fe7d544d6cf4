/*
 * Turns the wizard's form into short translated texts: the titles of its steps, and one-line
 * summaries of what, when, for whom and how often. The summaries collect parts that may be missing
 * and let `joined` drop the empty ones, so a half-filled form gives a shorter line without stray
 * separators. `wordsOfKind` holds translation keys, not texts, so the language in force at the
 * call decides. Nothing here changes the form.
 */
import { fullName, type Professional } from '@/records'
import type { AgendaKind } from '@/records/agenda'
import type { RecurrenceChoice } from '@/records/planning'
import { t } from '@/shell/language'
import { caller, Professionals } from '@/shell/live'
import { getDayWeekShort } from '@/shell/words/calendarNames'
import { daySlashed } from '@/shell/words/dates'
import { isBookable, type WizardForm } from './form'

/** What the wizard calls each kind, and says of it. */
export const wordsOfKind = {
  liveSession: {
    name: 'modals.newevent.SESSION',
    when: 'createEventFlow.DATEHOURTITLESESSION',
    created: 'createEventFlow.SESSIONCREATED',
  },
  calEventProf: {
    name: 'createEventFlow.MEETING',
    when: 'createEventFlow.DATEHOURTITLEMEETING',
    created: 'createEventFlow.MEETINGCREATED',
  },
  privateEvent: {
    name: 'createEventFlow.PRIVATEEVENT',
    when: 'createEventFlow.DATEHOURTITLEPRIVATEEVENT',
    created: 'createEventFlow.PRIVATEEVENTCREATED',
  },
  reminder: {
    name: 'createEventFlow.REMINDER',
    when: 'createEventFlow.DATEHOURTITLEREMINDER',
    created: 'createEventFlow.REMINDERCREATED',
  },
} satisfies Record<AgendaKind, object>

/**
 * A private event has two steps and the other kinds have three, so the length of the result
 * depends on `type`.
 */
export function stepTitles({ type, title }: WizardForm): string[] {
  // A title of nothing but spaces counts as none, and the general word takes its place.
  const firstTwo = [title.trim() || t('createEventFlow.WHAT'), t(wordsOfKind[type].when)]
  if (type === 'privateEvent') return firstTwo
  return [...firstTwo, t(type === 'reminder' ? 'createEventFlow.REMEMBERTO' : 'createEventFlow.WHO')]
}

/**
 * A caller without a professional gives undefined here, which matches no member that has an id.
 */
export const ownerLabel = (member: Professional) =>
  member._id === caller().professional?._id
    ? `${fullName(member)} ${t('createEventFlow.ME')}`
    : fullName(member)

/**
 * Drops false, undefined and '' alike: `joined(', ', 'a', false, 'b')` gives "a, b", and no parts
 * at all give ''.
 */
const joined = (between: string, ...parts: (string | false | undefined)[]) =>
  parts.filter(Boolean).join(between)

/** A text for the middle of a line. Only its first letter becomes small, since German nouns keep their capitals. */
const inLine = (key: string) => t(key).replace(/^./, (first) => first.toLowerCase())

export function whatSummary(
  { type, sessionType, sessionSource, owner }: WizardForm,
  name = t(wordsOfKind[type].name),
): string {
  // Private events and reminders leave the place out, even if the form still holds a
  // `sessionType`.
  const isHeld = (type === 'liveSession' || type === 'calEventProf') && sessionType
  const isStreamed = type === 'liveSession' && sessionType === 'online' && sessionSource
  // An owner who isn't among the professionals is simply left out of the line.
  const member = Professionals.get(owner)
  return joined(
    ' · ',
    name,
    isHeld &&
      inLine(sessionType === 'online' ? 'dashboard.nexttasks.ONLINE' : 'dashboard.nexttasks.PRESENTIAL'),
    isStreamed &&
      inLine(sessionSource === 'session' ? 'createEventFlow.ONVIDEOSESSION' : 'createEventFlow.ONLIVE'),
    member && ownerLabel(member),
  )
}

/**
 * `allDay` wins over any hours still in the form. Without a `startHour` the hours are left out,
 * whatever `endHour` says. From 10:00 to 11:00 on 12 May 2031 gives "12/05/2031, 10:00 - 11:00".
 */
export function whenSummary({ day, allDay, startHour, endHour }: WizardForm): string {
  const hours = allDay ? t('dashboard.nexttasks.ALLDAY') : startHour && `${startHour} - ${endHour}`
  return joined(', ', day && daySlashed(day), hours)
}

export function whoSummary(form: WizardForm): string {
  if (form.type === 'calEventProf') return t('createEventFlow.INVITEDCOLLABS')
  if (form.type === 'reminder') return t('createEventFlow.PARTICIPANTSTOREMIND')
  if (!isBookable(form)) return form.bookable ? t('dashboard.livesessions.NONRESERVABLE') : ''
  // A limit of 0 counts as no limit.
  return joined(
    ', ',
    t('modals.newsession.RESERVABLE'),
    !!form.limit && inLine('createEventFlow.LIMITEDSPOTS'),
    form.useVoucher && inLine('modals.newsession.USEVOUCHER'),
  )
}

/**
 * The arrays indexed with these begin with Sunday at 0, so Sunday comes last here.
 */
const fromMonday = [1, 2, 3, 4, 5, 6, 0]

export function summarizeRecurrence(rule: RecurrenceChoice | undefined): string {
  if (!rule) return t('createEventFlow.NORECURRENTEVENT')
  const names = getDayWeekShort()
  // With indexes 0 and 3 set, Wednesday is named before Sunday.
  const days = joined(', ', ...fromMonday.map((day) => !!rule.weekDaysArray[day] && names[day]))
  // A rule without weekdays can't fill the sentences below, so it gets just the general word.
  if (!days) return t('dashboard.livesessions.RECURRING')
  // `count` also picks the singular or plural text. A missing interval counts as one week.
  const numWeeks = t('createEventFlow.EVERY_WEEKS', { count: rule.eachWeeksSelect ?? 1 })
  if (rule.selectorRecurrency === 'weeksNumber')
    return t('createEventFlow.RECURRENCYSUMMARYNUMWEEKS', {
      days,
      numWeeks,
      duringWeeks: t('createEventFlow.WEEKS', { count: rule.forWeeksSelect ?? 1 }),
    })
  const endDate = rule.untilDate ? daySlashed(rule.untilDate) : ''
  return t('createEventFlow.RECURRENCYSUMMARYCONCRETEDAY', { days, numWeeks, endDate })
}
