// @vitest-environment happy-dom
import { mount } from '@vue/test-utils'
import { beforeEach, expect, test, vi } from 'vitest'
import { nextTick, shallowRef } from 'vue'
import { refuse } from '@/store'
import type { Action } from '../forms/useAction'
import type { Draft } from './useDraft'

/**
 * `vi.mock` is moved above the imports, so the function its factory returns has to be hoisted too.
 * Without a prepared answer it returns `undefined`, which `settled` takes as "not decided".
 */
const asksWhoseCounts = vi.hoisted(() => vi.fn())
vi.mock('./asksWhoseCounts', () => ({ asksWhoseCounts }))

/**
 * The `Date` also checks that a stored draft brings dates back as dates, not as strings.
 */
const stored = { name: 'Legs', day: new Date('2025-03-01') }

/** Loads the application anew, with this user signed in. */
async function visit(userId = 'coach') {
  // With fresh modules, `drafts.ts` draws a new window id while `localStorage` stays, so each
  // visit acts as a new window after the old one has closed. The imports have to follow the reset,
  // or they would return the old instances.
  vi.resetModules()
  const { connection } = await import('@/shell/live')
  const { defineDrafts, forgetDraftsOfOthers, takeOverDrafts } = await import('./drafts')
  const { useDraft } = await import('./useDraft')
  // This works before the user id is set, because the id is taken from the stored key. The tests
  // need the path without `navigator.locks`: the earlier visit never releases its lock, so a
  // takeover that waits for it would time out.
  takeOverDrafts()
  connection.userId.value = userId
  forgetDraftsOfOthers(userId)
  const drafts = defineDrafts<typeof stored, { clientId: string }>('workouts')
  return {
    drafts,
    useDraft,
    // Outside a component there is no instance, so this draft never counts as left.
    edit: (clientId: string) => useDraft(() => stored, { drafts, destination: { clientId } }),
  }
}

beforeEach(async () => {
  localStorage.clear()
  const { edit } = await visit()
  edit('eva').value.name = 'Arms'
  // The draft is stored by a watcher, which runs only after the current code. Without this wait,
  // each test would begin with an empty storage.
  await nextTick()
})

test('unsaved work comes back after a reload, only where it was meant to go', async () => {
  const { drafts, edit } = await visit()
  expect(edit('luis')).toMatchObject({ value: { name: 'Legs' }, resumed: false })
  expect(drafts.latest()?.destination).toEqual({ clientId: 'eva' })
  expect(edit('eva')).toMatchObject({ value: { ...stored, name: 'Arms' }, resumed: true })
})

test('unsaved work also comes back if the storage has no room for a copy', async () => {
  const { setItem } = localStorage
  // Accepts an entry only while the storage is empty. The takeover thus succeeds only if it
  // removes the old window's entry before it writes its own.
  const full = vi.spyOn(localStorage, 'setItem').mockImplementation((...entry) => {
    if (localStorage.length > 0) throw new Error('The storage is full')
    setItem(...entry)
  })
  const { drafts } = await visit()
  full.mockRestore()
  expect(drafts.latest()?.value.name).toBe('Arms')
})

test('work that is discarded does not come back, even if the storage had no room for its last changes', async () => {
  const { drafts, edit } = await visit()
  const draft = edit('eva')
  const full = vi.spyOn(localStorage, 'setItem').mockImplementation(() => {
    throw new Error('The storage is full')
  })
  // This change can't be stored, so the device still has "Arms". The draft must go on regarding
  // "Arms" as its own, because `discard` deletes a stored draft only if it equals the one last
  // stored.
  draft.value.name = 'Arms and legs'
  await nextTick()
  full.mockRestore()
  draft.discard()
  expect(drafts.latest()).toBeUndefined()
})

test('the next person finds none of it, nor is it left on the device', async () => {
  expect((await visit('other')).drafts.latest()).toBeUndefined()
  // The first check would pass even if the draft were merely hidden, since the key contains the
  // user id. Only signing in as the first user again shows that it was deleted.
  expect((await visit()).drafts.latest()).toBeUndefined()
})

