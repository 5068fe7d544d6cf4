import { defineConfig } from 'vitest/config'
import { longestFirst } from '../scripts/longestFirst.ts'

export default defineConfig({
  resolve: { tsconfigPaths: true },
  test: {
    include: ['walks/**/*.test.ts'],
    sequence: { sequencer: longestFirst('everyPage/everyPage', 'oneLife') },
    globalSetup: 'walks/demoOnce.ts',
    // For a slow machine. What never comes is told much sooner, by whatever waits for it.
    testTimeout: 240_000,
    hookTimeout: 240_000,
    expect: { poll: { timeout: 20_000 } },
    // Each file runs a backend and a browser of its own, so that they can share the code that they load.
    isolate: false,
    maxWorkers: 4,
    // Windows in which pages are looked at side by side.
    maxConcurrency: 3,
  },
})
