import type { Service } from '@backend/engine/service'
import { runAccountCommand } from './accounts'
import { runAnnounceCommand } from './announcements'
import { runClockCommand } from './clock'

/** The first word names the command; the answer is printed. */
export function runCommand(service: Service, [name, ...args]: string[]): Promise<string> {
  if (name === 'clock') return runClockCommand(service, args)
  return service.run((context) =>
    (name === 'announce' ? runAnnounceCommand : runAccountCommand)(context, args),
  )
}
