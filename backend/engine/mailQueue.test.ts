import { createServer, type AddressInfo, type Socket } from 'node:net'
import { afterAll, afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest'
import { passwordLink } from '@backend/areas/accounts/logins'
import { addAccount, startTestBackend } from '@backend/testing'
import { hourMs } from './clock'
import { Database } from './disk/database'
import { MailQueue } from './mailQueue'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let mails: MailQueue
let received: string[]
let logins: number
let afterLogin: () => void
const usual = { AUTH: '235 come in', MAIL: '250 taken', RCPT: '250 taken', text: '250 taken' }
/** Where an answer is empty, the server breaks the connection instead. */
let answers: typeof usual

/** A mail server that can do just what one mail needs. */
const smtp = createServer((socket) => {
  let text: string | undefined
  socket.write('220 ready\r\n')
  socket.on('error', () => {})
  socket.on('data', (data) => {
    const said = data.toString()
    if (text !== undefined) {
      // A longer mail comes in pieces.
      text += said
      if (!text.endsWith('\r\n.\r\n')) return
      received.push(text)
      text = undefined
      answer(socket, answers.text)
    } else if (said.startsWith('DATA')) {
      text = ''
      socket.write('354 go on\r\n')
    } else if (said.startsWith('QUIT')) socket.end('221 bye\r\n')
    else if (said.startsWith('EHLO')) socket.write('250 AUTH PLAIN\r\n')
    else {
      if (said.startsWith('AUTH')) {
        logins++
        afterLogin()
      }
      answer(socket, answers[said.slice(0, 4) as keyof typeof usual])
    }
  })
})

const answer = (socket: Socket, words: string) => (words ? socket.write(`${words}\r\n`) : socket.destroy())

beforeAll(async () => {
  await new Promise<void>((resolve) => smtp.listen(0, 'localhost', resolve))
  const smtpUrl = `smtp://ann:secret@localhost:${(smtp.address() as AddressInfo).port}`
  backend = await startTestBackend((context) => addAccount(context, 'eva', 'client'), {
    settings: { smtpUrl },
  })
})

beforeEach(() => {
  answers = { ...usual }
  received = []
  logins = 0
  afterLogin = () => {}
  mails = new MailQueue(backend.service)
})

afterEach(() => void vi.restoreAllMocks())

afterAll(async () => {
  smtp.close()
  await backend.stop()
})

const mail = { to: 'eva@x.test', subject: 'Hello', text: 'First line' }
const write = (about = {}) => backend.service.run((context) => context.mail({ ...mail, ...about }))
const partOf = (pattern: RegExp) => received.map((text) => pattern.exec(text)?.[1])
const subjects = () => partOf(/Subject: (.*?)\r/)
const left = () => backend.service.hidden.Mails.count()

function listen() {
  const [error, warn] = (['error', 'warn'] as const).map((level) =>
    vi.spyOn(console, level).mockImplementation(() => {}),
  )
  return { said: () => [error, warn].flatMap((spy) => spy!.mock.calls.splice(0).flat().map(String)) }
}

it('mails go out once, and leave nothing behind', async () => {
  const sender = { name: 'Ann', address: 'ann@x.test', logo: '/a.png', colours: ['#000', '#fff'] }
  await write({ sender })
  await Promise.all([mails.send(), mails.send()])
  expect(received).toHaveLength(1)
  expect(received[0]).toContain('To: eva@x.test')
  expect(received[0]).toContain('Reply-To: Ann <ann@x.test>')
  expect(left()).toBe(0)
})

it('a mail server that takes nothing is tried again after growing pauses, for all mails at once', async () => {
  const { said } = listen()
  answers.AUTH = '535 wrong password for <ann@x.test>'
  const tries: number[] = []
  for (let i = 0; i < 30; i++) await write().then(() => mails.send())
  for (let minute = 0; minute < 60; minute++) {
    await backend.moveClock({ minutes: 1 })
    await mails.send()
    if (logins > tries.length + 1) tries.push(minute + 1)
  }
  expect(tries).toEqual([1, 3, 7, 15, 31])
  answers.AUTH = usual.AUTH
  await backend.moveClock({ hours: 1 })
  await mails.send()
  expect(received).toHaveLength(30)
  expect(said()).toEqual([
    expect.stringMatching(/^The mail server takes no mails.*wrong password for <…>/),
    'The mail server takes mails again.',
  ])
})

it.each(['450 try <eva@x.test> later', '550 5.4.5 Daily sending quota exceeded for <ann@x.test>'])(
  'a mail that is refused for now waits alone: %s',
  async (refusal) => {
    const { said } = listen()
    answers.RCPT = refusal
    await write()
    await mails.send()
    answers.RCPT = usual.RCPT
    await write({ subject: 'Second' })
    await mails.send()
    expect(subjects()).toEqual(['Second'])
    await backend.moveClock({ minutes: 1 })
    await mails.send()
    expect(subjects()).toEqual(['Second', 'Hello'])
    expect(said()).toEqual([expect.stringMatching(/to the record eva could not be sent: [^@]*$/)])
  },
)

it('a mail to an address that nobody has is given up', async () => {
  const { said } = listen()
  answers.RCPT = '550 5.1.1 <eva@x.test>: no such user'
  await write()
  await mails.send()
  expect(left()).toBe(0)
  expect(said()).toEqual([
    expect.stringMatching(/to the record eva could not be sent, and is given up: [^@]*$/),
  ])
})

it('a mail whose answer is lost goes out once more at most, as the same one', async () => {
  listen()
  answers.text = ''
  await write()
  for (let hour = 0; hour < 5; hour++) {
    await write({ subject: 'Other' }).then(() => mails.send())
    await backend.moveClock({ hours: 1 })
  }
  const ids = partOf(/Message-ID: (<.*?>)/i).filter((_, place) => subjects()[place] === 'Hello')
  expect(ids).toHaveLength(2)
  expect(new Set(ids).size).toBe(1)
  answers.text = usual.text
  await mails.send()
  expect(left()).toBe(0)
})

it('what a full disk can’t take off the queue is not sent again, and holds up the rest', async () => {
  await write()
  await write({ subject: 'Second' })
  listen()
  const full = vi.spyOn(Database.prototype, 'save').mockImplementation(() => {
    throw Object.assign(new Error('full'), { code: 'SQLITE_FULL' })
  })
  for (let i = 0; i < 3; i++) await mails.send()
  full.mockRestore()
  expect([subjects(), left()]).toEqual([['Hello'], 2])
  await mails.send()
  expect([subjects(), left()]).toEqual([['Hello', 'Second'], 0])
})

it('a stop waits for the mail that is on its way, and begins no other', async () => {
  await write()
  await write({ subject: 'Second' })
  const stopped = new Promise<void>((resolve) => (afterLogin = () => resolve(mails.stop())))
  void mails.send()
  await stopped
  expect([received.length, left()]).toEqual([1, 1])
  await new MailQueue(backend.service).send()
  expect(subjects()).toEqual(['Hello', 'Second'])
})

it('the hour of a password link begins when its mail leaves', async () => {
  const { service } = backend
  await service.run((context) => passwordLink(context, 'eva', hourMs))
  await write({ opens: 'eva' })
  await backend.moveClock({ hours: 5 })
  await mails.send()
  const { until } = service.hidden.Logins.get('eva')!.links![0]!
  expect((until.getTime() - service.clock.now().getTime()) / hourMs).toBeCloseTo(1, 1)
})

it('what is over is not sent, and the log says which mail it was and whose', async () => {
  const { said } = listen()
  const inHours = (hours: number) => new Date(backend.service.clock.now().getTime() + hours * hourMs)
  await write({ subject: 'Last week', kind: 'invitation' })
  await backend.moveClock({ days: 1 })
  await write({ subject: 'Has begun', kind: 'starting', until: inHours(1) })
  await backend.moveClock({ hours: 2 })
  await write({ subject: 'Begins', kind: 'starting', until: inHours(1) })
  await mails.send()
  expect(subjects()).toEqual(['Begins'])
  expect(said()).toEqual([
    expect.stringMatching(/\(invitation\) to the record eva was .* given up/),
    expect.stringMatching(/\(starting\) to the record eva was .* given up/),
  ])

  // While the clock may be wrong, no mail counts as late.
  const { clock } = backend.service
  clock.compareWith(new Date(0))
  await write({ until: inHours(-1) })
  await mails.send()
  expect(left()).toBe(1)
  clock.trust()
  await mails.send()
  expect([left(), subjects()]).toEqual([0, ['Begins']])
})
