/*
 * Follows news from the call that causes it to the phone, mailbox or outside service that should
 * get it. `start` runs a backend whose service addresses all lead to a local receiver, so a test
 * can read there what was sent. Mails are read from the backend's own records instead. A mail
 * about a message waits for a minute, so the tests move the clock, and they depend on the exact
 * times between writing, reading and mailing.
 */
import { afterEach, expect, test, vi } from 'vitest'
import { refuse } from '@/records'
import { conversationIdOf } from '@/records/chat'
import { mailClientAlways, mailClientIfWanted } from '@backend/access'
import { acceptInvitation } from '@backend/areas/accounts/firstVisit'
import { accountOfToken, startLogin } from '@backend/areas/accounts/logins'
import { postMessage } from '@backend/areas/chat/posting'
import type { Context } from '@backend/engine'
import { dispatchesShown, sendDispatches } from '@backend/outside/dispatches'
import { analyticsTrackServer } from '@backend/outside/tracking'
import { readSettings } from '@backend/settings'
import { addClientOf, addStaff, startTestBackend } from '@backend/testing'
import { startReceiver } from '@backend/testing/receiver'
import { refused } from '@backend/testing/refused'

function fill(context: Context): void {
  addStaff(context, 'coach')
  addClientOf(context, 'coach', 'eva', { status: 'active' })
  // The coach keeps the default language, so a text in German shows that the reader's language was
  // used and not the author's.
  context.store.Users.update('eva', { 'profile.language': 'de' })
}

/**
 * Holds the clean-up of the latest `start`. Each test therefore has to call `start`, and only
 * once, or a backend would keep running.
 */
let stop: () => Promise<void>
afterEach(() => stop())

async function start(keys: Record<string, string> = {}) {
  const receiver = await startReceiver()
  const services = ['AMPLITUDE', 'MIXPANEL', 'ONESIGNAL', 'HUBSPOT_API']
  // The name of the service becomes the first part of the path, by which `receiver.got` tells the
  // services apart. The addresses are set in every test, but without keys nothing is sent to them.
  const urls = Object.fromEntries(services.map((name) => [`${name}_URL`, `${receiver.url}/${name}`]))
  const { outside, phoneApp } = readSettings({ ...urls, ...keys })
  const backend = await startTestBackend(fill, { accountOfToken, settings: { outside, phoneApp } })
  stop = () => (receiver.stop(), backend.stop())
  const { service } = backend
  // Goes through a real login with a token, because pushes depend on it: somebody who has signed
  // out or whose login is locked gets none.
  const signIn = async (who: string) => backend.open(await service.run((context) => startLogin(context, who)))
  return {
    receiver,
    service,
    backend,
    signIn,
    async onPhone(who: string, playerId: string) {
      const page = await signIn(who)
      await page.call('addPlayerId', { playerId })
      return page
    },
    // Work only queues what is to go out, and `sendDispatches` then delivers it. If the work
    // throws, nothing is sent here. Some tests pass an empty function, just to deliver what
    // earlier calls have queued.
    async run(work: (context: Context) => unknown) {
      await service.run(work)
      await sendDispatches(service)
    },
  }
}

const pushKeys = { ONESIGNAL_API_KEY: 'secret', ONESIGNAL_APP_ID: 'app' }
const analyticsKeys = { AMPLITUDE_API_KEY: 'first', MIXPANEL_TOKEN: 'second' }
const greetEva = (context: Context) =>
  postMessage(context, { from: 'coach', to: 'eva', content: '<b>Hi</b>' })

test('a message is pushed to its reader’s phone, in her language, and a tap leads to the chat', async () => {
  const { receiver, onPhone, run } = await start(pushKeys)
  await onPhone('eva', 'hers')
  await onPhone('coach', 'his')
  await run((context) =>
    postMessage(context, { from: 'coach', to: 'eva', content: { type: 'photo', id: 'a.png' } }),
  )
  // Only Eva's phone is addressed, as the coach is the author. `Foto` is German although its key
  // is `en`. The link has no `tab`, which is added only between colleagues.
  expect(receiver.requests).toEqual([
    {
      path: '/ONESIGNAL/notifications',
      authorization: 'Key secret',
      data: {
        app_id: 'app',
        include_subscription_ids: ['hers'],
        headings: { en: 'coach Smith' },
        contents: { en: 'Foto' },
        data: { flowrouter: { route: 'Chat', queryParams: { with: 'coach' } } },
      },
    },
  ])
})

