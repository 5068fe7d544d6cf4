export { kindOf } from './kinds'
