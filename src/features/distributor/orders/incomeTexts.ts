const incomeTexts: Record<number, string> = { 2: '(已到账)', 3: '(已退款)', 4: '(待审核)', 5: '(被禁用，不能结算)' }
const incomeColors: Record<number, string> = { 2: 'var(--ink)', 3: 'var(--ink-3)', 4: 'var(--ink)', 5: 'var(--red)' }

/** The state of a cash income behind its amount. */
export const getOrderText = (state: number) => incomeTexts[state] ?? '(待结算)'
export const getOrderTextColor = (state: number) => incomeColors[state] ?? 'var(--blue-deep)'
