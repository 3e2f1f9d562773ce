// What no compiler sees in styles: variables that nobody sets, colours that aren't tokens, fields with small text, classes
// without a rule, and rules for `header` that also reach the title bar.
import { readdirSync, readFileSync } from 'node:fs'
import { basename } from 'node:path'
import postcss from 'postcss'
import { parse } from 'vue/compiler-sfc'

const filesWithOwnColours = {
  'src/styles/tokens.css': 'the tokens themselves',
  'src/features/children/growth/curves/KsLineChart.vue': 'curves are told apart by more colours than the tokens have',
  'src/features/schools/document/elements/KsChart.vue': 'so are the slices of a pie',
  'src/features/schools/SchoolTags.vue': 'the tags are light in both skins',
  'src/features/sharing/invitation/CouponBox.vue': 'the texts stand on pictures, which are the same in both skins',
}
const colour = /#[\da-f]{3,8}\b|\b(rgb|hsl)a?\(|(?<![\w-])(black|white|gr[ae]y|red|orange|yellow|green|blue)(?![\w-])/i
const field = /(?<![\w.-])(input|textarea)(:[\w-]+)*$/

const files = readdirSync('src', { recursive: true })
  .filter((path) => /\.(css|vue|ts)$/.test(path) && !path.endsWith('.test.ts'))
  .map((path) => readSource(`src/${path}`))
const allText = files.map(({ text }) => text).join('\n')

const faults = [
  ...unknownVariables(),
  ...files.flatMap(ownColours),
  ...files.flatMap(smallFields),
  ...headerRules(),
  ...classesWithoutRule(),
]
if (faults.length) {
  console.error(faults.join('\n'))
  process.exit(1)
}

function readSource(path) {
  const text = readFileSync(path, 'utf8')
  const { template, styles } = path.endsWith('.vue') ? parse(text).descriptor : { styles: [] }
  const css = path.endsWith('.css') ? text : styles.map(({ content }) => content).join('\n')
  const declarations = []
  const selectors = []
  const style = postcss.parse(css)
  style.walkDecls((declaration) => declarations.push(declaration))
  style.walkRules((rule) => selectors.push(...rule.selectors))
  return { path, text, template: template?.content ?? '', declarations, selectors }
}

function unknownVariables() {
  const known = new Set(allText.match(/--[\w-]+(?=['"]?:)/g))
  return files.flatMap(({ path, text }) =>
    [...text.matchAll(/var\((--[\w-]+)/g)]
      .filter(([, name]) => !known.has(name))
      .map(([, name]) => `${path}: nothing sets ${name}`),
  )
}

/** In a mask a colour only tells how much shows. */
function ownColours({ path, declarations }) {
  if (path in filesWithOwnColours) return []
  return declarations
    .filter(({ prop, value }) => prop !== 'mask' && colour.test(value))
    .map((declaration) => `${path}: ${declaration} (a colour that is no token)`)
}

/** The base styles see to it that a field has --field-least, unless a rule of its own takes that away. */
function smallFields({ path, declarations }) {
  if (path === 'src/styles/parts/elements.css') return []
  return declarations
    .filter(
      ({ prop, parent }) => /^font(-size)?$/.test(prop) && parent.selectors?.some((selector) => field.test(selector)),
    )
    .filter(({ value }) => !/--field-least|--text-(head|price)|[4-9]\drpx/.test(value))
    .map((declaration) => `${path}: ${declaration} (a field may get less than --field-least)`)
}

function headerRules() {
  return files
    .filter(({ template }) => template.includes('<ks-nav-bar'))
    .flatMap(({ path, selectors }) =>
      selectors
        .filter((selector) => /(?<![\w.-])header(:\S+)?$/.test(selector))
        .map((selector) => `${path}: the rule for "${selector}" also reaches the title bar; give your header a class`),
    )
}

/** A class may have its rule in the common styles, in the same file or in one that places it or is placed by it. */
function classesWithoutRule() {
  const classesOf = (selectors) => selectors.flatMap((selector) => selector.match(/(?<=\.)[a-z][\w-]*/gi) ?? [])
  const rules = new Map(files.map(({ path, selectors }) => [path, new Set(classesOf(selectors))]))
  const everywhere = new Set([
    ...files.filter(({ path }) => path.endsWith('.css')).flatMap(({ selectors }) => classesOf(selectors)),
    ...files.flatMap(({ selectors }) => classesOf(selectors.flatMap((selector) => selector.split(':deep(').slice(1)))),
    ...[...allText.matchAll(/'\.([\w-]+)'/g)].map(([, name]) => name), // scripts find an element by it
  ])
  const areRelated = (one, other) =>
    one.text.includes(`/${basename(other.path)}'`) || other.text.includes(`/${basename(one.path)}'`)
  const hasRule = (file, name) =>
    everywhere.has(name) ||
    files.some((other) => rules.get(other.path).has(name) && (other === file || areRelated(file, other)))
  return files.flatMap((file) =>
    classesIn(file.template)
      .filter((name) => !hasRule(file, name))
      .map((name) => `${file.path}: the class "${name}" has no rule`),
  )
}

/** All that stand there as text; what is put together from data isn't looked at. */
function classesIn(template) {
  return [...template.matchAll(/\s(:?)class="([^"]*)"/g)].flatMap(([, isBound, value]) => {
    const names = isBound ? (value.match(/(?<!== )'[a-z][\w -]*'|(?<=[{,]\s+)\w+(?=:| })/gi) ?? []).join(' ') : value
    return names.match(/[\w-]+/g) ?? []
  })
}
