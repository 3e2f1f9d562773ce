/*
 * Makes up the conversations that the demo starts with. The texts are kept as sittings with their
 * age in seconds, and `conversation` turns these into numbered messages with times counted back
 * from now. The sittings are functions, so goods are looked up when the store is seeded and not on
 * import. The result is a list of pairs that a Map can take.
 */
import { eMessageKind, type ShopChatMessage } from '../../../src/features/orders/chat/records.ts'
import { DAY, HOUR, MINUTE, now } from '../../frame/clock.ts'
import { goodsById } from '../../mall/goods.ts'

/**
 * The uid that signs the staff's seeded messages and the demo's automatic answers.
 */
export const STAFF = '10004'

/**
 * Leaves out the id, writer and time, which depend on the place in the conversation and are added
 * by `conversation`.
 */
type Line = Pick<ShopChatMessage, 'content' | 'is_picture' | 'is_edit' | 'is_revert'>

const buyer = (content: string, is_picture: number = eMessageKind.text): Line => ({
  content,
  is_picture,
  is_edit: 0,
  is_revert: 0,
})
const staff = (content: string): Line => ({ ...buyer(content), is_edit: 1 })

/** The buyer and the staff in turn, the buyer first */
const talk = (...texts: string[]) => texts.map((words, place) => (place % 2 ? staff(words) : buyer(words)))

/** Each sitting with the seconds that have passed since its end */
const firstParent = (): [ago: number, Line[]][] => [
  [
    40 * DAY,
    talk(
      '你好，想问一下金币是怎么用的？',
      '您好，金币可以在确认订单时抵扣现金，打开“金币抵扣”就行。',
      '能和优惠券一起用吗？',
      '可以的，先减优惠券，再用金币抵扣。',
      '金币会过期吗？',
      '不会过期，您放心攒着。',
      '平时怎么得金币呀？',
      '确认收货、写评价、完成任务都有金币。',
      '明白了，谢谢',
      '不客气，祝您购物愉快。',
    ),
  ],
  [
    21 * DAY,
    [
      buyer('晚安故事绘本', eMessageKind.staffNote),
      buyer('1002', eMessageKind.goods),
      ...talk(
        '这套绘本三岁的孩子能听懂吗？',
        '可以的，每个故事五分钟左右，句子都很短。',
        '有拼音吗？姐姐想自己读',
        '正文带拼音，一年级的孩子能自己读。',
        '纸张会不会割手？',
        '是圆角哑光纸，不割手也不反光。',
        '今天下单什么时候发货？',
        '下午四点前付款，当天就能发出。',
        '好，那我拍一套',
        '收到，给您包得结实一点。',
      ),
    ],
  ],
  [
    6 * DAY,
    talk(
      '在吗？我想改一下收货地址',
      '在的。还没发货的订单，可以申请退款后重新下单。',
      '那用掉的优惠券怎么办？',
      '没付款的订单取消后，优惠券会自动退回。',
      '已经付过了……',
      '那您把新地址发给我，我请仓库备注一下。',
      '算了，还是寄到家里吧，老人在家',
      '好的，那就按原地址发。',
      '能放快递柜吗？',
      '派送前快递员会打电话，您跟他说一声就行。',
    ),
  ],
  [
    DAY + 2 * HOUR,
    [
      buyer('8600152002', eMessageKind.order),
      buyer('书收到了，有一本的书角压坏了'),
      buyer(goodsById('1002')?.ppt.at(-1) ?? '', eMessageKind.picture),
      staff('实在抱歉，应该是运输途中挤压的。'),
      { ...staff('给您补发一套'), is_revert: 1 },
      staff('压坏的这本可以申请售后，步骤在这里 https://help.example.com/after-sale 运费由我们承担。'),
      ...talk(
        '不影响看，孩子已经抱着不撒手了',
        '孩子喜欢就好。七天内想换的话随时找我。',
        '这个系列还有第二辑吗？',
        '第二辑下个月上架，到时候首页会有推荐。',
        '好的，谢谢小薇',
        '不客气，祝小满和谷雨阅读愉快！',
      ),
    ],
  ],
]

