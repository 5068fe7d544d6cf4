import type { Client } from '@/records'
import type { Window } from '../application'

/** By way of the list and without loading the page anew, as people do. Answers the client's id. */
export async function openClient(
  page: Window,
  name: string,
  address: 'informacion' | 'evolucion',
): Promise<string> {
  await page.getByRole('link', { name: 'Clients', exact: true }).first().click()
  // The page that is being left may have a search of its own.
  await page.waitForURL(/\/clientes\/listado/)
  await page.getByRole('searchbox').fill(`${name} `)
  // By key: the rows may move under a pointer while the search is answered.
  await page.getByRole('row', { name }).getByRole('link', { name }).first().press('Enter')
  // Until then the list stands there, where a purchase links to the same page of somebody else.
  await page.waitForURL(/\/clientes\/[^/]+\/\w/)
  await page.locator(`a[href$="/${address}"]:visible`).first().click()
  await page.getByRole('heading', { level: 1, name }).waitFor()
  return page.url().split('/').at(-2)!
}

export const stored = (page: Window, id: string) => page.evaluate<Client>(`Clients.get('${id}')`)
