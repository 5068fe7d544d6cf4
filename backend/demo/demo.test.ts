/*
 * Fills a temporary folder with the demo and counts the records, then opens that folder twice more
 * under a public address to see what makeFitForOthers does to the coach's log-in. The services
 * share one folder, so each is closed before the next one opens it.
 */
import { mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { expect, test } from 'vitest'
import type { Service } from '@backend/engine/service'
import { readSettings } from '@backend/settings'
import { openService } from '@backend/start'
import { fillDemo } from '.'
import { makeFitForOthers } from './madeFit'

test('the demo fills a new store with two teams, one of them with 41 active clients', async () => {
  const folder = mkdtempSync(join(tmpdir(), 'demo-'))
  // Its clients have bought their plans, also where payments are turned off.
  const service = openService(readSettings({ DATA_DIR: folder, PAYMENT_SERVICE: 'off' }))
  // fillDemo finishes its slow work first and resolves to the function that start then uses to
  // fill the store.
  await service.start(await fillDemo(service, 'demo1234'))
  service.close()
  const { records } = service

  const coach = records.Professionals.findOne({ 'personalData.email': 'coach@demo.test' })!
  const clients = records.Clients.find({ 'subscriptionData.professionalId': coach._id })
  expect(
    clients.filter(({ status, subscriptionData }) => !status && !subscriptionData.archived),
  ).toHaveLength(41)
  const addresses = records.Users.all().map(({ emails }) => emails[0]!.address)
  // A set drops duplicates, so equal sizes prove that no address occurs twice.
  expect(new Set(addresses).size).toBe(addresses.length)

  // Then others can come.
  const open = (settings: Record<string, string>) =>
    openService(readSettings({ DATA_DIR: folder, ROOT_URL: 'https://a.example.org', ...settings }))
  const isOpen = ({ hidden }: Service) => hidden.Logins.get(coach.userId!)!.valid
  // Naming the demo's password in the settings keeps the log-in open; the second service doesn't
  // name it and finds the log-in closed.
  const chosen = open({ DEMO_PASSWORD: 'demo1234' })
  await makeFitForOthers(chosen)
  expect(isOpen(chosen)).toBe(true)
  chosen.close()
  const unaware = open({})
  await makeFitForOthers(unaware)
  expect(isOpen(unaware)).toBe(false)
  // One second is enough: once the clock has been moved, the call is refused.
  await unaware.moveClock(1000)
  await expect(makeFitForOthers(unaware)).rejects.toThrow('clock')
  unaware.close()
  rmSync(folder, { recursive: true })
})
