import type { Client } from '@/records'
import { ownProfessional } from '@/shell/account/account'
import { qvCall } from '@/shell/live'

/** Mails a client the link for choosing a password and signing in. */
export function sendAppInvitation(client: Client): Promise<void> {
  return qvCall('sendMailInvitation', { prof: ownProfessional(), _clientInfo: client, sendPassword: true })
}
