import type { Dialog } from '@base-ui/react/dialog'
import type { Drawer } from '@base-ui/react/drawer'
import { useState } from 'react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState } from '#core/state/react.ts'
import styles from './layer.module.css'
import { type Overlay, overlayStack } from './overlay-stack.ts'

type ChangeDetails = Dialog.Root.ChangeEventDetails | Drawer.Root.ChangeEventDetails

/** What ties the parts of a dialog or drawer to its place in the stack. */
export function useOverlayRoot({ id, pageId, isOpen, frame, close }: Overlay) {
  const navigator = useNavigator()
  useNotifierState(navigator)
  // A field or choice that takes the focus at once has it before the dialog looks where it was.
  const [opener] = useState(() => document.activeElement as HTMLElement | null)
  // A page that was opened from a sheet lies above it; the sheet waits for the way back.
  const isCovered = isOpen && pageId !== undefined && pageId !== navigator.current.id
  return {
    root: {
      open: isOpen,
      modal: !isCovered,
      disablePointerDismissal: isCovered || (frame.kind === 'dialog' && !frame.barrierDismissible),
      onOpenChange: (_: boolean, details: ChangeDetails) => {
        if (isCovered) details.cancel()
        else close()
      },
      onOpenChangeComplete: (isNowOpen: boolean) => {
        if (!isNowOpen) overlayStack.remove(id)
      },
    },
    popup: { finalFocus: () => isFocusFree() && (opener?.matches('body *') ? opener : true) },
    layer: { className: isCovered ? `${styles.layer} ${styles.covered}` : styles.layer },
  }
}

/** Not where whoever closed the dialog has put it since. */
function isFocusFree(): boolean {
  const { activeElement } = document
  return !activeElement || activeElement === document.body || activeElement.closest('[role="dialog"]') !== null
}
