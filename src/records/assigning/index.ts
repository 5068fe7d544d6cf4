export * from './adapted'
export * from './kinds'
export * from './layOut'
