/*
 * Puts commands into the queue and checks in which order they reach a fake server, which token
 * signs them and how their promises end. A reply that is held back or takes 100 ms lets a line
 * form behind it, and the order in which that line empties is what most tests compare. The line
 * outlives a single test, so a test has to let it run empty before it ends.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { userInfo } from '@/core/session/userInfo'
import { definePages } from '@/kit/pages'
import { Page } from '@/kit/pages/page'
import { topPage } from '@/kit/pages/stack'
import { fakeServer, offline, pending, rawReply, refusal } from '@/testing/fakeServer'
import { actAs } from '@/testing/user'
import { askFor } from './line'
import { NoAnswer, NotSent } from './noAnswer'
import { onInvalidToken, sendRequestPromise } from './requestQueue'

type RawReply = ReturnType<typeof rawReply>

/** Every command is the same one here, told apart by its id. Those that `replies` doesn't name succeed. */
function serve(replies: Record<string, () => RawReply | Promise<RawReply>> = {}) {
  // An id without an entry gets an empty body at once. Both results are functions, so that a test
  // can look again after more has arrived.
  const { arrived, sent } = fakeServer({ setMyAreaTag: ({ id }) => replies[id]?.() ?? {} })
  return { ids: () => sent('setMyAreaTag').map(({ id }) => id), tokens: () => arrived.map(({ token }) => token) }
}

const send = (id: string) => sendRequestPromise('setMyAreaTag', { type: 1, id })
/**
 * Runs what is due now without moving the clock, so a command can leave while a reply that takes
 * 100 ms stays on its way.
 */
const settle = () => vi.advanceTimersByTimeAsync(0)

// Without a page in front, whatever can't wait counts as wanted now, so plain commands go in the
// order they were asked for.
beforeEach(() => {
  vi.useFakeTimers()
  topPage.value = undefined
  actAs()
})

// A refusal is an answer like any other and doesn't stop the line. "reaction" is asked for only
// after the first answer, so it stands behind the two that were waiting already.
it('sends one command after the other and answers in that order', async () => {
  const first = pending<RawReply>()
  const { ids } = serve({ first: first.answer })
  const answered: string[] = []
  const commands = ['first', 'second', 'third'].map(async (id) => {
    await send(id)
    answered.push(id)
    if (id === 'first') await send('reaction')
  })
  await settle()
  expect(ids()).toEqual(['first'])
  first.resolve(refusal(5))
  await Promise.all(commands)
  expect(ids()).toEqual(['first', 'second', 'third', 'reaction'])
  expect(answered).toEqual(['first', 'second', 'third'])
})

// "wrong-2" comes with a refusal and is ignored: the second command still carries "token-2". Only
// the third has the token of the success before it.
it('signs the next command with the token that a success hands out', async () => {
  const { tokens } = serve({
    refused: () => rawReply({ retcode: 5, token: 'wrong-2' }),
    renewed: () => rawReply({ retcode: 0, body: {}, token: 'newer-2' }),
  })
  await Promise.all(['refused', 'renewed', 'next'].map(send))
  expect(tokens()).toEqual(['token-2', 'token-2', 'newer-2'])
})

// The refused command doesn't wait for the new user, but the others do. Between logout and onLogin
// there is no user to sign for, so nothing may leave until the handler has ended.
it.each([3, 11003])('after code %i answers at once, and sends the rest when a new user is there', async (retcode) => {
  const visitor = pending<void>()
  const { ids, tokens } = serve({ refused: () => refusal(retcode) })
  onInvalidToken(async () => {
    userInfo.commit('logout')
    await visitor.answer()
    userInfo.commit('onLogin', { uid: 'v', token: 'visitor-0' })
  })
  const [refused, ...rest] = ['refused', 'second', 'third'].map(send)
  expect((await refused!).reply.retcode).toBe(retcode)
  await settle()
  expect(ids()).toEqual(['refused'])
  visitor.resolve()
  await Promise.all(rest)
  expect(ids()).toEqual(['refused', 'second', 'third'])
  expect(tokens()).toEqual(['token-2', 'visitor-0', 'visitor-0'])
})

