import { simNumber } from '../emulator/simCard'
import { standIn } from '../emulator/standIn'
import { reportNativeEvent } from './native'

const oneTimeText = () => `wechat-${Math.random().toString(36).slice(2)}`

/** A one-time code for the WeChat account on this phone, without a question. */
export const getWeChatCode = async () => oneTimeText()

/** Lets the person grant the WeChat login in the WeChat app; '' when it was refused. */
export async function authorizeWeChat(): Promise<string> {
  const choice = await standIn({
    title: '微信登录',
    lines: ['手机会在这里打开微信，请你同意 Velmora 使用你的昵称和头像。'],
    choices: { granted: '同意' },
  })
  return choice && oneTimeText()
}

/** What a WeChat button answers; without `encryptedData` the person refused. */
export interface WeChatGrant {
  encryptedData?: string
  iv?: string
  userInfo?: { nickName: string; avatarUrl: string }
}

/** The button that asks for the WeChat profile. */
export async function askWeChatProfile(): Promise<WeChatGrant> {
  const choice = await standIn({
    title: '微信',
    lines: ['Velmora 申请获取你的昵称和头像'],
    choices: { granted: '允许' },
  })
  if (!choice) return {}
  return { encryptedData: oneTimeText(), iv: oneTimeText(), userInfo: { nickName: '满满当当', avatarUrl: '' } }
}

/** The button that asks for the phone number of the WeChat account. */
export async function askWeChatPhone(): Promise<WeChatGrant> {
  const choice = await standIn({
    title: '微信',
    lines: [`Velmora 申请使用你的手机号 ${simNumber()}`],
    choices: { granted: '允许' },
  })
  return choice ? { encryptedData: `phone-${simNumber()}`, iv: oneTimeText() } : {}
}

interface WebPage {
  scene: 'chat' | 'moments'
  url: string
  title: string
  summary: string
  image: string
}

/** Shares a web page through the WeChat app. Success also reaches the native module's share handler. */
export async function shareWebPage({ scene, url, title, summary }: WebPage): Promise<boolean> {
  const choice = await standIn({
    title: scene === 'chat' ? '分享给微信好友' : '分享到朋友圈',
    lines: [title, summary, url].filter(Boolean),
    choices: { shared: '已分享' },
  })
  if (choice) reportNativeEvent('set_wx_share_handler')
  return Boolean(choice)
}
