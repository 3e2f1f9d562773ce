interface School {
  /** The number of its tag on threads */
  tag: number
  id: string
  name: string
  label: string
  otherNames?: string[]
  /** Schools with the same number are branches of one school. */
  branch?: number
}

/** All invented. */
export const schools: School[] = [
  { tag: 1, id: 'p1001', name: '松果实验小学', label: '松果小学', otherNames: ['松果实小'], branch: 1 },
  { tag: 2, id: 'p1002', name: '松果实验小学北校区', label: '松果北校', otherNames: ['松果北小'], branch: 1 },
  { tag: 3, id: 'p1003', name: '青禾里小学', label: '青禾里', otherNames: ['青禾小学'] },
  { tag: 4, id: 'p1004', name: '栖云路第一小学', label: '栖云一小', otherNames: ['栖云一小'] },
  { tag: 5, id: 'p1005', name: '谷雨小学', label: '谷雨小学' },
  { tag: 6, id: 'p1006', name: '蓝岸双语小学', label: '蓝岸双语', otherNames: ['蓝岸小学'] },
  { tag: 7, id: 'p1007', name: '银杏巷小学', label: '银杏巷' },
  { tag: 8, id: 'p1008', name: '望舒小学', label: '望舒小学', branch: 2 },
  { tag: 9, id: 'm2001', name: '望舒中学', label: '望舒中学', branch: 2 },
  { tag: 10, id: 'm2002', name: '松果实验中学', label: '松果中学', otherNames: ['松果实中'], branch: 1 },
  { tag: 11, id: 'm2003', name: '澄湖中学', label: '澄湖中学', otherNames: ['澄湖初中'] },
  { tag: 12, id: 'm2004', name: '南风外国语学校', label: '南风外校', otherNames: ['南风外国语', '南外语'] },
  { tag: 13, id: 'm2005', name: '白桦林学校', label: '白桦林' },
  { tag: 14, id: 'h3001', name: '澄湖高级中学', label: '澄湖高中' },
  { tag: 15, id: 'h3002', name: '远山国际高中', label: '远山国际', otherNames: ['远山高中'] },
]
