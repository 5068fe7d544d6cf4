import { onUnmounted, ref } from 'vue'
import { openDialog } from './dialogs'

/** The picture or video to show, by its address. */
export interface Viewed {
  image?: string
  video?: string
  /** The address of a web page that plays a video, to be embedded. */
  page?: string
  title?: string
  /** Makes the background almost black. */
  dark?: boolean
  /** The viewer closes when this becomes true. */
  isGone?: () => boolean
}

export async function openImageViewer(viewed: Viewed): Promise<void> {
  await openDialog(() => import('./imageViewer.vue'), viewed)
}

/**
 * Like `openImageViewer`, but the viewer closes when the component is removed, for example with a deleted message.
 */
export function useImageViewer(): typeof openImageViewer {
  const isGone = ref(false)
  onUnmounted(() => (isGone.value = true))
  return (viewed) => openImageViewer({ ...viewed, isGone: () => isGone.value })
}
