/*
 * Draws the microphone button between two sets of resting level bars; a missing `onPress` both
 * disables it and marks the wrapper for styling.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { LevelBars } from '#ui/effects/LevelBars.tsx'
import { Icon, MicrophoneIcon } from '#ui/icons.tsx'
import styles from './CallButtons.module.css'

interface StartCallButtonProps {
  /**
   * Only swaps the microphone for a spinner; whether the button can be pressed hangs on `onPress`
   * alone.
   */
  isStarting: boolean
  /** Without it no call can start. */
  onPress?: () => void
}

export function StartCallButton({ isStarting, onPress }: StartCallButtonProps) {
  const copyText = useCopyText()
  // React would write a false `data-` attribute out as "false"; undefined leaves it off.
  return (
    <div className={styles.start} data-disabled={!onPress || undefined}>
      <LevelBars count={9} isActive={false} />
      <button
        type="button"
        className={styles.microphone}
        data-testid="live-voice-start"
        aria-label={copyText('شروع گفت‌وگوی زنده')}
        disabled={!onPress}
        onClick={onPress}
      >
        {isStarting ? <Spinner size={40} color="inherit" /> : <Icon icon={MicrophoneIcon} size={40} />}
      </button>
      <LevelBars count={9} isActive={false} />
    </div>
  )
}
