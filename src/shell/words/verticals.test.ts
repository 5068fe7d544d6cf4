// @vitest-environment happy-dom
import { expect, test, vi } from 'vitest'
import { applyLanguage, t } from '@/shell/language'
import { verticalText } from './verticals'

vi.mock('@/shell/live', async (original) => ({
  ...(await original<object>()),
  // Without this, `verticalText` would not look for a leader at all.
  isProfessionalOrCollaborator: () => true,
}))
vi.mock('@/shell/account/account', () => ({
  // With no `mode`, the profession falls back to "PT Individual".
  ownProfessional: () => ({ personalData: {}, preferences: { settings: { language: 'de' } } }),
}))

test('the words of a profession come in the language of whoever leads the team', async () => {
  await applyLanguage('en')
  // The first call still answers in English and starts loading German, so the test has to ask
  // repeatedly.
  await expect.poll(() => verticalText('table.DELETE'), { timeout: 20_000 }).toBe('Löschen')
  expect(t('table.DELETE')).toBe('Delete')
})
