import { unixNow } from '@/core/format/time'
import { eEventType, type Notice, registerEvent, sendEvent } from './customEvent'

export interface PageNotice {
  provider: string
  info: Notice
  /** Unix seconds, both included. */
  start_time: number
  end_time: number
}

const springFestival: PageNotice = {
  provider: 'common',
  info: {
    title: '春节放假公告',
    content: [
      '各位宝爸宝妈：',
      '临近春节快递停运，本店于1月18日——2月2日只接单不发货。',
      '放假期间客服暂无法回复，您可自主下单，2月3日开始按照下单先后顺序尽快发货。',
      'Velmora全体员工，提前预祝各位宝爸宝妈新春愉快，阖家欢乐，鼠你最棒！  ',
    ].join('\r\n'),
    showCancel: false,
  },
  start_time: 1579276800,
  end_time: 1580659200,
}

const pageNoticeMap = new Map([
  ['mall-hall', springFestival],
  ['online-education', springFestival],
])

/** Has the home feed refreshed at every login. */
export function init() {
  registerEvent(eEventType.LOGIN_SUCCESS, () => sendEvent(eEventType.INDEX_REFRESH_CATEGORY))
}

/** The notice that the page shows at this moment, or null. */
export async function getNoticeInfo(page: string): Promise<PageNotice | null> {
  const notice = pageNoticeMap.get(page)
  const now = unixNow()
  return notice && notice.start_time <= now && now <= notice.end_time ? notice : null
}

/** Has the page's `ks-notice` show its notice, if there is one now. */
export async function showPageNotice(page: string) {
  const notice = await getNoticeInfo(page)
  if (notice) sendEvent(eEventType.SHOW_NOTICE_TIP, notice.info)
}
