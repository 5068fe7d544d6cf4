/*
 * Plays random sequences of steps by a trainer and her client against a test backend and checks
 * after each step that what the client has recorded still holds. `expectAlways` draws a name from
 * `steps`, runs that step, moves the clock by a minute and evaluates `rules`. Steps and rules meet
 * in the backend's records and in `diary`, which a step fills once its call has succeeded. One
 * `draw` picks both the steps and their details, so a seed fixes the whole run.
 */
import { test } from 'vitest'
import { weightMetricId as weight } from '@/records'
import { valueIn } from '@/records/evolution'
import { formsOf, taskIdOf } from '@/records/forms'
import { freshPlan, isShownToClient, mealResults, planOf, plansOf } from '@/records/nutrition'
import { dayIn, daysIn, taskDate, zoneOf, type TaskOf, type TaskType } from '@/records/planning'
import { same } from '@/store'
import { dayMs } from '@backend/engine'
import type { TestPage } from '..'
import { drawsFrom, expectAlways, type Draw } from './anySteps'
import { days, eva, shop } from './world'

/** A client eats, measures herself and answers, while her trainer plans, changes and deletes. Each rule holds after each step. */

let draw: Draw
let phone: TestPage
/** What she has recorded, as she has sent it. */
let diary: Map<string, unknown>

const records = () => shop.backend.service.records
const now = () => shop.backend.service.clock.now()
const zone = () => zoneOf(records().Professionals.get('ann'))
const inDays = (count: number) => taskDate(zone(), 'workout', new Date(now().getTime() + count * dayMs))

const standing = () => ({ clientId: eva()._id, removed: false })
const eatingDays = (completed: boolean) => records().CalEventsNutrition.find({ ...standing(), completed })
const tasks = <Type extends TaskType>(type: Type) =>
  records().CalEvents.find({ ...standing(), type }) as TaskOf<Type>[]
/**
 * The rules read this from the first step on, so the list must exist before she has measured
 * anything. A missing one would throw inside a rule, where nothing catches it.
 */
const checks = () => eva().evolution!.checks!

const eaten = () => ({
  meals: mealResults(freshPlan(1).meals, () => true),
  ...{ extraFood: [], water: draw([1, 2, 3]), comment: '', showMacros: true },
})

/**
 * Each kind of stats sets a different value, so several calls for one task have to add up. A day
 * up to nine days back lets a measure arrive after one with a newer date.
 */
const measures = (task?: string) => {
  const stats = draw([{ waist: 90 }, { hips: 100 }, { metrics: { [weight]: draw([70, 71.5]) } }])
  return phone.call('newBodyStats', eva()._id, task, stats, new Date(dayIn(zone(), inDays(-draw([0, 1, 9])))))
}

const place = (type: 'bodyStats' | 'programForm', ahead: number, more = {}) =>
  shop.ann.call('addEventToClient', {
    ...{ type, clientId: eva()._id, title: type, date: inDays(ahead), formId: '', ...more },
  })

/**
 * Steps don't check whether they have something to work with. `draw` gives undefined for an empty
 * list, reading `_id` from that throws, and `expectAlways` counts it as a refusal. Adding or
 * reordering steps or draws changes what each seed plays.
 */
