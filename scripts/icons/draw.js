// Draws the icon font and its style sheet from glyphs.js: npm install && npm run draw, in this folder.
import { writeFileSync } from 'node:fs'
import { createRequire } from 'node:module'
import { Readable } from 'node:stream'
import svg2ttf from 'svg2ttf'
import { SVGIcons2SVGFontStream } from 'svgicons2svgfont'
import ttf2woff2 from 'ttf2woff2'
import { glyphs } from './glyphs.js'

const { icons } = createRequire(import.meta.url)('@iconify-json/ph/icons.json')
const styles = new URL('../../src/styles/', import.meta.url)

const drawings = new Map()
for (const [name, [code, drawing]] of Object.entries(glyphs)) {
  if (!icons[drawing]) throw new Error(`no drawing ${drawing} for ${name}`)
  // Several names may share a code as long as they mean the same drawing. With two drawings for
  // one code, the later would silently replace the earlier in the map.
  if ((drawings.get(code) ?? drawing) !== drawing) throw new Error(`two drawings for ${code}`)
  drawings.set(code, drawing)
}

const font = new SVGIcons2SVGFontStream({ fontName: 'ksicons', fontHeight: 1024, normalize: true, log() {} })
const parts = []
font.on('data', (part) => parts.push(part))
/**
 * The listeners stand before the first write, so that no part of the font and no error is missed.
 */
const drawn = new Promise((resolve, reject) => font.on('end', resolve).on('error', reject))
// Sorting by code makes the order of the glyphs independent of the order of names in glyphs.js.
for (const [code, drawing] of [...drawings].sort()) {
  const glyph = Readable.from([
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 256 256">${icons[drawing].body}</svg>`,
  ])
  // The font stream reads the name and character of a glyph from this property. The code is
  // hexadecimal text: 'e601' would become the character U+E601.
  glyph.metadata = { name: code, unicode: [String.fromCodePoint(Number.parseInt(code, 16))] }
  font.write(glyph)
}
font.end()
// Until the stream has ended, parts holds only a piece of the SVG font.
await drawn

// Without a time stamp the same drawings give the same bytes.
writeFileSync(new URL('ksicons.woff2', styles), ttf2woff2(Buffer.from(svg2ttf(parts.join(''), { ts: 0 }).buffer)))
// Each name gets its own class, also where names share a code.
writeFileSync(
  new URL('icons.css', styles),
  `/* Written by scripts/icons/draw.js from Phosphor Icons (MIT). A glyph takes the colour and size of the text around it. */
@font-face {
  font-family: ksicons;
  src: url("./ksicons.woff2?inline") format("woff2");
  font-display: block;
}
.ks-icon {
  display: inline-block;
  flex: none;
  width: 1em;
  height: 1em;
  font: normal 1em / 1 ksicons;
}
.ks-icon::before {
  content: var(--glyph);
}
/* Without a text for screen readers */
@supports (content: "" / "") {
  .ks-icon::before {
    content: var(--glyph) / "";
  }
}
${Object.entries(glyphs)
  .map(([name, [code]]) => `.ks-icon-${name} {\n  --glyph: "\\${code.toLowerCase()}";\n}`)
  .join('\n')}
`,
)
// The first number counts codes, so it is smaller than the second when names share one.
console.log(`${drawings.size} glyphs, ${Object.keys(glyphs).length} names`)
