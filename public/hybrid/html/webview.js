// What a page in the app's web view can ask of the app.
const send = (name, data) => parent.postMessage({ webView: name, data }, '*')

window.webView = {
  /** Hands data to the screen that opened the page. */
  post: (data) => send('post', data),
  /** Closes the page: the user is back on that screen. */
  leave: () => send('leave'),
}
