import { errorCode, requestRecord } from '@/core/client/requests'
import { showArticleTime, unixNow } from '@/core/format/time'
import { getTextById } from '@/core/tables/dataMgr'
import { type DistributorOrderDetail, eDistributorOrderStatus } from './records'

export const loadOrder = (order_id: string) =>
  requestRecord('cmdDistributorRrderDetails', { order_id }, { alsoGone: [errorCode.ERR_NOT_DISTRIBUTOR] })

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
