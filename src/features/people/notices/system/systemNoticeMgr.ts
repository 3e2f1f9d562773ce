/*
 * Turns a system notice into pieces of text and opens the pages that those pieces link to. A keyed
 * notice takes its words from the text table, filled with parameters worked out from its key;
 * another notice brings its content as JSON blocks. Both ways end in the same segments, which can
 * be shown one by one or joined into a preview. A segment's `gotoInfo` is what `openNoticeLink`
 * takes.
 */
import { stringToJsonObject } from '@/core/base/jsonParser'
import { goArticleDetail, openAnswer, openQuestion } from '@/core/content/threads/openThread'
import { eDeviceSystemType } from '@/core/phone/enums'
import { getCurDeviceSystemType } from '@/core/phone/nativeBridge'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { getTextListById } from '@/core/tables/dataMgr'
import { eTaskFinishType } from '@/features/activities'
import { push } from '@/kit/pages'
import { eQueryType } from '../../enums'
import { KEYED_NOTICE, type KeyedParameters, type SystemNotice } from '../records'
import { getNoticeKeyPramasInfo, type NoticeGotoInfo } from './noticeKeys'

/** A piece of a keyed notice's text, or a block of a notice that brings its content */
export interface NoticeSegment {
  text: string
  gotoInfo?: NoticeGotoInfo
  /** Of a link block */
  href?: string
  isBlock?: boolean
}

interface NoticeBlock {
  type: string
  content?: string | string[]
  textarea?: string
  input_link_name?: string
}

type Notice = Partial<SystemNotice>

const TEXT_BLOCKS = ['t_0', 't_o', 't_b', 't_u']

/**
 * Both the sub type and a non-empty key are needed. A notice of the keyed sub type with an empty
 * `parame_list` gives undefined, and so falls back to its `content`.
 */
function keyedOf({ sub_type, parame_list }: Notice): KeyedParameters | undefined {
  const [key, ...parameters] = parame_list ?? []
  return sub_type === KEYED_NOTICE && key ? [key, ...parameters] : undefined
}

/** The call to follow the official account is for iOS only. */
export const isHeldBack = ({ parame_list }: Notice) =>
  parame_list?.[0] === 'message_subscribe_wechatVIP' && getCurDeviceSystemType() !== eDeviceSystemType.IOS

export async function getSystemNoticeContent(notice: Notice): Promise<NoticeSegment[]> {
  const keyed = keyedOf(notice)
  return keyed ? segmentsOf(keyed) : blocksOf(notice.content)
}

async function segmentsOf(keyed: KeyedParameters) {
  const { params, gotoInfos = {} } = await getNoticeKeyPramasInfo(keyed)
  const pieces = await getTextListById(keyed[0], params)
  const values = pieces.filter(({ is_arg }) => is_arg)
  // The links are numbered by the filled-in values alone, from 0 in the order they stand in the
  // text. With pieces text, value, text, value, the last one takes `gotoInfos[1]`. Fixed text has
  // the index -1, where no link is found.
  return pieces.map((piece) => ({ text: piece.text, gotoInfo: gotoInfos[values.indexOf(piece)] }))
}

function blocksOf(json?: string): NoticeSegment[] {
  const blocks = json ? stringToJsonObject<NoticeBlock[]>(json) : []
  // JSON that holds something other than a list yields no segments, so the `filter` below has an
  // array to work on.
  if (!Array.isArray(blocks)) return []
  // Null entries must go before the destructuring, which would throw on them. Blocks of other
  // types, such as a picture, return an empty list and so vanish in `flatMap`.
  return blocks.filter(Boolean).flatMap(({ type, content = '', textarea, input_link_name = '' }) => {
    const words = [content].flat().join('')
    if (type === 'a_0') return { text: input_link_name, href: words, isBlock: true }
    // An empty `textarea` still counts as given and hides `content`; only a null or absent one
    // lets the words through.
    return TEXT_BLOCKS.includes(type) ? { text: textarea ?? words, isBlock: true } : []
  })
}

/** The notice in one line */
export async function getSystemNoticeContentText(notice: Notice): Promise<string> {
  const keyed = keyedOf(notice)
  const fixedLine = keyed && (await fixedLineOf(keyed))
  // Keys without a fixed line give undefined here, and the full text is joined instead.
  return fixedLine ?? (await getSystemNoticeContent(notice)).map(({ text }) => text).join('')
}

/**
 * The preview for keys whose full text is replaced by a shorter or simpler line. `first` is the
 * first parameter after it was prepared for display, not the raw one of the notice.
 */
async function fixedLineOf(keyed: KeyedParameters) {
  const [first = ''] = (await getNoticeKeyPramasInfo(keyed)).params
  switch (keyed[0]) {
    case 'answer_comment_reward':
      return '您的悬赏提问点击此处可查看'
    case 'diary_item_not_on_sell':
      return `您发表标题为${first}的日记本由于其对应的商品已下架`
    case 'fenxiao_forbidden_tip1':
      return `您的账号涉嫌违规已被禁用，期间将不能享受分销员的权益，预计${first}解禁`
  }
}

/**
 * For an answer `param` holds the question first and the answer second, while `openAnswer` wants
 * them the other way round: ['q1', 's1'] opens s1 under q1. A type without a case opens nothing.
 */
export function openNoticeLink({ type, param: [id = '', answerId = ''] }: NoticeGotoInfo) {
  switch (type) {
    case eQueryType.thread:
      return goArticleDetail(id)
    case eQueryType.answer:
      return openAnswer(answerId, id)
    case eQueryType.ask:
      return openQuestion(id)
    case eQueryType.diary:
      return push('/community/diary-detail/diary-detail', { book_id: id })
    case eQueryType.essay_collection_result:
      return push('/packageTools/activity/essay-collection-result', {
        activityId: id,
        rewardId: eTaskFinishType.send_activity_reward + 1,
      })
    case eQueryType.web_url:
      // Stored before the page is pushed, because the page's address carries just the key. `id` is
      // an address without its scheme, which is added here.
      commitTemporaryConfig('notice-link', `http://${id}`)
      return push('/mine/web_view/web_view', { urlkey: 'notice-link' })
  }
}
