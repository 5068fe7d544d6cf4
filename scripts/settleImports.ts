import { afterAll, vi } from 'vitest'

// The kit loads its larger pieces on use. They must have arrived before a test file's window is taken down.
afterAll(() => vi.dynamicImportSettled())
