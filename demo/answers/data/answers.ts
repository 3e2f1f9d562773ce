/*
 * Holds the seeded answers and one further question, and turns them into threads. `answerThreads`
 * finds the question of each group by id, spreads the answers over the time since it was asked,
 * and then numbers them all in one run. The numbers follow from the order of the lists, and
 * `givenRewards` refers to them, so moving an entry would give its reward to another answer.
 */
import { newThreadType } from '../../../src/core/content/enums.ts'
import { DAY } from '../../frame/clock.ts'
import type { Article } from '../../reading/data/articles.ts'

/**
 * A short form to keep the lists readable. `by` is a number here and becomes a string id in the
 * thread; `anonymity` is left out for answers given under a name.
 */
type Answer = [by: number, likes: number, text: string, anonymity?: 1]

/**
 * The 29 answers to q1009 run from s1601 to s1629, so the first one to q1102 is s1630. Both ends
 * of that step appear in `givenRewards`.
 */
const FIRST_NUMBER = 1601

const PINYIN: Answer[] = [
  [
    10009,
    562,
    `教了十二年一年级，我的建议是：不用报班，但可以先混个脸熟。
# 提前学的孩子后来怎么样
头一个月确实轻松。到了十一月，两拨孩子就分不出来了，倒是有几个在外面学错了发音，改起来比从头学还费劲。
@拼音卡片-1
# 暑假可以做的三件事
- 把声母表贴在冰箱上，路过就念一个
- 每天一起读二十分钟，让孩子指着字
- 练握笔，先画线，再画圈
# 开学以后
每天回家把当天学的读三遍，周末连起来再读一遍。真正拉开差距的是这十分钟，不是暑假那两个月。
> 会听课，比会拼音值钱。`,
  ],
  [10003, 240, '乔乔零基础上的学，前三周确实吃力，每晚陪她读十分钟，期中就追平了。要有心理准备，但不用怕。'],
  [10014, 131, '说句不敢在班级群里说的：我们报了，花了六千，开学两个月优势就没了，还多了个上课走神的毛病。', 1],
  [10013, 96, '从发育上说，六岁前后对符号的理解差别很大。五岁要学三个月的东西，六岁半三周就会了。'],
  [10018, 88, '我带豆豆只做了一件事：每天念儿歌。耳朵里有了声调，学起来就快。'],
  [10007, 74, '五个孩子，两个提前学了，三个没学。现在你让我猜是哪两个，我得翻相册。'],
  [10016, 52, '先打听一下对口学校的进度。有的讲八周，有的四周就过，后一种还是预习一下好。'],
  [10010, 47, '慢性子的孩子可以稍微提前一点。慢慢就是需要比别人多听两遍，先听过，她上课才敢举手。'],
  [10008, 39, '没学。暑假全在山里跑，开学坐得住，因为体力好。'],
  [10017, 33, '北京和上海的教材进度差不多，都是先识字再拼音，留了缓冲的。'],
  [10012, 28, '用饼干摆过字母，吃一个认一个，算不算提前学？'],
  [10019, 25, '宁宁把每个字母画成了小动物，b 和 d 从来没弄混过。'],
  [10021, 22, '哥哥学了，弟弟不打算学。省下的钱买书。'],
  [10015, 19, '同问，我家两个，报班要双份，蹲一个结论。'],
  [10022, 17, '识字量比拼音要紧。认字多的孩子读题不求人。'],
  [10006, 3, '别人报你也报，钱就是这么没的。'],
  [30001, 15, '大班下学期幼儿园会带一点，跟着就够了。'],
  [30002, 14, '我们八月在家学了单韵母，开学第一周孩子很有信心。'],
  [30003, 12, '难的是前后鼻音，这个提前学也没用，得慢慢磨。'],
  [30004, 11, '家长自己先把发音听一遍，别教成小时候的口音。'],
  [30005, 9, '后悔没学。孩子敏感，听写错了两次就不想上学，哄了一个月。', 1],
  [30006, 8, '四线三格可以先认一认，写的时候不慌。'],
  [30007, 7, '看孩子。她自己问起来就教，不问就不教。'],
  [30008, 6, '拼音扑克挺好用，一家人玩着就会了。'],
  [30009, 5, '老师说不用学，那就信老师一回。'],
  [30010, 4, '先把早睡早起练好，比什么都强。'],
  [30011, 2, '二年级家长路过，现在已经没人记得谁提前学过了。'],
  [30012, 1, '注音读物可以先备几本，学完正好接上。'],
  [30013, 0, '看完大家的回答，我去把试听课退了。'],
]

