import { computed } from 'vue'
import type { Client } from '@/records'
import { caller, currentUser } from '@/shell/live'

/** The signed-in client. His page is drawn once more while he signs out, and keeps him until it has gone. */
export const useOwnClient = () => computed<Client>((before) => caller().client ?? before!)

/** For the publications that are asked with the account's id. */
export const ownUserId = () => currentUser()!._id
