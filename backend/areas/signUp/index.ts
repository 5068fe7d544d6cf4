/*
 * Joins the parts of the sign-up area into the single value signUp. Each part is an object defined
 * in its own module, and a new one has to be imported and passed to together here to belong to the
 * area.
 */
import { together } from '@backend/engine'
import { begun } from './begun'
import { collaborators } from './collaborators'
import { invited } from './invited'
import { leads } from './leads'
import { legal } from './legal'
import { newClients } from './newClients'
import { professionals } from './professionals'
import { profileStages } from './profileStages'
import { sampleClients } from './sampleClients'
import { signUpLink } from './signUpLink'
import { testimonials } from './testimonials'

/**
 * Only parts that are offered as a whole are passed here. Helpers such as the mail texts or the
 * demo's leads are imported directly where they are needed.
 */
export const signUp = together(
  begun,
  collaborators,
  invited,
  leads,
  legal,
  newClients,
  professionals,
  profileStages,
  sampleClients,
  signUpLink,
  testimonials,
)
