import { inCapitals, type Guest } from '@/records'
import { isNewcomer } from '@/shell/account/account'
import { now } from '@/shell/clock'
import { toastFailure } from '@/shell/kit'
import { uploadFile } from '@/shell/kit/files/uploadFile'
import { getAppliedLanguage } from '@/shell/language'
import { qvCall } from '@/shell/live'
import { createStaffLogin, keepSignUp, logInAsNewcomer } from '../newAccount'

/** Creates an invited collaborator's login and record. `key` is the end of the mailed link. */
export async function enrol(
  guest: Guest,
  key: string,
  password: string,
  photo: File | undefined,
): Promise<void> {
  const email = guest.email.trim().toLowerCase()
  const record = {
    guestId: guest._id,
    personalData: { name: inCapitals(guest.name), surname: inCapitals(guest.surname), email },
    subscriptionData: {
      teamProfessional: guest.professionalId,
      status: 'active',
      compliance: { day: 0, week: 0, month: 0 },
    },
    notifications: { chat: false, tasks: false },
    consents: { terms: true, communications: true, updateDate: now() },
    preferences: { settings: { language: getAppliedLanguage() } },
  }
  if (!isNewcomer()) {
    await keepSignUp({}, { invitation: guest._id })
    await createStaffLogin(email, password, key)
    await logInAsNewcomer(email, password)
  }
  const ownId = await qvCall('createCollaborator', record, guest, email, 'collaborator')
  qvCall('collaboratorEnrollmentEmails', record, guest, email, location.hostname.split('.')[0]).catch(
    console.error,
  )
  // Only users with a record can upload files, so the photo comes last. If it fails, the collaborator is in the team
  // all the same.
  if (photo) await keepPhoto(photo, ownId, guest.professionalId).catch(toastFailure)
}

async function keepPhoto(photo: File, ownId: string, team: string): Promise<void> {
  const { _id } = await uploadFile('Images', photo, { team, type: 'profilePhoto' })
  await qvCall('updateLogoOrImage', ownId, _id)
}
