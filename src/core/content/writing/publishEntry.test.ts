/*
 * Checks the page and query that the entry functions hand to a mocked push, and that a user
 * without a phone number lands on the login page instead.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import { push } from '@/kit/pages'
import { actAs } from '@/testing/user'
import { parseCircle } from './circle'
import { onAnswer, onAsk, onThread, onVideo } from './publishEntry'

vi.mock('@/kit/pages')

beforeEach(() => void vi.mocked(push).mockClear())

const circle = ['c1', 'STEM&科学', 'a1']

it('opens the editors with the circle, whatever its name', async () => {
  actAs(2)
  await onThread(1, circle)
  // The & stays as it is, since the circle is handed over as a plain query value.
  const circleFromApp = 'c1,STEM&科学,a1'
  expect(push).toHaveBeenLastCalledWith('/community/post/post', { editorType: 0, isNeedNavigateBack: 1, circleFromApp })
  expect(parseCircle(circleFromApp)).toEqual({ id: 'c1', name: 'STEM&科学', appId: 'a1' })

  await onVideo()
  expect(push).toHaveBeenLastCalledWith('/community/video/select-video', { circleFromApp: '' })
  await onAsk(true)
  expect(push).toHaveBeenLastCalledWith('/community/post/post', {
    editorType: 1,
    isNeedNavigateBack: 1,
    circleFromApp: '',
  })
})

it('asks and answers only with a phone number', async () => {
  actAs(0)
  await onAsk(false)
  await onAnswer('q1')
  // Both calls must end at the login; its query is cut off, as just the page matters here.
  expect(vi.mocked(push).mock.calls.map(([url]) => url.split('?')[0])).toEqual(Array(2).fill('/pages/login/login'))
})
