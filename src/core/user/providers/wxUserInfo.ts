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
