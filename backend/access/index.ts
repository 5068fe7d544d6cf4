export * from './lists'
export * from './people'
export * from './who'
