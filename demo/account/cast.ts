/*
 * Builds the ready-made users of the demo from short entries: `girl` and `boy` make the child
 * records, `person` fills in the common fields, and the list overrides what makes a user special.
 * Since `cast` is a function, each call returns fresh objects that the user store may change
 * freely. Other code finds these people by the uid and phone derived from their number, so
 * renumbering an entry changes both.
 */
import type { ChildInfo } from '../../src/core/session/records.ts'
import { stageOf } from '../../src/features/children/files/stages.ts'
import type { User } from './records.ts'

/**
 * The password is left out because users.ts hashes one for everybody and adds it while filling the
 * store.
 */
type Person = Omit<User, 'password'>

const SHANGHAI = { province: '上海市', city: '市辖区', district: '浦东新区', address_id: '310115' }

/**
 * A date with a time but no zone is read as local time, so the birthday is local midnight, kept in
 * Unix seconds. The id joins nickname and birth date: twins born on one day stay distinct only
 * through their nicknames.
 */
function child(sex: 1 | 2, nickname: string, born: string, relation = '妈妈'): ChildInfo {
  const birthday = new Date(`${born}T00:00`)
  const face = sex === 1 ? 'boy' : 'girl'
  return {
    id: `${nickname}-${born}`,
    avatar: `/cdn/demo/portrait/${face}-${nickname}.svg`,
    nickname,
    birthday: birthday.getTime() / 1000,
    sex,
    relation,
    ...SHANGHAI,
    stage: stageOf(birthday),
    is_default: false,
  }
}
/**
 * An omitted relation arrives in `child` as undefined, which lets its default apply.
 */
const girl = (nickname: string, born: string, relation?: string) => child(2, nickname, born, relation)
const boy = (nickname: string, born: string, relation?: string) => child(1, nickname, born, relation)

/**
 * Number 1 gives uid 10001 and phone 13800000001, so a number must not be used twice. The first
 * child in the list becomes the default one, and a person without children simply has none.
 */
function person(number: number, face: string, name: string, profile: string, children: ChildInfo[] = []): Person {
  return {
    uid: String(10000 + number),
    level: 2,
    name,
    portrait: `demo/portrait/${face}.svg`,
    profile,
    phone: `138${String(number).padStart(8, '0')}`,
    state: 'active',
    role: 'parent',
    realName: '',
    wechat: '',
    children: children.map((entry, index) => ({ ...entry, is_default: index === 0 })),
  }
}

/**
 * An override must follow the spread, or the common value would win. The first entry's `wechat`
 * equals the nickname in wechat.ts, which makes that user the holder of the demo's WeChat account.
 */
export const cast = (): Person[] => [
  {
    ...person(1, 'mother-lin', '林小满妈妈', '两个孩子的妈妈，爱记录日常，也爱偷懒。', [
      girl('小满', '2020-05-20'),
      boy('谷雨', '2023-04-20'),
    ]),
    wechat: '满满当当',
  },
  { ...person(2, 'mother-yu', '小雨妈妈', '', [girl('小雨', '2021-07-08')]), level: 1 },
  {
    ...person(3, 'mother-qiao', '乔乔妈在浦东', '幼升小、小升初都走过一遍，踩过的坑都写在帖子里。', [
      girl('乔乔', '2015-03-12'),
    ]),
    realName: '乔玉兰',
  },
  { ...person(4, 'mother-wei', '客服小薇', '工作日 9:00–21:00 在线，有问题尽管问。'), role: 'staff' },
  { ...person(5, 'father-he', '老何的旧账号', ''), state: 'frozen' },
  {
    ...person(6, 'father-wu', '心直口快的吴爸', '说话直，没恶意。', [boy('大宝', '2017-11-02', '爸爸')]),
    state: 'muted',
  },
  person(7, 'father-zhou-5', '五个孩子的周爸爸', '家里永远有人在哭，也永远有人在笑。', [
    girl('春晓', '2013-02-14', '爸爸'),
    boy('夏至', '2015-06-21', '爸爸'),
    girl('秋实', '2017-10-08', '爸爸'),
    boy('冬阳', '2020-12-03', '爸爸'),
    girl('立春', '2024-02-04', '爸爸'),
  ]),
  {
    ...person(8, 'father-zhou', '周末遛娃的老周', '周一到周五写代码，周末带娃进山。', [
      boy('乐乐', '2018-09-15', '爸爸'),
    ]),
    realName: '周启航',
  },
  person(9, 'u4', '陈老师讲绘本', '做了十二年语文老师，每周讲一本绘本。'),
  person(10, 'u11', '一只慢慢', '慢养一个慢性子的女儿。', [girl('慢慢', '2017-05-30')]),
  person(11, 'mother-tang', '糖糖妈不焦虑', '其实也焦虑，只是写出来就好一点。', [girl('糖糖', '2019-08-26')]),
  person(12, 'mother-an', '安安的小厨房', '十五分钟早餐，孩子吃光算赢。', [boy('安安', '2016-12-01')]),
  person(13, 'father-song', '宋医生聊身高', '儿科医生，也是两个男孩的爸爸。', [
    boy('阿拙', '2016-04-18', '爸爸'),
    boy('阿朴', '2019-01-27', '爸爸'),
  ]),
  person(14, 'mother-xia', '夏天有风', '全职四年，刚重新上班。', [girl('小夏', '2018-06-06')]),
  person(15, 'mother-ding', '丁丁历险记', '双胞胎妈妈，睡眠是奢侈品。', [
    boy('丁丁', '2021-10-10'),
    girl('当当', '2021-10-10'),
  ]),
  person(16, 'father-lu', '陆爸爸陪读中', '数学系毕业，被三年级应用题难倒过。', [girl('鹿鹿', '2017-08-19', '爸爸')]),
  person(17, 'mother-gu', '顾小北', '北漂回沪，孩子中途转学的过来人。', [boy('北北', '2016-02-22')]),
  person(18, 'mother-he', '荷塘边的月亮', '退休教师，帮女儿带外孙。', [boy('豆豆', '2020-09-09', '外婆')]),
  person(19, 'mother-ning', '宁宁爱画画', '陪孩子画了三年，家里墙不够用了。', [girl('宁宁', '2018-03-03')]),
  person(20, 'father-fang', '方格本', '小学数学老师，一个五年级男孩的爸爸。', [boy('方方', '2016-01-15', '爸爸')]),
  person(21, 'mother-jiang', '江江&湖湖', '大的稳，小的皮。', [boy('江江', '2017-07-17'), boy('湖湖', '2022-05-05')]),
  person(22, 'mother-su', '苏苏带你逛展', '上海的博物馆，基本带娃逛完了。', [girl('苏苏', '2018-11-11')]),
]
