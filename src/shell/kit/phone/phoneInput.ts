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
    /** The last known location of the device, looked up for a phone field. */
    ipinfo: IpInfo
  }
}

const preferred: Iso2[] = ['es', 'us', 'gb', 'it', 'fr', 'de', 'pt']

/** Adds the choice of a country to an input. For a new number, the country of the device is selected. */
export function getIntl(input: HTMLInputElement, stored?: PhoneNumber): Iti {
  const language = getAppliedLanguage()
  const layer = input.closest('dialog') ?? document.body
  return intlTelInput(input, {
    initialCountry: countryOf(stored) ?? '',
    initialCountryLookup: countryOfDevice,
    countryOrder: preferred,
    separateDialCode: true,
    // Only digits are stored, so the field adds no dashes or brackets, and its example has none.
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

/** The country of a stored number. If only the dial code is stored, it is the main country with that code. */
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

/** Whether a number is valid in its country. Until the library's rules are loaded, only digits are checked. */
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
