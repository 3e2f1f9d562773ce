/*
 * Holds the sample articles and the shape they share. The body of an article is written in one of
 * two ways: as text with marks at the start of its lines, or as contentHtml, a JSON list of
 * blocks. blocksOf turns either into blocks, so its callers need not know which one an entry uses.
 * What belongs to a certain kind, such as a video, an answer or a rating, stands in more. Entries
 * point at one another by id, through links and ask_id, and nothing here checks that the target
 * exists.
 */
import { newThreadType } from '../../../src/core/content/enums.ts'
import { ESSAY_IDS } from '../../activities/essayIds.ts'

/** One line a paragraph; "# " a heading, "> " a quotation, "- " an entry of a list, "@" a picture by its name. */
export interface Article {
  /** Its first letter tells the kind: t thread, f article of the editors, d diary, q question, s answer. */
  id: string
  /**
   * The uid of the author. Saving a thread compares this field with the uid of the signed-in user,
   * and the limit of one starred review per app goes by it too.
   */
  by: string
  /**
   * What the recommendations under a thread compare. New posts derive it from their circle; here
   * it is written by hand and nothing ties the two together: t1001 has channel 13 without a
   * circle, and c104 appears with 14 in d1012 and with 15 in t1028.
   */
  channel: number
  /**
   * Plain characters, not markup: the angle brackets in the title of t1037 belong to its wording.
   * The length limits of posting are not applied to the entries here.
   */
  title: string
  /**
   * Split at line breaks. The marks for headings, quotations and lists need the blank after them,
   * so a line that starts with "#" and no blank stays a paragraph; "@" needs none. Neighbouring "-
   * " lines join into one list, and another line in between starts a new one. The text is ignored
   * when contentHtml is filled, which is why such entries can leave it empty.
   */
  text: string
  /** Blocks as JSON, in place of the text, when the app's editor wrote it */
  contentHtml?: string
  /**
   * Written by hand; what publish creates begins at 0.
   */
  likes: number
  /**
   * Not counted from this list: q1009 has 0 although s1017 answers it.
   */
  comments: number
  /** When it was published. Without it, each article of the list is some hours older than the one before. */
  daysAgo?: number
  /** The id of the circle that it stands in */
  circle?: string
  /** The id of the essay collection that it takes part in */
  activity?: string
  /** It stands above the lists of its circle. */
  pinned?: boolean
  /** Marked as essence */
  good?: boolean
  /** Ids of school tags */
  schools?: number[]
  /** Ids of articles to read next */
  links?: string[]
  /**
   * Left out for a plain thread, so code that reads it has to allow for undefined, as blocksOf
   * does with more?.video_id.
   */
  more?: Extras
}

/** What an entry carries only when its kind has it. */
interface Extras {
  /**
   * Decides whether a thread is treated as a video: the recommendations look at this and not at
   * video_id. t1038 has a film inside its text but no type, so it counts as an ordinary thread
   * there.
   */
  type?: number
  /**
   * A path without a leading slash, because getVideoUrlInfo puts /cdn/ before it. blocksOf copies
   * it into the video block, where that command finds it.
   */
  cover?: string
  /**
   * With it, blocksOf puts a video block in front of the paragraphs, unless contentHtml is filled.
   * The entries here use reading and fever, the two ids that isSeeded knows; those need no upload
   * and may be published by every user.
   */
  video_id?: string
  /**
   * The question that an answer belongs to: s1017 points at q1009. The link goes one way, as the
   * question has no field for its answers here.
   */
  ask_id?: string
  /**
   * 0 and 1 serve as flags, as in is_reward and is_app_review. A missing one is falsy like 0, but
   * a strict comparison with true would fail for 1.
   */
  anonymity?: 0 | 1
  is_reward?: 0 | 1
  /**
   * Goes with is_reward: q1009 has 1 there and 2000 here.
   */
  reward_money?: number
  /**
   * The recommendations under a diary entry are looked up by this id. It names a book, not an
   * article, although both kinds of id may start with d, as d20 and d1012 do.
   */
  diarybook_id?: string
  /** The day in the diary book */
  date?: number
  /**
   * 1 marks a review that counts for the limit of one per user and app; ratingOf writes 1 for a
   * star above 0 and 0 otherwise. d1012 names an app and has stars but leaves this out, so it does
   * not count as a review of a2.
   */
  is_app_review?: 0 | 1
  /**
   * Two starred reviews clash when both their author and this id are the same.
   */
  app_id?: string
  /** From 0 to 10 */
  star?: number
  /**
   * Travels with star; ratingOf adds it whenever an app is among the items, with stars or without.
   */
  cost?: number
}

