export { openFood } from './foods/openers'
