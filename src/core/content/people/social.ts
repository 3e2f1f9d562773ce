import { requestBody, submit } from '@/core/client/requests'
import type { Flag } from '@/core/server/contract'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import type { AuthorInfo } from '../records'
import { setMyFollowedUser } from './follows'
import type { Relations } from './records'

/** Puts something into the collection, or takes it out. Needs a bound phone. */
export async function collectOperate(id: string, type: number, operateType: Flag, callback: (state: Flag) => void) {
  if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
  const body = await submit('collectOperate', { type, id, operateType })
  if (body) callback(body.cur_state)
}

/** An empty record after a failure */
export async function getMyRelations(): Promise<Partial<Relations>> {
  return (await requestBody('getMyRelations', {})) ?? {}
}

export const addRelations = (list: string[], id: string) => {
  if (!list.includes(id)) list.push(id)
}

export const removeRelations = (list: string[], id: string) => {
  if (list.includes(id)) list.splice(list.indexOf(id), 1)
}

/** The follow shows at once, and is taken back when it fails. */
export async function toggleFollow(focusList: string[], uid: string) {
  const show = (isFollowed: boolean) => (isFollowed ? addRelations : removeRelations)(focusList, uid)
  const wasFollowed = focusList.includes(uid)
  show(!wasFollowed)
  if ((await setMyFollowedUser(uid, wasFollowed ? 0 : 1)) === undefined) show(wasFollowed)
}

/** An empty list after a failure */
export async function getUserInfos(uids: string[]): Promise<AuthorInfo[]> {
  return (await requestBody('getUserInfos', { uid_list: uids }))?.user_list ?? []
}

/** A page of those whom the user follows; the first page has the anchor "". */
export const getFocusList = (uid: string, anchor = '') => requestBody('getFocusList', { uid, anchor })

/** A page of those who follow the user. */
export const getFansList = (uid: string, anchor = '') => requestBody('getFansList', { uid, anchor })
