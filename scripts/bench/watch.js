/** The milliseconds that pass until the page shows what it watches for, and the document that it then is */
export async function whenShown(page, act) {
  const [request] = await Promise.all([page.waitForRequest('**/shown?*'), act()])
  return { time: Number(new URL(request.url()).searchParams.get('after')), html: request.postData() }
}

/**
 * Runs in the page. What is looked for counts once it is drawn and no splash covers it. The time since the start, or
 * since the last tap, leaves with a request, since whoever asks the page for it takes part of it.
 */
export function watch(selector) {
  let from = 0
  // The phone of the tests sets the times of its clicks a second apart.
  addEventListener('pointerup', ({ timeStamp }) => (from = timeStamp), { capture: true })

  function tell() {
    const after = performance.now() - from
    const screen = document.documentElement.cloneNode(true)
    for (const hidden of screen.querySelectorAll('.page[inert]')) hidden.remove()
    fetch(`/shown?after=${after}`, { method: 'POST', body: `<!doctype html>${screen.outerHTML}` })
  }

  new MutationObserver((_, observer) => {
    if (document.getElementById('splash') || !document.querySelector(selector)) return
    observer.disconnect()
    requestAnimationFrame(() => scheduler.postTask(tell, { priority: 'user-blocking' }))
  }).observe(document, { childList: true, subtree: true })
}
