import type { Award } from './commands'

/** `regularPart` has no row of its own: it widens the amounts of the regular award to a range. */
const eAwardType = { regularPart: 0, regular: 1, upgrade: 2, completion: 3 } as const

export interface CommissionRow {
  name: string
  sales: string
  /** "" where there is none */
  bonus: string
  explain?: string
}

/** The first two amounts, without trailing zeros */
const inYuan = (...fen: number[]) =>
  `￥${fen
    .slice(0, 2)
    .map((amount) => amount / 100)
    .join('~')}`

/** Awards of an unknown type are left out. */
export function commissionRows(awards: Award[] = []): CommissionRow[] {
  const regular = awards.filter(({ type }) => type === eAwardType.regularPart || type === eAwardType.regular)
  const regularSales = regular.map(({ money_list }) => money_list[0] ?? 0)
  const regularBonuses = regular.map(({ money_list }) => money_list[1] ?? 0)

  return awards.flatMap(({ type, money_list: [sales = 0, bonus = 0], explain }) => {
    switch (type) {
      case eAwardType.regular: {
        const bonuses = regularBonuses.some(Boolean) ? inYuan(...regularBonuses) : ''
        return { name: '常规推广奖励', sales: inYuan(...regularSales), bonus: bonuses, explain }
      }
      case eAwardType.upgrade:
        return { name: '小课转大课奖励', sales: `${sales}%`, bonus: bonus ? `${bonus}%` : '', explain }
      case eAwardType.completion:
        return { name: '完课奖励', sales: inYuan(sales), bonus: bonus ? inYuan(bonus) : '', explain }
      default:
        return []
    }
  })
}
