/*
 * Turns a fixed table of articles into records by the main distributor that are marked as off the
 * feed. A row holds just what is particular to it; author, channel, likes and age are added when
 * `proofWorks` runs. Ages count back from the caller's `now`, so they stay the same whenever the
 * demo starts.
 */
import { newThreadType } from '../../../src/core/content/enums.ts'
import { MAIN_DISTRIBUTOR } from '../../distributor/people.ts'
import { DAY } from '../../frame/clock.ts'
import type { Article } from '../../reading/data/articles.ts'

const CHANNEL = 17

/**
 * A row's place sets its age and likes, so inserting one shifts those below: place 0 is 48 days
 * old with 8 likes, place 11 is 64.5 days old with 25. The seeded refused claim refers to t1901
 * and t1902 by id.
 */
const WORKS: [id: string, title: string, text: string, more?: Article['more']][] = [
  ['t1901', '护眼台灯用了半年，说说真实感受', '照度均匀，写作业不再有手影。\n@护眼台灯'],
  ['t1902', '乔乔的书桌收纳，三样东西就够了', '常用的放手边，其余都收起来。\n@书桌\n@收纳\n@文具'],
  [
    't1903',
    '一分钟看完我家的晨读',
    '每天早上十分钟，坚持了两年。',
    { type: newThreadType.VIDEO, cover: 'demo/article/晨读.svg', video_id: 'reading' },
  ],
  ['t1904', '四年级的课外书单，孩子自己选的', '大人觉得好的她不看，她选的反而读了三遍。\n@读书'],
  ['t1905', '错题本到底要不要抄题', '我们试过抄、剪、打印，最后只留下了打印。'],
  ['t1906', '跳绳从一分钟八十到一百六', '绳子的长度比牌子重要得多。\n@跳绳'],
  ['t1907', '给孩子买水杯，我只看三点', '好洗、不漏、孩子自己拧得开。'],
  ['t1908', '周末的科学小实验', '厨房里的东西就能做，收拾也不麻烦。\n@科学实验'],
  ['t1909', '练字一个月的前后对比', '每天只写五个字，反而肯认真写。\n@练字'],
  ['t1910', '书包减重记', '称了一下有四公斤，清理完只剩一半。'],
  ['t1911', '孩子的第一块手表怎么选', '能看时间就好，功能越少越省心。'],
  ['t1912', '睡前半小时，我们这样过', '不谈作业，只聊今天最开心的一件事。\n@睡前故事'],
]

/** What the main distributor wrote while the orders came in that she can claim, the newest first. */
export const proofWorks = (now: number) =>
  WORKS.map(([id, title, text, more], place) => ({
    ...{ id, title, text, more, by: MAIN_DISTRIBUTOR, channel: CHANNEL, isOffFeed: true },
    ...{ likes: 8 + ((place * 7) % 30), comments: 0, timestamp: now - Math.round((48 + 1.5 * place) * DAY) },
  }))
