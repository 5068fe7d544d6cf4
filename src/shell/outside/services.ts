import { shallowRef, watch } from 'vue'
import type { Professional } from '@/records'
import type { OutsideServices, Properties, ServiceRequest } from '@/records/outside'
import { caller, isProfessional, qvCall } from '@/shell/live'

/** The external services that are configured, with their keys. Empty until the backend has sent them. */
export const services = shallowRef<OutsideServices>({})

/** Sends a request without waiting for the answer. It is also sent if the page is being closed. */
export function post({ address, ...request }: ServiceRequest): void {
  fetch(address, { method: 'POST', keepalive: true, ...request }).catch(console.error)
}

/**
 * The signed-in professional's or collaborator's record, with the number of their clients, which isn't stored there.
 */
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

/** Calls `report` when a professional is signed in, and again whenever the result of `profileOf` changes. */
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

/**
 * Returns a function that sends commands to a service's script. Until the script is loaded, the commands are stored.
 */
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

/** The global array with this name, from which a service's script takes its commands. */
export function queueOf(name: string): unknown[] {
  return ((window as unknown as Record<string, unknown[] | undefined>)[name] ??= [])
}
