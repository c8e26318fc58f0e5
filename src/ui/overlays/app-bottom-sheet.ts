import type { ReactNode } from 'react'
import { type CloseOverlay, overlayStack } from './overlay-stack.ts'

export interface AppBottomSheetOptions<Result> {
  title: string
  /** Stands above the content and is read aloud together with the title. */
  message?: string
  build: (close: CloseOverlay<Result>) => ReactNode
  /** False for content that scrolls by itself, such as a long list. */
  scrollable?: boolean
  /** For what is no user's own: every other sheet closes when its user signs out. */
  outlivesSession?: boolean
}

/** Opens a sheet with a title; resolves with what it was closed with, or undefined when it was dismissed. */
export function showAppBottomSheet<Result = void>({
  build,
  scrollable = true,
  ...texts
}: AppBottomSheetOptions<Result>): Promise<Result | undefined> {
  return overlayStack.show((close) => ({ kind: 'sheet', scrollable, ...texts, content: build(close) }))
}

export interface PanelOptions<Result> {
  /** Spoken name of the panel. */
  label: string
  /** A sheet from below, 85 % of the screen high, or a drawer from the side where lines begin. */
  side: 'bottom' | 'start'
  build: (close: CloseOverlay<Result>) => ReactNode
}

/** The bare surface under a sheet or side drawer: its content brings its own header and scrolls by itself. */
export function showPanel<Result = void>({ label, side, build }: PanelOptions<Result>): Promise<Result | undefined> {
  return overlayStack.show((close) => ({ kind: 'panel', label, side, content: build(close) }))
}
