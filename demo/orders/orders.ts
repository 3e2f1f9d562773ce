import { on } from '../frame/commands.ts'

const ORDERS: Record<string, { unpaid: number; sent: number; unreviewed: number; afterSale: number }> = {
  10001: { unpaid: 1, sent: 2, unreviewed: 3, afterSale: 1 },
}

export const orderCounts = (uid: string) => ORDERS[uid] ?? { unpaid: 0, sent: 0, unreviewed: 0, afterSale: 0 }

on('getShopOrderNum', { auth: 1 }, ({ user }) => {
  const { unpaid, sent, unreviewed } = orderCounts(user.uid)
  return {
    list: [
      { progress: 0, num: unpaid },
      { progress: 2, num: sent },
      { progress: 3, num: unreviewed },
    ],
  }
})
