/*
 * Checks how days of a nutrition plan are placed, moved, hidden and recorded, through the same
 * calls that the pages of coach and client make. Every test starts a backend of its own, in which
 * one client holds two plans, and reads the outcome through either page or directly from the
 * service's records. The recurring rule is that a coach's change reaches the days to come, while
 * what the client has recorded, or is just filling in, is kept. Clock moves decide which days
 * count as past.
 */
import { afterEach, beforeEach, expect, test } from 'vitest'
import { freshPlan, mealResults, newMeal, type MailedPlan } from '@/records/nutrition'
import { dayIn } from '@/records/planning'
import { dayMs } from '@backend/engine'
import { addClientOf, addStaff, startTestBackend, type TestPage } from '@backend/testing'
import { refused } from '@backend/testing/refused'
import { beginAt } from '@backend/testing/today'
import { givePlan } from '../clientPlans/giving'
import { platformEntry } from '../foods/platform'

let backend: Awaited<ReturnType<typeof startTestBackend>>
let coach: TestPage, eva: TestPage
let today: Date

// Just after midnight a day of 25 hours would not be over a day later.
beginAt(new Date('2041-05-06T12:00Z'))

/**
 * The language sets how the food is named in the stored plan, so two plans can hold the same food
 * under different names.
 */
const mealsIn = (language: string) => [
  { ...newMeal(1, 'Brunch'), option: [{ foodInTheMeal: [platformEntry('egg', 60, language)], recipes: [] }] },
]
const meals = mealsIn('en')
const result = {
  meals: mealResults(meals, () => true),
  extraFood: [],
  water: 3,
  comment: '',
  showMacros: true,
}

// Both clients belong to `coach`, and `rival` has none. Only `eva` gets plans, so `luis` stands
// for a client without a copy. The plans' names equal their ids, which is why a day's title can be
// compared with 'week'.
beforeEach(async () => {
  backend = await startTestBackend((context) => {
    today = context.now
    for (const _id of ['coach', 'rival']) addStaff(context, _id)
    for (const name of ['eva', 'luis']) addClientOf(context, 'coach', name)
    for (const _id of ['week', 'secret']) givePlan(context, 'eva', { ...freshPlan(1), _id, name: _id, meals })
  })
  ;[coach, eva] = [await backend.open('coach'), await backend.open('eva')]
})
afterEach(() => backend.stop())

/**
 * Places a day as the coach and finds its id by client, plan, exact time and `more`. An offset of
 * -1 is yesterday by the clock at the test's start, also after the clock was moved.
 */
async function place(offset: number, more = {}): Promise<string> {
  const day = {
    clientId: 'eva',
    nutritionPlanId: 'week',
    date: new Date(today.getTime() + offset * dayMs),
    ...more,
  }
  // Visibility is sent as true for hidden plans too, so the test of a hidden plan also shows that
  // this flag alone doesn't open a day to the client.
  await coach.call('addEventNutritionToClient', {
    ...day,
    type: 'nutritionPlan',
    title: '',
    userVisibility: true,
  })
  return backend.service.records.CalEventsNutrition.findOne(day)!._id
}

test('a series is one entry, and goes as a whole but for what was recorded or is past', async () => {
  const series = { repeatNutrition: 'mondays', daysRepeat: 'L hasta 29/03/2030' }
  const [missed, first, single] = [await place(-7, series), await place(0, series), await place(1)]
  // These two days keep the series on the list once its day of today is recorded.
  for (const offset of [7, 14]) await place(offset, series)
  await eva.call('setNutritionDayResult', first, result)
  expect(await coach.call('getScheduledClientPlans', 'eva')).toMatchObject([{ _id: single }, series])

  // Today's day survives because it was recorded, last week's because it is past, though nobody
  // recorded it. Those in 7 and 14 days go.
  await coach.call('removeRepeatEventNutritionToClient', 'mondays', 'eva')
  expect(await coach.call('getScheduledClientPlans', 'eva')).toMatchObject([{ _id: single }])
  expect(await coach.call('calEventNutri.getById', missed)).toMatchObject({ completed: false })
  // Two days on, the single day placed for tomorrow is past as well, so nothing is scheduled any
  // more.
  await backend.moveClock({ days: 2 })
  expect(await coach.call('getScheduledClientPlans', 'eva')).toEqual([])
  expect(await coach.call('calEventNutri.getById', first)).toMatchObject({ completed: true, result })
})

test('only a plan that the client has can be placed, and only he records its days', async () => {
  await refused(place(0, { clientId: 'luis' }), 'client-plan-gone')
  const day = await place(0)
  // Neither the client's own coach nor another client of that coach may record the day.
  for (const other of [coach, await backend.open('luis')])
    await expect(other.call('setNutritionDayResult', day, result)).rejects.toThrow()
})

