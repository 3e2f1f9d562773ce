import type { ThreadInfo } from '@/core/content/records'

/** An entry of a thread list, by somebody else unless `rest` says otherwise. */
export const threadEntry = (threadId: string, rest: Partial<ThreadInfo> = {}): ThreadInfo => ({
  threadId,
  title: threadId,
  thumbnails: [],
  author_info: { uid: 'friend', name: '乔乔妈', portrait: '', badge: '', fans_num: 0, children: [] },
  timestamp: 0,
  source_type: -1,
  ...rest,
})
