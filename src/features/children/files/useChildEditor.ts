/*
 * Turns the child in a page's query into a reactive form, saves or removes it on the server, and
 * picks the page that follows. The record as it was read stays beside the form, so that an
 * unchanged form can leave without a request. The senders at module level tell the user about a
 * failure themselves and answer whether it worked; only after a success does the editor move on
 * and show its toast.
 */
import { reactive } from 'vue'
import { sendOnce, submitOnce } from '@/core/client/once'
import { checkRsp, errorCode, tellRefusal } from '@/core/client/requests'
import { type Day, localMidnight } from '@/core/format/calendar'
import { toDate } from '@/core/format/time'
import { GONE } from '@/core/server/gone'
import { checkUserAuthAndJump, USER_AUTH } from '@/core/session/userAuth'
import { getTextById } from '@/core/tables/dataMgr'
import { keepTyped } from '@/core/use/keepTyped'
import { oneAtATime } from '@/core/use/oneAtATime'
import { findChild, loadChildren } from '@/core/user/children'
import { writeStorage } from '@/kit/io/storage'
import { ask, toast } from '@/kit/overlays'
import { back, isRegistered, type Query, relaunch, replace, stack } from '@/kit/pages'
import { readChild } from './childForm'
import type { ChildForm } from './commands'
import { stageOf } from './stages'

const HOME = '/pages/index/index'

/**
 * A code without an entry here gets the general text in `sendChild`.
 */
const REFUSALS: Partial<Record<number, string>> = {
  [errorCode.ERR_WEIXIN_CONTENT_SECURITY]: '孩子昵称包含屏蔽词',
  [errorCode.ERR_DOUBLE_NAME]: '孩子昵称重复了',
}

/** The nickname may be that of another child, or of this one since a try whose reply was lost. */
async function findSaved({ nickname, birthday, sex }: ChildForm) {
  const namesake = (await loadChildren())?.find((child) => child.nickname === nickname)
  // A matching name alone proves nothing: birthday and sex must agree too. Without a list or a
  // namesake the birthday is undefined, which equals no form's birthday.
  return namesake?.birthday === birthday && namesake.sex === sex ? {} : undefined
}

const sendChild = oneAtATime(
  async (child: ChildForm) => {
    const once = { codes: [errorCode.ERR_DOUBLE_NAME], findOutcome: () => findSaved(child) }
    const reply = await sendOnce('toolsBadyEdit', { ...child }, once)
    if (checkRsp(reply)) return true
    // The order matters: `checkUserAuthAndJump` may open the login, so it runs only for this code.
    // If it does jump, the refusal isn't told; a user who is registered after all gets the text.
    const needsLogin =
      reply.retcode === errorCode.ERR_MSG_USER_AUTH_LEVEL_LOW && !checkUserAuthAndJump(USER_AUTH.REGISTED)
    if (!needsLogin) await tellRefusal(reply.retcode, REFUSALS[reply.retcode] ?? '保存失败，请重试')
    return false
  },
  { title: '保存中' },
)

async function findRemoved(id: string) {
  const children = await loadChildren()
  // A list that couldn't be loaded doesn't show that the child is gone, so it counts as no
  // outcome.
  return children && !findChild(children, id) ? {} : undefined
}

const sendRemoval = oneAtATime((id: string) => {
  const once = { codes: [...GONE, errorCode.ERR_NOT_MY_THING], always: true, findOutcome: () => findRemoved(id) }
  return submitOnce('toolsBadyRemove', { id }, once, '删除失败，请重试')
})

const showList = () => replace('/packageTools/children_files/children_files')
const backOrList = () => (stack().length > 2 ? back() : showList())

/**
 * A child's form and the ways out of it. A user who has just registered adds the first child here, and goes on to the
 * page `next`, or back to where she signed in.
 */
export function useChildEditor({ item, is_new, back_step, firstOpen, next = '', origin }: Query) {
  const { child, isExisting } = readChild(item)
  // A copy, because `isChanged` needs `child` as it was read.
  const form = reactive({ ...child })
  keepTyped('child', form)
  const isNewUser = is_new === '1'
  // A stored stage that differs from the computed one counts as the user's choice, so a new
  // birthday won't overwrite it.
  let isStageChosen = form.stage !== stageOf(toDate(form.birthday))

  // Compares by content, so an edit that the user has undone by hand is no change.
  const isChanged = () => JSON.stringify(form) !== JSON.stringify(child)

  /** Ends the forms of a new user. */
  function goOn() {
    if (next && isRegistered(next)) return relaunch(next)
    // A `back_step` that is absent, zero or no number means one page.
    return firstOpen === '1' ? relaunch(HOME) : back(Number(back_step) || 1)
  }

  function hasNickname() {
    if (!form.nickname.trim()) toast({ title: '孩子昵称必填' })
    return form.nickname.trim() !== ''
  }

  async function save() {
    if (!hasNickname()) return
    if (!isChanged()) return isNewUser ? goOn() : back()
    if (!(await sendChild(form))) return
    // Written before the move, so that the page underneath finds it when it shows again.
    writeStorage('saveChildSuccess', true)
    await (isNewUser ? goOn() : backOrList())
    toast({ title: '保存成功' })
  }

  /** Asks whether a changed form is to be saved first. */
  async function leave() {
    // False, from an unchanged form or a no, leaves without saving. Any other falsy answer keeps
    // the user in the form.
    const wantsToSave = isChanged() && (await ask(await getTextById('forum_post_save_ask')))
    if (wantsToSave === false) return back()
    if (!wantsToSave || !hasNickname() || !(await sendChild(form))) return
    // Two pages are enough to go back here, while `backOrList` wants three; any `origin` leads to
    // the list.
    await (stack().length > 1 && !origin ? back() : showList())
    toast({ title: '保存成功' })
  }

  async function remove() {
    // A new child has the id '', so there is nothing to remove or to ask about.
    if (!form.id) return back()
    if (!(await ask('确定删除孩子档案吗？身高体重记录也会一起删除')) || !(await sendRemoval(form.id))) return
    await backOrList()
    toast({ title: '删除成功' })
  }

  /** The stage follows the birthday until the user has chosen one. */
  function setBirthday(day: Day) {
    form.birthday = localMidnight(day)
    if (!isStageChosen) form.stage = stageOf(toDate(form.birthday))
  }

  // Even picking the computed stage again fixes it against later birthdays.
  function setStage(stage: string) {
    form.stage = stage
    isStageChosen = true
  }

  return { form, isExisting, isNewUser, isChanged, setBirthday, setStage, save, leave, remove, skip: goOn }
}
