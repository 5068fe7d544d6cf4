export * from './kinds'
export * from './rights'
export * from './writing'
