import { chatWithAll, fullName, type Client, type Professional } from '@/records'
import type { ClientTable } from '@/records'
import { chooseConversation } from '@/shell/bars/conversation'
import { callWhileLoading, confirmed, tellDone, toastFailure } from '@/shell/kit'
import type { Command } from '@/shell/kit/table'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'
import { router } from '@/shell/pages/router'
import { teamMembers } from '@/shell/account/team'
import { offerClientPage } from '../offerClientPage'
import { hasRunningPlan } from './clientStatus'

/** What can be done with one client of the list. */
export function clientCommands(table: ClientTable): Command<Client>[] {
  const open = (name: string) => (client: Client) => router.push({ name, params: { clientId: client._id } })
  if (table === 'leads') return []
  if (table === 'archived') {
    return [
      { type: 'change-status', text: t('clients.table.REACTIVATE'), action: reporting(reactivate) },
      { type: 'delete', text: t('profileprof.complete.DELETE'), action: reporting(removeForGood) },
    ]
  }
  return [
    ...teamMembers().map(unassign),
    {
      type: 'chatOwner',
      text: t('clients.table.SENDMESSAGE'),
      show: (client) => chatWithAll(caller(), client),
      action(client) {
        chooseConversation(client)
        return router.push({ name: 'Chat' })
      },
    },
    { type: 'see', icon: 'info', text: t('clients.table.SEEINFORMATION'), action: open('clientInformation') },
    { type: 'see', icon: 'chart', text: t('clients.table.PROGRESSMETRICS'), action: open('clientEvolution') },
    {
      type: 'send-mail',
      text: t('clients.table.INVITEAPP'),
      show: ({ subscriptionData }) => subscriptionData.pendingInvitation === true,
      action: reporting(invite),
    },
    { type: 'see', icon: 'archive', text: t('clients.table.DELETE'), action: reporting(archive) },
  ]
}

/** Tells why something failed; the list shows by itself what has changed. */
function reporting(run: (client: Client) => Promise<unknown>) {
  return (client: Client) => run(client).catch(toastFailure)
}

function unassign(member: Professional): Command<Client> {
  return {
    type: 'unassign',
    text: t('clients.table.QUITCLIENT', { name: fullName(member) }),
    show: ({ subscriptionData }) => subscriptionData.collaboratorId?.includes(member._id) ?? false,
    action: reporting(({ _id }) => callWhileLoading('deassignPt', member._id, _id)),
  }
}

async function archive(client: Client) {
  if (!(await endPlan(client))) return
  await callWhileLoading('archiveClient', { clientId: client._id })
  tellDone(t('rovorizovide.PERFECT'), t('modals.newevent.ARCHIVECLIENT'))
}

async function reactivate({ _id }: Client) {
  await callWhileLoading('removeArchiveClient', { clientId: _id })
  tellDone(t('rovorizovide.PERFECT'), t('clients.clientside.information.UPDATECLIENT'))
}

async function removeForGood(client: Client) {
  const isSure = await confirmed({
    title: t('dashboard.swal.SURE'),
    text: t('dashboard.swal.ACTION'),
    icon: 'error',
    cancel: t('dashboard.swal.NOBACK'),
    confirm: t('dashboard.swal.YESDELETE'),
    danger: true,
  })
  if (!isSure || !(await endPlan(client))) return
  await callWhileLoading('removeClient', { clientId: client._id })
  tellDone(t('rovorizovide.PERFECT'), t('clients.clientside.information.UPDATECLIENT'))
}

/** A client who goes would go on paying; false when the professional would rather leave things as they are. */
async function endPlan({ subscriptionData }: Client): Promise<boolean> {
  if (!hasRunningPlan(subscriptionData)) return true
  const isSure = await confirmed({
    title: t('dashboard.swal.SUBSCRIPTION'),
    text: t('dashboard.swal.CANCELSUBSCRIPTION'),
    cancel: t('dashboard.swal.NOBACK'),
    confirm: t('clients.managesubs.YESCANCEL'),
    danger: true,
  })
  if (!isSure) return false
  await callWhileLoading('stripeCancelSubscription', {
    _subscriptionId: subscriptionData.stripeSubscription!,
    canceledBy: t('clients.tableclients.TRAINER'),
  })
  return true
}

async function invite(client: Client) {
  await callWhileLoading('sendMailInvitation', { _clientInfo: { _id: client._id } })
  await offerClientPage(client._id, client.personalData.name, {
    title: `${t('clients.table.HAVEINVITED')} ${fullName(client)}`,
    text: t('clients.table.EMAILCLIENT'),
  })
}
