/*
 * Checks what the address list shows when the user returns to it and the reload fails. Hiding and
 * showing the page triggers the reload; the old list may stay only while no address has been
 * changed since it was loaded.
 */
import { expect, test, vi } from 'vitest'
import { fakeServer, offline } from '@/testing/fakeServer'
import { showOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import AddressListScreen from './AddressListScreen.vue'
import { shopAddressDelete } from './addressClient'

test('without a network the addresses stay, unless one of them has been deleted since', async () => {
  actAs()
  const server = fakeServer({
    shopAddressList: { list: [{ address_id: 'home', name: '林晓' }] },
    shopAddressDelete: {},
  })
  const { page, view, close } = showOnPage(AddressListScreen)
  const shows = (text: string) => vi.waitFor(() => expect(view.$el.parentElement.textContent).toContain(text))
  // Waits for the new request to arrive, since the old text would otherwise satisfy the next check
  // too early.
  async function comeBack() {
    const count = server.sent('shopAddressList').length
    page.hide()
    page.show()
    await vi.waitFor(() => expect(server.sent('shopAddressList')).toHaveLength(count + 1))
  }
  page.load()
  await shows('林晓')

  server.answer({ shopAddressList: offline })
  await comeBack()
  await shows('林晓')
  // The deletion succeeds and unsets the noted default address, which marks the list as outdated.
  await shopAddressDelete('home')
  await comeBack()
  await shows('加载失败')
  close()
})