test.each(['signed out', 'handed her phone on', 'asked for mails only', 'been locked', 'only been added'])(
  'nothing is pushed to somebody who has %s',
  async (what) => {
    // The phone is registered before anything changes, so that only the change can explain the
    // silence.
    const { receiver, service, onPhone, run } = await start(pushKeys)
    const eva = await onPhone('eva', 'hers')
    if (what === 'signed out') await eva.call('logout', eva.connection.token!)
    // The same phone is now registered for the coach, so Eva's news must no longer reach it.
    if (what === 'handed her phone on') await onPhone('coach', 'hers')
    if (what === 'asked for mails only') await eva.call('updateClientNtfSettings', 'email')
    if (what === 'been locked')
      await service.run(({ backendOnly: hidden }) => hidden.Logins.update('eva', { valid: false }))
    if (what === 'only been added')
      await service.run(({ store }) =>
        store.Clients.update('eva', { 'subscriptionData.pendingInvitation': true }),
      )
    await run(greetEva)
    expect(receiver.requests).toEqual([])
  },
)

// Each row has the choice, what arrives and whether she signs out on the phone. Without a choice
// she gets both kinds. With `mobile` but no phone signed in, mails take the place of pushes, so
// that the news isn't lost.
test.each([
  [undefined, { pushed: 2, mailed: ['Session', 'Neue Nachricht von coach Smith'] }],
  ['none', { pushed: 0, mailed: [] }],
  ['mobile', { pushed: 2, mailed: [] }],
  ['mobile', { pushed: 0, mailed: ['Session', 'Neue Nachricht von coach Smith'] }, 'signed out of it'],
  ['email', { pushed: 0, mailed: ['Session', 'Neue Nachricht von coach Smith'] }],
  ['all', { pushed: 2, mailed: ['Session', 'Neue Nachricht von coach Smith'] }],
] as const)('a client who chooses news by “%s” gets %o', async (choice, expected, signedOut?) => {
  const { receiver, service, backend, onPhone, run } = await start(pushKeys)
  const eva = await onPhone('eva', 'hers')
  if (choice) await eva.call('updateClientNtfSettings', choice)
  if (signedOut) await eva.call('logout', eva.connection.token!)
  await run((context) => {
    // Only the first unread message is mailed.
    greetEva(context)
    // This one is pushed too, but the chat is now unread and a mail is already waiting, so no
    // second mail is planned.
    greetEva(context)
    mailClientIfWanted(context, context.store.Clients.get('eva')!, { subject: 'Session', text: '' })
  })
  // The mail about the message is due only now, which is why `Session` comes before it in the
  // list.
  await backend.moveClock({ minutes: 1 })
  const pushed = receiver.got('/ONESIGNAL').length
  const mailed = service.hidden.Mails.find().map(({ subject }) => subject)
  expect({ pushed, mailed }).toEqual(expected)
  // A mail sent this way arrives whatever she has chosen, even `none`.
  await service.run((context) =>
    mailClientAlways(context, context.store.Clients.get('eva')!, { subject: 'Unpaid', text: '' }),
  )
  expect(service.hidden.Mails.count({ subject: 'Unpaid' })).toBe(1)
})

test.each(['asks for mails', 'accepts her invitation'])(
  'a client who %s while a message waits is mailed about the next',
  async (what) => {
    const { service, backend, signIn, run } = await start()
    const eva = await signIn('eva')
    const isInvited = what === 'accepts her invitation'
    if (isInvited)
      await run(({ store }) => store.Clients.update('eva', { 'subscriptionData.pendingInvitation': true }))
    else await eva.call('updateClientNtfSettings', 'none')
    await run(greetEva)
    // The job marks the message as mailed although no mail goes out. As the clock has moved on,
    // that message is older than the moment from which she wants mails, so it doesn't keep the
    // next one from being mailed.
    await backend.moveClock({ minutes: 1 })
    // Outside a call by Eva the context has no client, so her record is passed in.
    if (isInvited)
      await run((context) => acceptInvitation({ ...context, client: context.store.Clients.get('eva') }))
    else await eva.call('updateClientNtfSettings', 'email')
    await backend.moveClock({ minutes: 1 })
    await run(greetEva)
    // Covered by the mail that is waiting for the message before it, hence one mail in the end.
    await run(greetEva)
    await backend.moveClock({ minutes: 1 })
    expect(service.hidden.Mails.count({})).toBe(1)
  },
)

