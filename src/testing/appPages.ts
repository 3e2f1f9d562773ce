// For tests of code that writes or checks a link, which needs the app's table of pages.
import '@/pages'
