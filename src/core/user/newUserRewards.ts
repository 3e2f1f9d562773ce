import type { NewUserReward } from '@/core/session/records'

let newUserRewards: NewUserReward[] = []

/** Keeps what a registration has brought until the home tab has shown it. */
export function setNewUserRewardInfo(rewards: NewUserReward[] = []) {
  newUserRewards = rewards
}

export const getNewUserRewardInfo = () => newUserRewards
