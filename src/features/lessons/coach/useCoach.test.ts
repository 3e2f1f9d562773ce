/*
 * Checks the marks of the height course in the family coach while the answer about due
 * measurements is held back, and after it has come.
 */
import { expect, test } from 'vitest'
import { fakeServer, pending } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { courseKind } from '../records'
import { growthCourse } from './categories'
import { useCoach } from './useCoach'

test('the course on height has no mark until it is known whether a measurement is due', async () => {
  actAs()
  const prompts = pending<object>()
  fakeServer({ toolsBadyList: { children: [] }, famEduList: { state_list: [] }, comPromptFamEdu: prompts.answer })
  let coach!: ReturnType<typeof useCoach>
  const { page } = showOnPage({
    setup() {
      coach = useCoach(courseKind.family)
      return () => null
    },
  })
  page.load()
  page.show()
  const height = () =>
    coach.coachCourse.value.flatMap(({ sub }) => sub).find(({ Id }) => String(Id) === growthCourse.height)
  // The server lists no course as read. The mark comes from the coach itself, which counts the
  // growth courses as read until the due ones are known.
  await expect.poll(height).toMatchObject({ hadRead: true, showRedDot: false })
  prompts.resolve({ prompt_hight: 1, prompt_weight: 0 })
  // The prompts may wait behind other requests, so this poll gets longer than the default second.
  await expect.poll(height, { timeout: 5000 }).toMatchObject({ hadRead: false, showRedDot: true })
})
