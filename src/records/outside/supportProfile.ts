/*
 * Builds the properties by which the support chat knows a professional, with the marks and the
 * final filter of the CRM profile. Unlike there, the marks are sent without a source too, and
 * include the term.
 */
import type { Professional } from '../people/professional'
import type { Properties } from './analytics'
import { utmOf, withValues } from './crm'

/** What the people who answer the support chat see of a professional. */
export function supportProfileOf(professional: Professional): Properties {
  const { personalData: person, subscriptionData, preferences, pexoClub } = professional
  const { academyCourses, purchaseDate } = (professional.academyData ?? {}) as {
    academyCourses?: { id: string | number }[]
    purchaseDate?: Date
  }
  // The filter keeps empty strings and false, so `|| undefined` is what removes an empty
  // `stripe_user_id`. `Number(...) === 1` accepts '1', 1 and true alike, while a missing club
  // gives NaN and thus false. Ids 'a' and 'b' make 'a;b;'.
  return withValues({
    role: 'professional',
    name: [person.name, person.surname].filter(Boolean).join(' '),
    email: person.email,
    user_id: professional.userId,
    phone: person.phone,
    business_name: person.business,
    business_number: person.businessNumber,
    logo: person.images?.logoId,
    clients_number: subscriptionData.numberOfClients,
    ...utmOf(professional, 'source', 'medium', 'campaign', 'content', 'term'),
    language_override: preferences.settings?.language,
    type_of_lead_by_user: person.mode,
    location_of_lead_by_user: subscriptionData.mode || undefined,
    type_of_lead_by_user_other: person.modeText || undefined,
    pexoclub: Number(pexoClub?.active) === 1,
    starterAutopilot: professional.auxProperties?.starterAutopilot ?? false,
    stripe_connect: professional.paymentsData?.stripe_user_id || undefined,
    academy_courses: academyCourses?.map(({ id }) => `${id};`).join(''),
    academy_purchase_date: academyCourses && purchaseDate && purchaseDate.getTime() / 1000,
    referralCode: person.referralCode || undefined,
  })
}
