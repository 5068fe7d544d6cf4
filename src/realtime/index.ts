export { Connection, type Subscription } from './connection'
export { Replica } from './replica'
export { Session, type SessionKeys } from './session'
