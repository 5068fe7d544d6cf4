import { together } from '@backend/engine'
import { reading } from './reading'
import { saving } from './saving'

// prettier-ignore
export const groups = together(
  reading,
  saving,
)
