/*
 * Holds the texts table back while the record's own request can finish.
 */
import { expect, test } from 'vitest'
import { requestBody } from '@/core/server/client'
import { fakeServer, pending } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { useRecord } from './useRecord'
import { withTexts } from './withTexts'

test('a record waits for the texts, also when they come last', async () => {
  const texts = pending<object>()
  fakeServer({ toolsBadyList: { children: [] } }, { 'texts.json': texts.answer })
  const load = async () => (await requestBody('toolsBadyList', {}))?.children
  const record = useOnPage(() => useRecord(withTexts(load)))
  // Takes the same request to its end outside the record, so that it isn't the server's reply that
  // keeps the state at 'loading'.
  await load()
  expect(record.state).toBe('loading')
  // A table without rows will do, since `withTexts` waits for it but drops its content.
  texts.resolve({ title_info: [{ col_name: 'Lang', col_type: 'vindex' }], data: [] })
  await expect.poll(() => record.state).toBe('ready')
})
