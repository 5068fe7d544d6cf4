import { inflateSync } from 'node:zlib'
import type { Page } from 'playwright-core'
import type { HelloMessage, Update } from '@/store/wire'

/**
 * Call this before the page loads. The function that it returns waits until the page has received all that it has
 * asked for, and has stopped moving.
 */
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
      for (const { id } of [...(sent as HelloMessage).subscriptions, ...(sent as HelloMessage).calls]) ask(id)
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
      // Let the page draw what has arrived, since it may then ask for more.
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

/** The text of a message. Long messages from the backend are compressed. */
export const frameText = (payload: string | Buffer): string =>
  typeof payload === 'string' ? payload : String(inflateSync(payload))

/**
 * Reads a message of the WebSocket: events are sent as `42["name","…"]`, and the first hello as `40{"hello":"…"}`.
 */
function messageOf(payload: string | Buffer): [event?: string, body?: unknown] {
  if (typeof payload !== 'string') return ['update', JSON.parse(frameText(payload))]
  if (!/^4[02]/.test(payload)) return []
  const said = JSON.parse(payload.slice(2)) as [string, string] | { hello?: string }
  const [event, body = 'null'] = Array.isArray(said) ? said : ['hello', said.hello]
  return [event, JSON.parse(body)]
}
