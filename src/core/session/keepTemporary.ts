import { keepOverReload } from '@/kit/browser/reload'
import { type Check, shaped, text } from '@/kit/check'
import { commitTemporaryConfig, getTemporaryConfig, type TemporaryValues } from './temporaryConfig'
import { userInfo, userRestored } from './userInfo'

const hasUser = shaped({ user: text })

/**
 * Keeps what one screen leaves for another over a reload of the browser's tab, for the same user. The module that owns
 * the key says so once.
 */
export function keepTemporary<Key extends keyof TemporaryValues>(key: Key, isSound: Check<TemporaryValues[Key]>) {
  let isBack = false
  const current = () => ({ user: userInfo.getUid, value: getTemporaryConfig(key) })
  // Another reload may come before the user is back.
  const kept: unknown = keepOverReload(key, () => (isBack ? current() : kept))
  void userRestored.then(() => {
    isBack = true
    if (!hasUser(kept) || kept.user !== userInfo.getUid) return
    const value: unknown = Reflect.get(kept, 'value')
    // Nothing takes the place of an older value too, which may have reached storage.
    commitTemporaryConfig(key, isSound(value) ? value : null)
  })
}
