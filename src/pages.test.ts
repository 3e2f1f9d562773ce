/*
 * Checks each file named in the page table against the screen files that the glob finds on disk.
 */
import { expect, it } from 'vitest'
import { pages } from './pages'

it('names only screens that exist', () => {
  const screens = Object.keys(import.meta.glob('./features/**/*Screen.vue'))
  const named = Object.values(pages).map(({ file }) => `./features/${file}.vue`)
  expect(named.filter((path) => !screens.includes(path))).toEqual([])
})
