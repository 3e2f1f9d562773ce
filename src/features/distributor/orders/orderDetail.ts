import { showArticleTime, unixNow } from '@/core/format/time'
import { checkRsp, errorCode, sendRequest } from '@/core/server/client'
import { getTextById } from '@/core/tables/dataMgr'
import { MISSING } from '@/core/use/useRecord'
import { type DistributorOrderDetail, eDistributorOrderStatus } from './records'

const NOT_MINE: number[] = [errorCode.ERR_NOT_DISTRIBUTOR, errorCode.ERR_TARGET_NOT_EXISTS]

export async function loadOrder(order_id: string) {
  const reply = await sendRequest('cmdDistributorRrderDetails', { order_id })
  if (checkRsp(reply)) return reply.body
  if (NOT_MINE.includes(reply.retcode)) return MISSING
}

/** The way of an order so far. One whose parcel went astray ends with a step that says so. */
export function packLogisticsSteps({
  express_list,
  income_status,
}: Pick<DistributorOrderDetail, 'express_list' | 'income_status'>) {
  const steps = [...express_list]
  if (income_status === eDistributorOrderStatus.logisticsError)
    steps.push({ ts: unixNow(), text: 'fenxiao_order_logistics_info7' })
  return Promise.all(steps.map(async ({ ts, text }) => ({ time: showArticleTime(ts), desc: await getTextById(text) })))
}
