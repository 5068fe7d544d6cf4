import { ownId } from '@/records'
import { caller } from '@/shell/live'

/** The id of the signed-in person's own record; empty for the moment in which he signs out. */
export const me = () => ownId(caller()) ?? ''
