// An iPhone that has the app opens it in place of this page. One without it can get it or go on in the web build, which
// takes the link on any other device. The build writes `appStore` into settings.js.
const webBuild = `../?open=${encodeURIComponent(location.href)}`

if (/iPhone|iPad/.test(navigator.userAgent)) {
  document.getElementById('store').href = appStore
  document.getElementById('web').href = webBuild
  document.body.hidden = false
} else {
  location.replace(webBuild)
}
