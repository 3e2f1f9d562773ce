import { userInfo } from '@/core/session/userInfo'
import { push } from '@/kit/pages'
import type { AuthorInfo } from '../records'

const NOBODY: AuthorInfo = { uid: '', name: 'Velm用户', portrait: 'default', badge: '', fans_num: 0, children: [] }

/** The author as screens show them: who wrote anonymously has no name, no children and no page. */
export const shownAuthor = ({ author_info, anonymity }: { author_info: AuthorInfo; anonymity?: number }) =>
  anonymity === 1 ? NOBODY : author_info

/** Opens the page of a user, or one's own. An anonymous author has no uid, and nothing opens. */
export function openPerson(uid?: string) {
  if (!uid) return
  void push('/mine/person', uid === userInfo.getUid ? {} : { pageType: 'other', uid: encodeURIComponent(uid) })
}
