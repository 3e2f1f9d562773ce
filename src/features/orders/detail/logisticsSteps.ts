import { toDate } from '@/core/format/time'
import { eDeliveryStatus, type LogisticsInfo } from '../records'

const DELIVERY_TITLES: Record<number, string> = {
  [eDeliveryStatus.collected]: '已揽件',
  [eDeliveryStatus.inTransit]: '运输中',
  [eDeliveryStatus.delivering]: '派件中',
  [eDeliveryStatus.signed]: '已签收',
  [eDeliveryStatus.failed]: '派送失败',
  [eDeliveryStatus.problem]: '疑难件',
  [eDeliveryStatus.returned]: '退件签收',
}

/** What the carrier tells; nothing while the parcel waits to be collected. */
export const carrierOf = ({ status, result }: LogisticsInfo) => (status === '0' ? result : undefined)

/** Without leading zeros */
function shippingTime(instant: number) {
  if (instant <= 0) return ''
  const date = toDate(instant)
  const day = [date.getFullYear(), date.getMonth() + 1, date.getDate()].join('-')
  return `${day} ${[date.getHours(), date.getMinutes(), date.getSeconds()].join(':')}`
}

/** From the address down to the shipping, with the carrier's lines between them, the newest first. */
export function logisticsSteps({ province, city, district, address, express_time, result }: LogisticsInfo) {
  const state = Number(result?.deliverystatus)
  const tracked = (result?.list ?? []).map(({ status, time }, place) => ({
    desc: status,
    time,
    ...(place === 0 && { state, title: DELIVERY_TITLES[state] ?? '' }),
  }))
  return [
    { desc: `[收货地址]${province} ${city} ${district} ${address}` },
    ...tracked,
    { title: '已发货', desc: '包裹正在等待揽收', time: shippingTime(express_time) },
  ]
}
