/** The cards that the local payment provider knows. Only a card's name leaves the browser, never its number. */
export const testCards = {
  pm_test_pays: '4242 4242 4242 4242',
  /** Cannot even be saved. */
  pm_test_refused: '4000 0000 0000 0002',
  /** Is saved, and declined at every charge. */
  pm_test_declined: '4000 0000 0000 0341',
  /** Pays the first time, and is declined at renewals. */
  pm_test_pays_once: '4000 0000 0000 9995',
} as const

export type TestCard = keyof typeof testCards
