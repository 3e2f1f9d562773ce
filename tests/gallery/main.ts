// Every shared part with its states: `npx vite`, then /tests/gallery/. Each component in the two rooms is a page of its
// own, /tests/gallery/#/Marks for example; "?skin=dark" before the "#" shows the dark skin.
import { type Component, createApp, h } from 'vue'
import App from '@/App.vue'
import { installComponents } from '@/components'
import { setAppSource } from '@/core/server/config'
import { markUserRestored } from '@/core/session/userInfo'
import { installAppHelpers } from '@/core/start/appHelpers'
import { startApp } from '@/kit/app'
import { setSkin } from '@/kit/browser/skin'
import { definePages } from '@/kit/pages'
import { openExample } from './openExample'
import '@/styles/index.css'

const HOME = 'pages/index/index'
/**
 * The glob gives a loader for each file, not the component, so a part is loaded only when its page
 * is opened.
 */
const files = Object.entries(import.meta.glob<{ default: Component }>('./*/*.vue'))
/**
 * The file name alone becomes the title and the route: ./room/Marks.vue gives Marks. Two files of
 * the same name in different folders would therefore share one route, and the later would win.
 */
const pages = files.map(([file, screen]) => ({ title: file.replace(/^.*\/|\.vue$/g, ''), titleBar: true, screen }))
const contents = () =>
  h(
    'nav',
    { class: 'rows' },
    pages.map(({ title }) => h('a', { class: 'row', onClick: () => openExample(title) }, title)),
  )

// The poster screens keep the app's own routes, so that code which opens them by address works
// here too.
definePages({
  pages: {
    [HOME]: { title: '部件', titleBar: true, screen: async () => ({ default: contents }) },
    ...Object.fromEntries(pages.map((page) => [page.title, page])),
    'mall-sub-pack/extend-goods/extend-poster': {
      title: '推广海报',
      titleBar: true,
      screen: () => import('@/features/sharing/posters/GoodsPosterScreen.vue'),
    },
    'mall-sub-pack/extend-goods/new-poster': {
      title: '生成海报',
      titleBar: false,
      screen: () => import('@/features/sharing/posters/ArticlePosterScreen.vue'),
    },
  },
  tabs: [{ route: HOME, text: '部件', icon: 'grid', selectedIcon: 'grid' }],
  aliases: {},
  preload: {},
})

const app = createApp(App)
installAppHelpers(app)
installComponents(app)
setAppSource(0)
// The user is marked as restored before the mount, as no session is restored here.
markUserRestored()
// Only the query before the # is read; one behind it belongs to the route.
setSkin(new URLSearchParams(location.search).get('skin') ?? 'bright')
app.mount('#app')
startApp()
