/*
 * Builds the enrolment guide for each covered district when the module loads. Index rows carry a
 * Link, which is the key of a document in enrolmentDocuments, so the name patterns must stay the
 * same in both places. The process row has pictures in its Path instead. The helper functions can
 * stand below their use because they are hoisted, but the constants must come first.
 */
import { type District, districts } from '../schools/districts.ts'

// The guide from kindergarten to primary school: an index of rows, and the documents that the rows name.

const KIND = { time: 1, policy: 2, process: 3 }

/**
 * Each title is also a picture's file name, and the paths are joined by commas, so a title can't
 * contain a plain comma.
 */
const STEPS = [
  '第一步 准备材料：4月底前备齐',
  '第二步 信息采集：5月在网上填写',
  '第三步 现场审核：6月带原件核对',
  '第四步 登记入学：7月收到通知书',
]

/** Nothing has been published for 延庆区 yet. */
const covered = districts.filter(({ suffix }) => suffix !== 'yanqing')

/**
 * The fifth row is switched off by Enable and shares its Link with the second.
 */
export const enrolmentIndex = covered.flatMap((district) => [
  row(district, 1, KIND.time, { Link: `time_${district.suffix}`, Introduce: '{1}入学时间安排' }),
  row(district, 2, KIND.policy, { Link: `policy_${district.suffix}`, Name: `${district.name}小学入学工作的意见` }),
  row(district, 3, KIND.policy, { Link: `questions_${district.suffix}`, Name: `${district.name}入学常见问题` }),
  row(district, 4, KIND.process, { Path: STEPS.map((step) => `demo/banner/${step}.svg`).join(',') }),
  {
    ...row(district, 5, KIND.policy, { Link: `policy_${district.suffix}`, Name: '往年入学办法（已废止）' }),
    Enable: 0,
  },
])

type Details = Partial<Record<'Path' | 'Link' | 'Name' | 'Introduce', string>>

/**
 * District 3 at place 2 gets Id 302, so places must stay below 100. The details come last to
 * replace the blanks.
 */
function row({ id }: District, place: number, kind: number, details: Details) {
  return { Id: id * 100 + place, Cate: kind, Enable: 1, Path: '', Link: '', Name: '', Introduce: '', ...details }
}

/** The documents by name. */
export const enrolmentDocuments: Record<string, object> = Object.fromEntries(
  covered.flatMap((district) => [
    [`time_${district.suffix}`, timetable(district)],
    [`policy_${district.suffix}`, policy(district)],
    [`questions_${district.suffix}`, commonQuestions(district)],
  ]),
)

/** Likes are kept by id, so these stay clear of the ids of the student-status documents. */
function fileId(districtId: number, place: number) {
  // District 2 at place 3 gets 1013. Each district has ten ids, so a place above 10 would run into
  // the next district's.
  return 1000 + (districtId - 1) * 10 + place
}

/** The last text of a row tells when it is the current one. */
function timetable({ id, name }: District) {
  // The third text is a span of month.day whose end is the day after the last one: 5月1日-31日 is
  // 5.1-6.1. "<5.1" has no start, and the heading row has no span.
  const entry = [
    ['时间', '家长要做的事', ''],
    ['4月30日前', '备齐户口、住房等材料，办好居住证和租房备案', '<5.1'],
    ['5月1日-31日', `登录入学服务平台，填写${name}学龄人口信息采集表`, '5.1-6.1'],
    ['6月5日-15日', '带上原件，到指定学校参加现场审核', '6.5-6.16'],
    ['6月20日-25日', '查询派位结果，对结果有疑问可以申请复核', '6.20-6.26'],
    ['7月1日-5日', '到录取学校登记，领取入学通知书', '7.1-7.6'],
  ]
  // Only 朝阳区 gets this row; its span has no end.
  if (name === '朝阳区') entry.push(['全年', '<b>入学咨询</b>：工作日可到区政务服务中心当面咨询', '>1.1'])
  const holidays = [
    ['时间', '可以提前准备的事', ''],
    ['7月-8月', '调整作息，准备书包和文具，带孩子认识上学的路', '7.6-9.1'],
    ['9月1日', '开学第一天，早点出门，给孩子一个拥抱', '9.1'],
  ]
  return {
    id: fileId(id, 1),
    content: [
      { id: 1, title: '报名和录取', content_list: entry },
      { id: 2, title: '入学前后', content_list: holidays },
    ],
  }
}

/**
 * The words go in as markup, unescaped, which lets callers use tags such as b.
 */
function text(words: string) {
  return { text: `<p>${words}</p>`, is_picture: 0, is_mid: 0 }
}

/**
 * Has the same shape as a paragraph, but text holds a path, which is_picture tells.
 */
function picture(title: string) {
  return { text: `demo/article/${title}.svg`, is_picture: 1, is_mid: 0 }
}

/**
 * The tenancy years come from the district, as they do in the list of papers, so both name the
 * same number.
 */
function policy({ id, name, tenancyYears }: District) {
  const home = [
    text('住房在父母或孩子名下，并且一家人实际居住的，优先安排入学。'),
    text(`没有住房的家庭，在${name}连续租住满${tenancyYears}年并办理登记备案的，统筹安排入学。`),
  ]
  return {
    id: fileId(id, 2),
    content: [
      {
        id: 1,
        title: `${name}小学入学工作的意见`,
        content_list: [
          { ...text(`${name}入学工作办公室`), is_mid: 1 },
          text('为保障适龄儿童<b>免试、就近</b>入学，现就今年的小学入学工作提出以下意见。'),
        ],
      },
      {
        id: 2,
        title: '入学条件',
        content_list: [
          text(`年满六周岁、户口在${name}或符合条件的适龄儿童，都可以在本区登记入学。`),
          picture('校园开放日'),
        ],
      },
      { id: 3, title: '住房要求', content_list: home },
      {
        id: 4,
        title: '入学方式',
        content_list: [text('采用单校划片和多校划片相结合的方式，报名人数超过学位时由电脑派位。')],
      },
    ],
  }
}

function commonQuestions({ id, name }: District) {
  // One question makes one section: the question is its title and the answer its single paragraph.
  const section = (number: number, title: string, answer: string) => ({
    id: number,
    title,
    content_list: [text(answer)],
  })
  return {
    id: fileId(id, 3),
    content: [
      section(
        1,
        '户口刚迁来，会影响入学吗？',
        `${name}按落户时间排序，落户越早越靠前。当年4月30日后迁入的，统筹安排。`,
      ),
      section(2, '双胞胎能上同一所学校吗？', '可以。填写信息时勾选“多胞胎捆绑派位”，结果会在一起。'),
      section(3, '错过信息采集怎么办？', '请在6月的现场审核期间，带齐材料到区政务服务中心补录。'),
    ],
  }
}
