/*
 * Keeps a parcel's story in `order.track`, where the top line is the parcel's present state. The
 * next state, whether it still travels and what the buyer reads are all derived from that list.
 */
import { eProductType } from '../../../src/features/mall/enums.ts'
import { eDeliveryStatus, type LogisticsInfo } from '../../../src/features/orders/records.ts'
import { now } from '../../frame/clock.ts'
import type { NewOrder } from '../records.ts'

const { collected, inTransit, delivering, signed, failed, problem, returned } = eDeliveryStatus

/**
 * In the order of travel. The seeds add their lines in this order, so it must stay so.
 */
export const USUAL_WAY = [collected, inTransit, delivering, signed]

const LINES: Record<number, (order: NewOrder) => string> = {
  [collected]: () => '【杭州市】快递员已在余杭仓揽收您的包裹',
  [inTransit]: ({ district }) => `【杭州市】包裹已离开杭州转运中心，正发往${district}营业点`,
  [delivering]: ({ district }) => `【${district}】营业点的快递员周师傅正在派送，请保持电话畅通`,
  [signed]: ({ district }) => `【${district}】您的包裹已签收，感谢使用青鸟速运`,
  [failed]: ({ district }) => `【${district}】暂时联系不上收件人，将择时再次派送`,
  [problem]: ({ district }) => `【${district}】包裹的面单破损，营业点正在核实`,
  [returned]: () => '【杭州市】包裹已退回，寄件人已签收',
}

export const needsParcel = ({ items }: NewOrder) =>
  items.some(({ type }) => type === eProductType.Substantive || type === eProductType.SubstantiveAndVirtual)

/** Nothing while the parcel waits for the carrier */
const parcelState = ({ track }: NewOrder) => track[0]?.state

/**
 * A parcel that the carrier hasn't collected has no state yet and counts as on its way, as long as
 * it has a number.
 */
export function isOnItsWay(order: NewOrder) {
  const state = parcelState(order)
  return order.express_id !== '' && state !== signed && state !== returned
}

/** After a mishap the carrier tries to deliver again. */
export function nextParcelState(order: NewOrder) {
  const state = parcelState(order)
  if (state === undefined) return collected
  // Relies on the four usual states being consecutive numbers and the mishaps lying above them.
  // Signed would also lead back to delivering, so ask `isOnItsWay` first.
  return state < signed ? state + 1 : delivering
}

/**
 * `ts` is in seconds. A state without a text gets an empty line.
 */
export function addTrackLine(order: NewOrder, state: number, ts = now()) {
  order.track.unshift({ state, ts, text: LINES[state]?.(order) ?? '' })
}

/** Carriers write "2026-03-05 09:07:03", as the Swedish do. */
const carrierTime = (ts: number) => new Date(ts * 1000).toLocaleString('sv')

export function carrierInfo(order: NewOrder): LogisticsInfo['result'] {
  const state = parcelState(order)
  if (state === undefined) return
  return {
    expName: '青鸟速运',
    expPhone: '400-000-0001',
    number: order.express_id,
    logo: 'demo/app/delivery-truck-sky.svg',
    deliverystatus: String(state),
    list: order.track.map(({ ts, text }) => ({ time: carrierTime(ts), status: text })),
  }
}
