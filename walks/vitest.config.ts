import { defineConfig } from 'vitest/config'
import { longestFirst } from '../scripts/longestFirst.ts'

// The tests expect the hours of this zone. The browser and the backend inherit it, whatever the machine's clock shows.
process.env.TZ = 'UTC'

export default defineConfig({
  resolve: { tsconfigPaths: true },
  test: {
    include: ['walks/**/*.test.ts'],
    sequence: { sequencer: longestFirst('everyPage/everyPage', 'oneLife') },
    globalSetup: 'walks/demoOnce.ts',
    // These are long enough for a slow machine. Most waits inside a test end much sooner and say what was missing.
    testTimeout: 240_000,
    hookTimeout: 240_000,
    expect: { poll: { timeout: 20_000 } },
    // Each file starts its own backend and browser, so the files can share the code that they load.
    isolate: false,
    maxWorkers: 4,
    // The number of `test.concurrent` tests that run at a time in one file, each with windows of its own.
    maxConcurrency: 3,
  },
})
