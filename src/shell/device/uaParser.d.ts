/**
 * Declares types for `ua-parser-js`; names, versions and models may be missing.
 */
declare module 'ua-parser-js' {
  type Named = { name?: string; version?: string }

  export class UAParser {
    constructor(userAgent: string)
    getBrowser(): Named
    getOS(): Named
    getDevice(): { model?: string; vendor?: string }
  }
}
