/*
 * Holds the login logo to the very image file that the splash in index.html names.
 */
import { readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import { signs } from './signs.ts'

it('gives the login screens the logo of the splash', () => {
  // Both paths start from the working directory, which must be the project's root.
  const [, splashLogo] = /<img src="(.+?)"/.exec(readFileSync('index.html', 'utf8'))!
  expect(signs['icon-09']!()).toContain(readFileSync(`public${splashLogo}`, 'base64'))
})
