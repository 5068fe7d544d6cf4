import { videoLinkOf } from '@/records'
import { t } from '@/shell/language'

/** What the control says that opens a video outside the application; without a link there is none. */
export function seeVideo(url: string | undefined): string | undefined {
  const kind = videoLinkOf(url)?.kind
  if (kind === 'youtube') return t('clients.clientside.SEEVIDEO_IN_YT')
  if (kind === 'vimeo') return t('clients.clientside.SEEVIDEO_IN_VIMEO')
  return kind && t('clients.clientside.SEEVIDEO_EXTERNAL')
}
