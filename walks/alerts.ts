import type { Page } from 'playwright-core'
import { expect } from 'vitest'

/** Keeps what alerts say as they come. Many leave after 1.5 seconds, and a busy machine looks for them later. */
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

/** Waits until an alert has said this, and has left the page to whoever goes on. Each alert counts once. */
export async function told(page: Page & { alerts: string[] }, text: string): Promise<void> {
  await expect.poll(() => page.alerts.some((alert) => alert.includes(text)), { message: text }).toBe(true)
  page.alerts.splice(0, page.alerts.findIndex((alert) => alert.includes(text)) + 1)
  await page.locator('#genericAlert').filter({ hasText: text }).waitFor({ state: 'hidden' })
}
