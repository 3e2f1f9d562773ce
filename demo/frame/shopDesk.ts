import { Hono } from 'hono'
import { html } from 'hono/html'
import { runClock, takeDueSteps } from './dueSteps.ts'

// The app has no seller's side, so /demo/shop lets a developer play seller and carrier.

const HEADINGS = { order: 'Orders', case: 'After-sale requests' }
type Kind = keyof typeof HEADINGS
const KINDS: Kind[] = ['order', 'case']

export interface Movable {
  id: string
  /** Whose it is, what it is about and how it stands */
  summary: string
  /** Those that are open to it now, by the word in /demo/KIND?id=…&to=WORD */
  steps: Partial<Record<string, () => void>>
}

const sources = new Map<Kind, () => Movable[]>()

/** Lists records on /demo/shop, and lets /demo/order or /demo/case move them on. */
export const byHand = (kind: Kind, source: () => Movable[]) => void sources.set(kind, source)

function movables(kind: Kind) {
  takeDueSteps()
  return (sources.get(kind)?.() ?? []).filter(({ steps }) => Object.keys(steps).length > 0)
}

/** Answers false when that step isn't open to the record. */
export function moveByHand(kind: Kind, id: string, to: string): boolean {
  const { steps = {} } = movables(kind).find((movable) => movable.id === id) ?? {}
  const step = Object.hasOwn(steps, to) ? steps[to] : undefined
  step?.()
  return Boolean(step)
}

function row(kind: Kind, { id, summary, steps }: Movable) {
  const links = Object.keys(steps).map((to) => html`<a href="/demo/${kind}?id=${id}&to=${to}&back=1">${to}</a> `)
  return html`<tr><th>${id}</th><td>${summary}</td><td>${links}</td></tr>`
}

const table = (kind: Kind) =>
  html`<h2>${HEADINGS[kind]}</h2><table>${movables(kind).map((movable) => row(kind, movable))}</table>`

const page = () => html`<!doctype html>
  <meta name="viewport" content="width=device-width">
  <title>The demo's shop</title>
  <style>body { font: 14px/1.6 system-ui } th, td { padding: 4px 8px; border-top: 1px solid #ddd } a { margin-right: 6px }</style>
  <h1>The demo's shop</h1>
  <p>What a user has set going moves on by itself:
    <a href="/demo/clock?on=0&back=1">stop the clock</a> <a href="/demo/clock?on=1&back=1">let it run</a></p>
  ${KINDS.map(table)}`

export const shopDesk = new Hono()
  .get('/shop', (context) => context.html(page()))
  .get('/clock', (context) => {
    runClock(context.req.query('on') === '1')
    return context.req.query('back') ? context.redirect('/demo/shop') : context.json({})
  })

for (const kind of KINDS) {
  shopDesk.get(`/${kind}`, (context) => {
    const { id = '', to = '', back } = context.req.query()
    if (!moveByHand(kind, id, to)) return context.json({ error: `No ${kind} of this \`id\` can go \`to\` there` }, 409)
    return back ? context.redirect('/demo/shop') : context.json({})
  })
}
