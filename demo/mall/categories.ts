/*
 * Lays out the mall's categories, its subjects and a few settings, and answers the app's requests
 * for them. TREE is flattened once into categories, where each entry names its parent, and
 * childrenOf picks one level out of it. Goods seeds refer to categories by title and to subjects
 * by name, so renaming one here affects them.
 */
import { listOf, number, text } from '../../src/kit/check.ts'
import { RULE_ARTICLES } from '../distributor/centre/programme.ts'
import { on } from '../frame/commands.ts'

const PRIMARY = 0
const VIDEO_COURSES = 14

/** A title, and the words that draw its picture */
type Tile = [title: string, picture: string]

const TREE: [id: number, title: string, tiles: Tile[]][] = [
  [
    11,
    '图书绘本',
    [
      ['绘本故事', '晚安故事绘本'],
      ['科普百科', '自然百科书'],
      ['儿童文学', '童话故事书'],
      ['英语读物', '英语分级读物'],
      ['国学历史', '古诗词书'],
      ['教辅字帖', '练字字帖'],
      ['家长必读', '亲子沟通书'],
    ],
  ],
  [
    12,
    '学习用品',
    [
      ['护眼台灯', '护眼台灯'],
      ['书包', '护脊书包'],
      ['书写工具', '铅笔'],
      ['美术用品', '水彩笔'],
      ['本册', '笔记本'],
      ['尺规', '三角尺'],
      ['科学观察', '显微镜'],
      ['地理教具', '地球仪'],
      ['数学教具', '算盘'],
      ['时间管理', '闹钟'],
      ['益智玩具', '创意积木'],
      ['乐器', '小提琴'],
    ],
  ],
  [
    13,
    '生活好物',
    [
      ['水杯饭盒', '保温水杯'],
      ['健康零食', '水果脆片零食'],
      ['运动装备', '足球'],
      ['雨具罩衣', '雨伞'],
    ],
  ],
  [
    VIDEO_COURSES,
    '视频课程',
    [
      ['学科启蒙', '算盘'],
      ['兴趣素养', '调色盘'],
      ['家长课堂', '盆栽'],
    ],
  ],
]

const SUBJECTS: Tile[] = [
  ['语文', '卷轴'],
  ['数学', '算盘'],
  ['英语', '字母'],
  ['科学', '试管'],
  ['美术', '调色盘'],
  ['编程', '机器人'],
]

const pictureOf = (words: string) => `demo/goods/${words}.svg`

/**
 * A tile's id is its parent's times 100 plus its place, counted from 1: the third tile of 12 gets
 * 1203. More than 100 tiles would run into the ids of the next category.
 */
export const categories = TREE.flatMap(([id, title, tiles]) => [
  { id, parent: PRIMARY, title, pic: '' },
  ...tiles.map(([title, words], place) => ({ id: id * 100 + place + 1, parent: id, title, pic: pictureOf(words) })),
])

/**
 * Ids follow the order, so a subject put in the middle renumbers those after it.
 */
export const subjects = SUBJECTS.map(([name, words], place) => ({ id: place + 1, name, icon: pictureOf(words) }))

export const childrenOf = (parentId = PRIMARY) =>
  categories.filter(({ parent }) => parent === parentId).map(({ id, title, pic }) => ({ id, title, name: title, pic }))

const CONFIG: Partial<Record<string, number | string>> = {
  'distributor_param/other_lession_cate': VIDEO_COURSES,
  ...RULE_ARTICLES,
}

on('shopCateogryQuery', { takes: { parent_id: number } }, ({ data }) => ({ categories: childrenOf(data.parent_id) }))

on('getSubjectList', {}, () => ({ list: subjects }))

// Unknown ids drop out, because flatMap flattens the empty list, so the answer can be shorter than
// id_list.
on('cmdGetShopConfig', { takes: { parent_id: text, id_list: listOf(text) } }, ({ data }) => ({
  list: data.id_list.flatMap((id) => CONFIG[`${data.parent_id}/${id}`] ?? []).map((value) => ({ value })),
}))
