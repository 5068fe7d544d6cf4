export * from './result'
export * from './sets'
