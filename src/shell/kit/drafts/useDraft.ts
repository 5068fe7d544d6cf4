import { computed, getCurrentInstance, reactive, ref, shallowRef, toRaw, watch, type Ref } from 'vue'
import { connection } from '@/shell/live'
import { fromJson, merged, same, toJson } from '@/store'
import { losesOnly } from '../forms/useUnsaved'
import { asksWhoseCounts } from './asksWhoseCounts'
import type { Drafts } from './drafts'
import { draftsOf } from './settling'

export interface Draft<Value> {
  /** The editor's own copy: change it in place, or replace it. */
  value: Value
  /** Differs from what is saved. */
  readonly changed: boolean
  /** Began with work that was left unsaved; `<DraftNotice>` says so. */
  readonly resumed: boolean
  /**
   * Brings the value up to date and asks whose counts where somebody else has changed the same; false when nobody has
   * decided. A form sees to it before its action runs, other ways to save call it themselves.
   */
  settled(): Promise<boolean>
  /** Call it when the backend has said yes and the form stays. */
  saved(): void
  /** Back to what is saved. */
  discard(): void
}

const copy = <T>(original: T): T => (original === undefined ? original : (fromJson(toJson(original)) as T))

/**
 * An editor's working copy of something stored. What nobody has touched in it follows the record, so that a save
 * writes back nothing old:
 *
 *     const draft = useDraft(() => profileFormOf(client.value))
 *
 * With `drafts` it is also kept with every change, and starts from what was left unsaved for the same destination:
 *
 *     const draft = useDraft(() => contentOf(workout.value), workoutDrafts, { workoutId, clientId })
 */
export function useDraft<Value, Destination>(
  stored: () => Value,
  drafts?: Drafts<NoInfer<Value>, Destination>,
  destination?: NoInfer<Destination>,
): Draft<Value> {
  const author = connection.userId.value
  const place = copy(destination) as Destination
  const left = drafts?.latest((other) => same(other, place))
  /** What `stored` has said last. */
  let heard = copy(stored())
  const theirs = shallowRef(heard)
  const value = ref(copy(left ? left.value : heard)) as Ref<Value>
  /** What the value was made from. */
  let base = left?.base ?? heard
  let sent: { value: Value; heard: Value } | undefined
  const changed = computed(() => !same(value.value, theirs.value))

  function listen(): void {
    const now = stored()
    if (same(now, heard)) return
    heard = theirs.value = copy(now)
    follow()
  }

  function follow(): void {
    const both = merged(base, toRaw(value.value), copy(theirs.value))
    base = copy(both.base)
    if (!same(both.value, value.value)) value.value = both.value
  }

  async function settled(): Promise<boolean> {
    listen()
    const now = theirs.value
    const { clashes } = merged(base, value.value, now)
    if (clashes.length > 0) {
      const whose = await asksWhoseCounts(clashes)
      if (!whose) return false
      if (whose === 'theirs') value.value = copy(merged(base, now, value.value).value)
      base = now
      follow()
      return settled()
    }
    sent = { value: copy(value.value), heard }
    return true
  }

  function keep(): void {
    if (connection.userId.value !== author) return
    if (changed.value) drafts?.keep(place, value.value, base)
    else drafts?.discard(place)
  }

  function startFrom(start: Value): void {
    base = theirs.value = copy(start)
    resumed.value = false
    keep()
  }

  function saved(): void {
    listen()
    // The record has come back as the backend keeps it. What was typed since it was sent stays.
    if (sent && sent.heard !== heard) {
      value.value = copy(merged(sent.value, value.value, heard).value)
      startFrom(heard)
    } else startFrom(value.value)
  }

  function discard(): void {
    value.value = copy(theirs.value)
    startFrom(theirs.value)
  }

  follow()
  const resumed = ref(changed.value)
  watch(stored, listen)
  watch([value, changed], keep, { deep: true })
  if (left && !changed.value) keep()

  const component = getCurrentInstance()
  losesOnly(() => !drafts && changed.value)
  if (component) draftsOf.set(component, [...(draftsOf.get(component) ?? []), settled])

  return reactive({ value, changed, resumed, settled, saved, discard }) as Draft<Value>
}
