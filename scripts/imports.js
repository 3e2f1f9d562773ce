// Imports point one way: features → components → core → kit, into another feature only through its index.ts, and neither
// modules nor features form a ring. Imports of types and dynamic imports count like any other.
// And what src/ exports has a user besides tests, or a comment that says "Not used yet."
import { readdirSync, readFileSync } from 'node:fs'
import { basename, dirname, join, normalize } from 'node:path'

const layers = ['kit', 'core', 'components', 'features']
const statement = /(?:\bfrom\s+|\bimport\s*\(?\s*|\bvi\.mock\(\s*)['"]([^'"]+)['"]/g

const hosts = ['src/kit/emulator/host.ts', 'src/kit/shipped/host.ts']
/** Registers the parts that templates place without an import, by their tag */
const registration = 'src/components/index.ts'

const files = new Set(['src', 'demo'].flatMap(modulesIn))
const texts = new Map([...files].map((file) => [file, readFileSync(file, 'utf8')]))
const imports = new Map([...files].map((file) => [file, importsOf(file)]))

const faults = [
  ...wrongDirections(),
  ...rings('modules', imports),
  ...rings('features', importsOfFeatures()),
  ...unusedExports(),
]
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
  const targets = [...texts.get(file).matchAll(statement)].flatMap(([, target]) => resolve(file, target))
  return new Set(targets.filter(Boolean))
}

/** The module that an import names; nothing for a package, a style sheet or a picture. */
function resolve(file, target) {
  if (target === '#host') return hosts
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

function unusedExports() {
  const handedOn = /^export [^'=(]* from '/gm
  const comments = /\/\*\*[\s\S]*?\*\//g
  const codes = new Map([...texts].map(([file, text]) => [file, text.replace(handedOn, '').replace(comments, '')]))

  /** Through a module that hands on what it imports, too */
  const importersOf = (file) => {
    const direct = [...files].filter((other) => imports.get(other).has(file))
    return [...direct, ...direct.filter((other) => texts.get(other).match(handedOn)).flatMap(importersOf)]
  }
  const isUsed = (file, name) => {
    const word = new RegExp(`(?<![\\w$'])${name}(?![\\w$'])`, 'g')
    const users = importersOf(file).filter((other) => codes.get(other).match(word))
    if (file.endsWith('.vue') && users.includes(registration)) return isPlaced(name)
    return users.some(isShipped) || (users.length > 0 && codes.get(file).match(word)?.length > 1)
  }
  const isPlaced = (name) => {
    const tag = new RegExp(`<${name.replace(/\B[A-Z]/g, '-$&').toLowerCase()}(?![\\w-])`)
    return [...codes].some(([file, code]) => isShipped(file) && tag.test(code))
  }
  return [...files]
    .filter((file) => file.startsWith('src/') && isShipped(file))
    .flatMap((file) =>
      exportsOf(file)
        .filter((name) => !isUsed(file, name))
        .map((name) => `${file}: nothing uses ${name}. Remove it, or say "Not used yet." in its comment`),
    )
}

/** What isn't marked of its functions and values, or the component. Types cost nothing, and screens stand in pages.ts. */
function exportsOf(file) {
  const text = texts.get(file)
  if (file.endsWith('.vue'))
    return /Not used yet\./.test(text) || /(Screen|App)\.vue/.test(file) ? [] : [basename(file, '.vue')]
  const declaration = /(Not used yet\.[^/]*\*\/\n)?^export (?:async |abstract )*(?:function|class|const|let) (\w+)/gm
  return [...text.matchAll(declaration)].filter(([, mark]) => !mark).map(([, , name]) => name)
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
