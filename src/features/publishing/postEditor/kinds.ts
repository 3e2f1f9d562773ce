/*
 * Supplies the post editor with its wording and its limits per kind of text. `loadLimits` gathers
 * the ids of the parameters for a kind, reads them together and returns one record; replies skip
 * the tables altogether.
 */
import { getParamValue, getTextById, getTextByString } from '@/core/dataMgr'
import { EditorType } from '../drafts/editorType'

/** What the post editor writes; a video thread has no text. */
export type PostType = Exclude<EditorType, typeof EditorType.Video>

/**
 * The `Record` type demands an entry for each kind, so a new editor type does not compile until it
 * has its texts here. `bar` may be left out.
 */
export const postTexts: Record<PostType, { bar?: string; placeholder: string; publish: string }> = {
  [EditorType.Post]: { placeholder: '请输入内容', publish: '发表' },
  [EditorType.Question]: { placeholder: '请输入问题描述', publish: '提问' },
  [EditorType.Answer]: { placeholder: '请输入回答', publish: '发布' },
  [EditorType.Review]: { placeholder: '请输入内容', publish: '发表' },
  [EditorType.Diary]: { bar: '写日记', placeholder: '记录您的日记…', publish: '发表' },
  [EditorType.Reply]: { bar: '回帖', placeholder: '请输入评论', publish: '发表' },
}

/** The parameters with the most characters of the text and the most pictures */
const parameters: Record<Exclude<PostType, typeof EditorType.Reply>, [text: number, pictures: number]> = {
  [EditorType.Post]: [2111, 2123],
  [EditorType.Question]: [2401, 2411],
  [EditorType.Answer]: [2402, 2412],
  [EditorType.Review]: [2401, 6902],
  [EditorType.Diary]: [2111, 2123],
}

const THREAD_VOTES = 2130
const MOST_VOTES = 5

export interface PostLimits {
  text: number
  pictures: number
  votes: number
  shortestTitle: number
  longestTitle: number
  /** Tells the author how long the title may be */
  titleHint: string
}

export async function loadLimits(type: PostType): Promise<PostLimits> {
  const noTitle = { shortestTitle: 0, longestTitle: 0, titleHint: '' }
  if (type === EditorType.Reply) return { text: 3000, pictures: 10, votes: MOST_VOTES, ...noTitle }

  const isDiary = type === EditorType.Diary
  const title = isDiary ? [7901, 7902] : [2109, 2110]
  // The values come back in the order of the ids, so the names on the left must keep that order:
  // text, pictures, shortest title, longest title. A diary, for instance, reads 2111, 2123, 7901
  // and 7902. The defaults only stand in for `undefined`.
  const [text = 0, pictures = 0, shortestTitle = 0, longestTitle = 0] = await Promise.all(
    [...parameters[type], ...title].map((id) => getParamValue(id)),
  )
  return {
    text,
    pictures,
    votes: type === EditorType.Post ? await getParamValue(THREAD_VOTES) : MOST_VOTES,
    shortestTitle,
    longestTitle,
    titleHint: await (isDiary
      ? getTextByString('输入日记标题（{1}~{2}个字）', title)
      : getTextById('forum_ask_title_desc', title)),
  }
}
