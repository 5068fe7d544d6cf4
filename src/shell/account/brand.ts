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
    /** The subdomain of the professional whose public pages were visited last. */
    subdomain: string
    /** Colours that a professional is trying out. During this visit they replace the stored ones. */
    colorBackground: string
    colorText: string
  }
}

Session.keep('subdomain')

const professional = shallowRef<Professional>()

/** The professional whose brand the page shows. */
export const brandProfessional = () => professional.value

/**
 * The platform's own pages for professionals have its own look, even after a visit to a professional's public pages.
 */
const isOurs = (page: unknown) => page === 'register' || page === 'bioIgES'

/** Keeps colours, title and icon of the page in the brand of its professional. To be called once, at the start. */
export function useBrand(): void {
  const route = useRoute()
  const ownTitle = document.title

  const visited = useSubscription(() => {
    if (route.name === 'invitationCollaborators')
      return ['profesionalExposedForGuest', String(route.params.id)]
    // A professional's public page shows that professional's brand, also to clients of another one.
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

/** The theme's CSS variables for a brand. Those without a value keep the application's default. */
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

/** The address of the logo for this page; empty in a build made for a single professional who has no logo. */
export const logoTrainer = () => logoOf(professional.value) ?? (isBranded ? '' : ourLogo)

/**
 * The logo of a given professional; empty in a build made for a single professional, where it would say nothing new.
 */
export const getLogoTrainer = (of: Professional | undefined) => (isBranded ? '' : (logoOf(of) ?? ourLogo))

/** The logo of the signed-in person's team, for what the team sends out, such as invitations. */
export const getLogo = () => logoOf(ownProfessional()) ?? ourLogo
