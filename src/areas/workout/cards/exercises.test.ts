/*
 * Checks which video and which thumbnail a workout's exercise shows when the library's exercise
 * has another video, none, or no statement about it.
 */
import { expect, test, vi } from 'vitest'
import type { SimpleItem } from '@/records/training'
import { exercisesOf } from './exercises'

/**
 * Hoisted, because `vi.mock` factories are moved above ordinary constants and one of them uses
 * this map.
 */
const library = vi.hoisted(() => new Map<string, object>())
vi.mock('@/areas/training', () => ({ shownItem: () => ({}), shownMember: () => ({}) }))
vi.mock('@/shell/live', () => ({ replicas: { Exercises: library } }))
vi.mock('@/shell/words/localTexts', () => ({ selectByLang: () => undefined }))
vi.mock('@/shell/words/units', () => ({}))

const [old, corrected] = ['https://youtu.be/dQw4w9WgXcQ', 'https://youtu.be/aqz-KE-bpKQ']
const item = {
  ...{ type: 'simple', exerciseId: 'squat', name_provisional: 'Squat', url_provisional: old },
  ...{ thumbnailUrl: 'https://stills.test/old-one.jpg', sets: 3, target: '', rest: '0', notes: '' },
} as SimpleItem

test.each([
  ['corrected', { url: corrected }, corrected],
  ['taken away', { url: false }, undefined],
  ['of which only the name is there', {}, old],
])('a workout shows the video of an exercise %s', (_, fields, video) => {
  // Each case replaces the same entry, so none depends on the one before.
  library.set('squat', fields)
  const [shown] = exercisesOf(item, 0)
  expect(shown).toMatchObject({ video, hasStill: !!video })
  // The workout's own thumbnail counts only along with the workout's own video. Its address
  // contains a dash, without which `exercisesOf` would not use it.
  expect(shown!.pictured === item).toBe(video === old)
})
