/** An order of the floors under a thread, or a part of them; the server gets the key and the value. */
export interface FloorFilter {
  id: number
  name: string
  sort_key: 'floor_master' | 'like_count' | 'floor'
  sort_value: 0 | 1
}

/** What the user can choose */
export const floorFilters: FloorFilter[] = [
  { id: 0, name: '只看楼主', sort_key: 'floor_master', sort_value: 1 },
  { id: 1, name: '赞最多', sort_key: 'like_count', sort_value: 1 },
  { id: 2, name: '最晚', sort_key: 'floor', sort_value: 1 },
  { id: 3, name: '最早', sort_key: 'floor', sort_value: 0 },
]

export const noFilter: FloorFilter = { id: -1, name: '筛选', sort_key: 'floor', sort_value: 0 }
