export { dayMs, hourMs, minuteMs } from './clock'
export type { Context, Published, ReadContext, WaitingContext } from './context'
export {
  atStart,
  job,
  method,
  openJob,
  publication,
  query,
  stock,
  together,
  withClients,
  withPublication,
  withSignedOut,
  type Who,
} from './entries'
export { mailsIn, mailUntil, type Mail, type Sender } from './mails'
export { projectionOf } from './projection'
export { charactersOf } from './usage'
export { is, type Secret, type Sent, type Shape, type Taken } from './shapes'
