import type { TextTree } from '@/texts'

/** What all other pages say. */
export default import.meta.glob<TextTree>(['/src/**/texts/de.ts', '!/src/{texts,shell,areas/accounts}/**'], {
  eager: true,
  import: 'default',
})
