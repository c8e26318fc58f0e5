/*
 * Shows an overlay as a drawer at the lower edge, with a handle, a title, an optional message and
 * the content of its frame. What useOverlayRoot returns is spread over the root, portal and popup,
 * which ties the drawer to its overlay.
 */
import { Drawer } from '@base-ui/react/drawer'
import { SheetGrabHandle } from '#ui/surfaces/SheetGrabHandle.tsx'
import { SheetSurface } from '#ui/surfaces/SheetSurface.tsx'
import { Text } from '#ui/text/Text.tsx'
import { CloseForReaders } from './CloseForReaders.tsx'
import type { OverlayViewProps } from './overlay-stack.ts'
import styles from './sheets.module.css'
import { useOverlayRoot } from './use-overlay-root.ts'

export function AppBottomSheet({ overlay, frame, above }: OverlayViewProps<'sheet'>) {
  const { root, popup, layer } = useOverlayRoot(overlay)
  // Base UI leaves out the backdrop of a nested drawer unless forceRender is set. The overlay
  // above is rendered inside this portal, so it is nested in this drawer and not a sibling. The
  // scrollable flag only changes the class of the content; handle and title stand outside it.
  return (
    <Drawer.Root {...root}>
      <Drawer.Portal {...layer}>
        <Drawer.Backdrop forceRender className={styles.backdrop} />
        <Drawer.Viewport className={styles.below}>
          <Drawer.Popup {...popup} className={styles.sheet}>
            <SheetSurface radius="var(--radius-sheet) var(--radius-sheet) 0 0" className={styles.surface}>
              <SheetGrabHandle />
              <Drawer.Title render={<Text as="h2" type="heading-4" className={styles.title} />}>
                {frame.title}
              </Drawer.Title>
              <Drawer.Content className={frame.scrollable ? styles.scrolling : styles.content}>
                {frame.message && (
                  <Drawer.Description
                    render={<Text as="p" type="body-1" color="text-secondary" />}
                    className={styles.message}
                  >
                    {frame.message}
                  </Drawer.Description>
                )}
                {frame.content}
              </Drawer.Content>
              <CloseForReaders />
            </SheetSurface>
          </Drawer.Popup>
        </Drawer.Viewport>
        {above}
      </Drawer.Portal>
    </Drawer.Root>
  )
}
