import { expect, test } from 'vitest'
import { readSettings } from './settings'

test.each([
  ['PORT', 'http'],
  ['PORT', '70000'],
  ['ROOT_URL', 'studio.es'],
  ['ROOT_URL', 'https://studio.es/?from=mail'],
  ['ROOT_URL', 'https://studio.es/app'],
  ['BEHIND_PROXY', 'nginx'],
  ['FOOD_SERVICE', 'down'],
  ['SMTP_URL', 'post.studio.es:587'],
  ['SMTP_URL', 'smtp://ana:one#two@post.studio.es'],
  ['MAIL_FROM', 'Ana Díaz'],
  ['CARD_FEES', '{"eur":1}'],
  ['CARD_FEES', '{eur}'],
  ['MIXPANEL_URL', 'eu'],
  ['PHONE_APP_OLDEST', 'v1.2.0'],
])('%s=%s is refused in a sentence without the value', (name, value) => {
  const read = () => readSettings({ [name]: value })
  expect(read).toThrow(`The setting ${name} has to be `)
  expect(read).not.toThrow(value)
})

test('settings mean what people write', () => {
  const versions = { PHONE_APP_NEWEST: '2.10.0 (45)', PHONE_APP_OLDEST: '2.2.0' }
  expect(readSettings(versions).phoneApp).toEqual({ newest: '2.10.0', oldest: '2.2.0' })
  const fee = { percent: 1.4, fixed: 25 }
  expect(readSettings({ CARD_FEES: JSON.stringify({ EUR: fee }) }).cardFees.eur).toEqual(fee)
  expect(readSettings({ BEHIND_PROXY: '0', FOOD_SERVICE: 'OFF', PORT: ' 80 ' })).toMatchObject({
    ...{ port: 80, rootUrl: 'http://localhost:80', behindProxy: false, isPrivate: true },
    ...{ hasFoodService: false, hasPaymentService: true },
  })
  expect(
    readSettings({ ROOT_URL: 'https://a.example.org/', MAIL_FROM: 'Ana Díaz <ana@example.org>' }),
  ).toMatchObject({ rootUrl: 'https://a.example.org', isPrivate: false, demoPassword: undefined })
})
