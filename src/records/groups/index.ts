export * from './group'
export * from './members'
