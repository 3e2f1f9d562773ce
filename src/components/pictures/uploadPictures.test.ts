/*
 * Sends three pictures through the real upload code over a mocked connection, with the second one
 * failing in different ways.
 */
import { expect, it, vi } from 'vitest'
import * as http from '@/kit/io/http'
import { fakeServer } from '@/testing/fakeServer'
import { uploadPictures } from './uploadPictures'

it.each([
  ['lost', true, ['first', 'third']],
  ['lost', false, []],
  ['errcode', true, []],
])('with a second picture "%s" and skipsFailed %s, adds %j', async (second, skipsFailed, added) => {
  fakeServer()
  // Each picture is answered with its own path, so the result shows which ones were kept. Status
  // 500 plays a picture that doesn't arrive.
  vi.spyOn(http, 'upload').mockImplementation(async ({ path }) => ({
    statusCode: path === 'lost' ? 500 : 200,
    data: JSON.stringify([path]),
  }))
  expect(await uploadPictures(['first', second, 'third'], skipsFailed)).toEqual(added)
})
