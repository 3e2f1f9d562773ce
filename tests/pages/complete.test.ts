// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { pages } from '@/pages'

// Read as text: importing a feature's lines would run their flows here once more.
const tables = import.meta.glob<string>('./*.test.ts', { query: '?raw', import: 'default', eager: true })

/** A line that is commented out doesn't count. */
const routesIn = (table = '') =>
  [...table.replace(/^\s*\/\/.*/gm, '').matchAll(/'\/([^']+)':/g)].map(([, route]) => route)

/** A large feature has several files, as orders.test.ts and orders-after-sale.test.ts. */
const routesOf = (feature = '') =>
  Object.entries(tables).flatMap(([name, table]) => (name.startsWith(`./${feature}`) ? routesIn(table) : []))

test('every page has its line in a file of its feature', () => {
  const missing = Object.entries(pages).filter(([route, { file }]) => !routesOf(file.split('/')[0]).includes(route))
  expect(missing.map(([route]) => route)).toEqual([])
})
