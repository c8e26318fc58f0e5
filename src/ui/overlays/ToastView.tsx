import { useSyncExternalStore } from 'react'
import { toneColors } from '#app/theme/tones.ts'
import { DangerIcon, Icon, type IconDrawing, InfoIcon, SuccessIcon, WarningIcon } from '../icons.tsx'
import styles from './ToastView.module.css'
import { type Toast, type ToastTone, toastQueue } from './toast.ts'

const icons: Record<ToastTone, IconDrawing> = {
  success: SuccessIcon,
  warning: WarningIcon,
  danger: DangerIcon,
  info: InfoIcon,
}

export function ToastView() {
  const toast = useSyncExternalStore(toastQueue.subscribe, () => toastQueue.current)
  // Screen readers speak only what changes inside a region that was there before.
  return (
    <div className={styles.region} role="status" aria-live={toast?.tone === 'danger' ? 'assertive' : 'polite'}>
      {toast && <ToastCard key={toast.id} toast={toast} />}
    </div>
  )
}

function ToastCard({ toast }: { toast: Toast }) {
  const { id, message, tone, action, isLeaving } = toast
  return (
    <div
      className={`${styles.toast} ${isLeaving ? styles.leaving : ''}`}
      onAnimationEnd={() => isLeaving && toastQueue.remove(id)}
    >
      <span style={{ color: toneColors(tone).foreground }}>
        <Icon icon={icons[tone]} size={20} />
      </span>
      <span className={styles.message}>{message}</span>
      {action && (
        <button
          type="button"
          className={styles.action}
          onClick={() => {
            toastQueue.hide()
            action.onPress()
          }}
        >
          {action.label}
        </button>
      )}
    </div>
  )
}
