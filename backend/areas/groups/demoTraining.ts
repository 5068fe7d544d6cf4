/*
 * Lets up to six club members complete the club's workout and gives the runners a program. The
 * groups, the workout publication and the program have to be stored before, since they are looked
 * up without a fallback.
 */
import { membersOf } from '@/records/groups'
import { dayIn, zoneOf } from '@/records/planning'
import { doneWorkout } from '@backend/areas/planning/demo/results'
import { takeUpWorkout } from '@backend/areas/planning/takingUp'
import { changeTask } from '@backend/areas/planning/writing'
import type { Demo } from '@backend/demo'

/** The club has a ranking, in which Eva is still missing; the runners begin a program next Monday. */
export function fillGroupTraining(demo: Demo): void {
  const { store, as, day, now, teams } = demo
  const club = store.CommunityGroups.findOne({ name: 'Club de fuerza' })!
  const post = store.CalEventsCommunity.findOne({ groupId: club._id, type: 'workout' })!
  const others = { ...membersOf(store, club), 'personalData.email': { $ne: 'eva@demo.test' } }

  for (const [turn, client] of store.Clients.find(others, { limit: 6 }).entries()) {
    const task = takeUpWorkout(demo, client, post, day(-1))
    if (task.type !== 'workout') continue
    // Varies the luck without using chance, so it is the same in each run: turns 0, 1 and 2 get
    // 0.11, 0.48 and 0.85.
    const workout = doneWorkout(task.workout, {
      date: task.date,
      luck: ((turn * 37 + 11) % 100) / 100,
      strength: 1,
    })
    // Turns 2 and 5 do not share their result.
    changeTask(demo, task, { workout, completed: true, shareWithGroup: turn % 3 !== 2 })
  }

  // Monday counts as 0 and Sunday as 6: from a Wednesday it is 7 - 2 = 5 days, from a Monday a
  // full week.
  as(teams.coach, day(-2)).call('addProgramToGroup', {
    groupId: store.CommunityGroups.findOne({ name: 'Corredores del Norte' })!._id,
    programId: store.Programs.findOne({ name: 'Tus primeros 10 km' })!._id,
    startDate: dayIn(zoneOf(teams.coach), day(7 - ((now.getDay() + 6) % 7))),
  })
}
