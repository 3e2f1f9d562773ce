/*
 * Builds the gallery into a temporary folder of its own and serves that folder like the app,
 * removing it after the tests of the calling file.
 */
import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { build } from 'vite'
import { afterAll } from 'vitest'
import { serveApp } from './browser.ts'

/** Builds and serves the gallery of the app's parts. */
export async function serveGallery() {
  const outDir = await mkdtemp(join(tmpdir(), 'gallery-'))
  afterAll(() => rm(outDir, { recursive: true }))
  // The paths are relative to the working directory, so the tests must be started from the
  // project's root.
  await build({
    root: 'tests/gallery',
    configFile: resolve('vite.config.ts'),
    publicDir: resolve('public'),
    build: { outDir, emptyOutDir: true },
    logLevel: 'error',
  })
  return serveApp(outDir)
}
