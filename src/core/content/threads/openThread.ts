import { getBackPageRoute, setCurAsLastPage } from '@/core/use/pageStack'
import { push, type Queries, type StackEntry, stack } from '@/kit/pages'
import { newThreadType } from '../enums'
import type { ThreadInfo } from '../records'

const ANSWER_PAGE = '/community/faqs/answer-detail/answer-detail'

export type Openable = Pick<ThreadInfo, 'threadId' | 'type' | 'diarybook_id' | 'ask_id'>

type Origin = {
  /** The place of the entry in its list */
  index?: number
  category?: number
  comments?: number
  likes?: number
  /** With 1, back from an answer leads to the list and not to the question. */
  isOther?: number
}

/** Opens an entry of a list on the page of its kind. */
export function openThread({ threadId, type, diarybook_id, ask_id }: Openable, query: Origin = { index: 0 }) {
  const { VIDEO, DIARY, ASK, answer } = newThreadType
  const { index } = query
  if (type === VIDEO) void push('/community/video/video-details', { id: threadId, index })
  else if (type === ASK) void push('/community/faqs/question-detail/question-detail', { questionId: threadId, index })
  else if (type === answer || threadId.startsWith('s')) openAnswer(threadId, ask_id, { index, isOther: query.isOther })
  else if (threadId.startsWith('d') && !diarybook_id)
    void push('/community/diary-detail/diary-detail', { book_id: threadId, index })
  else if (type === DIARY) goArticleDetail(threadId, { bid: diarybook_id, is_desc: 1, form: 'diary' })
  else goArticleDetail(threadId, query)
}

export function goArticleDetail(id: string, more?: Omit<Queries['/pages/index/news/news'], 'id'>) {
  if (id) void push('/pages/index/news/news', { id, ...more })
}

/** The page finds the question itself where the caller doesn't know it. */
export function openAnswer(answerId: string, questionId?: string, query?: Partial<Queries[typeof ANSWER_PAGE]>) {
  void push(ANSWER_PAGE, { questionId, answerId, ...query })
}

export const isQuestionPage = (page: StackEntry | undefined, questionId: string) =>
  page?.route === 'community/faqs/question-detail/question-detail' && page.options.questionId === questionId

/** How far below the top page the question is open, with nothing but answers between; 0 when it isn't */
export function stepsToQuestion(questionId: string) {
  const [, ...below] = stack().reverse()
  const place = below.findIndex(({ route }) => `/${route}` !== ANSWER_PAGE)
  return isQuestionPage(below[place], questionId) ? place + 1 : 0
}

/** Opens a question, from which the user comes back to the page on top. */
export function openQuestion(questionId: string, query: { category?: number; isOther?: number; index?: number } = {}) {
  setCurAsLastPage()
  void push('/community/faqs/question-detail/question-detail', {
    questionId,
    ...query,
    lastPageRoute: getBackPageRoute(),
  })
}
