/*
 * Plays WeChat by asking the person in a sheet, except for `getCode`, which answers at once. Codes
 * and grants are random texts without meaning, but a phone grant carries the SIM number.
 */
import type { WeChat } from '../host'
import { simNumber } from './simCard'
import { standIn } from './standIn'

const oneTimeText = () => `wechat-${Math.random().toString(36).slice(2)}`

/**
 * Cancelling gives '', so only the one offered choice counts as consent.
 */
const isGranted = async (title: string, lines: string[], yes: string) =>
  (await standIn({ title, lines, choices: { yes } })) === 'yes'

export const weChat: WeChat = {
  getCode: async () => oneTimeText(),
  async authorize() {
    const question = '手机会在这里打开微信，请你同意 Velmora 使用你的昵称和头像。'
    return (await isGranted('微信登录', [question], '同意')) ? oneTimeText() : ''
  },
  async askProfile() {
    // A refusal is an empty record: callers tell it by the missing `encryptedData`.
    if (!(await isGranted('微信', ['Velmora 申请获取你的昵称和头像'], '允许'))) return {}
    return { encryptedData: oneTimeText(), iv: oneTimeText(), userInfo: { nickName: '满满当当', avatarUrl: '' } }
  },
  async askPhone() {
    if (!(await isGranted('微信', [`Velmora 申请使用你的手机号 ${simNumber()}`], '允许'))) return {}
    // The number stands readable behind "phone-", as in "phone-13800000001" while no other was
    // stored.
    return { encryptedData: `phone-${simNumber()}`, iv: oneTimeText() }
  },
  share: ({ scene, url, title, summary }) =>
    isGranted(scene === 'chat' ? '分享给微信好友' : '分享到朋友圈', [title, summary, url].filter(Boolean), '已分享'),
  // Passes on the outcome as it is, including '' for a cancelled sheet.
  launchApp: () =>
    standIn({ title: '微信', lines: ['即将离开微信，打开 Velmora'], choices: { launch: '已打开', error: '没有安装' } }),
}
