import { openDialog, openImageViewer } from '@/shell/kit'
import { getAppliedLanguage } from '@/shell/language'
import { routeName } from '../common/helper'
import { track } from '../tracking'

/** Pages that play the video, named when the application is built. */
const videos = {
  en: import.meta.env.VITE_CAMPAIGN_VIDEO_EN,
  de: import.meta.env.VITE_CAMPAIGN_VIDEO_DE,
  es: import.meta.env.VITE_CAMPAIGN_VIDEO,
}

/** Where there is no video, the four steps tell it. */
export function showHowItWorks(): void {
  track('PRO_MGMCli_more_info', { source: routeName() })
  const page = videos[getAppliedLanguage()]
  void (page ? openImageViewer({ page }) : openDialog(() => import('./howItWorksModal.vue')))
}
