import { submitDeletion } from '@/core/client/deletion'
import { getTextByLang } from '@/core/tables/texts'
import { toast } from '@/kit/overlays'
import { ePageArticleType } from '../enums'
import { getArticleTypeById } from './articles'

/**
 * Deletes a thread, a question, an answer or a diary book of the user, and answers whether it is gone; nothing for any
 * other id. The ids of a book's entries look like those of books, so the caller tells them apart.
 */
export async function deleMyArticle(id: string, isDiaryEntry = false): Promise<boolean | undefined> {
  switch (getArticleTypeById(id)) {
    case ePageArticleType.ThreadArticle:
      return submitDeletion('DeleteMyThread', { id })
    case ePageArticleType.Ask:
      return submitDeletion('askDel', { ask_id: id })
    case ePageArticleType.Answer:
      return submitDeletion('answerDel', { answer_id: id })
    case ePageArticleType.Diary:
      return submitDeletion(isDiaryEntry ? 'dirayDelete' : 'diaryBookDelete', { id })
  }
}

export async function delete_tip() {
  toast({ title: await getTextByLang('delete_successful') })
}
