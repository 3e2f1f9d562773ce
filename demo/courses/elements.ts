/*
 * Answers with a table of course elements for the asked apps, grouped by subject and made of typed
 * rows. Small builders give the rows one common shape, `groupsOf` arranges them for one subject,
 * and `elementsOf` wraps them with the facts of the app. Values come from the app's own fields and
 * filter choices where it has them; the rest is drawn by dice seeded with app and subject.
 */
import { eFillStyle, eJudgement } from '../../src/features/courses/enums.ts'
import type { AppCourseElements, CourseElement, Judgement } from '../../src/features/courses/records.ts'
import { listOf, text } from '../../src/kit/check.ts'
import { on } from '../frame/commands.ts'
import { dice } from '../pictures/dice.ts'
import { type App, appById, apps } from './apps.ts'
import { choicesOf } from './filters.ts'

// The rows repeat what the filters know of an app, so that the two never disagree.

const { yes, paid, no } = eJudgement

/**
 * `as const` keeps `usable` at the literal type 0 or 1 instead of widening it to number.
 */
const row = (id: number, name: string, isUsable = true) =>
  ({ id: String(id), name, usable: isUsable ? 1 : 0, remark: '' }) as const

/**
 * An empty value marks the row as not usable. The trial and refund rows of a free app rely on
 * this.
 */
const textRow = (id: number, name: string, value: string): CourseElement => ({
  ...row(id, name, value !== ''),
  fill_style: eFillStyle.text,
  value,
})

/**
 * Unlike a text row, this one stays usable even when the list is empty.
 */
const textsRow = (id: number, name: string, value: string[]): CourseElement => ({
  ...row(id, name),
  fill_style: eFillStyle.texts,
  value,
})

const judgedRow = (id: number, name: string, ...value: Judgement[]): CourseElement => ({
  ...row(id, name),
  fill_style: eFillStyle.judgements,
  value,
})

/** The app's choices in the filter group of that name */
function choicesRow(id: number, name: string, app: App): CourseElement {
  // The answer carries the whole group for display, while `value` holds just the picked ids, in
  // the group's order. An app with the first two devices gets 3071 and 3072 out of 3071 to 3074.
  const alternate_list = choicesOf(name).map(({ _id, name }) => ({ id: _id, name }))
  const value = alternate_list.map(({ id }) => id).filter((id) => app.choices.includes(id))
  return { ...row(id, name, value.length > 0), fill_style: eFillStyle.ids, value, alternate_list }
}

/**
 * An app stores choice ids only, so a choice known by name has to be looked up in its group first.
 */
const meets = (app: App, group: string, choice: string) =>
  choicesOf(group).some(({ _id, name }) => name === choice && app.choices.includes(_id))

const CONTENTS: Partial<Record<string, string[]>> = {
  语文: ['识字与写字', '古诗文诵读', '整本书阅读', '看图写话'],
  数学: ['数与运算', '图形与空间', '逻辑推理', '生活中的数学'],
  英语: ['字母与发音', '日常对话', '绘本阅读', '儿歌童谣'],
  科学: ['动物与植物', '声光电', '地球与天空'],
  美术: ['线条与色彩', '手工制作', '名画欣赏'],
  编程: ['顺序与循环', '条件判断', '小游戏创作'],
}

function groupsOf(app: App, subject: string) {
  // The subject is part of the seed, so that two subjects of one app are drawn independently of
  // each other.
  const { pick, some, between } = dice(`${app.id}/${subject}`)
  const isFree = meets(app, '收费方式', '完全免费')
  // The name must match a choice of 课后服务 exactly, or the service counts as not offered. An offered
  // service is included in a free app; otherwise one of the three entries to pick from makes it
  // cost extra. Without the service, the extra judgements in `more` are dropped too.
  const service = (id: number, name: string, line: string, ...more: Judgement[]) =>
    meets(app, '课后服务', name)
      ? judgedRow(id, name, { id: isFree ? yes : pick([yes, yes, paid]), desc: [line] }, ...more)
      : judgedRow(id, name, { id: no, desc: [] })

  const groups = {
    基本信息: [
      textRow(411, '适合年龄', `${app.ages[0]}-${app.ages[1]}岁`),
      choicesRow(412, '学习目标', app),
      choicesRow(413, '适用设备', app),
      textRow(414, '授课语言', subject === '英语' ? '中英双语' : '普通话'),
    ],
    课程内容: [
      textsRow(421, '内容板块', some(CONTENTS[subject] ?? [], between(1, 3))),
      choicesRow(422, '教材版本', app),
      { ...textRow(423, '单节时长', `${pick([10, 15, 20])}分钟`), remark: '指一节正课的平均时长，不含课后练习。' },
      textRow(424, '每周课时', `${app.weeklyLessons}节`),
      choicesRow(425, '授课老师', app),
      ...(app.kind.name === '练习工具' ? [textRow(426, '题目数量', `约${between(8, 60) * 100}道`)] : []),
    ],
    课后服务: [
      service(431, '作业批改', '提交后当天批改'),
      service(432, '老师答疑', '文字和语音答疑', { id: no, desc: ['视频连线'] }),
      service(433, '学习报告', '每周一份'),
      service(434, '错题本', '自动收录，可打印'),
      service(435, '一对一学习规划', '每学期一次'),
    ],
    家长关心: [
      judgedRow(441, '护眼提醒', { id: yes, desc: ['每20分钟提醒休息'] }),
      judgedRow(442, '时长管理', { id: yes, desc: [] }),
      judgedRow(443, '第三方广告', { id: no, desc: [] }),
    ],
    价格与退费: [
      choicesRow(451, '收费方式', app),
      textRow(452, '免费试用', isFree ? '' : pick(['前两节', '7天', '14天'])),
      textRow(453, '退费规则', isFree ? '' : '以购买页的说明为准'),
    ],
  }
  // Ids follow the order in which the groups are written, 41 to 45, and match the first two digits
  // of their row ids. A group inserted in between would break that match.
  return Object.entries(groups).map(([name, ele_list], place) => ({ type_id: String(41 + place), name, ele_list }))
}

/**
 * Subjects other than the asked one are still listed, with an empty `list`, so the client learns
 * of them without their rows.
 */
const elementsOf = (app: App, subjectId: string): AppCourseElements => ({
  app_id: app.id,
  app_name: app.title,
  app_pic: app.pic,
  is_show_compare: app.isKeptFromComparison ? 0 : 1,
  hot_score: app.hot_score,
  download_score: app.download_score,
  rel_app: app.maker
    ? apps.filter((other) => other !== app && other.maker === app.maker).map(({ title }) => ({ name: title }))
    : undefined,
  subject_ele_list: app.subjects.map(({ id, name }) => ({
    subject_id: id,
    subject_name: name,
    course_type_name: app.kind.name,
    list: id === subjectId ? groupsOf(app, name) : [],
  })),
})

// An unknown id is left out instead of ending the command, as `existingApp` would. The rest keep
// the order in which they were asked for.
on('cmdGetAppCourseElements', { takes: { app_id_array: listOf(text), subject_id: text } }, ({ data }) => ({
  list: data.app_id_array.flatMap((id) => appById(id) ?? []).map((app) => elementsOf(app, data.subject_id)),
}))
