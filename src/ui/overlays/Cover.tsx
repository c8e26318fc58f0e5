import { Dialog } from '@base-ui/react/dialog'
import styles from './Cover.module.css'
import type { OverlayViewProps } from './overlay-stack.ts'
import { useOverlayRoot } from './use-overlay-root.ts'

export function Cover({ overlay, frame, above }: OverlayViewProps<'cover'>) {
  const { root, popup, layer } = useOverlayRoot(overlay)
  return (
    <Dialog.Root {...root}>
      <Dialog.Portal {...layer}>
        <Dialog.Popup {...popup} className={styles.cover} aria-label={frame.label}>
          {frame.content}
        </Dialog.Popup>
        {above}
      </Dialog.Portal>
    </Dialog.Root>
  )
}
