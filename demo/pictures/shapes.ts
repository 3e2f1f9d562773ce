import { createRequire } from 'node:module'

const FONT = 'Noto Sans CJK SC,Noto Sans SC,PingFang SC,Microsoft YaHei,sans-serif'

let ids = 0

/** Closes a picture; the ids of gradients and filters start anew with the next one. */
export function svg(width: number, height: number, ...shapes: string[]) {
  ids = 0
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}" viewBox="0 0 ${width} ${height}">${shapes.join('')}</svg>`
}

export const newId = (letter: string) => `${letter}${++ids}`

// The last argument of the shapes holds further attributes, such as 'opacity=".5"'.

export function rect(x: number, y: number, width: number, height: number, fill: string, radius = 0, more = '') {
  return `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="${radius}" fill="${fill}" ${more}/>`
}

export function disc(x: number, y: number, radius: number, fill: string, more = '') {
  return `<circle cx="${x}" cy="${y}" r="${radius}" fill="${fill}" ${more}/>`
}

export function oval(x: number, y: number, radiusX: number, radiusY: number, fill: string, more = '') {
  return `<ellipse cx="${x}" cy="${y}" rx="${radiusX}" ry="${radiusY}" fill="${fill}" ${more}/>`
}

export function path(course: string, fill: string, more = '') {
  return `<path d="${course}" fill="${fill}" ${more}/>`
}

export function line(course: string, stroke: string, width = 3) {
  return `<path d="${course}" fill="none" stroke="${stroke}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`
}

export function text(words: string, x: number, y: number, size: number, fill: string, more = '') {
  return `<text x="${x}" y="${y}" font-family="${FONT}" font-size="${size}" fill="${fill}" ${more}>${escaped(words)}</text>`
}

/** Words along the curve that has this id. */
export function textAlong(curve: string, words: string, size: number, fill: string) {
  return `<text font-family="${FONT}" font-size="${size}" font-weight="700" fill="${fill}" text-anchor="middle" letter-spacing="3"><textPath href="#${curve}" startOffset="50%">${escaped(words)}</textPath></text>`
}

const escaped = (words: string) => words.replace(/[&<>"]/g, (sign) => `&#${sign.charCodeAt(0)};`)

/** The definition of a gradient, and the fill that uses it. */
export function fade(top: string, bottom: string, across = false) {
  const id = newId('f')
  const stops = `<stop stop-color="${top}"/><stop offset="1" stop-color="${bottom}"/>`
  return [`<linearGradient id="${id}" x2="${across ? 1 : 0}" y2="1">${stops}</linearGradient>`, `url(#${id})`] as const
}

/** The definition of a blur, and the attribute that uses it. */
export function soft(blur: number) {
  const id = newId('b')
  return [
    `<filter id="${id}" x="-50%" y="-50%" width="200%" height="200%"><feGaussianBlur stdDeviation="${blur}"/></filter>`,
    `filter="url(#${id})"`,
  ] as const
}

interface ThingSet {
  icons: Record<string, { body: string }>
}

let things: ThingSet['icons'] | undefined

/** A drawn object of the emoji set, by its name there; x and y are its centre. */
export function thing(name: string, x: number, y: number, size: number, turn = 0, shadow = false) {
  things ??= (createRequire(import.meta.url)('@iconify-json/fluent-emoji-flat/icons.json') as ThingSet).icons
  const id = newId('t')
  const body = things[name]!.body.replace(/(id="|url\(#|href="#)/g, `$1${id}`)
  const place = `transform="translate(${x} ${y}) rotate(${turn}) scale(${(size / 32).toFixed(3)}) translate(-16 -16)"`
  if (!shadow) return `<g ${place}>${body}</g>`
  const drop = '<feDropShadow dx="0" dy="1.1" stdDeviation="1" flood-color="#3a2c20" flood-opacity=".28"/>'
  return `<filter id="${id}s" x="-30%" y="-30%" width="160%" height="170%">${drop}</filter><g ${place}><g filter="url(#${id}s)">${body}</g></g>`
}
