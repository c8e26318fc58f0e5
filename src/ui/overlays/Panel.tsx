import { Drawer } from '@base-ui/react/drawer'
import { SheetSurface } from '#ui/surfaces/SheetSurface.tsx'
import { CloseForReaders } from './CloseForReaders.tsx'
import type { OverlayViewProps } from './overlay-stack.ts'
import styles from './sheets.module.css'
import { useOverlayRoot } from './use-overlay-root.ts'

export function Panel({ overlay, frame, above }: OverlayViewProps<'panel'>) {
  const { root, popup, layer } = useOverlayRoot(overlay)
  const isDrawer = frame.side === 'start'
  return (
    <Drawer.Root {...root} swipeDirection={isDrawer ? 'right' : 'down'}>
      <Drawer.Portal {...layer}>
        <Drawer.Backdrop forceRender className={styles.backdrop} />
        <Drawer.Viewport className={isDrawer ? styles.aside : styles.below}>
          <Drawer.Popup
            {...popup}
            className={isDrawer ? styles.drawer : `${styles.sheet} ${styles.tall}`}
            aria-label={frame.label}
          >
            <SheetSurface
              radius={isDrawer ? '28px 0 0 28px' : 'var(--radius-sheet) var(--radius-sheet) 0 0'}
              className={styles.surface}
            >
              {frame.content}
              <CloseForReaders />
            </SheetSurface>
          </Drawer.Popup>
        </Drawer.Viewport>
        {above}
      </Drawer.Portal>
    </Drawer.Root>
  )
}
