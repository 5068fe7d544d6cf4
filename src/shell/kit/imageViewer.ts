import { openDialog } from './dialogs'

export interface Viewed {
  /** Address of a picture. */
  image?: string
  /** Address of a video file. */
  video?: string
  /** Address of a page that plays a video, to be embedded. */
  page?: string
  title?: string
}

export function openImageViewer(viewed: Viewed): Promise<unknown> {
  return openDialog(() => import('./imageViewer.vue'), viewed)
}
