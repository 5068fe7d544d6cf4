import { fork } from 'node:child_process'
import { once } from 'node:events'
import { io, type Socket } from 'socket.io-client'
import { kindWord } from '@/records/assigning'
import { getArrayDatesRepetition } from '@/records/planning'
import { fromJson, randomId, toJson, type Answer, type HelloMessage, type Update } from '@/store'
import { startLogin } from '@backend/areas/accounts/logins'
import { hourMs, type Context } from '@backend/engine'
import { addStaff } from '@backend/testing'
import { addTeam, itemOfCoach, programOf, zone } from '@backend/testing/programs'
import { Backend } from '../walks/backend'
import { shown, timed, type Row } from './measure'
import { connectionAttacks, visitorAttacks } from './worstAccount/connections'
import { addNewcomer, programAttacks } from './worstAccount/programs'

/** Runs only when it is named, because it takes a minute or two. */
export const onRequest = true

const clients = Array.from({ length: 41 }, (_, i) => `client${i}`)
const tokens = { coach: '', bystander: '' }
const text = (length: number) => 'x'.repeat(length)

const simple = (i: number) => ({
  ...{ type: 'simple' as const, exerciseId: `exercise${i}`, name_provisional: text(400), notes: text(900) },
  ...{ sets: 3, target: '8', rest: '60', status: 'pending' },
})
const longWorkout = {
  name: 'Legs',
  description: '',
  exercises: Array.from({ length: 100 }, (_, i) => simple(i)),
}

const tomorrow = new Date(Date.now() + 86_400_000)
const everyDay = Array.from({ length: 7 }, () => true)
const dates = getArrayDatesRepetition(1, 69, everyDay, tomorrow, zone).slice(0, 480)
const session = {
  ...{
    title: 'Yoga',
    duration: 60,
    sessionType: 'face2face' as const,
    participants: clients,
    repeatSession: 'series',
  },
}

function fill(context: Context): void {
  const { store, now } = context
  addTeam(context, Object.fromEntries(clients.map((name) => [name, {}])))
  addStaff(context, 'bystander')
  addNewcomer(context)
  tokens.coach = startLogin(context, 'coach')
  tokens.bystander = startLogin(context, 'bystander')
  const days = Array.from({ length: 14 }, (_, day) => day + 1)
  const program = programOf(
    2,
    days.map((day) => [day, { type: 'workout', title: 'Legs', workout: longWorkout }]),
  )
  for (const shelf of [store.Programs, store.ProgramsNutrition])
    shelf.insert({ _id: 'large', ...program, ...itemOfCoach(now) })
  store.LiveSessions.insert({
    ...{ _id: 'first', ...session, details: '', date: new Date(+now + hourMs), ...itemOfCoach(now) },
    ...{ allDay: false, participants: [], participantsLog: [], clientsQueue: [] },
  })
  store.Workouts.insert({ _id: 'large', ...longWorkout, ...itemOfCoach(now) } as never)
}

/** A client that sends whatever it likes, without the limits by which a page spares the backend. */
class Attacker {
  private readonly waiting = new Map<string, (answer: Answer) => void>()
  private greetings = 0
  private asked = 0
  private welcomed: (() => void)[] = []

  private constructor(readonly socket: Socket) {
    socket.on('update', (said: string) => {
      const { answers, welcome } = fromJson(said) as Update
      for (const answer of answers) this.waiting.get(answer.id)?.(answer)
      if (welcome) this.welcomed.splice(0).forEach((go) => go())
    })
  }

  static async connect(url: string): Promise<Attacker> {
    const socket = io(url, { transports: ['websocket'], reconnection: false, forceNew: true })
    const attacker = new Attacker(socket)
    await attacker.greet()
    return attacker
  }

  greet(hello: Partial<HelloMessage> = {}): Promise<void> {
    const number = ++this.greetings
    const plain = { number, token: tokens.coach, language: 'en', subscriptions: [], calls: [] }
    this.socket.emit('hello', toJson({ ...plain, ...hello }))
    return this.until((resolve) => this.welcomed.push(resolve))
  }

  call(name: string, ...args: unknown[]): Promise<Answer | void> {
    const id = randomId()
    this.socket.emit('call', toJson({ id, name, args }))
    return this.until((resolve) => this.waiting.set(id, resolve))
  }

  calls(count: number, name: string, ...args: unknown[]): Promise<unknown> {
    return Promise.all(Array.from({ length: count }, () => this.call(name, ...args)))
  }

  follow(count: number, name: string, ...args: unknown[]): Promise<void> {
    const subscriptions = Array.from({ length: count }, () => ({ id: ++this.asked, name, args }))
    return this.greet({ subscriptions })
  }

  /** Also ends when the backend has closed the connection. */
  private until<T>(work: (resolve: (value: T) => void) => void): Promise<T | void> {
    if (!this.socket.active) return Promise.resolve()
    return Promise.race([new Promise<T>(work), once(this.socket as never, 'disconnect').then(() => {})])
  }
}

const dots = `https://${'.'.repeat(1985)}`

const clientList = ['clientList', 'allActiveClients', {}, { limit: 100, skip: 0 }] as const

