/*
 * Asks for the market centre first and stops with a toast if the user is no distributor. After
 * that the profile decides: a pending application gets a toast, any other state opens the centre,
 * and without a profile nothing opens.
 */
import { errorCode, requestReply } from '@/core/client/requests'
import { getUserInfo } from '@/core/user/accountClient'
import { toast } from '@/kit/overlays'
import { push } from '@/kit/pages'

const HAS_APPLIED = 2

/** Opens the distributor's centre, or tells why the user has none. */
export async function goToDistributor() {
  const { retcode } = await requestReply('cmdMarketCenter', {})
  if (retcode === errorCode.ERR_NOT_DISTRIBUTOR) return toast({ title: '您还不是分销员' })
  const profile = await getUserInfo()
  if (profile?.distributor === HAS_APPLIED) toast({ title: '正在审核中...' })
  else if (profile) void push('/mine/distributor/distributor')
}
