import type { TextTree } from '@/texts'

/** What all other pages say. */
export default import.meta.glob<TextTree>(['/src/**/texts/en.ts', '!/src/{texts,shell,areas/accounts}/**'], {
  eager: true,
  import: 'default',
})
