import { Session } from '@/realtime'
import type { OwnStep } from '@/records/dashboard'
import { completeVerticalStep } from '@/shell/account/onboarding'
import { isCordova } from '@/shell/device/phone'
import { QUELVO_MANAGER_LINKS_TOSTORES } from '@/shell/device/surroundings'
import { caller } from '@/shell/live'
import { openLinkAppQuelvo } from '@/shell/outside/phone/inAppBrowser'
import { router } from '@/shell/pages/router'
import { deployment } from '../deployment'
import { track } from '../tracking'

/** These steps are done as soon as their page has been opened. */
const doneByOpening = ['createShop', 'paymentsCard', 'agendaCard', 'sessionMetricsCard']

const ownLanguage = () => caller().professional?.preferences.settings?.language ?? 'en'

/** The articles are in Spanish. */
export const tutorialOf = ({ name }: OwnStep) =>
  ownLanguage() === 'es' ? deployment.tutorials[name] : undefined

const platform = () => (/MAC|IPHONE|IPAD/i.test(navigator.platform) ? 'ios' : 'android')

/** The phone app's page in the store for this device, if that store has the app. */
export const storePage = () => QUELVO_MANAGER_LINKS_TOSTORES[platform()]

/** What the button of a step does. Undefined for the phone app if no store has it for this device. */
export function actionOf(step: OwnStep, all: OwnStep[]): (() => unknown) | undefined {
  if (step.buttonAction === 'sendMailDemo') return () => tryAsClient(step)
  if (step.buttonAction !== 'goToApp') return () => openPage(step, all)
  const address = storePage()
  return address ? () => openStore(address) : undefined
}

function tryAsClient({ id, clientMail }: OwnStep) {
  completeVerticalStep(id)
  Session.set('clientMailDemo', clientMail!)
  return router.push({
    name: 'checkoutCompleted',
    params: { subdomain: caller().professional!.personalData.subdomain },
  })
}

function openStore(address: string) {
  if (platform() === 'android') void router.push('/')
  openLinkAppQuelvo(address)
}

function openPage({ id, name, buttonAction }: OwnStep, all: OwnStep[]) {
  track('PRO_PRODUCT_TOUR', { step_product_tour: name })
  if (doneByOpening.includes(name)) completeVerticalStep(id)
  const clientId = name === 'clientPlanCard' && all[0]?.clientId
  if (clientId) return router.push({ name: 'clientPlanification', params: { clientId } })
  return startTour(`/${buttonAction}`, deployment.tours[name]?.[ownLanguage()])
}

/** The support chat reads a tour's id from the address when the application loads. */
function startTour(path: string, tourId: string | undefined) {
  if (!tourId || isCordova()) return router.push(path)
  return location.assign(`${path}?product_tour_id=${encodeURIComponent(tourId)}`)
}
