import { together } from '@backend/engine'
import { joining } from './joining'
import { lists } from './lists'
import { manyClients } from './manyClients'
import { notes } from './notes'
import { oneClient } from './oneClient'
import { tags } from './tags'

export const clients = together(joining, lists, manyClients, notes, oneClient, tags)
