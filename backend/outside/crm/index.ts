import { refuse } from '@/records'
import { postToPublicHost } from './publicHosts'

export interface Contact {
  email: string
  name: string
  surname?: string
}

const mostAtOnce = 250

/** Sends contacts to a professional's own CRM account. Contacts whose address it knows already are updated. */
export async function sendContacts(account: { address: string; key: string }, all: Contact[]): Promise<void> {
  const url = new URL('/api/3/import/bulk_import', account.address)
  for (let start = 0; start < all.length; start += mostAtOnce) {
    const contacts = all
      .slice(start, start + mostAtOnce)
      .map(({ email, name, surname }) => ({ email, first_name: name, last_name: surname }))
    const status = await postToPublicHost(url, { 'api-token': account.key }, { contacts }).catch(() => 0)
    if (status === 401 || status === 403) refuse('crm-refused')
    if (status < 200 || status > 299) refuse('crm-unreachable')
  }
}
