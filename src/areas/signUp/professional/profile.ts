import { BUSINESS_LOCATIONS, type Professional } from '@/records'
import { BUSINESS_TYPES, CLIENT_COUNTS, isRegisterShortType, OTHER_AUDIENCE } from '@/records/signUp'
import type { PhoneNumber } from '@/shell/kit/phone'

export const OBJECTIVES = [
  'Bookings',
  'Training',
  'Nutrition',
  'Community',
  'Payments',
  'Website',
  'Other',
] as const

/** The stages of each variant. The number is what the progress bar shows when the stage begins, in percent. */
const variants = {
  standard: { tellUs: 7, photo: 13, personalTouch: 40, birthday: 67, lookingFor: 100 },
  short: { tellUs: 33, birthday: 70, lookingFor: 100 },
  velmo: { tellUs: 100 },
}

export type Stage = keyof typeof variants.standard

export function variantOf(professional: Professional) {
  const name = professional.registerInfo?.velmoUser
    ? 'velmo'
    : isRegisterShortType(professional)
      ? 'short'
      : 'standard'
  return {
    name,
    stages: Object.keys(variants[name]) as Stage[],
    progress: Object.values(variants[name]),
  } as const
}

export type ProfileForm = ReturnType<typeof formOf>

/** The form, filled in with what is stored in the professional's profile. */
export function formOf({ personalData, subscriptionData }: Professional) {
  const {
    name,
    surname,
    businessNumber,
    mode,
    modeText = '',
    images,
    birthdate,
    phone,
    dialCode,
    countryCode,
  } = personalData
  return {
    name,
    surname,
    businessNumber: CLIENT_COUNTS.find((count) => count === businessNumber),
    businessLocation: BUSINESS_LOCATIONS.find((location) => location === subscriptionData.mode),
    mode: BUSINESS_TYPES.find((type) => type === mode),
    modeText,
    photoId: images?.profileId,
    birthdate: birthdate instanceof Date ? birthdate.toISOString().slice(0, 10) : '',
    number: { phone, dialCode, countryCode } as PhoneNumber,
    objectives: [] as string[],
    otherObjective: '',
  }
}

/** Call it only once the first stage is valid. */
export function businessIn({ name, surname, businessNumber, businessLocation, mode, modeText }: ProfileForm) {
  return {
    name,
    surname,
    businessNumber: businessNumber!,
    businessLocation: businessLocation!,
    mode: mode!,
    ...(mode === OTHER_AUDIENCE && { modeText }),
  }
}

export function phoneIn({ number: { phone = '', countryCode = '', dialCode = '' } }: ProfileForm) {
  return { phone, countryCode, dialCode }
}

/** The ticked interests in the order of the list, followed by the professional's own words. */
export function interestsIn({
  objectives,
  otherObjective,
}: Pick<ProfileForm, 'objectives' | 'otherObjective'>): string[] {
  const ticked = OBJECTIVES.filter((id) => objectives.includes(id))
  return ticked.includes('Other') ? [...ticked, otherObjective] : ticked
}
