import { useNotifierState } from '#core/state/react.ts'
import { AnchoredPopover } from './AnchoredPopover.tsx'
import { AppBottomSheet } from './AppBottomSheet.tsx'
import { AppDialog } from './AppDialog.tsx'
import { Cover } from './Cover.tsx'
import { type Overlay, overlayStack } from './overlay-stack.ts'
import { Panel } from './Panel.tsx'

/** The overlays that opened on the given one. They are drawn inside it: only so do they know which of them is on top. */
export function OverlayLayer({ parent }: { parent?: number }) {
  const overlays = useNotifierState(overlayStack)
  return overlays
    .filter((overlay) => overlay.parent === parent)
    .map((overlay) => <OverlayView key={overlay.id} overlay={overlay} />)
}

function OverlayView({ overlay }: { overlay: Overlay }) {
  const { frame } = overlay
  const above = <OverlayLayer parent={overlay.id} />
  switch (frame.kind) {
    case 'sheet':
      return <AppBottomSheet overlay={overlay} frame={frame} above={above} />
    case 'panel':
      return <Panel overlay={overlay} frame={frame} above={above} />
    case 'dialog':
      return <AppDialog overlay={overlay} frame={frame} above={above} />
    case 'popover':
      return <AnchoredPopover overlay={overlay} frame={frame} above={above} />
    case 'cover':
      return <Cover overlay={overlay} frame={frame} above={above} />
  }
}
