import type { ReactNode } from 'react'
import { type CloseOverlay, overlayStack } from './overlay-stack.ts'

interface AnchoredPopoverOptions<Result> {
  /** The control that was pressed (`event.currentTarget`). */
  anchor: Element
  title?: string
  /** Spoken name of a popover without a title. */
  label?: string
  build: (close: CloseOverlay<Result>) => ReactNode
}

/** Opens a card under a control; resolves with what it was closed with. */
export function showAnchoredPopover<Result = void>({
  anchor,
  title,
  label,
  build,
}: AnchoredPopoverOptions<Result>): Promise<Result | undefined> {
  return overlayStack.show((close) => ({
    kind: 'popover',
    title,
    label,
    anchor: anchor.getBoundingClientRect(),
    screenWidth: document.documentElement.clientWidth,
    content: build(close),
  }))
}
