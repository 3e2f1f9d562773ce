import { vi } from 'vitest'
import { push } from '@/kit/pages'
import { toQuery, writeAddress } from '@/kit/pages/address'

/** The pages that were pushed, each with its query, in a test that mocks '@/kit/pages'. */
export const openedPages = () =>
  vi
    .mocked(push)
    .mock.calls.map(([route, query = {}]) => writeAddress({ route: route.slice(1), options: toQuery(query) }))
