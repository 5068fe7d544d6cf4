import { readFileSync } from 'node:fs'
import { CannotStart } from './engine/failure'
import { readJson, type Shape, type Taken } from './engine/shapes'

/** Reads the text of a setting. Returns undefined if it is not valid; `kind` says in words what is expected. */
interface Kind<T> {
  kind: string
  read(text: string): T | undefined
}

/** A setting's value, or undefined where it is not set. */
export type Environment = <T>(name: string, kind: Kind<T>) => T | undefined

export const environmentOf =
  (env: NodeJS.ProcessEnv): Environment =>
  (name, { kind, read }) => {
    const text = env[name]?.trim()
    if (!text) return undefined
    const value = read(text)
    // The message leaves out the text, which may hold a password.
    if (value === undefined) throw new CannotStart(`The setting ${name} has to be ${kind}.`)
    return value
  }

const switches: Record<string, boolean> = {
  ...{ on: true, yes: true, true: true, 1: true },
  ...{ off: false, no: false, false: false, 0: false },
}

export const text: Kind<string> = { kind: 'a text', read: (given) => given }

/** The numbers alone, without what may follow them, such as "-beta" or "+45": phones don't report that. */
export const version: Kind<string> = {
  kind: 'a version like 2.10.0',
  read: (given) => /^(\d+(\.\d+)*)([-+ ].*)?$/.exec(given)?.[1],
}

export const onOrOff: Kind<boolean> = {
  kind: '"on" or "off"',
  read: (given) => switches[given.toLowerCase()],
}

export const port: Kind<number> = {
  kind: 'a number up to 65535',
  read: (given) => (/^\d{1,5}$/.test(given) && Number(given) <= 65535 ? Number(given) : undefined),
}

export const webAddress = addressOf('https://app.example.org', 'https:', 'http:')
/** The pages load their files and each other from the top of this address, so it can't have a path. */
export const ownAddress: Kind<string> = {
  kind: `${webAddress.kind}, without a path`,
  read: (given) => (/^\w+:\/\/[^/?#]+\/?$/.test(given) ? webAddress.read(given) : undefined),
}
const smtpAddress = addressOf('smtp://user:password@mail.example.org:587', 'smtp:', 'smtps:')
export const mailServer: Kind<string> = {
  ...smtpAddress,
  kind: `${smtpAddress.kind}. In the password, write "#" as %23, "/" as %2F and "?" as %3F`,
}

function addressOf(example: string, ...protocols: string[]): Kind<string> {
  return {
    kind: `an address like ${example}`,
    read: (given) =>
      URL.canParse(given) && protocols.includes(new URL(given).protocol) && new URL(given).hostname
        ? given.replace(/\/$/, '')
        : undefined,
  }
}

export const mailAddress: Kind<string> = {
  kind: 'an e-mail address, or one with a name: Studio <hello@example.org>',
  read: (given) => (/^[^<>@\s]+@[^<>@\s]+$|<[^<>@\s]+@[^<>@\s]+>$/.test(given) ? given : undefined),
}

export function json<S extends Shape>(shape: S, example: string): Kind<Taken<S>> {
  return {
    kind: `JSON like ${example}`,
    read(given) {
      try {
        return readJson(shape, given)
      } catch {
        return undefined
      }
    },
  }
}

export function readSettingsFile<S extends Shape>(shape: S, path: string): Taken<S> {
  try {
    return readJson(shape, readFileSync(path, 'utf8'))
  } catch (error) {
    throw new CannotStart(`${path} can't be used:\n${(error as Error).message}`)
  }
}
