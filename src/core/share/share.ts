import type { ValueOf } from '@/core/base/enumeration'
import { CallAppApi, IsInstallWeiXin, isQQInstalled, setClipboardData } from '@/core/phone/nativeBridge'
import { toast } from '@/kit/overlays'
import { shareWebPage } from '@/kit/phone/wechat'
import { eShareType } from './enums'
import { addShareUser, sendShareSuccess } from './shareLinks'
import { isInWeChat, isWebEdition } from './webEdition'

type ShareType = ValueOf<typeof eShareType>

/** An entry of a share sheet. */
export interface ShareItem {
  type: ShareType
  name: string
  icon: string
  /** Yuan that a distributor gives away with the share */
  conpon?: number
}

/** The channels to share through, as a new list. */
export function getShareList({ hideWX = false, hideQQ = false } = {}): ShareItem[] {
  const wechat = [
    { type: eShareType.wechat, name: '微信', icon: '/static/share/btn_wechat.png' },
    { type: eShareType.friends, name: '朋友圈', icon: '/static/share/btn_circle.png' },
  ]
  const qq = [
    { type: eShareType.qq, name: 'QQ', icon: '/static/share/btn_qq.png' },
    { type: eShareType.qZone, name: 'QQ空间', icon: '/static/share/btn_space.png' },
  ]
  return [...(hideWX ? [] : wechat), ...(hideQQ ? [] : qq)]
}

/** Not used yet. The channels of a share with which a distributor gives money away. */
export const getCashShareList = () => getShareList()

const item = (type: ShareType, name: string, icon: string) => (): ShareItem => ({ type, name, icon })

export const getShareCopyUrl = item(eShareType.copyUrl, '复制链接', '/static/share/btn_copy.png')
export const getSharePoster = item(eShareType.poster, '生成海报', '/static/share/btn_poster.png')
/** Not used yet. */
export const getShareGoodsMaterial = item(eShareType.goodsMaterial, '商品素材', '/static/share/btn_poster.png')
export const getShareTipOffs = item(eShareType.tipOffs, '举报', '/static/icon_report.png')
export const getShareEdit = item(eShareType.edit, '编辑', '/static/btn_edit.png')
export const getShareDelete = item(eShareType.delete, '删除', '/static/btn_delete.png')

export const getShareCollect = (isCollected: boolean): ShareItem => ({
  type: eShareType.collect,
  name: isCollected ? '取消收藏' : '收藏',
  icon: isCollected ? '/static/btn_collection_s.png' : '/static/btn_collection_n.png',
})

/** What is opened by each channel. A browser can't tell whether it is there, nor hand it a link. */
const APPS: Partial<Record<ShareType, string>> = {
  [eShareType.wechat]: '微信',
  [eShareType.friends]: '微信',
  [eShareType.qq]: 'QQ',
  [eShareType.qZone]: 'QQ',
}

/** Whether the user has to be shown the menu of WeChat: a page in its browser reaches no channel by itself. */
export const preShare = ({ type }: Pick<ShareItem, 'type'>) => isWebEdition() && isInWeChat() && type in APPS

interface ShareTarget {
  type: ShareType
  /** Copied in place of the link */
  short_url?: string
  copy_url_with_title?: boolean | 1
  /** Titles for single channels */
  map_title?: Partial<Record<ShareType, string>>
  /** Leaves the user's id out of the link */
  skip_url_share_user_id?: boolean
}

/** Shares a page through one channel. A goods that was shared with it is reported when the share succeeds. */
export function EasyShare(
  target: ShareTarget,
  title = '',
  summary = '',
  image = '',
  url = '',
  contentId?: string,
  _userId?: string,
  goodsId?: string,
) {
  if (preShare(target)) return
  const page: SharedPage = {
    title: target.map_title?.[target.type] ?? title,
    summary,
    image,
    url: target.skip_url_share_user_id ? url : addShareUser(url),
  }
  const onShared = () => sendShareSuccess(goodsId, contentId)
  const app = APPS[target.type]
  if (app && isWebEdition()) return copyLink(target, page, onShared, `链接已复制，请到${app}中粘贴发送`)
  switch (target.type) {
    case eShareType.wechat:
      return shareToWeChat('chat', page, onShared)
    case eShareType.friends:
      return shareToWeChat('moments', { ...page, summary: '' }, onShared)
    case eShareType.qq:
      return shareToQQ('qq_share', page, onShared)
    case eShareType.qZone:
      return shareToQQ('qzone_share', page, onShared)
    case eShareType.copyUrl:
      return copyLink(target, page, onShared)
  }
}

interface SharedPage {
  title: string
  summary: string
  image: string
  url: string
}

function shareToWeChat(scene: 'chat' | 'moments', page: SharedPage, onShared: () => void) {
  if (!IsInstallWeiXin()) return toast({ title: '请先安装微信!' })
  CallAppApi('set_wx_share_handler', null, onShared)
  shareWebPage({ scene, ...page })
}

function shareToQQ(message: 'qq_share' | 'qzone_share', page: SharedPage, onShared: () => void) {
  if (!isQQInstalled()) return toast({ title: '请先安装QQ!' })
  const card = { title: page.title, url: page.url, desc: page.summary, imgurl: page.image }
  CallAppApi(message, JSON.stringify(card), (error) => error === '' && onShared())
}

async function copyLink(
  { short_url, copy_url_with_title }: ShareTarget,
  { title, url }: SharedPage,
  onShared: () => void,
  toastText?: string,
) {
  const link = short_url || url
  const data = copy_url_with_title ? `[分享] ${title} ${link}` : link
  if (await setClipboardData({ data, toastText })) onShared()
}

/** What a screen offers to the share menu of the platform. */
export interface ShareData {
  /** A route, or with pathisfullurl a web address */
  path: string
  pathisfullurl?: boolean
  title: string
  desc: string
  imageUrl: string
  /** Those for the moments, where they differ */
  title2?: string
  imageUrl2?: string
}

/** What the platform's own share menu has to offer on the screen that shows. */
export let shareData: ShareData | undefined

export function setupShareData(data: ShareData) {
  shareData = data
}

export function resetShareData() {
  shareData = undefined
}
