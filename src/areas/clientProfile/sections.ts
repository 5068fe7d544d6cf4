import type { Component } from 'vue'
import { ClientPaymentInvoice, ClientPaymentReceipt, ManageSubscription, ProductOffer } from '@/areas/billing'
import { ChatLimitCard, ContactCard, HealthCard, NotesSection, ParqCard, TrainersCard } from '@/areas/clients'
import { ClientForms } from '@/areas/forms'
import { EnergyCard } from '@/areas/nutrition'
import { ClientVouchers } from '@/areas/vouchers'
import { mayAccessPayments, type Client } from '@/records'
import { may } from '@/shell/account/preferences'

/** The tabs of a client's profile, by the names that the query `section` takes. One without blocks isn't there. */
const sections = {
  navGeneralInfo: 'clients.clientside.information.GENERALINFO',
  forms: 'clients.clientside.information.QUESTIONNAIRES',
  navPlansProducts: 'clients.clientside.information.PLANSPRODUCTS',
  payments: 'clients.clientside.information.PAYMENTS',
  notes: 'clients.clientside.information.OBSERVATIONS',
}

export type Section = keyof typeof sections

interface Block {
  section: Section
  /** Gets the `client`; mostly a `SectionCard`. */
  component: Component
  /** In the narrow column, where there is room for two. */
  aside?: boolean
  shown?(client: Client): boolean
}

/** The blocks of the tabs, from top to bottom. Blocks of other areas are imported from their index. */
// prettier-ignore
const blocks: Block[] = [
  { section: 'navGeneralInfo', component: ContactCard },
  { section: 'navGeneralInfo', component: HealthCard },
  { section: 'navGeneralInfo', component: EnergyCard },
  { section: 'navGeneralInfo', component: ParqCard, shown: ({ personalData, subscriptionData }) => Boolean(personalData.parQ?.length || subscriptionData.pendingInvitation) },
  { section: 'navGeneralInfo', component: TrainersCard, aside: true },
  { section: 'navGeneralInfo', component: ChatLimitCard, aside: true },
  { section: 'forms', component: ClientForms },
  { section: 'navPlansProducts', component: ManageSubscription },
  { section: 'navPlansProducts', component: ClientVouchers },
  { section: 'navPlansProducts', component: ProductOffer },
  { section: 'payments', component: ClientPaymentInvoice, shown: () => may(mayAccessPayments) },
  { section: 'payments', component: ClientPaymentReceipt, shown: () => may(mayAccessPayments) },
  { section: 'notes', component: NotesSection },
]

export function sectionsOf(client: Client) {
  const his = blocks.filter(({ shown }) => shown?.(client) ?? true)
  return Object.entries(sections)
    .map(([id, label]) => ({ id: id as Section, label, blocks: his.filter(({ section }) => section === id) }))
    .filter(({ blocks }) => blocks.length > 0)
}
