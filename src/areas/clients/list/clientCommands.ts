/*
 * Builds the menu of commands for a client in the list and carries out those that change
 * something. The table decides between two menus, and rights, team and the client's own data
 * decide which entries of the longer one show. Commands that do work on a client go through one
 * shared action, while those that only open a page or chat call the router or openChat directly.
 * Archiving and removing follow the same path: ask, cancel a running plan, call the backend, then
 * report success. Each step waits for the one before, so a refusal or a failure stops the rest.
 */
import { openChat } from '@/areas/chat'
import { callWhileLoading, confirmed, confirmedDeletion, showDone, useAction } from '@/shell/kit'
import {
  chatWithAll,
  escaped,
  firstName,
  fullName,
  mayEditClientInfo,
  mayUnassign,
  type Client,
  type ClientTable,
} from '@/records'
import { hasRunningPlan } from '@/records/clients/planEnd'
import type { Command } from '@/shell/kit/table'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'
import { router } from '@/shell/pages/router'
import { may } from '@/shell/account/preferences'
import { collaborators } from '@/shell/account/team'
import { sendAppInvitation } from '../add/appInvitation'
import { bringBack, confirmsEnding } from '../archiving'
import { offerClientPage } from '../offerClientPage'
import { trainerNames } from './clientColumns'

/**
 * What doing accepts: a job for one client whose promise settles when the job is over; its result
 * isn't used by the type.
 */
type Work = (client: Client) => Promise<unknown>

/** What can be done with one client of the list, which shows by itself what has changed. */
export function useClientCommands(table: ClientTable): () => Command<Client>[] {
  // Created once per use of the composable and shared by the menus built later, not made anew with
  // each menu.
  const action = useAction((work: Work, client: Client) => work(client))
  // Binds the job first and takes the client later: doing(archive) is the command's action, and
  // calling it with a client runs archive for that client.
  const doing = (work: Work) => (client: Client) => action.run(work, client)
  const open = (name: string) => (client: Client) => router.push({ name, params: { clientId: client._id } })

  // The menu is built on each call, so its texts and the right to edit clients are read afresh.
  return () => {
    if (table === 'archived') {
      return [
        { type: 'change-status', text: t('clients.table.REACTIVATE'), action: doing(reactivate) },
        { type: 'delete', text: t('profileprof.complete.DELETE'), action: doing(removeForGood) },
      ]
    }
    return [
      {
        type: 'unassign',
        text: t(may(mayEditClientInfo) ? 'clients.table.QUITCLIENT' : 'clients.table.QUITMYSELF'),
        // Without a team there is nobody else to look after the client.
        show: (client) => collaborators().length > 0 && removableTrainers(client).length > 0,
        action: doing(unassign),
      },
      {
        type: 'chatOwner',
        text: t('clients.table.SENDMESSAGE'),
        show: (client) => chatWithAll(caller(), client),
        action: ({ _id }) => openChat(_id),
      },
      {
        type: 'see',
        icon: 'info',
        text: t('clients.table.SEEINFORMATION'),
        action: open('clientInformation'),
      },
      {
        type: 'see',
        icon: 'chart',
        text: t('clients.table.PROGRESSMETRICS'),
        action: open('clientEvolution'),
      },
      {
        type: 'send-mail',
        text: t('clients.table.INVITEAPP'),
        // The strict comparison also hides the command when the field is missing.
        show: ({ subscriptionData }) => subscriptionData.pendingInvitation === true,
        action: doing(invite),
      },
      {
        type: 'see',
        icon: 'archive',
        text: t('clients.table.DELETE'),
        action: doing(archive),
      },
    ]
  }
}

/**
 * The right is asked for each trainer separately, so the result may be part of the client's
 * trainers. It decides both whether the command shows and whom unassign takes off. A client
 * without a trainer list yields an empty array.
 */
const removableTrainers = ({ subscriptionData }: Client) =>
  (subscriptionData.collaboratorId ?? []).filter((id) => may(mayUnassign(id)))

/**
 * The same right that worded the menu entry words the question: who may edit client info is told
 * about the client losing the trainers, others about leaving the client themselves. Names are
 * escaped before they go into the text.
 */
async function unassign(client: Client) {
  const ofAll = may(mayEditClientInfo)
  const isSure = await confirmed({
    title: t('dashboard.swal.SURE'),
    text: t(ofAll ? 'clients.table.NOTRAINERLEFT' : 'clients.table.NOTMINE', {
      client: escaped(fullName(client)),
      trainers: escaped(trainerNames(client)),
    }),
    cancel: t('dashboard.swal.NOBACK'),
    confirm: t(ofAll ? 'clients.table.QUITCLIENT' : 'clients.table.QUITMYSELF'),
    danger: true,
  })
  if (!isSure) return
  const me = caller().professional!._id
  // The caller is removed last: a collaborator may lose the client by it, and could not remove the others then.
  const meLast = removableTrainers(client).sort((a, b) => Number(a === me) - Number(b === me))
  await Promise.all(meLast.map((id) => callWhileLoading('deassignPt', id, client._id)))
}

/**
 * The plan is cancelled before the client is archived. If that call rejects, the client stays
 * unarchived and no success message appears.
 */
async function archive(client: Client) {
  if (!(await confirmsEnding(client))) return
  await cancelPlan(client)
  await callWhileLoading('archiveClient', { clientId: client._id })
  showDone(t('rovorizovide.PERFECT'), t('modals.newevent.ARCHIVECLIENT'))
}

const reactivate = (client: Client) => bringBack(client, t('clients.clientside.information.UPDATECLIENT'))

/**
 * Two questions have to be agreed to, and the second isn't asked once the first is declined. Only
 * then is the plan cancelled and the client removed, in that order.
 */
async function removeForGood(client: Client) {
  const isSure = await confirmedDeletion({ text: t('dashboard.swal.ACTION'), icon: 'error' })
  if (!isSure || !(await confirmsEnding(client, { confirm: t('profileprof.complete.DELETE') }))) return
  await cancelPlan(client)
  await callWhileLoading('removeClient', { clientId: client._id })
  showDone(t('rovorizovide.PERFECT'), t('clients.clientside.information.UPDATECLIENT'))
}

/** Without this, a client who is removed would go on paying. */
async function cancelPlan({ subscriptionData }: Client): Promise<void> {
  // This check also backs the non-null assertion below: a plan without a Stripe subscription
  // doesn't count as running, nor does one already set to end with its period, so neither leads to
  // a call.
  if (!hasRunningPlan(subscriptionData)) return
  await callWhileLoading('stripeCancelSubscription', {
    _subscriptionId: subscriptionData.stripeSubscription!,
    canceledBy: t('clients.tableclients.TRAINER'),
  })
}

/**
 * The invitation is sent first, so the dialog that says so can't open if sending rejects.
 */
async function invite(client: Client) {
  await sendAppInvitation(client)
  await offerClientPage(client._id, firstName(client), {
    title: t('clients.table.HAVEINVITED', { name: fullName(client) }),
    text: t('clients.table.EMAILCLIENT'),
  })
}
