import { openPerson } from '@/core/content/people/authors'
import { userInfo } from '@/core/session/userInfo'
import { push } from '@/kit/pages'
import type { IncomeRecord } from '../records'

const isOwn = (uid: string) => String(uid) === String(userInfo.getUid)

/** A distributor's cash comes from a member of her team, from a customer or from herself. */
export function goToSource({ uid = '', user_name = '', is_buy }: IncomeRecord) {
  if (!is_buy) return push('/mine/distributor/invite/invite-detail', { uid })
  return isOwn(uid) ? openPerson(uid) : push('/mine/distributor/client/client-details', { uid, name: user_name })
}
