/*
 * Drives the small app in a browser and checks what the page stack does to its pages. A test acts
 * by taps, through the browser's history or through `kit`, then compares the journal, the routes
 * on the stack and what the document shows. The journal is written in the browser by the hooks of
 * the app and its components. Reading it empties it too, so a test reads it once before the step
 * it wants to watch, and the next read holds only what that step caused.
 */
import type { Page } from 'playwright-core'
import { describe, expect, it } from 'vitest'
import { serveTestApp } from '../support/testApp.ts'

const { open, origin } = await serveTestApp('stack')

/**
 * Pages below the top one stay in the document but are `inert`. The blank at the end makes this a
 * prefix: with `.count` behind it, it finds a counter inside the page that shows.
 */
const SHOWN = '.page:not([inert]) '

/**
 * `splice(0)` hands over all lines and leaves the array itself in place, empty, for the hooks to
 * go on writing to.
 */
const readJournal = (page: Page) => page.evaluate(() => journal.splice(0))
/**
 * Joins route and id without a sign between them: `goods/detail` with the id 1 reads
 * `goods/detail1`, and a page without an id is its bare route.
 */
const routes = (page: Page) => page.evaluate(() => kit.stack().map(({ route, options }) => route + (options.id ?? '')))
const scrollTop = (page: Page) => page.evaluate(() => kit.scrollTop())
const shows = (page: Page, id: string | number) => page.waitForSelector(`${SHOWN}[data-id="${id}"]`)

/**
 * The check lets a plain string through to the typed `push`. For an address that isn't registered
 * the answer is `false`, and nothing opens.
 */
const pushAddress = (page: Page, url: string) =>
  page.evaluate(async (url) => kit.isRegistered(url) && kit.push(url), url)

/**
 * Each push is awaited before the next, so the last id ends up on top.
 */
async function openDetails(page: Page, ...ids: number[]) {
  for (const id of ids) await page.evaluate((id) => kit.push('/goods/detail', { id }), id)
}

