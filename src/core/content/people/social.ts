import { requestBody, submit } from '@/core/client/requests'
import type { Flag } from '@/core/server/contract'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import type { AuthorInfo } from '../records'
import { takeFollowed } from './follows'
import { switchMark, takeMarks } from './marks'
import type { Relations } from './records'

/** Puts something into the collection, or takes it out, at once wherever that shows. Needs a bound phone. */
export const collectOperate = (id: string, type: number, operateType: Flag) =>
  switchMark('collection', id, operateType, async (state) => {
    if (!checkUserAuthAndJump(USER_AUTH.AUTH_PHONE)) return
    return (await submit('collectOperate', { type, id, operateType: state }))?.cur_state
  })

/**
 * What the user has marked; an empty record after a failure. The buttons of collections and follows know it from then on;
 * a like goes with the count of its record.
 */
export async function getMyRelations(): Promise<Partial<Relations>> {
  const relations: Partial<Relations> = (await requestBody('getMyRelations', {})) ?? {}
  if (relations.collect_list) takeMarks('collection', relations.collect_list)
  takeFollowed(relations)
  return relations
}

/** An empty list after a failure */
export async function getUserInfos(uids: string[]): Promise<AuthorInfo[]> {
  return (await requestBody('getUserInfos', { uid_list: uids }))?.user_list ?? []
}

/** A page of those whom the user follows; the first page has the anchor "". */
export const getFocusList = (uid: string, anchor = '') => requestBody('getFocusList', { uid, anchor })

/** A page of those who follow the user. */
export const getFansList = (uid: string, anchor = '') => requestBody('getFansList', { uid, anchor })
