import type { Window } from '../application'

export async function command(page: Window, row: string, name: string): Promise<void> {
  await page.getByRole('row', { name: row }).getByRole('button', { name: 'Actions' }).click()
  await page.getByRole('menuitem', { name }).click()
}

/** The beginning of the addresses of a client's pages. The client is the one who is signed in in this window. */
export const pagesOf = async (client: Window) =>
  `/clientes/${await client.evaluate<string>('Clients.findOne({})._id')}`