describe('the page stack', () => {
  it('keeps the pages below as they were, also when one route stands on it twice', async () => {
    const page = await open()
    // The count of 1 isn't in the address, so finding it again at the end shows that the home page
    // was kept and not built anew.
    await page.click('.count')
    await page.evaluate(() => kit.scrollTo(500, 0))
    await readJournal(page)

    await page.click('text="第 12 行"')
    await page.fill(`${SHOWN}[aria-label=备注]`, 'first')
    expect(await readJournal(page)).toEqual([
      'home hide',
      'detail 12 load',
      'detail 12 show',
      'note of detail 12 load',
      'note of detail 12 show',
      'detail 12 ready',
      'note of detail 12 ready',
    ])
    await openDetails(page, 13)
    // The second page of the same route has a field of its own, still empty, while 'first' waits
    // in the one below.
    expect(await page.inputValue(`${SHOWN}[aria-label=备注]`)).toBe('')

    await page.goBack()
    await shows(page, 12)
    expect(await page.inputValue(`${SHOWN}[aria-label=备注]`)).toBe('first')
    // Throws away what the browser's back key has caused, so that the next read is about the arrow
    // in the title bar alone.
    await readJournal(page)
    await page.click('[aria-label=返回]')
    await page.waitForSelector(`${SHOWN}.count`)
    // A page that closes gets no `hide`, only `unload`, and that comes before the page below hears
    // `show`.
    expect(await readJournal(page)).toEqual(['detail 12 unload', 'note of detail 12 unload', 'home show'])
    expect(await scrollTop(page)).toBe(500)
    expect(await page.textContent(`${SHOWN}.count`)).toBe('1')
    // Both detail pages have left the document; they aren't just out of sight.
    expect(await page.locator('.detail').count()).toBe(0)
  })

  it('takes a closed page out of reach while it still slides away', async () => {
    const page = await open()
    await openDetails(page, 1, 2)
    // Going back and looking happen in one call in the browser. A round trip to the test in
    // between could give page 2 the time to finish sliding and be gone anyway.
    const withinReach = await page.evaluate(async (shown) => {
      await kit.back()
      return [...document.querySelectorAll(`${shown}[data-id]`)].map((detail) => detail.getAttribute('data-id'))
    }, SHOWN)
    expect(withinReach).toEqual(['1'])
  })

  it('closes the old pages from the top down before a new one opens', async () => {
    const page = await open()
    await openDetails(page, 1, 2)
    await readJournal(page)
    // Keeps lines such as "detail 2 unload" and "home show". It drops `ready`, `hide` and those of
    // the note, since "note of detail 2 load" has more words than the pattern allows.
    const life = async () => (await readJournal(page)).filter((line) => /^\w+( \d+)? (load|unload|show)$/.test(line))

    await page.evaluate(() => kit.replace('/goods/detail', { id: 3 }))
    expect(await life()).toEqual(['detail 2 unload', 'detail 3 load', 'detail 3 show'])
    expect(await routes(page)).toEqual(['home/index', 'goods/detail1', 'goods/detail3'])

    await openDetails(page, 5)
    await readJournal(page)
    // The 2 is the number of pages to replace: 5 and 3 close, the upper one first, and 6 then
    // stands on 1.
    await page.evaluate(() => kit.replace('/goods/detail', { id: 6 }, 2))
    expect(await life()).toEqual(['detail 5 unload', 'detail 3 unload', 'detail 6 load', 'detail 6 show'])
    expect(await routes(page)).toEqual(['home/index', 'goods/detail1', 'goods/detail6'])

    await page.evaluate(() => kit.relaunch('/goods/detail', { id: 4 }))
    expect(await life()).toEqual([
      'detail 6 unload',
      'detail 1 unload',
      'home unload',
      'detail 4 load',
      'detail 4 show',
    ])
    // After the relaunch nothing lies below page 4, so going back opens a new home page, which is
    // why the journal has a `load` for it.
    await page.evaluate(() => kit.back())
    expect(await life()).toEqual(['detail 4 unload', 'home load', 'home show'])
  })

  it('keeps the tabs for good', async () => {
    const page = await open()
    await page.waitForSelector('.count')
    await page.evaluate(() => kit.scrollTo(300, 0))
    await page.click('text=我的')
    await page.fill(`${SHOWN}[aria-label=备注]`, 'kept')
    await openDetails(page, 1, 2)
    await page.evaluate(() => kit.switchTab('/home/index'))
    // Switching to a tab closes the pages that lay over the other one, and the stack holds the tab
    // alone.
    expect(await routes(page)).toEqual(['home/index'])
    expect(await scrollTop(page)).toBe(300)
    await page.click(`${SHOWN}.tabbar >> text=首页`)
    // A tap on the tab that already shows doesn't switch; the page hears of the tap instead.
    expect((await readJournal(page)).at(-1)).toBe('home tap')
    await page.click(`${SHOWN}.tabbar >> text=我的`)
    expect(await page.inputValue(`${SHOWN}[aria-label=备注]`)).toBe('kept')
  })

  it('goes back by several pages, or home when there are too few', async () => {
    const page = await open()
    await page.click('.count')
    await openDetails(page, 1, 2, 3)
    // Of home, 1, 2 and 3 the upper two go, which leaves home and 1.
    await page.evaluate(() => kit.back(2))
    expect(await routes(page)).toEqual(['home/index', 'goods/detail1'])
    // Two pages are asked for but only one lies below. The app then starts home afresh: the count
    // is 0 again, though the tap had made it 1.
    await page.evaluate(() => kit.back(2))
    expect(await routes(page)).toEqual(['home/index'])
    expect(await page.textContent(`${SHOWN}.count`)).toBe('0')
  })

  it('goes back by one page when a second tap comes before it has gone', async () => {
    const page = await open()
    await openDetails(page, 1, 2)
    // The second call comes while the first is still at work, and must not close page 1 as well.
    await page.evaluate(() => Promise.all([kit.back(), kit.back()]))
    expect(await routes(page)).toEqual(['home/index', 'goods/detail1'])
  })

  it('goes back by one page when the number is none', async () => {
    const page = await open()
    await openDetails(page, 1, 2)
    // `NaN` counts as one step.
    await page.evaluate(() => kit.back(Number.NaN))
    expect(await routes(page)).toEqual(['home/index', 'goods/detail1'])
  })

  // The first state names a route that the app doesn't define, the second has no list of pages at
  // all. Neither can be restored, so the address decides.
  it.each([{ pages: [{ id: 1, route: 'goods/gone', options: {} }], depth: 1 }, { position: 3 }])(
    'opens the page of the address when the history holds %j',
    async (state) => {
      const page = await open('/#/goods/detail?id=1')
      await shows(page, 1)
      // Without a third argument `replaceState` leaves the address alone, so only the state is
      // spoiled when the reload reads it.
      await page.evaluate((state) => history.replaceState(state, ''), state)
      await page.reload()
      await shows(page, 1)
    },
  )

  it('survives a reload, with the pages below', async () => {
    const page = await open()
    await openDetails(page, 1, 2)
    await page.reload()
    await shows(page, 2)
    expect(await routes(page)).toEqual(['home/index', 'goods/detail1', 'goods/detail2'])
    await page.goBack()
    await shows(page, 1)
    await page.goBack()
    await page.waitForSelector(`${SHOWN}.count`)
    // Page 1 was closed by going back, so going forward has to open it again from what the history
    // holds.
    await page.goForward()
    await shows(page, 1)
    expect(await routes(page)).toEqual(['home/index', 'goods/detail1'])
  })

  it('gives up a page that the user leaves while it loads', async () => {
    const page = await open()
    // Holds back the script of the detail page until the user has gone back, so it arrives for a
    // page that nobody waits for any more.
    await page.route(/Detail.*js/, async (route) => {
      await page.evaluate(() => history.back())
      await route.continue()
    })
    await page.click('text="第 1 行"')
    // `.page + .page` matches a page that follows another one, so this waits until only one is
    // left.
    await page.waitForFunction(() => !document.querySelector('.page + .page'))
    expect(await routes(page)).toEqual(['home/index'])
    // No line of the detail page is among them: it never came to life, yet home was hidden and
    // shown again.
    expect((await readJournal(page)).slice(-3)).toEqual(['home ready', 'home hide', 'home show'])
  })
})

