import { requestBody } from '@/core/client/requests'
import { showModal } from '@/kit/overlays'
import { push } from '@/kit/pages'
import { distributorLevelInfo } from './enums'

const askStatus = () => requestBody('checkIsDistrobitor', {})

/** Nothing after a failure */
export async function isDistributor() {
  const status = await askStatus()
  return status && status.is_dis === 1
}

const distributorCanBecome = async () => (await askStatus())?.can_up_dis === 1

/** Not used yet. The name of a level; "" for one that doesn't exist. */
export function getDistributorLevelText(level?: number): string {
  return level === undefined ? '' : (distributorLevelInfo[Math.max(level, 0)]?.name ?? '')
}

let isTipShown = false

/** Invites a user who may become a distributor, once in a run of the app. */
export async function checkShowDistributorTip() {
  if (isTipShown) return
  const canBecome = await distributorCanBecome()
  if (!canBecome || isTipShown) return // another screen may have asked at the same time
  isTipShown = true
  showModal({
    content:
      '您的经验已满99，可以成为Velmora分销员啦。分销员将享受自购及分享返佣等一系列特权哦！\n\n立即前往分销中心查看特权内容吧！',
    contentRows: 5,
    confirmText: '立即前往',
    confirmColor: '#3188FF',
    success: ({ confirm }) => confirm && push('/mine/distributor/distributor-common'),
  })
}
