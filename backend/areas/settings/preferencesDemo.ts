/*
 * Gives the demo's coach his settings by making the settings calls in his name, as of 200 days
 * before the demo's day.
 */
import type { Demo } from '@backend/demo'

/** The settings of the demo's coach. */
export function fillPreferences({ as, day, newId, teams }: Demo): void {
  const coach = as(teams.coach, day(-200))
  // Only cancelling is limited, to 120 minutes, so the minutes for scheduling may be null.
  coach.call('bookingPreferences', {
    since: 'day',
    limitTimeSchedule: false,
    limitTimeCancel: true,
    minutesLimitSchedule: null,
    minutesLimitCancel: 120,
    seeLimitForBook: true,
    seeSessionAttendees: true,
    startSessionNotify: true,
    bookSessionNotify: true,
    cancelSessionNotify: true,
  })
  coach.call('printConfig', true, true)
  // The single false is validateContent; collaborators get all the other rights.
  coach.call('saveColabConfig', true, 'all_content', true, true, true, false, true, true, true, true)
  coach.call('updateAlternativeEmailPT', 'hola@estudionorte.test')
  coach.call('newCustomMetricForProfessionalAndUpdateClients', {
    id: newId(),
    name: 'Grasa corporal',
    unit: '%',
    date: coach.now,
    personal: false,
    instructions: 'En la báscula del estudio, por la mañana y en ayunas.',
  })
}
