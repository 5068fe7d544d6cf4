import { stepsOf } from '@/records/dashboard'
import type { Demo } from '@backend/demo'
import { completeStep } from './firstSteps/marking'
import { reportTask } from './recentActivity/entries'

/** Has to run last, since it lists what the clients have done in the other areas. */
export function fillDashboard(demo: Demo): void {
  const { store, day, now } = demo
  const done = { completed: true, removed: false, date: { $gte: day(-14), $lt: now } }
  store.CalEvents.find(done).forEach((task, turn) => {
    // People train between the morning and the evening, not all at noon.
    const minutes = task.type === 'liveSession' ? 60 : ((turn * 137) % 780) - 270
    const then = Math.min(task.date.getTime() + minutes * 60_000, now.getTime() - 60_000)
    reportTask({ ...demo, now: new Date(then) }, task)
  })

  // A professional with clients has used the application for months, so his first steps are done.
  for (const leader of store.Professionals.find({ 'subscriptionData.teamProfessional': null })) {
    if (store.Clients.count({ 'subscriptionData.professionalId': leader._id }) === 0) continue
    for (const { id } of stepsOf(leader)) completeStep(demo, leader._id, id)
    demo.as(leader).call('closeAnimationSteps')
  }
}
