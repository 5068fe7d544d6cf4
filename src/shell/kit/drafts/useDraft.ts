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
  /** The editor's own copy: change it in place, or replace it. What follows the record changes a form in place, too. */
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

export interface DraftOptions<Value, Destination> {
  /**
   * Nothing is stored yet: the form begins with a blank, a copy or a preset. Nobody else can have another version of that,
   * so it is made once, and whatever was left unsaved simply goes on.
   */
  isNew?: boolean
  /** Keeps the draft with every change. It starts from what was left unsaved for the same `destination`. */
  drafts?: Drafts<Value, Destination>
  destination?: NoInfer<Destination>
  /** Says what both have changed where the form shows it in no field of its own. */
  wordsOf?: (clash: Clash) => ClashWords | undefined
}

/**
 * An editor's working copy of something stored. What nobody has touched in it follows the record, so that a save
 * writes back nothing old:
 *
 *     const form = useDraft(() => profileFormOf(client.value)).value
 *     const draft = useDraft(() => contentOf(workout.value), { isNew: !workoutId, drafts, destination: { workoutId, clientId } })
 */
export function useDraft<Value, Destination>(
  current: () => Value,
  { isNew, drafts, destination, wordsOf }: DraftOptions<NoInfer<Value>, Destination> = {},
): Draft<Value> {
  const author = connection.userId.value
  const place = copyOf(destination) as Destination
  const left = drafts?.latest((other) => same(other, place))
  const begun = isNew && copyOf(left?.base ?? current())
  const stored = () => (isNew ? (begun as Value) : current())
  /** What `stored` has said last. */
  let heard = copyOf(stored())
  const theirs = shallowRef(heard)
  const value = ref(copyOf(left ? left.value : heard)) as Ref<Value>
  /** What the value was made from. */
  let base = left?.base ?? heard
  let sent: { value: Value; heard: Value } | undefined
  let saving: UserAction | undefined
  let isKept = left !== undefined
  const changed = computed(() => !same(value.value, theirs.value))

  function listen(): void {
    const now = stored()
    if (same(now, heard)) return
    heard = theirs.value = copyOf(now)
    follow()
  }

  /** Whoever holds the form goes on holding it. */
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
    // One act may begin another, and the draft has heard nothing since.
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
    sent = { value: copyOf(value.value), heard }
    if (saving) saving.heard = connection.seenVersion
    return true
  }

  function keep(): void {
    if (connection.userId.value !== author) return
    if (changed.value) drafts?.keep(place, value.value, base)
    else if (isKept) drafts?.discard(place)
    isKept = changed.value
  }

  function startFrom(start: Value): void {
    base = theirs.value = copyOf(start)
    resumed.value = false
    keep()
  }

  function saved(): void {
    listen()
    // The record has come back as the backend keeps it. What was typed since it was sent stays.
    if (sent && sent.heard !== heard) {
      put(copyOf(merged(sent.value, value.value, heard, mergeRules).value))
      startFrom(heard)
    } else startFrom(value.value)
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

  const component = getCurrentInstance()
  asksBeforeLeaving(() => !drafts && changed.value)
  if (component) addDraft(component, { settled, hold })

  return reactive({ value, changed, resumed, settled, saved, discard }) as Draft<Value>
}
