import { computed, nextTick, type Ref } from 'vue'
import { useAction } from '../forms/useAction'

export interface Step<Name extends string = string> {
  name: Name
  title: string
  /**
   * Runs before the next step, when all fields of this one are valid: for further checks, or to save. If it returns
   * false or fails, the form stays on this step.
   */
  passes?(): unknown
}

interface Form<Name extends string> {
  steps(): readonly Step<Name>[]
  /** Whether all fields of a step are valid. With `tell`, the wrong ones show their error. */
  isValid(step: Step<Name>, tell: boolean): boolean
  /** Called for every attempt to change the step, also if it is then refused. */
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

  /** Opens any earlier step. A later one only if all steps before it are valid and have no `passes` to run. */
  function jump(place: number) {
    const [from, to] = [form.steps()[index.value], form.steps()[place]]
    if (forward.busy || !from || !to || from === to) return
    const passed = form.steps().slice(index.value, place)
    if (!passed.every((step) => !step.passes && form.isValid(step, step === from))) return
    forward.forgetProblem()
    form.leaving(from.name, to.name)
    name.value = to.name
  }

  /** Goes to the next step, or finishes the form on the last one. */
  const forward = useAction(async () => {
    // If choosing an option calls `next()` directly, the choice first has to reach its field.
    await nextTick()
    await advance(form.steps()[index.value]!)
  })

  async function advance(from: Step<Name>) {
    const following = () => form.steps()[index.value + 1]?.name
    if (!last.value) form.leaving(from.name, following()!)
    if (!form.isValid(from, true) || (await from.passes?.()) === false) return
    // `following` is called again, because `passes` may have added or removed steps.
    if (!last.value) return void (name.value = following())

    const wanting = form.steps().find((step) => !form.isValid(step, false))
    if (!wanting) return void (await form.finish())
    name.value = wanting.name
    await nextTick()
    form.isValid(wanting, true)
  }

  return { index, last, back, jump, forward }
}
