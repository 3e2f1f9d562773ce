import { ref } from 'vue'
import { requestBody } from '@/core/client/requests'
import { type ListPage, usePagedList } from '@/core/use/lists/usePagedList'
import { MISSING } from '@/core/use/useRecord'
import { isVisitor } from '@/features/reading'
import { viewAnswer, viewAskAnswers } from '../askClient'
import { type AnswerInfo, answerSort } from '../records'

type Page = Promise<ListPage<AnswerInfo> | undefined>

/** The answers to a question: page by page for a member, one portion for a visitor. `publishAnswerId` comes first, once. */
export function useAnswerList(questionId: string, publishAnswerId = '') {
  const sortType = ref<number>(answerSort.default)
  /** Known for a visitor only */
  const answerTotalNum = ref(0)
  const list = usePagedList({
    forEverybody: true,
    load: (anchor, page): Page => (isVisitor() ? getAskPortionAnswer() : requestAskAnswers(anchor, page === 1)),
    idOf: ({ answer_id }) => answer_id,
    auto: false,
  })

  async function getAskPortionAnswer(): Page {
    const body = await requestBody('cmdH5AskAnswerList', { thread_id: questionId })
    if (!body) return
    answerTotalNum.value = body.total_num
    return { items: body.info_list, ended: true }
  }

  async function requestAskAnswers(anchor: string, isFirst: boolean): Page {
    const body = await viewAskAnswers(questionId, anchor, sortType.value)
    if (!body) return
    const pinned = isFirst ? await takePinned(body.answer_list) : []
    return {
      items: [...pinned, ...body.answer_list],
      anchor: body.anchor,
      ended: body.anchor === '0' || !body.answer_list.length,
    }
  }

  async function takePinned(firstPage: AnswerInfo[]) {
    const id = publishAnswerId
    publishAnswerId = ''
    const answer = id && (firstPage.find(({ answer_id }) => answer_id === id) ?? (await viewAnswer(id)))
    return answer && answer !== MISSING && answer.ask_id === questionId ? [answer] : []
  }

  function changeSortType(type: number) {
    if (type === sortType.value) return
    sortType.value = type
    void list.restart()
  }

  /** Loads the list anew with this answer at its head; with '' in its plain order. */
  function refreshWith(answerId: string) {
    publishAnswerId = answerId
    return list.refresh()
  }

  /** Fetches one answer again, so that the reader keeps the place in the list. */
  async function refreshAnswer(answer: AnswerInfo) {
    const fresh = await viewAnswer(answer.answer_id, false, sortType.value)
    if (fresh && fresh !== MISSING) Object.assign(answer, fresh)
  }

  return { list, sortType, answerTotalNum, changeSortType, refreshWith, refreshAnswer }
}
