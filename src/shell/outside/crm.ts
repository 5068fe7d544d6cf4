import { crmProfileOf, type Properties, type ServiceAccount } from '@/records/outside'
import { isProfessional, qvCall } from '@/shell/live'
import { log } from '@/shell/log'
import { loadScript } from './loadScript'
import { followProfile, professionalToReport, queueOf } from './services'

/** The marketing CRM follows professionals. What it is told waits in a list that only its script sends off. */

const identify = (person: Properties) => void queueOf('_hsq').push(['identify', person])

export const identifyHubspotUserEmail = (email: string) => identify({ email })

/** The script sends a profile with the next view of a page. */
function sendProfile(profile: Properties): void {
  log('updateHBData', profile)
  identify(profile)
  queueOf('_hsq').push(['trackPageView'])
}

/** For somebody who has only just registered. */
export const updateHBDataMin = (email: string, company: string) => sendProfile({ email, company })

export async function updateHBData(): Promise<void> {
  const professional = isProfessional() && (await professionalToReport())
  if (professional) sendProfile(crmProfileOf(professional))
}

export async function startCrm({ key, url }: ServiceAccount): Promise<void> {
  if (!(await loadScript(`${url}/${encodeURIComponent(key)}.js`, 'hs-script-loader'))) return
  followProfile(crmProfileOf, ({ _id, personalData }) => {
    identifyHubspotUserEmail(personalData.email)
    qvCall('integrationHubspot', _id).catch(console.error)
  })
}
