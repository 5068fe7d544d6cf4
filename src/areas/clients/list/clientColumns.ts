import { h } from 'vue'
import { RouterLink } from 'vue-router'
import { fullName, type Client } from '@/records'
import type { ClientTable } from '@/records'
import { formatDate } from '@/shell/words/dates'
import { Icon, RingGauge } from '@/shell/kit'
import type { Column } from '@/shell/kit/table'
import { t } from '@/shell/language'
import { isProfessional, Professionals } from '@/shell/live'
import { collaborators } from '@/shell/account/team'
import ClientName from './clientName.vue'
import StatusChip from './statusChip.vue'

const notOnPhones = 'd-none d-md-table-cell'
const wide = 'd-none d-lg-table-cell'
const wider = 'd-none d-xl-table-cell text-nowrap'

/** What the list tells of each client. Clients who are gone or not here yet have little to tell. */
export function clientColumns(table: ClientTable): Column<Client>[] {
  const name: Column<Client> = {
    label: t('clients.tableclients.NAME'),
    field: 'personalData.fullName',
    formatter: (client) => h(ClientName, { client }),
  }
  if (table === 'archived' || table === 'leads') {
    return [
      name,
      { label: t('clients.tableclients.EMAIL'), field: 'personalData.email', class: 'text-break' },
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
    {
      label: t('clients.tableclients.STATE'),
      field: 'subscriptionData.status',
      sort: false,
      formatter: (client) => h(StatusChip, { client }),
    },
    ...(isProfessional() && collaborators().length > 0 ? [trainer()] : []),
    {
      label: t('clients.tableclients.DAYACTIVE'),
      field: 'createdAt',
      class: wider,
      formatter: ({ createdAt }) => formatDate(createdAt),
    },
    {
      label: t('clients.tableclients.TAGS'),
      field: 'tags',
      sort: false,
      class: wide,
      formatter: ({ tags = [] }) => h('span', { class: 'd-flex flex-wrap gap-1' }, tags.map(tagBadge)),
    },
    {
      label: t('clients.tableclients.COMPLIANCEORDER'),
      field: 'subscriptionData.compliance',
      sort: false,
      class: notOnPhones,
      formatter: gauges,
    },
    {
      label: t('clients.tableclients.LASTACT'),
      field: 'subscriptionData.compliance.lastCalEventCompleted',
      class: wider,
      formatter: ({ subscriptionData }) => formatDate(subscriptionData.compliance?.lastCalEventCompleted),
    },
    {
      label: t('clients.tableclients.PURCHASES'),
      field: 'subscriptionData.unreadPurchases',
      sort: false,
      class: wider,
      formatter: purchases,
    },
  ]
}

const trainer = (): Column<Client> => ({
  label: t('clients.tableclients.TRAINER'),
  field: 'subscriptionData.collaboratorId',
  sort: false,
  class: wide,
  formatter: trainerNames,
})

/** Two plan names stand for clients without a plan. */
function planText({ subscriptionData: { plan_name, waitingForOfferedPlan } }: Client): string {
  if (plan_name === 'Añadido') return ''
  if (plan_name !== 'Invitado') return plan_name ?? ''
  return t(waitingForOfferedPlan ? 'clients.table.PAYPLAN' : 'clients.tableclients.NOPLAN')
}

function trainerNames({ subscriptionData }: Client): string {
  const trainers = (subscriptionData.collaboratorId ?? []).flatMap((id) => Professionals.get(id) ?? [])
  return trainers.map(fullName).join(', ')
}

const tagBadge = (tag: string) =>
  h('span', { class: 'badge text-bg-light text-truncate', style: 'max-width: 9rem', title: tag }, tag)

function gauges({ subscriptionData: { compliance } }: Client) {
  return h('span', { class: 'd-flex gap-2' }, [
    h(RingGauge, { value: compliance?.week, caption: t('dashboard.clientstatus.WEEK') }),
    h(RingGauge, { value: compliance?.month, caption: t('dashboard.clientstatus.MONTH') }),
  ])
}

/** A cart while the client has bought something that nobody here has looked at. */
function purchases({ _id, subscriptionData }: Client) {
  if (!subscriptionData.unreadPurchases) return undefined
  const to = { name: 'clientInformation', params: { clientId: _id } }
  return h(RouterLink, { to, class: 'btn btn-icon' }, () =>
    h(Icon, { name: 'cart', label: t('clients.tableclients.NEWPURCHASES') }),
  )
}
