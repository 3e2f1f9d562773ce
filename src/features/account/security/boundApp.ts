import { errorCode, tellRefusal } from '@/core/client/requests'
import { getTextById } from '@/core/tables/dataMgr'
import type { TextId } from '@/core/tables/textIds'
import { showModal } from '@/kit/overlays'

export const tell = (content: string) => showModal({ content, showCancel: false })

/** Tells why the account of another app was not bound. `taken` is the text for one that another user has bound. */
export async function tellNotBound(code: number, taken: TextId) {
  if (code === errorCode.ERR_THIRD_BIND_REPEAT) tell(await getTextById(taken))
  else await tellRefusal(code)
}
