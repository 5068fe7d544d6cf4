/*
 * Checks the two pure functions behind the lists: grouping items into days, and building the
 * filter of the activity log. Both are driven by tables, where a row holds the input and the exact
 * result expected.
 */
import { describe, expect, test } from 'vitest'
import { activitySelector, noActivityChoices, type ActivityChoices, type Asker } from './activity/selector'
import { listedDays } from './days'

describe('the days of a list', () => {
  // Both moments lie a minute from midnight, on either side of Madrid's change to summer time on
  // 31 March 2030. In UTC the second one still falls on 31 March, so grouping by UTC days would
  // fail here.
  const moments = ['2030-03-30T23:59+01:00', '2030-04-01T00:01+02:00'].map((text) => new Date(text))
  const listed = (first: string, last: string) =>
    listedDays('Europe/Madrid', { first, last }, moments, (moment) => moment).map(
      ({ day, items }) => `${day}:${items.length}`,
    )

  // The rows cover an empty day in between, a single day, a period that ends before it begins, and
  // one so long that empty days are dropped.
  test.each([
    ['2030-03-30', '2030-04-01', ['2030-03-30:1', '2030-03-31:0', '2030-04-01:1']],
    ['2030-04-01', '2030-04-01', ['2030-04-01:1']],
    ['2030-04-05', '2030-04-01', []],
    ['1030-01-01', '2030-12-31', ['2030-03-30:1', '2030-04-01:1']],
  ])('from %s to %s', (first, last, days) => expect(listed(first, last)).toEqual(days))
})

describe('the filter of the activity history', () => {
  const leader: Asker = { own: 'coach', leader: 'coach', collaborators: ['ana'], seesTeam: true }
  // Both `granted` and `other` are the collaborator "ana"; they differ only in whether she sees
  // the team's calendars.
  const granted = { ...leader, own: 'ana' }
  const other = { ...granted, seesTeam: false }
  const clients = [{ _id: 'eva', fullName: 'Eva' }]
  const among = (...ids: string[]) => ({ $in: ids })

  // `toEqual` compares arrays by position, so the order of ids counts: collaborators before the
  // leader, and members before clients.
  test.each<[Partial<ActivityChoices>, Asker, object]>([
    [{}, leader, { $or: [{ ownerId: among('ana', 'coach') }, { professionalId: 'coach' }] }],
    [{ clients, members: ['ana'] }, leader, { ownerId: among('ana', 'eva') }],
    [{ clients }, other, { clientId: among('eva') }],
    [
      { members: ['coach'] },
      granted,
      { $or: [{ ownerId: among('coach') }, { collaboratorId: among('ana') }] },
    ],
    [{ profile: 'clients' }, leader, { professionalId: among('ana', 'coach'), clientId: { $exists: true } }],
    [{ profile: 'clients' }, granted, { collaboratorId: among('ana') }],
    [{ profile: 'team' }, granted, { ownerId: among('ana', 'coach') }],
    [{ profile: 'team', teamEdited: true }, leader, {}],
    [
      { venue: 'online', actions: ['book'] },
      other,
      { 'liveSession.sessionType': 'online', type: among('book') },
    ],
  ])('%j', (choices, asker, selector) => {
    expect(activitySelector({ ...noActivityChoices(), ...choices }, asker)).toEqual(selector)
  })
})
