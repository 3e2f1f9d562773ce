// @vitest-environment happy-dom
import { expect, test } from 'vitest'
import { pages } from '@/pages'

// Read as text: importing a feature's lines would run their flows here once more.
const tables = import.meta.glob<string>('./*.test.ts', { query: '?raw', import: 'default', eager: true })

/** A line that is commented out doesn't count. */
const routesIn = (table = '') =>
  [...table.replace(/^\s*\/\/.*/gm, '').matchAll(/'\/([^']+)':/g)].map(([, route]) => route)

test('every built page has its line in the file of its feature', () => {
  const missing = Object.entries(pages).flatMap(([route, { file }]) => {
    const table = `${file?.split('/')[0]}.test.ts`
    return !file || routesIn(tables[`./${table}`]).includes(route) ? [] : [`'/${route}' in tests/pages/${table}`]
  })
  expect(missing).toEqual([])
})
