export { openVideoSession } from './videos/openVideoSession'
