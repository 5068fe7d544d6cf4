/*
 * Supplies what can be done with a lead, turning it into a client or deleting it, along with the
 * words and dialogs for both. A list calls useLeadCommands with its own particulars and receives
 * two functions that build table commands. Running a command tracks it, calls the API, shows a
 * message and then tells the list through done. Deletion asks first, while activation goes ahead
 * at once. The smaller helpers are exported so that other places can use the same words and the
 * same question.
 */
import { escaped } from '@/records'
import type { LeadRow } from '@/records/campaigns'
import { API_REFERAL_CAMPAIGN } from '@/shell/api/referalCampaign'
import { confirmed, useAction } from '@/shell/kit'
import type { Command } from '@/shell/kit/table'
import { t } from '@/shell/language'
import { routeName, tellSuccess } from '../common/helper'
import { track } from '../tracking'

/**
 * Keys are relative to the table of clients in the campaign's texts, so "delete.feedbackTitle" is
 * enough for a caller.
 */
export const say = (key: string, values?: object) =>
  t(`referalCampaigns.professional.dashboard.table.clients.${key}`, values)

export const tellActivated = () => tellSuccess(say('activate.feedbackTitle'), say('activate.feedbackBody'))

/**
 * Asks with the same two buttons whatever is deleted; title and text come from the caller, which
 * makes it fit for one lead or for several. The caller must check the answer, as nothing is
 * deleted here.
 */
export function confirmDeletion(title: string, text: string): Promise<boolean> {
  const [cancel, confirm] = [say('delete.modalConfirmBtnCancel'), say('delete.modalConfirmBtnOk')]
  return confirmed({ title, text, cancel, confirm, danger: true })
}

/**
 * What differs between the lists that offer these commands.
 */
interface Place {
  /** Where the lead was activated, for the tracking. */
  source: string
  /** What the list sends with the lead's id when it activates the lead. */
  sentAlong: 'clientId' | 'embassadorId'
  /**
   * Called last, after the request has succeeded and the message was shown. It isn't called if the
   * request fails or the deletion is declined, so a list can refresh or drop the row here.
   */
  done(lead: LeadRow): void
}

/** The two ways in which a lead ends, as commands of a list. */
export function useLeadCommands({ source, sentAlong, done }: Place) {
  const activate = useAction(async (lead: LeadRow) => {
    // The tracked clientId is the lead's own id, referedClientId, and not the row's clientId
    // field, which is a separate value. The event goes out before the request and so counts failed
    // attempts as well.
    track('PRO_MGMCli_Cli_lead_activate', { source, client_name: lead.name, clientId: lead.referedClientId })
    // The second argument is read from the row by the field that the list named: with sentAlong
    // set to "embassadorId", it is lead.embassadorId.
    await API_REFERAL_CAMPAIGN.activateLead(lead.referedClientId, lead[sentAlong])
    tellActivated()
    done(lead)
  })

  const remove = useAction(async (lead: LeadRow) => {
    // The name is escaped before it is placed in the sentence, so characters that mean something
    // in HTML don't reach the dialog's text as markup.
    const question = say('delete.modalConfirmBody', { client_name: escaped(lead.name) })
    // A no ends the action here, before the tracking, the request and the call of done.
    if (!(await confirmDeletion(say('delete.modalConfirmTitle'), question))) return
    // Here the source is the name of the current route, whereas activation reports the source that
    // the list passed in.
    track('PRO_MGMCli_Cli_delete_confirm', {
      source: routeName(),
      client_name: lead.name,
      clientId: lead.referedClientId,
    })
    // Deletion sends the row's clientId in every list; sentAlong matters for activation only.
    await API_REFERAL_CAMPAIGN.deleteLead(lead.referedClientId, lead.clientId)
    tellSuccess(say('delete.feedbackTitle'), say('delete.feedbackBody'))
    done(lead)
  })

  // Shared by both commands: once a row has the status "client", neither is offered for it.
  const show = ({ status }: LeadRow) => status === 'lead'
  // Functions and not finished commands, so each call makes a new command object with its text
  // looked up at that moment. The action behind it is the same one every time.
  return {
    convertToClient: (): Command<LeadRow> => ({
      type: 'lead-to-client',
      text: say('actions.convertToClient'),
      show,
      action: activate.run,
    }),
    deleteLead: (): Command<LeadRow> => ({
      type: 'delete-lead',
      text: say('actions.deleteLead'),
      show,
      action: remove.run,
    }),
  }
}
