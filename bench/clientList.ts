/*
 * Measures the client list in two situations: very many clients with little data, and a few
 * hundred with three years of it. `clientListRows` keeps one backend and one page for all its
 * steps. `listOfRegularsRows` restarts the backend and connects a new page for each run, so that
 * only the stored data and the login carry over.
 */
import { Connection } from '@/realtime'
import { weightMetricId } from '@/records/figures/metrics'
import { Store } from '@/store'
import { startLogin } from '@backend/areas/accounts/logins'
import { dayMs, type Context } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, until } from '@backend/testing'
import { Backend } from '../walks/backend'
import { median, shown, timed, type Row } from './measure'

const number = 10_000
const names = 'José Lucía Emma Jonas Carmen Oliver Núria Álvaro Hannah Pablo Iker Marlene Sergio'.split(' ')
const surnames = 'Navarro Clarke Weber Ortega Hughes Puig Castillo Schröder Medina Bennett König'.split(' ')

function fill(context: Context): void {
  addStaff(context, 'coach')
  for (let i = 0; i < number; i++) {
    // With 13 names and 11 surnames, which share no factor, all 143 pairs occur and repeat every
    // 143 clients, about 70 times each. Client 2 is Lucía König: 14 % 13 is 1 and 10 % 11 is 10.
    const name = names[(i * 7) % names.length]!
    const surname = surnames[(i * 5) % surnames.length]!
    context.store.Clients.insert({
      createdAt: context.now,
      tags: ['online'],
      personalData: { name, surname, email: `${i}@bench.test` },
      subscriptionData: { professionalId: 'coach', status: 'active' },
    })
  }
}

/** The waiting times of a professional who has very many clients. */
export async function clientListRows(): Promise<Row[]> {
  const backend = await startTestBackend(fill)
  try {
    const page = await backend.open('coach')
    // Returns a function, so that the request starts inside the timer. Each subscription is
    // stopped once it has its records, or the lists still open would burden the next ones.
    const list = (search: string, skip: number) => async () => {
      const filters = { _searchClients: search }
      const { stop } = await page.subscribe('clientList', 'allActiveClients', filters, { limit: 20, skip })
      stop()
    }
    const searches: number[] = []
    for (const typed of ['n', 'na', 'nav', 'nava', 'nava j', 'nava jo', 'nava jos']) {
      searches.push(await timed(list(typed, 0)))
    }
    const turns: number[] = []
    // Skips 20 to 180 clients, which are the second to the tenth page.
    for (let turned = 1; turned <= 9; turned++) turns.push(await timed(list('', 20 * turned)))
    // This comes last, because it changes the very clients that the lists above are read from.
    const tagged = await timed(() =>
      page.call('addMultiTagsClient', { _inputTags: ['gold'], _clientList: null, _allClients: true }),
    )
    return [
      { name: `A letter more in a search of ${number} clients`, result: shown(median(searches)) },
      { name: 'A page turned in that list', result: shown(median(turns)) },
      { name: 'All of them tagged at once', result: shown(tagged) },
    ]
  } finally {
    await backend.stop()
  }
}

const regulars = 300

/**
 * Clients who have trained here for three years. Each has booked three sessions a week, answered a questionnaire every
 * week, and stood on the scales every day.
 */
function fillWithRegulars(context: Context): void {
  const ago = (days: number) => new Date(context.now.getTime() - days * dayMs)
  const several = <Item>(count: number, make: (place: number) => Item) =>
    Array.from({ length: count }, (_, place) => make(place))
  // Pads ids to 17 characters: `idOf('voucher', 3)` is voucher-3 followed by eight x. Longer ones
  // would not be cut. The numbers keep entries of one client apart, but not clients from each
  // other, as all of them are given the same history.
  const idOf = (kind: string, ...places: number[]) => [kind, ...places].join('-').padEnd(17, 'x')

  const type = { en: 'Personal training', default: 'Personal training' }
  // 36 vouchers with 13 entries each make 468 sessions, which is three a week for 156 weeks. Month
  // 0 starts now and expires in 30 days, while month 1 started 30 days ago and expires now. One
  // session of each voucher stays unused.
  const sessionVouchers = several(36, (month) => ({
    ...{ id: idOf('voucher', month), seriesId: idOf('series'), name: 'Three sessions a week' },
    ...{ sessions: 14, consumedSessions: 13, visibleToClients: true as const },
    ...{ createdAt: ago(30 * month), updatedAt: ago(30 * month), expirationDate: ago(30 * month - 30) },
    renew: { renewEveryNumber: 1, renewPeriod: 'months' as const, renewOn: 1 },
    redeemDates: several(13, (place) => ({
      ...{ id: idOf('entry', month, place), sessionDate: ago(30 * month), createdAt: ago(30 * month) },
      ...{ professionalId: idOf('coach'), profName: 'Coach Smith', comment: '', sessName: type.en },
      ...{ liveSessionId: idOf('session', month, place), calEventId: idOf('task', month, place) },
      categorySession: { _id: idOf('type'), name: type, color: 'type-custom_4' },
    })),
  }))
  const forms = several(3 * 52, (week) => ({
    ...{ id: idOf('copy', week), _id: idOf('form'), name: 'How was your week?', calEvId: idOf('task', week) },
    ...{ createdAt: ago(7 * week), formCompleted: true, formCompletedDate: ago(7 * week) },
    questions: several(6, () => ({
      question: 'How have you slept, eaten and trained?',
      answer: 'Better than last week. I was tired on two days, and my left knee hurt a little after running.',
    })),
  }))
  const checks = several(3 * 365, (day) => ({
    ...{ id: idOf('check', day), date: ago(day), metrics: { [weightMetricId]: 80 } },
  }))

  addStaff(context, 'coach')
  // The history is built once above and handed to every client. Together they hold 140,400 voucher
  // entries, 46,800 questionnaires and 328,500 checks.
  for (let place = 0; place < regulars; place++) {
    const name = `client${place}`
    const personalData = { name, surname: 'Jones', email: `${name}@bench.test`, forms }
    addClientOf(context, 'coach', name, { sessionVouchers }, { personalData, evolution: { checks } })
  }
}

/** Later lists come from memory, so the backend is started anew before each run. */
export async function listOfRegularsRows(): Promise<Row[]> {
  let token = ''
  const backend = await Backend.withoutDemo((context) => {
    fillWithRegulars(context)
    // One login serves all runs, so it has to be stored with the clients and outlast each restart.
    token = startLogin(context, 'coach')
  })
  try {
    const times: number[] = []
    for (let run = 0; run < 5; run++) {
      await backend.kill()
      await backend.run()
      // A new store keeps the page from having records of the run before.
      const page = new Connection({ url: backend.url, store: new Store() })
      page.open('en')
      await until(() => page.connected.value)
      await page.login(token)
      const list = page.subscribe('clientList', ['allActiveClients', {}, { limit: 20, skip: 0 }])
      // Connecting and logging in are over by now, so the time covers just the wait for the list.
      times.push(await timed(() => until(() => list.state.ready)))
      page.close()
    }
    const name = `The first list of ${regulars} clients after three years (goal 50 ms)`
    return [{ name, result: shown(median(times)) }]
  } finally {
    await backend.stop()
  }
}