// "early" leaves while there is no user, hence the token "empty". Its reply arrives after the
// login and says nothing about the new user: code 3 must not renew her, and "foreign-2" must not
// replace her token.
it.each([{ retcode: 3 }, { retcode: 0, body: {}, token: 'foreign-2' }])(
  'leaves a user alone who came after the command was sent (%j)',
  async (reply) => {
    const renewUser = vi.fn()
    onInvalidToken(renewUser)
    userInfo.commit('restoreLocal', {})
    const early = pending<RawReply>()
    const { tokens } = serve({ early: early.answer })
    const response = send('early')
    await settle()
    userInfo.commit('onLogin', { uid: 'a', token: 'token-2' })
    early.resolve(rawReply(reply))
    await response
    expect(tokens()).toEqual(['empty'])
    expect(userInfo.getToken).toBe('token-2')
    expect(renewUser).not.toHaveBeenCalled()
  },
)

it('goes on after a command that found no network', async () => {
  const { ids } = serve({ offline })
  const [lost, next] = ['offline', 'next'].map(send)
  await expect(lost).rejects.toBeInstanceOf(NoAnswer)
  await next
  expect(ids()).toEqual(['offline', 'next'])
})

// The failure rejects the promise of this one command before anything is sent. If it got out into
// the line, "next" would never have its turn.
it('sends nothing for data that has no signature, and goes on', async () => {
  const { ids } = serve()
  // @ts-expect-error The contract forbids null, but a field of a server's record may hold it all the same.
  const broken = send(null)
  const next = send('next')
  await expect(broken).rejects.toThrow('null')
  await next
  expect(ids()).toEqual(['next'])
})

/** A page whose code is on its way until it is closed */
function newPage() {
  const settings = { title: '', titleBar: false, screen: async () => ({ default: {} }) }
  definePages({ pages: { next: settings }, tabs: [], aliases: {}, preload: {} })
  return new Page({ route: 'next', options: {} })
}

/**
 * The page is made ready before it comes to the front. Otherwise the line would go on waiting for
 * it to have something to show before it serves covered pages.
 */
function showPage() {
  const page = newPage()
  page.ready()
  topPage.value = page
  return page
}

const slowly = () => new Promise<RawReply>((resolve) => setTimeout(resolve, 100, rawReply({ retcode: 0, body: {} })))
const serveSlowly = (...ids: string[]) => serve(Object.fromEntries(ids.map((id) => [id, slowly])))
const sendLater = (id: string) => sendRequestPromise('setMyAreaTag', { type: 1, id }, { canWait: true })
const change = (id: string, canWait = false) =>
  sendRequestPromise('setMyAreaTag', { type: 1, id }, { canWait, isChange: true })

describe('what the page in front asks for', () => {
  it('goes before what covered pages still want, also when it follows from an answer, and after what the user does', async () => {
    const { ids } = serveSlowly('covered', 'front')
    showPage()
    for (const id of ['covered', 'covered 2', 'covered 3']) void send(id)
    await settle()
    showPage()
    void change('like')
    // Once "front" is answered, only commands of the covered page are left. The line gives the
    // page in front 1 ms to react before it takes one of them, and "then" arrives within it.
    void send('front').then(() => send('then'))
    await vi.advanceTimersByTimeAsync(1000)
    expect(ids()).toEqual(['covered', 'like', 'front', 'then', 'covered 2', 'covered 3'])
  })

  // What counts is the page in front when a turn is given, not when the command was asked for. So
  // "covered 2" passes the commands of the page that the user has left.
  it('is what a page wanted before it was covered, as soon as the user comes back to it', async () => {
    const { ids } = serveSlowly('covered', 'front')
    const covered = showPage()
    for (const id of ['covered', 'covered 2']) void send(id)
    await settle()
    showPage()
    for (const id of ['front', 'front 2']) void send(id)
    topPage.value = covered
    await vi.advanceTimersByTimeAsync(1000)
    expect(ids()).toEqual(['covered', 'covered 2', 'front', 'front 2'])
  })

  it('can be for a page that lies under another one, which then comes later, or for all of them', async () => {
    const { ids } = serveSlowly('front')
    const covered = showPage()
    showPage()
    void send('front')
    await settle()
    // A page is told by its `opened`, the value that the line compares with the page in front.
    // "shared" stands for all pages, so it keeps its place before "new front", while "covered" has
    // to let both pass.
    void askFor(covered.opened, () => send('covered'))
    void askFor(null, () => send('shared'))
    showPage()
    void send('new front')
    await vi.advanceTimersByTimeAsync(1000)
    expect(ids()).toEqual(['front', 'shared', 'new front', 'covered'])
  })
})

