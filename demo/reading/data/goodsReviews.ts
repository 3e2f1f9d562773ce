/*
 * Builds demo threads that review two goods, from short rows of author id, title and text.
 * reviewsOf turns each row into a thread seed whose settings name the goods as an item, and
 * ofCourse wraps it to add isOffFeed. The exported list joins the lamp rows, the course rows and
 * one course review whose body is a list of blocks instead of text.
 */
import { threadItemType } from '../../../src/core/content/enums.ts'

const REVIEW_PARTITION = 40

type Review = [by: string, title: string, text: string]

const LAMP: Review[] = [
  [
    '10016',
    '借了照度计，把这盏台灯的桌面测了九个点',
    '正下方一千二百勒克斯，四个角最低也有五百多。\n@写作业-6\n原来那盏中间很亮、边上很暗，孩子总往灯下凑。换了以后坐得正多了。',
  ],
  [
    '10013',
    '儿科医生选台灯，只看这三件事',
    '照得匀、不频闪、看不到灯珠，这盏都做到了。\n再好的灯，也替不了每天两小时户外。',
  ],
  [
    '10011',
    '台灯用满一学期，说说优点和两个小缺点',
    '优点是亮而不晃眼，孩子自己会调。\n@写作业-3\n缺点是线有点短，白色的底座容易留下铅笔印。',
  ],
  [
    '10015',
    '双胞胎共用一张长桌，加宽款台灯够不够',
    '一米六的桌子，灯放在正中间，两边的本子都照得到。再长就建议买两盏。',
  ],
  [
    '10019',
    '画画的孩子用这盏灯，颜色偏不偏',
    '晚上涂的颜色，第二天拿到窗边看几乎一样。以前的灯下，紫色和深蓝总是分不清。',
  ],
  ['10020', '台灯放左边还是放前面，我试了一周', '右手写字放左前方，灯头比眼睛略高。记得把房间的大灯也开着。'],
  ['10010', '慢性子女儿和台灯的四十分钟提醒', '灯一闪，她就知道该去阳台看看远处。没想到顺便治了一点磨蹭。'],
  ['10009', '三档色温，读绘本我用哪一档', '铜版纸容易反光，用最暖的一档，再把灯头抬高一点。写字用中间那档。'],
  ['10008', '程序员爸爸用慢镜头拍了拍这盏台灯', '每秒二百四十帧，从最亮到最暗都没有条纹。低亮度也稳，这一点不容易。'],
  ['10014', '小书桌也放得下：台灯底座实测', '底座和一本摊开的口算本差不多宽，八十厘米的桌子放完还有富余。'],
  ['10017', '搬了两次家，这盏台灯还跟着我们', '灯臂能折平，塞进行李箱就走。两年了，关节一点没松。'],
  ['10021', '台灯被弟弟推倒三次以后', '灯没事，桌子磕了一个坑。灯罩不是玻璃的，家里有小的可以放心。'],
]

const COURSE: Review[] = [
  [
    '10016',
    '系统课学完第一单元，晒晒孩子的练习本',
    '从数手指到会凑十，用了三个星期。\n@写作业-1\n@写作业-2\n@写作业-4',
  ],
  [
    '10020',
    '半年系统课，我们家的四个变化',
    '肯读题，肯画图，肯检查，还肯讲给我听。\n@写作业-5\n@写作业-6\n@写作业-7\n@写作业-8',
  ],
  ['10013', '一节课十五分钟，眼睛吃得消吗', '中间有一次远眺提醒。投到电视上看，比平板好得多。'],
  ['10015', '双胞胎上同一门系统课，进度差了一个月', '各用各的进度，谁也不用等谁。\n@写作业-9'],
  ['10008', '系统课买半年还是全年，我算了一笔账', '全年每节便宜一成。拿不准孩子能不能坚持，就先买半年。'],
  ['10021', '不爱做题的哥哥，居然追着要上下一节', '每节课结尾留一个小谜题，他非要知道答案不可。'],
]

/**
 * Becomes the contentHtml of t1850, whose own text is left empty in the exported list.
 */
const VIDEO_BLOCKS = [
  { type: 't_0', content: '录了一段她给玩偶讲题的样子，能讲明白才是真的会了。' },
  { type: 'edu-video', content: 'reading', cover: 'demo/article/写作业-10.svg' },
]

/**
 * The id, likes and comments all come from a row's place, so a row put in the middle shifts the
 * ids after it. The third lamp row gets t1803, 64 - 10 = 54 likes and (6 + 5) % 7 = 4 comments.
 * Likes fall by 5 a row and would go below zero from the fourteenth row on.
 */
const reviewsOf = (item_id: string, item_title: string, firstId: number, reviews: Review[]) =>
  reviews.map(([by, title, text], index) => ({
    id: `t${firstId + index}`,
    by,
    channel: REVIEW_PARTITION,
    title,
    text,
    likes: 64 - index * 5,
    comments: (index * 3 + 5) % 7,
    settings: { items: [{ type: threadItemType.goods, item_id, item_title }] },
  }))

const ofCourse = (firstId: number, reviews: Review[]) =>
  reviewsOf('2031', '思维小火车 系统课', firstId, reviews).map((review) => ({ ...review, isOffFeed: true }))

/** Threads about a goods, which its page lists too */
export const goodsReviews = [
  ...reviewsOf('1001', '国标护眼台灯', 1801, LAMP),
  ...ofCourse(1851, COURSE),
  { ...ofCourse(1850, [['10019', '上完系统课，女儿当起了小老师', '']])[0]!, contentHtml: JSON.stringify(VIDEO_BLOCKS) },
]
