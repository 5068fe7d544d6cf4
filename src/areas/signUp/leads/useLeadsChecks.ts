import { useRouter } from 'vue-router'
import { Session } from '@/realtime'
import { isOlderVersion } from '@/records/figures/versions'
import { isCordova } from '@/shell/device/phone'
import { toastFailure } from '@/shell/kit'
import { caller, isProfessional, qvCall } from '@/shell/live'
import { publicSettings } from '@/shell/settings'

declare module '@/realtime/session' {
  interface SessionKeys {
    /** The phone's application is older than the backend. */
    needUpdate: boolean
  }
}

/** Whether the professional's profile is complete, and his phone's application up to date. */
export function useLeadsChecks(): void {
  if (isProfessional() && !caller().professional?.personalData.phone)
    void useRouter().replace({ name: 'completeProfileProfessionals' })
  if (!isCordova()) return
  qvCall('checkVersion').then((current) => {
    if (isOlderVersion(publicSettings.appVersion, current)) Session.set('needUpdate', true)
  }, toastFailure)
}
