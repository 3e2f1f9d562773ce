import { type StackEntry, stack } from '@/kit/pages'
import { checkUserAuth, USER_AUTH } from './userAuth'

/** The pages that a user had open when she lost her session. What is done on them is hers, and no visitor's. */
let hers: StackEntry[] = []

export function keepPagesForLostUser() {
  if (checkUserAuth(USER_AUTH.REGISTED)) hers = stack()
}

export const isPageOfLostUser = () =>
  hers.length > 0 && !checkUserAuth(USER_AUTH.REGISTED) && hers.includes(stack().at(-1)!)
