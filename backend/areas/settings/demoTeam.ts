/*
 * Fills the demo with the team's past: invitations, recent visits and the coach's choice of menu.
 * Invitations are written straight into the store, while visits and menu go through the backend's
 * own methods, called as the person concerned.
 */
import type { Demo } from '@backend/demo'

/** The history of the coach's team, open invitations, and the menu that she has chosen for her clients. */
export function fillTeamLife(demo: Demo): void {
  const { store, newId, day, rootUrl } = demo
  const { coach, trainer, nutritionist } = demo.teams
  const invite = (
    person: { name: string; surname: string; email: string },
    createdAt: Date,
    enrolledAt?: Date,
  ) => {
    // The id is made beforehand because the invitation's address contains it.
    const _id = newId()
    store.Guests.insert({
      _id,
      type: 'collaborator',
      professionalId: coach._id,
      name: person.name.toUpperCase(),
      surname: person.surname.toUpperCase(),
      email: person.email,
      createdAt,
      ...(enrolledAt && { enrolledAt }),
      url: `${rootUrl}/invitacion/${_id}`,
    })
  }
  invite(trainer.personalData, day(-403), trainer.createdAt)
  invite(nutritionist.personalData, day(-401), nutritionist.createdAt)
  // Without a date of enrolment, this invitation remains open.
  invite({ name: 'Irene', surname: 'Salas', email: 'irene.salas@demo.test' }, day(-2))

  for (const [{ userId }, daysAgo] of [
    [trainer, 1],
    [nutritionist, 3],
  ] as const) {
    // Each member registers the visit himself, on a day in the past.
    demo
      .as({ userId }, day(-daysAgo))
      .call('registerActivityInApp', userId, '', '', 'Europe/Madrid', 60, {}, '')
  }
  demo.as(coach).call('saveAppFooterConfiguration', { _preferences: ['nutrition', 'bookings', 'evolution'] })
}
