/*
 * Builds the fixed entries of diary book d50 from a table of titles, texts and media. A row's
 * position decides its id, date, age and counts, so a row put in or moved changes those of the
 * rows behind it. The content is stored as a JSON string of blocks, with the text before the
 * pictures or the film.
 */
import { newThreadType } from '../../../src/core/content/enums.ts'
import { DAY } from '../../frame/clock.ts'

const FIRST_NUMBER = 5001
const SCENES = ['读书', '亲子', '画画', '睡前故事']
const FILM = { type: 'edu-video', content: 'reading', cover: 'demo/article/阅读绘本-8.svg' }

/**
 * The third value is a number of pictures, or 'film' for the shared video; without it the entry is
 * text alone. A title may be empty.
 */
const DAYS: [title: string, text: string, media?: number | 'film'][] = [
  ['从《咏鹅》开始', '动画看了三遍，晚饭时伸着脖子学鹅叫。第一天不求背，喜欢就好。', 1],
  ['《静夜思》和阳台上的月亮', '他问地上的霜能不能吃。关了灯去阳台看月光，回来就会背了。'],
  ['把《春晓》画出来', '一句诗一张画，落花画得比树还大，他说因为昨天晚上风很大。', 3],
  ['', '今天有点咳嗽，没学新的，躺着把前三首听了一遍。'],
  ['《悯农》背给爷爷听', '爷爷讲了小时候割稻子的事。晚上碗里一粒米也没剩。', 'film'],
  ['《登鹳雀楼》', '不坐电梯，爬一层背一句，到家正好背完两遍。', 2],
  ['第一周小结', '五首都还记得。每天十分钟就够了，再多他就开始玩橡皮。', 4],
  ['《江南》里的鱼', '东西南北总是弄反，在客厅贴了四张纸条，他当鱼游了一晚上。', 1],
  ['《画》是一个谜语', '我念，他猜。猜了电视，猜了照片，就是没猜到画。'],
  ['《风》', '带着风车下楼找风，找到了树叶、晾着的床单和我的头发。', 3],
  ['《古朗月行》', '他给月亮起了新名字，叫白馒头。'],
  ['不想学的一天', '说古诗没有恐龙好玩。那就不学，读了两本恐龙书。'],
  ['《池上》', '偷采白莲的小娃被发现了，他笑得不行，说换了他会把浮萍拨回去。', 1],
  ['《小池》', '在公园等了二十分钟，真有一只蜻蜓停在荷叶尖上。'],
  ['《所见》', '骑在爸爸背上当牧童，演到“忽然闭口立”，全家都不许出声。', 1],
  ['《村居》和风筝', '风筝没放起来，诗倒是跑着跑着背熟了。'],
  ['《咏柳》', '他不信春风是剪刀，捡了一把柳叶回来，比比是不是一样齐。', 3],
  ['《赠汪伦》', '好朋友要搬家了。他问，一千尺有没有我们楼这么高。'],
  ['《望庐山瀑布》', '洗澡的时候举着花洒，喊了五遍“飞流直下三千尺”。'],
  ['《绝句》里的颜色', '黄、翠、白、青，自己找出了四种，还找来了四支蜡笔。', 1],
  ['《夜宿山寺》', '睡前说话特别小声，怕吵到天上的人。'],
  ['和外婆玩飞花令', '带“月”字的他说出了两句，外婆让了他一句，算平局。'],
  ['学完了，说说这门课', '动画短，讲得不啰嗦，跟读打分偏松。最大的收获是他看见什么都想配一句诗。', 1],
]

/**
 * Scenes are taken from the front, so a count of 2 on day 6 gives 读书-6.svg and 亲子-6.svg. Four is
 * the ceiling, as there are four scenes.
 */
const picturesOf = (count: number, day: number) =>
  SCENES.slice(0, count).map((scene) => ({ type: 'p_0', content: `demo/article/${scene}-${day}.svg` }))

/** The entries of the demo's long diary book, with every number of pictures. Only the book lists them. */
export const poemDiary = (now: number) =>
  DAYS.map(([title, text, media = 0], place) => {
    // Days count from 1. Day 1 lies 59 days before now and day 23 lies 37 days before; a row
    // beyond the 60th would fall in the future.
    const date = place + 1
    const blocks = [{ type: 't_0', content: text }, ...(media === 'film' ? [FILM] : picturesOf(media, date))]
    return {
      ...{ id: `d${FIRST_NUMBER + place}`, by: '10013', title, text: '', contentHtml: JSON.stringify(blocks) },
      ...{ channel: 0, isOffFeed: true, timestamp: now - (60 - date) * DAY },
      ...{ likes: 3 + ((place * 11) % 38), comments: (place * 5 + 2) % 7 },
      more: { type: newThreadType.DIARY, diarybook_id: 'd50', date, app_id: 'a3' },
    }
  })
