/*
 * Answers the feeds of threads and goods that go with a course or an enrolment district, and tells
 * whether a child's height or weight is due for measuring. A feed's subject leads to a list of
 * words, and whatever has one of them in its title belongs. tabsOf decides which tabs the user is
 * offered, and the messages command asks it again, so only an offered tab can be opened.
 */
import { newThreadType } from '../../src/core/content/enums.ts'
import type { ThreadInfo } from '../../src/core/content/records.ts'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { type FeedSubject, feedTabType } from '../../src/features/lessons/topics/commands.ts'
import type { ProductListItem } from '../../src/features/mall/records.ts'
import { number, text, textOrNumber } from '../../src/kit/check.ts'
import type { User } from '../account/users.ts'
import { measurementsOf } from '../children/measurements.ts'
import { isDistributor } from '../distributor/members.ts'
import { DAY, now } from '../frame/clock.ts'
import { fail, on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { allGoods, isOnSale } from '../mall/goods.ts'
import { listItemOf } from '../mall/views.ts'
import { questionOf, type Thread, threadInfo, threadsFor } from '../reading/threads.ts'
import { familyCourseRows, studyCourseRows } from './courses.ts'

/** A tab holds what has one of the course's words in its title. 学会交朋友 has no words, and so no tabs. */
const COURSE_WORDS: Record<string, string[]> = {
  好好睡觉: ['睡', '关灯', '晚安'],
  自己吃饭: ['吃', '饭', '早餐', '挑食'],
  孩子发脾气的时候: ['脾气', '情绪', '哭', '吼', '沟通'],
  第一次上幼儿园: ['幼儿园', '入园', '水杯'],
  陪宝宝学说话: ['说话', '绘本'],
  女孩的身体变化: ['青春期', '女儿', '发育', '沟通'],
  男孩的身体变化: ['青春期', '儿子', '发育', '沟通'],
  身高管理: ['身高', '长高', '高钙', '跑鞋', '号足球'],
  体重管理: ['体重', '早餐', '零食', '挑食', '运动'],
  拼音不难: ['拼音', '识字', '注音'],
  生活里的数学: ['数学', '口算', '算盘'],
  英语绘本这样读: ['英语', '绘本'],
  写作业不拖拉: ['作业', '错题', '闹钟', '台灯'],
  作业错题本怎么用: ['错题', '复习', '考试', '作业'],
}
const ENROLMENT_WORDS = ['幼升小', '入学', '幼小衔接', '一年级', '学区', '学校', '报名']
const DISTRICT = '3'

const { questions, posts, articles, goods } = feedTabType
const tab = (type: number, name: string) => ({ id: type, type, name })
const COURSE_TABS = [tab(articles, '文章'), tab(questions, '问答'), tab(posts, '讨论'), tab(goods, '好物')]
const DISTRICT_TABS = [tab(posts, '主题贴'), tab(questions, '问答')]

/**
 * A district has the same words whatever its unit. A course is found by its id as text and its
 * words by its name, so a renamed course loses its tabs unless COURSE_WORDS follows.
 */
function wordsOf({ type, unit }: FeedSubject) {
  if (type === DISTRICT) return ENROLMENT_WORDS
  const course = [...familyCourseRows, ...studyCourseRows].find(({ Id }) => String(Id) === unit)
  return COURSE_WORDS[course?.Name ?? ''] ?? []
}

function tabOf({ more }: Thread): number {
  // An answer carries the id of its question and shares its tab, whatever its own type, so this
  // check comes first.
  if (more?.type === newThreadType.ASK || more?.ask_id) return questions
  return more?.type === newThreadType.FEED ? articles : posts
}

const isAbout = (subject: FeedSubject, title: string) => wordsOf(subject).some((word) => title.includes(word))

const goodsOf = (subject: FeedSubject) => allGoods().filter((one) => isOnSale(one) && isAbout(subject, one.title))

/** One answer stands for all to its question, which would else fill the tab with one title. */
const isNoFurtherAnswer = ({ more }: Thread, place: number, all: Thread[]) =>
  !more?.ask_id || all.findIndex((other) => other.more?.ask_id === more.ask_id) === place

/**
 * An answer is matched by the title of its question. Sorting comes before isNoFurtherAnswer, which
 * keeps the first answer to each question, so the newest one is shown.
 */
const threadsOf = (subject: FeedSubject, tabType: number, viewer: User) =>
  threadsFor(viewer)
    .filter((thread) => tabOf(thread) === tabType && isAbout(subject, (questionOf(thread) ?? thread).title))
    .sort((a, b) => b.timestamp - a.timestamp)
    .filter(isNoFurtherAnswer)

/** Parents can fill the tabs of questions and posts; the others are offered only when they hold something. */
function tabsOf(subject: FeedSubject, viewer: User) {
  if (subject.type === DISTRICT) return DISTRICT_TABS
  // No words means no tabs at all, not an empty list.
  if (!wordsOf(subject).length) return undefined
  return COURSE_TABS.filter(({ type }) => {
    if (type === goods) return goodsOf(subject).length
    return type !== articles || threadsOf(subject, articles, viewer).length
  })
}

const SUBJECT = { type: text, subject: text, unit: text }

on('getFamEduFeedsIdList', { takes: SUBJECT }, ({ data, user }) => ({ content: tabsOf(data, user) }))

on(
  'getFamEduMessages',
  { takes: { ...SUBJECT, tag_content: number, tag_id: textOrNumber, anchor: text } },
  ({ data, user }) => {
    // An empty tab of articles or goods isn't offered, so asking for it fails like an unknown id.
    const { type } = tabsOf(data, user)?.find(({ id }) => id === Number(data.tag_id)) ?? fail(errorCode.ERR_MSG_PARAM)
    const all: (ThreadInfo | ProductListItem)[] =
      type === goods
        ? goodsOf(data).map((one) => listItemOf(one, user))
        : threadsOf(data, type, user).map((thread) => threadInfo(thread, user))
    const { entries, anchor } = pageOf(all, data.anchor)
    return { content_list: entries, anchor, is_distributor: Number(isDistributor(user.uid)) }
  },
)

const MEASURING_PERIOD = 90 * DAY

/**
 * A child without measurements is due, since every() holds for an empty list; a user without
 * children has nothing due. With heights 100 and 20 days old a child isn't due, as the later one
 * is within the 90 days.
 */
const isDue = ({ children }: User, kind: 'height' | 'weight') =>
  children.some((child) => measurementsOf(child)[kind].every(({ date }) => date < now() - MEASURING_PERIOD))

on('comPromptFamEdu', {}, ({ user }) => ({
  prompt_hight: Number(isDue(user, 'height')),
  prompt_weight: Number(isDue(user, 'weight')),
}))
