import { errorCode } from '../../src/core/server/errorCode.ts'
import type { User } from '../account/records.ts'
import { DAY, HOUR, now } from '../frame/clock.ts'
import { fail } from '../frame/commands.ts'
import { kept, keptByUser } from '../frame/store.ts'
import { MAIN_DISTRIBUTOR, seededTeam } from './people.ts'

/** A distributor: somebody who has signed the agreement. */
export interface Member {
  uid: string
  /** When the agreement was signed */
  since: number
  /** The distributor whose team this one is in; "" for none */
  inviter: string
}

const BAN = 30 * DAY

/** The experience that lets a user join */
export const EXPERIENCE_TO_JOIN = 99
/** The experience with which the levels 1, 2 and 3 begin */
export const LEVEL_THRESHOLDS = [300, 1000, 3000]

function seededMembers(): Member[] {
  const member = (uid: string, age: number, inviter = '') => ({ uid, since: now() - age, inviter })
  return [
    member('10011', 700 * DAY),
    member(MAIN_DISTRIBUTOR, 400 * DAY, '10011'),
    member('10010', 200 * DAY),
    member('10009', 3 * DAY),
    ...seededTeam().map(({ uid }, place) => member(uid, 5 * HOUR + place * 9 * DAY, MAIN_DISTRIBUTOR)),
  ]
}

const members = kept('members', () => new Map(seededMembers().map((member) => [member.uid, member])))

export const memberOf = (uid: string) => members().get(uid)
export const isDistributor = (uid: string) => members().has(uid)

/** Opens a command that only distributors may send. A banned one passes. */
export const requireMember = ({ uid }: User) => memberOf(uid) ?? fail(errorCode.ERR_NOT_DISTRIBUTOR)

/** Those whom a distributor has invited, the newest first. */
export const teamOf = (uid: string) =>
  [...members().values()].filter(({ inviter }) => uid && inviter === uid).sort((a, b) => b.since - a.since)

/** The caller has seen that the user may join. */
export const addMember = (uid: string, inviter = '') => void members().set(uid, { uid, since: now(), inviter })

const SEEDED_EXPERIENCE: Partial<Record<string, number>> = {
  10001: 30,
  [MAIN_DISTRIBUTOR]: 640,
  10009: 99,
  10010: 180,
  10011: 3260,
  10012: 89,
  10014: 120,
  ...Object.fromEntries(seededTeam().map(({ uid }, place) => [uid, 100 + 3 * place ** 2])),
}

const experience = keptByUser('experience', (uid) => ({ points: SEEDED_EXPERIENCE[uid] ?? 0 }))

export const experienceOf = (uid: string) => experience(uid).points

export function gainExperience(uid: string, points: number) {
  experience(uid).points += points
}

/** 0 to 3 */
export const levelOf = (uid: string) => LEVEL_THRESHOLDS.filter((threshold) => experienceOf(uid) >= threshold).length

/** When each ban ends. One on a user who is no distributor bars from joining. */
const bans = kept('bans', () => new Map(['10010', '10017'].map((uid) => [uid, now() + BAN])))

/** 0 without a running ban */
export function bannedUntil(uid: string): number {
  const end = bans().get(uid) ?? 0
  return end > now() ? end : 0
}

export const isBanned = (uid: string) => bannedUntil(uid) > 0
export const setBanned = (uid: string, isOn: boolean) => void bans().set(uid, isOn ? now() + BAN : 0)

export const mayJoin = (uid: string) => !isDistributor(uid) && !isBanned(uid) && experienceOf(uid) >= EXPERIENCE_TO_JOIN

/** What a user's own profile tells of the programme. */
export function memberFigures(uid: string) {
  const banEnd = isDistributor(uid) ? bannedUntil(uid) : 0
  return {
    distributor: Number(isDistributor(uid)),
    distributor_forbid_flag: Number(banEnd > 0),
    distributor_forbid_ts: banEnd,
  }
}
