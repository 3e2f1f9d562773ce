import { getCurrPageUrl } from '@/core/app/pageStack'
import { delete_tip } from '@/core/content/articles'
import { readBlocks } from '@/core/content/blocks/contentText'
import { getTextByLang } from '@/core/format/text'
import { setClipboardData } from '@/core/phone/nativeBridge'
import { submit } from '@/core/server/client'
import { getH5PageFullUrl } from '@/core/share/shareLinks'
import { checkUserAuthAndJump, commitTemporaryConfig, USER_AUTH } from '@/core/user/userConfig'
import { showModal } from '@/kit/overlays'
import { back, replace } from '@/kit/pages'
import type { ArticleDetail } from '../records'

/** Deletes the article once the author has confirmed it. `index` is its place in the list that opened it. */
export function deleteMews(newsId: string, index: number) {
  showModal({ content: '请问确认要删除吗', success: ({ confirm }) => confirm && remove(newsId, index) })
}

async function remove(id: string, index: number) {
  if (!(await submit(id.startsWith('d') ? 'dirayDelete' : 'DeleteMyThread', { id }))) return
  // For the lists that show it
  commitTemporaryConfig('deletFeeds', { isRefresh: true, index })
  commitTemporaryConfig('deletAnswers', { isRefresh: true, id })
  commitTemporaryConfig('deletDiary', { isRefresh: true, index })
  void delete_tip()
  await back()
}

/** What the app's editor writes; it would lose anything else. */
const EDITABLE = ['t_0', 'p_0', 'edu-video', 'edu_vote']

/** Opens the editor in place of the page, or tells the author why that can't be. */
export async function modifyContent(newsId: string, { recommend, contentHtml }: ArticleDetail) {
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  if (recommend) {
    showModal({ content: await getTextByLang('feed_no_edit'), showCancel: false, confirmText: '好的' })
  } else if (readBlocks(contentHtml)?.every(({ type }) => EDITABLE.includes(type))) {
    commitTemporaryConfig('editBackUrl', getCurrPageUrl())
    await replace('/community/post/post', { isEdit: 1, articleId: newsId })
  } else {
    tellOfOffice()
  }
}

function tellOfOffice() {
  const data = getH5PageFullUrl('/author/')
  showModal({
    content: `本文包含特殊格式，请前往Velmora作者后台编辑~ \n\n地址 ${data}`,
    confirmText: '复制地址',
    success: ({ confirm }) => confirm && setClipboardData({ data, toastText: '地址已复制' }),
  })
}
