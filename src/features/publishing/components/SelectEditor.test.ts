import { expect, it, onTestFinished } from 'vitest'
import { userInfo } from '@/core/user/userInfo'
import { fakeServer } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import SelectEditor from './SelectEditor.vue'

it.each([
  [false, ['发贴', '视频', '提问']],
  [true, ['发贴', '提问']],
])('offers videos only outside review mode (%s)', (isInReview, kinds) => {
  userInfo.commit('isIosReview', isInReview)
  onTestFinished(() => userInfo.commit('isIosReview', false))
  fakeServer()
  const { dialog, close } = showOnPage(SelectEditor)
  onTestFinished(close)
  expect(['发贴', '视频', '提问'].filter((kind) => dialog().includes(kind))).toEqual(kinds)
})
