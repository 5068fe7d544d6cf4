import { refuse, webAddressOf } from '@/records'
import { is } from '@backend/engine'

/** An address on which other people will click. It may be empty, and "https://" may be missing. */
export const webLink = (longest = 2000) =>
  is.transformed(
    is.text(longest),
    (typed) => typed.trim() && (webAddressOf(typed) ?? refuse('invalid-web-address')),
  )
