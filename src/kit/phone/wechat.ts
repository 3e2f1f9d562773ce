import { host } from '#host'
import type { SharedPage } from '../host'
import { reportNativeEvent } from './nativeEvents'

export type { WeChatGrant } from '../host'

export const getWeChatCode = () => host.weChat.getCode()

export const authorizeWeChat = () => host.weChat.authorize()

export const askWeChatProfile = () => host.weChat.askProfile()

export const askWeChatPhone = () => host.weChat.askPhone()

/** Shares a web page through the WeChat app. Success also reaches the native module's share handler. */
export async function shareWebPage(page: SharedPage): Promise<boolean> {
  const isShared = await host.weChat.share(page)
  if (isShared) reportNativeEvent('set_wx_share_handler')
  return isShared
}
