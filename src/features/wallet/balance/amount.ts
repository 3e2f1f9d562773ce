/** What the amount field keeps of a typed text: digits with one point, and two decimals behind whole yuan. */
export function filterAmount(typed: string): string {
  const [whole = '', ...decimals] = typed.replace(/[^\d.]/g, '').split('.')
  if (!decimals.length) return whole.replace(/^0+(?=\d)/, '')
  return `${whole}.${decimals.join('').slice(0, whole ? 2 : undefined)}`
}

/** In fen, rounded up. The rate is in ten-thousandths. */
export const feeOf = (fen: number, rate = 0) => Math.ceil((fen * rate) / 10_000)
