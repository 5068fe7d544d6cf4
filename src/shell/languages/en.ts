import type { TextTree } from '@/texts'

/** What the pages before the log-in say, in one file that loads with them. */
export default import.meta.glob<TextTree>('/src/{texts,shell/**/texts,areas/accounts/**/texts}/en.ts', {
  eager: true,
  import: 'default',
})
