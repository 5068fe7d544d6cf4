import { teamOf } from '@/records'
import { zoneOf } from '@/records/planning'
import { caller, replicas } from '@/shell/live'

/** A voucher's days are those of the professional, wherever it is looked at. */
export function voucherZone(): string {
  return zoneOf(
    replicas.Professionals.get(caller().client?.subscriptionData.professionalId ?? teamOf(caller())),
  )
}
