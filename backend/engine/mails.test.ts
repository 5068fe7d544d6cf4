import { createServer, type AddressInfo } from 'node:net'
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { outboxPage, sendQueued } from './mails'
import { readSettings } from '@backend/settings'
import { startTestBackend } from '@backend/testing'

let backend: Awaited<ReturnType<typeof startTestBackend>>
const received: string[] = []
let answerToMail = '250 taken'

/** As much of a mail server as one mail needs. */
const smtp = createServer((socket) => {
  let text: string | undefined
  socket.write('220 ready\r\n')
  socket.on('data', (data) => {
    const said = data.toString()
    if (text !== undefined) {
      // A longer mail comes in pieces.
      text += said
      if (!text.endsWith('\r\n.\r\n')) return
      received.push(text)
      text = undefined
      socket.write('250 taken\r\n')
    } else if (said.startsWith('DATA')) {
      text = ''
      socket.write('354 go on\r\n')
    } else if (said.startsWith('QUIT')) socket.end('221 bye\r\n')
    else socket.write(`${said.startsWith('MAIL') ? answerToMail : '250 fine'}\r\n`)
  })
})

beforeAll(async () => {
  backend = await startTestBackend()
  await new Promise<void>((resolve) => smtp.listen(0, 'localhost', resolve))
})

afterAll(async () => {
  smtp.close()
  await backend.stop()
})

it('mails go out once, again only when the mail server has refused them, and leave nothing behind', async () => {
  const settings = readSettings({ SMTP_URL: `smtp://localhost:${(smtp.address() as AddressInfo).port}` })
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {})
  answerToMail = '451 later'
  await backend.service.run(({ mail }) => mail({ to: 'eva@demo.test', subject: 'Hello', text: 'First line' }))
  await sendQueued(backend.service, settings)
  expect(received).toHaveLength(0)
  expect(complaint).toHaveBeenCalledOnce()
  complaint.mockRestore()

  answerToMail = '250 fine'
  await Promise.all([sendQueued(backend.service, settings), sendQueued(backend.service, settings)])
  expect(received).toHaveLength(1)
  expect(received[0]).toContain('To: eva@demo.test')
  expect(backend.service.hidden.Mails.all()).toEqual([])
})

it('the outbox shows what people have typed as the text it is, and links as links', async () => {
  await backend.service.run(({ mail }) => {
    mail({ to: 'eva@demo.test', subject: 'Hello', text: 'The older one' })
  })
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
