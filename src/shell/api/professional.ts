import { apiOf } from '@/shell/live'

export const API_PROFESSIONAL = apiOf({
  getCollaboratorsByUserId: 'professional.getCollaboratorsByUserId',
  getPublicProfessionalByClientUserId: 'professional.getPublicProfessionalByClientUserId',
  getPublicProfessionalByCollabUserId: 'professional.getPublicProfessionalByCollabUserId',
  getPublicProfessionalById: 'professional.getPublicProfessionalById',
  getPublicProfessionalBySubdomain: 'professional.getPublicProfessionalBySubdomain',
  getPublicProfessionalByUserId: 'professional.getPublicProfessionalByUserId',
})
