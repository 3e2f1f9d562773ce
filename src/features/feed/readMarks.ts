import { commitTemporaryConfig, getTemporaryConfig } from '@/core/user/userConfig'

const KEY = 'haveRead'

const readIds = () => getTemporaryConfig<string[]>(KEY) ?? []

/** Whether the user has opened the content from a card. Cards follow it. */
export const isRead = (id: string) => readIds().includes(id)

export function markRead(id: string) {
  if (!isRead(id)) commitTemporaryConfig(KEY, [...readIds(), id])
}
