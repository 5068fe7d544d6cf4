import { computed, getCurrentInstance, reactive, ref, shallowRef, toRaw, watch, type Ref } from 'vue'
import type { UserAction } from '@/realtime'
import { mergeRules } from '@/records'
import { connection } from '@/shell/live'
import { copyOf, isRecord, merged, same, type Clash } from '@/store'
import { asksBeforeLeaving } from '../forms/useUnsaved'
import { asksWhoseCounts, type ClashWords } from './asksWhoseCounts'
import type { Drafts } from './drafts'
import { addDraft } from './settling'

export interface Draft<Value> {
  /** The editor's own copy: change it in place, or replace it. Changes of the record are also made in place. */
  value: Value
  /** Whether the draft differs from the saved record. */
  readonly changed: boolean
  /** Whether the draft began with unsaved work from before. `<DraftNotice>` tells the user. */
  readonly resumed: boolean
  /**
   * Brings the value up to date. If somebody else has changed the same fields, the user is asked which version to
   * keep; false if the user hasn't decided. Forms call this before their action runs. Other code that saves has to
   * call it itself.
   */
  settled(): Promise<boolean>
  /**
   * To be called after a successful save. If the form passes what it has `sent`, what the user has entered since then
   * stays unsaved, also in a form that was opened for the same record meanwhile. The answer is then false: the form
   * should stay open, and say so.
   */
  saved(sent?: Value): boolean
  /** Returns to the saved state. */
  discard(): void
}

export interface DraftOptions<Value, Destination> {
  /**
   * The record doesn't exist yet: the form begins empty, or with a copy or a preset. Nobody else can change it
   * meanwhile, so the initial value is read only once, and unsaved work from before is continued as it is.
   */
  isNew?: boolean
  /** Stores the draft on the device with every change. The next draft for the same `destination` begins with it. */
  drafts?: Drafts<Value, Destination>
  destination?: NoInfer<Destination>
  /** Describes a conflict about a value that the form doesn't show in a field of its own. */
  wordsOf?: (clash: Clash) => ClashWords | undefined
}

/**
 * An editor's working copy of a stored record. Fields that the user hasn't changed follow the record, so that saving
 * doesn't overwrite newer values with old ones:
 *
 *     const form = useDraft(() => profileFormOf(client.value)).value
 *     const draft = useDraft(() => contentOf(workout.value), { isNew: !workoutId, drafts, destination: { workoutId, clientId } })
 */
export function useDraft<Value, Destination>(
  current: () => Value,
  { isNew, drafts, destination, wordsOf }: DraftOptions<NoInfer<Value>, Destination> = {},
): Draft<Value> {
  const author = connection.userId.value
  const component = getCurrentInstance()
  /** Whether the editor is closed. A save that began in it may be answered later. */
  const hasLeft = () => component?.isUnmounted
  const place = copyOf(destination) as Destination
  const latest = () => drafts?.latest((other) => same(other, place))
  const left = latest()
  const begun = isNew && copyOf(left?.base ?? current())
  const stored = () => (isNew ? (begun as Value) : current())
  /** The last known result of `stored`. */
  let heard = copyOf(stored())
  const theirs = shallowRef(heard)
  const value = ref(copyOf(left ? left.value : heard)) as Ref<Value>
  /** The saved state from which the value was made. */
  let base = left?.base ?? heard
  let lastSent: { value: Value; heard: Value } | undefined
  let saving: UserAction | undefined
  /** The value that this editor has stored on the device, if it has stored one. */
  let kept = left?.value
  const changed = computed(() => !same(value.value, theirs.value))

  function listen(): void {
    const now = stored()
    if (same(now, heard)) return
    heard = theirs.value = copyOf(now)
    // The unsaved work from before was on its way and has arrived: it is no change of somebody else.
    if (resumed.value && same(heard, left?.value)) {
      base = heard
      resumed.value = false
    }
    follow()
    // The stored draft gets the new base too. Otherwise, after a reload, the user would be asked about a change that the
    // draft already has.
    if (!hasLeft()) keep()
  }

  /** Changes the value in place, because components hold references to this object. */
  function put(next: Value): void {
    const now = value.value
    if (same(now, next)) return
    if (!isRecord(now) || !isRecord(next)) value.value = next
    else {
      for (const field in now) if (!(field in next)) delete now[field]
      Object.assign(now, next)
    }
  }

  function follow(): void {
    const both = merged(base, toRaw(value.value), copyOf(theirs.value), mergeRules)
    base = copyOf(both.base)
    put(both.value)
  }

  function hold(act: UserAction | undefined): void {
    if (!act) {
      saving = undefined
      return listen()
    }
    // If an action starts another one, the version known at the start of the first still applies.
    act.heard = saving?.heard ?? connection.seenVersion
    saving = act
  }

  async function settled(): Promise<boolean> {
    listen()
    const now = theirs.value
    const { clashes } = merged(base, value.value, now, mergeRules)
    if (clashes.length > 0) {
      const whose = await asksWhoseCounts(clashes.map((clash) => ({ ...clash, words: wordsOf?.(clash) })))
      if (!whose) return false
      if (whose === 'theirs') put(copyOf(merged(base, now, value.value, mergeRules).value))
      base = now
      follow()
      return settled()
    }
    lastSent = { value: copyOf(value.value), heard }
    if (saving) saving.heard = connection.seenVersion
    return true
  }

  /** False if the stored draft is gone, or belongs to another editor, which the user has opened for the same record. */
  function isStillKept(): boolean {
    return kept !== undefined && same(latest()?.value, kept)
  }

  function keep(): void {
    if (!drafts || connection.userId.value !== author || (hasLeft() && !isStillKept())) return
    if (changed.value) {
      if (drafts.keep(place, value.value, base)) kept = copyOf(value.value)
      return
    }
    if (isStillKept()) drafts.discard(place)
    kept = undefined
  }

  function startFrom(start: Value): void {
    base = theirs.value = copyOf(start)
    resumed.value = false
    keep()
  }

  function saved(sent?: Value): boolean {
    const hasNewerDraft = hasLeft() && !!latest() && !isStillKept()
    // The user's later changes are compared with what was sent. Otherwise a value that was removed since would return.
    if (sent) base = sent
    listen()
    // The backend may have changed the saved values, which are taken over. What was typed since the save is kept.
    if (lastSent && lastSent.heard !== heard) {
      put(copyOf(merged(lastSent.value, value.value, heard, mergeRules).value))
      startFrom(heard)
    } else startFrom(sent ?? (hasLeft() && lastSent ? lastSent.value : value.value))
    return !changed.value && !hasNewerDraft
  }

  function discard(): void {
    put(copyOf(theirs.value))
    startFrom(theirs.value)
  }

  follow()
  const resumed = ref(changed.value)
  watch(stored, () => saving || listen())
  watch([value, changed], keep, { deep: true })
  if (left && !changed.value) keep()

  asksBeforeLeaving(() => !drafts && changed.value)
  if (component) addDraft(component, { settled, hold })

  return reactive({ value, changed, resumed, settled, saved, discard }) as Draft<Value>
}
