import { wouldLose } from './leaving'

/** The windows of a browser share its login, and what is typed in one goes when another logs out. */
const name = 'unsaved'
const longestAnswerMs = 200
/** This window hears its own question, and what is typed here is what it asks for. */
let isAsking = false

export function answerOtherWindows(): void {
  const channel = new BroadcastChannel(name)
  channel.onmessage = ({ data }) =>
    data === 'asked' && !isAsking && wouldLose() && channel.postMessage('would lose')
}

/** Whether something that is not saved would be lost in another window. One that sleeps doesn't answer. */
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
