import type { Client } from '@/records'
import type { Window } from '../application'

/** Opens a client's page from the list, without loading the application anew. Returns the client's id. */
export async function openClient(
  page: Window,
  name: string,
  address: 'informacion' | 'evolucion',
): Promise<string> {
  await page.getByRole('link', { name: 'Clients', exact: true }).first().click()
  // Wait for the list, because the page before it may have a search field of its own.
  await page.waitForURL(/\/clientes\/listado/)
  await page.getByRole('searchbox').fill(`${name} `)
  // Press a key instead of clicking, because the rows may still move while the search is answered.
  await page.getByRole('row', { name }).getByRole('link', { name }).first().press('Enter')
  // Wait for the client's page: the list may have links to the same page of another client.
  await page.waitForURL(/\/clientes\/[^/]+\/\w/)
  await page.locator(`a[href$="/${address}"]:visible`).first().click()
  await page.getByRole('heading', { level: 1, name }).waitFor()
  return page.url().split('/').at(-2)!
}

export const stored = (page: Window, id: string) => page.evaluate<Client>(`Clients.get('${id}')`)
