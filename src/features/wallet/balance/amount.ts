/** What the amount field keeps of a typed text: digits with one point, and two decimals behind whole yuan. */
export function filterAmount(typed: string): string {
  const [whole = '', ...decimals] = typed.replace(/[^\d.]/g, '').split('.')
  if (!decimals.length) return whole.replace(/^0+(?=\d)/, '')
  return `${whole}.${decimals.join('').slice(0, whole ? 2 : undefined)}`
}

/** A filtered amount in whole fen, halves up. It goes by the digits, since 0.285 × 100 is just below 28.5. */
export function amountInFen(amount: string): number {
  const [whole = '', decimals = ''] = amount.split('.')
  return Math.round(Number(whole + decimals.padEnd(3, '0').slice(0, 3)) / 10)
}

/** In fen, rounded up. The rate is in ten-thousandths. */
export const feeOf = (fen: number, rate = 0) => Math.ceil((fen * rate) / 10_000)
