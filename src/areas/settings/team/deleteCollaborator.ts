/*
 * Deletes a collaborator in two stages: a dialog yields a decision about his clients, then a
 * single backend call carries that decision out. Both dialogs answer with the same kind of object,
 * or with undefined when the user backs out, so the deletion needs no knowledge of which one was
 * shown.
 */
import { activeClientsOf, businessName, escaped, fullName, type Collaborator } from '@/records'
import { API_PROFESSIONAL } from '@/shell/api/professional'
import { confirmedDeletion, quelvoSwal, showDone, type AlertFormField } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller } from '@/shell/live'

/**
 * Taken from the parameters of the API call, so that a change there shows up here as a type error.
 */
type Handover = Omit<Parameters<typeof API_PROFESSIONAL.deleteCollaboratorV2>[0], '_collaboratorIdToDelete'>

/** Deletes a collaborator after a question. If he has active clients, it also asks who takes them over. */
export async function deleteCollaborator(member: Collaborator, team: Collaborator[]): Promise<void> {
  const count = activeClientsOf(member)
  // The member himself must not be offered as the one who takes over his clients.
  const others = team.filter(({ _id }) => _id !== member._id)
  const handover = await (count > 0 ? askWhoTakesOver(count, others) : askIfSure())
  // An empty object passes this check, as it is truthy; only undefined stops the deletion.
  if (!handover) return
  await API_PROFESSIONAL.deleteCollaboratorV2({ _collaboratorIdToDelete: member._id, ...handover })
  // Reached only if the call succeeded. The names are escaped because people have typed them.
  showDone(
    t('modals.deleteCollaborator.SWAL_TITLE_CONFIRMATION'),
    t('modals.deleteCollaborator.SWAL_TEXT_CONFIRMATION', {
      collaboratorName: escaped(fullName(member)),
      collaboratorBusiness: escaped(businessName(caller().professional!)),
    }),
  )
}

async function askIfSure(): Promise<Handover | undefined> {
  const isSure = await confirmedDeletion({ text: t('dashboard.swal.ACTION'), icon: 'error' })
  // Without active clients there is nothing to hand over, so a yes adds no field to the call.
  return isSure ? {} : undefined
}

async function askWhoTakesOver(count: number, others: Collaborator[]): Promise<Handover | undefined> {
  const { result, formData } = await quelvoSwal({
    title: t('modals.deleteCollaborator.SWAL_TITLE', { count }),
    text: t('modals.deleteCollaborator.SWAL_TEXT', { count }),
    icon: 'warning',
    form: handoverForm(count, others),
    buttons: {
      cancel: {
        text: t('modals.deleteCollaborator.SWAL_CANCEL'),
        value: false,
        type: 'secondary',
        closeModal: true,
      },
      confirm: {
        text: t('modals.deleteCollaborator.SWAL_CONFIRM'),
        value: true,
        type: 'primary',
        closeModal: true,
      },
    },
  })
  // Only the confirm button has the value true; cancelling must not count as a choice.
  if (result !== true) return undefined
  if (formData.assignClientsTo === 'another') return { _collaboratorIdToAssign: formData.collaborator }
  // Whatever is neither `another` nor `myself` leaves the clients unassigned, which is the case
  // for `nobody`.
  return formData.assignClientsTo === 'myself' ? { assignToProfessional: true } : { unassignClients: true }
}

function handoverForm(count: number, others: Collaborator[]): AlertFormField[] {
  // The shared `name` makes the radio buttons one group. `place` gives both the id and the label:
  // 2 leads to `assignClientsTo2` and `SWAL_RADIO_BUTTON_2_LABEL`.
  const choice = (place: number, value: string): AlertFormField => ({
    id: `assignClientsTo${place}`,
    name: 'assignClientsTo',
    type: 'radio',
    value,
    label: t(`modals.deleteCollaborator.SWAL_RADIO_BUTTON_${place}_LABEL`, { count }),
    required: true,
  })
  // With no colleague left, the user can only take the clients himself or cancel.
  if (others.length === 0) return [choice(2, 'myself')]
  const options = others.map((other) => ({
    value: other._id,
    label: t('modals.deleteCollaborator.SWAL_SELECT_OPTION', {
      collaboratorName: fullName(other),
      count: activeClientsOf(other),
    }),
  }))
  // The select belongs to the first choice: `parentId` and `parentValue` have to match the id and
  // value that `choice(1, 'another')` produces.
  return [
    choice(1, 'another'),
    {
      id: 'collaborator',
      name: 'collaborator',
      type: 'select',
      className: 'ms-4',
      required: true,
      parentId: 'assignClientsTo1',
      parentValue: 'another',
      options: [{ value: '', label: t('modals.deleteCollaborator.SWAL_SELECT_PLACEHOLDER') }, ...options],
      errorMessage: t('modals.deleteCollaborator.SWAL_SELECT_ERROR_MESSAGE'),
    },
    choice(2, 'myself'),
    { ...choice(3, 'nobody'), helperText: t('modals.deleteCollaborator.SWAL_RADIO_BUTTON_3_HELPER_TEXT') },
  ]
}
