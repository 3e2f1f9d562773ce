import { runnerImport } from 'vite'

const TABLES = '/tests/pages/*.test.ts'
const NO_TABLE = '!**/complete.test.ts'

/** Each page with its line in the tables of tests/pages, whose flows don't run here. */
export async function readPages() {
  const pages = {}
  globalThis.checkPages = (lines) => Object.assign(pages, lines)
  await runnerImport('all-tables', { configFile: false, logLevel: 'error', plugins: [withoutFlows] })
  return Object.entries(pages)
}

const modules = {
  'all-tables': `import.meta.glob(${JSON.stringify([TABLES, NO_TABLE])}, { eager: true })`,
  '../support/checkPages.ts': 'export const { checkPages } = globalThis',
}

const withoutFlows = {
  name: 'without-flows',
  enforce: 'pre',
  resolveId: (name) => (name in modules ? `\0${name}` : undefined),
  load: (id) => modules[id.slice(1)],
}
