import type { Texts } from '@/texts'
import type en from './en'

export default { createEventFlow: { BUSSY: 'Ocupado' } } satisfies Texts<typeof en>
