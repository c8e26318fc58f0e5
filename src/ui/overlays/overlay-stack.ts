import type { ReactNode } from 'react'
import { Notifier } from '#core/state/notifier.ts'
import type { IconDrawing } from '#ui/icons.tsx'
import { currentPage } from './current-page.ts'

export type CloseOverlay<Result> = (result?: Result) => void

interface FrameBase {
  readonly content: ReactNode
  /** Spoken name where no title shows. */
  readonly label?: string
  readonly outlivesSession?: boolean
}

/** How an overlay is drawn (OverlayLayer.tsx). */
type OverlayFrame =
  | (FrameBase & {
      readonly kind: 'sheet'
      readonly title: string
      readonly message?: string
      readonly scrollable: boolean
    })
  | (FrameBase & { readonly kind: 'panel'; readonly side: 'bottom' | 'start' })
  | (FrameBase & {
      readonly kind: 'dialog'
      readonly title?: string
      readonly icon?: IconDrawing
      readonly barrierDismissible: boolean
    })
  | (FrameBase & {
      readonly kind: 'popover'
      readonly title?: string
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

class OverlayStack extends Notifier<readonly Overlay[]> {
  #nextId = 1

  constructor() {
    super([])
  }

  /** Resolves with what the overlay was closed with, or undefined when it was dismissed. */
  show<Result>(build: (close: CloseOverlay<Result>) => OverlayFrame): Promise<Result | undefined> {
    return new Promise((resolve) => {
      const id = this.#nextId++
      const page = currentPage()
      const close = (result?: unknown) => {
        if (!this.state.some((overlay) => overlay.id === id && overlay.isOpen)) return
        for (const overlay of this.state) if (overlay.parent === id) overlay.close()
        this.state = this.state.map((overlay) => (overlay.id === id ? { ...overlay, isOpen: false } : overlay))
        forgetBack()
        resolve(result as Result | undefined)
      }
      const frame = build(close)
      const parent = this.state.findLast((overlay) => overlay.isOpen && overlay.pageId === page.id)?.id
      const forgetBack = page.closeOnBack(() => close())
      this.state = [...this.state, { id, parent, pageId: page.id, isOpen: true, frame, close }]
    })
  }

  /** Called when an overlay has moved out; what had opened on it goes with it. */
  remove(id: number) {
    for (const overlay of this.state) if (overlay.parent === id) this.remove(overlay.id)
    this.state = this.state.filter((overlay) => overlay.id !== id)
  }

  /** Whoever uses the phone next finds nothing of what was open. */
  endSession() {
    for (const { frame, close } of this.state) if (!frame.outlivesSession) close()
  }

  /** Gives up on overlays that could not be drawn. */
  dropAll() {
    for (const overlay of this.state) overlay.close()
    this.state = []
  }
}

export const overlayStack = new OverlayStack()
