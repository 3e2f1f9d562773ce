/*
 * Small builders for the elements of a school's page. Each wraps plain values in the `type` and
 * `content` shape of its kind, so the outlines can be written as nested calls. Items from `words`,
 * `caption` and `picture` aren't elements themselves: they go into `titled` or `list`.
 */
import { ElementKind, type ListItem, type SchoolElement } from '../../../src/features/schools/records.ts'
import type { School } from '../schools.ts'

/** A document without its ids, by the names of its primary tabs, secondary tabs and modules. */
export type Outline = Record<string, Record<string, Record<string, SchoolElement[]>>>

/** The words of the name choose what the picture shows. */
export const photo = (name: string) => `demo/article/${name}.svg`

export const words = (content: string): ListItem => ({ type: 'c_0', content })
/**
 * The same item as `words` makes, with a style added.
 */
export const caption = (content: string): ListItem => ({ ...words(content), style: ['align-center'] })
export const picture = (name: string): ListItem => ({ type: 'p_0', content: photo(name) })

/**
 * Without a header the field is still sent, as an empty string.
 */
export const prose = (value: string, header = ''): SchoolElement => ({
  type: ElementKind.text,
  content: { header, value },
})

export const titled = (title: string, ...value: ListItem[]): SchoolElement => ({
  type: ElementKind.titledList,
  content: { title, value },
})

export const list = (...value: ListItem[]): SchoolElement => ({ type: ElementKind.list, content: { value } })

export const brief = (text: string): SchoolElement => ({ type: ElementKind.brief, content: { brief: text } })

export const location = ({ center, name, addr }: School): SchoolElement => ({
  type: ElementKind.location,
  content: { center, content: `${name}（${addr}）` },
})

/**
 * Sends the numeric `number` as id, the one that the district tools look schools up by, not the
 * string id of the document.
 */
export const housing = (...schools: School[]): SchoolElement => ({
  type: ElementKind.schools,
  content: { schools: schools.map(({ number, name }) => ({ id: number, name })) },
})

/**
 * Takes the ids of districts, which are also the keys of the tables of rules.
 */
export const enrolment = (...districts: number[]): SchoolElement => ({
  type: ElementKind.districts,
  content: { districts },
})

/**
 * The first array is the header and each further argument a row, with its cells in the order of
 * the header.
 */
export const table = (tableLabel: string[], ...tableData: string[][]): SchoolElement => ({
  type: ElementKind.table,
  content: { tableLabel, tableData },
})

/**
 * Slices keep the order of the object's keys: { A: 3, B: 1 } becomes A with 3, then B with 1.
 */
export const pie = (id: string, slices: Record<string, number>): SchoolElement => ({
  type: ElementKind.pie,
  content: { pieData: { id, opinionData: Object.entries(slices).map(([name, value]) => ({ name, value })) } },
})
