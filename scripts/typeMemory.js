import { createHash } from 'node:crypto'
import { copyFileSync, existsSync, mkdirSync, readFileSync, renameSync } from 'node:fs'

const FOLDER = 'node_modules/.cache/types'

/** TypeScript sees for itself which code has changed, but neither another vue-tsc nor other options of Vue. */
function setting() {
  const hash = createHash('md5')
  for (const file of ['package-lock.json', 'tsconfig.json', 'tsconfig.node.json']) hash.update(readFileSync(file))
  return hash.digest('hex')
}

/**
 * The options by which a type check goes on from what its last run has found out. Runs may stand side by side, so each
 * writes a file of its own, which takes the place of the common one as a whole.
 */
export function goOnFrom(name) {
  mkdirSync(FOLDER, { recursive: true })
  const common = `${FOLDER}/${name}-${setting()}`
  const own = `${common}-${process.pid}`
  if (existsSync(common)) copyFileSync(common, own)
  process.on('exit', () => existsSync(own) && renameSync(own, common))
  return ['--incremental', '--tsBuildInfoFile', own]
}
