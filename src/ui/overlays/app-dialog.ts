import type { ReactNode } from 'react'
import type { IconDrawing } from '#ui/icons.tsx'
import { type CloseOverlay, overlayStack } from './overlay-stack.ts'

interface AppDialogOptions<Result> {
  title?: string
  /** Spoken name of a dialog without a title. */
  label?: string
  icon?: IconDrawing
  /** Whether a press beside the card closes it. */
  barrierDismissible?: boolean
  build: (close: CloseOverlay<Result>) => ReactNode
}

/** Opens a card in the middle of the screen; resolves with what it was closed with. */
export function showAppDialog<Result = void>({
  build,
  barrierDismissible = true,
  ...options
}: AppDialogOptions<Result>): Promise<Result | undefined> {
  return overlayStack.show((close) => ({ kind: 'dialog', barrierDismissible, ...options, content: build(close) }))
}

export interface CoverOptions<Result> {
  /** Spoken name. */
  label: string
  build: (close: CloseOverlay<Result>) => ReactNode
}

/** Covers the whole screen with black, for pictures and videos in full size. */
export function showCover<Result = void>({ label, build }: CoverOptions<Result>): Promise<Result | undefined> {
  return overlayStack.show((close) => ({ kind: 'cover', label, content: build(close) }))
}
