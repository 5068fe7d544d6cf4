import { once } from 'node:events'
import { connect, createServer, type AddressInfo, type Socket } from 'node:net'

/**
 * The way to the backend, on which answers can be lost, or which is gone for a while. Hardly any cut falls between a
 * call's being stored and its being answered, and only such a call can be done twice.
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