test('what is not stored yet goes on as it was left, however its blank comes out by now', async () => {
  let made = 0
  // Each call gives another id, so a second blank would differ from the first without anybody
  // having edited it.
  const blank = () => ({ name: '', meals: [{ id: ++made, name: 'Breakfast' }] })
  const open = async () => {
    const { useDraft } = await visit()
    const { defineDrafts } = await import('./drafts')
    const drafts = defineDrafts<ReturnType<typeof blank>, 'library'>('plans')
    return useDraft(blank, { isNew: true, drafts, destination: 'library' })
  }
  const begun = await open()
  begun.value.name = 'Alone'
  await nextTick()
  // The stored base, with meal id 1, replaces a new blank. Compared with a blank with id 2, the
  // untouched meal would look like a change.
  const resumed = await open()
  asksWhoseCounts.mockClear()
  expect(await resumed.settled()).toBe(true)
  expect(asksWhoseCounts).not.toHaveBeenCalled()
  expect(resumed).toMatchObject({ value: begun.value, resumed: true })
  resumed.discard()
  expect(resumed).toMatchObject({ value: { name: '', meals: begun.value.meals }, changed: false })
})

test.each(['saved', 'discard'] as const)(
  'nothing is offered after %s, even of a last change',
  async (end) => {
    const draft = (await visit()).edit('eva')
    draft.value.name = 'Back'
    // Runs before the watcher has stored "Back". The watcher still runs afterwards, and must then
    // find nothing unsaved to store.
    draft[end]()
    await nextTick()
    expect(draft.value.name).toBe(end === 'saved' ? 'Back' : 'Legs')
    expect((await visit()).drafts.latest()).toBeUndefined()
  },
)

test('what nobody has touched follows the record, also under work that was left unsaved', async () => {
  const { drafts, useDraft } = await visit()
  const renamed = { name: 'Legs', day: new Date('2025-03-02') }
  const record = shallowRef(renamed)
  const draft = useDraft(() => record.value, { drafts, destination: { clientId: 'eva' } })
  // The stored base has "Legs" and March 1. Only the name differs from it in the draft, so "Arms"
  // stays and the day follows the record to March 2.
  expect(draft.value).toEqual({ ...renamed, name: 'Arms' })
  record.value = stored
  await nextTick()
  expect(draft.value).toEqual({ ...stored, name: 'Arms' })
  expect(await draft.settled()).toBe(true)
  expect(asksWhoseCounts).not.toHaveBeenCalled()
})

test('nobody is asked about unsaved work that was on its way and arrives while he goes on with it', async () => {
  const { drafts, useDraft } = await visit()
  const record = shallowRef(stored)
  const open = () => useDraft(() => record.value, { drafts, destination: { clientId: 'eva' } })
  const draft = open()
  draft.value.name = 'Arms and back'
  await nextTick()
  // The record now equals the work that was left, so it becomes the base. With the old base
  // "Legs", "Arms" and "Arms and back" would be two changes of the same field.
  record.value = { ...stored, name: 'Arms' }
  expect(await draft.settled()).toBe(true)
  // Also after a reload, which begins with what is stored.
  expect(await open().settled()).toBe(true)
  expect(asksWhoseCounts).not.toHaveBeenCalled()
  expect(draft).toMatchObject({ value: { name: 'Arms and back' }, changed: true, resumed: false })
})

test('where both have changed the same, nothing is sent before somebody has decided', async () => {
  const { useDraft } = await visit()
  const record = shallowRef({ phone: '1', notes: '' })
  const draft = useDraft(() => record.value)
  draft.value.phone = '2'
  // No tick is awaited, because `settled` reads the record itself. The phone went from 1 to both 2
  // and 3, a conflict; the notes changed only in the record and are taken over.
  record.value = { phone: '3', notes: 'late' }

  asksWhoseCounts.mockResolvedValueOnce(undefined)
  expect(await draft.settled()).toBe(false)
  expect(asksWhoseCounts).toHaveBeenLastCalledWith([expect.objectContaining({ mine: '2', theirs: '3' })])
  expect(draft.value).toEqual({ phone: '2', notes: 'late' })

  // The undecided conflict is still there and is asked again. After "mine", 3 becomes the base, so
  // the next check finds only the user's change to 2.
  asksWhoseCounts.mockResolvedValueOnce('mine')
  expect(await draft.settled()).toBe(true)
  expect(draft.value).toEqual({ phone: '2', notes: 'late' })

  // Measured from base 3, the user's 2 and the new 4 are in conflict once more.
  record.value = { phone: '4', notes: 'late' }
  asksWhoseCounts.mockResolvedValueOnce('theirs')
  expect(await draft.settled()).toBe(true)
  expect(draft).toMatchObject({ value: record.value, changed: false })
})

