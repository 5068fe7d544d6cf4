import { onUnmounted, ref } from 'vue'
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
  /** It closes then. */
  isGone?: () => boolean
}

export async function openImageViewer(viewed: Viewed): Promise<void> {
  await openDialog(() => import('./imageViewer.vue'), viewed)
}

/** For what somebody may take back: the viewer closes with the component that shows it small. */
export function useImageViewer(): typeof openImageViewer {
  const isGone = ref(false)
  onUnmounted(() => (isGone.value = true))
  return (viewed) => openImageViewer({ ...viewed, isGone: () => isGone.value })
}
