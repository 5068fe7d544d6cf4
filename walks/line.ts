import { once } from 'node:events'
import { connect, createServer, type AddressInfo, type Socket } from 'node:net'

/**
 * A connection to the backend that can lose answers or be cut for a while. A call can only be done twice if the
 * connection breaks after the backend has stored it and before the answer arrives. Cuts at random hardly ever hit
 * that moment, so answers are dropped on purpose.
 */
export async function lineTo(backend: string) {
  const pages = new Set<Socket>()
  const server = createServer((page) => {
    if (line.isGone) return page.destroy()
    pages.add(page)
    const far = connect(Number(new URL(backend).port), 'localhost')
    page.pipe(far)
    far.on('data', (answer) => line.losesAnswers || page.write(answer))
    for (const end of [page, far])
      end.on('error', () => {}).on('close', () => [page, far].forEach((one) => one.destroy()))
  }).listen(0, 'localhost')
  await once(server, 'listening')
  const url = `http://localhost:${(server.address() as AddressInfo).port}`
  const line = {
    url,
    losesAnswers: false,
    isGone: false,
    close: () => server.close(),
    break() {
      line.isGone = true
      for (const page of pages) page.destroy()
    },
  }
  return line
}
