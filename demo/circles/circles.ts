import { mathsApps } from '../courses/data/mathsApps.ts'
import { otherApps } from '../courses/data/otherApps.ts'
import { iconOf, type Seed } from '../courses/data/seed.ts'
import { channels } from '../feed/channels.ts'

export interface Circle {
  _id: string
  title: string
  icon: string
  /** The id of its channel */
  dist_id: string
  dist_name: string
  /** The education app that it is about, '' without one */
  app_id: string
  /** Its subject, '' in a channel without subjects */
  class_type: string
}

function circle(number: number, title: string, channel: number, app_id = '', class_type = ''): Circle {
  const dist_name = channels.find(({ id }) => id === channel)!.title
  return {
    _id: `c${number}`,
    title,
    icon: `demo/article/${title}.svg`,
    dist_id: String(channel),
    dist_name,
    app_id,
    class_type,
  }
}

const foundedByParents = [
  circle(101, '作业不拖拉', 13, '', 's9'),
  circle(102, '小学数学思维启蒙', 13, 'a1', 's2'),
  circle(103, '睡前十五分钟', 14),
  circle(104, '小小画家', 14, 'a2'),
  circle(105, '带娃去露营', 15),
  circle(106, '早餐不重样', 16),
  circle(107, '幼升小互助', 11),
  circle(108, '小升初经验谈', 12),
  circle(109, '英语跟读旧版', 13, 'a9', 's3'),
  circle(110, '每天一首古诗', 13, 'a3', 's1'),
  circle(111, '整本书阅读打卡', 13, '', 's1'),
  circle(112, '口算每日一页', 13, '', 's2'),
  circle(113, '自然拼读一起学', 13, 'a4', 's4'),
  circle(114, '错题本交流', 13, '', 's9'),
  circle(115, '上海幼升小材料准备', 11),
  circle(116, '绘本漂流', 14),
  circle(117, '周末逛博物馆', 15),
  circle(118, '周末骑行亲子队', 15),
  circle(119, '长高营养餐', 16),
  circle(120, '情绪急救箱', 17),
  circle(121, '二胎家庭相处', 17),
  circle(122, '文具好物清单', 18),
]

/** Every education app has a circle. Where parents have founded none, it bears the app's name and icon. */
const circlesOfApps = (apps: Seed[], subject: string) =>
  apps
    .filter(({ id }) => !foundedByParents.some(({ app_id }) => app_id === id))
    .map((app) => ({ ...circle(200 + Number(app.id.slice(1)), app.title, 13, app.id, subject), icon: iconOf(app) }))

export const circles = [...foundedByParents, ...circlesOfApps(mathsApps, 's2'), ...circlesOfApps(otherApps, 's9')]

/** The subjects of channels that order their circles by them, by the channel's id */
export const subjects: Record<number, { _id: string; name: string; subject_set_id: string }[]> = {
  13: [
    { _id: 's9', name: '学习习惯', subject_set_id: 'set9' },
    { _id: 's1', name: '小学语文', subject_set_id: 'set1' },
    { _id: 's2', name: '小学数学', subject_set_id: 'set2' },
    { _id: 's3', name: '小学英语', subject_set_id: 'set3' },
    { _id: 's4', name: '英语启蒙', subject_set_id: 'set3' },
  ],
}

export const subjectSets = [
  { id: 'set1', name: '语文' },
  { id: 'set2', name: '数学' },
  { id: 'set3', name: '英语' },
  { id: 'set9', name: '其他' },
]

/** Apps that are no longer on sale: nothing can be written about them. */
export const withdrawnApps = ['a9']
