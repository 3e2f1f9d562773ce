import {
  type Component,
  // biome-ignore lint/style/noRestrictedImports: everything else takes the functions below
  defineAsyncComponent,
  defineComponent,
  h,
  onUnmounted,
  type ShallowRef,
  shallowRef,
  watch,
} from 'vue'
import { fetchCode } from '@/kit/browser/fetchCode'
import { canReload } from '@/kit/browser/reload'
import { ask, hideLoading, showLoading, toast } from '@/kit/overlays'
import { onShow } from '@/kit/pages'
import { loadingAniType } from './enums'
import KsContentLoadingAni from './KsContentLoadingAni.vue'
import LoadFailed from './LoadFailed.vue'
import RetryLine from './RetryLine.vue'

type Load<Part> = () => Promise<{ default: Part }>

/** Asks once more for a part that couldn't be had; nothing while it is on its way. */
type AskAgain = ShallowRef<(() => void) | undefined>

/** The events that a part sends without a value, or may */
type PlainEvent<Part> = Part extends new (
  ...args: never
) => { $props: infer Props }
  ? { [Name in keyof Props]-?: NameOfPlain<Name, NonNullable<Props[Name]>> }[keyof Props]
  : never
type NameOfPlain<Name, Listener> = [Name, Listener] extends [`on${infer Event}`, (...values: infer Values) => unknown]
  ? [] extends Values
    ? Uncapitalize<Event>
    : never
  : never

/** A small part of a page, or a row. It is fetched when a screen first places it. */
export const latePart = <Part extends Component>(load: Load<Part>) =>
  late(load, (askAgain) => inPlace(askAgain, () => null, RetryLine))

/** A part that fills the page or half of it: bones keep its place. */
export const lateSection = <Part extends Component>(load: Load<Part>) =>
  late(load, (askAgain) => inPlace(askAgain, bones, LoadFailed))

/**
 * A sheet or dialog over the page. When it can't be had, it tells the user and sends `closing`, the event by which it
 * closes, so that the next tap opens it anew. Without that event it is one that lies in wait, for which nobody has tapped.
 */
export const lateSheet = <Part extends Component>(load: Load<Part>, closing?: PlainEvent<Part>) =>
  late(load, (askAgain) => overPage(askAgain, closing))

function late<Part extends Component>(load: Load<Part>, standIn: (askAgain: AskAgain) => Component): Part {
  const askAgain: AskAgain = shallowRef()
  return defineAsyncComponent({
    async loader() {
      askAgain.value = undefined
      return (await fetchCode(load)).default
    },
    onError(error, retry) {
      reportError(error)
      askAgain.value = retry
    },
    loadingComponent: standIn(askAgain),
    delay: 0,
  })
}

const bones = () => h(KsContentLoadingAni, { type: loadingAniType.listItem })

const inPlace = (askAgain: AskAgain, Waiting: Component, Failed: Component) =>
  defineComponent(
    (_, { attrs }) => {
      let isAwaited = false
      onShow(() => askAgain.value?.())
      watch(askAgain, (hasFailed) => hasFailed && isAwaited && tellMissing())

      function retry() {
        isAwaited = true
        askAgain.value?.()
      }
      return () =>
        askAgain.value ? h(Failed, { class: attrs.class, onRetry: retry }) : h(Waiting, { class: attrs.class })
    },
    { inheritAttrs: false },
  )

const overPage = (askAgain: AskAgain, closing?: string) =>
  defineComponent(
    (_, { emit }) => {
      if (closing) showThatItLoads()
      onShow(() => askAgain.value?.())
      watch(askAgain, (hasFailed) => {
        if (!hasFailed || !closing) return
        emit(closing)
        void tellMissing()
      })
      return () => null
    },
    { inheritAttrs: false },
  )

const NOTICEABLE_MS = 200

/** For as long as the component is there, so that a tap isn't taken for lost. */
function showThatItLoads() {
  let isShown = false
  const timer = setTimeout(() => {
    isShown = true
    showLoading()
  }, NOTICEABLE_MS)
  onUnmounted(() => {
    clearTimeout(timer)
    if (isShown) hideLoading()
  })
}

/** Where the server answers and the part still doesn't come, only a fresh start brings it. */
async function tellMissing() {
  if (!(await canReload())) toast({ title: '加载失败，请重试' })
  else if (await ask('加载失败，需要重新打开应用', '重新打开')) location.reload()
}
