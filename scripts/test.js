// `npm test`: types, style, imports, unit tests and the flows in a real browser.
// `npm test -- mall`: the same checks, but only the tests of that feature.
// It builds into a folder of its own, so several can run at once.
import { spawn } from 'node:child_process'
import { once } from 'node:events'
import { existsSync, mkdtempSync, rmSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { provideChromium } from './chromium.js'
import { goOnFrom } from './typeMemory.js'

const features = process.argv.slice(2)
const unknown = features.find((name) => !existsSync(`src/features/${name}`))
if (unknown) fail(`There is no feature "${unknown}" in src/features`)

provideChromium()
const outDir = mkdtempSync(join(tmpdir(), 'velmora-'))
process.env.DIST = outDir
process.on('exit', () => rmSync(outDir, { recursive: true }))

await sideBySide(
  ['Types of the app', 'vue-tsc', '--noEmit', ...goOnFrom('app')],
  [
    'Types of the demo back end, tests and scripts',
    'vue-tsc',
    '--noEmit',
    '-p',
    'tsconfig.node.json',
    ...goOnFrom('node'),
  ],
  ['Style', 'biome', 'ci', '--error-on-warnings'],
  ['Classes and colours', 'node', 'scripts/styles.js'],
  ['Controls', 'node', 'scripts/controls.js'],
  ['Imports and exports', 'node', 'scripts/imports.js'],
  ['Build', 'vite', 'build', '--outDir', outDir, '--emptyOutDir', '--logLevel', 'warn'],
  ...(features.length ? [] : [['Unit tests', 'vitest', 'run', '--project', 'unit']]),
)
if (features.length) await alone(['Tests', 'vitest', 'run', 'tests/pages/complete.', ...features.flatMap(testsOf)])
else await alone(['Flows', 'vitest', 'run', '--project', 'browser'])

/** Its unit tests, those of its demo, its flows, pages and troubles. Of the pages, NAME.test.ts and NAME-….test.ts count. */
function testsOf(name) {
  return [
    `src/features/${name}/`,
    `demo/${name}/`,
    `tests/flows/${name}/`,
    `tests/pages/${name}.`,
    `tests/pages/${name}-`,
    `tests/troubles/${name}.`,
  ]
}

/** Each step's output is held back until it ends, so that they don't mix. */
async function sideBySide(...steps) {
  const results = steps.map(async ([name, command, ...options]) => {
    const child = spawn(command, options)
    const output = []
    for (const stream of [child.stdout, child.stderr]) stream.on('data', (chunk) => output.push(chunk))
    const [status] = await once(child, 'close')
    process.stdout.write(`${status === 0 ? '✓' : '✗'} ${name}\n${Buffer.concat(output)}`)
    return status === 0 ? [] : [name]
  })
  const failed = (await Promise.all(results)).flat()
  if (failed.length) fail(`Failed: ${failed.join('; ')}`)
}

async function alone([name, command, ...options]) {
  console.log(`\n${name}`)
  const [status] = await once(spawn(command, options, { stdio: 'inherit' }), 'close')
  if (status !== 0) fail(`Failed: ${name}`)
}

function fail(message) {
  console.error(`\n${message}`)
  process.exit(1)
}
