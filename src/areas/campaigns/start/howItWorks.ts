import { openDialog, openImageViewer } from '@/shell/kit'
import { getAppliedLanguage } from '@/shell/language'
import { routeName } from '../common/helper'
import { track } from '../tracking'

/** Addresses of pages that play the video, set when the application is built. */
const videos = {
  en: import.meta.env.VITE_CAMPAIGN_VIDEO_EN,
  de: import.meta.env.VITE_CAMPAIGN_VIDEO_DE,
  es: import.meta.env.VITE_CAMPAIGN_VIDEO,
}

/** Shows the video or, if there is none in this language, a dialog that explains the campaign in four steps. */
export function showHowItWorks(): void {
  track('PRO_MGMCli_more_info', { source: routeName() })
  const page = videos[getAppliedLanguage()]
  void (page ? openImageViewer({ page }) : openDialog(() => import('./howItWorksModal.vue')))
}