test('the coach reads a recorded day with the foods named as in the plan, and the client in the client’s language', async () => {
  await backend.service.run((context) =>
    givePlan(context, 'eva', { ...freshPlan(1), _id: 'semana', name: 'Semana', meals: mealsIn('es') }),
  )
  const day = await place(0, { nutritionPlanId: 'semana' })
  // The result is sent with the English meals although the plan is in Spanish. The name that the
  // coach reads must therefore come from the plan, not from what was sent.
  await eva.call('setNutritionDayResult', day, result)
  const named = (name: string) => ({ result: { meals: [{ meal: { foods: [{ name }] } }] } })
  expect(await coach.call('calEventNutri.getById', day)).toMatchObject(named('Huevo'))
  expect(await eva.call('nutritionDayOfClient', day)).toMatchObject(named('Egg'))
})

test('a plan that is not on the calendar is recorded once a day, and only by whom it is shown to', async () => {
  const day = await eva.call('setNutritionTodayResult', 'week', result)
  // The second call of the day answers the same id and replaces the result: water goes from 3 to
  // 5.
  expect(await eva.call('setNutritionTodayResult', 'week', { ...result, water: 5 })).toBe(day)
  expect(await coach.call('calEventNutri.getById', day)).toMatchObject({
    type: 'uncalendarNutrition',
    completed: true,
    result: { water: 5 },
  })
  // A day off the calendar counts for the client's compliance too.
  const { compliance } = backend.service.records.Clients.get('eva')!.subscriptionData
  expect(compliance).toMatchObject({ lastCalEventCompleted: expect.any(Date) })
  await backend.moveClock({ days: 1 })
  // Offset 1 is today by now, since the clock has moved one day. With a day on the calendar, the
  // result goes there and no separate entry is made.
  const placed = await place(1)
  expect(await eva.call('setNutritionTodayResult', 'week', result)).toBe(placed)

  // Given as hidden from the start, so there was never a page that the client could have been
  // filling in. A hidden plan and one the client doesn't have are refused alike.
  await backend.service.run((context) =>
    givePlan(context, 'eva', { ...freshPlan(1), _id: 'draft', name: 'draft', meals }, false),
  )
  await refused(eva.call('setNutritionTodayResult', 'draft', result), 'client-plan-gone')
  await refused(
    (await backend.open('luis')).call('setNutritionTodayResult', 'week', result),
    'client-plan-gone',
  )
})

test('a day that is being filled in can be recorded when nutrition is hidden from all clients meanwhile', async () => {
  // Has to be placed before nutrition is switched off, as the test is about a page that is already
  // open.
  const day = await place(0)
  const appFooter = { footerConfiguration: [], removeFeaturesConfiguration: ['nutrition' as const] }
  await backend.service.run(({ store }) =>
    store.Professionals.update('coach', { 'preferences.appFooter': appFooter }),
  )
  expect(await eva.call('nutritionPlansOfClient')).toEqual([])
  await eva.call('setNutritionDayResult', day, result)
  expect(await coach.call('calEventNutri.getById', day)).toMatchObject({ completed: true, result })
})

test('a day by a plan off the calendar can be recorded when that is hidden or taken away meanwhile, and one that is done stays', async () => {
  // Hiding stores an entry for today that is marked as removed. The result sent next finds that
  // entry, which is why it is accepted although the plan is no longer shown.
  await coach.call('updateNutPlanVisibility', 'eva', 'secret', false)
  await eva.call('setNutritionTodayResult', 'secret', result)
  await coach.call('removeNutritionPlanToClient', 'eva', 'week')
  const id = await eva.call('setNutritionTodayResult', 'week', result)
  // The plan is gone by now, so this correction rests on the recorded entry alone. Its title was
  // kept when the plan was taken away.
  expect(await eva.call('setNutritionTodayResult', 'week', { ...result, water: 5 })).toBe(id)
  const recorded = await coach.call('calEventNutri.getById', id)
  expect(recorded).toMatchObject({ title: 'week', completed: true, result: { water: 5 } })
  const later = { ...recorded, date: new Date(today.getTime() + dayMs) }
  // A recorded day can't be moved to tomorrow: it tells what was eaten on its own date.
  await refused(coach.call('updateEventNutriToClient', later, id), 'task-done')
})

