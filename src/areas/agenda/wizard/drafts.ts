import { defineDrafts } from '@/shell/kit'
import type { KindAndItem } from '@/records/agenda'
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
