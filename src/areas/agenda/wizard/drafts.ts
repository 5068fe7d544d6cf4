import { defineDrafts, type Drafts } from '@/shell/kit'
import type { KindAndItem } from '@/records/agenda'
import { same } from '@/store'
import type { AppointmentOfferForm } from '../appointments/wizard/form'
import type { WizardForm } from './form'

interface Place {
  /** As in the page's address: the kind of a new item, or what is done with a stored one. */
  type: string
  /** The id of the stored item. */
  id?: string
}

export const placeOf = (type: string, stored?: KindAndItem): Place => ({ type, id: stored?.item._id })

export const itemDrafts = defineDrafts<WizardForm, Place>('unsavedAgendaItems')
export const appointmentOfferDrafts = defineDrafts<AppointmentOfferForm, Place>('unsavedOffers')

/**
 * Sends something new without its stored draft, which only comes back if that fails. The calls outlive the page. If the
 * draft did too, it would be offered as unsaved work after a reload, and stored a second time.
 */
export async function sendWithoutDraft<Form, Result>(
  drafts: Drafts<Form, Place>,
  place: Place,
  send: () => Promise<Result>,
): Promise<Result> {
  const latest = () => drafts.latest((other) => same(other, place))
  const draft = latest()
  const answer = send()
  drafts.discard(place)
  const rest = latest()
  try {
    return await answer
  } catch (error) {
    // The user may have begun something else since.
    if (draft && same(latest(), rest)) drafts.keep(place, draft.value, draft.base)
    throw error
  }
}
