/*
 * Builds what is shared of a loaded answer, and the title that two of the share types use instead.
 * The path leads to the answer page again and hands on part of the query, with `category` going by
 * the name `partitionId` from then on.
 */
import { getAnswerContentBreviary, readBlocks } from '@/core/content/blocks/contentText'
import { eShareType } from '@/core/share/enums'
import type { ShareData } from '@/core/share/share'
import { getImageRoute } from '@/core/tables/dataMgr'
import { linkTo } from '@/kit/pages'
import type { AnswerDetail } from './useAnswer'
import { ANSWER_PAGE, type AnswerQuery } from './ways'

/**
 * A summary of 80 characters is cut to its first 64, and a shorter one stays whole.
 */
const LONGEST_SUMMARY = 64

/**
 * Blocks that can't be read count as an empty list.
 */
export async function answerShareData({ answer, question, questionId }: AnswerDetail, query: AnswerQuery) {
  const { source, id, refpleyId, category: partitionId } = query
  return {
    path: linkTo(ANSWER_PAGE, { share: 1, questionId, answerId: answer.answer_id, source, id, refpleyId, partitionId }),
    title: question.title,
    desc: getAnswerContentBreviary(readBlocks(answer.contentHtml) ?? []).slice(0, LONGEST_SUMMARY),
    imageUrl: await getImageRoute('icon_logo'),
  }
}

/** A timeline shows only the title, so that names the app. */
export const timelineTitle = ({ type }: { type: number }, { title }: ShareData) =>
  type === eShareType.friends || type === eShareType.qZone ? { title: `${title}—Velmora` } : undefined
