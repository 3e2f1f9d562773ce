/*
 * Checks the words, the links and the one-line previews made from system notices. The first table
 * joins the text of the segments; the second opens the segments that carry a link and compares the
 * pages reached. The last one covers notices that bring their own content, broken or absent
 * content, and a keyed notice with a fixed preview line.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { openedPages } from '@/testing/opened'
import { actAs } from '@/testing/user'
import type { KeyedParameters } from '../records'
import { getSystemNoticeContent, getSystemNoticeContentText, openNoticeLink } from './systemNoticeMgr'

vi.mock('@/kit/pages')

beforeEach(() => {
  vi.clearAllMocks()
  fakeServer()
  actAs()
})

const keyed = (...parame_list: KeyedParameters) => ({ sub_type: 1, parame_list })
/**
 * Unix seconds of 5 March 2025, 12:07:09 in the local time zone; months count from 0, so 2 is
 * March. The expected texts show local time too, so the rows hold in other time zones.
 */
const NOON = new Date(2025, 2, 5, 12, 7, 9).getTime() / 1000
/**
 * Ten characters inside a content block. The expected title has the first nine, so the row checks
 * both that the JSON is unpacked and that the text is cut.
 */
const ANSWER = JSON.stringify([{ type: 't_0', content: '一二三四五六七八九十' }])

// biome-ignore format: a table
it.each<[KeyedParameters, string]>([
  [['comment_delete_notice', '好', 2, 'x'], '您的评论“好”因含有广告信息已被删除'],
  [['article_delete', '甲', 2, 4, -1], '原来处于已发布状态，现已改为已删除，原因：内容不符合社区规范'],
  [['answer_delete', '甲', 'q1', 's1', 1, 3, 999], '“甲”下的回答原来处于待审核状态，现已改为未通过，原因：'],
  [['answer_comments_delete', ANSWER, 'q1', 's1'], '“一二三四五六七八九”'],
  [['merchants_off_shelves_tip1', '甲', 't1', '台灯', '9'], '《甲》里推荐的商品“台灯”'],
  [['answer_comment_reward', 'q1', 2200, 0], '（点此查看）已经结束，赏金22.00元'],
  [['withdraw_fail_message1', NOON, 2200], '您于2025-03-05 12:07申请提现的2200元'],
  [['shouyishenhe_notice_tips2', NOON, '模糊'], '您于2025-03-05 12:07:09提交的收益审核未通过，原因：模糊'],
  [['fenxiao_notice_tips3', '小满', { type: 2 }, '台灯'], '您的客户小满对“台灯”'],
  [['diary_no_pass', 'd1', '甲'], '原因：{2}'],
])('words %j', async (parameters, words) => {
  const segments = await getSystemNoticeContent(keyed(...parameters))
  expect(segments.map(({ text }) => text).join('')).toContain(words)
})

// biome-ignore format: a table
it.each<[KeyedParameters, Record<string, string>]>([
  [['answer_comments_delete', '甲', 'q1', 's1'], { 甲: 'answer-detail?questionId=q1&answerId=s1' }],
  [['diary_to_modify', 'd1', '甲'], { '.': 'web_view?urlkey=notice-link' }],
  [['huojiangtongzhi', '征文', 't1', '甲', '一等奖', '金币', 7], { 甲: 'news?id=t1', 获奖作品页: 'result?activityId=7&rewardId=2' }],
])('links the values of %j', async (parameters, links) => {
  const linked = (await getSystemNoticeContent(keyed(...parameters))).filter(({ gotoInfo }) => gotoInfo)
  // Opened one after another, so the pages are recorded in the order of the segments.
  for (const { gotoInfo } of linked) await openNoticeLink(gotoInfo!)
  expect(linked.map(({ text }) => text)).toEqual(Object.keys(links).map((text) => expect.stringContaining(text)))
  expect(openedPages()).toEqual(Object.values(links).map((page) => expect.stringContaining(page)))
})

/**
 * `textarea` wins over `content`, the picture block adds nothing, a list of strings is joined, and
 * the link block shows its name instead of its address: 甲 + 乙丙 + 去看看.
 */
const BLOCKS = [
  { type: 't_0', textarea: '甲', content: '不是这个' },
  { type: 'p_0', content: 'a.png' },
  { type: 't_u', content: ['乙', '丙'] },
  { type: 'a_0', input_link_name: '去看看', content: '/mine/setting' },
]

it.each([
  [{ sub_type: 1, parame_list: [] as [], content: JSON.stringify(BLOCKS) }, '甲乙丙去看看'],
  [{ sub_type: 2, content: '{"type":' }, ''],
  [{ sub_type: 2 }, ''],
  [keyed('diary_item_not_on_sell', 'd1', '甲'), '您发表标题为甲的日记本由于其对应的商品已下架'],
])('previews %j', async (notice, line) => {
  expect(await getSystemNoticeContentText(notice)).toBe(line)
})
