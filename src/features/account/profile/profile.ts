import type { Ref } from 'vue'
import { checkRsp, errorCode, ignoreNoAnswer, sendRequest, submit, tellRefusal } from '@/core/client/requests'
import { getTextById } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { sensitiveWords } from '@/core/tables/texts'
import { toast } from '@/kit/overlays'

/** Tells the user which nicknames are allowed. */
export const getNameRule = () => getTextById('rename_desc', ParamEnum.NICKNAME_MAX_LENGTH)

const FORBIDDEN: number[] = [errorCode.ERR_NAME_FORBID_WORD, errorCode.ERR_WEIXIN_CONTENT_SECURITY]

// All of these answer whether the server has taken the change. If not, the user has been told why.

export async function rename(name: string): Promise<boolean> {
  if (!/^[A-Za-z0-9\u4e00-\u9fa5]+$/.test(name)) {
    toast({ title: '用户名不符合规则' })
    return false
  }
  const reply = await sendRequest('rename', { author_name: name }).catch(ignoreNoAnswer)
  if (checkRsp(reply)) return true
  if (reply) await tellRefusal(reply.retcode, await whyNotNamed(reply.retcode))
  return false
}

async function whyNotNamed(code: number) {
  if (FORBIDDEN.includes(code)) return '用户名非法'
  if (code === errorCode.ERR_DOUBLE_NAME) return getTextById('properties_nickname_repeat')
  return code === errorCode.ERR_NAME_LEN_OVER ? getNameRule() : sensitiveWords()
}

export const changeIntro = async (text: string) =>
  Boolean(await submit('modificationIntro', { personal_profile: text }, '修改失败'))

/** Shows the new portrait at once, and the old one again when the server doesn't take it. */
export async function changePortrait(portrait: Ref<string>, icon: string): Promise<boolean> {
  const old = portrait.value
  portrait.value = icon
  const isTaken = Boolean(await submit('mySetIcon', { icon }, await sensitiveWords()))
  portrait.value = isTaken ? icon : old
  return isTaken
}
