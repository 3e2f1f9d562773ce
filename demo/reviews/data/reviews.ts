/**
 * Holds the reviews and replies that the demo starts with. Ids are not written down but follow
 * from the place in each list, and `answers` refers to places as well, so new entries belong at
 * the end: one put in between would renumber those after it and redirect answers.
 */
interface ReviewSeed {
  app_id: string
  /**
   * Must be the uid of an existing account, as the author is looked up by it without a check.
   */
  by: string
  /** In the order of the dimensions */
  stars: number[]
  /**
   * Stored as a hundred times this number: 1280 becomes a cost of 128000.
   */
  yuan: number
  daysAgo: number
  likes: number
  text: string
  pictures?: string[]
}

/** Their ids are "ar1", "ar2" and so on. */
export const reviewSeeds: ReviewSeed[] = [
  {
    ...{ app_id: 'a1', by: '10003', stars: [5, 4, 5, 4], yuan: 1280, daysAgo: 6, likes: 46 },
    text: '陪孩子用了四个月，说说真实感受。\n最喜欢的是每道题都要先动手摆，再把道理讲出来，孩子现在做应用题会自己画图了。一节十分钟左右，晚饭前正好学完。\n不足是后半段难度升得有点快，需要家长在旁边搭把手。',
    pictures: ['一起搭积木学数学', '书桌前写作业', '亲子阅读时间'],
  },
  {
    ...{ app_id: 'a5', by: '10001', stars: [4, 4, 5, 5], yuan: 98, daysAgo: 12, likes: 8 },
    text: '每天一页口算，写完马上批改，省了我不少事。错题第二天会再出一遍，这点很实用。',
    pictures: ['书桌前写作业'],
  },
  {
    ...{ app_id: 'a1', by: '10009', stars: [4, 4, 3, 5], yuan: 0, daysAgo: 20, likes: 3 },
    text: '只上了免费的几节，动画做得用心，没有广告。效果还要再看看。',
  },
]

/** Under the first review, the oldest first. `answers` is the number of another reply, from 1. */
export const replySeeds: { by: string; text: string; answers?: number }[] = [
  { by: '10002', text: '写得真细，请问孩子是几岁开始用的？' },
  { by: '10003', text: '六岁半，刚上一年级的时候。', answers: 1 },
  { by: '10020', text: '后半段确实难，我们在第九站卡了一个星期。' },
  { by: '10021', text: '可以退回去把第七站再玩一遍，我家就是这样过的。', answers: 3 },
  { by: '10008', text: '教具是另外买的，还是报课就送？' },
  { by: '10003', text: '年课送一盒，平时用家里的积木也行。', answers: 5 },
  { by: '10022', text: '先试了免费的，孩子挺喜欢，正在犹豫要不要报。' },
  { by: '10010', text: '让孩子把道理讲出来这一点特别好，会讲才是真懂了。' },
  { by: '10011', text: '用平板还是手机？有点担心眼睛。' },
  { by: '10003', text: '我们投到电视上，二十分钟它会提醒休息。', answers: 9 },
  { by: '10012', text: '和学校的进度对得上吗？' },
  { by: '10001', text: '收藏了，寒假带孩子试一试。' },
]
