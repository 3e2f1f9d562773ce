/*
 * Turns the course lists into what the app reads: lesson files by name, and catalogue rows whose
 * Link names those files. Both come from lessonFiles, so a course's link and its file keys agree.
 * The two growth tools are written out here, and their names and ids must match between
 * growthFiles and the topic rows. The labels for threads are derived from the finished rows,
 * family and study alike.
 */
import { babyCourses } from './babyCourses.ts'
import { childCourses } from './childCourses.ts'
import { type Course, familyLink, fileOf, lessonFiles, textItem, threadLink } from './lessonFile.ts'
import { studyCourses } from './studyCourses.ts'
import { teenCourses } from './teenCourses.ts'

const familyCourses = [...childCourses, ...babyCourses, ...teenCourses]

const LESSONS = 1
const TOPIC = 2

const heightTexts = [
  textItem('怎样量得准', [
    '早上起床后，脱掉鞋袜，头、背、屁股和脚跟都贴着墙。每次都在差不多的时间量，才好比较。',
    '三岁以前每三个月量一次，三岁以后每半年量一次。',
  ]),
  textItem('长高的三件事', [
    '睡眠、运动和营养。晚上九点前入睡，每天户外活动一小时以上，每天一杯牛奶、一个鸡蛋。',
    '不需要额外的增高产品。长得慢不慢，看一年长了多少：三岁到青春期前，每年大约长5到7厘米。',
    {
      text: '孩子总是睡得晚，可以试试{0}；冬天长得慢，看看{1}。',
      links: [familyLink(101, '睡前三件小事'), threadLink('儿科医生怎么说', 'f1005')],
    },
  ]),
]
const weightTexts = [
  textItem('体重怎么看', [
    '单看体重不够，要和身高一起看。长得高的孩子，重一点很正常。',
    '早上空腹、穿贴身衣服时称最准，每个月一次就够。',
  ]),
]

const HEREDITY = '输入父母的身高，预测孩子成年后的身高范围。遗传之外，睡眠、营养和运动也很重要。'

/** The growth tools stand in two lesson files of their own. */
const growthFiles = {
  fam_shengao: fileOf(201, [
    { type: 9, title: '身高评估', content_list: [] },
    { type: 8, title: '遗传预测', content_list: [{ text: HEREDITY, is_picture: 0 }] },
    ...heightTexts,
  ]),
  fam_tizhong: fileOf(204, [{ type: 12, title: '体重记录', content_list: [] }, ...weightTexts]),
}

const filesOf = (courses: Course[]) =>
  Object.fromEntries(courses.flatMap((course) => Object.entries(lessonFiles(course))))

export const familyLessonFiles: Record<string, object> = { ...growthFiles, ...filesOf(familyCourses) }
export const studyLessonFiles: Record<string, object> = filesOf(studyCourses)

/**
 * The type leaves out the lesson parts so that a topic, which has none, can make a row too.
 */
function row(
  type: number,
  link: string,
  { id, name, group, ages, forSex, columns }: Omit<Course, 'opening' | 'lessons' | 'test'>,
) {
  // The columns come last so that a course can override the defaults: course 103 sets Enable to 0,
  // and 122 sets Image to "/".
  return {
    Id: id,
    Name: name,
    Cate: group,
    Order: id,
    'Age-down': ages[0],
    'Age-up': ages[1],
    Enable: 1,
    Type: type,
    Link: link,
    Image: `image/article/${name}.svg`,
    // A course without the column is for all.
    ...(forSex && { Gender: forSex }),
    ...columns,
  }
}

/**
 * A course with a second file links both, as "course_7,course_7_2"; one without links a single
 * name.
 */
const courseRow = (course: Course) => row(LESSONS, Object.keys(lessonFiles(course)).join(','), course)
const topicRow = (id: number, name: string, link: string) =>
  row(TOPIC, link, { id, name, group: '成长记录', ages: [0, 19] })

export const familyCourseRows = [
  topicRow(201, '身高管理', 'fam_shengao'),
  topicRow(204, '体重管理', 'fam_tizhong'),
  ...familyCourses.map(courseRow),
]
export const studyCourseRows = studyCourses.map(courseRow)

/** The label that threads about a course carry. */
export const contentLabels = [...familyCourseRows, ...studyCourseRows].map(({ Id, Name }) => ({
  Id: 1000 + Id,
  Name_Lang: Name,
}))
