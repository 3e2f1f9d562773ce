// What the framework alone needs to show a first element.
import { createApp, h } from 'vue'

createApp(() => h('p', { class: 'post' }, '好')).mount('#app')
