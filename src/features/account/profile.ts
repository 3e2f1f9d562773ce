import type { Ref } from 'vue'
import { sensitiveWords } from '@/core/format/text'
import { checkRsp, command, errorCode, sendRequest } from '@/core/server/client'
import { getTextById } from '@/core/tables/dataMgr'
import { toast } from '@/kit/overlays'

/** The parameter with the length of the longest nickname */
export const LONGEST_NAME = 1010

const FORBIDDEN: number[] = [errorCode.ERR_NAME_FORBID_WORD, errorCode.ERR_WEIXIN_CONTENT_SECURITY]

// All of these answer whether the server has taken the change. If not, the user has been told why.

export async function rename(name: string): Promise<boolean> {
  if (/^[A-Za-z0-9\u4e00-\u9fa5]+$/.test(name)) return change(command.rename, { author_name: name }, whyNotNamed)
  toast({ title: '用户名不符合规则' })
  return false
}

async function whyNotNamed(code: number) {
  if (FORBIDDEN.includes(code)) return '用户名非法'
  if (code === errorCode.ERR_DOUBLE_NAME) return getTextById('properties_nickname_repeat')
  return code === errorCode.ERR_NAME_LEN_OVER ? getTextById('rename_desc', LONGEST_NAME) : sensitiveWords()
}

export const changeIntro = (text: string) =>
  change(command.modificationIntro, { personal_profile: text }, async () => '修改失败')

/** Shows the new portrait at once, and the old one again when the server doesn't take it. */
export async function changePortrait(portrait: Ref<string>, icon: string): Promise<boolean> {
  const old = portrait.value
  portrait.value = icon
  const isTaken = await change(command.mySetIcon, { icon }, sensitiveWords)
  if (!isTaken) portrait.value = old
  return isTaken
}

async function change(path: string, data: object, explain: (code: number) => Promise<string>): Promise<boolean> {
  const response = await sendRequest(path, data).catch(() => null)
  if (checkRsp(response?.data)) return true
  const isKnown = response?.data.retcode === errorCode.ERR_USER_FORBID // a muted user has just been told
  if (response && !isKnown) toast({ title: await explain(response.data.retcode) })
  return false
}
