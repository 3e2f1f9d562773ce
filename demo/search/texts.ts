export const search = {
  other_search: '搜索',
  other_synthesis: '综合',
  other_community: '社区',
}
