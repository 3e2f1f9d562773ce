/*
 * Shares an invitation right after the page opens, and checks the copied line as well as the card
 * left in `shareData`.
 */
import { expect, test, vi } from 'vitest'
import { eShareType } from '@/core/share/enums'
import { shareData } from '@/core/share/share'
import { ePosterType } from '@/features/sharing'
import { fakeServer, offline } from '@/testing/fakeServer'
import { useOnPage } from '@/testing/onPage'
import { actAs } from '@/testing/user'
import { useInvitation } from './useInvitation'

/**
 * The title has the placeholder twice, and only the first is filled. The empty picture counts as
 * missing, so the image 'invite' takes its place.
 */
const list = [
  { id: 'share_title', value: '{1}邀请您{1}' },
  { id: 'share_pic', value: '' },
]

// `$&` in a replacement string would insert the matched text, so this name shows that names are
// inserted literally.
test.each([
  [{ user_list: [{ name: '朵朵$&妈' }] }, '朵朵$&妈邀请您{1}'],
  [offline, '邀请您{1}'],
])('a tap before the texts have come waits for them, with or without the name', async (getUserInfos, title) => {
  fakeServer({ getUserInfos, shopGetParam: { list }, convertShortUrl: offline })
  actAs()
  const copy = vi.spyOn(navigator.clipboard, 'writeText')
  await useOnPage(() => useInvitation(ePosterType.temporary)).share({ type: eShareType.copyUrl })

  const path = '/mine/temporary/exclusive?userId=me&share=1'
  await expect.poll(() => copy.mock.lastCall).toEqual([`[分享] ${title} http://web${path}&url_share_user_id=me`])
  expect(shareData).toMatchObject({ path, title, imageUrl: expect.stringContaining('invite') })
})
