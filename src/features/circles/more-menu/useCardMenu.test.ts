/*
 * Checks what a list is told to remove when its card menu reports a dislike or a block.
 */
import { expect, it, vi } from 'vitest'
import { eOperationType } from '@/core/content/enums'
import { actAs } from '@/testing/user'
import { useCardMenu } from './useCardMenu'

it.each([
  ['dislike', null],
  ['pullBlack', 'rude'],
] as const)('takes off the list after %s what is by the author %s besides the card', (operation, blockedUid) => {
  actAs()
  const remove = vi.fn()
  const { menu, openMenu } = useCardMenu()
  openMenu({ id: 't1', author_info: { uid: 'rude' } }, remove)
  menu.value?.onClearCurInfo?.({ type: eOperationType[operation] })
  // One call with one argument: null removes just the card, a uid that author's other cards too.
  expect(remove.mock.calls).toEqual([[blockedUid]])
})
