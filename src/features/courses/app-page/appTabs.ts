import type { OnlineApp } from '../records'

/** The kinds of tab, as the query key `eTabType` names them. No page has a tab of reviews. */
export const eAppDetailTabType = { subject: 0, Diary: 1, Introduce: 2, Review: 3 } as const

export interface AppTab {
  type: number
  name: string
}

type App = Pick<OnlineApp, 'subject_list'>

export const tabsOf = ({ subject_list }: App): AppTab[] => [
  ...(subject_list.length ? [{ type: eAppDetailTabType.subject, name: '课程要素' }] : []),
  { type: eAppDetailTabType.Diary, name: '社区' },
  { type: eAppDetailTabType.Introduce, name: '详情' },
]

/** The tab that was asked for where the app has it, else its first. */
export function openingTab(app: App, asked?: string) {
  const types = tabsOf(app).map(({ type }) => type)
  return types.find((type) => String(type) === asked) ?? Math.min(...types)
}
