/*
 * Checks useHomePlace with its collaborators mocked: the areas, the stored tags and the phone's
 * position. Each row sets the agreement, the chosen area and the phone's answer, then compares the
 * name shown and the tags stored.
 */
import { beforeEach, expect, it, vi } from 'vitest'
import type { AreaItem } from '@/core/areas/areas'
import { getMyCurLocation, setMyAreaTagList } from '@/core/areas/areaTags'
import { eAreaTagType } from '@/core/areas/enums'
import { userInfo } from '@/core/user/userConfig'
import { locationMgr } from '@/features/account'
import { writeStorage } from '@/kit/io/storage'
import { showOnPage } from '@/testing/onPage'
import { useHomePlace } from './homePlace'

const area = (dataId: string, name: string): AreaItem => ({ id: dataId, dataId, name, fullName: name })

// Each id resolves to Beijing with a dataId equal to that id, so the fallback is stored here as
// '110000'.
vi.mock('@/core/areas/areas', () => ({
  init: async () => {},
  getAreaById: (id: string) => area(id, '北京市'),
}))
vi.mock('@/core/areas/areaTags', () => ({ getMyCurLocation: vi.fn(), setMyAreaTagList: vi.fn() }))
vi.mock('@/features/account', () => ({ locationMgr: { getAreaRegeo: vi.fn() } }))

beforeEach(() => {
  vi.clearAllMocks()
  userInfo.commit('restoreLocal', {})
})

// The first row has a chosen area and still expects Beijing: without the agreement the choice
// isn't even asked for.
it.each([
  { when: 'the user has not agreed', agreed: false, chosen: area('1', '徐汇区'), shows: '北京市', keeps: '110000' },
  { when: 'the user chose it', chosen: area('1', '徐汇区'), shows: '徐汇区' },
  { when: 'the phone is there', located: area('2', '浦东新区'), shows: '浦东新区', keeps: '2' },
  { when: 'the phone may not tell', located: 0 as const, shows: '北京市', keeps: '110000' },
  { when: 'the phone does not know', shows: '北京市', keeps: '110000' },
])('shows $shows when $when', async ({ agreed = true, chosen = null, located, shows, keeps }) => {
  writeStorage('isAgreement', agreed)
  vi.mocked(getMyCurLocation).mockResolvedValue(chosen)
  vi.mocked(locationMgr.getAreaRegeo).mockImplementation((callback) => callback(located))
  let name!: ReturnType<typeof useHomePlace>
  const setup = () => {
    name = useHomePlace()
    return () => null
  }
  const { close } = showOnPage({ setup })
  userInfo.commit('onLogin', { uid: 'mother', token: 'mother-2' })
  await vi.waitFor(() => expect(name.value).toBe(shows))
  close()
  // Needs no waiting: take sets the name and stores the tag in one go, so the call is recorded
  // once the name shows.
  expect(vi.mocked(setMyAreaTagList).mock.calls).toEqual(keeps ? [[eAreaTagType.Auto, keeps]] : [])
})
