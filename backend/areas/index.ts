import { sharedMethods } from '@/records'
import { accounts } from './accounts'
import type { Area } from '@backend/engine/area'
import { clients } from './clients'
import { notes } from './clients/notes'
import { tags } from './clients/tags'
import { team } from './settings/team'
import { videos } from './training/videos'

/** Everything that the backend answers. */
export const areas: Area[] = [{ methods: sharedMethods }, accounts, team, clients, tags, notes, videos]
