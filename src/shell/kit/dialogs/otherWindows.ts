import { wouldLose } from './leaving'

/**
 * The windows of a browser share the login, so a log-out in one window would discard unsaved work in the others. They
 * use this channel to ask each other about it.
 */
const name = 'unsaved'
const longestAnswerMs = 200
/** True while this window is asking. It also receives its own question, and must not answer it. */
let isAsking = false

export function answerOtherWindows(): void {
  const channel = new BroadcastChannel(name)
  channel.onmessage = ({ data }) =>
    data === 'asked' && !isAsking && wouldLose() && channel.postMessage('would lose')
}

/**
 * Whether another window has unsaved work. Windows that the browser has put to sleep don't answer, and count as "no".
 */
export function othersWouldLose(): Promise<boolean> {
  const channel = new BroadcastChannel(name)
  isAsking = true
  return new Promise<boolean>((resolve) => {
    channel.onmessage = ({ data }) => data === 'would lose' && resolve(true)
    setTimeout(() => resolve(false), longestAnswerMs)
    channel.postMessage('asked')
  }).finally(() => {
    isAsking = false
    channel.close()
  })
}
