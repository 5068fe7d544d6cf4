import type { Texts } from '@/texts'
import type en from './en'

export default { createEventFlow: { BUSSY: 'Beschäftigt' } } satisfies Texts<typeof en>
