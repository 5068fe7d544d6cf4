import { ownId } from '@/records'
import { caller } from '@/shell/live'

/** The id of the signed-in user's own record; empty for a moment while the user signs out. */
export const me = () => ownId(caller()) ?? ''
