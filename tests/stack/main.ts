// A small app of three screens on the real page stack. The tests move through it with `kit` and read `journal`.
import { createApp } from 'vue'
import App from '@/App.vue'
import { onAppHide, onAppLaunch, onAppShow, startApp } from '@/kit/app'
import * as pages from '@/kit/pages'
import '@/styles/index.css'

declare global {
  var kit: typeof import('@/kit/pages')
  var journal: string[]
}
/**
 * Merged into the registry's own interface, these names are what the compiler lets `push` and the
 * like accept.
 */
declare module '@/kit/pages/registry' {
  interface Routes {
    'home/index': unknown
    'me/index': unknown
    'goods/detail': unknown
    'goods/broken': unknown
  }
}

// What the tests evaluate runs in the browser, where it can't reach their imports, so both hang on
// the global object. The journal has to exist before the first hook writes to it.
globalThis.kit = pages
globalThis.journal = []

pages.definePages({
  pages: {
    'home/index': { title: '首页', titleBar: false, screen: () => import('./List.vue') },
    'me/index': { title: '我的', titleBar: false, screen: () => import('./Me.vue') },
    'goods/detail': { title: '详情', titleBar: true, screen: () => import('./Detail.vue') },
    'goods/broken': { title: '故障', titleBar: true, screen: () => import('./Broken.vue') },
  },
  tabs: [
    { route: 'home/index', text: '首页', icon: 'home', selectedIcon: 'home-on' },
    { route: 'me/index', text: '我的', icon: 'me', selectedIcon: 'me-on' },
  ],
  aliases: { 'goods/old-detail': 'goods/detail' },
  preload: {},
})

// Registered before `startApp`, or the launch would go unheard.
onAppLaunch(() => journal.push('app launch'))
onAppShow(({ path }) => journal.push(`app show ${path}`))
onAppHide(() => journal.push('app hide'))

const app = createApp(App)
// Vue would keep a component's error to itself. `reportError` raises it on the window, where the
// browser reports it as uncaught.
app.config.errorHandler = reportError
app.mount('#app')
startApp()
