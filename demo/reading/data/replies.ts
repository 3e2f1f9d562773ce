/**
 * Seeds the replies under two floors of thread t1001, keyed by the floor's comment id. A reply's
 * place in its array, counted from 1, is its number, and answers points to such a number. New
 * entries therefore belong at the end, as one put in between would make later answers point to the
 * wrong reply.
 */
interface ReplySeed {
  by: string
  text: string
  /** The number of the reply that it answers, from 1 */
  answers?: number
  /**
   * A deleted reply stays in the array and keeps its number: the 17th entry below still answers
   * the 16th, which is deleted.
   */
  deleted?: boolean
}

/**
 * Also the writer of the floor c-t1001-11, which is floor 12, as comment ids count from 0.
 */
const AUTHOR = '10020'

/** The replies under a comment, by its id, the oldest first */
export const replySeeds: Record<string, ReplySeed[]> = {
  'c-t1001-2': [
    { by: '10011', text: '图卡是自己画的还是打印的？' },
    { by: '10008', text: '孩子自己画的，画得丑，但是他认。', answers: 1 },
    { by: '10001', text: '这个好，今晚就让小满画一张。' },
  ],
  'c-t1001-11': [
    { by: '10001', text: '比我的那张细多了，抄走。' },
    { by: '10011', text: '四点半就到家，是没有上晚托吗？' },
    { by: AUTHOR, text: '没上，外婆去接。上晚托的话，整张表往后挪一个小时就行。', answers: 2 },
    { by: '10014', text: '我家六点才到家，看完默默关上了。' },
    { by: '10017', text: '我们也是六点，把数学留在晚托做完，回家只剩背诵。', answers: 4 },
    { by: '10016', text: '改错单独算一项，这条值得裱起来。' },
    { by: '10009', text: '作为老师补一句：自己检查、自己签名，比家长签字有用得多。' },
    { by: '10010', text: '二十分钟写不完应用题怎么办？' },
    { by: AUTHOR, text: '到点就停，剩下的挪到七点二十。几次以后他自己就快了。', answers: 8 },
    { by: '10015', text: '两个孩子能用同一张表吗？' },
    { by: '10021', text: '试过，不行，会互相等。错开十分钟反而好。', answers: 10 },
    { by: '10019', text: '下楼以后叫不回来的举个手。' },
    { by: '10008', text: '给他一块电子表，定好闹钟，让表去叫。', answers: 12 },
    { by: '10013', text: '中间这四十分钟户外对眼睛也好，请一定保留。' },
    { by: '10022', text: '听着故事抄写，不会抄错吗？' },
    { by: '10014', text: '这张表周末也用吗？', deleted: true },
    { by: AUTHOR, text: '周末不用，周末只约定一个写完的时间。', answers: 16 },
    { by: '10006', text: '排得这么满，孩子又不是火车。' },
    { by: '10011', text: '忍住不提醒，我连两天都做不到。' },
    { by: '10001', text: '我的办法是去厨房待着，看不见就不想说了。', answers: 19 },
    { by: '10016', text: '照着做了一周，昨天八点十分收的书包。' },
    { by: AUTHOR, text: '太好了！第二周可能会反复，别急着改表。', answers: 21 },
    { by: '10010', text: '已经打印出来贴在冰箱上了。' },
    { by: '10017', text: '七点半以后书包关上，这句话大人也该听听。' },
  ],
}
