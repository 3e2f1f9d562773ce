import { CARD, open } from './sites.js'

const WARM_UP = 10

/**
 * By what share the heap grows while so many articles, goods pages and chats are opened and closed, and in as many again.
 * The floor of each is the share that the browser's compiler adds.
 */
export async function measureMemory(browser, app, rounds) {
  const { page, devtools, close } = await open(browser, app)
  async function heapAfter(rounds) {
    await page.evaluate(walk, { card: CARD, rounds })
    return weighHeap(devtools)
  }
  const [before, after, later] = [await heapAfter(WARM_UP), await heapAfter(rounds), await heapAfter(rounds)]
  await close()
  return { first: growth(before, after), further: growth(after, later) }
}

const growth = (from, to) => ({ grown: to.all / from.all - 1, floor: (to.code - from.code) / from.all })

/** All that is alive in the heap, and the part of it that is code: the browser goes on compiling what runs often. */
async function weighHeap(devtools) {
  const chunks = []
  const keep = ({ chunk }) => chunks.push(chunk)
  devtools.on('HeapProfiler.addHeapSnapshotChunk', keep)
  await devtools.send('HeapProfiler.takeHeapSnapshot')
  devtools.off('HeapProfiler.addHeapSnapshotChunk', keep)

  const { snapshot, nodes } = JSON.parse(chunks.join(''))
  const { node_fields: fields, node_types: types } = snapshot.meta
  const [typeAt, sizeAt] = [fields.indexOf('type'), fields.indexOf('self_size')]
  const heap = { all: 0, code: 0 }
  for (let node = 0; node < nodes.length; node += fields.length) {
    const type = types[typeAt][nodes[node + typeAt]]
    // What is native holds the records that the browser keeps for the bench itself, of every request.
    if (type !== 'native') heap.all += nodes[node + sizeAt]
    if (type === 'code') heap.code += nodes[node + sizeAt]
  }
  return heap
}

/** Runs in the page, since the tools that would tap from outside fill the same memory. */
async function walk({ card, rounds }) {
  const pause = () => new Promise((resolve) => setTimeout(resolve, 30))
  const onTop = (selector) => [...document.querySelectorAll(`.page:not([inert]) ${selector}`)]
  async function find(selector, text = '') {
    for (let tries = 0; tries < 1000; tries++) {
      const found = onTop(selector).filter((element) => element.textContent.includes(text))
      if (found.length) return found
      await pause()
    }
    throw new Error(`There is no ${selector} ${text} on ${location.hash}`)
  }
  async function tap(selector, text, place = 0) {
    const found = await find(selector, text)
    found[place % found.length].click()
  }
  async function goBack() {
    const page = document.querySelector('.page:not([inert])')
    history.back()
    while (page.isConnected) await pause()
  }

  for (let round = 0; round < rounds; round++) {
    await tap('.tabbar button', '首页')
    await tap(`${card} .opener`, '', round)
    await find('h1')
    await goBack()
    await tap('.tabbar button', '商城')
    await tap('.category-page article .opener', '', round)
    await tap('.buy-bar button', '客服')
    await find('button', '发送商品')
    await goBack()
    await goBack()
  }
}
