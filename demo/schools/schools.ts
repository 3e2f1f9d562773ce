/*
 * Turns a compact list of seeds into the full school records that the lists, documents and
 * district tools share. Each seed names only what sets its school apart; `school` adds the
 * defaults, what follows from the id, and what its district's name leads to. All of it is computed
 * once, when the module loads. Other modules then use the whole list, or just the schools with a
 * tag.
 */
import {
  LodgeExtern,
  SchoolLevel,
  SchoolProperty,
  SchoolRool,
  SchoolSubProperty,
} from '../../src/features/schools/enums.ts'
import { regionPaths } from '../core/regions.ts'
import { dice } from '../pictures/dice.ts'
import { districts } from './districts.ts'

const { CollegeEntrance, StudyAbroad, International, ForeignSchool, DoubleLangugae } = SchoolSubProperty

/**
 * What is written by hand for a school. The optional fields from `property` to `ages` replace the
 * defaults in `school` when they are given, so leave them out, rather than set them to undefined,
 * to keep a default.
 */
interface Seed {
  /** The number of its tag on threads; without one it has no row in the table of school names. */
  tag?: number
  /** The letter of its level, and its number in the district tools */
  id: string
  /**
   * The document page uses it in its text and also as the seed of its dice, so a new name may
   * change the numbers of classes and teachers there.
   */
  name: string
  /**
   * Also the file name of the badge: 松果小学 leads to demo/school/松果小学.svg, so a new label needs a
   * picture of that name.
   */
  label: string
  /** The name of its district and its address there */
  at: [district: string, addr: string]
  /** What it is known for */
  strength: string
  otherNames?: string[]
  /** Schools with the same number are branches of one school. */
  branch?: number
  /**
   * Public by default. A private school gets another tag and another text on admission, and its
   * page has no modules on housing and enrolment.
   */
  property?: number
  subProperty?: number
  roll?: number
  /**
   * Without it the school takes day pupils only, and is tagged 走读.
   */
  lodge?: number
  /**
   * Needed only where the ages differ from those of the level, as for p1015, which takes children
   * from 5 to 11 instead of 6 to 12.
   */
  ages?: [youngest: number, oldest: number]
  /** The least score with which a high school took pupils last year */
  score?: number
}

/**
 * These three are spread into seeds, to set fields that often go together or recur.
 */
const ofCity = { roll: SchoolRool.LocalCity }
const boarding = { lodge: LodgeExtern.Lodge }
/**
 * Sets three fields at once, so a private school can't be left with the default roll of a public
 * one. The caller still has to choose the kind.
 */
const privately = (subProperty: number) => ({ property: SchoolProperty.Private, subProperty, roll: SchoolRool.NoRool })

