/** So many ms without a change count as the end of what an answer brings. */
const STILL = 150
/** Some pages never rest, such as one that counts down. */
const LONGEST = 1500

/** From now on no answer comes before it is let through. */
export async function holdAnswers(page) {
  const scripts = new Set()
  page.on('request', (request) => request.resourceType() === 'script' && scripts.add(request))
  for (const end of ['requestfinished', 'requestfailed']) page.on(end, (request) => scripts.delete(request))

  const held = []
  await page.route('**/*', (route) =>
    route.request().resourceType() === 'fetch' ? held.push(route) : route.continue(),
  )

  return {
    /** Ends when all that the last answers brought is drawn. */
    async untilDrawn() {
      do await page.evaluate(untilStill, { still: STILL, longest: LONGEST })
      while (scripts.size)
    },
    /** Lets all answers come that the app waits for now, and tells whether there were any. */
    async letThrough() {
      const together = held.splice(0)
      await Promise.all(together.map(answer))
      return together.length > 0
    },
  }
}

async function answer(route) {
  await route.continue()
  const response = await route.request().response()
  await response?.finished()
}

/** Runs in the page. */
function untilStill({ still, longest }) {
  return new Promise((resolve) => {
    let rest = setTimeout(end, still)
    const changes = new MutationObserver(() => {
      clearTimeout(rest)
      rest = setTimeout(end, still)
    })
    changes.observe(document, { childList: true, subtree: true, characterData: true })
    setTimeout(end, longest)

    function end() {
      changes.disconnect()
      resolve()
    }
  })
}
