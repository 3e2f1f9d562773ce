import { checkUserAuthAndJump, USER_AUTH, userRestored } from '@/core/user/userConfig'
import { onShow, usePage } from '@/kit/pages'

/** Runs at each show for a user with a bound phone, and sends anybody else to the login. */
export function onBuyerShow(load: () => unknown) {
  const { active } = usePage()
  onShow(async () => {
    await userRestored
    if (active.value && checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) load()
  })
}
