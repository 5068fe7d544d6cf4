/*
 * Describes the columns of a client table: a translated label, the field behind the column, CSS
 * classes and, where the raw value won't do, a formatter that turns the client into text or a Vue
 * node. The table's name decides which set is built, and for the tables that aren't archived the
 * viewer's role and team decide whether trainers are listed. Labels, role and team are looked up
 * when the columns are built, so a change in them shows only after building again. The trainer
 * names are exported because the command for unassigning a client puts them into its question.
 */
import { h } from 'vue'
import { RouterLink } from 'vue-router'
import { fullName, withoutPlan, type Client, type ClientTable } from '@/records'
import { hasHelpOn, openArticle } from '@/shell/outside/help'
import { dayDashed } from '@/shell/words/dates'
import { Icon } from '@/shell/kit'
import type { Column } from '@/shell/kit/table'
import { getAppliedLanguage, t } from '@/shell/language'
import { isProfessional, Professionals } from '@/shell/live'
import { collaborators } from '@/shell/account/team'
import ClientName from './clientName.vue'
import ComplianceGauges from './complianceGauges.vue'
import StatusChip from './statusChip.vue'

const notOnPhones = 'not-on-phones'

/**
 * Bootstrap hides an element with this class from its md breakpoint upwards, so the column is left
 * to narrow screens.
 */
const onPhones = 'd-md-none'

/** The columns of a table of clients. The one of archived clients has only a few. */
export function clientColumns(table: ClientTable): Column<Client>[] {
  const name: Column<Client> = {
    label: t('clients.tableclients.NAME'),
    field: 'personalData.fullName',
    formatter: (client) => h(ClientName, { client }),
  }
  if (table === 'archived') {
    // The spread comes first so that its class can be added without touching the shared status
    // column, which has none of its own in the full set.
    return [
      name,
      {
        label: t('clients.tableclients.EMAIL'),
        field: 'personalData.email',
        class: `${notOnPhones} text-break`,
      },
      { ...status(), class: onPhones },
    ]
  }
  return [
    name,
    {
      label: t('clients.tableclients.PLAN'),
      field: 'subscriptionData.plan_name',
      class: notOnPhones,
      formatter: planText,
    },
    status(),
    ...(isProfessional() && collaborators().length > 0 ? [trainer()] : []),
    {
      label: t('clients.tableclients.DAYACTIVE'),
      field: 'createdAt',
      class: `${notOnPhones} text-nowrap`,
      formatter: ({ createdAt }) => dayDashed(createdAt),
    },
    {
      label: t('clients.tableclients.TAGS'),
      field: 'tags',
      sort: false,
      class: notOnPhones,
      // A client without tags gets an empty stack; without the default, map would fail on
      // undefined.
      formatter: ({ tags = [] }) =>
        h('span', { class: 'vstack gap-1 align-items-start' }, tags.map(tagBadge)),
    },
    {
      label: t('clients.tableclients.COMPLIANCEORDER'),
      field: 'subscriptionData.compliance',
      sort: false,
      class: notOnPhones,
      formatter: ({ subscriptionData: { compliance } }) => h(ComplianceGauges, { compliance }),
    },
    {
      label: t('clients.tableclients.LASTACT'),
      field: 'subscriptionData.compliance.lastCalEventCompleted',
      class: `${notOnPhones} text-nowrap`,
      // Compliance may be missing, in which case the formatter hands undefined to dayDashed rather
      // than failing here.
      formatter: ({ subscriptionData }) => dayDashed(subscriptionData.compliance?.lastCalEventCompleted),
    },
    {
      label: t('clients.tableclients.PURCHASES'),
      field: 'subscriptionData.unreadPurchases',
      sort: false,
      class: `${notOnPhones} text-nowrap`,
      formatter: purchases,
    },
  ]
}

/**
 * A function rather than a constant, so that the label and the help link follow the language
 * applied at the time of the call.
 */
const status = (): Column<Client> => ({
  label: t('clients.tableclients.STATE'),
  field: 'subscriptionData.status',
  sort: false,
  // The article exists in Spanish alone.
  help:
    getAppliedLanguage() === 'es' && hasHelpOn('clientStatuses')
      ? () => openArticle('clientStatuses', 'estados-de-los-clientes')
      : undefined,
  formatter: (client) => h(StatusChip, { client }),
})

const trainer = (): Column<Client> => ({
  label: t('clients.tableclients.TRAINER'),
  field: 'subscriptionData.collaboratorId',
  sort: false,
  class: notOnPhones,
  formatter: trainerNames,
})

/**
 * An added client without a plan leaves the cell empty, and a guest reads as still to pay an
 * offered plan or as having none. Any other plan shows its own name, or nothing if the name is
 * missing.
 */
function planText({ subscriptionData: { plan_name, waitingForOfferedPlan } }: Client): string {
  if (plan_name === withoutPlan.added) return ''
  if (plan_name !== withoutPlan.guest) return plan_name ?? ''
  return t(waitingForOfferedPlan ? 'clients.table.PAYPLAN' : 'clients.tableclients.NOPLAN')
}

/**
 * Ids that Professionals doesn't know are dropped: for two ids of which one is unknown, the result
 * is the other's name alone, with no stray comma. No ids at all give an empty string.
 */
export function trainerNames({ subscriptionData }: Client): string {
  const trainers = (subscriptionData.collaboratorId ?? []).flatMap((id) => Professionals.get(id) ?? [])
  return trainers.map(fullName).join(', ')
}

/**
 * The badge is cut off at 9rem, so the title carries the whole tag for whoever hovers over it.
 */
const tagBadge = (tag: string) =>
  h('span', { class: 'badge text-bg-light text-truncate', style: 'max-width: 9rem', title: tag }, tag)

/** A cart while the client has bought something that nobody here has looked at. */
function purchases({ _id, subscriptionData }: Client) {
  if (!subscriptionData.unreadPurchases) return undefined
  const to = { name: 'clientInformation', params: { clientId: _id } }
  // The icon is passed as a function because RouterLink is a component and takes its content as a
  // slot.
  return h(RouterLink, { to, class: 'btn btn-icon' }, () =>
    h(Icon, { name: 'cart', label: t('clients.tableclients.NEWPURCHASES') }),
  )
}