const IMPATIENT = ['在吗', '请问什么时候发货？', '有人吗', '孩子下周就要用了', '麻烦看一下', '急']
/**
 * The 6 is the length of `IMPATIENT` and has to change with it. No staff message is among these,
 * so the count is also the unread count: 9, 10 and 120 show one, two and three digits.
 */
const unanswered = (count: number) => Array.from({ length: count }, (_, place) => buyer(IMPATIENT[place % 6]!))

/**
 * The order here doesn't matter, because the inbox sorts by time. A talk with an odd number of
 * texts ends with the buyer and leaves one message unread; an even one leaves none.
 */
const others = (): [uid: string, ago: number, Line[]][] => [
  [
    '10021',
    4 * MINUTE,
    talk('两个孩子想各买一份，可以分开寄吗？', '可以的，分两次下单就好。', '那运费是不是要付两次？'),
  ],
  ['10011', 25 * MINUTE, unanswered(9)],
  ['10012', 2 * HOUR, unanswered(10)],
  ['10015', 5 * HOUR, unanswered(120)],
  ['10013', 9 * HOUR, talk('可以开发票吗？', '可以的，把抬头和邮箱发给我就行。')],
  ['10014', 2 * DAY, [buyer('2005', eMessageKind.goods), ...talk('这个课有效期多久？', '开通后一年内都可以学。')]],
  ['10016', 3 * DAY, talk('兑换码没收到短信', '在订单详情里也能看到，点“复制”就行。')],
  ['10017', 4 * DAY, talk('退款一般几天到账？', '审核通过后一到三个工作日原路退回。')],
  ['10018', 6 * DAY, talk('我不太会用手机，怎么看快递到哪了？', '点“我的”，再点“待收货”，里面有“查看物流”。')],
  ['10019', 9 * DAY, talk('水彩笔弄到衣服上能洗掉吗？', '是可水洗的，用温水搓一搓就掉了。')],
  ['10020', 12 * DAY, talk('给班里买四十本有优惠吗？', '有的，我给您申请一张团购券。')],
  ['10022', 20 * DAY, talk('周末能送到吗？', '周五中午前下单，上海市区周六能到。')],
  ['10008', 33 * DAY, talk('实名认证一直不通过', '姓名要和身份证上完全一致，您再试一次。')],
  ['10005', 15 * DAY, talk('加我微信，低价出各种网课')],
  ['10006', 26 * DAY, talk('你们到底行不行', '很抱歉给您添麻烦了，请问遇到了什么问题？')],
]

/**
 * Their conversations are seeded like the others, but the inbox lists them apart and their unread
 * messages aren't counted.
 */
const BLOCKED = ['10005', '10006']

/**
 * Sittings must come oldest first, since nothing sorts them and the ids follow their order. The
 * last line of a sitting is `ago` seconds old and each one before it a minute older, so ten lines
 * begin nine minutes before the end. Ids match those of `write`: after 44 seeded messages the next
 * is 10001-45.
 */
function conversation(uid: string, sittings: [ago: number, Line[]][]) {
  const messages = sittings
    .flatMap(([ago, lines]) =>
      lines.map((line, place) => ({ ...line, ts: now() - ago - (lines.length - 1 - place) * MINUTE })),
    )
    .map((line, place) => ({ ...line, id: `${uid}-${place + 1}`, uid: line.is_edit ? STAFF : uid }))
  // Counts what follows the last staff message: three messages with the staff's at index 1 give 3
  // - 1 - 1 = 1. Without one the index is -1, and all of them count.
  const unread = messages.length - 1 - messages.findLastIndex(({ is_edit }) => is_edit)
  // `as const` makes this a pair instead of an array, as the Map's constructor needs.
  return [uid, { messages, unread, isBlocked: BLOCKED.includes(uid) }] as const
}

export const seededConversations = () => [
  conversation('10001', firstParent()),
  ...others().map(([uid, ago, lines]) => conversation(uid, [[ago, lines]])),
]
