import { together } from '@backend/engine'
import { addresses } from './addresses'
import { joining } from './joining'
import { lists } from './lists'
import { manyClients } from './manyClients'
import { newClients } from './newClients'
import { notes } from './notes'
import { oneClient } from './oneClient'
import { tags } from './tags'

export const clients = together(addresses, joining, lists, manyClients, newClients, notes, oneClient, tags)
