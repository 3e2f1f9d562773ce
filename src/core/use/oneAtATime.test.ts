import { expect, it, vi } from 'vitest'
import { hideLoading, showLoading } from '@/kit/overlays'
import { oneAtATime } from './oneAtATime'

vi.mock('@/kit/overlays', () => ({ showLoading: vi.fn(), hideLoading: vi.fn() }))

it('ignores calls while the first one runs, also after a failure', async () => {
  const pay = vi.fn(async (order: string) => order)
  const tap = oneAtATime(pay)
  expect(await Promise.all([tap('a'), tap('b')])).toEqual(['a', undefined])
  expect(pay).toHaveBeenCalledOnce()

  pay.mockRejectedValueOnce(new Error('refused'))
  await expect(tap('c')).rejects.toThrow('refused')
  expect(await tap('d')).toBe('d')
  expect(vi.mocked(hideLoading).mock.calls.length).toBe(vi.mocked(showLoading).mock.calls.length)
})