test('a form that stays open takes over what the backend has made of it, and keeps what was typed meanwhile', async () => {
  const { useDraft } = await visit()
  const record = shallowRef({ name: 'eva', notes: '' })
  const draft = useDraft(() => record.value)
  draft.value.name = ' ana '
  // Remembers " ana " as sent. `saved` can then tell that the name is untouched since and may
  // become "ANA", while the notes were typed later and stay.
  await draft.settled()
  draft.value.notes = 'late'
  record.value = { name: 'ANA', notes: '' }
  await nextTick()
  draft.saved()
  expect(draft).toMatchObject({ value: { name: 'ANA', notes: 'late' }, changed: true })
  asksWhoseCounts.mockClear()
  expect(await draft.settled()).toBe(true)
  expect(asksWhoseCounts).not.toHaveBeenCalled()
})

test.each([
  ['deletes what it has sent', {}],
  ['keeps what was typed after that', { before: 'Arms and back' }],
  ['keeps what was typed in the editor that was opened after it', { after: 'Arms and legs' }],
])('a save that is answered when its editor was left %s', async (_, typed: Record<string, string>) => {
  const { drafts, useDraft } = await visit()
  function open() {
    let draft!: Draft<typeof stored>
    // The draft needs a real component here, since it learns from the unmounting that its editor
    // was left.
    const page = mount({
      setup() {
        draft = useDraft(() => stored, { drafts, destination: { clientId: 'luis' } })
        return () => null
      },
    })
    return { draft, page }
  }
  // Without a name, the current one is assigned again, which changes nothing.
  async function type(draft: Draft<typeof stored>, name = draft.value.name) {
    draft.value.name = name
    await nextTick()
  }
  const { draft, page } = open()
  await type(draft, 'Arms')
  await draft.settled()
  await type(draft, typed.before)
  page.unmount()
  await type(open().draft, typed.after)
  // The closed editor may touch the stored draft only while that equals what it stored last. "Arms
  // and legs" from the second editor doesn't, so it stays.
  draft.saved()
  const left = drafts.latest(({ clientId }) => clientId === 'luis')
  expect(left?.value.name).toBe(typed.before ?? typed.after)
})

test('what was typed outlives a save that shows at once and is refused then', async () => {
  const { useDraft } = await visit()
  const { connection } = await import('@/shell/live')
  const { useAction } = await import('../forms/useAction')
  connection.settled.value = true
  const record = shallowRef({ name: 'Legs' })
  let draft!: Draft<{ name: string }>
  let save!: Action
  mount({
    setup() {
      draft = useDraft(() => record.value)
      save = useAction(async () => {
        // If the draft followed the record during the save, "Arms" would become its base, and the
        // return to "Legs" would then overwrite it as an untouched value. The ticks let the
        // watcher notice both steps.
        record.value = { name: draft.value.name }
        await nextTick()
        record.value = { name: 'Legs' }
        await nextTick()
        refuse('not-stored')
      })
      return () => null
    },
  })
  draft.value.name = 'Arms'
  expect(await save.run()).toBe(false)
  expect(draft.value).toEqual({ name: 'Arms' })
})

test('what a dialog makes of a part of a form stands beside what a colleague has saved meanwhile', async () => {
  const { editPart } = await import('./editPart')
  let plan = { goal: 1600, foods: ['Skyr', 'Oats'] }
  const answer = await editPart(
    () => plan,
    async (before) => {
      // Replaces the plan while the dialog is open, so the second `read` finds other values than
      // the first.
      plan = { goal: 1700, foods: ['Oats'] }
      return { ...before, goal: 1500 }
    },
  )
  // Only the colleague removed "Skyr", so that is kept. Both changed the goal from 1600; the mock
  // answers `undefined`, and anything but "theirs" keeps the user's 1500.
  expect(answer).toEqual({ goal: 1500, foods: ['Oats'] })
  expect(asksWhoseCounts).toHaveBeenCalledWith([expect.objectContaining({ mine: 1500, theirs: 1700 })], false)
})
