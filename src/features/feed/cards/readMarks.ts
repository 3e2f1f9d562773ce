import { commitTemporaryConfig, getTemporaryConfig } from '@/core/session/temporaryConfig'

const readIds = () => getTemporaryConfig('haveRead') ?? []

/** Whether the user has opened the content from a card. It is reactive. */
export const isRead = (id: string) => readIds().includes(id)

export function markRead(id: string) {
  if (!isRead(id)) commitTemporaryConfig('haveRead', [...readIds(), id])
}
