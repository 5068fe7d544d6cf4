import type { ScryptOptions } from 'node:crypto'

/** Some tenths of a second of work: nothing for a person, too much for somebody with a list of words. */
export const passwordCost: ScryptOptions = { N: 2 ** 14, r: 8, p: 5 }
