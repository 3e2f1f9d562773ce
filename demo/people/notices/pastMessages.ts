/*
 * Holds the messages that `seeds.ts` leaves as past notices for the first parent and the main
 * distributor. A keyed message is a function of its notice's time, so that the dates inside it
 * keep their distance from the notice whenever the demo runs. It gives the key of a text and then
 * the parameters, whose order matters. Other messages are content blocks in JSON, and rewards are
 * records without a time.
 */
import {
  eNoticeOffer,
  type IncomeNotice,
  type KeyedParameters,
  notify_income_type,
} from '../../../src/features/people/notices/records.ts'
import { eIncomeStatus } from '../../../src/features/promotion/income/records.ts'
import { ESSAY_IDS } from '../../activities/essayIds.ts'
import { DAY, HOUR } from '../../frame/clock.ts'

const HOMEWORK = '晚上十点才写完作业？我们这样改了一个月，现在八点半就能关灯'
const BEDTIME = '睡前故事讲到一半我先睡着了，小满接着讲完了'
const PINYIN = '幼升小要不要提前学拼音？'
const ESSAYS = '晚安征文：睡前时光'
const ANSWER = JSON.stringify([{ type: 't_0', content: '我家没有提前学，开学头两个月每晚陪着读十分钟。' }])
/**
 * The states go in pairs, the old one before the new: the text of `article_delete` puts them at
 * {2} and {3}, with the reason at {4}.
 */
const [UNDER_REVIEW, PUBLISHED, REFUSED, DELETED] = [1, 2, 3, 4]

/** What the app has told the first parent, the newest first. `at` is the time of the notice. */
export const pastKeyedNotices: ((at: number) => KeyedParameters)[] = [
  () => ['comment_vote_notice', '元旦去哪儿玩？', 'vote1', '', 't1101'],
  () => ['huojiangtongzhi', ESSAYS, 't1020', BEDTIME, '二等奖', '20元优惠券', ESSAY_IDS.ended],
  (at) => ['withdraw_result_message1', at - HOUR, '200.00'],
  () => ['message_subscribe_wechatVIP'],
  () => ['fenxiao_message_invite', '乔乔妈在浦东', '10003', { type: eNoticeOffer.invitation }],
  () => ['answer_comment_reward', 'q1107', 2200, ''],
  () => ['merchants_off_shelves_tip1', HOMEWORK, 't1001', '静音倒计时器', ''],
  () => ['diary_to_modify', 'd30', '小满的共读日记'],
  () => ['comment_delete_notice', '闲置的点读笔转让，有需要的加我', 2, ''],
  () => ['article_comments_delete', BEDTIME, '', 't1020'],
  () => ['answer_comments_delete', ANSWER, 'q1009', 's1103'],
  () => ['canyutongzhi', ESSAYS, ESSAY_IDS.ended],
  (at) => ['withdraw_result_message2', at - 60, '88.00'],
  () => ['article_delete', '班级群里的接龙名单', PUBLISHED, DELETED, 4],
  () => ['question_delete', '有人知道附近哪里修自行车吗？', UNDER_REVIEW, REFUSED, 5],
  () => ['answer_delete', PINYIN, 'q1009', '', UNDER_REVIEW, REFUSED, -1],
  (at) => ['withdraw_fail_message', at - 7200, '50.00', '收款账号不存在'],
  () => ['merchants_off_shelves_tip2', BEDTIME, 't1020', '云朵小夜灯', ''],
  () => ['diary_no_pass', '', '谷雨的英语启蒙', '图片不清晰或有水印'],
  () => ['diary_item_not_on_sell', '', '暑假练字二十天'],
  (at) => ['withdraw_result_message3', at - HOUR, '30.00'],
  (at) => ['withdraw_result_message4', at - HOUR, '120.00'],
  (at) => ['withdraw_fail_message1', at - 7200, '60.00'],
]

/**
 * The newest comes first here too. The last entry names a time after its notice, but that is still
 * past: at a step of 9 days the fourth notice lies about 83 days back, and the time it names about
 * 82.
 */
export const pastDistributionNotices: ((at: number) => KeyedParameters)[] = [
  (at) => ['shouyishenhe_notice_tips2', at - DAY, '截图中看不到时间'],
  (at) => ['shouyishenhe_notice_tips1', at - DAY],
  (at) => ['withdraw_result_message1', at - HOUR, '500.00'],
  (at) => ['fenxiao_forbidden_tip1', at + DAY],
]

/**
 * A link is a block of its own after the words: its label is in `input_link_name` and its address
 * in `content`.
 */
const withLink = (words: string, input_link_name: string, address: string) =>
  JSON.stringify([
    { type: 't_0', content: words },
    { type: 'a_0', input_link_name, content: address },
  ])

export const WELCOME = JSON.stringify([{ type: 't_0', content: '欢迎来到 Velmora，先去认识几位家长吧。' }])
export const RECOMMENDED = withLink(
  '您的帖子被推荐到首页，已有 386 位家长点赞。',
  '去看看',
  '/pages/index/news/news?id=t1001',
)
export const MONTH_OF_SALES = withLink(
  '本月有 4 位家长通过您的分享下单。',
  '查看我的客户',
  '/mine/distributor/client/client',
)

const { settled: status } = eIncomeStatus

/**
 * `ts` is left out because the notice keeps its own time, which the seeds set when they leave it.
 */
export const pastRewards: Omit<IncomeNotice, 'ts'>[] = [
  { type: notify_income_type.invite_friend, status, money: 500, desc: '好友完成首次消费' },
  { type: notify_income_type.manage_banlance, status, money: 1000, desc: '包裹晚到了两天，这是我们的一点补偿' },
  { type: notify_income_type.activity_new, status, money: 100, desc: '完善孩子档案' },
]
