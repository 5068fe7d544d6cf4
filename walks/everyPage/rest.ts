import { inflateSync } from 'node:zlib'
import type { Page } from 'playwright-core'
import type { HelloMessage, Update } from '@/store/wire'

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

/** What the connection brings is compressed when it is long. */
export const frameText = (payload: string | Buffer): string =>
  typeof payload === 'string' ? payload : String(inflateSync(payload))

/** Socket.IO writes an event as `42["name","…"]`, and the first greeting as `40{"hello":"…"}`. */
function messageOf(payload: string | Buffer): [event?: string, body?: unknown] {
  if (typeof payload !== 'string') return ['update', JSON.parse(frameText(payload))]
  if (!/^4[02]/.test(payload)) return []
  const said = JSON.parse(payload.slice(2)) as [string, string] | { hello?: string }
  const [event, body = 'null'] = Array.isArray(said) ? said : ['hello', said.hello]
  return [event, JSON.parse(body)]
}
