import { shallowRef, watchEffect } from 'vue'
import { useRoute } from 'vue-router'
import { Session } from '@/realtime'
import { fileAddress, type Professional } from '@/records'
import { brandStyle, type BrandStyle, type Colours } from '@/records/settings/brandStyle'
import { ownProfessional } from './account'
import { t } from '@/shell/language'
import { currentUser, useSubscription } from '@/shell/live'
import { DOMAIN_QUELVO, publicSettings } from '@/shell/settings'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** Whose public pages were visited last. */
    subdomain: string
    /** Colours that somebody tries out; for this visit they hold instead of the stored ones. */
    colorBackground: string
    colorText: string
  }
}

Session.keep('subdomain')

const professional = shallowRef<Professional>()

/** The professional in whose name the page speaks. */
export const brandProfessional = () => professional.value

/** What the service offers to professionals wears its own look, whomever they have visited. */
const isOurs = (page: unknown) => page === 'register' || page === 'bioIgES'

/** Keeps the page in the brand of whoever it belongs to; once, for as long as the application lives. */
export function useBrand(): void {
  const route = useRoute()
  const ownTitle = document.title

  const visited = useSubscription(() => {
    if (route.name === 'invitationCollaborators')
      return ['profesionalExposedForGuest', String(route.params.id)]
    // His page wears his brand, also for who is signed in with somebody else.
    if (route.name === 'landingTrainers') return ['profesionalExposedLanding', String(route.params.subdomain)]
    const subdomain = !isOurs(route.name) && Session.get('subdomain')
    if (currentUser() || route.meta.group !== 'exposed' || !subdomain) return undefined
    return ['exposedProfessionalBySubdomain', subdomain]
  })
  watchEffect(() => {
    const { subdomain } = route.params
    if (subdomain && subdomain !== 'localhost') Session.set('subdomain', String(subdomain))
  })
  watchEffect(() => {
    professional.value = visited.page('Professionals')[0] ?? ownProfessional()
  })
  watchEffect(() => {
    const business = professional.value?.personalData.business
    document.title = business ? `${business} - ${t('loginclients.TITLE')}` : ownTitle
  })
  watchEffect(() => {
    const subdomain =
      professional.value?.personalData.subdomain ?? Session.get('subdomain') ?? publicSettings.subdomain
    document
      .querySelector('link[rel=icon]')
      ?.setAttribute('href', `/favicon_${encodeURIComponent(subdomain)}.png`)
  })
  watchEffect(() => {
    const colours = { ...professional.value?.personalData, ...triedOut() }
    paint(brandStyle(colours))
  })
}

function triedOut(): Colours | undefined {
  const colorBackground = Session.get('colorBackground')
  const colorText = Session.get('colorText')
  return colorBackground && colorText ? { colorBackground, colorText } : undefined
}

/** The theme's variables for a brand; those without a value stay the application's own. */
export function brandVariables(style: BrandStyle | undefined) {
  return {
    '--brand': style?.colorBackground,
    '--brand-text': style?.colorText,
    '--brand-header': style?.headerStyle,
    '--brand-header-text': style?.headerText,
  }
}

function paint(style: BrandStyle | undefined): void {
  for (const [name, value] of Object.entries(brandVariables(style))) {
    document.documentElement.style.setProperty(name, value ?? null)
  }
}

const isBranded = publicSettings.subdomain !== DOMAIN_QUELVO
const ourLogo = '/img/logo-red.svg'

function logoOf(of: Professional | undefined): string | undefined {
  const logoId = of?.personalData.images?.logoId
  return logoId && fileAddress('Images', logoId)
}

/** The address of the logo to show here; empty in a build of one professional who has none. */
export const logoTrainer = () => logoOf(professional.value) ?? (isBranded ? '' : ourLogo)

/** That of a certain professional. A build of one alone shows none: everybody in it knows whose it is. */
export const getLogoTrainer = (of: Professional | undefined) => (isBranded ? '' : (logoOf(of) ?? ourLogo))

/** That of the signed-in person's own team, on what is made with it. */
export const getLogo = () => logoOf(ownProfessional()) ?? ourLogo
