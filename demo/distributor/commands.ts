/*
 * Tells as 0 or 1 whether a user is, or may become, a distributor.
 */
import { on } from '../frame/commands.ts'
import { isDistributor, mayJoin } from './members.ts'

on('checkIsDistrobitor', {}, ({ user }) => ({
  is_dis: Number(isDistributor(user.uid)),
  can_up_dis: Number(mayJoin(user.uid)),
}))
