import { shallowRef, watch } from 'vue'
import type { Professional } from '@/records'
import type { OutsideServices, Properties, ServiceRequest } from '@/records/outside'
import { caller, isProfessional, qvCall } from '@/shell/live'

/** The services beyond us that have a key. None, until the backend has told. */
export const services = shallowRef<OutsideServices>({})

/** Nobody waits for it, and it goes out also while the page closes. */
export function post({ address, ...request }: ServiceRequest): void {
  fetch(address, { method: 'POST', keepalive: true, ...request }).catch(console.error)
}

/** The own record of whoever is signed in, with the number of his clients, which is not stored. */
export async function professionalToReport(): Promise<Professional | undefined> {
  if (!caller().professional) return undefined
  const numberOfClients = await qvCall('professional.numberOfClients').catch(() => undefined)
  const { professional } = caller()
  return (
    professional && {
      ...professional,
      subscriptionData: { ...professional.subscriptionData, numberOfClients },
    }
  )
}

/** Calls `report` when a professional is signed in, and again whenever what `profileOf` tells of him changes. */
export function followProfile(
  profileOf: (professional: Professional) => Properties,
  report: (professional: Professional) => unknown,
): void {
  const own = () => (isProfessional() ? caller().professional : undefined)
  watch(
    () => own() && JSON.stringify(profileOf(own()!)),
    (profile) => profile && report(own()!),
    { immediate: true },
  )
}

/** The function by which a service's script is commanded. Until the script takes over, it keeps the commands for it. */
export function commandOf(name: string): (...command: unknown[]) => void {
  const page = window as unknown as Record<string, ((...command: unknown[]) => void) | undefined>
  const q: unknown[][] = []
  page[name] ??= Object.assign((...command: unknown[]) => void q.push(command), { q })
  return (...command) => {
    try {
      page[name]!(...command)
    } catch (error) {
      console.error(error)
    }
  }
}

/** A list on the page that a service's script works off. */
export function queueOf(name: string): unknown[] {
  return ((window as unknown as Record<string, unknown[] | undefined>)[name] ??= [])
}
