import { Hono, type MiddlewareHandler } from 'hono'
import { command } from '../../src/core/server/command.ts'
import { reports } from '../account/settings.ts'
import { codeFor } from '../account/sms.ts'
import { userByPhone } from '../account/users.ts'
import { handOutCoupons } from '../cart/coupons.ts'
import { reportPaid } from '../checkout/payment.ts'
import { tellOfBan } from '../distributor/centre/notices.ts'
import { setCampaign } from '../distributor/invitations.ts'
import { setBanned } from '../distributor/members.ts'
import { decideClaim } from '../promotion/claims/claims.ts'
import { changePurse, purseOf } from '../wallet/purse.ts'
import { answeredCommands, doChores } from './commands.ts'
import { shopDesk } from './shopDesk.ts'
import { forgetEverything } from './store.ts'

const noTrouble = () => ({
  down: false,
  slow: { ms: 0, path: '' },
  failing: { times: 0, path: '' },
  flaky: { every: 0, count: 0 },
  isInReview: false,
  /** By the path of the command */
  refused: new Map<string, { times: number; code: number }>(),
})

// Not in the store, so that a restart ends all trouble.
let trouble = noTrouble()

/** An app store is reviewing the app, which then hides what the store forbids. */
export const isInReview = () => trouble.isInReview

/** Lets a request wait, find nobody, fail or be refused, as the switches say. */
export const troubled: MiddlewareHandler = async (context, next) => {
  const { path } = context.req
  const before = trouble
  const { slow, flaky } = before
  if (slow.ms && path.includes(slow.path)) await new Promise((resolve) => setTimeout(resolve, slow.ms))
  if (trouble !== before) return context.text('The demo began anew meanwhile', 503)
  if (trouble.down) return context.text('Down', 503)
  if (path.includes(trouble.failing.path) && trouble.failing.times-- > 0) return context.text('Failed', 500)
  if (flaky.every && path.startsWith('/api/') && ++flaky.count % flaky.every === 0) return context.text('Failed', 500)
  const refusal = trouble.refused.get(path)
  if (refusal && refusal.times-- > 0) return context.json({ retcode: refusal.code, body: {} })
  await next()
}

/** A page of another site could otherwise read SMS codes or reset the demo, even with a mere `<img>`. */
const ownOriginOnly: MiddlewareHandler = async (context, next) => {
  const { origin } = new URL(context.req.url)
  const site = context.req.header('Sec-Fetch-Site') ?? 'none'
  const sender = context.req.header('Origin') ?? context.req.header('Referer') ?? origin
  const isOwn = ['none', 'same-origin'].includes(site) && `${sender}/`.startsWith(`${origin}/`)
  return isOwn ? next() : context.json({ error: 'The switches take no request from another origin' }, 403)
}

/** What tests and developers turn on by hand, such as GET /demo/slow?ms=3000. */
export const switches = new Hono()
  .use(ownOriginOnly)
  .use((_, next) => {
    doChores()
    return next()
  })
  .route('/', shopDesk)
  .get('/sms', (context) => {
    const code = codeFor(context.req.query('phone') ?? '')
    return code ? context.json({ code }) : context.json({ error: 'No code was sent to this number' }, 404)
  })
  .get('/reports', (context) => context.json(reports()))
  // The next `times` requests whose path holds `path` answer status 500.
  .get('/fail', (context) => {
    const { times = '1', path = '/api/' } = context.req.query()
    trouble.failing = { times: Number(times), path }
    return context.json({})
  })
  .get('/flaky', (context) => {
    trouble.flaky = { every: Number(context.req.query('every') ?? 0), count: 0 }
    return context.json({})
  })
  .get('/review', (context) => {
    trouble.isInReview = context.req.query('on') === '1'
    return context.json({})
  })
  // /refuse?command=rename&code=11003: that command is refused with that code, the next `times` times.
  .get('/refuse', (context) => {
    const { command: name = '', code, times = '1' } = context.req.query()
    const isSound = answeredCommands().some((known) => known === name) && Number(code) > 0
    if (!isSound) return context.json({ error: 'Name a `command` that the demo answers, and a `code`' }, 400)
    trouble.refused.set(`/api/${command(name)}`, { times: Number(times), code: Number(code) })
    return context.json({})
  })
  // Every request whose path holds `path` waits so many `ms`.
  .get('/slow', (context) => {
    const { ms = '0', path = '' } = context.req.query()
    trouble.slow = { ms: Number(ms), path }
    return context.json({})
  })
  .get('/down', (context) => {
    trouble.down = context.req.query('on') === '1'
    return context.json({})
  })
  .get('/campaign', (context) => {
    const isKnown = setCampaign(context.req.query('state') ?? '')
    return isKnown ? context.json({}) : context.json({ error: 'The `state` is open, ended or closed' }, 400)
  })
  .get('/freeze', (context) => {
    const user = userByPhone(context.req.query('phone') ?? '')
    if (user) user.state = 'frozen'
    return context.json({})
  })
  .get('/ban', (context) => {
    const { uid } = userByPhone(context.req.query('phone') ?? '') ?? {}
    if (!uid) return context.json({ error: 'Nobody has this `phone`' }, 404)
    setBanned(uid, context.req.query('on') === '1')
    tellOfBan(uid)
    return context.json({})
  })
  // /purse?phone=13800000001&gold=2550&balance=2000&coupons=A,B: coins, fen and fresh coupons; what is left out stays.
  .get('/purse', (context) => {
    const { phone = '', coupons, ...amounts } = context.req.query()
    const { uid } = userByPhone(phone) ?? {}
    if (!uid) return context.json({ error: 'Nobody has this `phone`' }, 404)
    for (const kind of ['gold', 'balance'] as const) {
      if (amounts[kind]) changePurse(uid, kind, Number(amounts[kind]) - purseOf(uid)[kind], '系统调整')
    }
    if (coupons !== undefined) handOutCoupons(uid, coupons.split(','))
    return context.json({})
  })
  // /claim?id=3&to=passed|refused: ends the review of a distributor's claim.
  .get('/claim', (context) => {
    const { id = '', to = '' } = context.req.query()
    return decideClaim(id, to)
      ? context.json({})
      : context.json({ error: 'No claim of this `id` can go `to` there' }, 409)
  })
  .get('/reset', (context) => {
    trouble = noTrouble()
    forgetEverything()
    return context.json({})
  })
  .post('/paid', async (context) => {
    const { orderInfo } = await context.req.json<{ orderInfo: string }>()
    return reportPaid(orderInfo) ? context.json({}) : context.json({ error: 'Nothing is due for this payment' }, 409)
  })
