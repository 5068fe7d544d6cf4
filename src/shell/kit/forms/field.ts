import { inject, type ComponentInternalInstance, type InjectionKey } from 'vue'
import type { IconName } from '../marks/icon.vue'
import type { Action } from './useAction'

/** What every field takes. A class goes to the whole field, any other attribute to its control. */
export interface FieldProps {
  label: string
  /** Only read aloud, where a column's heading says it already. */
  hideLabel?: boolean
  hint?: string
  /** A text is said in place of the usual words. */
  required?: boolean | string
  /** What is wrong with the value: `:error="end < start && t('…')"`. Holds the form back, and is shown in due time. */
  error?: string | false
  /** The same from a check that runs beside the typing, such as the backend's: shown as soon as it is there. */
  verdict?: string | false
  /** The refusals of the form's action that are this field's fault, and are shown here. */
  reasons?: string[]
  /** Takes what was typed and not added yet. Its form calls this when it is submitted, before it asks what is wrong. */
  take?: () => void
}

export interface Choice<Value = unknown> {
  value: Value
  label: string
  hint?: string
  icon?: IconName
  disabled?: boolean
}

/** What a form knows of each of its fields. */
export interface Field {
  props: Pick<FieldProps, 'reasons' | 'take'>
  component: ComponentInternalInstance
  inputs(): HTMLInputElement[]
}

/** The fields around which there is no form. */
export const fieldsOutsideForms = new Set<Field>()

interface FormAround {
  action(): Action
  fields: Set<Field>
  /** Told of a choice that comes without an `input` event. */
  choose(): void
}

export const formKey: InjectionKey<FormAround> = Symbol()

/** For a control that is none of the browser's: its form hears of each choice. `defineModel({ set: useChoice() })` */
export function useChoice() {
  const form = inject(formKey, undefined)
  return <Value>(chosen: Value): Value => {
    form?.choose()
    return chosen
  }
}
