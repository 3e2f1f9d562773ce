/*
 * Builds the page of a school: its names and tags, a tree of primary tabs, secondary tabs and
 * modules, and a gallery. The content is first written as an outline, nested objects whose keys
 * are the Chinese headings, and then turned into numbered lists. One school has a full outline,
 * one has none, and the others get a short one made from their own fields.
 */
import { LodgeExtern, SchoolLevel, SchoolProperty } from '../../../src/features/schools/enums.ts'
import type { PrimaryTab, SchoolInfo } from '../../../src/features/schools/records.ts'
import { dice } from '../../pictures/dice.ts'
import { type School, tagsOf } from '../schools.ts'
import { brief, enrolment, housing, location, type Outline, photo, prose, table } from './elements.ts'
import { fullOutline } from './fullOutline.ts'

/**
 * The order of the checks matters. High schools come first, so a private one such as h3002 still
 * shows its score; private schools come next, so m2005 isn't described as taking the pupils of its
 * district.
 */
function admissionOf({ level, property, district, score }: School) {
  if (level === SchoolLevel.High)
    return `按中考成绩和志愿录取，去年的录取线是${score}分。报考前请确认孩子的学籍所在区。`
  if (property === SchoolProperty.Private)
    return '学校自主招生，不看住址。报名人数超过计划时由电脑派位，录取后建立学籍。'
  if (level === SchoolLevel.Middle) return `面向${district}的小学毕业生，一部分名额用于对口直升，其余通过电脑派位录取。`
  return `招收在${district}片区内居住的适龄儿童，实行单校划片，片区住房执行六年一学位。`
}

/**
 * Only public primary schools get the modules on housing and enrolment. For the others the spread
 * value is false, which adds no keys.
 */
function shortOutline(school: School): Outline {
  const { name, district, addr, strength, ages, level, property, lodge, areaId } = school
  const chance = dice(name)
  // A multiple of six spreads evenly over six grades or three. A roll of 4 gives 24 classes, about
  // 840 pupils and 48 teachers plus the extra roll.
  const classes = chance.between(3, 8) * 6
  const isPublic = property === SchoolProperty.Public
  const about = `${name}位于${district}${addr}，现有${classes}个教学班、约${classes * 35}名学生，以${strength}见长。`
  return {
    学校概况: {
      简介: {
        学校简介: [brief(about), location(school)],
        基本信息: [
          table(
            ['项目', '情况'],
            ['性质', isPublic ? '公办' : '民办'],
            ['学生年龄', `${ages[0]}至${ages[1]}岁`],
            ['住宿', lodge === LodgeExtern.Lodge ? '可以申请，周五下午回家' : '不提供'],
            ['教师', `${classes * 2 + chance.between(5, 20)}位`],
          ),
        ],
      },
    },
    招生入学: {
      招生: {
        招生办法: [prose(admissionOf(school))],
        ...(isPublic &&
          level === SchoolLevel.Primary && { 对应小区: [housing(school)], 非京籍入学: [enrolment(areaId)] }),
      },
    },
  }
}

/**
 * Turns an object into a list in the order of its keys, with the place as id. Ids start at 0 again
 * in each list, so moving a heading changes the ids of those behind it.
 */
const numbered = <Part, Made>(parts: Record<string, Part>, make: (part: Part) => Made) =>
  Object.entries(parts).map(([name, part], id) => ({ id, name, ...make(part) }))

/**
 * One call of `numbered` for each level of the outline; the innermost leaves the elements as they
 * are.
 */
const tabsOf = (outline: Outline): PrimaryTab[] =>
  numbered(outline, (tabs) => ({
    secondary_tab_list: numbered(tabs, (modules) => ({ modules: numbered(modules, (elements) => ({ elements })) })),
  }))

/**
 * An empty outline becomes an empty tab list, while the badge, tags and gallery are still filled
 * in.
 */
function outlineOf(school: School): Outline {
  if (school.id === 'p1001') return fullOutline(school)
  // Nobody has written about this one yet, so its page shows its news.
  if (school.id === 'p1005') return {}
  return shortOutline(school)
}

/**
 * The keys are the headings of the gallery. Each subject is joined with the school's number to
 * name a picture, as in 校园-1001_icon.
 */
const PICTURES = {
  校园环境: ['校园', '运动场', '阅读角', '校园一角'],
  课堂与活动: ['科学课', '美术课', '音乐课', '数学课', '午餐'],
}

export const documentOf = (school: School): SchoolInfo => ({
  id: school.id,
  name: school.name,
  badge: school.badge,
  tag_list: tagsOf(school),
  primary_tab_list: tabsOf(outlineOf(school)),
  gallery: numbered(PICTURES, (subjects) => ({
    gallery: subjects.map((subject) => ({ imgsrc: photo(`${subject}-${school.number}_icon`) })),
  })),
})
