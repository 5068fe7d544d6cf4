import type { Page } from 'playwright-core'
import { expect } from 'vitest'

/** Records the text of each alert as it appears. Many disappear after 1.5 seconds, too soon for a busy machine. */
export async function catchAlerts(page: Page): Promise<string[]> {
  const alerts: string[] = []
  await page.exposeFunction('alertCame', (text: string) => alerts.push(text))
  await page.addInitScript(() => {
    let before: string[] = []
    new MutationObserver(() => {
      const texts = [...document.querySelectorAll('#genericAlert, .toast-card')].map((one) => one.textContent)
      for (const text of texts)
        if (!before.includes(text)) (window as unknown as { alertCame(text: string): void }).alertCame(text)
      before = texts
    }).observe(document, { childList: true, subtree: true, characterData: true })
  })
  return alerts
}

/** Waits until an alert with this text has appeared and no longer covers the page. Each alert counts only once. */
export async function told(page: Page & { alerts: string[] }, text: string): Promise<void> {
  await expect.poll(() => page.alerts.some((alert) => alert.includes(text)), { message: text }).toBe(true)
  page.alerts.splice(0, page.alerts.findIndex((alert) => alert.includes(text)) + 1)
  await page.locator('#genericAlert').filter({ hasText: text }).waitFor({ state: 'hidden' })
}
