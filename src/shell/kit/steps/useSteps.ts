import { computed, nextTick, type Ref } from 'vue'
import { useAction } from '../forms/useAction'

export interface Step<Name extends string = string> {
  name: Name
  title: string
  /** Runs before going on, once the step's fields are valid: to check more, or to save. `false` or a failure stays. */
  passes?(): unknown
}

interface Form<Name extends string> {
  steps(): readonly Step<Name>[]
  /** Whether a step's fields are valid; with `tell`, those that aren't say so. */
  isValid(step: Step<Name>, tell: boolean): boolean
  /** Told of every try to change the step, also of one that is then refused. */
  leaving(from: Name, to: Name): void
  finish(): unknown
}

export function useSteps<Name extends string>(name: Ref<Name | undefined>, form: Form<Name>) {
  const index = computed(() =>
    Math.max(
      0,
      form.steps().findIndex((step) => step.name === name.value),
    ),
  )
  const last = computed(() => index.value === form.steps().length - 1)

  const back = () => jump(index.value - 1)

  /** Back always; ahead only past steps whose fields are valid and which have nothing to run. */
  function jump(place: number) {
    const [from, to] = [form.steps()[index.value], form.steps()[place]]
    if (forward.busy || !from || !to || from === to) return
    const passed = form.steps().slice(index.value, place)
    if (!passed.every((step) => !step.passes && form.isValid(step, step === from))) return
    forward.forgetProblem()
    form.leaving(from.name, to.name)
    name.value = to.name
  }

  /** On the last step this finishes. */
  const forward = useAction(async () => {
    // A choice that goes on by itself has to reach its field first.
    await nextTick()
    await advance(form.steps()[index.value]!)
  })

  async function advance(from: Step<Name>) {
    const following = () => form.steps()[index.value + 1]?.name
    if (!last.value) form.leaving(from.name, following()!)
    if (!form.isValid(from, true) || (await from.passes?.()) === false) return
    // Asked anew: what a step finds out may add or drop the steps after it.
    if (!last.value) return void (name.value = following())

    const wanting = form.steps().find((step) => !form.isValid(step, false))
    if (!wanting) return void (await form.finish())
    name.value = wanting.name
    await nextTick()
    form.isValid(wanting, true)
  }

  return { index, last, back, jump, forward }
}
