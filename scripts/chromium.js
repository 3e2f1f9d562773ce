import { spawnSync } from 'node:child_process'
import { accessSync, constants } from 'node:fs'
import { delimiter, join } from 'node:path'

// The shell comes first: it has no window to draw, and opens a page in a third of the time.
const names = ['chromium-headless-shell', 'chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

/** The full path of the browser for tests: the one named in CHROMIUM, else the first on PATH; '' when there is none. */
export function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const folders = (process.env.PATH ?? '').split(delimiter)
  return names.flatMap((name) => folders.map((folder) => join(folder, name))).find(isExecutable) ?? ''
}

/** The same, after installing it on a Debian that has none. Without a browser the script ends here. */
export function provideChromium() {
  if (!findChromium() && process.getuid?.() === 0) {
    console.log('Installing Chromium and a Chinese font')
    install('update')
    install('install', '-y', '--no-install-recommends', 'chromium-headless-shell', 'fonts-noto-cjk')
  }
  if (findChromium()) return findChromium()
  console.error('Chromium is missing: put it on PATH, or name it in the variable CHROMIUM')
  process.exit(1)
}

const install = (...options) => spawnSync('apt-get', ['-qq', ...options], { stdio: 'inherit' })

function isExecutable(path) {
  try {
    accessSync(path, constants.X_OK)
    return true
  } catch {
    return false
  }
}
