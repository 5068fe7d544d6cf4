import { wouldLose } from '@/shell/kit/dialogs/leaving'

/** A log-out ends in every window of this browser, also where somebody has begun to write. */

const answerMs = 300
const open = () => new BroadcastChannel('unsaved')

export function answerOtherWindows(): void {
  const windows = open()
  windows.onmessage = ({ data }) => data === 'asked' && wouldLose() && windows.postMessage('unsaved')
}

export async function wouldLoseElsewhere(): Promise<boolean> {
  const windows = open()
  const isUnsaved = await new Promise<boolean>((resolve) => {
    windows.onmessage = ({ data }) => data === 'unsaved' && resolve(true)
    windows.postMessage('asked')
    setTimeout(resolve, answerMs, false)
  })
  windows.close()
  return isUnsaved
}
