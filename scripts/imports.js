// Dependencies point one way: features → components → core → kit, and into another feature only through its index.ts.
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join, normalize } from 'node:path'

const layers = ['kit', 'core', 'components', 'features']
const statement = /(?:\bfrom\s+|\bimport\s*\(?\s*|\bvi\.mock\(\s*)['"]([^'"]+)['"]/g

const faults = sourceFiles().flatMap((file) =>
  [...readFileSync(file, 'utf8').matchAll(statement)].flatMap(([, target]) => {
    const path = resolve(file, target)
    const fault = path && faultOf(file, path)
    return fault ? [`${file}: ${target} (${fault})`] : []
  }),
)
if (faults.length) {
  console.error(faults.join('\n'))
  process.exit(1)
}

function sourceFiles() {
  return readdirSync('src', { recursive: true })
    .map((file) => `src/${file}`)
    .filter((file) => /\.(ts|vue)$/.test(file) && layerOf(file) >= 0)
}

function resolve(file, target) {
  if (target.startsWith('@/')) return `src/${target.slice(2)}`
  return target.startsWith('.') ? normalize(join(dirname(file), target)) : ''
}

function faultOf(file, path) {
  if (/^src\/(pages|main|App)\b/.test(path)) return 'only the entry knows the pages'
  if (layerOf(path) > layerOf(file)) return `${layers[layerOf(file)]} must not know ${layers[layerOf(path)]}`
  const [own, other] = [featureOf(file), featureOf(path)]
  const inside = path.split('/').slice(3).join('/')
  return own && other && own !== other && inside && inside !== 'index.ts'
    ? `${other} is entered through its index.ts`
    : ''
}

function layerOf(path) {
  return layers.indexOf(path.split('/')[1])
}

function featureOf(path) {
  return layerOf(path) === 3 ? path.split('/')[2] : ''
}
