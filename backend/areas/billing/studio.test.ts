/*
 * Plays through one year of a shop's business against a test backend and checks that reports on
 * past months don't change afterwards. In the middle of each month the clock stops for that
 * month's event, if it has one, and on the first day of the next month the reports are taken and
 * kept. Once December has been reported, all twelve months are asked for again and compared with
 * the kept answers. The order matters, because later events build on earlier ones: a plan bought
 * in January is changed in June. At the end, the team's pay in four of the months is compared with
 * written-out rows, so that reports which are stable but wrong fail too.
 */
import { expect, onTestFinished, test } from 'vitest'
import { evolutionSeries } from '@/records/business'
import type { CalendarEvent } from '@/records/planning'
import { referralActivated, referralCame } from '@backend/areas/campaigns/referrals/following'
import { addStaff } from '@backend/testing'
import { openShop } from '@backend/testing/shop'
import { beginAt } from '@backend/testing/today'

const year = 2042
// Runs when the module loads, so the clock already stands at noon UTC on 1 January when the test
// opens the shop.
beginAt(new Date(`${year}-01-01T12:00Z`))

test('in a year of comings, changes and leavings every report of a past month goes on saying what it said', async () => {
  const { backend, ann, stripeAccount, planId, buy, clientOf } = await openShop()
  // Registered before anything can fail, so the backend is stopped even when an expectation throws
  // halfway through the year.
  onTestFinished(() => backend.stop())
  // Both are fetched before they have bought anything. They serve for the ids, which stay the
  // same; what changes during the year is read again with `clientOf`.
  const [eva, tom] = [clientOf('eva'), clientOf('tom')]
  const terms = { colabPrice: '10', numTask: '8', numNutriPlan: '1' }
  // Only Gold has a `colabFirstPrice`. That is why eva's first month brings 25 and her later ones
  // 10, while tom on Silver brings 10 from the start. The team report is later asked for with an
  // empty `configInform`, so the pay expected at the end rests on what is saved here.
  await ann.call('updateConfigInform', {
    configInform: { [planId('Gold')]: { ...terms, colabFirstPrice: '25' }, [planId('Silver')]: terms },
  })
  const assign = (_collaborator: string, client: string) =>
    ann.call('assignClientToCollaborator', { _collaborator, _clients: [client], _profId: 'ann' })

  // The keys are months counted from 1, and the loop below looks them up by number, so the order
  // in which they are written has no effect. May and December have no entry and pass without an
  // event.
  const eventsOf: Record<number, () => Promise<unknown>> = {
    async 1() {
      await buy('eva', 'Gold')
      await buy('tom', 'Silver')
      // Only tom needs this call: the rows expected for January show eva with col as well.
      await assign('col', tom._id)
    },
    async 2() {
      await ann.call('referalCampaigns.configuration.save', {
        active: true,
        comission: { rewardActive: true, referalReward: 50 },
        notification: { notificationActive: false, enableChat: false, enableEmail: false },
      })
      // Needs the campaign saved just above: without it `findOne` has nothing to give, and reading
      // `_id` throws. The referral of ida by eva is recorded first and activated afterwards,
      // within the same run.
      await backend.service.run((context) => {
        const campaignId = context.store.ReferalCampaigns.findOne({ team: 'ann' })!._id
        referralCame(context, { team: 'ann', campaignId, embassadorId: eva._id }, clientOf('ida')._id)
        referralActivated(context, clientOf('ida')._id)
      })
    },
    async 4() {
      // dan has to be on the team before col is deleted, because col's clients are handed over to
      // him in the next call. The reports up to March must go on naming col.
      await backend.service.run((context) => addStaff(context, 'dan', { leader: 'ann' }))
      await ann.call('professional.deleteCollaboratorV2', {
        _collaboratorIdToDelete: 'col',
        _collaboratorIdToAssign: 'dan',
      })
    },
    async 6() {
      // Read only now, because the subscription came with January's purchase and `eva` was fetched
      // before it.
      const id = clientOf('eva').subscriptionData.stripeSubscription!
      await ann.call('stripeChangeToOtherSub', eva._id, id, planId('Silver'))
    },
    async 7() {
      // In July an invoice from May is credited in full. May's reports were taken on 1 June, so
      // this shows whether a later refund changes a month that has already been reported.
      const range = { startDate: new Date(`${year}-05-01`), endDate: new Date(`${year}-05-31`) }
      const { data } = await ann.call('stripeInvoicesListWithOptionalDateFilters', range)
      await ann.call('createCreditNote', { invoiceId: data[0]!.id, stripeAccount, amount: data[0]!.total })
    },
    async 3() {
      // Puts the task straight into the store, dated with the service's own time, so it falls in
      // the month being played.
      await backend.service.run(({ store, newId, now: date }) => {
        const task = { clientId: tom._id, date, removed: false, completed: false }
        store.CalEvents.insert({ _id: newId(), ...task, type: 'bodyStats' } as CalendarEvent)
      })
    },
    // From here on the shop has another currency, while the months before August must keep the
    // figures and currencies they were reported with.
    8: () => ann.call('saveCurrencyType', { selectedCurrency: 'gbp' }),
    9: () => ann.call('archiveClient', { clientId: clientOf('max')._id }),
    // max was archived in September and must still exist for November's `removeClient`. tom is
    // removed for good here, so he is missing from December's pay but must stay in the reports of
    // the months he was there.
    async 10() {
      await ann.call('removeArchiveClient', { clientId: clientOf('max')._id })
      await ann.call('removeClient', { clientId: tom._id })
    },
    11: () => ann.call('removeClient', { clientId: clientOf('max')._id }),
  }

  // Takes `month` counted from 1 and gathers all the reports on it into one object, which
  // `toEqual` can compare as a whole.
  async function reportsOf(month: number) {
    // `Date.UTC` counts months from 0, and day 0 means the last day of the month before. So month
    // 2 gives 1 February to 28 February 2042, both at midnight UTC.
    const range = {
      startDate: new Date(Date.UTC(year, month - 1, 1)),
      endDate: new Date(Date.UTC(year, month, 0)),
    }
    // Runs from noon on the last day of the previous month to noon on the last day of this one:
    // for month 1, from 31 December 2041 to 31 January 2042. Each period thus begins at the moment
    // the one before it ends.
    const period = {
      from: new Date(Date.UTC(year, month - 1, 0, 12)),
      to: new Date(Date.UTC(year, month, 0, 12)),
    }
    const { currencies } = await ann.call('getFinanceIndicators', period)
    // Sorted, because `toEqual` compares lists by position, and the same currencies in another
    // order would otherwise count as a change. `toSorted` leaves the answer itself as it was.
    const inEach = currencies.toSorted().map(async (currency) => {
      const asked = { ...period, currency }
      // The list of currencies is dropped from the headlines. It is still compared, since every
      // entry carries its own `currency`.
      const { currencies: _, ...headlines } = await ann.call('getFinanceIndicators', asked)
      return { currency, headlines, balance: await ann.call('getFinanceQuelvoBalance', asked) }
    })
    const clients = evolutionSeries.map((type) => ann.call('countEvolutionOfClients', { ...period, type }))
    return {
      sales: await Promise.all(inEach),
      clients: await Promise.all(clients),
      billing: await ann.call('downloadInfoBilling', range),
      team: await ann.call('downloadInfoColl', { ...range, configInform: {} }),
    }
  }

  // The first answers, with January at index 0. They are what each month is held to later.
  const then: Awaited<ReturnType<typeof reportsOf>>[] = []
  // For month 1 the clock goes to 15 January at noon, the event happens, the clock goes on to 1
  // February at 07:00, and only then are January's reports taken, when the month is complete. For
  // month 12, `Date.UTC` carries over into the next year, so the reports are taken on 1 January
  // 2043.
  for (let month = 1; month <= 12; month++) {
    await backend.moveClock(new Date(Date.UTC(year, month - 1, 15, 12)))
    await eventsOf[month]?.()
    await backend.moveClock(new Date(Date.UTC(year, month, 1, 7)))
    then.push(await reportsOf(month))
  }
  // By now the whole year has happened, so every month is asked for again with all later events in
  // the data. Index 0 stands for month 1, hence `place + 1`.
  for (const [place, reports] of then.entries()) expect(await reportsOf(place + 1)).toEqual(reports)

  // Turns each row into one line, in the order of the report. The keys are the report's column
  // titles in English and must match them to the letter, including the curved apostrophe.
  const payOf = (month: number) =>
    then[month - 1]!.team.map((row) =>
      [row['Team member'], row.Client, row.Plan, row['Team member’s pay']].join(', '),
    )
  // January has eva's first price of 25, and March the usual 10. In May dan stands where col
  // stood, after April's handover. In December eva is on Silver since June, and tom's row is gone
  // since October.
  expect([1, 3, 5, 12].map(payOf)).toEqual([
    ['col Smith, eva Ro, Gold, 25', 'col Smith, tom Ro, Silver, 10'],
    ['col Smith, eva Ro, Gold, 10', 'col Smith, tom Ro, Silver, 10'],
    ['dan Smith, eva Ro, Gold, 10', 'dan Smith, tom Ro, Silver, 10'],
    ['dan Smith, eva Ro, Silver, 10'],
  ])
})
