import type { Texts } from '.'
import type en from './en'

export default {} satisfies Texts<typeof en>
