import { requestBody } from '@/core/client/requests'
import type { ChildInfo } from '@/core/session/records'

export const SEX = { boy: 1, girl: 2 } as const

/** The user's children in the server's order; nothing when they could not be loaded. */
export const loadChildren = async () => (await requestBody('toolsBadyList', {}))?.children

/** Five or more children are listed from the last to the first. */
export const inDisplayOrder = (children: ChildInfo[]) => (children.length > 4 ? [...children].reverse() : children)

type ChildId = ChildInfo['id']

/** The server gives one and the same id now as a number, now as a text. */
export const findChild = <Child extends { id: ChildId }>(children: Child[], id?: ChildId) =>
  children.find((child) => String(child.id) === String(id))