describe('a page', () => {
  it('that cannot be fetched or fails says so and can be tried again', async () => {
    const page = await open()
    // This test causes errors on purpose, so those who listen for them are sent away first.
    page.removeAllListeners('pageerror')
    await page.route(/Detail.*js/, (route) => route.abort())
    await page.click('text="第 1 行"')
    await page.waitForSelector('text="重试"')
    await page.unroute(/Detail.*js/)
    await page.click('text="重试"')
    await shows(page, 1)
    await page.evaluate(() => kit.push('/goods/broken'))
    await page.click('text="返回"')
    await shows(page, 1)
  })

  it('hears of its end and of being pulled down', async () => {
    const page = await open()
    await page.waitForSelector('.count')
    const rows = () => page.locator('.row').count()
    // Far more than the list is high. The browser stops at its end, and reaching that makes the
    // page add rows.
    await page.evaluate(() => kit.scrollTo(9999, 0))
    await page.waitForSelector('text="第 60 行"')

    await page.evaluate(() => kit.scrollTo(0, 0))
    // Playwright's own touchscreen can only tap. A pull needs separate events for the finger, sent
    // over the browser's debugging protocol.
    const touch = await page.context().newCDPSession(page)
    // Without `y` the list of fingers is empty, as the protocol wants it for `touchEnd`.
    const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', y?: number) =>
      touch.send('Input.dispatchTouchEvent', { type, touchPoints: y ? [{ x: 100, y }] : [] })
    await send('touchStart', 200)
    // Ten moves of 20 px each pull the page down by 200 px, from 200 to 400.
    for (let y = 220; y <= 400; y += 20) await send('touchMove', y)
    // As long as the finger is down nothing is refreshed: all 61 rows are still there.
    expect(await rows()).toBe(61)
    await send('touchEnd')
    await page.waitForSelector('text="第 60 行"', { state: 'detached' })

    await page.evaluate(() => kit.scrollTo(9999, 0))
    await page.waitForSelector('text="第 60 行"')
    await page.evaluate(() => kit.startPullDown())
    // The evaluation waits for what `startPullDown` returns, so the shorter list of 41 rows can be
    // counted right away.
    expect(await rows()).toBe(41)
  })

  it('covers the tab bar with what it opens', async () => {
    const page = await open('/#/me/index')
    await page.click('text=打开')
    // Asks which element is topmost at a point low on the screen, where the tab bar would
    // otherwise be.
    expect(await page.evaluate(() => document.elementFromPoint(50, 800)?.className)).toBe('sheet')
  })

  it('is hidden by the picture gallery', async () => {
    const page = await open('/#/me/index')
    await page.click('text=看图')
    const ground = page.locator('.van-image-preview__overlay')
    // An opaque colour reads `rgb(…)`; one that let the page shine through would read `rgba(…)`.
    expect(await ground.evaluate((layer) => getComputedStyle(layer).backgroundColor)).toBe('rgb(0, 0, 0)')
  })

  it.each([1, 2])('ends above the keyboard, with the field in view, when enlarged %i times', async (scale) => {
    const page = await open('/#/goods/detail')
    await page.waitForSelector(`${SHOWN}pre`)
    await page.evaluate((scale) => {
      // Makes the content higher than the 400 px that the keyboard will leave.
      document.querySelector('pre')!.style.height = '500px'
      // Plays the keyboard: own properties hide the real values of the visual viewport. Its height
      // counts in enlarged pixels, so at scale 2 it is 200, which is again 400 px of the page.
      // That is why the page has to end at 400 both times.
      Object.defineProperty(visualViewport, 'scale', { value: scale })
      Object.defineProperty(visualViewport, 'height', { value: 400 / scale })
      // `preventScroll` keeps the browser from bringing the field into view, so the app has to do
      // it on `resize`.
      document.querySelector('input')!.focus({ preventScroll: true })
      visualViewport!.dispatchEvent(new Event('resize'))
    }, scale)
    const bottoms = await page.evaluate(() =>
      ['.page', 'input'].map((selector) => document.querySelector(selector)!.getBoundingClientRect().bottom),
    )
    expect(bottoms[0]).toBe(400)
    expect(bottoms[1]).toBeLessThanOrEqual(400)
  })

  it('can keep the user when the back key is pressed', async () => {
    const page = await open()
    await openDetails(page, 1, 2)
    // While this box is checked the page refuses to close, for the browser's back key as well as
    // for the arrow.
    await page.check(`${SHOWN}[type=checkbox]`)
    await page.goBack()
    await page.click(`${SHOWN}[aria-label=返回]`)
    expect(await routes(page)).toEqual(['home/index', 'goods/detail1', 'goods/detail2'])
    await page.uncheck(`${SHOWN}[type=checkbox]`)
    await page.goBack()
    await shows(page, 1)
  })
})

