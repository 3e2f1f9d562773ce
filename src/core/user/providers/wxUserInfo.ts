import { requestBody } from '@/core/client/requests'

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

/** Not used yet. Whether the user follows the app's WeChat account. Without an answer it counts as followed. */
export async function getIsFocusWxVIP(): Promise<boolean> {
  const body = await requestBody('thirdEduGhFocus', {})
  return !body || body.is_focus === 1
}