// biome-ignore format: a school a line
const seeds: Seed[] = [
  { tag: 1, id: 'p1001', name: '松果实验小学', label: '松果小学', at: ['海淀区', '松果路18号'], strength: '科学教育', otherNames: ['松果实小'], branch: 1 },
  { tag: 2, id: 'p1002', name: '松果实验小学北校区', label: '松果北校', at: ['海淀区', '北塘路6号'], strength: '校园足球', otherNames: ['松果北小'], branch: 1 },
  { tag: 3, id: 'p1003', name: '青禾里小学', label: '青禾里', at: ['海淀区', '青禾里二区9号'], strength: '劳动教育', otherNames: ['青禾小学'] },
  { tag: 4, id: 'p1004', name: '栖云路第一小学', label: '栖云一小', at: ['朝阳区', '栖云路152号'], strength: '合唱', otherNames: ['栖云一小'] },
  { tag: 5, id: 'p1005', name: '谷雨小学', label: '谷雨小学', at: ['西城区', '谷雨胡同27号'], strength: '节气课程' },
  { tag: 6, id: 'p1006', name: '蓝岸双语小学', label: '蓝岸双语', at: ['朝阳区', '蓝岸东街8号'], strength: '英语戏剧', otherNames: ['蓝岸小学'], ...privately(DoubleLangugae), ...boarding },
  { tag: 7, id: 'p1007', name: '银杏巷小学', label: '银杏巷', at: ['东城区', '银杏巷41号'], strength: '书法' },
  { tag: 8, id: 'p1008', name: '望舒小学', label: '望舒小学', at: ['西城区', '望舒街12号'], strength: '整本书阅读', branch: 2, subProperty: CollegeEntrance },
  { tag: 16, id: 'p1009', name: '澄湖第二小学', label: '澄湖二小', at: ['海淀区', '澄湖南路33号'], strength: '游泳', otherNames: ['澄湖二小'] },
  { tag: 17, id: 'p1010', name: '南风外国语学校附属小学', label: '南风附小', at: ['朝阳区', '南风路70号'], strength: '多语种', otherNames: ['南风附小'], subProperty: StudyAbroad, ...ofCity, ...boarding },
  { tag: 18, id: 'p1011', name: '芦笛小学', label: '芦笛小学', at: ['丰台区', '芦笛桥西街5号'], strength: '民乐' },
  { tag: 19, id: 'p1012', name: '石榴园小学', label: '石榴园', at: ['石景山区', '石榴园中路16号'], strength: '冰雪运动' },
  { tag: 20, id: 'p1013', name: '听泉小学', label: '听泉小学', at: ['门头沟区', '听泉路3号'], strength: '自然观察', ...ofCity },
  { tag: 21, id: 'p1014', name: '帆影实验小学', label: '帆影小学', at: ['通州区', '帆影大街108号'], strength: '航模' },
  { tag: 22, id: 'p1015', name: '远山国际学校小学部', label: '远山小学部', at: ['顺义区', '远山路1号'], strength: '项目学习', ...privately(International), ...boarding, ages: [5, 11] },
  { tag: 23, id: 'p1016', name: '柿子坡小学', label: '柿子坡', at: ['房山区', '柿子坡北街22号'], strength: '陶艺' },
  { tag: 24, id: 'p1017', name: '栗花沟中心小学', label: '栗花沟', at: ['怀柔区', '栗花沟路9号'], strength: '越野跑', ...boarding },
  { tag: 25, id: 'p1018', name: '知更鸟学校', label: '知更鸟', at: ['昌平区', '云雀路56号'], strength: '小班教学', ...privately(CollegeEntrance), ...boarding },
  { tag: 26, id: 'p1019', name: '麦浪小学', label: '麦浪小学', at: ['大兴区', '麦浪西路14号'], strength: '机器人', ...ofCity },
  { tag: 27, id: 'p1020', name: '白鹭湾小学', label: '白鹭湾', at: ['密云区', '白鹭湾路2号'], strength: '观鸟' },
  { tag: 28, id: 'p1021', name: '雪松小学', label: '雪松小学', at: ['延庆区', '雪松街30号'], strength: '滑雪' },
  { tag: 29, id: 'p1022', name: '桃溪小学', label: '桃溪小学', at: ['平谷区', '桃溪路11号'], strength: '小提琴' },
  { tag: 30, id: 'p1023', name: '橡树湖外籍人员子女学校', label: '橡树湖', at: ['朝阳区', '橡树湖路88号'], strength: '艺术', ...privately(ForeignSchool), ages: [3, 11] },
  { tag: 31, id: 'p1024', name: '灯笼树小学', label: '灯笼树', at: ['东城区', '灯笼树胡同7号'], strength: '京剧' },
  { id: 'p1025', name: '新芽小学', label: '新芽小学', at: ['海淀区', '新芽路20号'], strength: '创客' },

  { tag: 9, id: 'm2001', name: '望舒中学', label: '望舒中学', at: ['西城区', '望舒街36号'], strength: '人文阅读', branch: 2, subProperty: CollegeEntrance },
  { tag: 10, id: 'm2002', name: '松果实验中学', label: '松果中学', at: ['海淀区', '松果路66号'], strength: '科技创新', otherNames: ['松果实中'], branch: 1, subProperty: CollegeEntrance },
  { tag: 11, id: 'm2003', name: '澄湖中学', label: '澄湖中学', at: ['海淀区', '澄湖北路10号'], strength: '排球', otherNames: ['澄湖初中'] },
  { tag: 12, id: 'm2004', name: '南风外国语学校', label: '南风外校', at: ['朝阳区', '南风路72号'], strength: '多语种', otherNames: ['南风外国语', '南外语'], subProperty: StudyAbroad, ...ofCity, ...boarding },
  { tag: 13, id: 'm2005', name: '白桦林学校', label: '白桦林', at: ['昌平区', '白桦林路19号'], strength: '户外课程', ...privately(DoubleLangugae), ...boarding },

  { tag: 14, id: 'h3001', name: '澄湖高级中学', label: '澄湖高中', at: ['海淀区', '澄湖北路28号'], strength: '走班选课', subProperty: CollegeEntrance, ...boarding, score: 486 },
  { tag: 15, id: 'h3002', name: '远山国际高中', label: '远山国际', at: ['顺义区', '远山路3号'], strength: '升学指导', otherNames: ['远山高中'], ...privately(International), ...boarding, score: 430 },
  { tag: 32, id: 'h3003', name: '观星台中学', label: '观星台', at: ['东城区', '观星台东街4号'], strength: '天文', subProperty: StudyAbroad, ...ofCity, score: 468 },
]

