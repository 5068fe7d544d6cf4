import { inject, type ComponentInternalInstance, type InjectionKey } from 'vue'
import type { IconName } from '../marks/icon.vue'
import type { Action } from './useAction'

/** The props of every field. A `class` goes to the whole field, any other attribute to its control. */
export interface FieldProps {
  label: string
  /** Leaves the label to screen readers, for example where a column's heading already says it. */
  hideLabel?: boolean
  hint?: string
  /** A string replaces the usual message of an empty field. */
  required?: boolean | string
  /**
   * What is wrong with the value: `:error="end < start && t('…')"`. The form can't be submitted while it is set. It
   * is not shown while somebody is still typing.
   */
  error?: string | false
  /** Like `error`, but shown at once: for a check that runs while somebody types, such as one by the backend. */
  verdict?: string | false
  /** The reasons of refusals that concern this field. They are shown here instead of above the form. */
  reasons?: string[]
  /**
   * Adds what was typed but not added yet, such as a tag. The form calls this on submit, before it checks its fields.
   */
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

/** The fields that lie in no form. */
export const fieldsOutsideForms = new Set<Field>()

interface FormAround {
  action(): Action
  fields: Set<Field>
  /** To be called after a choice that sends no `input` event. */
  choose(): void
}

export const formKey: InjectionKey<FormAround> = Symbol()

/**
 * Tells the form of each choice in a control that sends no `input` event, as it isn't one of the browser's own:
 * `defineModel({ set: useChoice() })`
 */
export function useChoice() {
  const form = inject(formKey, undefined)
  return <Value>(chosen: Value): Value => {
    form?.choose()
    return chosen
  }
}
