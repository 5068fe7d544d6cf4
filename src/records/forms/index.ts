export * from './documents'
export * from './questionnaires'
