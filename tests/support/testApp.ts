import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { build } from 'vite'
import { afterAll } from 'vitest'
import { serveApp } from './browser.ts'

/** Builds and serves the small app in that folder: all shared parts, or three screens on the real page stack. */
export async function serveTestApp(folder: 'gallery' | 'stack') {
  const outDir = await mkdtemp(join(tmpdir(), `${folder}-`))
  afterAll(() => rm(outDir, { recursive: true }))
  await build({
    root: `tests/${folder}`,
    configFile: resolve('vite.config.ts'),
    publicDir: resolve('public'),
    build: { outDir, emptyOutDir: true },
    logLevel: 'error',
  })
  return serveApp(outDir)
}