const steps: Record<string, () => Promise<unknown>> = {
  'gets a plan': () =>
    shop.ann.call('addNutritionPlanToClient', draw(records().NutritionPlans.find({})), eva()._id, false),
  'her plan is renamed': () => {
    const plan = { ...draw(plansOf(eva())), name: draw(['Race', 'Rest']) }
    return shop.ann.call('updateNutritionPlanToClient', plan, eva()._id)
  },
  'her plan is hidden or shown': () => {
    const plan = draw(plansOf(eva()))
    return shop.ann.call('updateNutPlanVisibility', eva()._id, plan._id, !isShownToClient(plan))
  },
  'her plan is taken away': () =>
    shop.ann.call('removeNutritionPlanToClient', eva()._id, draw(plansOf(eva()))._id),
  'a day of eating is planned': () =>
    shop.ann.call('addEventNutritionToClient', {
      ...{ clientId: eva()._id, type: 'nutritionPlan', title: '', userVisibility: true },
      ...{ nutritionPlanId: draw(plansOf(eva()))._id, date: inDays(draw([0, 1])) },
    }),
  'a day of eating is moved': () =>
    shop.ann.call('updateEventNutriToClient', { date: inDays(draw([0, 1])) }, draw(eatingDays(false))._id),
  'a day of eating is copied': () =>
    shop.ann.call(
      'duplicateCalEventByDate',
      draw([...eatingDays(true), ...eatingDays(false)])._id,
      inDays(1),
      true,
    ),
  'records a day': async () => {
    const [{ _id }, result] = [draw(eatingDays(false)), eaten()]
    await phone.call('setNutritionDayResult', _id, result)
    diary.set(_id, result)
  },
  'records a day off the calendar': async () => {
    // The call returns the id of the day it has made, which becomes the key in the diary. A
    // refused call throws before anything is noted.
    const result = eaten()
    diary.set(await phone.call('setNutritionTodayResult', draw(plansOf(eva()))._id, result), result)
  },
  'is asked for measures': () => place('bodyStats', 0),
  'measures herself': () => measures(),
  'measures herself as asked': () => measures(draw(tasks('bodyStats'))._id),
  'a check is deleted': () => shop.ann.call('removeCheckForClientByCheck', eva()._id, draw(checks())),
  'is asked questions': () =>
    place('programForm', draw([0, 1, 2]), { formId: draw(records().Forms.find({}))._id }),
  'questions are edited': () => {
    const { _id, name } = draw(records().Forms.find({}))
    return shop.ann.call('updateForm', { _id, name, questions: [{ question: draw(['How?', 'Why?']) }] })
  },
  'questions are taken back': () =>
    shop.ann.call('removeEventToClient', draw(tasks('programForm').filter(({ completed }) => !completed))),
  answers: async () => {
    // This may draw a copy that she has already answered. If the call is accepted, the diary keeps
    // the latest answers.
    const copy = draw(formsOf(eva()))
    const questions = copy.questions.map(({ question }) => ({ question, answer: draw(['Yes', 'No']) }))
    await phone.call('sendCompletedForm', eva()._id, { ...copy, questions })
    diary.set(copy.id, questions)
  },
  'is archived': () => shop.ann.call('archiveClient', { clientId: eva()._id }),
  'comes back': () => shop.ann.call('removeArchiveClient', { clientId: eva()._id }),
  'a day passes': () => days(1),
  'a week passes': () => days(7),
}

const rules: Record<string, () => boolean> = {
  'what she has eaten and answered stays': () =>
    [...diary].every(([id, said]) => {
      // An id belongs to a questionnaire or to an eaten day. One that is found in neither place is
      // compared with undefined and breaks the rule.
      const copy = formsOf(eva()).find((form) => form.id === id)
      return same(said, copy?.questions ?? eatingDays(true).find(({ _id }) => _id === id)?.result)
    }),

  'coming days are called and hidden as her plans are': () =>
    eatingDays(false).every(({ date, nutritionPlanId, title, userVisibility }) => {
      // Days before today may differ from their plan. A coming day whose plan is gone has no name
      // to match its title, so taking away a plan must take such days with it.
      const plan = planOf(eva(), nutritionPlanId)
      const isOver = date < daysIn(zone(), now()).$gte
      return isOver || (plan?.name === title && isShownToClient(plan) === userVisibility)
    }),

  'her weight is the newest': () => {
    // Relies on the list starting with the newest check. If no check has a weight, `current` must
    // be undefined too.
    const newest = checks().find((check) => valueIn(check, weight))
    return eva().evolution!.metrics![0]!.current === (newest && valueIn(newest, weight))
  },

  'a task shows all that was measured for it, and nothing else': () =>
    tasks('bodyStats').every(({ _id, result }) => {
      // With waist in one check and hips in another, the result must have both and no weight. A
      // task without a result counts as having none of the three.
      const parts = checks().filter(({ calEventId }) => calEventId === _id)
      return ['waist', 'hips', weight].every(
        (id) => !!(result && valueIn(result, id)) === parts.some((part) => valueIn(part, id)),
      )
    }),

  'each questionnaire is asked once, on its day': () => {
    const open = formsOf(eva()).filter(({ formCompleted }) => !formCompleted)
    const due = tasks('programForm').filter(({ completed, date }) => !completed && date < inDays(0.5))
    // Two open copies for one task would give a set of 1 against a list of 2 and break the rule.
    // An open copy whose task is removed or not yet due breaks it too.
    const asked = new Set(open.map(taskIdOf))
    return asked.size === open.length && [...asked].every((id) => due.some(({ _id }) => _id === id))
  },
}

/** Each of them once led to a fault. Try some hundred others after a change to what clients record. */
const seeds = [17, 18, 30]

test.each(seeds)('whatever her trainer does, what a client records holds (seed %i)', async (seed) => {
  // The steps read these variables when they run, so they must be set first. A new diary keeps the
  // entries of one seed out of the next.
  draw = drawsFrom(seed)
  diary = new Map()
  phone = await shop.backend.open('eva')
  for (const name of ['Week', 'Sunday']) {
    await shop.ann.call('addNutritionPlanPrivate', { ...freshPlan(1), name })
    await shop.ann.call('addFormQuestions', { name, questions: [{ question: 'How?' }] })
  }
  await expectAlways(draw, 60, steps, () => {}, rules)
})
