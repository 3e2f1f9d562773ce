import { expect, it } from 'vitest'
import { pages } from './pages'

it('names only screens that exist', () => {
  const screens = Object.keys(import.meta.glob('./features/*/screens/**/*.vue'))
  const named = Object.values(pages).map(({ file }) => `./features/${file.replace('/', '/screens/')}.vue`)
  expect(named.filter((path) => !screens.includes(path))).toEqual([])
})
