// The app names its frame after its skin. In a window of its own a page follows the phone.
const isDark = window.name.startsWith('skin-')
  ? window.name === 'skin-dark'
  : matchMedia('(prefers-color-scheme: dark)').matches

document.documentElement.dataset.skin = isDark ? 'dark' : 'bright'
