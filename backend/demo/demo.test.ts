import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import { readSettings } from '@backend/settings'
import { openService } from '@backend/start'
import { fillDemo } from '.'

test('the demo fills a new store with two teams, one of them with 41 active clients', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'demo-'))
  const service = openService(readSettings({ DATA_DIR: folder }))
  await service.start(await fillDemo(service, 'secret'))
  service.close()
  rmSync(folder, { recursive: true })
  const { records } = service

  const coach = records.Professionals.findOne({ 'personalData.email': 'coach@demo.test' })!
  const clients = records.Clients.find({ 'subscriptionData.professionalId': coach._id })
  expect(
    clients.filter(({ status, subscriptionData }) => !status && !subscriptionData.archived),
  ).toHaveLength(41)
  const addresses = records.Users.all().map(({ emails }) => emails[0]!.address)
  expect(new Set(addresses).size).toBe(addresses.length)
})