test('a day that is finished after midnight is recorded as the day on its page', async () => {
  const [began, next] = [dayIn('UTC', today), dayIn('UTC', new Date(today.getTime() + dayMs))]
  await backend.moveClock({ days: 1 })
  // `began` names the day on which the page was opened. The clock already stands on the next day,
  // which must stay without an entry.
  const id = await eva.call('setNutritionTodayResult', 'week', result, began)
  expect(await eva.call('nutritionDayByPlan', 'week', began)).toMatchObject({ _id: id, completed: true })
  expect(await eva.call('nutritionDayByPlan', 'week', next)).toBeNull()
  expect(dayIn('UTC', backend.service.records.CalEventsNutrition.get(id)!.date)).toBe(began)
})

test('a day that is over is hidden and called as its plan is by now, once it is moved or copied ahead', async () => {
  const past = await place(-1)
  // Neither hiding nor renaming touches the past day itself, as both change only days to come. Its
  // old title and visibility would come along if moving or copying took them from the entry.
  await coach.call('updateNutPlanVisibility', 'eva', 'week', false)
  await coach.call(
    'updateNutritionPlanToClient',
    { ...freshPlan(1), _id: 'week', name: 'Race', meals },
    'eva',
  )
  const ahead = new Date(today.getTime() + dayMs)
  await coach.call('duplicateCalEventByDate', past, ahead, true)
  await coach.call('updateEventNutriToClient', { date: new Date(+ahead + dayMs) } as never, past)
  // One of the two is the copy for tomorrow, the other the past day itself, moved to the day
  // after. The entry that hiding has stored for today lies before `ahead` and isn't counted.
  const days = backend.service.records.CalEventsNutrition.find({ date: { $gte: ahead } })
  expect(days.map(({ title, userVisibility }) => [title, userVisibility])).toEqual(
    Array(2).fill(['Race', false]),
  )

  const old = await place(-1, { nutritionPlanId: 'secret' })
  await coach.call('removeNutritionPlanToClient', 'eva', 'secret')
  // With the client's copy gone there is no plan to take name and visibility from, so the old day
  // can't be copied ahead.
  await refused(coach.call('duplicateCalEventByDate', old, ahead, true), 'client-plan-gone')
})

test('a day holds a plan once, also after another day is moved or copied there', async () => {
  const [one, other] = [await place(0), await place(1)]
  const { CalEventsNutrition } = backend.service.records
  const tomorrow = CalEventsNutrition.get(other)!.date
  const left = () => CalEventsNutrition.find({ clientId: 'eva', removed: false }).map(({ _id }) => _id)
  // Tomorrow already holds the plan, so the copy adds nothing.
  await coach.call('duplicateCalEventByDate', one, tomorrow, true)
  expect(left()).toEqual([one, other])
  // Moving differs from copying: the moved day gives way to the one that is already there, and
  // today is left empty.
  await coach.call('updateEventNutriToClient', { date: tomorrow } as never, one)
  expect(left()).toEqual([other])
})

test('nothing of a hidden plan reaches the client, nor can he record its days', async () => {
  await coach.call('updateNutPlanVisibility', 'eva', 'secret', false)
  const day = await place(0, { nutritionPlanId: 'secret' })
  // Subscribes to several publications that could carry the client's record, as the page merges
  // what they send.
  await eva.subscribe('professionalProfile')
  await eva.subscribe('clientByUserId', 'eva')
  await eva.subscribe('clientProfileByID', 'eva')
  await eva.subscribe('clientProfileByUserIdBasic', 'eva')
  // Proves that the record has arrived; without this, the missing `nutrition` below would say
  // nothing.
  expect(eva.records.Clients.get('eva')).toHaveProperty('personalData')
  expect(eva.records.Clients.get('eva')).not.toHaveProperty('nutrition')
  expect(await eva.call('nutritionPlansOfClient')).toMatchObject([{ _id: 'week' }])
  expect(await eva.call('nutritionDayOfClient', day)).toBeNull()
  await expect(eva.call('setNutritionDayResult', day, result)).rejects.toThrow()
})

test('what was recorded stays with its client when the plan is hidden or taken away, and can be corrected', async () => {
  const day = await place(0)
  await eva.call('setNutritionDayResult', day, result)
  await coach.call('updateNutPlanVisibility', 'eva', 'week', false)
  await eva.subscribe('nutritionEventsOfClient', 'eva')
  expect(eva.records.CalEventsNutrition.get(day)).toMatchObject({ completed: true })

  await coach.call('removeNutritionPlanToClient', 'eva', 'week')
  // Sending a result again corrects the recorded day, even with the plan gone from the client.
  await eva.call('setNutritionDayResult', day, { ...result, comment: 'Late' })
  const corrected = { completed: true, result: { ...result, comment: 'Late' } }
  expect(await eva.call('nutritionDayOfClient', day)).toMatchObject(corrected)
  expect(await coach.call('calEventNutri.getById', day)).toMatchObject(corrected)
})

