/*
 * Mounts useHomePlace on a page and checks two results for each row: the name it shows and the
 * area tag it sends to the server. The fake server plays the stored choice, and the mocked
 * getAreaRegeo plays the phone. A row without `keeps` expects that no tag is sent, which holds
 * when an area was already stored or when the server refused to tell.
 */
import { expect, it, vi } from 'vitest'
import { eAreaTagType } from '@/core/areas/enums'
import { getAreaRegeo } from '@/core/areas/locationMgr'
import { eEventType, sendEvent } from '@/core/base/customEvent'
import { userInfo } from '@/core/session/userInfo'
import { writeStorage } from '@/kit/io/storage'
import { fakeServer, refusal } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { testAreas } from '@/testing/testAreas'
import { actAs } from '@/testing/user'
import { useHomePlace } from './useHomePlace'

// It stands for the phone: its permission dialog and its position.
vi.mock('@/core/areas/locationMgr', () => ({ getAreaRegeo: vi.fn() }))

const { Selection, Auto } = eAreaTagType
/**
 * The id that setMyAreaTag must carry for Beijing. It differs from the '110000' that useHomePlace
 * looks up, because the area's dataId is passed on, not its id.
 */
const BEIJING = '11'
const SHIJIAZHUANG = '1301'
const haidian = { id: '110108', dataId: '110108', name: '海淀区', fullName: '北京市-海淀区' }

it.each([
  { when: 'the user chose it', stored: Selection, shows: '石家庄市' },
  { when: 'the user chose it but has not agreed', agreed: false, stored: Selection, shows: '石家庄市' },
  { when: 'it was located and the user has not agreed', agreed: false, stored: Auto, shows: '石家庄市' },
  { when: 'the user has not agreed', agreed: false, located: haidian, shows: '北京市', keeps: BEIJING },
  { when: 'the phone is there', located: haidian, shows: '海淀区', keeps: haidian.id },
  { when: 'the phone may not tell', located: 0 as const, shows: '北京市', keeps: BEIJING },
  { when: 'the phone does not know', shows: '北京市', keeps: BEIJING },
  { when: 'the server does not tell what the user chose', isRefused: true, located: haidian, shows: '--' },
])('shows $shows when $when', async ({ agreed = true, isRefused, stored, located, shows, keeps }) => {
  const list = stored === undefined ? [] : [{ type: stored, id: SHIJIAZHUANG }]
  const server = fakeServer({ getMyAreaTags: isRefused ? refusal(1) : { list }, setMyAreaTag: {} }, testAreas)
  writeStorage('isAgreement', agreed)
  // Answers at once with the row's value. Both 0 and undefined are no object, so useHomePlace
  // turns them into null and falls back to Beijing.
  vi.mocked(getAreaRegeo).mockImplementation((callback) => callback(located))
  userInfo.commit('restoreLocal', {})
  sendEvent(eEventType.LOGIN_SUCCESS)
  // Filled in by setup, since useHomePlace registers its hook there.
  let name!: ReturnType<typeof useHomePlace>
  const setup = () => {
    name = useHomePlace()
    return () => null
  }
  const { close } = showOnPage({ setup })
  actAs()
  await vi.waitFor(() => expect(name.value).toBe(shows))
  close()
  await vi.waitFor(() => expect(server.sent('setMyAreaTag')).toEqual(keeps ? [{ type: Auto, id: keeps }] : []))
})
