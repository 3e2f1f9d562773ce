/*
 * Checks the title above the entries. The suffix has 4 characters: 11 + 4 = 15 just fits, while 12
 * + 4 = 16 is cut after 15 and ends in an ellipsis.
 */
import { expect, test } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { ALL_ENTRIES, loadResultHead } from './entries'

const [ELEVEN, TWELVE] = ['一二三四五六七八九十百', '一二三四五六七八九十百千']

test.each([
  [TWELVE, 60, ALL_ENTRIES, TWELVE, true],
  [ELEVEN, 60, 2, `${ELEVEN}获奖名单`, false],
  [TWELVE, -60, ALL_ENTRIES, `${TWELVE}获奖名…`, false],
])('"%s", with %i s left and the reward %i, is titled "%s"', async (title, left, rewardId, shown, isShowDetailPart) => {
  actAs()
  fakeServer({ cmdActivityFilter: { list: [{ end_time: Date.now() / 1000 + left, parame_json: { title } }] } })
  expect(await loadResultHead('7', rewardId)).toMatchObject({ title: shown, isShowDetailPart })
})