// "like" is picked since it can't wait, but "report" is an earlier change and so goes before it.
// "late read" is no change and stays behind until the rest is done.
it('changes keep their order, those that can wait included, and a read waits for those that can’t', async () => {
  const { ids } = serveSlowly('first')
  void send('first')
  void change('report', true)
  void sendLater('late read')
  void change('like')
  void send('read')
  await vi.advanceTimersByTimeAsync(1000)
  expect(ids()).toEqual(['first', 'report', 'like', 'read', 'late read'])
})

// "comment" pulls "shared link" forward, as both are changes that keep their order. The report
// "read" can be overtaken, so it stays until there is a quiet moment.
it('a change takes along the reports before it, but for those that it can overtake', async () => {
  const { ids } = serveSlowly('first')
  const report = { canWait: true, isChange: true, canBeOvertaken: true }
  void send('first')
  void sendRequestPromise('setMyAreaTag', { type: 1, id: 'read' }, report)
  void change('shared link', true)
  void change('comment')
  await vi.advanceTimersByTimeAsync(1000)
  expect(ids()).toEqual(['first', 'shared link', 'comment', 'read'])
})

it('leaves out what nobody needs any more when its turn comes', async () => {
  const { ids } = serveSlowly('first')
  void send('first')
  const outdated = sendRequestPromise('setMyAreaTag', { type: 1, id: 'outdated' }, { isNeeded: () => false })
  void send('last')
  // The expectation comes first, so that the rejection is already handled when the clock moves and
  // brings it.
  await Promise.all([expect(outdated).rejects.toBeInstanceOf(NotSent), vi.advanceTimersByTimeAsync(1000)])
  expect(ids()).toEqual(['first', 'last'])
})

describe('what can wait', () => {
  it('leaves in its own order when a page has got all that it asks for, and never holds it up by more than one', async () => {
    const { ids } = serveSlowly('page', 'more', 'report', 'second report', 'tap')
    void sendLater('report')
    void sendLater('second report')
    void send('page').then(() => setTimeout(send, 50, 'more')) // once its code is there
    // Stops as soon as the first report is out, so that the tap falls into the 100 ms of its
    // reply. The tap then waits for this one report only and passes the second.
    while (ids().length < 3) await vi.advanceTimersByTimeAsync(10)
    void send('tap')
    await vi.advanceTimersByTimeAsync(2000)
    expect(ids()).toEqual(['page', 'more', 'report', 'tap', 'second report'])
  })

  it('leaves after what the next page asks for, though the code of that page is on its way', async () => {
    const { ids } = serveSlowly('first page', 'next page', 'report')
    await Promise.all([send('first page'), vi.advanceTimersByTimeAsync(100)])
    void sendLater('report')
    await settle()
    const page = newPage()
    topPage.value = page
    // A quiet moment lasts at most 1000 ms, so 3000 would be enough for the report to slip out if
    // the line didn't count from when the page has opened. It waits up to 8000 ms for that.
    await vi.advanceTimersByTimeAsync(3000)
    void send('next page')
    page.close()
    await vi.advanceTimersByTimeAsync(1000)
    expect(ids()).toEqual(['first page', 'next page', 'report'])
  })

  // A turn comes once more than 8000 ms have passed, counted for the second report from the turn
  // of the first. With polls of 100 ms they leave after about 8.1 and 16.2 s, hence none at 7 s,
  // one at 9 s and both at 17 s.
  it('leaves one by one, some seconds apart, while the pages never rest', async () => {
    const { ids } = serveSlowly('poll')
    void (async () => {
      for (let i = 0; i < 200; i++) await send('poll')
    })()
    for (const id of ['report', 'second report']) void sendLater(id)
    const left = () => ids().filter((id) => id !== 'poll')
    await vi.advanceTimersByTimeAsync(7000)
    expect(left()).toEqual([])
    await vi.advanceTimersByTimeAsync(2000)
    expect(left()).toEqual(['report'])
    await vi.advanceTimersByTimeAsync(8000)
    expect(left()).toEqual(['report', 'second report'])
    // The 200 polls take 20 s. This brings the clock to 22 s, so none of them is left in the line.
    await vi.advanceTimersByTimeAsync(5000)
  })
})
