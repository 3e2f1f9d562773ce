import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vitest/config'
import { demo } from './demo/frame/in-vite.ts'
import { rpxInStyles, rpxInTemplates } from './scripts/build/rpx.ts'

export default defineConfig({
  plugins: [vue({ template: { compilerOptions: { nodeTransforms: [rpxInTemplates] } } }), demo()],
  resolve: { alias: { '@': fileURLToPath(new URL('./src', import.meta.url)) } },
  css: { postcss: { plugins: [rpxInStyles()] } },
  test: {
    projects: [
      {
        extends: true,
        test: {
          name: 'unit',
          environment: 'happy-dom',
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
          expect: { poll: { timeout: 15_000 } },
        },
      },
    ],
  },
})
