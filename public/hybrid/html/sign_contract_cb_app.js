// A signing site ends here: the app gets its result, and the user is back on the screen under the web view.
const query = location.search ? `${location.search}&` : '?'

webView.post({ search: `${query}ksfrom=app_contract_open` })
webView.leave()
