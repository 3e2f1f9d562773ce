import { districts } from './districts.ts'

/** What a home must fulfil for a school place; an item without content holds "0". */
export const housingRules = districts.map(({ id, name, tenancyYears }) => ({
  Id: id,
  Area: name,
  Basic: '基本条件',
  Detail1: `孩子户口在${name}，住房在父母或孩子名下，并且一家人实际居住。`,
  Rank: '入学顺序',
  Detail2: `户口和住房一致的优先；户口在本区、住房在祖辈名下的其次；在本区租住满${tenancyYears}年的统筹安排。`,
  SchoolRoll: '学位限制',
  Detail3: tenancyYears > 1 ? '同一套住房六年内只提供一个学位，同一家庭的孩子除外。' : '0',
}))

/** How children move on from primary school. */
export const promotionRules = districts.map(({ id, name, asksForWork }) => ({
  Id: id,
  Area: name,
  Basic: '升学对象',
  Basicdetail: `在${name}小学就读并有本市学籍的六年级学生；户口在本区、在外区就读的学生可以申请回来升学。`,
  Way1: '对口直升',
  Detail1: '九年一贯制学校和对口小学的学生，可以直接升入对应的初中。',
  Way2: '登记入学',
  Detail2: '民办学校和寄宿学校自主招生，报名人数超过计划时由电脑派位。',
  Way3: '特长生',
  Detail3: asksForWork ? '艺术、体育和科技特长生，在5月参加学校组织的测试。' : '0',
  Way4: '派位入学',
  Detail4: '没有通过以上方式录取的学生，按志愿和电脑派位结果入学。',
}))
