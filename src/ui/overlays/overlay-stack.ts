import type { ReactNode } from 'react'
import type { IconDrawing } from '#ui/icons.tsx'
import { currentPage } from './current-page.ts'

export type CloseOverlay<Result> = (result?: Result) => void

interface FrameBase {
  readonly content: ReactNode
  /** Spoken name where no title shows. */
  readonly label?: string | undefined
}

/** How an overlay is drawn (OverlayLayer.tsx). */
export type OverlayFrame =
  | (FrameBase & { readonly kind: 'sheet'; readonly title: string; readonly scrollable: boolean })
  | (FrameBase & { readonly kind: 'panel'; readonly side: 'bottom' | 'start' })
  | (FrameBase & {
      readonly kind: 'dialog'
      readonly title?: string | undefined
      readonly icon?: IconDrawing | undefined
      readonly barrierDismissible: boolean
    })
  | (FrameBase & {
      readonly kind: 'popover'
      readonly title: string
      readonly anchor: DOMRect
      readonly screenWidth: number
    })
  | (FrameBase & { readonly kind: 'cover' })

export interface Overlay {
  readonly id: number
  /** The overlay on which this one opened; it cannot close before it. */
  readonly parent: number | undefined
  /** The page on which it opened. Under another page it waits, hidden. */
  readonly pageId: number | undefined
  /** False while it moves out. */
  readonly isOpen: boolean
  readonly frame: OverlayFrame
  /** The first call counts, later ones do nothing. */
  readonly close: (result?: unknown) => void
}

/** What the view of one kind of overlay is given. */
export interface OverlayViewProps<Kind extends OverlayFrame['kind']> {
  readonly overlay: Overlay
  readonly frame: Extract<OverlayFrame, { kind: Kind }>
  /** The overlays that opened on this one. */
  readonly above: ReactNode
}

class OverlayStack {
  #overlays: readonly Overlay[] = []
  #nextId = 1
  readonly #listeners = new Set<() => void>()

  readonly subscribe = (listener: () => void) => {
    this.#listeners.add(listener)
    return () => void this.#listeners.delete(listener)
  }

  readonly snapshot = () => this.#overlays

  /** Resolves with what the overlay was closed with, or undefined when it was dismissed. */
  open<Result>(build: (close: CloseOverlay<Result>) => OverlayFrame): Promise<Result | undefined> {
    return new Promise((resolve) => {
      const id = this.#nextId++
      const page = currentPage()
      const close = (result?: unknown) => {
        if (!this.#overlays.some((overlay) => overlay.id === id && overlay.isOpen)) return
        for (const overlay of this.#overlays) if (overlay.parent === id) overlay.close()
        this.#set(this.#overlays.map((overlay) => (overlay.id === id ? { ...overlay, isOpen: false } : overlay)))
        forgetBack()
        resolve(result as Result | undefined)
      }
      const frame = build(close)
      const parent = this.#overlays.findLast((overlay) => overlay.isOpen && overlay.pageId === page.id)?.id
      const forgetBack = page.closeOnBack(() => close())
      this.#set([...this.#overlays, { id, parent, pageId: page.id, isOpen: true, frame, close }])
    })
  }

  /** Called when an overlay has moved out; what had opened on it goes with it. */
  remove(id: number) {
    for (const overlay of this.#overlays) if (overlay.parent === id) this.remove(overlay.id)
    this.#set(this.#overlays.filter((overlay) => overlay.id !== id))
  }

  /** Gives up on overlays that could not be drawn. */
  dropAll() {
    for (const overlay of this.#overlays) overlay.close()
    this.#set([])
  }

  #set(overlays: readonly Overlay[]) {
    this.#overlays = overlays
    for (const listener of [...this.#listeners]) listener()
  }
}

export const overlayStack = new OverlayStack()
