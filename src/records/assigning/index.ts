export * from './kinds'
export * from './layOut'
