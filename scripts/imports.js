// Imports point one way: features → components → core → kit, into another feature only through its index.ts, and no modules
// form a ring. The folders of core/ and the features each keep to their line in CONTRIBUTING.md. Imports of types and
// dynamic imports count like any other.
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
/** Of each folder in the lines of CONTRIBUTING.md, such as "core/user", how far to the right it stands */
const places = new Map(['core', 'features'].flatMap(placesIn))

const faults = [...wrongDirections(), ...unknownFolders(), ...rings(), ...unusedExports()]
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
  if (isShipped(file) && !isShipped(path))
    return 'shipped code must not import tests, their helpers or the demo. Move what it needs into src/'
  if (layerOf(file) < 0) return ''
  if (/^src\/(pages|main|App)\./.test(path)) return 'only the entry knows the pages. Open one by its route'
  if (layerOf(path) > layerOf(file)) return mustNotKnow(layers[layerOf(file)], layers[layerOf(path)])
  const [own, other] = [folderOf(file), folderOf(path)]
  if (layerOf(path) < layerOf(file) || own === other) return ''
  if (places.get(other) >= places.get(own)) return mustNotKnow(own, other)
  const isTrespass = other.startsWith('features/') && path !== `src/${other}/index.ts`
  return isTrespass ? `${other} is entered through its index.ts. Export it there` : ''
}

function mustNotKnow(own, other) {
  return `${own} must not know ${other}, by the order in CONTRIBUTING.md. Move what it needs to ${own} or before it, or have the caller hand it in`
}

function placesIn(layer) {
  const line = readFileSync('CONTRIBUTING.md', 'utf8').match(new RegExp(`^- \`${layer}/\`: (.*)`, 'm'))?.[1] ?? ''
  return line.split(' → ').flatMap((names, place) => names.split(', ').map((name) => [`${layer}/${name}`, place]))
}

function unknownFolders() {
  const folders = new Set([...files].map(folderOf).filter(Boolean))
  const unplaced = [...folders].filter((folder) => !places.has(folder))
  const gone = [...places.keys()].filter((folder) => !folders.has(folder))
  return [
    ...unplaced.map(
      (folder) => `src/${folder}: give it a place in CONTRIBUTING.md, to the right of all that it imports`,
    ),
    ...gone.map((folder) => `CONTRIBUTING.md: there is no src/${folder}. Correct its name, or take it out`),
  ]
}

/** Walks all imports depth first: one that leads to a place on the way there closes a ring. */
function rings() {
  const found = []
  const visited = new Set()
  function visit(place, way) {
    if (way.includes(place))
      found.push(
        `A ring. Move what both ends need into a module of its own:\n  ${[...way.slice(way.indexOf(place)), place].join('\n  → ')}`,
      )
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

/** The folder of core/ or the feature that a module belongs to, as "core/user" */
function folderOf(path) {
  return path.match(/^src\/((core|features)\/[^/]+)\//)?.[1] ?? ''
}