describe('the app', () => {
  it('hears of its start before the first page, and leaves and returns with the page', async () => {
    const page = await open('/#/goods/old-detail?id=1')
    await shows(page, 1)
    // The journal tells the address as it was asked for, under its old name, though the page that
    // loads is `goods/detail`.
    expect((await readJournal(page)).slice(0, 4)).toEqual([
      'app launch',
      'app show goods/old-detail',
      'detail 1 load',
      'detail 1 show',
    ])
    const setHidden = (isHidden: boolean) =>
      page.evaluate((value) => {
        // An own property hides the document's real one. It must be `configurable`, or the second
        // call couldn't change its value.
        Object.defineProperty(document, 'hidden', { value, configurable: true })
        document.dispatchEvent(new Event('visibilitychange'))
      }, isHidden)
    await setHidden(true)
    // On leaving, the page is hidden before the app; on return the app shows before the page.
    expect(await readJournal(page)).toEqual(['detail 1 hide', 'note of detail 1 hide', 'app hide'])
    await setHidden(false)
    expect(await readJournal(page)).toEqual(['app show goods/old-detail', 'detail 1 show', 'note of detail 1 show'])
  })
})

describe('the back key', () => {
  it('closes what lies over the first page, then leaves the app', async () => {
    const page = await open('/#/me/index')
    await page.click('text=询问')
    await page.waitForSelector('text="好"')
    await page.goBack()
    await page.waitForSelector('text="好"', { state: 'detached' })
    // The first press has closed only the dialog, and the page under it is still there.
    expect(await routes(page)).toEqual(['me/index'])
    await openDetails(page, 1)
    await page.goBack()
    await page.waitForSelector(`${SHOWN}>> text=询问`)
    await page.goBack()
    // Nothing is left to close, so the history goes back to the blank page from before the app was
    // opened.
    await page.waitForURL('about:blank')
  })
})

