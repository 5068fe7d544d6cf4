import { vi } from 'vitest'

/**
 * Runs before every unit test. It replaces work that is slow on purpose or only matters for the eye, which the
 * end-to-end tests cover.
 */

vi.mock('@backend/areas/accounts/passwordCost', () => ({ passwordCost: { N: 16, r: 1, p: 1 } }))

vi.mock('@backend/areas/files/pictures', async (original) => ({
  ...(await original<object>()),
  keepDrawing: async () => ({ size: 1 }),
}))
