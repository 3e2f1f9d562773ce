/*
 * Converts the raw parameters of a keyed notice into the values that fill its text and the links
 * on some of them. The key selects which values are kept, formatted or replaced, and some cases
 * wait for a table to supply a reason's name or an address. Values and links are numbered
 * separately: params[0] fills "{1}", while the keys of gotoInfos count the filled-in places as
 * they are read.
 */
import type { ValueOf } from '@/core/base/enumeration'
import { getPageArticleStateNameByType } from '@/core/content/threads/articles'
import { formatPrice } from '@/core/format/money'
import { minuteTimestampToFormatString, timestampToFormatString } from '@/core/format/time'
import { getDataTable, getTextById } from '@/core/tables/dataMgr'
import { eQueryType } from '../../enums'
import { oneLine } from '../parts/oneLine'
import type { KeyedParameters } from '../records'

export interface NoticeGotoInfo {
  type: ValueOf<typeof eQueryType>
  /** Ids, or an address */
  param: string[]
}

interface NoticeKeyInfo {
  /** For "{1}", "{2}" …; all are text, since a number would be looked up in the parameter table. */
  params: (string | undefined)[]
  /** By the place of a filled-in value in reading order, from 0 */
  gotoInfos?: Partial<Record<number, NoticeGotoInfo>>
}

const { thread, answer, ask, essay_collection_result, web_url } = eQueryType
const ANSWER_SUMMARY_LENGTH = 9

/**
 * A missing id becomes '', so the ids after it keep their positions.
 */
const link = (type: NoticeGotoInfo['type'], ...ids: (string | undefined)[]) => ({
  type,
  param: ids.map((id) => id ?? ''),
})

async function reasonName(id = '') {
  const reasons = await getDataTable<{ Reason?: string }>('no_pass_reason')
  // An id without a row gives '', so the text has a blank there and not "undefined".
  return reasons.getRowByKey(id)?.Reason ?? ''
}

/** The state that content had, the one that it has now, and why. The reason -1 stands for the first. */
const changeOfState = async ([from, to, reason, ...rest]: string[]) => [
  `处于${getPageArticleStateNameByType(Number(from))}状态`,
  getPageArticleStateNameByType(Number(to)),
  await reasonName(reason === '-1' ? '1' : reason),
  ...rest,
]

/** Turns the parameters that the server sends with a key into the values and links of its text. */
export async function getNoticeKeyPramasInfo([key, ...sent]: KeyedParameters): Promise<NoticeKeyInfo> {
  // A record becomes '' and is not removed, or the parameters behind it would move up a number.
  const all = sent.map((value) => (typeof value === 'object' ? '' : String(value)))
  const [p1, p2, p3, p4, p5, p6] = all
  // Counts from 1 like p1 to p6, so from(4) starts with p4.
  const from = (number: number) => all.slice(number - 1)

  switch (key) {
    case 'comment_delete_notice':
      // The reason's id gives way to its name, and p3 is left out: a, b, c, d become a, the name
      // of b, d.
      return { params: [p1, await reasonName(p2), ...from(4)] }
    case 'article_comments_delete':
      return { params: all, gotoInfos: { 0: link(thread, p3) } }
    case 'answer_comments_delete': {
      // Takes the first 9 characters by code points, after the blocks have become one line.
      const summary = [...oneLine(p1)].slice(0, ANSWER_SUMMARY_LENGTH).join('')
      return { params: [summary, ...from(2)], gotoInfos: { 0: link(answer, p2, p3) } }
    }
    case 'article_delete':
    case 'question_delete':
      // Here p2, p3 and p4 are the old state, the new state and the reason.
      return { params: [p1, ...(await changeOfState(from(2)))] }
    case 'answer_delete':
      // The states start at p4 here, as p2 is the question that the first value links to.
      return { params: [p1, ...(await changeOfState(from(4)))], gotoInfos: { 0: link(ask, p2) } }
    case 'huojiangtongzhi':
      return {
        params: [p1, p3, '', p4, p5, '获奖作品页', ...from(8)],
        gotoInfos: { 1: link(thread, p2), 4: link(essay_collection_result, p6) },
      }
    case 'canyutongzhi':
      // The fixed label takes the place of p2, which serves as the target of its link.
      return { params: [p1, '获奖作品页', ...from(3)], gotoInfos: { 1: link(essay_collection_result, p2) } }
    case 'merchants_off_shelves_tip1':
    case 'merchants_off_shelves_tip2':
      return { params: [p1, p3, ...from(5)], gotoInfos: { 0: link(thread, p2) } }
    case 'diary_item_not_on_sell':
    case 'diary_no_pass':
      // Drops p1, so that p2 fills "{1}".
      return { params: from(2) }
    case 'diary_to_modify': {
      const postWebUrl = await getTextById('post_web_url')
      // The address is both the last value and the target of the link.
      return { params: [...from(2), postWebUrl], gotoInfos: { 1: link(web_url, postWebUrl) } }
    }
    case 'answer_comment_reward':
      // The test reads sent[2] and not p3, because a 0 sent there would be the truthy text '0'.
      // The amount p2 is in fen.
      return {
        params: [sent[2] ? p3 : '点此查看', formatPrice(Number(p2)), ...from(4)],
        gotoInfos: { 0: link(ask, p1) },
      }
    case 'fenxiao_forbidden_tip1':
    case 'shouyishenhe_notice_tips1':
    case 'shouyishenhe_notice_tips2':
      // The first parameter is a time in Unix seconds and is written out; the others pass
      // unchanged.
      return { params: [timestampToFormatString(Number(p1)), ...from(2)] }
    case 'withdraw_result_message1':
    case 'withdraw_result_message2':
    case 'withdraw_result_message3':
    case 'withdraw_result_message4':
    case 'withdraw_fail_message':
    case 'withdraw_fail_message1':
      return { params: [minuteTimestampToFormatString(Number(p1)), ...from(2)] }
    default:
      // A key without a case of its own gets its parameters as text, in the order sent, and no
      // links.
      return { params: all }
  }
}
