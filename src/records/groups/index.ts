export * from './group'
export * from './members'
export * from './results'
