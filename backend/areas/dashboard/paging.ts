import { is } from '@backend/engine'

/** Some lists grow by asking for more from the start, so a page may be long. */
export const limit = is.whole(0, 10_000)

export const pageFields = { skip: is.whole(), limit }

export const cut = <Row>(rows: Row[], page: { skip?: number; limit: number }) =>
  rows.slice(page.skip).slice(0, page.limit)
