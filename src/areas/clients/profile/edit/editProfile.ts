/*
 * Opens the profile editor, whose code is loaded on demand.
 */
import type { Client } from '@/records'
import { openDialog } from '@/shell/kit'

export const editProfile = (client: Client) =>
  openDialog(() => import('./editClientProfileModal.vue'), { client })