// The changes are functions because the table is built before `beforeEach` has opened the coach's
// page.
test.each([
  [
    'the day is deleted',
    (day: string) => coach.call('removeEventNutritionToClient', { _calEventNutrition: { _id: day } }),
  ],
  ['its plan is hidden', () => coach.call('updateNutPlanVisibility', 'eva', 'week', false)],
  ['its plan is taken away', () => coach.call('removeNutritionPlanToClient', 'eva', 'week')],
])('a day that is being filled in can be recorded when %s meanwhile', async (_, change) => {
  const day = await place(0)
  await backend.moveClock({ minutes: 5 })
  await change(day)
  // The day is closed to reading after each of the changes, yet the result is still accepted.
  // Recording also brings back a day that was marked as removed, hence `removed: false`.
  expect(await eva.call('nutritionDayOfClient', day)).toBeNull()
  await eva.call('setNutritionDayResult', day, result)
  expect(await eva.call('nutritionDayOfClient', day)).toMatchObject({
    completed: true,
    removed: false,
    result,
  })
})

test('a day that the client has forgotten can be recorded after its plan was hidden', async () => {
  const day = await place(-1)
  await coach.call('updateNutPlanVisibility', 'eva', 'week', false)
  // Hiding changes only days from today on, so yesterday's still comes with its plan and meals
  // until it is recorded.
  expect(await eva.call('nutritionDayOfClient', day)).toMatchObject({ plan: { _id: 'week', meals } })
  await eva.call('setNutritionDayResult', day, result)
  // What the coach makes of a hidden plan from now on stays hidden.
  expect((await eva.call('nutritionDayOfClient', day))!.plan).toBeUndefined()
})

test('a day that was recorded before its plan was placed there is that day, and not asked for again', async () => {
  const recorded = await eva.call('setNutritionTodayResult', 'week', result)
  // No second entry is made: the one recorded off the calendar becomes the planned day and keeps
  // its result.
  expect(await place(0)).toBe(recorded)
  expect(backend.service.records.CalEventsNutrition.find({ clientId: 'eva' })).toMatchObject([
    { type: 'nutritionPlan', completed: true, result },
  ])
})

test('what was eaten on a day that is moved meanwhile stays there, and the plan is still to come', async () => {
  const [planned, began] = [await place(0), dayIn('UTC', today)]
  const date = new Date(today.getTime() + 2 * dayMs)
  await coach.call('updateEventNutriToClient', { date } as never, planned)
  // The planned day has moved two days ahead, so the result gets an entry of its own on the day it
  // `began`. Sending it again with the same two values finds that entry instead of adding another.
  const eaten = await eva.call('setNutritionDayResult', planned, result, began)
  expect(await eva.call('setNutritionDayResult', planned, { ...result, water: 5 }, began)).toBe(eaten)
  const { CalEventsNutrition } = backend.service.records
  const recorded = CalEventsNutrition.get(eaten)!
  expect(recorded).toMatchObject({ type: 'nutritionPlan', completed: true, result: { water: 5 } })
  expect(dayIn('UTC', recorded.date)).toBe(began)
  expect(CalEventsNutrition.get(planned)).toMatchObject({ date, completed: false })
})

test('plans and lists are mailed to one’s own client, whatever address is named', async () => {
  const plan: MailedPlan = {
    ...{ date: '04/03/2030', planName: 'Week', clientName: 'Eva' },
    global: { kcal: '150.00', carbs: 1, proteins: 0, fats: 0 },
    meals: [{ name: 'Lunch', foods: [{ name: 'Bread', kcal: 150.4, measure: 'slice', quantity: '60' }] }],
  }
  const list = { summary: [], foods: [{ name: 'Oil', quantity: 209.99 }] }
  await coach.call('sendEmailNutritionPlan', 'eva@x.test', plan, 'oz')
  // The client names a foreign address, but the list goes to her own. A coach who does so is
  // refused, and so is a coach who names the right address of somebody else's client.
  await eva.call('sendEmailShoppingList', list, 'other@x.test', '7 days', 'eva')
  await refused(coach.call('sendEmailNutritionPlan', 'other@x.test', plan, 'g'), 'not-allowed')
  await refused(
    (await backend.open('rival')).call('sendEmailNutritionPlan', 'eva@x.test', plan, 'g'),
    'not-allowed',
  )
  // Exactly two mails: the refused calls have left none. Amounts are rounded to whole numbers,
  // 150.4 kcal to 150 and 209.99 g to 210.
  expect(backend.service.hidden.Mails.all()).toMatchObject([
    { to: 'eva@x.test', text: expect.stringContaining('Bread: slice (60 g), 150 kcal') },
    { to: 'eva@x.test', text: expect.stringContaining('Oil: 210 g') },
  ])
})
