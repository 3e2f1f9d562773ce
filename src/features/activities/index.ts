export { getActivityReawrdTotal } from './activities'
export { eRewardType } from './enums'
