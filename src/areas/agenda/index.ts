export { iconOfItem, titleOfItem } from './looks'
