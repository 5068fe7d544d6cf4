import type { Page } from 'playwright-core'
import type { Hello, Update } from '@/store/wire'

/** Call before the page loads. The answer waits until it has all that it asked for, and has stopped moving. */
export function watchForRest(page: Page): () => Promise<void> {
  const awaited = new Set<unknown>()
  let asked = 0
  const ask = (what: unknown) => {
    asked++
    awaited.add(what)
  }

  page.on('request', (request) => request.resourceType() !== 'media' && ask(request))
  page.on('requestfinished', (request) => awaited.delete(request))
  page.on('requestfailed', (request) => awaited.delete(request))
  page.on('websocket', (socket) => {
    ask(socket)
    socket.on('close', () => awaited.delete(socket))
    socket.on('framesent', ({ payload }) => {
      const [event, sent] = messageOf(payload)
      if (event === 'call' || event === 'subscribe') ask((sent as { id: unknown }).id)
      if (event === 'unsubscribe') awaited.delete(sent)
      if (event !== 'hello') return
      for (const { id } of [...(sent as Hello).subscriptions, ...(sent as Hello).calls]) ask(id)
    })
    socket.on('framereceived', ({ payload }) => {
      const [event, received] = messageOf(payload)
      if (event !== 'update') return
      const { answers, subscriptions } = received as Update
      awaited.delete(socket)
      for (const { id } of [...answers, ...subscriptions]) awaited.delete(id)
    })
  })

  return async () => {
    await page.locator('#app :visible').first().waitFor()
    for (let before = -1; asked !== before || awaited.size > 0;) {
      // What has arrived is drawn, and may ask for more.
      before = awaited.size > 0 ? -1 : asked
      await page.evaluate(drawn)
    }
  }
}

async function drawn(): Promise<void> {
  await new Promise((resolve) => setTimeout(() => requestAnimationFrame(resolve), 50))
  const ending = document.getAnimations().filter(({ effect }) => effect?.getTiming().iterations !== Infinity)
  for (const animation of ending) animation.finish()
}

/** Socket.IO writes an event as `42["name","…"]`. */
function messageOf(payload: string | Buffer): [event?: string, body?: unknown] {
  if (!String(payload).startsWith('42')) return []
  const [event, body] = JSON.parse(String(payload).slice(2)) as [string, string]
  return [event, JSON.parse(body)]
}
