/*
 * Checks how the school's name and the longer text are shared out between title and description in
 * each channel, and that the `&` in a name comes through unchanged.
 */
import { expect, test } from 'vitest'
import { eShareType } from '@/core/share/enums'
import { fakeServer } from '@/testing/fakeServer'
import { shareWording } from './shareWording'

const NAME = 'A&B小学'
const QUESTION = 'A&B小学怎么样？师资、升学和家长评价都在这里'

test.each([
  ['wechat', NAME, QUESTION],
  ['friends', QUESTION, QUESTION],
  ['qZone', QUESTION, '来自Velmora'],
] as const)('a share through %s has the title %s', async (channel, title, desc) => {
  fakeServer()
  expect(await shareWording(NAME, { type: eShareType[channel] })).toEqual({ title, desc })
})
