/*
 * Checks through the demo's commands that following an article's author shows up in that article's
 * detail.
 */
import { expect, it } from 'vitest'
import { errorCode } from '../../src/core/server/errorCode.ts'
import { PARENT, send, signIn } from '../frame/testClient.ts'

it('tells who wrote a feed article, whom the user can then follow and unfollow', async () => {
  const token = await signIn(PARENT)
  const { uid } = (await send('getViewInfo', { infoId: 'f1005' }, token)).body.author_info
  // Follows first and unfollows second, so that both values of `is_focus` come from a change.
  for (const operateType of [1, 0] as const) {
    await send('focusUser', { target_uid: uid, operateType }, token)
    expect((await send('getViewInfo', { infoId: 'f1005' }, token)).body.is_focus).toBe(operateType)
  }
  // The id begins with "t", and `getViewInfo` takes only ids that begin with "f".
  expect((await send('getViewInfo', { infoId: 't1001' }, token)).retcode).toBe(errorCode.ERR_FEEDS_NOT_EXIST)
})
