// The demo back end reads this file too, so it imports nothing.

export const RELATIONS = ['妈妈', '爸爸', '爷爷', '奶奶', '外公', '外婆', '亲友']

export const STAGES = [
  '未入园',
  '幼儿园小班',
  '幼儿园中班',
  '幼儿园大班',
  '一年级',
  '二年级',
  '三年级',
  '四年级',
  '五年级',
  '六年级',
  '初一',
  '初二',
  '初三',
  '高一',
  '高二',
  '高三',
  '大学及以上',
]

const SEPTEMBER = 8
const SCHOOL_AGE = 6

/** The stage of a child born then: the school year begins in September, with those who are six by then. */
export function stageOf(birthday: Date, today = new Date()): string {
  const schoolYear = (date: Date) => date.getFullYear() - (date.getMonth() < SEPTEMBER ? 1 : 0)
  const ageInSeptember = schoolYear(today) - schoolYear(birthday) - 1
  const place = STAGES.indexOf('一年级') + ageInSeptember - SCHOOL_AGE
  return STAGES[Math.min(Math.max(place, 0), STAGES.length - 1)]!
}
