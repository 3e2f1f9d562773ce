import { mkdtemp, rm } from 'node:fs/promises'
import { tmpdir } from 'node:os'
import { join, resolve } from 'node:path'
import { build } from 'vite'
import { afterAll } from 'vitest'
import { usePhones } from './browser.ts'
import { serve } from './phone.ts'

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
  const { origin, close } = await serve(outDir)
  afterAll(close)
  return usePhones(origin)
}
