import { submitDeletion } from '@/core/client/deletion'
import { noteGone } from '@/core/client/gone'
import { readBlocks } from '@/core/content/blocks/contentText'
import { delete_tip } from '@/core/content/threads/deleteArticle'
import { setClipboardData } from '@/core/phone/nativeBridge'
import { commitTemporaryConfig } from '@/core/session/temporaryConfig'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { getTextByLang } from '@/core/tables/texts'
import { oneAtATime } from '@/core/use/oneAtATime'
import { getCurrPageUrl } from '@/core/use/pageStack'
import { showModal } from '@/kit/overlays'
import { back, replace } from '@/kit/pages'
import { settings } from '@/settings'

// What the authors of articles, questions, answers, videos and diary books do with them on their pages

interface Deletion {
  /** What the dialog asks */
  content?: string
  /** Sends the command, tells a refusal, and answers whether it is gone. Left out: that of a thread or a diary entry. */
  remove?(id: string): Promise<boolean | undefined>
  /** Closes the page */
  leave?(): Promise<void>
}

/** Deletes the content once the author has confirmed it. `index` is its place in the list that opened it. */
export function deleteMews(id: string, index: number, deletion: Deletion = {}) {
  const { content = '请问确认要删除吗', leave = back } = deletion
  const remove = oneAtATime(deletion.remove ?? removeArticle)
  showModal({
    content,
    async success({ confirm }) {
      if (!confirm || !(await remove(id))) return
      tellLists(id, index)
      void delete_tip()
      await leave()
    },
  })
}

const removeArticle = (id: string) => submitDeletion(id.startsWith('d') ? 'dirayDelete' : 'DeleteMyThread', { id })

/** Takes the content out of all lists. */
export function tellLists(id: string, index: number) {
  noteGone(id)
  commitTemporaryConfig('deletFeeds', { isRefresh: true, index })
  commitTemporaryConfig('deletAnswers', { isRefresh: true, id })
  commitTemporaryConfig('deletDiary', { isRefresh: true, index })
}

/** What the app's editor writes; it would lose anything else. */
const EDITABLE = ['t_0', 'p_0', 'edu-video', 'edu_vote']

/**
 * Opens the editor in place of the page, or tells the author why that can't be. A video and a diary book have no blocks
 * to be checked, and editors of their own.
 */
export async function modifyContent(
  id: string,
  { recommend, contentHtml = '[]' }: { recommend?: number; contentHtml?: string },
  openEditor = () => replace('/community/post/post', { isEdit: 1, articleId: id }),
) {
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  if (recommend) {
    showModal({ content: await getTextByLang('feed_no_edit'), showCancel: false, confirmText: '好的' })
  } else if (readBlocks(contentHtml)?.every(({ type }) => EDITABLE.includes(type))) {
    commitTemporaryConfig('editBackUrl', getCurrPageUrl())
    await openEditor()
  } else {
    tellOfOffice()
  }
}

function tellOfOffice() {
  showModal({
    content: `本文包含特殊格式，请前往Velmora作者后台编辑~ \n\n地址 ${settings.authorsUrl}`,
    confirmText: '复制地址',
    success: ({ confirm }) => confirm && setClipboardData({ data: settings.authorsUrl, toastText: '地址已复制' }),
  })
}
