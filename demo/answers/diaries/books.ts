import type { DiaryBookInfo } from '../../../src/core/content/diaries/records.ts'
import { errorCode } from '../../../src/core/server/errorCode.ts'
import { DAY, now } from '../../frame/clock.ts'
import { fail } from '../../frame/commands.ts'
import { kept } from '../../frame/store.ts'

/** A parent's record of learning with one education app. Its entries lie among the threads. */
export interface Book extends Pick<DiaryBookInfo, 'title' | 'app_id' | 'cost' | 'star' | 'tag_others' | 'areas'> {
  id: string
  by: string
  /** One of the app's goods; '' for an app without any */
  course: string
  /** The partition */
  channel: number
  timestamp: number
  isRecommended?: boolean
  deleted?: boolean
}

const INTERESTS = 14

const SEEDS = [
  { id: 'd60', by: '10001', title: '七天计算训练营打卡', app_id: 'a1', course: '2032', cost: 0, star: 0, days: 1 },
  { id: 'd40', by: '10014', title: '小夏的数学闯关日记', app_id: 'a1', course: '2031', cost: 19900, star: 8, days: 20 },
  { id: 'd30', by: '10001', title: '小满的共读日记', app_id: 'a30', course: '', cost: 9900, star: 8, days: 30 },
  {
    id: 'd50',
    by: '10013',
    title: '一天一首，跟着古诗走',
    app_id: 'a3',
    course: '2021',
    cost: 12800,
    star: 8,
    days: 60,
  },
  { id: 'd20', by: '10019', title: '宁宁的画画日记', app_id: 'a2', course: '2025', cost: 19900, star: 10, days: 95 },
]

/** The newest first. Deleted ones stay, since bills and notices name them. */
export const diaryBooks = kept('diary books', () =>
  SEEDS.map(
    ({ days, ...seed }): Book => ({
      ...seed,
      channel: INTERESTS,
      timestamp: now() - days * DAY,
      tag_others: { lower_age: 3, upper_age: 9 },
      areas: [],
      isRecommended: seed.id === 'd20',
    }),
  ),
)

export const liveBooks = () => diaryBooks().filter(({ deleted }) => !deleted)

export const booksBy = (uid: string) => liveBooks().filter(({ by }) => by === uid)

/** The book, unless it is gone: then the command ends. */
export const existingBook = (id: string) =>
  liveBooks().find((book) => book.id === id) ?? fail(errorCode.ERR_DIARY_BOOK_NOT_EXIST)
