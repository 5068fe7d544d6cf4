import type { Service } from '@backend/engine/service'
import { runAccountCommand } from './accounts'
import { runAnnounceCommand } from './announcements'
import { runClockCommand } from './clock'

/** Runs a command, which is named by the first word. The returned text is printed. */
export function runCommand(service: Service, [name, ...args]: string[]): Promise<string> {
  if (name === 'clock') return runClockCommand(service, args)
  return service.run((context) =>
    (name === 'announce' ? runAnnounceCommand : runAccountCommand)(context, args),
  )
}
