import { crmProfileOf, type Properties, type ServiceAccount } from '@/records/outside'
import { isProfessional, qvCall } from '@/shell/live'
import { log } from '@/shell/log'
import { loadScript } from './loadScript'
import { followProfile, professionalToReport, queueOf } from './services'

/** Tells the marketing CRM about a professional. The data wait in a list until the CRM's script sends them. */

const identify = (person: Properties) => void queueOf('_hsq').push(['identify', person])

export const identifyHubspotUserEmail = (email: string) => identify({ email })

/** Sends a profile. The script only does that together with a page view, so one is reported too. */
function sendProfile(profile: Properties): void {
  log('updateHBData', profile)
  identify(profile)
  queueOf('_hsq').push(['trackPageView'])
}

/** Sends the little that is known about a professional who has just registered. */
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
