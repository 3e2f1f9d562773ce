import type { Page } from 'playwright-core'

/** A phone's keyboard with an input method for Chinese. */
export async function screenKeyboard(page: Page) {
  const phone = await page.context().newCDPSession(page)

  const write = (text: string) => phone.send('Input.insertText', { text })

  /** Types the letters of a word and leaves it open. */
  async function spell(letters: string) {
    for (let end = 1; end <= letters.length; end++) {
      const word = { text: letters.slice(0, end), selectionStart: end, selectionEnd: end }
      await phone.send('Input.imeSetComposition', word)
    }
  }

  async function compose(letters: string, word: string) {
    await spell(letters)
    await write(word)
  }

  /** Such keys have no code: they only ask for a change, such as "deleteBackward". */
  async function press(change: string) {
    const key = { windowsVirtualKeyCode: 229, key: 'Unidentified' }
    await phone.send('Input.dispatchKeyEvent', { type: 'rawKeyDown', ...key, commands: [change] })
    await phone.send('Input.dispatchKeyEvent', { type: 'keyUp', ...key })
  }

  return { write, spell, compose, press }
}
