/*
 * Holds the menu of actions for one chat message and carries the actions out. `open` judges the
 * message once and stores its id with the result; `copy` and `recall` take the message again as an
 * argument and clear the shared `menu` when they are through.
 */
import { ref } from 'vue'
import { submit } from '@/core/client/requests'
import { unixNow } from '@/core/format/time'
import { setClipboardData } from '@/core/phone/nativeBridge'
import { oneAtATime } from '@/core/use/oneAtATime'
import { copiedPartOf } from './links'
import { eMessageKind, type ShopChatMessage, TIME_TO_RECALL } from './records'

const isText = ({ is_picture }: ShopChatMessage) => is_picture !== eMessageKind.picture

export function onCopy(message: ShopChatMessage) {
  if (isText(message)) void setClipboardData({ data: copiedPartOf(message.content) })
}

/** What the staff can do with a message of their own. The menu keeps the entries that it opened with. */
export function useMessageMenu() {
  const menu = ref<{ id: string; canCopy: boolean; canRecall: boolean }>()

  function close() {
    menu.value = undefined
  }

  function open(message: ShopChatMessage) {
    const canCopy = isText(message)
    const canRecall = unixNow() - message.ts <= TIME_TO_RECALL
    // A picture that is too old to recall offers neither action, so no menu opens for it.
    if (canCopy || canRecall) menu.value = { id: message.id, canCopy, canRecall }
  }

  function copy(message: ShopChatMessage) {
    onCopy(message)
    close()
  }

  const recall = oneAtATime(async (message: ShopChatMessage) => {
    // Without a success the message stays unmarked and the menu stays open.
    if (!(await submit('appShopMessageRevert', { chat_id: message.id }, '撤回失败'))) return
    message.is_revert = 1
    close()
  })

  return { menu, open, close, copy, recall }
}
