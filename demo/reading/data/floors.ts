interface FloorSeed {
  by?: string
  /** Written as the text of an article */
  text?: string
  likes?: number
  /** The number of the floor that it answers */
  answers?: number
  deleted?: boolean
}

const MOTHER_LIN = '10001'

/** Replies that are about their thread, by its id and by their number. The other floors hold what fits everywhere. */
export const floorSeeds: Record<string, Record<number, FloorSeed>> = {
  t1001: {
    1: { text: '收藏了，寒假照着试试。请问先吃饱是吃饭还是吃点心？', likes: 12 },
    2: { by: MOTHER_LIN, text: '一小碗面或者一个饭团就够，太饱了坐下就困。', likes: 35, answers: 1 },
    3: {
      by: '10008',
      text: '划掉这条太真实了。我家是做了一张小图卡贴在门口，水杯、红领巾、作业本，对着看一遍再出门。',
      likes: 86,
    },
    4: {
      by: '10009',
      text: `补充一点：请先和孩子约好结束的时间，到点就停，比多坐五分钟更重要。
我们班试过两个月，到点就停的孩子，第二天坐下来更快；一直拖到写完的，第二天连书包都不想打开。`,
      likes: 19,
    },
    5: { by: '10011', text: '到点就停，那没写完的怎么办？带去学校补吗？', answers: 4 },
    7: { deleted: true },
    12: {
      by: '10020',
      text: `我也来交一份作业。这是我们家改了三次才定下来的时间表，供参考。
@写作业-4
四点半到家，先吃东西，谁也不许提作业。
五点坐下，数学应用题和改错，二十分钟。
五点二十下楼，跳绳或者什么也不干。
六点吃饭。
六点四十，语文的抄写和背诵，背给外婆听。
七点二十，自己检查，自己签上名字，再来找我。
七点半以后，书包关上，今天就到这里。
- 应用题放最前面，这条和楼主一样
- 改错单独算一项，不然永远没人做
- 抄写可以听着故事写
最难的不是孩子，是大人忍住不提醒。我忍了两周，第三周他自己看表了。`,
      likes: 28,
    },
    16: { by: '10016', text: '我用 <img src=x onerror=alert(1)> 做了个提醒网页，结果孩子比我先看懂代码。' },
    21: { by: MOTHER_LIN, text: '谢谢大家，每一条我都看了，晚上慢慢回。', likes: 30 },
    40: { by: '10022', text: '从第一楼爬上来的，四十楼打个卡。今天八点四十关的灯！', likes: 24 },
  },
}
