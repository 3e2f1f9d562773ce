import { askFor } from '@/core/server/line'
import { NoAnswer } from '@/core/server/noAnswer'
import { userRestored } from '@/core/session/userInfo'

/**
 * What a load brings once the user is known; nothing when it throws, as it does for a body that lacks its fields. The page
 * for which it loads is told by `openingHere`, and is by default the one in front.
 */
export async function tryToLoad<Value>(load: () => Promise<Value>, page?: unknown): Promise<Value | undefined> {
  await userRestored
  try {
    return await askFor(page, load)
  } catch (error) {
    if (!(error instanceof NoAnswer)) console.error(error)
  }
}
