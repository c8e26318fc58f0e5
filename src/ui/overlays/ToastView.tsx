import { useState } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { toneColors } from '#core/theme/tones.ts'
import { type Toast, type ToastTone, toastQueue } from '#core/toast-queue.ts'
import { DangerIcon, Icon, type IconDrawing, InfoIcon, SuccessIcon, WarningIcon } from '#ui/icons.tsx'
import { overlayStack } from './overlay-stack.ts'
import styles from './ToastView.module.css'

const icons: Record<ToastTone, IconDrawing> = {
  success: SuccessIcon,
  warning: WarningIcon,
  danger: DangerIcon,
  info: InfoIcon,
}

export function ToastView() {
  const [toast] = useNotifierState(toastQueue)
  // Screen readers speak only what changes inside a region that was there before. It has no size of its own: lying
  // over the page, even without taking touches, it would keep pages from following a finger (pull-gesture.ts).
  return (
    <div role="status" aria-live={toast?.tone === 'danger' ? 'assertive' : 'polite'}>
      {toast && <ToastCard key={toast.id} toast={toast} />}
    </div>
  )
}

/** Whether the page on top ends with a field for messages, on which a notice would hide what is being written. */
const hasComposer = () => document.querySelector('[data-composer]:not([inert] *)') !== null

function ToastCard({ toast }: { toast: Toast }) {
  const { id, message, tone, action, isLeaving } = toast
  // At the bottom it would lie on the buttons of an open sheet, also of one that opens later.
  const hasSheet = useNotifierState(overlayStack).some(({ isOpen, frame }) => isOpen && frame.kind !== 'cover')
  const [isAbove, setAbove] = useState(hasSheet || hasComposer())
  if (hasSheet && !isAbove) setAbove(true)
  const act = () => {
    if (isLeaving) return
    toastQueue.hide()
    action?.onPress()
  }
  return (
    <div
      className={`${styles.toast} ${isAbove ? styles.above : ''} ${isLeaving ? styles.leaving : ''}`}
      onPointerUp={({ target }) => (target as Element).closest('button') || toastQueue.hide()}
      onAnimationEnd={() => isLeaving && toastQueue.remove(id)}
    >
      <span style={{ color: toneColors(tone).foreground }}>
        <Icon icon={icons[tone]} size={20} />
      </span>
      <span className={styles.message}>{message}</span>
      {action && (
        <button type="button" className={styles.action} onClick={act}>
          {action.label}
        </button>
      )}
    </div>
  )
}
