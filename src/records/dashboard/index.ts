export * from './firstSteps'
export * from './quickAccess'
export * from './recentTasks'
