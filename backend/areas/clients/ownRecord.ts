import type { Client } from '@/records'
import type { Published } from '@backend/engine'

/** A client's record as he gets it himself: without his nutrition plans, of which some may be hidden from him. */
export function ownRecord({ nutrition: _plans, ...shown }: Client): Published {
  return { from: 'Clients', where: { _id: shown._id }, fields: Object.keys(shown) }
}
