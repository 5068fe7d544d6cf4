/*
 * Checks where a metric is shown, running each case once for the tabs and once for the lists,
 * since the two can follow different settings.
 */
import { expect, test } from 'vitest'
import { checkProfessionalMetrics, weightMetricId } from './metrics'

const hidden = { show: false }

// The last two columns are the tab and the list. For the weight, the team's setting decides only
// the tab: hidden there, it stays in the list because the client's own metric has no `show`.
test.each([
  ['a removed metric', { id: 'a', removed: true, personal: true }, [], false, false],
  ['a personal one that is hidden', { id: 'a', personal: true, ...hidden }, [], true, false],
  ['one of the team', { id: 'a', personal: false }, [{ id: 'a' }], true, true],
  ['one that the team hides', { id: 'a', personal: false }, [{ id: 'a', ...hidden }], false, true],
  ['one that the team has removed', { id: 'a', personal: false }, [{ id: 'a', removed: true }], false, false],
  ['one that the team does not know', { id: 'a', personal: false }, [], false, false],
  ['one that comes with the application', { id: 'a', ...hidden }, [{ id: 'a' }], false, false],
  [
    'the weight, hidden by the team',
    { id: weightMetricId },
    [{ id: weightMetricId, ...hidden }],
    false,
    true,
  ],
  ['the weight, shown by the team', { id: weightMetricId, ...hidden }, [{ id: weightMetricId }], true, false],
])('%s', (_, metric, team, asTab, inList) => {
  expect(checkProfessionalMetrics(metric, 'tab', team)).toBe(asTab)
  expect(checkProfessionalMetrics(metric, 'list', team)).toBe(inList)
})
