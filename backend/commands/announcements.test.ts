/*
 * Runs the operator's commands against a test backend and reads the outcome through a logged-in
 * user's call, so both ends of an announcement are tested together.
 */
import { expect, onTestFinished, test } from 'vitest'
import { addStaff, startTestBackend } from '@backend/testing'
import { runCommand } from '.'

test('the newest card comes first, until its last day is over or it is removed', async () => {
  const backend = await startTestBackend((context) => addStaff(context, 'ann'))
  onTestFinished(() => backend.stop())
  // Splits at spaces, so no value in these lines can contain one.
  const announce = (line: string) => runCommand(backend.service, ['announce', ...line.split(' ')])
  const ann = await backend.open('ann')
  const shown = async () => (await ann.call('campaigns.getActiveCampaign')).map(({ title }) => title?.es)

  // The answer ends with the new id, which the removal below needs.
  const id = (await announce('card --title Old')).split(' ').at(-1)
  await backend.moveClock({ minutes: 1 })
  const today = await backend.service.run(({ now }) => now.toISOString().slice(0, 10))
  await announce(`card --title New --title-es Nueva --until ${today}`)
  await announce('banner --title Strip')
  // "Nueva" shows that --title-es goes before --title, to which the other two fall back.
  expect(await shown()).toEqual(['Nueva', 'Old', 'Strip'])
  await backend.moveClock({ days: 1 })
  await announce(`remove ${id}`)
  expect(await shown()).toEqual(['Strip'])

  await expect(announce('card --title A --button B --link javascript:alert(1)')).rejects.toThrow('https://')
  await expect(announce('card --title A --until soon')).rejects.toThrow('--until')
})
