export * from './freeSlots'
export * from './rights'
export * from './sessions'
