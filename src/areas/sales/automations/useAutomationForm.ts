import { markRaw, reactive } from 'vue'
import {
  automationOf,
  isOfferedFor,
  type Automation,
  type AutomationHost,
  type AutomationType,
  type AutomationValues,
} from '@/records/sales'
import { allOf, tell, type Asked } from '@/shell/kit'
import { t } from '@/shell/language'
import { useSubscription } from '@/shell/live'
import { idsIn } from './choices'
import { kindOf, kinds, type Kind } from './kinds'

interface Row {
  type: AutomationType
  kind: Kind
  isTicked: boolean
  values: AutomationValues
}

export interface AutomationForm {
  host: AutomationHost
  rows: Row[]
  /** What the entries can name. */
  choices: Asked
  /**
   * The list as it is to be stored. An entry that lacks something is left out, and people are told. Before the choices
   * have arrived nobody has changed it, nor could they say what is gone.
   */
  produce(): Automation[]
}

/** A working copy of a list of automations, which ends with its dialog. */
export function useAutomationForm(stored: readonly Automation[], host: AutomationHost): AutomationForm {
  const types = (Object.keys(kinds) as AutomationType[]).filter((type) => isOfferedFor(host, type))
  const rows = reactive(
    types.map((type) => {
      const [kind, entry] = [markRaw(kindOf(type)!), automationOf(stored, type)]
      return { type, kind, isTicked: entry !== undefined, values: { ...(entry ?? kind.blank()) } }
    }),
  ) as Row[]

  const choices = allOf([
    useSubscription(() => ['clientTags']),
    useSubscription(() => ['allForms']),
    useSubscription(() => ['programsPaginatedLight', 1000, '']),
    useSubscription(() => ['allNutritionPlansClient']),
    useSubscription(() => ['allGroupsPlanNutri']),
    useSubscription(() => ['itemsOfAutomations', idsIn(stored)]),
  ])

  function produce(): Automation[] {
    if (!choices.ready.value) return [...stored]
    const lacking: string[] = []
    const list = rows.flatMap(({ type, kind, isTicked, values }) => {
      if (!isTicked || kind.isOffered?.() === false) return []
      const lack = kind.lacks?.(values)
      if (lack) lacking.push(t(lack))
      const kept = !lack && (kind.kept ? kind.kept(values, host) : values)
      // There is one of each kind: two people who change or add it mean the same entry.
      const id = automationOf(stored, type)?.id ?? type
      return kept ? [{ ...kept, id, type } as Automation] : []
    })
    if (lacking.length > 0) tell(lacking.join('<br>'), { icon: 'info' })
    return list
  }

  return { host, rows, choices, produce }
}
