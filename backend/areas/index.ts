import { together } from '@backend/engine'
import { accounts } from './accounts'
import { campaigns } from './campaigns'
import { clients } from './clients'
import { files } from './files'
import { library } from './library'
import { planning } from './planning'
import { settings } from './settings'
import { training } from './training'

/** Everything that the backend answers. */
// prettier-ignore
export const entries = together(
  accounts,
  campaigns,
  clients,
  files,
  library,
  planning,
  settings,
  training,
)
