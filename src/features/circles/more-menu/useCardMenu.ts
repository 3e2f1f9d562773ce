import { shallowRef } from 'vue'
import { eFollowArticleType, eOperationType } from '@/core/content/enums'
import { getArticleTypeById } from '@/core/content/threads/articles'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { userInfo } from '@/core/session/userInfo'
import type MoreOperation from './MoreOperation.vue'

type Menu = InstanceType<typeof MoreOperation>['$props']

interface Card {
  id: string
  author_info: { uid: string }
  askId?: string
  diarybook_id?: string
}

/** The menu of the cards in a list, which places `<MoreOperation v-if="menu" v-bind="menu" />`. */
export function useCardMenu() {
  const menu = shallowRef<Menu>()

  /**
   * `remove` takes the card off the list, and with it all others of an author whom the user has just blocked.
   * A visitor gets the login instead of the menu.
   */
  function openMenu(
    card: Card,
    remove: (blockedUid: string | null) => void,
    kind?: Partial<Pick<Menu, 'infoType' | 'recourceType'>>,
  ) {
    if (!checkUserAuthAndJump(USER_AUTH.REGISTED)) return
    menu.value = {
      infoId: card.id,
      infoType: getArticleTypeById(card.id),
      recourceType: eFollowArticleType.defaultType,
      askId: card.askId,
      isSelf: card.author_info.uid === userInfo.getUid,
      isDiaryEntry: Boolean(card.diarybook_id),
      ...kind,
      onClearCurInfo: ({ type }) => remove((type === eOperationType.pullBlack && card.author_info.uid) || null),
      onClose: () => {
        menu.value = undefined
      },
    }
  }

  return { menu, openMenu }
}
