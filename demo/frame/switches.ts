import { Hono, type MiddlewareHandler } from 'hono'
import { codeFor } from '../account/sms.ts'
import { userByPhone } from '../account/users.ts'
import { reportPaid } from '../checkout/payment.ts'
import { forgetEverything, kept } from './store.ts'

const trouble = kept('trouble', () => ({ failures: 0, path: '', delay: 0, down: false }))

/** Lets a request fail, wait or find nobody, as the switches say. */
export const troubled: MiddlewareHandler = async (context, next) => {
  const now = trouble()
  if (now.delay) await new Promise((resolve) => setTimeout(resolve, now.delay))
  if (now.down) return context.text('Down', 503)
  if (now.failures > 0 && context.req.path.includes(now.path)) {
    now.failures--
    return context.text('Failed', 500)
  }
  await next()
}

/** What tests and developers turn on by hand, such as GET /demo/slow?ms=3000. */
export const switches = new Hono()
  .get('/sms', (context) => {
    const code = codeFor(context.req.query('phone') ?? '')
    return code ? context.json({ code }) : context.json({ error: 'No code was sent to this number' }, 404)
  })
  // The next requests whose path holds `path`
  .get('/fail', (context) => {
    const { times = '1', path = '/api/' } = context.req.query()
    return context.json(Object.assign(trouble(), { failures: Number(times), path }))
  })
  .get('/slow', (context) => context.json(Object.assign(trouble(), { delay: Number(context.req.query('ms') ?? 0) })))
  .get('/down', (context) => context.json(Object.assign(trouble(), { down: context.req.query('on') === '1' })))
  .get('/freeze', (context) => {
    const user = userByPhone(context.req.query('phone') ?? '')
    return context.json(user ? Object.assign(user, { state: 'frozen' }) : {})
  })
  .get('/reset', (context) => {
    forgetEverything()
    return context.json({})
  })
  .post('/paid', async (context) => {
    const { orderInfo } = await context.req.json<{ orderInfo: string }>()
    reportPaid(orderInfo)
    return context.json({})
  })
