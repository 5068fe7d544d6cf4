import { CalendarCheck, Camera, Ruler } from 'lucide-vue-next'
import { isInClientMenu, offersToClients, type ClientAppOption } from '@/records'
import { vouchersOf } from '@/records/vouchers'
import { ownProfessional } from '@/shell/account/account'
import { plansElsewhere } from '@/shell/account/ownClient'
import { checkIfPaymentsAreEnabledHelper } from '@/shell/account/payments'
import type { IconName } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'

interface Section {
  route: string
  icon: IconName
  label: () => string
  /** By which his professional can hide it. */
  option?: ClientAppOption
  /** Where it takes more than that for the page to be of use. */
  shown?: () => boolean
}

export const hasShop = () => checkIfPaymentsAreEnabledHelper() && offersToClients(ownProfessional(), 'store')

/** The pages of a client that have no tab at the foot of his phone. */
const sections: Section[] = [
  { route: 'scheduleClient', icon: 'calendar', label: () => t('generalwords.CALENDARY') },
  { route: 'bookSessions', icon: CalendarCheck, label: () => t('booking.BOOKINGS'), option: 'bookings' },
  { route: 'nutritionPlan', icon: 'food', label: () => t('generalwords.NUTRY'), option: 'nutrition' },
  { route: 'metrics', icon: Ruler, label: () => t('home.body.MEASURES'), option: 'evolution' },
  { route: 'viewPhotos', icon: Camera, label: () => t('home.body.PHOTOS'), option: 'evolution' },
  {
    route: 'manageSubscriptionByClient',
    icon: 'card',
    label: () => t('clientPlan.MY_PLAN'),
    shown: () => checkIfPaymentsAreEnabledHelper() || plansElsewhere().length > 0,
  },
  {
    route: 'ownVouchers',
    icon: 'voucher',
    label: () => t('modals.addsessionvoucher.VOUCHERS'),
    shown: () => vouchersOf(caller().client).length > 0,
  },
  {
    route: 'upgradeShop',
    icon: 'cart',
    label: () => t('clients.clientsoptions.SHOP'),
    option: 'store',
    shown: hasShop,
  },
  {
    route: 'clientGroups',
    icon: 'group',
    label: () => t('clients.clientside.groups.COMMUNITY'),
    option: 'community',
  },
]

const ofUse = () => sections.filter(({ shown }) => shown?.() ?? true)

/** All that he may open, for the page of his account. */
export const offeredSections = () =>
  ofUse().filter(({ option }) => !option || offersToClients(ownProfessional(), option))

/** Those at hand on his home. */
export const menuSections = () =>
  ofUse().filter(({ option }) => !option || isInClientMenu(ownProfessional(), option))
