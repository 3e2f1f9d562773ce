import { eNewsType } from '../../../src/core/user/enums.ts'
import { text } from '../../../src/kit/check.ts'
import { on } from '../../frame/commands.ts'
import { unread } from './store.ts'

const KINDS = Object.values(eNewsType).filter((kind) => kind !== eNewsType.logistics)

on('getNotify', { takes: { anchor: text } }, ({ user }) => ({
  notify_list: KINDS.map((type) => ({ type, num: unread(user.uid, type) })),
}))
