/*
 * Keeps the state behind the activity log: the period, the filter and how many entries to load
 * feed a subscription, and its entries are grouped into days. `seeMore` raises the limit by a
 * step, which changes the arguments of the subscription, while a new period sets the limit back.
 */
import { computed, reactive, ref, shallowRef, watch } from 'vue'
import { maySeeTeamCalendars, teamOf } from '@/records'
import { dayIn } from '@/records/planning'
import { may } from '@/shell/account/preferences'
import { collaborators } from '@/shell/account/team'
import { defaultingTo } from '@/shell/kit'
import { caller, useSubscription } from '@/shell/live'
import { clockAt, getTimeZone } from '@/shell/words/dates'
import { listedDays } from '../days'
import { activitySelector, type ActivityChoices, type Asker } from './selector'

const step = 50

const daysAgo = (days: number) => clockAt().subtract(days, 'day').format('YYYY-MM-DD')

const asker = (): Asker => ({
  own: caller().professional?._id ?? '',
  leader: teamOf(caller()) ?? '',
  collaborators: collaborators().map(({ _id }) => _id),
  seesTeam: may(maySeeTeamCalendars),
})

/** The log of a period, the last fortnight unless other days are chosen; the newest day comes first. */
export function useActivity() {
  const today = computed(() => daysAgo(0))
  const period = reactive({ first: defaultingTo(() => daysAgo(14)), last: defaultingTo(() => today.value) })
  const choices = shallowRef<ActivityChoices>()
  const limit = ref(step)
  // Runs at once, so that the limit is already back at 50 when the subscription works out its
  // arguments. Run later, it could let a new period be asked for with the old limit, say 150.
  watch(period, () => (limit.value = step), { flush: 'sync' })

  const list = useSubscription(() => [
    'professionalActivityHistory',
    {
      _limit: limit.value,
      _filter: choices.value && activitySelector(choices.value, asker()),
      _sinceDate: period.first,
      _untilDate: period.last,
    },
  ])
  const entries = computed(() => list.page('ActivityHistory'))
  const hasMore = computed(() => list.count('profActivityHistoryAllCount') > entries.value.length)
  const days = computed(() => {
    // Days before the oldest loaded entry are left out, since they would look as if nothing had happened.
    const oldestLoaded = hasMore.value && entries.value.at(-1)
    // Relies on the entries coming newest first. If the period begins on 1 March but the last
    // loaded entry is from 10 March, the list begins on 10 March.
    const first = oldestLoaded ? dayIn(getTimeZone(), oldestLoaded.createdAt) : period.first
    // The days come back in ascending order. Reversing them leaves the entries within each day in
    // their own order.
    return listedDays(
      getTimeZone(),
      { ...period, first },
      entries.value,
      ({ createdAt }) => createdAt,
    ).reverse()
  })

  return { today, period, choices, list, entries, days, hasMore, seeMore: () => (limit.value += step) }
}
