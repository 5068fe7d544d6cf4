export * from './firstPreferences'
export * from './preferences'
export * from './rights'
