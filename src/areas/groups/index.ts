export { assignToGroups } from './open'
