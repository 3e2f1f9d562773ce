import { newThreadType, threadItemType } from '../../../src/core/content/enums.ts'
import { eOrderProgress } from '../../../src/features/orders/records.ts'
import { DAY } from '../../frame/clock.ts'
import { goodsById } from '../../mall/goods.ts'
import type { OrderSeed } from '../../orders/records.ts'
import { blocksOf } from '../../reading/blocks.ts'

/** The uids of 13800000001, whose centre looks lived in, and of 13800000008, who has reached the top level */
export const MAIN_CREATOR = '10001'
export const TOP_CREATOR = '10008'

/** No editor links a goods to an answer, so this is the only answer among the works. */
export const LINKING_ANSWER = 's1103'

const REVIEW_PARTITION = 40
const FIRST_ID = 1951

const WORKS: [goodsId: string, title: string, text: string, isVideo?: boolean][] = [
  ['1003', '一年级的书包背了一学期，肩带一点没塌', '装满书两公斤出头，她自己背得动。\n@书包'],
  ['1002', '哄睡两个娃，我只靠这一套绘本', '一个故事五分钟，读到第二个弟弟就睡着了。\n@睡前故事'],
  ['1007', '倒过来放一夜，这只水杯漏不漏', '垫了一张纸巾，早上还是干的。', true],
  ['3005', '下雨的周末，在厨房做了六个实验', '小苏打火山喷了三回，两个人还不肯收。\n@科学实验'],
  ['1005', '画到沙发上的水彩笔，真的洗掉了', '温水加一点肥皂，当天洗最省事。\n@画画'],
  ['3001', '握笔姿势纠正了一个月，有用的是这支铅笔', '手指有地方放，就不用我在旁边念了。\n@练字'],
  ['1004', '小满的十万个为什么，这本书答上了一大半', '蚂蚁那几页已经翻得卷了边。'],
  ['3002', '每天上学路上背一首，半年背了六十首', '有拼音有图，她能自己先读一遍。\n@读书'],
  ['3004', '体育课的鞋，我只看鞋底和粘扣', '前掌弯得动，后跟立得住，自己穿得上。'],
  ['3009', '六岁开始学下棋，第一盘就赢了爸爸', '棋子带磁，弟弟来捣乱也倒不了。', true],
  ['3003', '从绘本到桥梁书，我们是这样过渡的', '我读一页，她读一段，慢慢就换了过来。\n@读书'],
  ['1008', '春游带什么零食，配料表我替你看过了', '只有水果这一样，小包装也方便分给同学。'],
  ['3011', '有了罩衣，终于敢让谷雨玩颜料', '袖口收得紧，里面的衣服一点没沾上。\n@画画'],
  ['3008', '楼下踢球半年，四号球正合适', '比成人的轻一些，踢到身上也不疼。'],
  ['1003', '开学前的书包整理课，三层各放什么', '重的贴着背，水杯放侧袋，前袋只放纸巾。\n@收纳'],
  ['3006', '爱出汗的小脚，换了袜子就好多了', '毛巾底吸汗，洗了二十多次也没松。'],
  ['1002', '三岁和六岁，能不能听同一个故事', '弟弟看图，姐姐认字，各有各的收获。'],
  ['1007', '幼儿园和小学的水杯，要分开买吗', '换一个杯盖就行：小的用吸管，大的直接喝。'],
]

const idOf = (place: number) => `t${FIRST_ID + place}`

const VIDEO = { type: newThreadType.VIDEO, cover: 'demo/article/亲子.svg', video_id: 'reading' }

const titleOf = (goodsId: string) => goodsById(goodsId)?.title ?? ''

/** The text, and under it a link by which a purchase counts for the work */
function linkedContent(text: string, goodsId: string, workId: string) {
  const href = `/mall-sub-pack/mall-product-detail?productId=${goodsId}&page_id=${workId}`
  const link = { text: titleOf(goodsId), href }
  return JSON.stringify([...blocksOf({ text }), { type: 't_0', content: `我买的是：${link.text}`, link: [link] }])
}

/** The threads in which the main creator links a goods, the newest first. All are older than what they sold. */
export const creatorThreads = (now: number) =>
  WORKS.map(([item_id, title, text, isVideo], place) => ({
    ...{ id: idOf(place), title, text, by: MAIN_CREATOR, channel: REVIEW_PARTITION, isOffFeed: true },
    ...{ likes: 9 + ((place * 13) % 47), comments: 0, timestamp: now - Math.round((46 + 4.3 * place) * DAY) },
    ...(isVideo ? { more: VIDEO } : { contentHtml: linkedContent(text, item_id, idOf(place)) }),
    settings: { items: [{ type: threadItemType.goods, item_id, item_title: titleOf(item_id) }] },
  }))

/** Readers and buyers come by a few of her threads only. */
const popularPlace = (turn: number) => (turn * turn + turn * 2) % 11

/** Readers who are nobody's customers, so that no distributor earns on them */
const READERS = ['10013', '10018', '10019', '10022', '10007']

function progressOf(place: number) {
  if (place % 9 === 6) return eOrderProgress.refunded
  if (place < 2) return eOrderProgress.toShip
  return place < 5 ? eOrderProgress.toReceive : eOrderProgress.toReview
}

/** What readers have bought through her threads, the newest first. */
export const creatorSales: OrderSeed[] = Array.from({ length: 45 }, (_, place) => ({
  buyer: READERS[place % READERS.length],
  daysAgo: place + 0.002,
  progress: progressOf(place),
  bought: { [WORKS[popularPlace(place)]![0]]: 1 + (place % 3 === 1 ? 1 : 0) },
  pageId: idOf(popularPlace(place)),
}))

/** Who has opened which of her threads, and how many seconds ago, the newest first. "" is a visitor. */
export const creatorVisits = Array.from({ length: 25 }, (_, place) => ({
  visitor: place % 4 === 2 ? '' : READERS[place % READERS.length]!,
  isNewUser: place % 8 === 3,
  workId: idOf(popularPlace(place + 2)),
  ago: 120 + Math.round(place ** 1.5 * 0.3 * DAY),
}))
