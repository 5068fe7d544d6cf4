/*
 * Writes two mails through a test backend and checks the page that `outboxPage` builds from the
 * stored records. The second mail carries markup in its subject, text, button and sender, so one
 * page covers each place where typed text enters the HTML.
 */
import { afterAll, beforeAll, expect, it } from 'vitest'
import { outboxPage } from './mails'
import { startTestBackend } from '@backend/testing'

let backend: Awaited<ReturnType<typeof startTestBackend>>
beforeAll(async () => void (backend = await startTestBackend()))
afterAll(() => backend.stop())

it('the outbox shows what people have typed as the text it is, and links as links', async () => {
  await backend.service.run(({ mail }) => {
    mail({ to: 'eva@demo.test', subject: 'Hello', text: 'The older one' })
  })
  // It is written in a later run, so the page, which reverses the stored order, has to show it
  // first.
  await backend.service.run(({ mail }) => {
    mail({
      to: 'eva@demo.test',
      subject: '<b>Hi</b>',
      text: 'See http://localhost/a?b=1&c="><script>x</script>\n\nhttp://localhost/in',
      button: { text: '<b>In</b>', address: 'http://localhost/in' },
      sender: { name: '<b>Ann</b>', logo: 'http://localhost/"><script>', colours: ['#000000', '#ffffff'] },
    })
  })
  const page = outboxPage(backend.service.hidden)
  expect(page).not.toMatch(/<b>|<script/)
  expect(page).toContain('<a href="http://localhost/a?b=1&#38;c=')
  expect(page.indexOf('Hi')).toBeLessThan(page.indexOf('Hello'))
})
