export * from './settings'
export * from './welcomeEmail'
