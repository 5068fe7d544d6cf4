/** What other areas use of the sales. */
export { offerLink } from './offers/link'
