/*
 * Checks which address a phone is given for an app, depending on its system, the professional's
 * own links and the language. The tables hold one case per row, and the functions under test only
 * work on strings, so no store is contacted. Addresses of the common app are read from the
 * surroundings, not repeated here, so these expectations follow the configuration.
 */
import { expect, test } from 'vitest'
import { surroundings } from '@/shell/device/surroundings'
import { newClientLink } from '../newClientLink'
import { packageIdOf } from '@/records/links/appStores'
import { localStoreOf, appFileOf, redirectOf, storeOf } from './stores'

const android = 'https://store.test/app?id=com.estudio.app'
const ios = 'https://ios.test/estudio'
const { appStore, playStore } = surroundings.clientApp

// Each row gives the links, the system, the expected redirect and the expected store page. The two
// results differ on purpose: on Android without a usable link of its own, storeOf falls back to
// the common app, while redirectOf answers "home". On iOS both fall back to the common app. A
// system that is neither gets the Android page from storeOf. The last row shows that an address
// that doesn't begin with http or https counts as absent.
test.each([
  [{ android, ios }, 'Android', android, android],
  [{ android, ios }, 'iOS', ios, ios],
  [{ android, ios }, 'Windows Phone', 'stay', android],
  [{ android, ios }, 'unknown', 'home', android],
  [undefined, 'Android', 'home', playStore],
  [undefined, 'iOS', appStore, appStore],
  [{ ios }, 'Android', 'home', playStore],
  [{ android: 'javascript:alert(1)' }, 'Android', 'home', playStore],
])('with %o a phone with %s goes to %s', (links, system, redirect, store) => {
  expect([redirectOf(links, system), storeOf(links, system)]).toEqual([redirect, store])
})

// The id comes from the "id" parameter of the Android address, so links with only an iOS address
// yield none. The file's address is matched at its end only, because its beginning comes from the
// surroundings.
test('the package of a professional’s own app is found by the address of its store page', () => {
  expect(packageIdOf({ android })).toBe('com.estudio.app')
  expect(packageIdOf({ ios })).toBeUndefined()
  expect(appFileOf('com.estudio.app')).toMatch(/\/apps\/com\.estudio\.app\/app-release\.apk$/)
})

test('clients sign up from inside an app only where its professional wants it', () => {
  // This relies on an entry for the package in the sign-up apps of the surroundings, with the
  // subdomain "korvalin". The encoded part reads tags[0]=app gratuita, and the "$" makes sure that
  // no parameter follows it.
  expect(newClientLink('com.quelvo.korvalin')).toMatch(
    /\/checkout-form\/korvalin\?product=invitation&tags%5B0%5D=app%20gratuita$/,
  )
  // Neither an unlisted package nor an absent one may lead to a sign-up page.
  expect(newClientLink('com.other')).toBeUndefined()
  expect(newClientLink(undefined)).toBeUndefined()
})

// On iOS the language replaces the "/us/" in the path: "de" turns /us/app/focus into
// /de/app/focus. English keeps the address, and so does an address without a country. On Android
// "hl" is set for English too, and joins the parameters that are there already.
test.each([
  ['iOS', 'https://store.example/us/app/focus', 'de', 'https://store.example/de/app/focus'],
  ['iOS', 'https://store.example/us/app/focus', 'en', 'https://store.example/us/app/focus'],
  ['iOS', 'https://store.example/app/focus', 'es', 'https://store.example/app/focus'],
  ['Android', 'https://store.example/app?id=a.b', 'es', 'https://store.example/app?id=a.b&hl=es'],
  ['Android', 'https://store.example/app', 'en', 'https://store.example/app?hl=en'],
])('the %s store page %s in "%s"', (system, link, language, opened) => {
  // Both links hold the same address, so the system alone decides how the language is put in.
  expect(localStoreOf({ ios: link, android: link }, system, language)).toBe(opened)
})
