import { signedOutSides } from '@backend/areas/signUp/signedOutSides'
import { together, withSignedOut } from '@backend/engine'
import { addresses } from './joining/addresses'
import { evolution } from './evolution'
import { forgetting } from './forgetting'
import { joining } from './joining/joining'
import { lists } from './lists'
import { manyClients } from './manyClients'
import { newClients } from './joining/newClients'
import { notes } from './notes'
import { oneClient } from './oneClient'
import { picking } from './picking'
import { profile } from './profile'
import { tags } from './tags'

const ofTeams = together(
  addresses,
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
  tags,
)

export const clients = withSignedOut(ofTeams, signedOutSides)
