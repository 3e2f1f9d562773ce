import type { Course } from './lessonFile.ts'

/** The first two meet at the age of three, which the catalogue and the study coach count differently. */
export const babyCourses: Course[] = [
  {
    id: 112,
    name: '陪宝宝学说话',
    group: '情绪和沟通',
    ages: [0, 3],
    opening: {
      question: '宝宝指着水杯“嗯嗯”地叫，您会怎么做？',
      answers: [
        ['马上递给他', '不用开口就能拿到，他就少了一次练习。'],
        ['边递边说“喝水”', '做得好。词和东西一起出现，最容易记住。'],
      ],
    },
    lessons: [
      {
        title: '做什么就说什么',
        paragraphs: [
          '穿衣、洗手、下楼，把正在做的事用短句说出来。说完停几秒，等宝宝用声音或者动作回答。',
          '一岁半还不会说一个词，或者两岁还不会把两个词连起来，请带他去儿童保健科看一看。',
        ],
      },
    ],
    test: [
      {
        question: '宝宝把“哥哥”说成“得得”，怎么办？',
        right: '自然地再说一遍“哥哥”',
        wrong: '让他重说，直到说对',
        why: '听得多了自然会改，总被纠正就不爱开口了。',
        point: '多示范，少纠正',
      },
    ],
  },
  {
    id: 122,
    name: '学会交朋友',
    group: '入园入学',
    ages: [3, 6],
    columns: { Image: '/' },
    opening: {
      question: '孩子站在一边看别人玩，不肯过去，您会怎么做？',
      answers: [
        ['推他过去', '还没准备好就被推过去，下次他会躲得更远。'],
        ['陪他先看一会儿', '做得好。看明白了怎么玩，他才敢加入。'],
      ],
    },
    lessons: [
      {
        title: '从一个玩伴开始',
        paragraphs: [
          '请一个小朋友来家里玩一小时。在熟悉的地方，孩子更容易开口。',
          '最心爱的玩具可以先收起来，其余的轮流玩。会说“我玩好了就给你”，就是很大的进步。',
        ],
      },
    ],
    test: [
      {
        question: '别的孩子想要他手里的玩具，该怎么办？',
        right: '让他玩好了再给',
        wrong: '要求他马上让出来',
        why: '知道自己的东西不会被拿走，孩子才愿意分享。',
        point: '不强迫分享',
      },
    ],
  },
  {
    id: 103,
    name: '告别纸尿裤',
    group: '生活习惯',
    ages: [1, 4],
    columns: { Enable: 0 },
    opening: {
      question: '孩子又尿湿了裤子，您会怎么说？',
      answers: [
        ['怎么又不说', '一紧张，他更来不及说。'],
        ['没关系，我们换一条', '做得好。不怕出错，才学得快。'],
      ],
    },
    lessons: [{ title: '等孩子准备好', paragraphs: ['能保持两个小时干爽，会说“要尿尿”，就可以开始试了。'] }],
  },
]
