import type { ValueOf } from '@/core/app/enumeration'
import { getTextByLang, sensitiveWords } from '@/core/format/text'
import { checkRsp, command, sendRequest } from '@/core/server/client'
import type { CommandName } from '@/core/server/command'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/user/userConfig'
import { toast } from '@/kit/overlays'
import { eOperationType, ePageArticleType } from './enums'

/** 1 switches a like, a collect or a follow on, 0 off. */
type Switch = 0 | 1

interface SwitchReply {
  cur_state: number
}

/** Likes something, or takes the like back. Needs a registered user. Screens show it at once and don't wait. */
export async function likeOperate(id: string, type: number, operateType: Switch, callback?: (state: number) => void) {
  if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return
  const reply = await sendRequest<SwitchReply>(command.likeOperate, { type, id, operateType }).catch(() => null)
  if (checkRsp(reply?.data)) callback?.(reply.data.body.cur_state)
}

/** Puts something into the collection, or takes it out. Needs a bound phone. */
export async function collectOperate(id: string, type: number, operateType: Switch, callback: (state: number) => void) {
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  const { data } = await sendRequest<SwitchReply>(command.collectOperate, { type, id, operateType })
  if (checkRsp(data)) callback(data.body.cur_state)
}

/** The new state, null when the server refused, nothing when the user has to bind a phone first. */
export const focusUser = (uid: string, operateType: Switch) => follow('focusUser', { target_uid: uid, operateType })

/** As focusUser, for a question. */
export const focusAsk = (askId: string, operateType: Switch) =>
  follow('setAskFocusState', { target_id: askId, operateType })

async function follow(name: CommandName, data: object): Promise<number | null | undefined> {
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  const reply = await sendRequest<SwitchReply>(command[name], data)
  if (checkRsp(reply.data)) return reply.data.body.cur_state
  console.error(`Request ${name} failed, error: ${reply.data.retcode}`)
  return null
}

export interface UserBrief {
  uid: string
  name: string
  portrait: string
}

/** What the user likes, collects, follows and blocks. */
export interface Relations {
  like_list: string[]
  collect_list: string[]
  /** Uids */
  focus_list: string[]
  /** Questions */
  focus_ask_list: { target_id: string }[]
  black_list: UserBrief[]
}

export async function getMyRelations(): Promise<Partial<Relations>> {
  return (await sendRequest<Relations>(command.getMyRelations, {})).data.body ?? {}
}

export const addRelations = (list: string[], id: string) => {
  if (!list.includes(id)) list.push(id)
}

export const removeRelations = (list: string[], id: string) => {
  if (list.includes(id)) list.splice(list.indexOf(id), 1)
}

export async function getUserInfos(uids: string[]): Promise<UserBrief[]> {
  const { data } = await sendRequest<{ user_list: UserBrief[] }>(command.getUserInfos, { uid_list: uids })
  return data.body?.user_list ?? []
}

interface FollowPage {
  user_list: (UserBrief & { timestamp: number })[]
  anchor: string
  prompt_fans_list?: string[]
}

const loadFollowPage = async (name: CommandName, uid: string, anchor: string) => {
  const { data } = await sendRequest<FollowPage>(command[name], { uid, anchor })
  return checkRsp(data) ? data.body : null
}

/** A page of those whom the user follows; the first page has the anchor "". */
export const getFocusList = (uid: string, anchor = '') => loadFollowPage('getFocusList', uid, anchor)

/** A page of those who follow the user. */
export const getFansList = (uid: string, anchor = '') => loadFollowPage('getFansList', uid, anchor)

/** Sends a feedback, a block or a report with a reason of the table; `onAccepted` gets the server's answer. */
export async function reportViolation(
  id: string,
  type: number,
  operateType: number,
  operateSubType: number,
  onAccepted: (feedback?: string) => void,
) {
  const refusal = await sensitiveWords()
  const data = { type, id, operateType, operateSubType, otherReason: '' }
  const reply = await sendRequest<{ feedback_msg?: string }>(command.reportViolation, data).catch(() => null)
  if (checkRsp(reply?.data)) onAccepted(reply.data.body.feedback_msg)
  else toast({ title: refusal })
}

/** Sends a report, which may carry a reason in the user's own words. */
export async function report(type: number, id: string, operateType: number, operateSubType: number, otherReason = '') {
  const data = { type, id, operateType, operateSubType, otherReason }
  const reply = await sendRequest(command.reportViolation, data)
  if (!checkRsp(reply.data)) {
    toast({ title: await sensitiveWords() })
    return null
  }
  if (operateType === eOperationType.report) toast({ title: '举报成功' })
  return reply.data.body
}

/** Deletes a thread, an answer or a diary book of the user; nothing for any other id. */
export async function deleMyArticle(id: string): Promise<boolean | undefined> {
  const deletions: Record<string, [name: CommandName, data: object]> = {
    t: ['DeleteMyThread', { id }],
    s: ['answerDel', { answer_id: id }],
    d: ['diaryBookDelete', { id }],
  }
  const [name, data] = deletions[id.charAt(0)] ?? []
  if (!name || !data) return
  return checkRsp((await sendRequest(command[name], data)).data)
}

export async function delete_tip() {
  toast({ title: await getTextByLang('delete_successful') })
}

const TYPES: Record<string, ValueOf<typeof ePageArticleType>> = {
  t: ePageArticleType.ThreadArticle,
  f: ePageArticleType.FeedsArticle,
  d: ePageArticleType.Diary,
  q: ePageArticleType.Ask,
  s: ePageArticleType.Answer,
  c: ePageArticleType.ThreadComment,
}

/** The first letter of an id tells what it names. */
export const getArticleTypeById = (id: string) => TYPES[id.charAt(0)] ?? ePageArticleType.Default

const iPageArticleStateInfo: Record<number, string> = { 1: '待审核', 2: '已发布', 3: '未通过', 4: '已删除' }

export const getPageArticleStateNameByType = (state: number) => iPageArticleStateInfo[state] ?? ''
