// An iPhone that has the app opens it in place of this page. One without it can get it or go on in the web build, which
// takes the link on any other device. The build writes `appStore` into settings.js.
const webBuild = `../?open=${encodeURIComponent(location.href)}`

// The web build's own buttons name no page. The one with the button is still open, mostly in the tab behind this one.
const isFromPage = !location.search && document.referrer !== ''

function goBackToPage() {
  if (history.length === 1) return close() // the link goes on where a browser refuses that
  history.back()
  return false
}

if (/iPhone|iPad/.test(navigator.userAgent)) {
  document.getElementById('store').href = appStore
  document.getElementById('web').href = webBuild
  if (isFromPage) document.getElementById('web').onclick = goBackToPage
  document.body.hidden = false
} else {
  location.replace(webBuild)
}
