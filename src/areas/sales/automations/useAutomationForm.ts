import {
  automationOf,
  isOfferedFor,
  type Automation,
  type AutomationHost,
  type AutomationType,
} from '@/records/sales'
import { allOf, showMessage, useDraft, type QuestionState } from '@/shell/kit'
import { t } from '@/shell/language'
import { useSubscription } from '@/shell/live'
import { idsIn } from './choices'
import { wordsOfClash } from './clashWords'
import { kindOf, kinds } from './kinds'

export interface AutomationForm {
  host: AutomationHost
  /** The kinds that can be ticked. */
  types: AutomationType[]
  entryOf(type: AutomationType): Automation | undefined
  tick(type: AutomationType, isTicked: boolean): void
  /** Loads the forms, programs, tags and so on that can be chosen. */
  choices: QuestionState
  changed(): boolean
  /**
   * The list to store. Incomplete automations are left out, and a message says so. Until the choices are loaded this
   * is the stored list: nothing can have been changed, and deleted choices can't be recognised yet.
   */
  produce(): Automation[]
}

/** A copy of a list of automations for editing, which lasts as long as its dialog. */
export function useAutomationForm(stored: () => readonly Automation[], host: AutomationHost): AutomationForm {
  const types = (Object.keys(kinds) as AutomationType[]).filter((type) => isOfferedFor(host, type))
  /**
   * There is at most one automation of each kind, so its kind serves as its id. If two people add the same kind,
   * their changes are merged.
   */
  const inOrder = (list: readonly Automation[]) =>
    types.flatMap((type) => {
      const entry = automationOf(list, type)
      return entry ? { ...entry, id: entry.id ?? type } : []
    })
  const draft = useDraft(() => inOrder(stored()), { wordsOf: wordsOfClash })
  const entryOf = (type: AutomationType) => automationOf(draft.value, type)

  const unticked = new Map<AutomationType, Automation>()

  function tick(type: AutomationType, isTicked: boolean): void {
    const { blank, startsAnew } = kindOf(type)!
    const others = draft.value.filter((entry) => entry.type !== type)
    const entry = entryOf(type) ?? unticked.get(type) ?? ({ id: type, type, ...blank() } as Automation)
    if (!isTicked && !startsAnew) unticked.set(type, entry)
    draft.value = isTicked ? inOrder([...others, entry]) : others
  }

  const choices = allOf([
    useSubscription(() => ['clientTags']),
    useSubscription(() => ['allForms']),
    useSubscription(() => ['programsPaginatedLight', 1000, '']),
    useSubscription(() => ['allNutritionPlansClient']),
    useSubscription(() => ['allGroupsPlanNutri']),
    useSubscription(() => ['itemsOfAutomations', idsIn(stored())]),
  ])

  function produce(): Automation[] {
    if (!choices.ready.value) return [...stored()]
    const lacking: string[] = []
    const list = draft.value.flatMap((entry) => {
      const { id, type } = entry
      const kind = kindOf(type)!
      if (kind.isOffered?.() === false) return []
      const lack = kind.lacks?.(entry)
      if (lack) lacking.push(t(lack))
      const kept = !lack && (kind.kept ? kind.kept(entry, host) : entry)
      return kept ? [{ ...kept, id, type } as Automation] : []
    })
    if (lacking.length > 0) showMessage(lacking.join('<br>'), { icon: 'info' })
    return list
  }

  return { host, types, entryOf, tick, choices, changed: () => draft.changed, produce }
}
