import type { Locator } from 'playwright-core'

/** Types letter by letter and never pauses between two, however busy the computer is. */
export async function typeFast(field: Locator, text: string): Promise<void> {
  await field.evaluate((element: HTMLElement, text) => {
    element.focus()
    for (const letter of text) document.execCommand('insertText', false, letter)
  }, text)
}
