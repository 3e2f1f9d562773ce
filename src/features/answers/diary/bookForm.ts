/*
 * Converts a diary book between the record that the server gives, the form that the author fills
 * in and the fields that are sent. An edit runs through `formOf` and `editBook`, a new book
 * through `emptyForm` and `addBook`, and both share `fieldsOf`.
 */
import type { Area } from '@/core/areas/areaData'
import { errorCode, sendRequest } from '@/core/client/requests'
import type { DiaryBookInfo } from '@/core/content/diaries/records'
import type { CourseGoods } from '@/features/courses'
import type { BookFields } from './commands'

export interface BookForm extends Pick<BookFields, 'title' | 'star' | 'cost' | 'lower_age' | 'upper_age'> {
  app_id: string
  course?: Pick<CourseGoods, 'id' | 'title'>
  area: Partial<Area>
  /** Goes back to the server as it came */
  circle: string
}

export function emptyForm(app_id: string): BookForm {
  return { title: '', app_id, star: 0, cost: 0, lower_age: -1, upper_age: -1, area: {}, circle: '' }
}

export function formOf(book: DiaryBookInfo): BookForm {
  const { title, app_id, star, cost, tag_others, areas, circle_list } = book
  const [province, city] = areas
  // `tag_others` brings the two ages. The form keeps one circle, the first, or '' when the book
  // has none.
  return { title, app_id, star, cost, ...tag_others, area: { province, city }, circle: circle_list[0] ?? '' }
}

/** The city "全部" has the id 0, and is named like any other. */
export function areaText({ province, city }: Partial<Area>) {
  // Without a province the city isn't named either.
  if (!province?.id) return ''
  // Compared with '' and not tested for truth, or the id 0 would drop the city from "广东省-全部".
  return city && city.id !== '' ? `${province.name}-${city.name}` : province.name
}

function fieldsOf({ title, star, cost, lower_age, upper_age, area }: BookForm) {
  // The province '31' without a city is sent as ['31', 0].
  const tag_area = [area.province?.id || 0, area.city?.id || 0]
  return { title, star, cost, lower_age, upper_age, tag_area, thumbnails: [] }
}

export const addBook = (form: BookForm, tag_dist: number) =>
  sendRequest('diaryBookAdd', { ...fieldsOf(form), app_id: form.app_id, class_id: form.course?.id ?? '', tag_dist })

/**
 * The type asks for `class_id` and `tag_dist`, so fixed values fill them; neither is taken from
 * the form.
 */
export const editBook = (form: BookForm, id: string) =>
  sendRequest('diaryBookEdit', { ...fieldsOf(form), id, circle: form.circle, class_id: '', tag_dist: 0 })

/** After these the app's courses may be other ones than the form knows. */
export const COURSE_REFUSALS: Partial<Record<number, string>> = {
  [errorCode.ERR_CLASS_AVAIABLE]: '请选择商品',
  [errorCode.ERR_ITEM_BEEN_REMOVE]: '该商品已下架，请重新选择商品',
  [errorCode.ERR_CLASS_HAVE_DIARY_BOOK]: '该课程下已有日记本',
}
