/*
 * Checks which subject an app's page opens with and which one is remembered afterwards.
 */
import { expect, it } from 'vitest'
import { removeStorage } from '@/kit/io/storage'
import { rememberSubject, settleSubject } from './subjectStorage'

const subject = (id: string) => ({ id, name: `学科${id}` })
const app = (...ids: string[]) => ({ id: 'a1', subject_list: ids.map(subject) })

// A subject that is not on offer, like -1, falls back to the last one. In the last case 7 is not
// on offer either, so 3 is shown, yet 7 stays remembered.
it.each([
  { last: '', asked: undefined, shown: '3', kept: '3' },
  { last: '', asked: '5', shown: '5', kept: '5' },
  { last: '5', asked: '-1', shown: '5', kept: '5' },
  { last: '7', asked: '5', shown: '5', kept: '5' },
  { last: '7', asked: undefined, shown: '3', kept: '7' },
])('after "$last" and asked for $asked, it shows $shown and keeps $kept', ({ last, asked, shown, kept }) => {
  removeStorage('subjectStorage')
  rememberSubject('another app', subject('9'))
  if (last) rememberSubject('a1', subject(last))

  expect(settleSubject(app('3', '5'), asked)?.id).toBe(shown)
  // Offers every subject and asks for none, so the answer reveals what was stored; 9 comes first
  // to expose a wrong fallback.
  expect(settleSubject(app('9', '7', '5', '3'))?.id).toBe(kept)
})