describe('an address', () => {
  // Values that careless parsing would spoil: quotes and a "?", a "%" that starts no code, "#", a
  // blank and "+", nothing at all, and text that looks encoded but is meant as it stands.
  const query = { id: '7', data: '{"a":[1,"?"]}', note: '100%#半价 好+1', empty: '', encoded: '%E4%B8%80' }
  // Joined as they are, without encoding.
  const text = Object.entries(query).map(([key, value]) => `${key}=${value}`)
  const shownQuery = async (page: Page) => JSON.parse((await page.textContent(`${SHOWN}pre`))!)

  it('carries the query as it was written, over a reload and into another browser', async () => {
    const page = await open()
    await pushAddress(page, `/goods/detail?${text.join('&')}`)
    expect(await shownQuery(page)).toEqual(query)
    await page.reload()
    expect(await shownQuery(page)).toEqual(query)
    // Cutting off the origin leaves the path and the part behind "#". The new page has no history
    // to restore from, so the address alone must hold everything.
    expect(await shownQuery(await open(page.url().slice(origin.length)))).toEqual(query)
  })

  // Unlike a pushed address, one that is opened gets decoded: `%E4%B8%80%26` becomes "一&". The "%"
  // of `100%` starts no code and stays.
  it.each([
    ['a shared link', '/goods/detail?id=1&title=%E4%B8%80%26', { id: '1', title: '一&' }],
    ['an older name', '/#/goods/old-detail?id=2', { id: '2' }],
    ['a lone "%"', '/#/goods/detail?id=100%', { id: '100%' }],
  ])('opens its page: %s', async (_, path, expected) => {
    const page = await open(path)
    expect(await shownQuery(page)).toEqual(expected)
    await page.reload()
    expect(await shownQuery(page)).toEqual(expected)
    // The route of a shared link has moved from the path to the part behind "#".
    expect(new URL(page.url()).pathname).toBe('/')
  })

  it('typed into the running app opens over the current page; an unknown one leads home', async () => {
    const page = await open('/#/nowhere')
    await page.waitForSelector('.count')
    expect(await readJournal(page)).toContain('app show home/index')
    // Only the part behind "#" changes, so the browser doesn't load the app anew.
    await page.evaluate(() => location.assign('#/goods/detail?id=5'))
    await shows(page, 5)
    // Resolved against the current route `goods/detail`: up to the root, then down to the same
    // route.
    await pushAddress(page, '../goods/./detail?id=6')
    expect(await routes(page)).toEqual(['home/index', 'goods/detail5', 'goods/detail6'])
    // @ts-expect-error: a misspelt route doesn't compile either
    await expect(page.evaluate(() => kit.push('/nowhere'))).rejects.toThrow('There is no page "/nowhere"')
  })
})
