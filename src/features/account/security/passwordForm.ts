import type { UserProfile } from '@/core/session/records'
import { CheckAvailable } from '@/core/user/providers/ksUmverify'
import { push } from '@/kit/pages'
import { askCarrier, PROVED, presentToken, toastCarrierFault, umverifyCheckIsMyPhoneNumber } from '../login/oneClick'

type Account = Pick<UserProfile, 'telephone' | 'real_phone' | 'has_password'>

/** The user left the carrier's page, or asked for another way. */
const DECLINED = ['700000', '700001']

/** Opens the form for a new password: the carrier proves the number if it can, else an SMS code must. */
export async function openPasswordForm({ telephone, real_phone, has_password }: Account) {
  const askForCode = () =>
    push('/mine/safe/set_password', { phone: telephone, realPhone: real_phone, has: has_password ? 1 : undefined })
  if (!(await umverifyCheckIsMyPhoneNumber()) || !(await CheckAvailable())) return askForCode()

  const answer = await askCarrier(false)
  if (!answer) return
  if (DECLINED.includes(answer.code)) return askForCode()
  if (answer.code !== PROVED) return toastCarrierFault(answer)
  const owner = await presentToken(answer.token, false)
  if (owner) await push('/mine/safe/set_password', { phone: owner.phone, other: 1 })
}
