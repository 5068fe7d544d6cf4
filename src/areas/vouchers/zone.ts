import { teamOf } from '@/records'
import { zoneOf } from '@/records/planning'
import { caller, replicas } from '@/shell/live'

/** Dates of vouchers are always in the professional's time zone, whoever looks at them. */
export function voucherZone(): string {
  return zoneOf(
    replicas.Professionals.get(caller().client?.subscriptionData.professionalId ?? teamOf(caller())),
  )
}