/** By the id of the question. The answers are numbered in this order, so new ones belong at the end. */
const ANSWERS: Record<string, Answer[]> = {
  q1009: PINYIN,
  q1102: [
    [10020, 64, '查“做没做”，不查“对不对”。错题留给老师看，他才知道孩子哪里没懂。'],
    [10003, 31, '第一个学期我每天看，第二个学期改成她念记事本、自己打勾，现在已经不用管了。'],
    [10010, 12, '漏过两次，被老师提醒以后比我说十遍都灵。'],
    [10016, 5, '我只说“这一页有一道错了”，让她自己找。', 1],
  ],
  q1107: [
    [10009, 120, '让孩子自己挑，挑了同一本也照读。重复是他们在确认自己懂了。'],
    [10018, 46, '读到一半停下来，问一句“你猜后来呢”，旧书也能读出新意思。'],
  ],
  q1404: [
    [
      10001,
      21,
      '小满也掰过，老师的一句话让我放了心：\n> 手指是孩子随身带的学具。\n玩了一个月凑十的扑克，她自己就不掰了。',
    ],
    [10020, 58, '不用纠正，先让她把手拿到桌面上来。十的分合熟了，手指自然就嫌慢了。'],
  ],
  q1402: [[10013, 37, '记三天，看他是在哪一科起身。总在同一科，多半是在躲难题。']],
  q1410: [[10016, 18, '不晚。先做一套二年级的摸摸底，缺哪块补哪块，不用从头来。']],
  q1416: [[10013, 42, '一次不超过二十分钟，看完望一望远处。能投到电视上更好，离开两米以上。']],
  q1424: [[10020, 26, '背都背了，就倒过来补：拿积木摆出三个四，让他自己说出是哪一句。']],
  q1433: [[10008, 15, '看舒适温标，选五度的。爱踢被子就用木乃伊式，防潮垫比睡袋更要紧。']],
  q1437: [[10007, 23, '分开。弟弟得有机会自己开口，家长会一人去一个就是了。']],
}

/** What the askers have given so far: the answer, and the amount in fen */
export const givenRewards: [answerId: string, fen: number][] = [
  ['s1601', 1200],
  ['s1630', 766],
]

/**
 * Has no timestamp yet, as that depends on the `now` handed to `answerThreads`.
 */
const recommendedQuestion: Article = {
  id: 'q1107',
  by: '10001',
  channel: 14,
  title: '同一本绘本要读几十遍，该不该劝孩子换一本？',
  text: '谷雨连着一个月只要那本挖土机，我已经能倒着背了。是由着他，还是想办法换一换？',
  likes: 1086,
  comments: 0,
  more: { type: newThreadType.ASK },
}

/**
 * Questions and answers beside those among the `earlier` threads. The answers came between their question and `now`,
 * and stand in no feed or partition.
 */
export function answerThreads(earlier: { id: string; timestamp: number }[], now: number) {
  // Built before the answers, because those to q1107 need its time.
  const question = { ...recommendedQuestion, timestamp: now - 20 * DAY, isOffFeed: true }
  const answers = Object.entries(ANSWERS).flatMap(([ask_id, list]) => {
    // A question that isn't found counts as asked `now`, which puts all its answers at that same
    // moment.
    const asked = [...earlier, question].find(({ id }) => id === ask_id)?.timestamp ?? now
    // Divides the time since the question into equal steps, one more than there are answers, so
    // none falls on either end. With two answers to a question 20 days old, they come a third and
    // two thirds of the way: about 13.3 and 6.7 days ago. Later entries are newer, whatever their
    // likes.
    return list.map(([by, likes, text, anonymity], place) => ({
      by: String(by),
      likes,
      text,
      timestamp: Math.round(asked + ((now - asked) * (place + 1)) / (list.length + 1)),
      more: { type: newThreadType.answer, ask_id, anonymity },
    }))
  })
  // Answers have no title or channel of their own here. The index runs on across the questions,
  // since the groups were flattened before.
  const unlisted = { title: '', channel: 0, comments: 0, isOffFeed: true }
  return [question, ...answers.map((answer, index) => ({ id: `s${FIRST_NUMBER + index}`, ...unlisted, ...answer }))]
}
