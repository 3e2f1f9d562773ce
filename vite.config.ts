import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vitest/config'
import { demo } from './demo/frame/in-vite.ts'
import { demoSettings } from './demo/settings.ts'
import { codeSplitting, compileAhead } from './scripts/build/chunks.ts'
import { rpxInStyles, rpxInTemplates } from './scripts/build/rpx.ts'
import { asImportMetaEnv, connectEarly, settingsOfPages, shippedSettings } from './scripts/build/settings.ts'

const here = (path: string) => fileURLToPath(new URL(path, import.meta.url))

/** The oldest browsers that run the app. The build adapts syntax to them, but adds no function that they lack. */
const OLDEST_BROWSERS = ['chrome111', 'safari16.4', 'ios16.4', 'firefox121']

/** `npm run build` ships the app for a real server. In every other mode it has the emulator and the demo back end. */
const editionOf = (mode: string) =>
  mode === 'shipped'
    ? { host: 'shipped', outDir: 'release', settings: shippedSettings(here('.')), backEnd: [] }
    : { host: 'emulator', outDir: 'dist', settings: demoSettings, backEnd: [demo()] }

export default defineConfig(({ mode }) => {
  const { host, outDir, settings, backEnd } = editionOf(mode)
  return {
    plugins: [
      vue({ features: { optionsAPI: false }, template: { compilerOptions: { nodeTransforms: [rpxInTemplates] } } }),
      settingsOfPages(settings),
      connectEarly(settings),
      compileAhead(),
      backEnd,
    ],
    envDir: false,
    define: asImportMetaEnv(settings),
    resolve: { alias: { '@': here('src'), '#host': here(`src/kit/${host}/host.ts`) } },
    css: { postcss: { plugins: [rpxInStyles()] } },
    build: {
      outDir,
      target: OLDEST_BROWSERS,
      modulePreload: { polyfill: false }, // in Safari 16, which needs one, the loader of the screens uses `preload`
      rolldownOptions: { output: { codeSplitting } },
    },
    test: {
      projects: [
        {
          extends: true,
          test: {
            name: 'unit',
            environment: 'happy-dom',
            pool: 'vmThreads',
            setupFiles: 'src/testing/setup.ts',
            include: ['{src,demo,scripts}/**/*.test.ts'],
            testTimeout: 20_000, // the first import of a module counts
          },
        },
        {
          extends: true,
          test: {
            name: 'browser',
            environment: 'node',
            include: ['tests/**/*.test.ts'],
            isolate: false, // the files of a worker share a browser and a demo back end
            testTimeout: 60_000,
            hookTimeout: 60_000,
            expect: { poll: { timeout: 15_000 } },
          },
        },
      ],
    },
  }
})
