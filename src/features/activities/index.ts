export { getActivityReawrdTotal } from './activities'
export { eNewbieTaskFinishType, eRewardType, eTaskFinishType } from './enums'
export { checkLastTask } from './tasks/lastTask'
