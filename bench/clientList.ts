import type { Context } from '@backend/engine'
import { addStaff, startTestBackend } from '@backend/testing'
import { median, shown, timed, type Row } from './measure'

const number = 10_000
const names = 'José Lucía Emma Jonas Carmen Oliver Núria Álvaro Hannah Pablo Iker Marlene Sergio'.split(' ')
const surnames = 'Navarro Clarke Weber Ortega Hughes Puig Castillo Schröder Medina Bennett König'.split(' ')

function fill(context: Context): void {
  addStaff(context, 'coach')
  for (let i = 0; i < number; i++) {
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
    for (let turned = 1; turned <= 9; turned++) turns.push(await timed(list('', 20 * turned)))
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
