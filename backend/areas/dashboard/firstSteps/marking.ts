import { hasRole, refuse } from '@/records'
import { hasDoneStep } from '@/records/dashboard'
import type { Context } from '@backend/engine'

/** More steps than there are, but too few to fill the disk. */
const mostSteps = 50

/** Marks one of a professional's first steps as done, which makes the button for them pulse. */
export function completeStep({ store }: Context, professionalId: string, name: string): void {
  const professional = store.Professionals.get(professionalId)!
  if (hasDoneStep(professional, name)) return
  const others = (professional.demoSteps?.verticalSteps ?? []).filter((step) => step.name !== name)
  if (others.length >= mostSteps) refuse('invalid-argument')
  store.Professionals.update(professionalId, {
    'demoSteps.verticalSteps': [...others, { name, completed: true }],
    'demoSteps.animationSteps': 1,
  })
}

/** Call this in a method that creates what a first step asks for. Collaborators have no first steps. */
export function markStep(context: Context, name: string): void {
  if (hasRole(context.user, 'professional')) completeStep(context, context.professional!._id, name)
}
