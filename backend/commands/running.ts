import { randomBytes, timingSafeEqual } from 'node:crypto'
import { readFile, writeFile } from 'node:fs/promises'
import { join } from 'node:path'
import { text } from 'node:stream/consumers'
import type { Handler } from '@backend/engine/connections/server'

/**
 * The operator's commands reach the backend while it is running. A file that only he can read holds its address and a
 * key, which is new at each start.
 */
interface Running {
  url: string
  key: string
}

const fileIn = (dataDir: string) => join(dataDir, 'running.json')

export async function answerCommands(
  dataDir: string,
  url: string,
  run: (args: string[]) => Promise<string>,
): Promise<Handler> {
  const key = randomBytes(32).toString('hex')
  await writeFile(fileIn(dataDir), JSON.stringify({ url, key } satisfies Running), { mode: 0o600 })
  return async (request, response) => {
    if (request.url !== '/command' || request.method !== 'POST') return false
    const given = Buffer.from(String(request.headers.authorization))
    const wanted = Buffer.from(key)
    if (given.length !== wanted.length || !timingSafeEqual(given, wanted)) {
      response.writeHead(403).end()
      return true
    }
    try {
      response.end(await run(JSON.parse(await text(request)) as string[]))
    } catch (error) {
      response.writeHead(400).end(error instanceof Error ? error.message : String(error))
    }
    return true
  }
}

/** Sends a command to the running backend. Returns undefined if it can't be reached, as while it starts. */
export async function askRunning(dataDir: string, args: string[]): Promise<string | undefined> {
  let answer: Response
  try {
    const { url, key } = JSON.parse(await readFile(fileIn(dataDir), 'utf8')) as Running
    answer = await fetch(`${url}/command`, {
      method: 'POST',
      headers: { authorization: key },
      body: JSON.stringify(args),
    })
  } catch {
    return undefined
  }
  if (!answer.ok) throw new Error(await answer.text())
  return answer.text()
}
