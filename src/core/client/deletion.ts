import type { ActionName, DataOf } from '@/core/server/contract'
import { GONE } from '@/core/server/gone'
import { noteGone } from './gone'
import { sendOnce, submitOnce } from './once'

const GONE_ALREADY = { codes: GONE, always: true }

/** As sendRequest, but what is gone already counts as deleted. */
export const sendDeletion = <Name extends ActionName>(name: Name, data: DataOf<Name>) =>
  sendOnce(name, data, GONE_ALREADY)

/** The ids of content begin with a letter for its kind. Others would be taken for one another. */
const isContent = (id: unknown): id is string => /^[a-z]/.test(String(id))

/** Deletes something of the user's, which the data names, and answers whether it is gone. A refusal gets a message. */
export async function submitDeletion<Name extends ActionName>(name: Name, data: DataOf<Name>): Promise<boolean> {
  const isDeleted = await submitOnce(name, data, GONE_ALREADY)
  if (isDeleted) for (const id of Object.values(data)) if (isContent(id)) noteGone(id)
  return isDeleted
}
