import { errorCode } from '../../src/core/server/errorCode.ts'
import { number, text } from '../../src/kit/check.ts'
import { fail, on } from '../frame/commands.ts'
import { pageOf } from '../frame/paging.ts'
import { schools } from './schools.ts'

type School = (typeof schools)[number]

/** The app's numbers of the levels; a school's id begins with the level's letter. */
const LEVELS: Record<number, { letter: string; grades: string; tags: string[] }> = {
  1: { letter: 'p', grades: '一至五年级', tags: ['公办', '对口入学', '晚托到六点'] },
  2: { letter: 'm', grades: '六至九年级', tags: ['公办', '走读', '社团三十多个'] },
  3: { letter: 'h', grades: '高一至高三', tags: ['市重点', '可住宿', '走班选课'] },
}
const ROADS = ['银杏路', '栖云路', '澄湖路', '青禾路']

const levelOf = ({ id }: School) => Object.values(LEVELS).find(({ letter }) => id.startsWith(letter))!
const addressOf = ({ tag }: School) => `浦东新区${ROADS[tag % ROADS.length]}${tag * 36 + 8}号`

on('getSchoolInfos', { takes: { anchor: text, schoolLevel: number, name: text } }, ({ data }) => {
  const found = schools.filter(
    ({ id, name, label }) =>
      (data.schoolLevel < 0 || id.startsWith(LEVELS[data.schoolLevel]?.letter ?? '-')) &&
      (name.includes(data.name) || label.includes(data.name)),
  )
  const { entries, anchor } = pageOf(found, data.anchor)
  return {
    anchor,
    schoolInfos: entries.map((school) => ({
      id: school.id,
      name: school.name,
      addr: addressOf(school),
      tag_list: levelOf(school).tags,
    })),
  }
})

on('getSchoolInfoById', { takes: { id: text } }, ({ data }) => ({
  schoolInfo: documentOf(schools.find(({ id }) => id === data.id) ?? fail(errorCode.ERR_TOOL_NOT_FOUND_SCHOOL)),
}))

const table = (tableLabel: string[], tableData: string[][]) => ({ type: 6, content: { tableLabel, tableData } })

function documentOf(school: School) {
  const { grades, tags } = levelOf(school)
  const brief = `${school.name}位于${addressOf(school)}，设${grades}。每天有一小时户外活动，图书馆放学后开放到五点半。`
  const admission = [
    ['四月', '线上登记信息'],
    ['五月', '开放日，可以带孩子参观'],
    ['六月', '核验材料，发放通知'],
  ]
  const about = [
    { id: 1, name: '学校简介', elements: [{ type: 5, content: { brief } }] },
    {
      id: 2,
      name: '办学特点',
      elements: [
        table(
          ['特点'],
          tags.map((tag) => [tag]),
        ),
      ],
    },
  ]
  const entry = [{ id: 3, name: '时间安排', elements: [table(['时间', '事项'], admission)] }]
  return {
    id: school.id,
    name: school.name,
    badge: `demo/school/${school.label}.svg`,
    primary_tab_list: [
      { id: 1, name: '概况', secondary_tab_list: [{ id: 11, name: '介绍', modules: about }] },
      { id: 2, name: '招生', secondary_tab_list: [{ id: 21, name: '入学', modules: entry }] },
    ],
    gallery: [{ id: 1, name: '校园', gallery: picturesOf(school) }],
  }
}

const picturesOf = ({ tag }: School) => [1, 2, 3].map((number) => ({ imgsrc: `demo/article/校园-${tag}${number}.svg` }))
