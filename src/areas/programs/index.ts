export { openProgramEditor } from './open'
