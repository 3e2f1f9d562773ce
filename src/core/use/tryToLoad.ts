import { NoAnswer } from '@/core/server/noAnswer'
import { userRestored } from '@/core/session/userInfo'

/** What a load brings once the user is known; nothing when it throws, as it does for a body that lacks its fields. */
export async function tryToLoad<Value>(load: () => Promise<Value>): Promise<Value | undefined> {
  await userRestored
  try {
    return await load()
  } catch (error) {
    if (!(error instanceof NoAnswer)) console.error(error)
  }
}
