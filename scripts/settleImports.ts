import { afterAll, vi } from 'vitest'

// The kit imports its larger parts dynamically. They must have arrived before the window of a test file is removed.
afterAll(() => vi.dynamicImportSettled())
