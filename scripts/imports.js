// Imports point one way: features → components → core → kit, into another feature only through its index.ts, and neither
// modules nor features form a ring. Imports of types and dynamic imports count like any other.
import { readdirSync, readFileSync } from 'node:fs'
import { dirname, join, normalize } from 'node:path'

const layers = ['kit', 'core', 'components', 'features']
const statement = /(?:\bfrom\s+|\bimport\s*\(?\s*|\bvi\.mock\(\s*)['"]([^'"]+)['"]/g

const files = new Set(['src', 'demo'].flatMap(modulesIn))
const imports = new Map([...files].map((file) => [file, importsOf(file)]))

const faults = [...wrongDirections(), ...rings('modules', imports), ...rings('features', importsOfFeatures())]
if (faults.length) {
  console.error(faults.join('\n'))
  process.exit(1)
}

function modulesIn(folder) {
  return readdirSync(folder, { recursive: true })
    .map((file) => `${folder}/${file}`)
    .filter((file) => /\.(ts|vue)$/.test(file))
    .sort()
}

function importsOf(file) {
  const targets = [...readFileSync(file, 'utf8').matchAll(statement)].map(([, target]) => resolve(file, target))
  return new Set(targets.filter(Boolean))
}

/** The module that an import names; nothing for a package, a style sheet or a picture. */
function resolve(file, target) {
  if (target === '#host') return 'src/kit/emulator/host.ts'
  if (!/^(@\/|\.)/.test(target)) return undefined
  const path = target.startsWith('@/') ? `src/${target.slice(2)}` : normalize(join(dirname(file), target))
  return [path, `${path}.ts`, join(path, 'index.ts')].find((candidate) => files.has(candidate))
}

function wrongDirections() {
  return [...imports].flatMap(([file, paths]) =>
    [...paths].filter((path) => faultOf(file, path)).map((path) => `${file}: ${path} (${faultOf(file, path)})`),
  )
}

function faultOf(file, path) {
  if (isShipped(file) && !isShipped(path)) return 'shipped code must not import tests, their helpers or the demo'
  if (layerOf(file) < 0) return ''
  if (/^src\/(pages|main|App)\./.test(path)) return 'only the entry knows the pages'
  if (layerOf(path) > layerOf(file)) return `${layers[layerOf(file)]} must not know ${layers[layerOf(path)]}`
  const [own, other] = [featureOf(file), featureOf(path)]
  const isTrespass = own && other && own !== other && path !== `src/features/${other}/index.ts`
  return isTrespass ? `${other} is entered through its index.ts` : ''
}

/** Which features each one imports */
function importsOfFeatures() {
  const features = new Map()
  for (const [file, paths] of imports) {
    const feature = featureOf(file)
    if (!feature) continue
    const others = [...paths].map(featureOf).filter((other) => other && other !== feature)
    features.set(feature, new Set([...(features.get(feature) ?? []), ...others]))
  }
  return features
}

/** Walks all imports depth first: one that leads to a place on the way there closes a ring. */
function rings(kind, imports) {
  const found = []
  const visited = new Set()
  function visit(place, way) {
    if (way.includes(place))
      found.push(`A ring of ${kind}:\n  ${[...way.slice(way.indexOf(place)), place].join('\n  → ')}`)
    if (visited.has(place)) return
    visited.add(place)
    for (const next of imports.get(place)) visit(next, [...way, place])
  }
  for (const place of imports.keys()) visit(place, [])
  return found
}

function isShipped(path) {
  return !/^(demo|src\/testing)\/|\.test\.ts$/.test(path)
}

function layerOf(path) {
  return path.startsWith('src/') ? layers.indexOf(path.split('/')[1]) : -1
}

function featureOf(path) {
  return path.startsWith('src/features/') ? path.split('/')[2] : ''
}
