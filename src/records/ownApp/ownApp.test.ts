/*
 * Checks the text colour on a brand colour, the alert and banner about a professional's app, and
 * the invitation e-mail in its own and its standard wording. One builder makes the records from a
 * stored welcome, a sent brand and the flag for a published app.
 */
import { expect, test } from 'vitest'
import type { Professional } from '../people'
import { appStatusOf, formatTitleEmailInvitation, lacksWelcome, textColourOn } from '.'

const day = new Date('2026-03-01')
const email = { title: 'Hi\n[client_name]', content: '[client_name] & co:\n<i>welcome</i>, [client_name]' }

function professional(welcome?: object, sent?: object, activeCustomApp = false) {
  return {
    personalData: { name: 'Ann', surname: 'Lee', business: 'Lee & Sons' },
    subscriptionData: { activeCustomApp, customAppAddonSetting: { activeSetting: sent } },
    preferences: { customization: { activeSetting: welcome } },
  } as Professional
}

// The weights add up to 10,000, so the grey 128 of #808080 gives exactly 1,280,000, which is not
// below the limit: black. The grey 127 gives 1,270,000: white.
test.each([
  ['#808080', 'black'],
  ['#7F7F7F', 'white'],
  ['#FFF', 'black'],
  ['#E35C49', 'white'],
])('on %s the text is %s', (colour, text) => {
  expect(textColourOn(colour)).toBe(text)
})

// The sent brand decides the status until the app is published, and the welcome decides it
// afterwards. An `updatedAt` without video or e-mail still counts as a choice, so the banner stays
// away.
test.each([
  [professional(), 'unsent', false],
  [professional({ email }, { updatedAt: day }), 'waiting', false],
  [professional({}, { updatedAt: day, activeAt: day }), 'active', false],
  [professional({}, { updatedAt: day, activeAt: day, closeAlert: true }), undefined, false],
  [professional(undefined, undefined, true), undefined, true],
  [professional({ updatedAt: day }, undefined, true), undefined, false],
  [professional({ email }, undefined, true), 'active', false],
  [professional({ videoId: 'v', closeAlert: true }, undefined, true), undefined, false],
])('alert and banner of case %#', (who, status, banner) => {
  expect([appStatusOf(who), lacksWelcome(who)]).toEqual([status, banner])
})

test('name and text are never markup, and the subject is one plain line', () => {
  expect(formatTitleEmailInvitation(professional({ email }), '<b>$&</b>', 'en')).toMatchObject({
    emailTitle: 'Hi <b>$&</b>',
    emailContent:
      '&#60;b&#62;$&#38;&#60;/b&#62; &#38; co:<br>&#60;i&#62;welcome&#60;/i&#62;, &#60;b&#62;$&#38;&#60;/b&#62;',
  })
})

test('without an e-mail of his own the standard one speaks the language asked for', () => {
  const { emailTitle, emailText } = formatTitleEmailInvitation(professional(), 'Eva', 'de')
  expect(emailTitle).toBe('Lee & Sons lädt dich ein')
  expect(emailText).toMatch(/^Hallo Eva,\n\n.*\nLee & Sons$/s)
})
