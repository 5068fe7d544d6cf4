/*
 * Builds the menu for one trainer of a client and carries out its commands. What the menu offers
 * depends on the caller's role and permissions. Removing a trainer runs through a confirmation,
 * the backend call and a success message, and failures on the way end up in a toast.
 */
import { openChatHistory } from '@/areas/chat'
import { escaped, fullName, mayUnassign, type Client, type Professional } from '@/records'
import { may } from '@/shell/account/preferences'
import { confirmedDeletion, showDone, toastFailure, type MenuEntry } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller, isProfessional, qvCall } from '@/shell/live'
import { analyticsTrack } from '@/shell/tracking'
import { TRACKING_EVENTS } from '../tracking'

const events = TRACKING_EVENTS.clients.general

/** The menu beside each of a client's trainers. */
export function trainerCommands(trainer: Professional, client: Client): MenuEntry[] {
  // Built for everyone, but put into the menu only for a professional.
  const seeChat: MenuEntry = {
    text: t('clients.clientside.information.SEECHAT'),
    icon: 'chat',
    run: () => openChatHistory(trainer, client).catch(toastFailure),
  }
  const takeAway: MenuEntry = {
    text: t(isCaller(trainer) ? 'clients.table.QUITMYSELF' : 'payments.externalPays.REMOVE'),
    icon: 'userRemove',
    danger: true,
    run: () => remove(trainer, client).catch(toastFailure),
  }
  // Each entry is decided on its own, so the menu can be empty.
  return [...(isProfessional() ? [seeChat] : []), ...(may(mayUnassign(trainer._id)) ? [takeAway] : [])]
}

/** A collaborator who removes himself loses the client. A professional sees all clients, so for one this is false. */
const isCaller = ({ _id }: Professional) => !isProfessional() && _id === caller().professional?._id

async function remove(trainer: Professional, client: Client): Promise<void> {
  analyticsTrack(events.PRO_CLIENTS_DELETE_ASSIGNED_PROFESSIONAL_CONFIRMATION)
  // Names are free text, so they are escaped before they go into the message. The keys have to
  // match the placeholders `__trainer__` and `__client__` in the translations.
  const names = { trainer: escaped(fullName(trainer)), client: escaped(fullName(client)) }
  const text = t(
    isCaller(trainer) ? 'clients.table.NOTMINE' : 'clients.clientside.information.NOACCESSTRAINER',
    names,
  )
  const isSure = await confirmedDeletion({ text })
  // Declining is tracked as well, and nothing is sent to the backend.
  if (!isSure) return analyticsTrack(events.PRO_CLIENTS_DELETE_ASSIGNED_PROFESSIONAL_CANCEL)
  analyticsTrack(events.PRO_CLIENTS_DELETE_ASSIGNED_PROFESSIONAL_COMPLETE, { professional_id: trainer._id })
  // Awaited, so that the success message appears only once the backend has accepted; a rejection
  // skips it and reaches the `catch` in `trainerCommands`.
  await qvCall('deassignPt', trainer._id, client._id)
  showDone(t('clients.clientside.information.CORRECT'), t('clients.clientside.information.QUITRAINER'))
}
