/*
 * Checks who may store a still image for an exercise, and that its address is derived from the
 * video's link. Both tests of access run in order on one backend, with one exercise owned by a
 * team and one public.
 */
import { afterAll, beforeAll, expect, test } from 'vitest'
import type { Context } from '@backend/engine'
import { addStaff, startTestBackend } from '@backend/testing'

let backend: Awaited<ReturnType<typeof startTestBackend>>
beforeAll(async () => void (backend = await startTestBackend(fill)))
afterAll(() => backend.stop())

function fill(context: Context) {
  addStaff(context, 'ann')
  addStaff(context, 'rob')
  const { Exercises } = context.store
  Exercises.insert({ _id: 'squat', team: 'ann', url: 'https://youtu.be/dQw4w9WgXcQ' } as never)
  Exercises.insert({ _id: 'bridge', public: true, url: 'https://youtu.be/aqz-KE-bpKQ' } as never)
}

test('a team keeps the still images of its own library and the service’s', async () => {
  const [ann, rob] = [await backend.open('ann'), await backend.open('rob')]
  const still = (id: string) => backend.service.records.Exercises.get(id)?.thumbnailUrl

  // The squat belongs to Ann's team and isn't public, so Rob is refused. The next line makes sure
  // that the refused call stored nothing.
  await expect(rob.call('exercise.updateThumbnail', 'squat')).rejects.toMatchObject({ reason: 'not-allowed' })
  expect(still('squat')).toBeUndefined()
  await ann.call('exercise.updateThumbnail', 'squat')
  expect(still('squat')).toBe('https://img.youtube.com/vi/dQw4w9WgXcQ/mqdefault.jpg')
  await rob.call('exercise.updateThumbnail', 'bridge')
  expect(still('bridge')).toContain('aqz-KE-bpKQ')
})
