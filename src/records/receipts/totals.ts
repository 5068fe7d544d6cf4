import type { ReceiptContent, ReceiptLine } from './receipt'

const toCents = (money: number) => Math.round(money * 100)

/** Adds in whole cents, in which 0.1 and 0.2 make 0.3. */
export function sumOfMoney(amounts: number[]): number {
  return amounts.reduce((cents, amount) => cents + toCents(amount), 0) / 100
}

export function lineAmount({ quantity, price }: Pick<ReceiptLine, 'quantity' | 'price'>): number {
  return (Number(quantity) * toCents(Number(price))) / 100
}

export function calculateTotalIva(amount: number, percentage: number | string): number {
  return amount + (amount * Number(percentage)) / 100
}

/** Before the discount. The lines' own taxes are in their prices already. */
export function receiptSubtotal({ products, tax }: Pick<ReceiptContent, 'products' | 'tax'>): number {
  return calculateTotalIva(sumOfMoney(products.map(lineAmount)), tax?.value ?? 0)
}

/** Half a cent is rounded up. */
export function receiptTotal({
  products,
  disscount,
}: Pick<ReceiptContent, 'products' | 'disscount'>): number {
  const cents = toCents(receiptSubtotal({ products }))
  const tenThousandthsLeft = 10_000 - Math.round(Number(disscount.value) * 100)
  return Math.round((cents * tenThousandthsLeft) / 10_000) / 100
}
