import { vi } from 'vitest'

/** Runs before every unit test: what is slow on purpose or for the eye alone is left to the walks. */

vi.mock('@backend/areas/accounts/passwordCost', () => ({ passwordCost: { N: 16, r: 1, p: 1 } }))

vi.mock('@backend/areas/files/pictures', async (original) => ({
  ...(await original<object>()),
  keepDrawing: async () => ({ size: 1 }),
}))
