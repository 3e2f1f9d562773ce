// The whole test run: types, style, import directions, unit tests, the production build and flows in a real browser.
import { spawnSync } from 'node:child_process'
import { provideChromium } from './chromium.js'

const steps = [
  ['Types of the app', 'vue-tsc', '--noEmit'],
  ['Types of the demo back end, tests and scripts', 'vue-tsc', '--noEmit', '-p', 'tsconfig.node.json'],
  ['Style', 'biome', 'ci', '--error-on-warnings'],
  ['Import directions', 'node', 'scripts/imports.js'],
  ['Unit tests', 'vitest', 'run', '--project', 'unit'],
  ['Production build', 'vite', 'build', '--logLevel', 'warn'],
  ['Browser tests', 'vitest', 'run', '--project', 'browser'],
]

provideChromium()
for (const [name, ...command] of steps) {
  console.log(`\n${name}`)
  if (!run(...command)) {
    console.error(`\nFailed: ${name} (${command.join(' ')})`)
    process.exit(1)
  }
}

function run(command, ...options) {
  return spawnSync(command, options, { stdio: 'inherit' }).status === 0
}
