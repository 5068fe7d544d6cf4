import type { TextTree } from '@/texts'

/** What all other pages say. */
export default import.meta.glob<TextTree>(['/src/**/texts/es.ts', '!/src/{texts,shell,areas/accounts}/**'], {
  eager: true,
  import: 'default',
})
