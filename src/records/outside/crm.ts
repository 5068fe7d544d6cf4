/*
 * Turns a professional's record into flat properties for outside services, leaving out keys that
 * have no value. The advertisement marks come from one function that the support profile shares,
 * and both profiles pass through one filter at the end. That filter drops undefined and null but
 * keeps 0, false and empty strings.
 */
import type { Professional } from '../people/professional'
import type { Properties } from './analytics'

/** The marks of the advertisement by which the professional came. */
export function utmOf({ subscriptionData }: Professional, ...marks: string[]): Properties {
  const sources = subscriptionData.utmSources ?? {}
  return withValues(Object.fromEntries(marks.map((mark) => [`pexo_utm_${mark}`, sources[`utm_${mark}`]])))
}

/** What the CRM gets of a professional. */
export function crmProfileOf(professional: Professional): Properties {
  const { personalData: person, subscriptionData, userId, createdAt } = professional
  // The marks go out only with a source: a record with medium 'video' alone adds none of them
  // below.
  const utm = utmOf(professional, 'source', 'medium', 'campaign', 'content')
  return withValues({
    firstname: person.name,
    lastname: person.surname,
    email: person.email,
    user_id: userId,
    phone: person.phone,
    company: person.business,
    company_size: person.businessNumber,
    clients_number: subscriptionData.numberOfClients,
    ...(utm.pexo_utm_source ? utm : {}),
    created_at: createdAt.getTime(),
  })
}

export function withValues(properties: Properties): Properties {
  return Object.fromEntries(
    Object.entries(properties).filter(([, value]) => value !== undefined && value !== null),
  )
}
