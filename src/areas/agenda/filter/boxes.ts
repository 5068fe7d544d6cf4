import { computed, type Ref } from 'vue'
import type { SessionChoices } from '@/records/agenda'
import { t } from '@/shell/language'

/** One list of the choices, as a field's model. A change replaces the whole object, so that its owner notices it. */
export function boxesOf<Choices extends SessionChoices, Field extends keyof Choices>(
  choices: Ref<Choices>,
  field: Field,
) {
  return computed({
    get: () => choices.value[field],
    set: (ticked) => (choices.value = { ...choices.value, [field]: ticked }),
  })
}

export const yesAndNo = () => [
  { value: 'yes', label: t('singupform.YES') },
  { value: 'no', label: t('singupform.NO') },
]
