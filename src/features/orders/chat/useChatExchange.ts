import { computed, reactive, ref } from 'vue'
import { uploadPictures } from '@/components/pictures/uploadPictures'
import { checkRsp, errorCode, requestBody, requestReply, sendRequest } from '@/core/client/requests'
import { NotSent } from '@/core/server/noAnswer'
import { USER_AUTH } from '@/core/session/userAuth'
import { userInfo } from '@/core/session/userInfo'
import { askBeforeLeaving } from '@/core/use/askBeforeLeaving'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { usePoll } from '@/core/use/timers/usePoll'
import { tryToLoad } from '@/core/use/tryToLoad'
import { useRecord } from '@/core/use/useRecord'
import { chooseImages } from '@/kit/phone/media'
import { tellShopRefusal } from '../refusals'
import { useStaffRight } from '../service-centre/staffRight'
import { type ChatHistory, eMessageKind, type ShopChatMessage } from './records'

const POLL_PERIOD = 1000

export interface ChatSide {
  /** The user speaks for the shop. */
  admin: boolean
  /** The buyer; "" for the user herself */
  curUid: string
}

export type ChatExchange = ReturnType<typeof useChatExchange>

/** A conversation with the shop: its newest page, the older ones, what arrives, and what the user sends. */
export function useChatExchange({ admin, curUid }: ChatSide) {
  const staffBodyOf = useStaffRight()
  const text = ref('')
  /** The text of which nobody knows whether it has arrived, and the newest message when it was sent */
  const sent = ref<{ content: string; after: string } | null>(null)
  keepTyped('message', reactive({ text, sent }))
  askBeforeLeaving(() => text.value !== '')
  /** Somebody else has written since the user last saw the end. */
  const isNews = ref(false)
  const olderLoad = ref<'more' | 'loading' | 'failed'>('more')

  async function history(anchor: string, ts = ''): Promise<ChatHistory | undefined> {
    const data = { anchor, ts, uid: curUid }
    if (admin) return staffBodyOf(await requestReply('appShopMessageHistory', data))
    return requestBody('shopMessageHistory', data)
  }

  /** The messages stand oldest first. Each load of the newest page makes a new value, without the older pages. */
  const conversation = useRecord(
    async () => {
      const page = await history('')
      if (!page) return
      const messages = page.message_list.toReversed()
      findSent(messages)
      return { messages, anchor: page.anchor }
    },
    { needs: USER_AUTH.REGISTED },
  )

  const older = computed(() => (conversation.value?.anchor === '0' ? 'ended' : olderLoad.value))

  /** `beforeDrawing` runs just before the older messages are put in front. */
  async function loadOlder(beforeDrawing?: () => void) {
    const shown = conversation.value
    if (!shown || older.value === 'ended' || older.value === 'loading') return
    olderLoad.value = 'loading'
    const page = await tryToLoad(() => history(shown.anchor))
    olderLoad.value = page ? 'more' : 'failed'
    if (!page || shown !== conversation.value) return
    beforeDrawing?.()
    shown.messages.unshift(...page.message_list.toReversed())
    shown.anchor = page.anchor
  }

  usePoll(POLL_PERIOD, async () => {
    const shown = conversation.value
    if (!shown) return 'again'
    const page = await history('', String(shown.messages.at(-1)?.ts ?? ''))
    if (!page) return
    if (shown !== conversation.value) return 'again'

    const known = new Set(shown.messages.map(({ id }) => id))
    const arrived = page.message_list.filter(({ id }) => !known.has(id)).reverse()
    shown.messages.push(...arrived)
    findSent(shown.messages)
    if (arrived.some(({ uid }) => uid !== userInfo.getUid)) isNews.value = true
    if (!admin) for (const message of shown.messages) if (page.revert_list.includes(message.id)) message.is_revert = 1
    return 'again'
  })

  /** Answers the server's code, and has told the user about a refusal. */
  async function send(content: string, is_picture: number) {
    const reply = await sendRequest(admin ? 'appShopSendMessage' : 'shopSendMessage', {
      content,
      is_picture,
      uid: curUid,
    })
    if (checkRsp(reply)) void conversation.refresh()
    else await tellShopRefusal(reply.retcode)
    return reply.retcode
  }

  /** The user may have typed on meanwhile. */
  function takeOut(content: string) {
    if (text.value.startsWith(content)) text.value = text.value.slice(content.length)
  }

  /** The reply to a text may be lost although it has arrived. */
  function findSent(messages: ShopChatMessage[]) {
    if (!sent.value) return
    const { content, after } = sent.value
    const later = messages.slice(messages.findIndex(({ id }) => id === after) + 1)
    if (!later.some((message) => message.uid === userInfo.getUid && message.content === content)) return
    takeOut(content)
    sent.value = null
  }

  /** Answers whether it is known now what has become of the last text. */
  async function lookForSent() {
    const shown = conversation.value
    await conversation.refresh()
    return shown !== conversation.value
  }

  const sendText = oneAtATime(
    async () => {
      if (sent.value && !(await lookForSent())) return
      const content = text.value
      if (!content.trim()) return
      sent.value = { content, after: conversation.value?.messages.at(-1)?.id ?? '' }
      const code = await send(content, eMessageKind.text).catch((error) => {
        if (error instanceof NotSent) sent.value = null
        throw error
      })
      if (code === errorCode.OK || code === errorCode.ERR_WEIXIN_CONTENT_SECURITY) takeOut(content)
      sent.value = null
    },
    { isQuiet: true },
  )

  const sendCard = oneAtATime(send, { isQuiet: true })

  const sendFile = oneAtATime(async (file: string) => {
    const [path] = await uploadPictures([file], false)
    if (path) await send(path, eMessageKind.picture)
  })

  async function sendPicture(source: 'album' | 'camera') {
    const [file] = await chooseImages({ count: 1, source })
    if (file) await sendFile(file)
  }

  return { conversation, older, loadOlder, isNews, text, sendText, sendCard, sendPicture }
}
