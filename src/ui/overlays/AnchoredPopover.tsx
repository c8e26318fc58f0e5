/*
 * Shows an overlay in a dialog placed by the anchor that opened it. The frame brings the anchor's
 * measured edges and the screen's width; from them come CSS variables and a class for the side.
 */
import { Dialog } from '@base-ui/react/dialog'
import { SheetSurface } from '#ui/surfaces/SheetSurface.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './AnchoredPopover.module.css'
import { CloseForReaders } from './CloseForReaders.tsx'
import type { OverlayViewProps } from './overlay-stack.ts'
import popping from './popping.module.css'
import { useOverlayRoot } from './use-overlay-root.ts'

export function AnchoredPopover({ overlay, frame, above }: OverlayViewProps<'popover'>) {
  const { root, popup, layer } = useOverlayRoot(overlay)
  const { anchor, screenWidth } = frame
  // An anchor centred in the right half, or exactly in the middle, is measured from the right
  // edge. On a screen 400 wide, an anchor from 300 to 340 has its centre at 320, so its edge is
  // 400 - 340 = 60px.
  const isAtStart = anchor.left + anchor.width / 2 >= screenWidth / 2
  const place = {
    '--anchor-edge': `${isAtStart ? screenWidth - anchor.right : anchor.left}px`,
    '--anchor-bottom': `${anchor.bottom}px`,
    '--anchor-width': `${anchor.width}px`,
  }
  // Without a title the surface takes the menu style, and frame.label names the popup for screen
  // readers.
  return (
    <Dialog.Root {...root}>
      <Dialog.Portal {...layer}>
        <Dialog.Backdrop forceRender className={`${popping.backdrop} ${styles.backdrop}`} />
        <Dialog.Viewport className={styles.viewport} style={place}>
          <Dialog.Popup
            {...popup}
            className={`${popping.card} ${styles.card} ${isAtStart ? styles.atStart : styles.atEnd}`}
            aria-label={frame.label}
          >
            <SheetSurface className={frame.title ? styles.surface : `${styles.surface} ${styles.menu}`}>
              {frame.title && (
                <Dialog.Title render={<Text as="h2" type="heading-4" className={styles.title} />}>
                  {frame.title}
                </Dialog.Title>
              )}
              {frame.content}
              <CloseForReaders />
            </SheetSurface>
          </Dialog.Popup>
        </Dialog.Viewport>
        {above}
      </Dialog.Portal>
    </Dialog.Root>
  )
}