// Each row has the message that is mailed, the rest of the title, the messages after which she
// opens the chat, and those deleted later.
test.each([
  ['one', 'has not opened the chat', []],
  [undefined, 'is reading the chat', ['one', 'two', 'three']],
  ['two', 'has read the first', ['one']],
  ['two', 'can read the first no more, because it was deleted', [], ['one']],
] as [mailed: string | undefined, who: string, read: string[], deleted?: string[]][])(
  'of three messages, “%s” is mailed to a client who %s',
  async (mailed, _who, read, deleted = []) => {
    const { service, backend, signIn } = await start()
    const [coach, eva] = [await signIn('coach'), await signIn('eva')]
    const chat = conversationIdOf('eva')
    for (const _content of ['one', 'two', 'three']) {
      await coach.call('addMessage', { _content, _to: 'eva', _target: 'clients' })
      // Twelve seconds each, so all three are written within 36 seconds, before the first mail is
      // due after 60. A deletion therefore still comes in time, and the mail is about `two`
      // instead.
      await backend.moveClock({ minutes: 0.2 })
      if (read.includes(_content)) await eva.call('readMessage', '', '', chat)
    }
    for (const content of deleted)
      await coach.call('removeMessage', service.records.Messages.findOne({ content })!._id, chat)
    await backend.moveClock({ hours: 1 })
    // Blank lines divide the mail into greeting, author and content, so the quoted message is the
    // third part.
    expect(service.hidden.Mails.find().map(({ text }) => text.split('\n\n')[2])).toEqual(
      mailed ? [mailed] : [],
    )
  },
)

test('a client who reads each message of a talk some seconds later gets no mail', async () => {
  const { service, backend, signIn } = await start()
  const [coach, eva] = [await signIn('coach'), await signIn('eva')]
  // A message comes every 18 seconds and is read after 12. The fourth is written at 54 seconds and
  // read at 66, so a mail still planned from the first message would find it unread at 60. None
  // goes out because each message that follows a read chat starts the minute anew.
  for (let written = 0; written < 8; written++) {
    await coach.call('addMessage', { _content: 'And then', _to: 'eva', _target: 'clients' })
    await backend.moveClock({ minutes: 0.2 })
    await eva.call('readMessage', '', '', conversationIdOf('eva'))
    await backend.moveClock({ minutes: 0.1 })
  }
  expect(service.hidden.Mails.count({})).toBe(0)
})

test('a client who only reads the mails gets one each half day, however often others write', async () => {
  const { service, backend, signIn } = await start()
  const [coach, eva] = [await signIn('coach'), await signIn('eva')]
  // The message at 8 hours isn't mailed, since the one at 0 was mailed less than half a day
  // before. At 16 hours no mailed message lies within the last 12, so that one is mailed, and so
  // on every 16 hours up to 128.
  for (let hours = 0; hours < 6 * 24; hours += 8) {
    // Eva writes without opening the chat. If that counted as reading, the coach's next message
    // would be mailed each time.
    await eva.call('addMessage', {
      _content: 'Done',
      _to: 'coach',
      _target: 'clients',
      _calEventCompleted: true,
    })
    await coach.call('addMessage', { _content: `after ${hours} hours`, _to: 'eva', _target: 'clients' })
    await backend.moveClock({ hours: 8 })
  }
  expect(service.hidden.Mails.find().map(({ text }) => text.split('\n\n')[2])).toEqual(
    [0, 16, 32, 48, 64, 80, 96, 112, 128].map((hours) => `after ${hours} hours`),
  )
})

test.each(['all', 'mobile'] as const)(
  'an archived client who had chosen news by “%s” is mailed what her coach writes, until she has another coach',
  async (choice) => {
    const { service, backend, signIn, onPhone, run } = await start(pushKeys)
    const [coach, eva] = [await signIn('coach'), await onPhone('eva', 'hers')]
    await eva.call('updateClientNtfSettings', choice)
    const write = (_content: string) => coach.call('addMessage', { _content, _to: 'eva', _target: 'clients' })
    await write('All the best')
    // She is archived before the minute is over, so the mail about `All the best` finds an
    // archived client. That's why it goes out even with `mobile`, which otherwise means pushes
    // only.
    await coach.call('archiveClient', { clientId: 'eva' })
    // More than half a day has to pass, or the unread first message would keep the second from
    // being mailed.
    await backend.moveClock({ days: 1 })
    await write('You can always come back')
    await backend.moveClock({ days: 1 })
    // The copy keeps Eva's user but belongs to another professional and isn't archived. The
    // application now shows her those pages, where she couldn't answer her former coach.
    await run(({ store, now: joinedAt }) => {
      const subscriptionData = { professionalId: 'rival', joinedAt }
      store.Clients.insert({ ...store.Clients.get('eva')!, _id: 'eva there', subscriptionData })
    })
    // Half a day has passed again, so only the new coach can be the reason why this isn't mailed.
    await write('One more thing')
    await backend.moveClock({ minutes: 1 })
    expect(service.hidden.Mails.find().map(({ text }) => text.split('\n\n')[2])).toEqual([
      'All the best',
      'You can always come back',
    ])
  },
)

