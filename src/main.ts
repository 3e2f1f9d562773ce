import { createApp } from 'vue'
import App from '@/App.vue'
import { installComponents } from '@/components'
import { installAppHelpers } from '@/core/start/appHelpers'
import { followAppLife } from '@/core/start/launch'
import { startApp } from '@/kit/app'
import '@/features/publishing/uploads/videoService'
import '@/pages'
// index.html links it as well, after this script, or `npm start` would show the splash without styles at first.
import '@/styles/index.css'

const app = createApp(App)
app.config.errorHandler = reportError
installAppHelpers(app)
installComponents(app)
followAppLife()
app.mount('#app')
// Whatever takes a stack trace while this file is still on the stack makes Chrome parse the whole script again.
queueMicrotask(startApp)
