import {
  type Component,
  type CSSProperties,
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
import { showThatItLoads, tellMissing } from '@/kit/overlays/lateCode'
import { onShow } from '@/kit/pages'
import { loadingAniType } from './enums'
import KsContentLoadingAni from './KsContentLoadingAni.vue'
import LoadFailed from './LoadFailed.vue'
import RetryLine from './RetryLine.vue'

type Load<Part> = () => Promise<{ default: Part }>

/** Asks once more for a part that couldn't be had; nothing while it is on its way. */
type AskAgain = ShallowRef<(() => void) | undefined>

type EmitOf<Part> = Part extends new (...args: never) => { $emit: infer Emit } ? Emit : never

/** Refuses a part whose opener couldn't take it away, with that message. Events of its root don't count: it may close by others too. */
type Closing<Part> =
  EmitOf<Part> extends (event: 'close') => void
    ? string extends Parameters<EmitOf<Part>>[0]
      ? 'the sheet has to send "close"'
      : unknown
    : 'the sheet has to send "close", without a value'

/**
 * A small part of a page, or a row. It is fetched when a screen first places it; `room` is the style of an empty box until
 * then.
 */
export const latePart = <Part extends Component>(load: Load<Part>, room?: CSSProperties) =>
  late(load, (askAgain) => inPlace(askAgain, () => room && h('div', { style: room }), RetryLine))

/** A part that fills the page or half of it: bones keep its place. */
export const lateSection = <Part extends Component>(load: Load<Part>) =>
  late(load, (askAgain) => inPlace(askAgain, bones, LoadFailed))

/** A sheet or dialog over the page. When it can't be had, it tells the user and closes, so that the next tap opens it anew. */
export const lateSheet = <Part extends Component>(load: Load<Part> & Closing<Part>) =>
  late(load, (askAgain) => overPage(askAgain, true))

/** A dialog that lies in wait and opens by itself. Nobody has tapped for it, so nobody hears when it can't be had. */
export const lateReminder = <Part extends Component>(load: Load<Part>) =>
  late(load, (askAgain) => overPage(askAgain, false))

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

const overPage = (askAgain: AskAgain, isAwaited: boolean) =>
  defineComponent(
    (_, { emit }) => {
      if (isAwaited) onUnmounted(showThatItLoads())
      onShow(() => askAgain.value?.())
      watch(askAgain, (hasFailed) => {
        if (!hasFailed || !isAwaited) return
        emit('close')
        void tellMissing()
      })
      return () => null
    },
    { inheritAttrs: false, emits: ['close'] },
  )