test('without keys nothing goes out, and the outbox shows what phones and the CRM would have got', async () => {
  const { receiver, service, onPhone, signIn, run } = await start()
  await onPhone('eva', 'hers')
  const coach = await signIn('coach')
  await coach.call('integrationHubspot', 'coach')
  await refused(coach.call('integrationHubspot', 'somebody'), 'not-allowed')
  // The event leaves no trace in the outbox: the list below has exactly two entries, for the CRM
  // and for the phone.
  await run((context) => [greetEva(context), analyticsTrackServer(context, 'event', 'coach')])
  expect(receiver.requests).toEqual([])
  expect(service.hidden.Dispatches.find()).toMatchObject([
    { to: 'crm', profile: { email: 'coach@x.test', clients_number: 1 } },
    { to: 'push' },
  ])
  // The outbox is shown as HTML, so the tags in a message must appear as text.
  expect(dispatchesShown(service.hidden)).toContain('&#60;b&#62;Hi')
  expect(await coach.call('outsideServices')).toEqual({})
})

test('the sample clients of a newcomer are not reported as clients that he has won', async () => {
  const { receiver, signIn, run } = await start(analyticsKeys)
  const coach = await signIn('coach')
  await coach.call('demoClients', 'coach')
  // Delivers whatever the sample clients may have queued. Without this step, an empty receiver
  // would prove nothing.
  await run(() => {})
  expect(receiver.requests).toEqual([])
  // Eva.
  expect(await coach.call('professional.numberOfClients')).toBe(1)
})

test.each([true, false])(
  'a task that a client completes is pushed where he has asked for it: %s',
  async (asked) => {
    const { receiver, service, onPhone, run } = await start(pushKeys)
    const [coach, eva] = [await onPhone('coach', 'his'), await onPhone('eva', 'hers')]
    // The first switch is the one for completed tasks, the second stays off.
    await coach.call('notifyConfig', asked, false)
    await coach.call('addEventToClient', { type: 'cardio', clientId: 'eva', title: 'Run', date: new Date() })
    await eva.call('setResults', service.records.CalEvents.findOne({})!._id, { rpe: '5' })
    await run(() => {})
    // The text is in the coach's language and goes to his phone alone, although Eva's is
    // registered too.
    const notice = { include_subscription_ids: ['his'], contents: { en: 'Has completed “Run”' } }
    expect(receiver.got('/ONESIGNAL')).toMatchObject(asked ? [notice] : [])
  },
)

test('an event reaches the second service also while the first is down; one of an undone call reaches none', async () => {
  const { receiver, signIn, run } = await start(analyticsKeys)
  // Keeps the expected errors out of the test output and counts them.
  const logged = vi.spyOn(console, 'error').mockImplementation(() => {})
  receiver.failing.add('AMPLITUDE')
  // The event is queued before the refusal, so it must be dropped together with the call.
  // Otherwise the later `run` would deliver it.
  const undone = (context: Context) => [analyticsTrackServer(context, 'undone', 'coach'), refuse('not-found')]
  await refused(run(undone), 'not-found')
  const coach = await signIn('coach')
  await coach.call('addEventToClient', {
    type: 'bodyStats',
    clientId: 'eva',
    title: 'Weigh in',
    date: new Date(),
  })
  // The event tries to bring its own `distinct_id`, but the id of the professional must win.
  await run((context) => analyticsTrackServer(context, 'own', 'coach', { distinct_id: 'other' }))

  expect(receiver.got('/MIXPANEL/track')).toEqual(
    expect.arrayContaining(
      ['PRO_progress_measurement_assign', 'own'].map((event) => ({
        event,
        properties: expect.objectContaining({ token: 'second', distinct_id: 'coach' }),
      })),
    ),
  )
  // Two events to two services. The receiver also counts the requests that it fails, and the
  // undone event would have made six of them.
  expect(receiver.requests).toHaveLength(4)
  // One for each event that the first service didn't take.
  expect(logged).toHaveBeenCalledTimes(2)
  logged.mockRestore()
})

test('pages learn no secret key, and phones whether their version is still accepted', async () => {
  const versions = { PHONE_APP_NEWEST: '2.10.0', PHONE_APP_OLDEST: '2.2.0' }
  const { backend } = await start({ ...pushKeys, ...analyticsKeys, ...versions, HUBSPOT_TOKEN: 'secret' })
  const visitor = await backend.open()
  // The services for pushes and the CRM have keys here as well, but pages aren't told about them.
  expect(Object.keys(await visitor.call('outsideServices'))).toEqual(['amplitude', 'mixpanel'])
  // `2.1.9` is below the oldest accepted version, so it must be updated. `2.9.0` is accepted but
  // not the newest: the parts are compared as numbers, while as text it would come after `2.10.0`.
  const answers = ['2.1.9', '2.9.0', '2.10.0'].map((version) =>
    visitor.call('checkVersionQuelvoManager', version),
  )
  expect(await Promise.all(answers)).toEqual([
    { hasToUpdate: true, forceUpdate: true },
    { hasToUpdate: true, forceUpdate: false },
    { hasToUpdate: false, forceUpdate: false },
  ])
})
