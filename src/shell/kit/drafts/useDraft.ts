import { computed, reactive, ref, watch, type Ref } from 'vue'
import { connection } from '@/shell/live'
import { fromJson, same, toJson } from '@/store'
import type { Drafts } from './drafts'

export interface Draft<Value> {
  /** The editor's own copy: change it in place, or replace it. */
  value: Value
  /** Differs from what is saved. */
  readonly changed: boolean
  /** Began with work that was left unsaved; `<DraftNotice>` says so. */
  readonly resumed: boolean
  /** Call it when the backend has said yes. */
  saved(): void
  /** Back to what is saved. */
  discard(): void
}

/**
 * An editor's working copy, kept with every change. It starts from what was left unsaved for the same destination, or
 * else from a copy of `stored`.
 *
 *     const draft = useDraft(workoutDrafts, { workoutId, clientId }, workout ?? newWorkout())
 */
export function useDraft<Value, Destination>(
  drafts: Drafts<Value, Destination>,
  destination: NoInfer<Destination>,
  stored: NoInfer<Value>,
): Draft<Value> {
  const copy = <T>(original: T) => fromJson(toJson(original)) as T
  const author = connection.userId.value
  const place = copy(destination)
  const left = drafts.latest((other) => same(other, place))
  const base = ref(copy(stored)) as Ref<Value>
  const value = ref(left ? left.value : copy(stored)) as Ref<Value>
  const changed = computed(() => !same(value.value, base.value))
  const resumed = ref(changed.value)

  function keep(): void {
    if (connection.userId.value !== author) return
    if (changed.value) drafts.keep(place, value.value)
    else drafts.discard(place)
  }

  function startFrom(start: Value): void {
    base.value = copy(start)
    resumed.value = false
    keep()
  }

  function discard(): void {
    value.value = copy(base.value)
    startFrom(base.value)
  }

  watch(value, keep, { deep: true })
  if (left && !changed.value) keep()

  return reactive({ value, changed, resumed, saved: () => startFrom(value.value), discard }) as Draft<Value>
}
