import intlTelInput, { type Iso2, type Iti } from 'intl-tel-input'
import { de, es } from 'intl-tel-input/locale'
import { Session } from '@/realtime'
import type { IpInfo } from '@/records'
import { getIpData, regionOfBrowser } from '@/shell/device/ipLocation'
import { getAppliedLanguage, t } from '@/shell/language'
import { withoutDialCode, type PhoneNumber } from './phoneNumber'
import 'intl-tel-input/styles'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** Where this device seemed to be when a phone field asked. */
    ipinfo: IpInfo
  }
}

const preferred: Iso2[] = ['es', 'us', 'gb', 'it', 'fr', 'de', 'pt']

/** Puts the choice of country on an input. A new number begins with the country in which the device is. */
export function getIntl(input: HTMLInputElement, stored?: PhoneNumber): Iti {
  const language = getAppliedLanguage()
  const layer = input.closest('dialog') ?? document.body
  return intlTelInput(input, {
    initialCountry: countryOf(stored) ?? '',
    initialCountryLookup: countryOfDevice,
    countryOrder: preferred,
    separateDialCode: true,
    // Numbers are kept as digits, so the field adds no dashes or brackets and shows none in its example.
    formatAsYouType: false,
    strictMode: false,
    customPlaceholder: (example) => example.replace(/\D+/g, ' ').trim(),
    countryNameLocale: language,
    uiTranslations: {
      ...{ en: {}, es, de }[language],
      selectedCountryAriaLabel: t('kit.phone.COUNTRY', { country: '${countryName}', code: '${dialCode}' }),
    },
    dropdownParent: layer,
    fullscreenParent: layer,
    loadUtils: () => import('intl-tel-input/utils'),
  })
}

/** Clients' records keep only the dial code; of the countries that share one, the main one is taken. */
export function countryOf({ countryCode, dialCode, phone = '' }: PhoneNumber = {}): Iso2 | undefined {
  const all = intlTelInput.getAllCountries()
  const whole = dialCode || phone
  const country =
    all.find(({ iso2 }) => iso2 === countryCode?.toLowerCase()) ??
    all.find((one) => whole.startsWith(`+${one.dialCode}`) && one.priority === 0)
  return country?.iso2
}

export function numberIn(field: Iti, typed: string): PhoneNumber {
  const country = field.getSelectedCountry()
  const dialCode = country?.dialCode ? `+${country.dialCode}` : undefined
  return { phone: withoutDialCode(typed, dialCode), dialCode, countryCode: country?.iso2 }
}

/** Until the countries' rules have arrived, digits are all that can be asked for. */
export function checkValidPhone(field: Iti, phone: string): boolean {
  return /^\d+$/.test(phone) && (!intlTelInput.utils || field.isValidNumber() === true)
}

async function countryOfDevice(): Promise<Iso2> {
  const ipinfo = await getIpData().catch((error: unknown): IpInfo => {
    console.error('ipinfo error intlTelInput', error)
    return { statusText: 'error' }
  })
  Session.set('ipinfo', ipinfo)
  return countryOf({ countryCode: ipinfo?.country ?? regionOfBrowser() }) ?? 'us'
}
