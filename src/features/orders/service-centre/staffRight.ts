import { checkRsp, errorCode, type ServerReply } from '@/core/client/requests'
import type { CommandName } from '@/core/server/contract'
import { toast } from '@/kit/overlays'
import { back, usePage } from '@/kit/pages'

/** Gives the reader of a staff command's reply. A user without the right is told so and leaves the page, once. */
export function useStaffRight() {
  const { active } = usePage()
  let isLeaving = false

  return function bodyOf<Name extends CommandName>(reply: ServerReply<Name>) {
    if (checkRsp(reply)) return reply.body
    if (reply.retcode !== errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW || isLeaving || !active.value) return
    isLeaving = true
    toast({ title: '没有权限' })
    void back()
  }
}

export const lacksRight = ({ retcode }: { retcode: number }) => retcode === errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW
