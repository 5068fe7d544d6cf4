export * from './words/dates'
