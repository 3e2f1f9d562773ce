import type { ClassRow } from '../../src/features/courses/records.ts'

/** Ids count up from `first`, and those of a second level add a digit to their parent's. */
function rows(first: number, tree: Record<string, string[]>): ClassRow[] {
  return Object.entries(tree).map(([name, children], place) => {
    const id = String(first + place)
    return { id, name, list: children.map((name, place) => ({ id: `${id}${place + 1}`, name })) }
  })
}

/** From "101" on */
export const subjects = rows(101, {
  语文: ['识字', '古诗文', '阅读写作'],
  数学: ['思维启蒙', '计算', '图形几何', '应用题', '同步辅导'],
  英语: ['自然拼读', '听说', '分级阅读'],
  科学: ['实验', '百科'],
  美术: [],
  编程: ['图形化编程', '代码入门'],
})

/** From "201" on */
export const kinds = rows(201, {
  录播课: ['动画课', '真人讲解'],
  直播课: ['小班课', '大班课'],
  辅导答疑: ['一对一', '作业答疑'],
  练习工具: ['题库', '闯关游戏', '学习计划'],
})

/** The row with that name, or with a second-level row of that name, and then that one too. */
export function classNamed(list: ClassRow[], name: string) {
  for (const { list: children, ...first } of list) {
    const second = children.find((row) => row.name === name)
    if (second || first.name === name) return { ...first, secondId: second?.id ?? '' }
  }
  throw new Error(`No subject or course kind is named ${name}`)
}
