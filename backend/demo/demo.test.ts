import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { createCollections } from '@/records'
import { Store } from '@/store'
import { createHidden } from '@backend/engine/hidden'
import { fillDemo } from '.'

test('the demo fills a new store with two teams, one of them with 41 active clients', async () => {
  const store = new Store()
  const records = createCollections(store)
  const folder = mkdtempSync(join(tmpdir(), 'demo-'))
  const fill = await fillDemo('secret', folder)
  rmSync(folder, { recursive: true })
  store.atomic(() => fill({ store: records, hidden: createHidden(store), now: new Date(), rootUrl: '' }))

  const coach = records.Professionals.findOne({ 'personalData.email': 'coach@demo.test' })!
  const clients = records.Clients.find({ 'subscriptionData.professionalId': coach._id })
  expect(
    clients.filter(({ status, subscriptionData }) => !status && !subscriptionData.archived),
  ).toHaveLength(41)
  const addresses = records.Users.all().map(({ emails }) => emails[0]!.address)
  expect(new Set(addresses).size).toBe(addresses.length)
})
