import { apps, existingApp, isOfSubject } from '../courses/apps.ts'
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

function circle(number: number, title: string, channel: number, class_type = ''): Circle {
  const dist_name = channels.find(({ id }) => id === channel)!.title
  return {
    _id: `c${number}`,
    title,
    icon: `demo/article/${title}.svg`,
    dist_id: String(channel),
    dist_name,
    app_id: '',
    class_type,
  }
}

/** The circle of an education app bears the app's name and icon. */
function appCircle(number: number, app_id: string, channel: number, class_type = ''): Circle {
  const { title, pic } = existingApp(app_id)
  return { ...circle(number, title, channel, class_type), icon: pic, app_id }
}

const firstCircles = [
  circle(101, '作业不拖拉', 13, 's9'),
  appCircle(102, 'a1', 13, 's2'),
  circle(103, '睡前十五分钟', 14),
  appCircle(104, 'a2', 14),
  circle(105, '带娃去露营', 15),
  circle(106, '早餐不重样', 16),
  circle(107, '幼升小互助', 11),
  circle(108, '小升初经验谈', 12),
  appCircle(109, 'a9', 13, 's3'),
  appCircle(110, 'a3', 13, 's1'),
  circle(111, '整本书阅读打卡', 13, 's1'),
  circle(112, '口算每日一页', 13, 's2'),
  appCircle(113, 'a4', 13, 's4'),
  circle(114, '错题本交流', 13, 's9'),
  circle(115, '上海幼升小材料准备', 11),
  circle(116, '绘本漂流', 14),
  circle(117, '周末逛博物馆', 15),
  circle(118, '周末骑行亲子队', 15),
  circle(119, '长高营养餐', 16),
  circle(120, '情绪急救箱', 17),
  circle(121, '二胎家庭相处', 17),
  circle(122, '文具好物清单', 18),
]

const MATHS = '102'

/** Every education app has a circle. */
const circlesOfOtherApps = apps
  .filter(({ id }) => !firstCircles.some(({ app_id }) => app_id === id))
  .map((app) => appCircle(200 + Number(app.id.slice(1)), app.id, 13, isOfSubject(app, MATHS) ? 's2' : 's9'))

export const circles = [...firstCircles, ...circlesOfOtherApps]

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
