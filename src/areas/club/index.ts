export { openClub } from './openClub'
