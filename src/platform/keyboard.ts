import { screenSize } from './screen-size.ts'

/** Whether the phone's keyboard covers the lower part of the screen. */
interface Keyboard {
  readonly isOpen: () => boolean
  readonly listen: (listener: () => void) => () => void
}

/** The tallest the page has been, for each width: upright and turned. */
const fullHeights = new Map<number, number>()

const isTextField = (element: Element | null) =>
  element instanceof HTMLElement && (element.isContentEditable || element.matches('input, textarea'))

/** Browsers don't tell: the page gets much lower while someone writes. */
export const keyboard: Keyboard = {
  isOpen() {
    const { width, height } = screenSize()
    const fullHeight = Math.max(fullHeights.get(width) ?? 0, height)
    fullHeights.set(width, fullHeight)
    return height < 0.75 * fullHeight && isTextField(document.activeElement)
  },
  listen(listener) {
    addEventListener('resize', listener)
    return () => removeEventListener('resize', listener)
  },
}
