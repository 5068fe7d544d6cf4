import type { FooterKey } from '@/records'

/** What a drawn phone can show, with what each screen needs. */
export type PreviewScreen =
  | { show: 'isClientApp' | 'isColorsProf' }
  | { show: 'isPreviewFooter'; footer: FooterKey[] }
  | { show: 'iconCustomApp'; icon?: string }
  | {
      show: 'splashCustomApp'
      backcolor: string
      poweredColor?: string
      icon?: string
      hasIconSplash?: boolean
    }
  | { show: 'emailPreview' | 'showEmailPreview'; emailInfoTitle: string; emailInfoText: string }
  | { show: 'showVideoPreview'; video?: string }
