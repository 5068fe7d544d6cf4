import { shallowRef, watchEffect } from 'vue'
import { useRoute } from 'vue-router'
import { Session } from '@/realtime'
import { fileAddress, isHexColour, readableOn, type Professional } from '@/records'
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

interface BrandStyle {
  colorBackground: string
  colorText: string
  /** The background of the page's head. */
  headerStyle: string
  headerText: string
}

type Colours = Pick<Professional['personalData'], 'colorBackground' | 'colorText' | 'headerDegraded'>

const professional = shallowRef<Professional>()

/** The professional in whose name the page speaks. */
export const brandProfessional = () => professional.value

/** Keeps the page in the brand of whoever it belongs to; once, for as long as the application lives. */
export function useBrand(): void {
  const route = useRoute()
  const ownTitle = document.title

  const visited = useSubscription(() => {
    if (route.name === 'invitationCollaborators')
      return ['profesionalExposedForGuest', String(route.params.id)]
    const subdomain = Session.get('subdomain')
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
    const colours = { ...professional.value?.personalData, ...triedOut() }
    paint(brandStyle(colours))
  })
}

function triedOut(): Colours | undefined {
  const colorBackground = Session.get('colorBackground')
  const colorText = Session.get('colorText')
  return colorBackground && colorText ? { colorBackground, colorText } : undefined
}

/** Nothing without a colour. What is stored may have been typed, and must not reach the page's styles as it is. */
export function brandStyle({ colorBackground, colorText, headerDegraded }: Colours): BrandStyle | undefined {
  if (!isHexColour(colorBackground)) return undefined
  const text = isHexColour(colorText) ? colorText : readableOn(colorBackground)
  const colours = { colorBackground, colorText: text }
  if (!headerDegraded) return { ...colours, headerStyle: colorBackground, headerText: text }
  const fromWhite = `linear-gradient(to bottom, rgba(255,255,255,1) 0%, ${colorBackground} 100%)`
  return { ...colours, headerStyle: fromWhite, headerText: '#000000' }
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
  document.querySelector('link[rel=icon]')?.setAttribute('href', style ? iconIn(style) : '/favicon.svg')
}

function iconIn({ colorBackground, colorText }: BrandStyle): string {
  const mark = 'M38.6 32.7A13 13 0 1 0 34.4 37.9M28 28l6.5 7.5L43 41'
  const svg =
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 56 56"><rect width="56" height="56" rx="17" fill="${colorBackground}"/>` +
    `<path d="${mark}" fill="none" stroke="${colorText}" stroke-width="6" stroke-linecap="round" stroke-linejoin="round"/></svg>`
  return `data:image/svg+xml,${encodeURIComponent(svg)}`
}

/** The address of the logo to show here; empty in a build of one professional who has none. */
export function logoTrainer(): string {
  return getLogoTrainer(professional.value)
}

export function getLogoTrainer(of: Professional | undefined): string {
  const logoId = of?.personalData.images?.logoId
  if (logoId) return fileAddress('Images', logoId)
  return publicSettings.subdomain === DOMAIN_QUELVO ? '/img/logo-red.svg' : ''
}
