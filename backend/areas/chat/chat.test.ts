import { afterEach, beforeEach, describe, expect, test } from 'vitest'
import {
  callerOf,
  maySeeFile,
  type ArgumentOf,
  type FileCollection,
  type FileMeta,
  type Methods,
} from '@/records'
import { conversationIdOf } from '@/records/chat'
import { clockIn, momentIn } from '@/records/figures/dates'
import type { Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage, trainer: TestPage, eva: TestPage

const evas = conversationIdOf('eva')
const files = {
  photo: ['Images', 'coach', { type: 'fromChat', conversation: evas }],
  teamPhoto: ['Images', 'coach', { type: 'fromChat', conversation: conversationIdOf('trainer') }],
  evasNote: ['VoiceNotes', 'eva', { from: 'eva', to: 'coach' }],
  privateNote: ['VoiceNotes', 'coach', { from: 'coach', to: 'eva' }],
  noteToMany: ['VoiceNotes', 'coach', { from: 'coach', type: 'massiveVoiceChat' }],
} satisfies Record<string, [FileCollection, string, FileMeta]>

function fill(context: Context): void {
  const { store, now } = context
  addStaff(context, 'coach', { preferences: { settings: { timeZone: 'Europe/Madrid' } } })
  addStaff(context, 'trainer', { leader: 'coach' })
  addStaff(context, 'other', { leader: 'coach' })
  addStaff(context, 'rival')
  const client = (name: string, collaboratorId: string[], tags: string[], archived = false) => {
    addClientOf(context, 'coach', name, { collaboratorId, archived }, { tags })
  }
  client('eva', ['coach', 'trainer'], ['gold', 'new'])
  client('ben', ['trainer'], ['gold'])
  client('cora', [], ['new'])
  client('abe', ['coach', 'trainer'], ['gold'], true)
  for (const [_id, [collection, owner, meta]] of Object.entries(files)) {
    const about = { name: _id, size: 1, extension: '', mime: '' }
    store[collection].insert({ _id, ...about, owner, team: 'coach', meta: { ...meta, createdAt: now } })
  }
}

beforeEach(async () => {
  backend = await startTestBackend(fill)
  coach = await backend.open('coach')
  trainer = await backend.open('trainer')
  eva = await backend.open('eva')
})
afterEach(() => backend.stop())

type Sent = ArgumentOf<'addMessage'>
const write = (page: TestPage, _to: string, _content: Sent['_content'], more: Partial<Sent> = {}) =>
  page.call('addMessage', { _content, _to, _target: 'clients', ...more })
const read = (page: TestPage) => page.call('readMessage', '', '', evas)
const rename = (id: string, name: string) =>
  backend.service.run(({ store }) => store.Clients.update(id, { 'personalData.name': name }))
const stored = () => backend.service.records
const dots = () =>
  [...stored().Professionals.find(), ...stored().Clients.find()]
    .filter(({ notifications }) => notifications?.chat)
    .map(({ _id }) => _id)
const sees = (who: string, id: keyof typeof files) => {
  const collection = stored()[files[id][0]]
  return maySeeFile(callerOf(stored(), who), files[id][0], collection.get(id)!, stored())
}

function setPreferences(more: Partial<ArgumentOf<'chatPreferences'>>) {
  return coach.call('chatPreferences', {
    _value: 'yes',
    _preferencesLimitChat: { limitChat: 'false', limitNumChat: -1 },
    _calEventFeedBackMsg: true,
    _updateAllClients: false,
    _sendAudioClient: true,
    _textInitial: '',
    ...more,
  })
}

describe('a conversation', () => {
  test('is shared by those who look after the client, each with his own mark', async () => {
    await Promise.all(['one', 'two', 'three'].map((text) => write(eva, 'coach', text)))
    expect(dots()).toEqual(['coach', 'trainer'])
    const { state } = await trainer.subscribe('conversationMessages', evas, 2)
    expect(state.pages!.messages!.map((id) => trainer.records.Messages.get(id)!.content)).toEqual([
      'three',
      'two',
    ])
    expect(state.counts).toEqual({ messages: 3 })

    await write(coach, 'eva', 'four')
    await read(trainer)
    expect(dots()).toEqual(['coach', 'eva'])
    expect(stored().Messages.find({ seen: false })).toMatchObject([{ content: 'four' }])

    await trainer.call('markConversationUnread', evas)
    expect(dots()).toEqual(['coach', 'trainer', 'eva'])
    expect(stored().Messages.count({ seen: false })).toBe(1)
  })

  test('gives a dot only to those who can open it, also when that changes', async () => {
    await write(await backend.open('ben'), 'coach', 'hello')
    expect(dots()).toEqual(['coach', 'trainer'])
    await setPreferences({ _value: 'no' })
    expect(dots()).toEqual(['trainer'])
    await setPreferences({ _value: 'yes' })
    expect(dots()).toEqual(['coach', 'trainer'])
    await coach.call('deassignPt', 'trainer', 'ben')
    expect(dots()).toEqual(['coach'])
  })

  test('with a newcomer is read by the leader until somebody looks after the client, even if he chats with his own alone', async () => {
    await setPreferences({ _value: 'no' })
    await write(await backend.open('cora'), 'coach', 'hello')
    expect(dots()).toEqual(['coach'])
    expect(await coach.call('conversationWith', 'cora')).toMatchObject({ clientId: 'cora' })
    const given = { _collaborator: 'trainer', _clients: ['cora'], _profId: 'coach' }
    await coach.call('assignClientToCollaborator', given)
    expect(dots()).toEqual(['trainer'])
  })

  test('is closed to everybody else', async () => {
    for (const name of ['other', 'rival', 'ben']) {
      const page = await backend.open(name)
      await refused(write(page, 'eva', 'hello'))
      await refused(read(page))
      expect((await page.subscribe('conversationMessages', evas, 50)).state.error).toBe('not-allowed')
      expect(await page.call('conversationWith', 'eva')).toBeNull()
    }
    await refused(write(trainer, 'other', 'hello', { _target: 'team' }))
    await setPreferences({ _value: 'no' })
    await refused(write(coach, 'ben', 'hello'))
    await write(await backend.open('ben'), 'coach', 'hello')
    expect(dots()).toEqual(['trainer'])
  })

  test('stands in the list by its last message, and the silent ones by name', async () => {
    const names = async (page: TestPage, ...args: [onlyAssigned: boolean, search: string, limit: number]) =>
      (await page.call('conversationList', 'clients', ...args)).conversations.map(({ clientId }) => clientId)
    await write(eva, 'coach', 'hello')
    expect(await names(coach, false, '', 9)).toEqual(['eva', 'ben', 'cora', 'abe'])
    expect(await names(coach, true, '', 9)).toEqual(['eva', 'abe'])
    expect(await names(coach, false, 'jon co', 9)).toEqual(['cora'])
    expect(await names(trainer, false, '', 9)).toEqual(['eva', 'ben', 'abe'])
    expect(await names(eva, false, '', 9)).toEqual(['eva'])
    expect(await trainer.call('conversationList', 'team', false, '', 9)).toMatchObject({
      conversations: [{ collaboratorId: 'trainer', managerName: 'coach Smith' }],
      unread: { clients: 1, team: 0 },
    })
  })

  test('moves in every open list that shows it, which follows names and rights too', async () => {
    const ben = await backend.open('ben')
    const list = (page: TestPage) => page.subscribe('conversationList', 'clients', false, '', 3)
    const open = await Promise.all([coach, coach, trainer, ben].map(list))
    const shown = () =>
      open.map(({ state }) => {
        const { conversations, total, unread } = state.answer as ReturnType<Methods['conversationList']>
        return `${conversations.map(({ clientName }) => clientName!.split(' ')[0]).join(' ')}, ${total}, ${unread.clients}`
      })
    const steps: [change: () => Promise<unknown>, coachs: string, trainers: string, bens: string][] = [
      [() => write(eva, 'coach', 'one'), 'eva ben cora, 4, 1', 'eva ben abe, 3, 1', 'ben, 1, 0'],
      [() => write(ben, 'coach', 'two'), 'ben eva cora, 4, 2', 'ben eva abe, 3, 2', 'ben, 1, 0'],
      [() => write(coach, 'eva', 'three'), 'eva ben cora, 4, 2', 'eva ben abe, 3, 2', 'ben, 1, 0'],
      [() => read(trainer), 'eva ben cora, 4, 2', 'eva ben abe, 3, 1', 'ben, 1, 0'],
      [() => rename('ben', 'Bob'), 'eva Bob cora, 4, 2', 'eva Bob abe, 3, 1', 'Bob, 1, 0'],
      [() => coach.call('deassignPt', 'trainer', 'ben'), 'eva Bob cora, 4, 2', 'eva abe, 2, 0', 'Bob, 1, 0'],
      [() => setPreferences({ _value: 'no' }), 'eva Bob cora, 4, 2', 'eva abe, 2, 0', 'Bob, 1, 0'],
    ]
    for (const [change, coachs, trainers, bens] of steps) {
      await change()
      await expect.poll(shown).toEqual([coachs, coachs, trainers, bens])
    }
  })

  test('begins with the welcome, and goes with its client', async () => {
    await setPreferences({ _textInitial: 'Welcome!' })
    const person = {
      name: 'Nia',
      surname: 'Long',
      email: 'nia@x.test',
      services: [],
      tags: [],
      collaboratorId: [],
    }
    const id = await coach.call('createClient', person, 'coach', person.email, 'clientInvitation')
    expect(stored().Messages.find()).toMatchObject([{ content: 'Welcome!', to: { _id: id } }])

    await write(await backend.open('abe'), 'coach', 'bye')
    await coach.call('removeClient', { clientId: 'abe' })
    expect(stored().Messages.count()).toBe(1)
    expect(dots()).toEqual([id])
  })
})

describe('a message', () => {
  test('is taken back by its writer alone, and only until it is read', async () => {
    await write(coach, 'eva', 'stays')
    await read(eva)
    await write(coach, 'eva', { type: 'photo', id: 'photo.jpg' })
    const [seen, unseen] = stored().Messages.find()
    await refused(coach.call('removeMessage', seen!._id, evas), 'message-seen')
    await refused(trainer.call('removeMessage', unseen!._id, evas))
    await coach.call('removeMessage', unseen!._id, evas)
    expect(stored().Conversations.get(evas)).toMatchObject({
      lastMessage: { content: 'stays' },
      unreadBy: [],
    })
    expect(stored().Images.get('photo')).toBeUndefined()
    expect(dots()).toEqual([])
  })

  test('carries only a file that its writer has uploaded for the conversation', async () => {
    const note = (id: string) => ({ type: 'audio', id, duration: '00:05' }) as const
    await refused(write(coach, 'ben', { type: 'photo', id: 'photo.jpg' }))
    await refused(write(coach, 'eva', { type: 'video', id: 'photo.jpg' }))
    await refused(write(trainer, 'eva', { type: 'photo', id: 'photo.jpg' }))
    await refused(write(coach, 'ben', note('privateNote')))
    await write(eva, 'coach', note('evasNote'))
    await setPreferences({ _sendAudioClient: false })
    await refused(write(eva, 'coach', note('evasNote')))

    const people = ['coach', 'trainer', 'other', 'rival', 'eva', 'ben']
    expect(people.filter((who) => sees(who, 'photo'))).toEqual(['coach', 'trainer', 'eva'])
    expect(people.filter((who) => sees(who, 'teamPhoto'))).toEqual(['coach', 'trainer'])
  })

  test('uses up the allowance, which is full again with the month of the professional', async () => {
    const lastDay = clockIn('Europe/Madrid', new Date()).add(1, 'day').endOf('month')
    await backend.moveClock(momentIn('Europe/Madrid', lastDay.hour(23).minute(30)))
    await setPreferences({ _preferencesLimitChat: { limitChat: 'true', limitNumChat: 2 } })
    await write(eva, 'coach', 'one')
    await write(coach, 'eva', 'answers are free')
    await write(eva, 'coach', 'two')
    await refused(write(eva, 'coach', 'three'), 'chat-limit-reached')
    await backend.moveClock({ hours: 1 })
    expect((await eva.call('conversationWith', 'coach'))!.allowance).toEqual({
      numLimitChat: 2,
      msgPendingSend: 2,
    })
  })

  test('that goes to each trainer is shown and counted once', async () => {
    await setPreferences({ _preferencesLimitChat: { limitChat: 'true', limitNumChat: 1 } })
    for (const to of ['coach', 'trainer']) await write(eva, to, 'Done!', { _calEventCompleted: true })
    await refused(write(eva, 'coach', 'Done!', { _calEventCompleted: true }), 'chat-limit-reached')
    await eva.subscribe('conversationMessages', evas, 50)
    expect(eva.records.Messages.count()).toBe(1)
    expect(await coach.call('getChatsByCol', 'trainer', 'eva', 150)).toHaveLength(1)
  })

  test('is in the history of the trainer whom it answers', async () => {
    await write(trainer, 'eva', 'How was it?')
    await write(eva, 'coach', 'Hard')
    await write(coach, 'eva', 'Your invoice')
    await write(eva, 'coach', 'Paid')
    const history = await coach.call('getChatsByCol', 'trainer', 'eva', 150)
    expect(history.map(({ content }) => content)).toEqual(['Hard', 'How was it?'])
    for (const page of [trainer, await backend.open('rival')])
      await refused(page.call('getChatsByCol', 'trainer', 'eva', 150))
  })
})

describe('a message to many', () => {
  type ToMany = Partial<ArgumentOf<'addMessageToMultipleClients'>>
  const usual = {
    _content: 'Hello',
    _target: 'clients',
    optionRadioClients: 'assigned',
    _andOr: false,
    _colId: false,
  } as const
  const toMany = (page: TestPage, sent: ToMany) =>
    page.call('addMessageToMultipleClients', { ...usual, tagsArray: [], ...sent })
  const reached = () =>
    stored()
      .Messages.find()
      .map(({ to }) => to._id)
      .toSorted()
      .join(' ')
  const tagsArray = ['gold', 'new']

  test.each<[string, ToMany, string]>([
    ['coach', {}, 'eva'],
    ['coach', { optionRadioClients: 'all' }, 'ben cora eva'],
    ['coach', { optionRadioClients: 'collab', _colId: 'trainer' }, 'ben eva'],
    ['coach', { optionRadioClients: 'tags', tagsArray, _andOr: 'or' }, 'ben cora eva'],
    ['coach', { optionRadioClients: 'tags', tagsArray, _andOr: 'and' }, 'eva'],
    ['trainer', { optionRadioClients: 'all' }, 'ben eva'],
  ])('of the %s with %j reaches "%s"', async (who, sent, clients) => {
    await toMany(who === 'coach' ? coach : trainer, sent)
    expect(reached()).toBe(clients)
  })

  test('that would reach nobody is refused, so that its text is not lost', async () => {
    await refused(toMany(coach, { optionRadioClients: 'collab', _colId: null }), 'nobody-reached')
    await refused(toMany(coach, { optionRadioClients: 'tags', _andOr: 'and' }), 'nobody-reached')
    await coach.call('deassignPt', 'coach', 'eva')
    await refused(toMany(coach, {}), 'nobody-reached')
  })

  test('stays with the assigned clients of who chats with no others', async () => {
    await setPreferences({ _value: 'no' })
    await toMany(coach, { optionRadioClients: 'all' })
    expect(reached()).toBe('eva')
  })

  test('tells how many will read it only once they are in the application', async () => {
    expect(await toMany(coach, { optionRadioClients: 'all' })).toBe(0)
    backend.service.run(({ store }) =>
      store.Clients.update('ben', { 'subscriptionData.pendingInvitation': true }),
    )
    expect(await toMany(coach, { optionRadioClients: 'all' })).toBe(1)
  })

  test('is never a private note, and is heard only by those who got it', async () => {
    await refused(toMany(coach, { _content: { type: 'audio', id: 'privateNote', duration: '00:05' } }))
    await toMany(coach, { _content: { type: 'audio', id: 'noteToMany', duration: '00:05' } })
    expect(['eva', 'ben', 'rival'].filter((who) => sees(who, 'noteToMany'))).toEqual(['eva'])
  })
})
