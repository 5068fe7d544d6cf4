import { sharedMethods } from '@/records'
import { accounts } from './accounts'
import type { Area } from './area'
import { clients } from './clients'
import { notes } from './notes'
import { tags } from './tags'
import { team } from './team'
import { videos } from './videos'

/** Everything that the backend answers. */
export const areas: Area[] = [{ methods: sharedMethods }, accounts, team, clients, tags, notes, videos]
