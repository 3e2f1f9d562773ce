import { writeStorage } from '@/kit/io/storage'

/** Only the web edition inside WeChat logs in this way. */
export const isUseWxLogin = () => false

let nikename = ''
let headImgUrl = ''

/** The user's WeChat identity, empty outside the web edition. */
export const wxUserInfo = {
  updateInfo(name = '', picture = '') {
    nikename = name
    headImgUrl = picture
  },
  getNikeName: () => nikename,
  getHeadImgUrl: () => headImgUrl,
}

export const setSkipLogin = () => writeStorage('wxh5loginskip', { nikename, headImgUrl })

/**
 * Goes on with the code that WeChat sent the user back with. The caller must have checked the one-time state of that
 * authorisation: with a code from a stranger's link, the account would be bound to the stranger.
 */
export async function onWxLoginCallback(returnAddress: string, code: string, isSilent = false) {
  const { checkWeChatCode } = await import('./wxBinding')
  await checkWeChatCode(returnAddress, code, isSilent)
}
