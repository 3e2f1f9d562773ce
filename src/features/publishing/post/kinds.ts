/*
 * Holds what differs between the kinds of text on the post page: the wording of the page, and the
 * limits that its form has to keep. The wording is a fixed table, while `loadLimits` reads most
 * limits from the parameter tables, so callers must await it before they can count pictures or
 * votes.
 */
import { EditorType } from '@/core/content/writing/editorType'
import { getParamValue, getTextById, getTextByString } from '@/core/tables/dataMgr'
import { ParamEnum } from '@/core/tables/parameters'
import { contentLimits } from '../drafts/limits'

/** What the post page writes; a video thread has no text. */
export type PostType = Exclude<EditorType, typeof EditorType.Video>

export const postTexts: Record<PostType, { bar?: string; placeholder: string; publish: string }> = {
  [EditorType.Post]: { placeholder: '请输入内容', publish: '发表' },
  [EditorType.Question]: { placeholder: '请输入问题描述', publish: '提问' },
  [EditorType.Answer]: { placeholder: '请输入回答', publish: '发布' },
  [EditorType.Review]: { placeholder: '请输入内容', publish: '发表' },
  [EditorType.Diary]: { bar: '写日记', placeholder: '记录您的日记…', publish: '发表' },
  [EditorType.Reply]: { bar: '回帖', placeholder: '请输入评论', publish: '发表' },
}

const MOST_VOTES = 5

/**
 * Three cases: a post reads a parameter, questions and answers get 0, and what is left, reviews
 * and diaries, gets 5. Replies never come here, as `loadLimits` returns before.
 */
async function mostVotes(type: PostType) {
  if (type === EditorType.Post) return getParamValue(ParamEnum.THREAD_MAX_VOTES)
  return type === EditorType.Question || type === EditorType.Answer ? 0 : MOST_VOTES
}

export interface PostLimits {
  text: number
  pictures: number
  /** 0 for floors, questions and answers, whose pages show no votes */
  votes: number
  shortestTitle: number
  longestTitle: number
  /** Tells the author how long the title may be */
  titleHint: string
}

export async function loadLimits(type: PostType): Promise<PostLimits> {
  // Replies have fixed limits and look nothing up. This early return also narrows the type for the
  // `contentLimits` lookups below.
  if (type === EditorType.Reply) {
    return { text: 3000, pictures: 10, votes: 0, shortestTitle: 0, longestTitle: 0, titleHint: '' }
  }
  const isDiary = type === EditorType.Diary
  // These are parameter keys, not lengths; the lengths are read with them further down.
  const [shortest, longest] = isDiary
    ? [ParamEnum.DIARY_TITLE_MIN_LENGTH, ParamEnum.DIARY_TITLE_MAX_LENGTH]
    : [ParamEnum.TITLE_MIN_LENGTH, ParamEnum.TITLE_MAX_LENGTH]
  return {
    text: await getParamValue(contentLimits[type].text),
    pictures: await getParamValue(contentLimits[type].pictures),
    votes: await mostVotes(type),
    shortestTitle: await getParamValue(shortest),
    longestTitle: await getParamValue(longest),
    titleHint: isDiary
      ? await getTextByString('输入日记标题（{1}~{2}个字）', [shortest, longest])
      : await getTextById('forum_ask_title_desc', [shortest, longest]),
  }
}
