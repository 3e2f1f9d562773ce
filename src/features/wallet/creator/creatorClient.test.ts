/*
 * Checks that a refused share is told to the user and still returned with its code, and that a
 * forward sends its id and type.
 */
import { expect, it } from 'vitest'
import { errorCode } from '@/core/client/requests'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { actAs, toastText } from '@/testing/user'
import { forwardArticle, shareArticle } from './creatorClient'

it('tells of a refused share, and still hands its reply on', async () => {
  actAs()
  const server = fakeServer({ shareArticle: refusal(errorCode.ERR_MSG_PARAM), forwardArticle: {} })
  expect(await shareArticle('t1', 1)).toMatchObject({ retcode: errorCode.ERR_MSG_PARAM })
  // No wait is needed: the client awaits `tellRefusal` before it returns the reply.
  expect(toastText()).toBeTruthy()
  expect(await forwardArticle('t1', 1)).toMatchObject({ retcode: errorCode.OK })
  expect(server.sent('forwardArticle')).toEqual([{ id: 't1', type: 1 }])
})
