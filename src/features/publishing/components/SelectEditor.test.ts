/*
 * Checks which kinds of post the dialog offers for a device, named in the page's query, and a
 * review flag: video appears only on android outside review.
 */
import { expect, it, onTestFinished } from 'vitest'
import { userInfo } from '@/core/session/userInfo'
import { fakeServer } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import SelectEditor from './SelectEditor.vue'

it.each([
  ['android', false, ['发贴', '视频', '提问']],
  ['android', true, ['发贴', '提问']],
  ['web', false, ['发贴', '提问']],
])('on %s (review mode: %s) it offers %j', (device, isInReview, kinds) => {
  history.replaceState(null, '', `?device=${device}`)
  userInfo.commit('isIosReview', isInReview)
  // The flag lives in shared state and would leak into later tests.
  onTestFinished(() => userInfo.commit('isIosReview', false))
  fakeServer()
  const { dialog, close } = showOnPage(SelectEditor)
  onTestFinished(close)
  expect(['发贴', '视频', '提问'].filter((kind) => dialog().includes(kind))).toEqual(kinds)
})
