export { getActivityReawrdTotal } from './activities'
export { eRewardType, eTaskFinishType } from './enums'
