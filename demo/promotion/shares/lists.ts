/*
 * Lets a distributor look through what she has shared, first as a list of records, then as the
 * visitors of one of them. Both commands start from the promotions of the signed-in member, so the
 * id of somebody else's promotion isn't found. Income, deals and views are worked out anew for
 * each request from the ledger, the orders and the visitors, before the result is filtered and
 * paged.
 */
import { errorCode } from '../../../src/core/server/errorCode.ts'
import {
  eRecordSort,
  eRecordType,
  eVisitorType,
  type ShareRecord,
  type ShareRecordVisitor,
} from '../../../src/features/promotion/records/records.ts'
import { number, text } from '../../../src/kit/check.ts'
import { userById } from '../../account/users.ts'
import { diaryBooks } from '../../answers/diaries/books.ts'
import { lastLookAt, promptTime } from '../../distributor/looks.ts'
import { requireMember } from '../../distributor/members.ts'
import { fail, on } from '../../frame/commands.ts'
import { pageOf } from '../../frame/paging.ts'
import { goodsById, isOnSale } from '../../mall/goods.ts'
import { rangeOf } from '../../mall/views.ts'
import { threads } from '../../reading/threads.ts'
import { amountOf, incomesOf, saleOf } from '../ledger/ledger.ts'
import { dealsOf, isShareOf, promotionsOf, risesOf, viewsOf } from './promotions.ts'
import type { Promotion } from './records.ts'

const ePageType = { goods: 0, article: 1, diary: 2 }

/**
 * The id alone tells the kind: "" is the goods itself, "t1801" an article, and whatever else isn't
 * empty, like "d40", a diary.
 */
const pageTypeOf = (pageId: string) =>
  pageId ? (pageId.startsWith('t') ? ePageType.article : ePageType.diary) : ePageType.goods

function recordOf(promotion: Promotion): ShareRecord {
  const { id, by, goodsId, pageId } = promotion
  const goods = goodsById(goodsId) ?? fail(errorCode.ERR_ITEM_NOT_EXIST)
  const page = [...diaryBooks(), ...threads()].find((one) => one.id === pageId)
  // An income carries no promotion id, so the order line behind it is matched by sharer, goods and
  // page. What she earns on somebody else's sale drops out here, because the sharer differs.
  const incomes = incomesOf(by).filter((income) => isShareOf(promotion, saleOf(income).share))
  const rises = risesOf(promotion)
  return {
    ...{ id, item_id: goodsId, page_id: pageId, page_type: pageTypeOf(pageId) },
    type: pageId ? eRecordType.article : eRecordType.goods,
    title: page?.title ?? goods.title,
    desc: page ? goods.title : goods.desc,
    item_pic: goods.ppt[0] ?? '',
    status: Number(isOnSale(goods)),
    income: rangeOf(goods, ({ earning }) => earning),
    view_num: viewsOf(promotion),
    deal_num: dealsOf(promotion).length,
    money_income: amountOf(incomes),
    unsettled_income: amountOf(incomes.filter(({ paidAt }) => !paidAt)),
    prompt_view: rises.views,
    prompt_deal: rises.deals,
  }
}

const SORT_KEYS: Partial<Record<number, 'deal_num' | 'money_income'>> = {
  [eRecordSort.deals]: 'deal_num',
  [eRecordSort.income]: 'money_income',
}
const PAGING = { anchor: text, page_size: number }

on('cmdMarketShareRecordFilter', { takes: { type: number, sort: number, is_desc: number, ...PAGING } }, (call) => {
  const { type, sort, is_desc, anchor, page_size } = call.data
  const key = SORT_KEYS[sort] ?? 'view_num'
  // Records are built before the sort because its keys exist only on them. With `is_desc` set,
  // deals of 5 and 2 compare as -3, which puts the 5 first.
  const found = promotionsOf(requireMember(call.user).uid)
    .map(recordOf)
    .filter((record) => type === eRecordType.all || record.type === type)
    .sort((one, other) => (one[key] - other[key]) * (is_desc ? -1 : 1))
  const page = pageOf(found, anchor, page_size)
  return { list: page.entries, anchor: page.anchor }
})

/** Those who have paid, or those who haven't, the latest first. */
function visitorsOf(promotion: Promotion, havePaid: boolean): ShareRecordVisitor[] {
  // Being a key of this map is what counts as having paid. Somebody with several paid orders keeps
  // one time, that of the order listed last.
  const payTimes = new Map(dealsOf(promotion).map(({ uid, pay_time }) => [uid, pay_time]))
  return promotion.visitors
    .filter(({ uid }) => payTimes.has(uid) === havePaid)
    .map(({ uid, views, since, lastView, isWon }) => {
      // A visitor without a user, or whose user has no level, is listed as a guest even if `isWon`
      // is set.
      const user = userById(uid)
      const userType = isWon ? eVisitorType.newUser : eVisitorType.oldUser
      return {
        icon: user?.portrait ?? '',
        name: user?.name ?? '游客',
        type: user?.level ? userType : eVisitorType.guest,
        view_number: views,
        last_view_ts: lastView,
        ts: payTimes.get(uid) ?? since,
      }
    })
    .sort((one, other) => other.last_view_ts - one.last_view_ts)
}

on('cmdMarketShareRecordDetail', { takes: { id: text, is_pay: number, type: number, ...PAGING } }, ({ data, user }) => {
  const { uid } = requireMember(user)
  const promotion = promotionsOf(uid).find(({ id }) => id === data.id) ?? fail(errorCode.ERR_TARGET_NOT_EXISTS)
  // Names like "p1 buyers" and "p1 visitors" keep the look times of the two sides apart.
  const listName = (havePaid: boolean) => `${promotion.id} ${havePaid ? 'buyers' : 'visitors'}`
  // `ts` is the time of payment for buyers and of the first visit for the others, so a repeated
  // visit moves somebody up the list but raises no flag.
  const hasNew = (havePaid: boolean) =>
    visitorsOf(promotion, havePaid).some(({ ts }) => ts > lastLookAt(uid, listName(havePaid))) ? 1 : 0

  const isPaidSide = data.is_pay === 1
  // Among those who haven't paid, the filter of the new users stands for everybody with an account.
  const types = !isPaidSide && data.type === eVisitorType.newUser ? [data.type, eVisitorType.oldUser] : [data.type]
  const found = visitorsOf(promotion, isPaidSide).filter(({ type }) => !data.type || types.includes(type))
  const { entries, anchor } = pageOf(found, data.anchor, data.page_size)
  const prompt_ts = promptTime(uid, listName(isPaidSide), !data.anchor)
  return {
    list: entries,
    anchor,
    total_num: found.length,
    prompt_ts,
    prompt_is_pay: hasNew(true),
    prompt_is_reg: hasNew(false),
  }
})
