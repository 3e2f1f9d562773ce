import { errorCode, requestReply } from '@/core/client/requests'
import { getUserInfo } from '@/core/user/accountClient'
import { toast } from '@/kit/overlays'
import { push } from '@/kit/pages'

const HAS_APPLIED = 2

/** Opens the distributor's centre, or tells why the user has none. */
export async function goToDistributor() {
  const { retcode } = await requestReply('cmdMarketCenter', {})
  if (retcode === errorCode.ERR_NOT_DISTRIBUTOR) toast({ title: '您还不是分销员' })
  else if ((await getUserInfo())?.distributor === HAS_APPLIED) toast({ title: '正在审核中...' })
  else void push('/mine/distributor/distributor')
}
