/*
 * Builds the feedback history that one demo user starts with: a note of the staff, then exchanges
 * of a message, its pictures if any, and an answer. Times are counted back from today, so the
 * history keeps its age whenever the demo starts.
 */
import { eFeedbackType, type FeedbackItem } from '../../../src/features/search/help/commands.ts'
import { DAY, HOUR, startOfToday } from '../../frame/clock.ts'
import { goodsById } from '../../mall/goods.ts'

const NOTE_OF_THE_STAFF = 2

/** With the goods whose pictures she sent along */
const EXCHANGES: [daysAgo: number, feedback: string, answer: string, goods?: string][] = [
  [160, '希望能加一个夜间模式，晚上哄睡时看手机太亮了。', '已经安排上了，下个版本可以在“设置”里打开。'],
  [131, '身高记录填错了，找不到在哪里改。', '在身高页面点“管理”，就能修改或删除每一条记录。'],
  [102, '学校库里我们小区对口的小学好像变了。', '谢谢提醒！已经按今年的政策更新了。'],
  [88, '台灯的详情页写着三档亮度，收到的是五档。', '厂家升级了型号，详情页已经改过来了。', '1001'],
  [64, '写到一半的帖子，接了个电话就没了。', '抱歉！现在离开编辑页时会先问您要不要保存草稿。'],
  [47, '优惠券快过期时能提醒一下吗？', '好建议，我们记下了，会和产品同事商量。'],
  [33, '有人在评论区发广告。', '已经删除并处理了该账号。下次可以直接点“举报”，会更快。'],
  [19, '想给两个孩子分别看适龄的课程。', '可以的，在“学习辅导”顶部点孩子的头像就能切换。'],
  [9, '书包的尺码表有点看不清。', '已经换成清晰的图片，您再看看。', '1003'],
  [
    3,
    '绘本很好，就是包装太简单，书角压了一点。',
    '很抱歉！已经请仓库给书加护角。需要换货的话，可以在订单里申请售后。',
    '1002',
  ],
]

/**
 * The result must run from oldest to newest, because the feedback pages are cut by place. So the
 * note lies 161 days back, before the first exchange at 160, and the days in `EXCHANGES` have to
 * fall.
 */
export const seededFeedback = (): FeedbackItem[] => [
  { is_edit: 1, type: NOTE_OF_THE_STAFF, content: '老用户，回复请优先', ts: startOfToday() - 161 * DAY },
  ...EXCHANGES.flatMap(([daysAgo, feedback, answer, goods = ''], place) => {
    // Each at another time of the staff's working day
    const ts = startOfToday() - daysAgo * DAY + 9 * HOUR + place * 2500
    // Skips the first picture of the goods, then takes two for 1001 and one for the others.
    const pictures = goodsById(goods)?.ppt.slice(1, goods === '1001' ? 3 : 2) ?? []
    // Pictures share the time of their message, and the answer follows three hours later. The
    // third exchange, at place 2, starts 5000 seconds after nine, at 10:23:20, and is answered at
    // 13:23:20.
    return [
      { is_edit: 0, type: eFeedbackType.text, content: feedback, ts },
      ...pictures.map((content) => ({ is_edit: 0, type: eFeedbackType.picture, content, ts })),
      { is_edit: 1, type: eFeedbackType.text, content: answer, ts: ts + 3 * HOUR },
    ]
  }),
]