/**
 * The letter decides both the level and the usual ages; an id that starts with neither p nor m
 * counts as a high school.
 */
const levelOf = (id: string) => {
  // `as const` keeps the ages a pair in the type, where a plain array literal would widen to
  // number[].
  if (id.startsWith('p')) return { level: SchoolLevel.Primary, ages: [6, 12] } as const
  if (id.startsWith('m')) return { level: SchoolLevel.Middle, ages: [12, 15] } as const
  return { level: SchoolLevel.High, ages: [15, 18] } as const
}

/**
 * Later spreads win: first the defaults, then level and ages, then the seed. So p1001 stays a
 * public day school for ages 6 to 12, while h3001 takes High from its letter, and boarding and the
 * score 486 from its seed. The fields below the seed are derived and can't be set there. `number`
 * is the id without its letter, 1001 for p1001; it must be unique across the levels, because
 * estates and promotion pairs refer to schools by it alone.
 */
function school(seed: Seed) {
  const [district, addr] = seed.at
  // The name must match an entry of `districts` exactly. An unknown one makes the destructuring
  // throw while the module loads, so a misspelt seed shows at once.
  const { id: areaId, hall } = districts.find(({ name }) => name === district)!
  // The province is compared too, since a county elsewhere could bear the same name. The city in
  // the middle isn't looked at.
  const path = regionPaths.find(([province, , county]) => province?.label === '北京市' && county?.label === district)!
  // The path runs from province to city to county, and the three ids are taken in that order.
  const [provinceId, cityId, districtId] = path.map(({ value }) => Number(value))
  // Used for `center`, which moves the school away from the district's hall by at most 0.015
  // degrees, with one roll for the longitude and one for the latitude. A roll of 73 turns 116.298
  // into 116.3053. Rounding to four places removes the noise of floating-point sums, and the outer
  // Number makes it a number again.
  const chance = dice(seed.id)
  return {
    property: SchoolProperty.Public,
    subProperty: SchoolSubProperty.NoDirection,
    roll: SchoolRool.LoaclArea,
    lodge: LodgeExtern.Extern,
    ...levelOf(seed.id),
    ...seed,
    /** Its id in the district tools */
    number: Number(seed.id.slice(1)),
    badge: `demo/school/${seed.label}.svg`,
    district,
    addr,
    /** The key of its district in the tables of rules */
    areaId,
    region: { provinceId, cityId, districtId },
    /** Longitude and latitude */
    center: hall.split(',').map((degrees) => Number((Number(degrees) + chance.between(-150, 150) / 1e4).toFixed(4))),
  }
}

/**
 * Derived from `school`, so a field added to its result is part of the type without further work.
 */
export type School = ReturnType<typeof school>

/** All invented. */
export const schools = seeds.map(school)

/**
 * The order is fixed: public or private, boarding or not, then the strength. For p1006 that gives
 * 民办, 可住宿 and 英语戏剧.
 */
export const tagsOf = ({ property, lodge, strength }: School) => [
  property === SchoolProperty.Public ? '公办' : '民办',
  lodge === LodgeExtern.Lodge ? '可住宿' : '走读',
  strength,
]

/** Those that threads can be about and users can follow */
export const taggedSchools = schools.flatMap(({ tag, ...rest }) => (tag ? [{ tag, ...rest }] : []))
