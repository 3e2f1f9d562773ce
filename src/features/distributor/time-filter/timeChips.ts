/** The `type` of a chip, as the server numbers it too. No chip stands for a custom range. */
export const eTimeType = { all: -1, today: 1, yesterday: 2, lastWeek: 3, custom: 4 } as const

export interface TimeChip {
  name: string
  title: string
  type: number
}

export const timeChips: TimeChip[] = [
  { name: 'all', title: '全部', type: eTimeType.all },
  { name: 'totody', title: '今日', type: eTimeType.today },
  { name: ' yesterday', title: '昨日', type: eTimeType.yesterday },
  { name: 'nearly', title: '近7日', type: eTimeType.lastWeek },
]
