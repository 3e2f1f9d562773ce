import { writeStorage } from '@/kit/io/storage'
import { wxUserInfo } from './wxUserInfo'

/** Not used yet. Only the web edition inside WeChat logs in this way. */
export const isUseWxLogin = () => false

/** Not used yet. */
export const setSkipLogin = () =>
  writeStorage('wxh5loginskip', { nikename: wxUserInfo.getNikeName(), headImgUrl: wxUserInfo.getHeadImgUrl() })

/**
 * Not used yet. Goes on with the code that WeChat sent the user back with. The caller must have checked the one-time
 * state of that authorisation: with a code from a stranger's link, the account would be bound to the stranger.
 */
export async function onWxLoginCallback(returnAddress: string, code: string, isSilent = false) {
  const { checkWeChatCode } = await import('./wxBinding')
  await checkWeChatCode(returnAddress, code, isSilent)
}
