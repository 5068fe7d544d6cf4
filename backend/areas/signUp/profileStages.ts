import { BUSINESS_LOCATIONS } from '@/records'
import { BUSINESS_TYPES, CLIENT_COUNTS } from '@/records/signUp'
import { ownProfile, personName, teamLeader, type StaffContext } from '@backend/access'
import { place } from '@backend/areas/accounts/visits'
import { ownPicture } from '@backend/areas/files/stored'
import { phone } from '@backend/areas/settings/profile'
import { is, method } from '@backend/engine'
import { professionTold } from './opened'

const phoneFields = { phone, countryCode: is.text(2), dialCode: is.text(8) }

/**
 * A new professional's profile is stored stage by stage, so that he can leave and go on later. The third stage, the
 * look, is stored by `updateProfStage3` in the settings.
 */
export const profileStages = {
  updateProfStage1: method({
    who: teamLeader,
    args: [
      is.object({
        professionalId: ownProfile,
        name: personName,
        surname: personName,
        businessNumber: is.oneOf(CLIENT_COUNTS),
        businessLocation: is.oneOf(BUSINESS_LOCATIONS),
        mode: is.oneOf(BUSINESS_TYPES),
        modeText: is.optional(is.text(200)),
        ...is.partial({ ipinfo: place, ...phoneFields }).entries,
      }),
    ],
    run(context, { professionalId: professional, modeText, ...told }) {
      keepStage(context, 1, told)
      professionTold(context, professional, told.mode)
      context.store.Professionals.update(professional._id, {
        'personalData.modeText': modeText,
        'subscriptionData.mode': told.businessLocation,
      })
    },
  }),

  updateProfStage2: method({
    who: teamLeader,
    args: [ownProfile, is.optional(is.idOf(ownPicture('profilePhoto')))],
    run: (context, _professional, photoId) => keepStage(context, 2, { 'images.profileId': photoId }),
  }),

  updateProfStage4: method({
    who: teamLeader,
    args: [
      is.object({
        _professionalInfo: is.object({ professionalId: ownProfile, ...phoneFields, birthdate: is.day }),
      }),
    ],
    run(context, { _professionalInfo: { phone, countryCode, dialCode, birthdate } }) {
      keepStage(context, 4, { phone, countryCode, dialCode, birthdate: new Date(birthdate) })
    },
  }),

  /** Creates the professional's own list of exercise tags. The platform's tags are offered to everybody. */
  settingTagsExercises: method({
    who: teamLeader,
    args: [ownProfile],
    run: ({ store }, { _id, exerciseTags = [] }) => void store.Professionals.update(_id, { exerciseTags }),
  }),
}

function keepStage(
  { store, professional }: StaffContext,
  stage: number,
  personalData: Record<string, unknown>,
): void {
  const given = Object.entries(personalData).filter(([, value]) => value !== undefined)
  const reached = professional.registerInfo?.registerStage
  store.Professionals.update(professional._id, {
    ...Object.fromEntries(given.map(([field, value]) => [`personalData.${field}`, value])),
    // A professional who has finished signing up has no stage. Setting one would lead him back into the sign-up.
    ...(typeof reached === 'number' && { 'registerInfo.registerStage': Math.max(reached, stage) }),
  })
}
