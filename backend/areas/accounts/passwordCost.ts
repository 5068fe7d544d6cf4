import type { ScryptOptions } from 'node:crypto'

/**
 * Checking a password takes some tenths of a second. A person hardly notices that, but it stops somebody who tries a
 * long list of passwords.
 */
export const passwordCost: ScryptOptions = { N: 2 ** 14, r: 8, p: 5 }
