import { createServer, type AddressInfo } from 'node:net'
import { afterAll, beforeAll, expect, it, vi } from 'vitest'
import { passwordLink } from '@backend/areas/accounts/logins'
import { hourMs } from './clock'
import { outboxPage, sendQueued, type Sender } from './mails'
import { readSettings } from '@backend/settings'
import { addAccount, startTestBackend } from '@backend/testing'

let backend: Awaited<ReturnType<typeof startTestBackend>>
const received: string[] = []
let answers = { MAIL: '250 taken', RCPT: '250 taken' }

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
    else socket.write(`${answers[said.slice(0, 4) as keyof typeof answers] ?? '250 fine'}\r\n`)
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

const settings = () => readSettings({ SMTP_URL: `smtp://localhost:${(smtp.address() as AddressInfo).port}` })

it('mails go out once, again only when the mail server has refused them, and leave nothing behind', async () => {
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {})
  const sender = { name: 'Ann', address: 'ann@x.test', logo: '/a.png', colours: ['#000', '#fff'] } as Sender
  const mail = { to: 'eva@demo.test', subject: 'Hello', text: 'First line' }
  await backend.service.run((context) => context.mail({ ...mail, sender }))
  answers = { MAIL: '451 later', RCPT: '250 taken' }
  await sendQueued(backend.service, settings())
  answers = { MAIL: '250 taken', RCPT: '554 5.7.1 Relay access denied' }
  await sendQueued(backend.service, settings())
  expect(received).toHaveLength(0)
  expect(complaint).toHaveBeenCalledTimes(2)

  answers.RCPT = '250 taken'
  await Promise.all([sendQueued(backend.service, settings()), sendQueued(backend.service, settings())])
  expect(received).toHaveLength(1)
  expect(received[0]).toContain('To: eva@demo.test')
  expect(received[0]).toContain('Reply-To: Ann <ann@x.test>')

  await backend.service.run((context) => context.mail(mail))
  answers.RCPT = '550 5.1.1 No such user'
  await sendQueued(backend.service, settings())
  expect(complaint).toHaveBeenLastCalledWith(expect.stringContaining('given up'))
  expect(backend.service.hidden.Mails.all()).toEqual([])
  complaint.mockRestore()
})

it('the hour of a password link begins when its mail leaves', async () => {
  const { service } = backend
  answers = { MAIL: '250 taken', RCPT: '250 taken' }
  await service.run((context) => {
    addAccount(context, 'eva', 'client')
    passwordLink(context, 'eva', hourMs)
    context.mail({ to: 'eva@x.test', subject: 'Password', text: 'Here', opens: 'eva' })
  })
  await backend.moveClock({ hours: 5 })
  await sendQueued(service, settings())
  const { until } = service.hidden.Logins.get('eva')!.links![0]!
  expect((until.getTime() - service.clock.now().getTime()) / hourMs).toBeCloseTo(1, 1)
})

it('what is over is not sent, and the log says which mail it was and whose', async () => {
  const { service } = backend
  const complaint = vi.spyOn(console, 'error').mockImplementation(() => {})
  const mail = (subject: string, kind: string, hours?: number) =>
    service.run((context) => {
      const until = hours === undefined ? undefined : new Date(context.now.getTime() + hours * hourMs)
      context.mail({ to: 'eva@x.test', subject, text: 'Hello', kind, until })
    })
  received.length = 0
  await mail('Last week', 'invitation')
  await backend.moveClock({ days: 1 })
  await mail('Has begun', 'starting', 1)
  await backend.moveClock({ hours: 2 })
  await mail('Begins', 'starting', 1)
  await sendQueued(service, settings())
  expect(received.map((text) => /Subject: (.*?)\r/.exec(text)?.[1])).toEqual(['Begins'])
  expect(complaint.mock.calls.flat()).toEqual([
    expect.stringMatching(/\(invitation\) to the record eva was .* given up/),
    expect.stringMatching(/\(starting\) to the record eva was .* given up/),
  ])
  complaint.mockRestore()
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
