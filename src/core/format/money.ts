/** An amount in fen as yuan with two decimals. */
export function formatPrice(fen: number): string {
  return (Math.round(fen) / 100).toFixed(2)
}

/** An amount in fen as yuan, without the fen that are left over. */
export const wholeYuan = (fen: number) => Math.floor(fen / 100)

/** An amount in yuan as whole fen. */
export function formatPriceToPrice(yuan: number | string): number {
  return numAccuracy(Number(yuan) * 100)
}

/**
 * What a user typed as yuan in whole fen, halves up, or nothing for what is no amount. It goes by the digits, since
 * 1.005 × 100 is just below 100.5.
 */
export function readYuan(typed: string): number | undefined {
  const [, whole, decimals = ''] = /^(?=\.?\d)(\d*)(?:\.(\d*))?$/.exec(typed.trim()) ?? []
  if (whole === undefined) return undefined
  const fen = Number(whole + decimals.slice(0, 2).padEnd(2, '0'))
  return Number(decimals[2] ?? 0) < 5 ? fen : fen + 1
}

/** A computed amount in fen without its floating-point error: 100 × 0.29 is 29. */
export function numAccuracy(fen: number): number {
  return Math.round(fen)
}

/** An amount with its thousands grouped; a text passes unchanged, and what is no number gives "". */
export function currency(value: unknown, symbol = '', decimals = 2, dropsZeroDecimals = false): string {
  if (typeof value === 'string') return value
  const amount = Number(value)
  if (!Number.isFinite(amount) || (!value && value !== 0)) return ''
  const size = Math.abs(amount)
  const isWhole = size % 1 < 0.00001
  const [whole = '', fraction] = size.toFixed(dropsZeroDecimals && isWhole ? 0 : decimals).split('.')
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',')
  return `${amount < 0 ? '-' : ''}${symbol}${grouped}${fraction ? `.${fraction}` : ''}`
}
