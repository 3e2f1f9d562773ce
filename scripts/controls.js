// What takes a tap has to be a control, or no keyboard and no screen reader gets there: a button, a link, a field. Taps that
// close something from beside it (.self), or that are only watched (.capture), have another way by keyboard. And a button
// that looks chosen says so.
import { readdirSync, readFileSync } from 'node:fs'
import { basename } from 'node:path'
import { parse } from 'vue/compiler-sfc'

const controls = ['button', 'input', 'label', 'select', 'summary', 'textarea']
const filesWithSecondWays = {
  'src/components/replies/ReplyItem.vue': 'a tap on the text of a reply answers it, as the button under it does',
  'src/features/account/viewers/PictureSwiper.vue': 'a tap on the picture leaves it, as the title bar and Escape do',
  'src/features/people/notices/parts/NoticeRow.vue': 'the face leads where the name beside it does',
}

const screens = readdirSync('src', { recursive: true })
  .filter((path) => path.endsWith('.vue'))
  .map((path) => readTemplate(`src/${path}`))
const screenOf = (tag) => screens.find(({ name }) => name === plainName(tag))

const faults = screens.flatMap(({ path, root }) => {
  const find = (isFault, fault) =>
    elementsIn(root)
      .filter(isFault)
      .map(({ tag, loc }) => `${path}:${loc.start.line}: <${tag}> ${fault}`)
  return [
    ...(path in filesWithSecondWays
      ? []
      : find((element) => hearsTaps(element) && !isControl(element), 'takes taps but is no control')),
    ...find(isSilentChoice, 'looks chosen but says so to no screen reader (aria-pressed)'),
  ]
})
if (faults.length) {
  console.error(faults.join('\n'))
  process.exit(1)
}

function readTemplate(path) {
  const text = readFileSync(path, 'utf8')
  const root = parse(text).descriptor.template?.ast
  return { path, name: plainName(basename(path, '.vue')), root, emitsClick: /defineEmits[^)]*\bclick\b/.test(text) }
}

function plainName(tag) {
  return tag.replaceAll('-', '').toLowerCase()
}

function elementsIn(node) {
  const below = (node?.children ?? []).flatMap(elementsIn)
  return node?.tag ? [node, ...below] : below
}

function hearsTaps({ props }) {
  const listener = props.find(({ name, arg }) => name === 'on' && arg?.content === 'click')
  return listener?.exp && !listener.modifiers.some(({ content }) => ['self', 'capture'].includes(content))
}

/** The class "on" marks what is chosen. */
function isSilentChoice({ tag, props }) {
  const binds = (name, pattern) => props.some(({ arg, exp }) => arg?.content === name && pattern.test(exp?.content))
  return tag === 'button' && binds('class', /\bon:/) && !binds('aria-pressed', /./) && !binds('aria-current', /./)
}

/** A listener on a component stands on the root of that, unless it tells of taps itself. */
function isControl(element) {
  const { tag, props } = element
  if (tag === 'a') return props.some(({ name, arg }) => name === 'href' || arg?.content === 'href')
  if (tag === 'component') return props.some(({ exp }) => exp?.content.includes("'button'"))
  const screen = screenOf(tag)
  if (!screen) return controls.includes(tag)
  const [root] = elementsIn(screen.root)
  return screen.emitsClick || isControl(root)
}
