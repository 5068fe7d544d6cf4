/*
 * Lets a team leader mark first steps as done by name, and resets the animation counter that
 * marking sets.
 */
import { teamLeader } from '@backend/access'
import { is, method } from '@backend/engine'
import { markStep } from './marking'

export const firstSteps = {
  updateVerticalSteps: method({ who: teamLeader, args: [is.text(50)], run: markStep }),

  closeAnimationSteps: method({
    who: teamLeader,
    args: [],
    run: ({ store, team }) => store.Professionals.update(team, { 'demoSteps.animationSteps': 0 }),
  }),
}
