export { getActivityReawrdTotal } from './activities'
export { eRewardType, eTaskFinishType } from './enums'
export { checkLastTask } from './tasks/lastTask'
