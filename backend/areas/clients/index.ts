import type { ClientMethods } from '@/records/contract/clients'
import type { Area, MethodsOf } from '@backend/engine/area'
import { joining } from './joining'
import { lists } from './lists'
import { manyClients } from './manyClients'
import { oneClient } from './oneClient'

const methods: MethodsOf<ClientMethods> = { ...joining, ...manyClients, ...oneClient }

export const clients: Area = { methods, publications: lists }
