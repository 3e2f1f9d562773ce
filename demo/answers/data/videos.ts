/*
 * Holds four seeded video threads and gives them the fields they share, such as circle and
 * channel, along with a time counted back from `now`.
 */
import { newThreadType } from '../../../src/core/content/enums.ts'
import { DAY } from '../../frame/clock.ts'

const MOTHER_LIN = '10001'

const film = (video_id: string, picture: string) => ({
  type: newThreadType.VIDEO,
  video_id,
  cover: `demo/article/${picture}.svg`,
})

/**
 * The place decides the age: the first is 20 days old, the next 21, then 22 and 23. A video put at
 * the top makes the others a day older.
 */
const VIDEOS = [
  {
    ...{ id: 't1191', by: MOTHER_LIN, title: '小满给弟弟讲绘本，讲着讲着自己编了个结尾', likes: 46, comments: 8 },
    more: film('reading', '阅读绘本-3'),
  },
  {
    ...{ id: 't1192', by: '10009', title: '一本书读三遍，每一遍问的问题都不一样', likes: 873, comments: 230 },
    more: film('reading', '阅读绘本-5'),
  },
  {
    ...{ id: 't1193', by: '10013', title: '孩子生病在家，这样陪他读书不费神', likes: 3, comments: 0 },
    more: film('fever', '医生讲健康-1'),
  },
  {
    ...{ id: 't1194', by: MOTHER_LIN, title: '睡前十分钟，我们家的共读实录', likes: 0, comments: 0 },
    more: film('endless', '阅读绘本-6'),
  },
]

/** Videos of the reading circle: the first parent's own, a much discussed one, one without floors, one in transcoding */
export const videoThreads = (now: number) =>
  VIDEOS.map((video, place) => ({
    ...video,
    ...{ text: '', channel: 14, circle: 'c103', isOffFeed: true, timestamp: now - (20 + place) * DAY },
  }))
