/*
 * Seeds the articles of one author: a post with two votes, a question, an answer and three diary
 * entries. The helper own fills in the author and default counts, and each call adds what is
 * special to its kind.
 */
import { newThreadType } from '../../../src/core/content/enums.ts'
import type { Article } from './articles.ts'

const MOTHER_LIN = '10001'
/**
 * Spread into the more of each entry, which adds its own date, so that all three belong to the
 * same diary book.
 */
const DIARY = { type: newThreadType.DIARY, diarybook_id: 'd30' }

/**
 * The last argument is spread last, so it can override the 12 likes and 3 comments. A key called
 * more inside it is the article's own field.
 */
const own = (id: string, channel: number, title: string, text: string, more: Partial<Article> = {}): Article => ({
  id,
  by: MOTHER_LIN,
  channel,
  title,
  text,
  likes: 12,
  comments: 3,
  ...more,
})

/** What the first of the demo's parents has written in the app, and so can edit there. */
export const ownArticles: Article[] = [
  own('t1101', 15, '元旦三天假，带两个娃去哪儿？帮我选一个', '', {
    circle: 'c105',
    contentHtml: JSON.stringify([
      { type: 't_0', content: '小满想看海，谷雨只要有沙子就行。' },
      { type: 't_0', content: '开车不超过三小时的地方，我挑了几个，大家帮忙投一票。' },
      { type: 'edu_vote', content: 'vote1' },
      { type: 't_0', content: '另外，这些东西哪几样是去了才发现忘带的？' },
      { type: 'edu_vote', content: 'vote2' },
    ]),
  }),
  own('q1102', 13, '一年级每天要不要检查作业？', '老师说让孩子自己来，可是不看又怕她漏掉。大家都是怎么做的？', {
    more: { type: newThreadType.ASK, is_reward: 1, reward_money: 2000 },
  }),
  own('s1103', 11, '幼升小要不要提前学拼音？', '小满没学，第三周就跟上了。把时间留给一起读书，更值。', {
    more: { type: newThreadType.answer, ask_id: 'q1009' },
  }),
  own('d1104', 14, '第五天：自己翻完了一本', '没有字的那种，她讲给弟弟听。', {
    daysAgo: 10,
    more: { ...DIARY, date: 5 },
  }),
  own('d1105', 14, '第六天：认出了“月”', '在超市的招牌上，喊得整条街都听见了。', {
    daysAgo: 9,
    more: { ...DIARY, date: 6 },
  }),
  own('d1106', 14, '第七天：睡着了，没读成', '明天补上。', { daysAgo: 8, more: { ...DIARY, date: 7 } }),
]
