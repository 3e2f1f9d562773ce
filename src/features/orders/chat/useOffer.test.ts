/*
 * Mounts the offer together with a chat exchange on a page, answers the history request from a
 * fake server and checks where the goods end up.
 */
import { expect, onTestFinished, test, vi } from 'vitest'
import { fakeServer } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { eMessageKind } from './records'
import { useChatExchange } from './useChatExchange'
import { AT_THE_TOP, useOffer } from './useOffer'

const answer = { id: 'answer', uid: 'staff', is_picture: eMessageKind.text }
const note = { id: 'note', is_picture: eMessageKind.staffNote }

// In the second case the note is the only message, which leaves the buyer no row at all, so the
// place falls back to AT_THE_TOP.
test.each([
  [[note, answer], 'answer'],
  [[note], AT_THE_TOP],
])(
  "the goods to send stands under a message that the buyer sees, not under the staff's note",
  async (message_list, place) => {
    actAs()
    fakeServer({ shopMessageHistory: { anchor: '0', revert_list: [], message_list } })
    let offer!: ReturnType<typeof useOffer>
    const { page, close } = showOnPage({
      setup() {
        offer = useOffer({ goodsId: '1003' }, useChatExchange({ admin: false, curUid: '' }))
        return () => null
      },
    })
    onTestFinished(close)
    page.load()
    // The place is set by a watcher once the history has arrived, so the check repeats until then.
    await vi.waitFor(() => expect(offer.standsUnder.value).toBe(place))
  },
)
