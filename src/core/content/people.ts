import { userInfo } from '@/core/user/userConfig'
import { push } from '@/kit/pages'

/** Opens the page of a user, or one's own. */
export function openPerson(uid: string) {
  void push('/mine/person', uid === userInfo.getUid ? {} : { pageType: 'other', uid: encodeURIComponent(uid) })
}
