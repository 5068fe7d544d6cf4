// @vitest-environment happy-dom
import { beforeEach, expect, test, vi } from 'vitest'
import { nextTick } from 'vue'

const stored = { name: 'Legs', day: new Date('2025-03-01') }

/** The page, loaded anew by somebody. */
async function visit(userId = 'coach') {
  vi.resetModules()
  const { Session } = await import('@/realtime')
  const { defineDrafts } = await import('./drafts')
  const { useDraft } = await import('./useDraft')
  Session.belongTo(userId)
  const drafts = defineDrafts<typeof stored, { clientId: string }>('autoSaveWorkout')
  return { drafts, edit: (clientId: string) => useDraft(drafts, { clientId }, stored) }
}

beforeEach(async () => {
  localStorage.clear()
  const { edit } = await visit()
  edit('eva').value.name = 'Arms'
  await nextTick()
})

test('unsaved work comes back after a reload, only where it was meant to go', async () => {
  const { drafts, edit } = await visit()
  expect(edit('luis')).toMatchObject({ value: { name: 'Legs' }, resumed: false })
  expect(drafts.latest()?.destination).toEqual({ clientId: 'eva' })
  expect(edit('eva')).toMatchObject({ value: { ...stored, name: 'Arms' }, resumed: true })
})

test('the next person finds none of it', async () => {
  expect((await visit('other')).drafts.latest()).toBeUndefined()
})

test.each(['saved', 'discard'] as const)(
  'nothing is offered after %s, even of a last change',
  async (end) => {
    const draft = (await visit()).edit('eva')
    draft.value.name = 'Back'
    draft[end]()
    await nextTick()
    expect(draft.value.name).toBe(end === 'saved' ? 'Back' : 'Legs')
    expect((await visit()).drafts.latest()).toBeUndefined()
  },
)
