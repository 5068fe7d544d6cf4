import { refuse, webAddressOf } from '@/records'
import { is } from '@backend/engine'

/** Others will click on it. It may be empty, and lack its "https://". */
export const webLink = (longest = 2000) =>
  is.transformed(
    is.text(longest),
    (typed) => typed.trim() && (webAddressOf(typed) ?? refuse('invalid-web-address')),
  )