/** A paragraph in which some words open one of the school tools */
const linked = (content: string, text: string, tool: string) => ({
  type: 't_0',
  content,
  link: [{ text, href: `/packageTools/${tool}` }],
})

/**
 * The order matters. Without daysAgo the age of an entry follows from its place, so one inserted
 * in the middle makes those after it older; f1039 and f1040 count as newer than t1006, whatever
 * their numbers say. Ids have to stay unique, and numbers below 2000 keep clear of those from
 * publish, which adds the length of the list to 2000. Before an entry is removed, look for others
 * that name it: t1001 and f1005 do so in links, s1017 in ask_id.
 */
export const articles: Article[] = [
  {
    id: 't1001',
    by: '10001',
    channel: 13,
    title: '晚上十点才写完作业？我们这样改了一个月，现在八点半就能关灯',
    text: `从九月开始，小满每天都要磨到十点。我吼过、陪过、也装作不管过，最后发现问题不在态度，在顺序。
# 先吃饱，再坐下
放学路上吃点东西，到家先玩二十分钟。以前我总想一鼓作气，其实孩子在学校已经坐了七个小时。
@陪伴作业-2
# 最难的放最前面
数学应用题放第一个，抄写留到最后。人累的时候还能抄字，却想不动题。
# 一项一项划掉
一张纸，写上今天的几项，写完一项她自己划掉。这是整个月里最管用的一招。
> 妈妈，我今天还剩两条。
当然也有翻车的日子。上周三还是哭着写完的，第二天我们谁也没提，照旧来。`,
    likes: 386,
    comments: 45,
    links: ['t1016', 't1027'],
  },
  {
    id: 't1002',
    by: '10008',
    channel: 15,
    circle: 'c105',
    title: '上海周边带娃露营，这三个地方不用抢位置',
    text: `跑了一个秋天，把人多的都划掉，剩下这三处。
- 青浦的湖边草地，车能开到跟前，厕所干净
- 崇明东边的林子，蚊子少，晚上能看见星星
- 金山的海滩，退潮时能挖到小螃蟹
@露营-1
@饭团-3
@周末户外-5
带吃的比带玩具重要。饭团、煮鸡蛋、切好的黄瓜，孩子跑累了什么都好吃。`,
    likes: 214,
    comments: 37,
  },
  {
    id: 't1003',
    by: '10009',
    channel: 14,
    circle: 'c103',
    title: '绘本不用念得多好听，停下来的那几秒才重要',
    text: `很多家长问我怎么“有感情地朗读”。其实翻页之前停三秒，看看孩子在看哪里，就够了。
这段视频是我和三个四岁孩子一起读书，你看他们什么时候开始抢着说话。`,
    likes: 529,
    comments: 62,
    more: { type: newThreadType.VIDEO, cover: 'demo/article/阅读绘本-8.svg', video_id: 'reading' },
  },
  {
    id: 't1004',
    by: '10003',
    channel: 12,
    circle: 'c108',
    title: '小升初开放日跑了六所，给明年的家长列一张问题清单',
    text: `开放日人多，校长讲话都差不多，真正有用的是去问在校生。我们最后问的是这几个问题：
- 午休能不能去操场？
- 作业在学校能写完多少？
- 和同学吵架了，一般找谁？
- 食堂最难吃的是哪个菜？
@小升初开放日
孩子们回答得又快又实在，比宣传册管用。乔乔听完自己就划掉了两所。`,
    schools: [10, 12],
    likes: 173,
    comments: 58,
  },
  {
    id: 'f1005',
    by: '10013',
    channel: 16,
    circle: 'c119',
    title: '冬天长得慢是正常的：儿科医生说说身高的四件小事',
    text: `门诊里每年十二月都会多一批着急的家长：这三个月怎么只长了一厘米？
孩子一年里春夏长得快，秋冬慢一些，看半年比看一个月准。
# 每三个月量一次，固定在早上
同一个人早晚能差一到两厘米，晚上量就会吓到自己。
# 睡够比喝什么都管用
小学生睡够十个小时。先把关灯的时间提前半小时，再谈别的。
# 一年长不到五厘米，来医院
这是最该记住的数字。拍一张手的片子，当天就有结果。`,
    likes: 941,
    comments: 126,
    links: ['t1024', 't1007'],
    more: { type: newThreadType.FEED },
  },
  {
    id: 'f1039',
    by: '10004',
    channel: 11,
    title: '选学校先查这三样：学校库、学区房、小学对口初中',
    text: '',
    contentHtml: JSON.stringify([
      { type: 't_0', content: '每年春天问得最多的三个问题，现在都可以自己查。先从北京开始，其他城市正在整理。' },
      { type: 't_b', content: '附近有哪些学校？' },
      linked('打开学校库，按区域、公办民办、学籍和住宿筛一遍。', '学校库', 'school-choice/school-choice'),
      { type: 't_b', content: '住在这里能上哪所小学？' },
      linked(
        '在学区房查询里输入小区或学校，两个方向都能查。',
        '学区房查询',
        'school_district_housing/school_district_housing_main',
      ),
      { type: 't_b', content: '六年以后去哪所初中？' },
      linked(
        '对口查询列出了直升和派位的初中，还有各区的规则。',
        '对口查询',
        'school_counterpart/school_counterpart_main',
      ),
      { type: 'p_0', content: 'demo/article/校园-7.svg' },
      { type: 't_quote', content: '划片每年都可能微调，报名前请以区里当年的公告为准。' },
    ]),
    likes: 274,
    comments: 12,
    more: { type: newThreadType.FEED },
  },
  {
    id: 'f1040',
    by: '10004',
    channel: 11,
    title: '从入园到入学：给家长的四份指南',
    text: '',
    contentHtml: JSON.stringify([
      { type: 't_0', content: '孩子每长一岁，家长的功课就换一门。这四份指南，每一课几分钟就能读完。' },
      { type: 't_b', content: '三岁：先把日子过顺' },
      linked('睡觉、吃饭、发脾气，都在三岁课程目录里。', '三岁课程目录', 'family_education/family_education'),
      { type: 't_b', content: '六岁：准备报名' },
      linked('幼升小指南按区列出了流程、时间和政策。', '幼升小指南', 'young_ascending_small/young_ascending_small'),
      { type: 't_b', content: '每个年龄都有一课' },
      linked('选好孩子，家庭教育会挑出适合这个年龄的课。', '家庭教育', 'study_coach/study_coach?type=0'),
      linked('拼音、数学和作业怎么陪，去学习辅导里找。', '学习辅导', 'study_coach/study_coach?type=1'),
      { type: 'p_0', content: 'demo/article/陪伴阅读-4.svg' },
    ]),
    likes: 198,
    comments: 9,
    more: { type: newThreadType.FEED },
  },
  {
    id: 't1006',
    by: '10010',
    channel: 17,
    circle: 'c120',
    title: '女儿说“我就是慢”，我没有接着鼓励她',
    text: `以前她说自己慢，我总会说“你已经很快了”。昨天我换了一句：“慢的时候，你在想什么？”
她想了很久，说在想字写出来好不好看。
原来她不是慢，是在乎。`,
    likes: 702,
    comments: 89,
  },
  {
    id: 't1007',
    by: '10012',
    channel: 16,
    circle: 'c106',
    title: '十五分钟早餐，一周不重样，附买菜清单',
    text: `前一晚备好，早上只开一个火。安安连吃三周，没有剩过。
@早餐鸡蛋饼-1
@早餐小馄饨-2
周一鸡蛋饼，周二小馄饨，周三南瓜粥配包子，周四番茄面，周五自己夹三明治。
周五最受欢迎，因为可以自己夹。`,
    likes: 458,
    comments: 51,
  },
  {
    id: 't1008',
    by: '10016',
    channel: 13,
    circle: 'c102',
    title: '用了四个月的数学启蒙课，说说值不值',
    text: `鹿鹿三年级，每天十五分钟。好的地方：题目有画面，孩子愿意自己点开；讲错题的动画很耐心。
不足：后半段的奥数味有点重，跳过也没关系。
续费了一年，我自己也听懂了鸡兔同笼。`,
    likes: 96,
    comments: 23,
    more: { is_app_review: 1, app_id: 'a1', star: 8, cost: 29900 },
  },
  {
    id: 'q1009',
    by: '10011',
    channel: 11,
    circle: 'c107',
    title: '幼升小要不要提前学拼音？班里一半孩子已经会了',
    text: '明年九月上小学，老师说不用学，可身边的妈妈都报了班。想听听过来人的实话。',
    likes: 44,
    comments: 0,
    more: { type: newThreadType.ASK, is_reward: 1, reward_money: 2000 },
  },
  {
    id: 't1010',
    by: '10022',
    channel: 15,
    circle: 'c117',
    title: '冬天就去博物馆：五个能待满一下午的展',
    text: `下雨、降温、雾霾，都不耽误。按“孩子不喊走”的时间排了个序。
自然博物馆排第一，苏苏在鲸鱼骨架下面躺了二十分钟。
@博物馆恐龙-1
@博物馆看展-4
@儿童画展-6
工作日下午两点以后人最少。记得带水杯，馆里的水不便宜。`,
    likes: 267,
    comments: 34,
  },
  {
    id: 't1011',
    by: '10015',
    channel: 17,
    circle: 'c121',
    title: '双胞胎抢玩具，我不再当裁判了',
    text: `当了五年裁判，输赢都有人哭。上个月起我只说一句：“你们想好了告诉我。”
第一次，他们吵了十一分钟。第二次四分钟。昨天，丁丁把车推给当当，说：“你先，我数到一百。”
他只会数到三十九，但是没关系。`,
    likes: 1208,
    comments: 143,
  },
  {
    id: 'd1012',
    by: '10019',
    channel: 14,
    circle: 'c104',
    title: '画画第九十天：终于敢画人了',
    text: `前面两个月都在画房子和树，问她为什么不画人，她说人会动。
今天画了外婆，坐着的，因为坐着就不动了。
@儿童画外婆-3`,
    likes: 88,
    comments: 12,
    more: {
      type: newThreadType.DIARY,
      diarybook_id: 'd20',
      date: 90,
      app_id: 'a2',
      star: 10,
      cost: 19900,
    },
  },
  {
    id: 't1013',
    by: '10017',
    channel: 12,
    circle: 'c108',
    title: '从北京转学回上海，手续我跑了三趟，你可以只跑一趟',
    text: `先打电话给接收学校，问清楚有没有学位，再去开转出证明。我把顺序弄反了，多跑了两趟。
- 户口本和房产证，原件和复印件都带
- 原学校的成绩册，要盖章
- 疫苗本，很多人会忘
@转学材料-2
北北适应得比我快，第二周就会说“侬好”了。`,
    schools: [5],
    likes: 155,
    comments: 47,
  },
  {
    id: 't1014',
    by: '10020',
    channel: 13,
    title: '当了十五年数学老师，我给自己儿子只买了一本练习册',
    text: `不是哪一本特别好，是一本写完比三本写一半好。
错题不用抄。把题号圈起来，过一周再做一遍，做对了就打个勾。
方方的圈越来越少，他自己看得见，比我夸他有用。`,
    likes: 873,
    comments: 97,
  },
  {
    id: 't1015',
    by: '10014',
    channel: 17,
    title: '全职四年后重新上班，第一周孩子教会我的事',
    text: `第一天出门，小夏抱着我的腿哭。第二天，她给我画了一张“上班证”。
@儿童画上班证-1
第五天下班，她问我：“妈妈，你今天有没有交到新朋友？”
我才发现，我每天都这样问她。`,
    likes: 1640,
    comments: 205,
  },
  {
    id: 't1016',
    by: '10021',
    channel: 18,
    circle: 'c122',
    title: '书包称了一下，四公斤半。我们做了这些减法',
    text: `医生说书包不要超过体重的十分之一，湖湖哥哥二十六公斤，也就是两公斤半。
课本按课表带，水杯换小的，铅笔盒从铁的换成布的，一下子少了一公斤。
剩下的是书包自己太重，换了个不到八百克的。`,
    likes: 132,
    comments: 28,
  },
  {
    id: 's1017',
    by: '10020',
    channel: 11,
    title: '幼升小要不要提前学拼音？',
    text: '一年级前八周都在学拼音，会的孩子反而容易走神。与其学拼音，不如练习听完一句话再动手。',
    likes: 318,
    comments: 26,
    more: { type: newThreadType.answer, ask_id: 'q1009' },
  },
  {
    id: 't1018',
    by: '10018',
    channel: 17,
    title: '外婆带娃，和女儿约好了三条',
    text: `教了一辈子书，轮到自己外孙，一样手忙脚乱。我和女儿写了三条贴在冰箱上：
- 吃多少，豆豆自己说了算
- 当着孩子，不说对方不对
- 每周三晚上，外婆放假
第三条是女儿加的。`,
    likes: 2016,
    comments: 231,
  },
  {
    id: 't1019',
    by: '10007',
    channel: 15,
    title: '一拖五出门旅行，行李怎么收',
    text: `一人一个颜色，袜子都不会错。大的管小的，小的管零食。
@旅行行李-2
春晓负责点人数，每到一个地方喊一次“一二三四五”。今年还没丢过。`,
    likes: 647,
    comments: 74,
  },
  {
    id: 't1020',
    activity: ESSAY_IDS.ended,
    by: '10001',
    channel: 14,
    title: '睡前故事讲到一半我先睡着了，小满接着讲完了',
    text: `醒来听见她在给弟弟讲：“然后小熊就回家了，因为它妈妈困了。”
@晚安故事-7`,
    likes: 934,
    comments: 66,
  },
  {
    id: 'f1021',
    by: '10009',
    channel: 14,
    title: '三到八岁，一个年龄一本：语文老师的私藏书单',
    text: `书不在多，在愿意翻第二遍。下面这几本，是我班上孩子翻烂的。
# 三到四岁
字少、重复、能一起喊出来的最好。
# 五到六岁
可以有一点点害怕，只要最后回得了家。
# 七到八岁
让他自己挑。挑错了，也是在学怎么挑。
@绘本书单-5`,
    likes: 1102,
    comments: 88,
    more: { type: newThreadType.FEED },
  },
  {
    id: 't1022',
    by: '10012',
    channel: 16,
    circle: 'c119',
    title: '孩子不爱吃青菜，换了个切法就好了',
    text: `切丝不吃，切段不吃，切成小圆片，他说像硬币。
现在每顿要吃“十块钱”。`,
    likes: 1377,
    comments: 119,
  },
  {
    id: 't1023',
    by: '10008',
    channel: 15,
    circle: 'c105',
    title: '带八岁孩子第一次爬山看日出，装备和教训都在这里',
    text: `教训写在前面：手电筒要带两个。
凌晨三点出发，乐乐走了一小时就说不行了，吃了块巧克力，又走了两小时。
@爬山日出-2
@周末户外-9
太阳出来那一刻他没说话，下山才说：“爸爸，它每天都这样吗？”`,
    likes: 581,
    comments: 43,
  },
  {
    id: 't1024',
    by: '10013',
    channel: 16,
    title: '发烧要不要捂汗？用两分钟说清楚',
    text: '不要捂。少穿一点，多喝水，看精神。精神好，三十八度五以下可以先观察；三个月以内的宝宝发烧，直接去医院。',
    likes: 2310,
    comments: 187,
    more: { type: newThreadType.VIDEO, cover: 'demo/article/医生讲健康-3.svg', video_id: 'fever' },
  },
  {
    id: 't1025',
    by: '10010',
    channel: 13,
    circle: 'c101',
    title: '慢慢终于会自己整理书桌了，用的是最笨的办法',
    text: `拍一张整理好的照片贴在墙上，收成照片上的样子就算完。
@书桌整理-4
不用催，也不用教，她自己会对着照片找不同。`,
    likes: 765,
    comments: 52,
  },
  {
    id: 't1026',
    by: '10003',
    channel: 11,
    circle: 'c107',
    title: '幼升小面谈，老师问得最多的一句话',
    text: `不是算术，也不是背诗，是“你来的路上看见了什么？”
乔乔当年说：“看见一只狗在等红灯。”老师笑了，聊了五分钟狗。`,
    schools: [1, 3],
    likes: 892,
    comments: 101,
  },
  {
    id: 't1027',
    by: '10016',
    channel: 13,
    title: '应用题读不懂？让孩子把题目演出来',
    text: `“小明有八个苹果，给了小红三个”，我们家是用饼干演的。
演完剩五块，她吃掉两块，又多了一道题。`,
    likes: 419,
    comments: 35,
  },
  {
    id: 't1028',
    by: '10022',
    channel: 15,
    circle: 'c104',
    title: '自己在家办了个小画展，邻居都来了',
    text: `走廊当展厅，晾衣夹当挂钩，门票是一个笑脸。
@儿童画展-2
@家庭画展-5
@小朋友看展-8
苏苏给每幅画写了价格，最贵的五块，被外公买走了。`,
    likes: 1033,
    comments: 78,
  },
  {
    id: 't1029',
    by: '10019',
    channel: 18,
    circle: 'c122',
    title: '水彩笔买了七种，只有这两种能从墙上擦下来',
    text: `我家墙就是试验场。湿纸巾擦三下看得见白墙的，才算可水洗。
@水彩笔对比-1`,
    likes: 276,
    comments: 40,
  },
  {
    id: 't1030',
    by: '10011',
    channel: 17,
    circle: 'c120',
    title: '不焦虑的一天是什么样的，我记下来了',
    text: `没有看班级群，没有问考了几分，晚饭后一起去倒垃圾，绕了两圈才回家。
糖糖说今天是“慢慢的一天”。我想多过几天这样的。`,
    likes: 1588,
    comments: 134,
  },
  {
    id: 't1031',
    by: '10021',
    channel: 17,
    circle: 'c121',
    title: '老大说“你只爱弟弟”，我带他单独吃了一碗面',
    text: `没有解释，也没有说“哥哥要让着弟弟”。就两个人，一碗大的，一碗小的。
他吃完说：“下次还是带湖湖吧，他会喜欢这个汤。”`,
    likes: 2745,
    comments: 262,
  },
  {
    id: 't1032',
    by: '10017',
    channel: 12,
    circle: 'c108',
    title: '小升初材料被退回两次，我总结了一张检查表',
    text: `照片要白底，文件名按学校的格式，成绩册每一页都要。
- 截止前一天系统会很慢，提前三天交
- 打印一份留底，开学还要用
@升学材料-1`,
    schools: [9, 11],
    likes: 204,
    comments: 33,
  },
  {
    id: 't1033',
    by: '10014',
    channel: 18,
    circle: 'c122',
    title: '用了半年的护眼台灯，我更在意的是椅子',
    text: `灯买得再好，椅子不对，头还是会低下去。脚能踩到地，手肘和桌面一样高，再谈灯。
@护眼台灯书桌-2`,
    likes: 347,
    comments: 29,
  },
  {
    id: 't1034',
    by: '10018',
    channel: 14,
    circle: 'c110',
    title: '给外孙读了一年诗，他写了第一首',
    text: `> 月亮跟着我，
> 我跑它也跑，
> 外婆走不动，
> 月亮就等她。
我抄在日历上了。`,
    likes: 3982,
    comments: 417,
  },
  {
    id: 'f1035',
    by: '10003',
    channel: 11,
    title: '松果实验小学开放日定在五月，可以带孩子走进教室',
    text: `今年的开放日分上午和下午两场，每个家庭可以来两位大人。
孩子会被分到小组里上一节课，家长在旁边看，不用准备任何材料。
@校园开放日-1`,
    likes: 63,
    comments: 9,
    schools: [1, 2],
    more: { type: newThreadType.FEED },
  },
  {
    id: 'f1036',
    by: '10017',
    channel: 12,
    title: '望舒中学新图书馆开了，放学后可以待到五点半',
    text: `三层楼，靠窗的位置最抢手。低年级的孩子可以在这里等家长下班。
@校园图书馆-3`,
    likes: 41,
    comments: 6,
    schools: [8, 9],
    more: { type: newThreadType.FEED },
  },
  {
    id: 't1037',
    by: '10016',
    channel: 13,
    title: '孩子写的第一行网页：<b>你好</b>，我看不懂但很骄傲',
    text: `社区编程课第一节，鹿鹿打出来的是这样一行：
<img src=x onerror=alert(1)>
老师说这行是故意写错的，让孩子看看电脑会怎么抱怨。
> 爸爸，电脑也会说“找不到”。`,
    likes: 58,
    comments: 7,
  },
  {
    id: 't1038',
    by: '10009',
    channel: 14,
    title: '三个四岁孩子一起听故事，他们什么时候开始抢着说话？',
    text: '',
    contentHtml: JSON.stringify([
      { type: 't_0', content: '录了一小段，大家猜猜是谁先开口。' },
      { type: 'edu-video', content: 'reading', cover: 'demo/article/阅读绘本-8.svg' },
      { type: 't_0', content: '答案：是平时最安静的那个。她一直在等我停下来。' },
    ]),
    likes: 117,
    comments: 16,
  },
]
