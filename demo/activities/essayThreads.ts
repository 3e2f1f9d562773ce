/*
 * Seeds the threads of the two essay collections. The texts are written down as posts, and
 * `essayThreads` gives them their ids, activity, likes and age, counted back from the time it is
 * handed.
 */
import { newThreadType } from '../../src/core/content/enums.ts'
import { type Post, post, question } from '../circles/data/post.ts'
import { HOUR } from '../frame/clock.ts'
import { ESSAY_IDS } from './essayIds.ts'

/**
 * The winter entries become t1761 to t1771 and the bedtime ones t1772 to t1774. Another winter
 * entry would shift the bedtime ids, which the list of winners in essays.ts names.
 */
const FIRST_NUMBER = 1761

const WINTER = [
  post(10, '第一次堆雪人，鼻子是她省下的胡萝卜', '雪只有薄薄一层，我们把半个小区的都扫了过来。'),
  post(16, '寒假计划表是他自己画的', '玩的格子比学的多一倍，可每一格他都做到了。'),
  post(13, '值完夜班回家，桌上有一碗汤圆', '煮破了一半，旁边的纸条上写着：破的是我的。\n@早餐-3'),
  post(18, '跟外婆学包饺子的那个下午', '包了三十个，没有两个长得一样，下锅以后他全认得。'),
  post(14, '天黑得早，我们多读了十二本书', '一人一页轮着念，念到好笑的地方要重来一遍。\n@睡前故事-2'),
  post(3, '把阳台变成了冰块实验室', '盐水、糖水和清水各放一杯，每天早上比谁先冻上。\n@科学实验-2'),
  post(8, '冬天爬山，山顶只有我们两个人', '保温杯里的水分着喝完，他说比可乐好喝。'),
  post(7, '五个孩子的大扫除', '分工用了一小时，打扫用了二十分钟。'),
  post(9, '班里的孩子给冬天写了一封信', '有个孩子只写了一句：你慢点走，我的新手套还没戴够。'),
  post(12, '烤红薯摊前的数学课', '八块钱一斤，这个六两，她算完红薯正好不烫了。'),
  post(19, '窗户上的哈气画，我都拍了下来', '每一幅只能留半分钟，攒到现在有四十张了。'),
]

const WINTER_QUESTION = question(15, '这个冬天，你和孩子做过最暖的一件小事是什么？', '想攒一张清单，寒假里一件一件做。')

/**
 * Tied to the question by its id, which holds because that question is the first and only one
 * under the letter q.
 */
const WINTER_ANSWER = post(21, '', '每天早上把他的袜子放在暖气上。上周我发现，我的袜子也在那里。', {
  more: { type: newThreadType.answer, ask_id: `q${FIRST_NUMBER}` },
})

const BEDTIME = [
  post(18, '关灯以后的三个问题', '今天什么最开心，什么有点难，明天想做什么。问了一年，现在轮到他问我。\n@睡觉-1'),
  post(10, '同一本绘本，讲到第一百遍', '我漏了一个字，她闭着眼睛纠正了我。'),
  post(16, '出差的晚上，故事在电话里讲', '讲到一半那头没了声音，我还是把它讲完了。'),
]

/** The entries of the two essay collections. No feed and no partition lists them. */
export function essayThreads(now: number) {
  // Later places are older by nine hours each. The likes only look varied and stay between 12 and
  // 151: place 4 gives 12 + 148 % 140 = 20.
  const entries = (letter: string, list: Post[], activity: string, hoursAgo: number, first = FIRST_NUMBER) =>
    list.map((entry, place) => ({
      ...entry,
      id: `${letter}${first + place}`,
      activity,
      channel: 0,
      isOffFeed: true,
      likes: 12 + ((place * 37) % 140),
      comments: 0,
      timestamp: now - (hoursAgo + place * 9) * HOUR,
    }))
  // The bedtime entries start 240 hours back, well before their collection's end, since later ones
  // would not be listed.
  return [
    ...entries('t', WINTER, ESSAY_IDS.running, 2),
    ...entries('q', [WINTER_QUESTION], ESSAY_IDS.running, 24),
    ...entries('s', [WINTER_ANSWER], ESSAY_IDS.running, 15),
    ...entries('t', BEDTIME, ESSAY_IDS.ended, 240, FIRST_NUMBER + WINTER.length),
  ]
}
