import { Dialog } from '@base-ui/react/dialog'
import { useCopyText } from '#core/theme/copy-text.ts'
import { CloseIcon, Icon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './AppDialog.module.css'
import { DialogWave } from './DialogWave.tsx'
import type { OverlayViewProps } from './overlay-stack.ts'
import popping from './popping.module.css'
import { useOverlayRoot } from './use-overlay-root.ts'

export function AppDialog({ overlay, frame, above }: OverlayViewProps<'dialog'>) {
  const copyText = useCopyText()
  const { root, popup, layer } = useOverlayRoot(overlay)
  return (
    <Dialog.Root {...root}>
      <Dialog.Portal {...layer}>
        <Dialog.Backdrop forceRender className={`${popping.backdrop} ${styles.backdrop}`} />
        <Dialog.Viewport className={styles.viewport}>
          <Dialog.Popup
            {...popup}
            className={`${popping.card} ${styles.card}`}
            aria-label={frame.title ? undefined : frame.label}
          >
            <DialogWave />
            <div className={styles.scrolling}>
              <header className={styles.header}>
                {frame.icon && <Icon icon={frame.icon} size={30} color="readable-accent" />}
                <Dialog.Close className={styles.close} data-testid="vl-modal-close" aria-label={copyText('بستن')}>
                  <Icon icon={CloseIcon} size={20} />
                </Dialog.Close>
              </header>
              {frame.title && (
                <Dialog.Title
                  render={<Text as="h2" type="heading-4" weight={900} align="center" className={styles.title} />}
                >
                  {frame.title}
                </Dialog.Title>
              )}
              {frame.content}
            </div>
          </Dialog.Popup>
        </Dialog.Viewport>
        {above}
      </Dialog.Portal>
    </Dialog.Root>
  )
}
