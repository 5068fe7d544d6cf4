/*
 * Makes the calls that change a professional's look from test pages and then compares the stored
 * record with what was sent. Each test starts a new backend with a leader, her collaborator and
 * two accounts in the middle of signing up, so nothing carries over between tests. The records are
 * read straight from the service, which also shows when a call that succeeded has changed nothing.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { addStaff, startTestBackend } from '@backend/testing'

let backend: Awaited<ReturnType<typeof startTestBackend>>

beforeEach(async () => {
  backend = await startTestBackend((context) => {
    addStaff(context, 'ann')
    addStaff(context, 'carl', { leader: 'ann' })
    addStaff(context, 'newcomer', { registerInfo: { registerStage: 2 } })
    addStaff(context, 'nearlyDone', { registerInfo: { registerStage: 4 } })
  })
})
afterEach(() => backend.stop())

const stored = (id: string) => backend.service.records.Professionals.get(id)!
const colours = { colorBackground: '#EEE8E3', colorText: '#661425' }
const invalid = { reason: 'invalid-argument' }

test('a theme changes only what is given, only to colours, and only for who leads', async () => {
  const [ann, carl] = [await backend.open('ann'), await backend.open('carl')]
  await ann.call('updateTheme', { professionalId: 'ann', ...colours })
  await ann.call('updateTheme', { professionalId: 'ann', headerDegraded: true })
  // At six characters this text is short enough for the length limit, so it is the colour check
  // that refuses it.
  await expect(ann.call('updateTheme', { professionalId: 'ann', colorText: 'url(x)' })).rejects.toMatchObject(
    invalid,
  )
  expect(stored('ann').personalData).toMatchObject({ ...colours, headerDegraded: true })

  // The call succeeds although nothing is stored, so only the record can show that Carl's colours
  // were ignored.
  await carl.call('updateTheme', { professionalId: 'carl', ...colours })
  expect(stored('carl').personalData.colorBackground).toBeUndefined()
})

// Only a numeric stage below 3 is raised, and only with register: 2 becomes 3, 4 stays, and Ann,
// who has no stage, gets none.
test.each([
  ['newcomer', true, 3],
  ['newcomer', false, 2],
  ['nearlyDone', true, 4],
  ['ann', true, undefined],
])('%s saves his look with register %s and is at stage %s', async (professionalId, register, stage) => {
  const page = await backend.open(professionalId)
  await page.call('updateProfStage3', { _professionalInfo: { professionalId, ...colours }, register })
  expect(stored(professionalId).personalData).toMatchObject(colours)
  expect(stored(professionalId).registerInfo?.registerStage).toBe(stage)
})

test('a bar has two or three different features, none of them hidden; naming nothing hides nothing', async () => {
  const ann = await backend.open('ann')
  await ann.call('saveAppFooterConfiguration', { _preferences: ['store', 'files'], _noOptions: ['videos'] })
  // In the first case the repeated feature collapses to one, which is too few. In the last, one
  // feature is both shown and hidden.
  for (const wrong of [
    { _preferences: ['store', 'store'] },
    { _preferences: ['store', 'files', 'videos', 'bookings'] },
    { _preferences: ['store', 'summary'] },
    { _preferences: ['store', 'files'], _noOptions: ['files'] },
  ]) {
    await expect(ann.call('saveAppFooterConfiguration', wrong as never)).rejects.toMatchObject(invalid)
  }
  expect(stored('ann').preferences.appFooter?.removeFeaturesConfiguration).toEqual(['videos'])

  // Leaving out the second list clears the hidden 'videos' from the first call instead of keeping
  // it.
  await ann.call('saveAppFooterConfiguration', { _preferences: ['files', 'store'] })
  expect(stored('ann').preferences.appFooter).toEqual({
    footerConfiguration: ['files', 'store'],
    removeFeaturesConfiguration: [],
  })
})
