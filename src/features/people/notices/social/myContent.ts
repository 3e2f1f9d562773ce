import { useTexts } from '@/core/use/useTexts'

export type ContentKind = 'post' | 'video' | 'diary' | 'answer' | 'comment' | 'reply'

/** Gives the label under which a notice quotes the user's own content. */
export function useContentLabel() {
  const texts = useTexts('other_my_post', 'other_my_answer', 'other_my_comment', 'other_my_reply')
  return (kind: ContentKind) =>
    ({
      post: texts.other_my_post,
      video: '我发布的视频贴',
      diary: '我发布的日记',
      answer: texts.other_my_answer,
      comment: texts.other_my_comment,
      reply: texts.other_my_reply,
    })[kind]
}
