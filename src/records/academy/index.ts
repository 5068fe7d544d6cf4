export * from './courses'
export * from './gift'