/** What one account might do to slow the backend down, each time with as much as the backend accepts. */
const attacks: Record<string, (attacker: Attacker, open: () => Promise<Attacker>) => Promise<unknown>> = {
  'books 41 clients on 480 sessions': (a) =>
    a.call('createMeetingMasive', { _liveSessionPayload: session, _dateTimeArray: dates }),
  'moves them all': (a) => {
    const payloadSession = { time: '19:30', timeZone: zone, diffHours: 24 * 60 }
    return a.call('updateRepeatSessions', { liveSessionId: 'first', repeatSession: 'series', payloadSession })
  },
  'deletes them all': (a) => a.call('deleteMeeting', 'first', 'series'),
  'makes 10,000 small calls at once': (a) => a.calls(10_000, 'updateUserLanguage', 'en'),
  'greets with 490 subscriptions': (a) => a.follow(490, ...clientList),
  'greets a hundred times': async (a) => {
    for (let i = 0; i < 100; i++) void a.follow(100, ...clientList)
    await a.greet()
  },
  'greets from 200 windows': async (_, open) => {
    const windows = await Promise.all(Array.from({ length: 200 }, open))
    await Promise.all(windows.map((one) => one.follow(20, ...clientList)))
    for (const { socket } of windows) socket.close()
  },
  'prints 900 links that are none': (a) => {
    const exercises = Array.from({ length: 900 }, (_, i) => ({ ...simple(i), url_provisional: dots }))
    return a.call('sendPrintWorkout', { _id: 'client0' }, {}, { ...longWorkout, exercises })
  },
  'sends the longest texts': (a) => a.calls(20, 'addNoteNewClient', { note: 'x'.repeat(2_000_000) }),
  'sends lists in lists': (a) => a.calls(20, 'images.getByIds', Array(90_000).fill([])),
  'sends 500,000 numbers': (a) => a.calls(20, 'images.getByIds', Array(500_000).fill(1)),
  'hands a programme out to all': (a) =>
    a.call('assignMassiveEvents', {
      ...{ typeEvent: kindWord('program', 'en'), event: { _id: 'large' }, dateObject: tomorrow },
      ...{ selectedClients: clients.map((_id) => ({ _id })), filterTags: { tags: [], andOr: 'or' } },
    }),
  'exports 20,000 rows ten times': (a) =>
    a.calls(10, 'export2CSV', Array(20_000).fill({ name: 'Eva', note: text(60) }), 'clients'),
  'writes a hundred messages to all': (a) =>
    a.calls(100, 'addMessageToMultipleClients', {
      ...{
        _content: text(2000),
        _target: 'clients',
        optionRadioClients: 'all',
        tagsArray: [],
        _andOr: false,
      },
      _colId: null,
    }),
  'opens and closes 10,000 subscriptions': async (a) => {
    const [name, ...args] = clientList
    for (let id = 1e6; id < 1_010_000; id++) {
      a.socket.emit('subscribe', toJson({ id, name, args }))
      a.socket.emit('unsubscribe', toJson(id))
    }
    await a.greet()
  },
  'copies a programme of 2 MB 1,100 times': (a) => a.calls(1100, 'duplicateProgramWorkout', 'large'),
  'asks what a programme is used for': (a) => a.calls(5, 'usesOf', { kind: 'Programs', id: 'large' }),
  'copies one of nutrition 1,300 times': (a) => a.calls(1300, 'duplicateProgramNutri', 'large'),
  'copies a long workout 2,000 times': (a) => a.calls(2000, 'duplicateWorkout', 'large'),
  'follows all that it has copied': (a) => a.follow(1, 'allWorkouts'),
  'follows 50 programmes with their weeks': (a) => a.follow(50, 'findProgramById', { programId: 'large' }),
  ...programAttacks,
  ...connectionAttacks,
}

/** One account does its worst in all these ways, while another one's simple call is timed: the goal is 100 ms. */
export async function worstAccountRows(): Promise<Row[]> {
  const backend = await Backend.withoutDemo(fill, { BEHIND_PROXY: 'on' })
  const args = [backend.url, tokens.bystander]
  const rows: Row[] = []
  const before = await timed(async () => (await backend.kill(), await backend.run()))
  const bystander = fork('bench/worstAccount/bystander.ts', args, { execArgv: ['--import', 'tsx'] })
  const longestWait = async () => {
    bystander.send('')
    const [ms] = (await once(bystander, 'message')) as [number]
    return ms ?? Infinity
  }
  try {
    await once(bystander, 'message')
    await new Promise((resolve) => setTimeout(resolve, 1000))
    await longestWait()
    const open = () => Attacker.connect(backend.url)
    for (const [name, attack] of Object.entries(attacks)) {
      const attacker = await open()
      const took = await timed(() => attack(attacker, open))
      attacker.socket.close()
      const result = `others wait ${shown(await longestWait())} at most (it takes ${shown(took)})`
      rows.push({ name: `One account ${name}`, result })
    }
    for (const [name, attack] of Object.entries(visitorAttacks)) {
      const took = await timed(() => attack(backend.url))
      const result = `others wait ${shown(await longestWait())} at most (it takes ${shown(took)})`
      rows.push({ name: `A visitor ${name}`, result })
    }
    rows.push({ name: 'Memory of the backend at most', result: `${backend.mostMegabytes()} MB` })
    await backend.kill()
    const after = await timed(() => backend.run())
    rows.push({ name: 'The start before and after', result: `${shown(before)}, ${shown(after)}` })
    return rows
  } finally {
    bystander.kill()
    await backend.stop()
  }
}
