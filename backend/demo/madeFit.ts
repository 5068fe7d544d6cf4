import { CannotStart } from '@backend/engine/failure'
import type { Service } from '@backend/engine/service'
import { isPassword } from '@backend/areas/accounts/passwords'
import type { Secret } from '@backend/engine'
import { knownPassword } from '../settings'

/**
 * Called when other people can reach a backend whose data may come from a local trial. Locks the demo accounts whose
 * password everybody knows, and refuses to start if the clock was moved.
 */
export async function makeFitForOthers(service: Service): Promise<void> {
  const { hidden, records, clock, settings } = service
  if (clock.aheadMs > 0)
    throw new CannotStart(
      `In ${settings.dataDir} the clock was moved, which can't be undone, and now others can come. Name another DATA_DIR.`,
    )
  // If the settings name this password, the operator has chosen it.
  if (settings.demoPassword === knownPassword) return
  const demo = records.Users.all().filter(({ emails }) => emails[0]?.address.endsWith('@demo.test'))
  const logins = demo.flatMap(({ _id }) => hidden.Logins.get(_id) ?? []).filter(({ valid }) => valid)
  const known = new Map<string | undefined, boolean>()
  for (const { password } of logins) {
    // All demo accounts share one hash, so it is checked only once.
    if (!known.has(password)) known.set(password, await isPassword(knownPassword as Secret, password))
  }
  const open = logins.filter(({ password }) => known.get(password))
  if (open.length === 0) return
  await service.run(() => open.forEach(({ _id }) => hidden.Logins.update(_id, { valid: false })))
  console.log(
    `Others can come now, so ${open.length} demo accounts are locked: everybody knows their password.`,
  )
}
