/*
 * Mounts KsRecord with a record from useRecord and checks what a user sees while it loads, after a
 * failure, after a retry and for a missing thing.
 */
import { expect, it, onTestFinished, vi } from 'vitest'
import { defineComponent, h } from 'vue'
import { MISSING, useRecord } from '@/core/use/useRecord'
import { fakeServer } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import KsRecord from './KsRecord.vue'

/**
 * The result of `load` picks the case: a string is the content, MISSING means there is no such
 * thing, and undefined stands for a failure.
 */
function show(load: () => Promise<string | typeof MISSING | undefined>) {
  fakeServer()
  const screen = defineComponent(() => {
    const record = useRecord(load)
    const content = ({ value }: { value: string }) => h('h1', value)
    return () => h('main', h(KsRecord<string>, { record, missingText: '帖子不存在' }, { default: content }))
  })
  const page = showOnPage(screen)
  onTestFinished(page.close)
  return page
}

it('offers a retry after a failure, which brings the content', async () => {
  const { find } = show(vi.fn().mockResolvedValueOnce(undefined).mockResolvedValueOnce('标题'))
  // Checked before the load has settled: something already fills the place.
  expect(find('main > *')).not.toBeNull()
  await expect.poll(() => find('button')).not.toBeNull()
  expect(find('h1')).toBeNull()
  find('button')?.click()
  await expect.poll(() => find('main')?.textContent).toBe('标题')
})

it('says that a thing is missing, and offers no retry', async () => {
  const { find } = show(async () => MISSING)
  await expect.poll(() => find('main')?.textContent).toContain('帖子不存在')
  // Polling for the message first matters, as there might be no button yet while it loads.
  expect(find('button')).toBeNull()
})
