/*
 * Offers the backend calls about professionals and their collaborators as methods built by
 * `apiOf`. Callers use the keys, while the strings name the calls of the backend. A key can be
 * renamed together with its callers, but a changed string asks for another call.
 */
import { apiOf } from '@/shell/live'

export const API_PROFESSIONAL = apiOf({
  deleteCollaboratorV2: 'professional.deleteCollaboratorV2',
  calculateSubdomainName: 'professional.calculateSubdomainName',
  getCollaboratorsByUserId: 'professional.getCollaboratorsByUserId',
  getCountDemoClients: 'professional.getCountDemoClients',
  getCountOfActiveClients: 'professional.getCountOfActiveClients',
  getPublicInfoByReferralCode: 'professional.getPublicInfoByReferralCode',
  getPublicProfessionalByClientUserId: 'professional.getPublicProfessionalByClientUserId',
  getPublicProfessionalByCollabUserId: 'professional.getPublicProfessionalByCollabUserId',
  getPublicProfessionalById: 'professional.getPublicProfessionalById',
  getPublicProfessionalBySubdomain: 'professional.getPublicProfessionalBySubdomain',
  getPublicProfessionalByUserId: 'professional.getPublicProfessionalByUserId',
})
