/*
 * Gathers the separate groups of client methods and queries into the single value `clients`
 * through `together`. The groups don't refer to each other here.
 */
import { together } from '@backend/engine'
import { addresses } from './joining/addresses'
import { archiving } from './archiving'
import { evolution } from './evolution'
import { forgetting } from './forgetting'
import { joining } from './joining/joining'
import { signedLinks } from './joining/linkTags'
import { lists } from './lists'
import { manyClients } from './manyClients'
import { newClients } from './joining/newClients'
import { notes } from './notes'
import { oneClient } from './oneClient'
import { picking } from './picking'
import { profile } from './profile'
import { referredLeads } from './referredLeads'
import { tags } from './tags'
import { tagsForMany } from './tagsForMany'

/**
 * A new group needs an import above and an argument here; with the import alone it stays outside
 * `clients`.
 */
export const clients = together(
  addresses,
  archiving,
  evolution,
  forgetting,
  joining,
  lists,
  manyClients,
  newClients,
  notes,
  oneClient,
  picking,
  profile,
  referredLeads,
  signedLinks,
  tags,
  tagsForMany,
)
