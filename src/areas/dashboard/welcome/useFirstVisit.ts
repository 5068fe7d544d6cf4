/*
 * Uses up a session entry that marks the first arrival and, where it stood and the demo steps are
 * active, asks the backend for sample clients, opens at most one welcome and sets whether the
 * steps stand open. None of this waits for the backend. The page gets a plain isFirst, fixed at
 * the call, and a ref that turns false once the request has settled, failed or not.
 */
import { ref } from 'vue'
import { Session } from '@/realtime'
import type { Professional } from '@/records'
import { isDemoStepsActive } from '@/shell/account/onboarding'
import { isCordova } from '@/shell/device/phone'
import { isMobile } from '@/shell/device/screen'
import { openDialog, showMessage, toastFailure } from '@/shell/kit'
import { t } from '@/shell/language'
import { caller, qvCall } from '@/shell/live'
import { deployment } from '../deployment'
import { storePage } from '../firstSteps/stepActions'
import { useFirstSteps } from '../firstSteps/useFirstSteps'

/** In a narrower window the steps would cover the page. */
const roomForSteps = 800

/** Welcomes a professional who comes straight from his first profile, and has his sample clients made. */
export function useFirstVisit() {
  const { professional } = caller()
  const steps = useFirstSteps()
  const isFirst = Boolean(Session.get('completeProfessionalToDashboard')) && isDemoStepsActive()
  const makingSamples = ref(isFirst)
  // Only after isFirst has read it, or isFirst could never be true. Without clearing, a return to
  // the page would welcome again.
  Session.clear('completeProfessionalToDashboard')

  if (isFirst && professional) {
    void qvCall('demoClients', professional._id)
      .catch(toastFailure)
      .finally(() => (makingSamples.value = false))
    welcome(professional)
    // Strictly wider: 800 pixels leave the steps closed, 801 open them.
    steps.isOpen = window.innerWidth > roomForSteps
  }
  return { isFirst, makingSamples }
}

/**
 * The first match wins, so a phone's browser with a store page is offered the app even if there is
 * a video.
 */
function welcome({ auxProperties }: Professional): void {
  const video = auxProperties?.starterAutopilot && deployment.welcomeVideo()
  if (isMobile() && !isCordova() && storePage()) void openDialog(() => import('./downloadAppModal.vue'))
  else if (video) void openDialog(() => import('./seeQuelvoVideoModal.vue'), { video })
  else if (isMobile() && isCordova()) {
    showMessage(`${t('profileprof.complete.RECOMMEND')} 💻<br><br>${t('profileprof.complete.WHY')} 🚀`, {
      title: t('profileprof.complete.FIRSTEXPERIENCE'),
    })
  }
}
