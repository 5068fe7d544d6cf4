import type { Choice } from '@/shell/kit'

/** Choices whose texts are found by their values. */
export function optionsOf<Value extends string>(
  values: readonly Value[],
  label: (value: Value) => string,
  hint?: (value: Value) => string,
): Choice<Value>[] {
  return values.map((value) => ({ value, label: label(value), hint: hint?.(value) }))
}

/** A yes or no as a radio button sends it. */
export const radio = (answer: boolean) => (answer ? 'true' : 'false')
