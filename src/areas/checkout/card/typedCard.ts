/*
 * Tidies what is typed into the local card field and says what is wrong with it. The functions in
 * tidied bring each field into its printed form, and cardProblems and testCardOf then work on that
 * form, so text has to be tidied before it is checked.
 */
import { testCards, type TestCard } from '@/records/sales/testCards'

export interface TypedCard {
  number: string
  expiry: string
  cvc: string
}

/**
 * The incomplete_ prefix matters: localCard uses it to keep quiet about unfinished fields while
 * the user types.
 */
export type CardProblem = `incomplete_${keyof TypedCard}` | 'not_a_test_card' | 'invalid_expiry'

const digits = (text: string, most: number) => text.replace(/\D/g, '').slice(0, most)

/** As it stands on a card. */
export const tidied: Record<keyof TypedCard, (typed: string) => string> = {
  // The lookahead adds a space only when another digit follows: "42424" becomes "4242 4", but
  // "4242" gets no space at its end.
  number: (typed) => digits(typed, 16).replace(/\d{4}(?=\d)/g, '$& '),
  expiry(typed) {
    // No month starts with 2 to 9, so "3" becomes "03" at once. A lone "1" may still become 10, 11
    // or 12 and waits for the slash: "1/" becomes "01".
    const hasMonthOfOneDigit = /^([2-9]|1\/)/.test(typed)
    const monthAndYear = digits(hasMonthOfOneDigit ? `0${typed}` : typed, 4)
    // The slash appears only with the first digit of the year. Deleting that digit from "03 / 2"
    // therefore leaves "03", and the user isn't stuck behind a separator that keeps coming back.
    return monthAndYear.length > 2 ? `${monthAndYear.slice(0, 2)} / ${monthAndYear.slice(2)}` : monthAndYear
  },
  cvc: (typed) => digits(typed, 4),
}

/**
 * Compares the text as it stands, spaces included, so the number must have gone through
 * tidied.number.
 */
export function testCardOf({ number }: TypedCard): TestCard | undefined {
  return (Object.keys(testCards) as TestCard[]).find((name) => testCards[name] === number)
}

/** In the order of the fields. A card is good until the end of its month. */
export function cardProblems(card: TypedCard, today: Date): CardProblem[] {
  // Number ignores the spaces around the slash, so "03 / 27" gives 3 and 27. The defaults cover an
  // expiry without a slash.
  const [month = 0, year = 0] = card.expiry.split('/').map(Number)
  // Months count from 0 in Date, so the typed month names the first day of the one after: 3 and 27
  // give 1 April 2027, and the card is still good on 31 March.
  const isGood = month >= 1 && month <= 12 && new Date(2000 + year, month) > today
  // Each field yields one problem at most, and being incomplete comes before being wrong. The
  // order matters, because localCard reports the first entry.
  const problems: (CardProblem | false)[] = [
    digits(card.number, 16).length < 16 ? 'incomplete_number' : !testCardOf(card) && 'not_a_test_card',
    digits(card.expiry, 4).length < 4 ? 'incomplete_expiry' : !isGood && 'invalid_expiry',
    card.cvc.length < 3 && 'incomplete_cvc',
  ]
  return problems.filter((problem) => problem !== false)
}
