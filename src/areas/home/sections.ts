import { CalendarCheck, Camera, Ruler } from '@lucide/vue'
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
  /** The option with which the professional can hide it. */
  option?: ClientAppOption
  /** A further condition, for a page that would be of no use otherwise. */
  shown?: () => boolean
}

export const hasShop = () => checkIfPaymentsAreEnabledHelper() && offersToClients(ownProfessional(), 'store')

/** The client's pages that have no tab at the bottom of the phone's screen. */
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

/** All that the client may open, for the account page. */
export const offeredSections = () =>
  ofUse().filter(({ option }) => !option || offersToClients(ownProfessional(), option))

/** The pages in the menu of the client's home. */
export const menuSections = () =>
  ofUse().filter(({ option }) => !option || isInClientMenu(ownProfessional(), option))
