import { checkRsp, errorCode, requestBody, requestRecord, requestReply } from '@/core/client/requests'
import { MISSING } from '@/core/use/useRecord'
import { switchTab } from '@/kit/pages'

export const PAGE_SIZE = 10

export const getShopOrderNum = async () => (await requestBody('getShopOrderNum', {}))?.list

export const getShopOrders = (anchor: string, progress: number, page_size = PAGE_SIZE) =>
  requestBody('getShopOrders', { anchor, progress, page_size })

/** MISSING for an order that doesn't exist. Whoever asks for another's order is led to the home tab. */
export async function getShopOrderDetail(orderId: string) {
  const reply = await requestReply('getShopOrderDetail', { order_id_list: [orderId] })
  if (checkRsp(reply)) return reply.body.list[0] ?? MISSING
  if (reply.retcode === errorCode.ERR_NOT_FOUND_ORDERS) return MISSING
  if (reply.retcode === errorCode.ERR_NOT_MY_THING) void switchTab('/pages/index/index')
}

const NO_PARCEL = [errorCode.ERR_NOT_FOUND_EXPRESS_ID, errorCode.ERR_NOT_MY_THING]

/** MISSING when the user has no such parcel. */
export const getLogisticsInfo = (order_id: string) =>
  requestRecord('getLogisticsInfo', { order_id }, { alsoGone: NO_PARCEL })
