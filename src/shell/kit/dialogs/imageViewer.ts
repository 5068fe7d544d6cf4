import { openDialog } from './dialogs'

/** One picture or video, by its address. */
export interface Viewed {
  image?: string
  video?: string
  /** A page that plays a video, as video portals offer them. */
  page?: string
  title?: string
  /** The page behind it all but disappears. */
  dark?: boolean
  /** Once somebody has taken it back, it closes. */
  isGone?(): boolean
}

export async function openImageViewer(viewed: Viewed): Promise<void> {
  await openDialog(() => import('./imageViewer.vue'), viewed)
}
