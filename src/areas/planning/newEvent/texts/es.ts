import type { Texts } from '@/texts'
import type en from './en'

export default {} satisfies Texts<typeof en>
