import { is } from '@backend/engine'

/** Some lists grow by loading a longer first page, so `limit` may be high. */
export const limit = is.whole(0, 10_000)

export const pageFields = { skip: is.whole(), limit }

export const cut = <Row>(rows: Row[], page: { skip?: number; limit: number }) =>
  rows.slice(page.skip).slice(0, page.limit)
