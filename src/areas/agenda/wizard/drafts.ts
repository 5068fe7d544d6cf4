import { defineDrafts } from '@/shell/kit'
import type { KindAndItem } from '@/records/agenda'
import type { OfferForm } from '../appointments/wizard/form'
import type { WizardForm } from './form'

interface Place {
  /** What the page's address says: a kind of new item, or what becomes of a stored one. */
  type: string
  /** Of the stored one. */
  id?: string
}

export const placeOf = (type: string, stored?: KindAndItem): Place => ({ type, id: stored?.item._id })

export const itemDrafts = defineDrafts<WizardForm, Place>('unsavedAgendaItems')
export const offerDrafts = defineDrafts<OfferForm, Place>('unsavedOffers')
