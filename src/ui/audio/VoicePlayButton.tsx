/*
 * Draws the play button with its progress ring and shows a spinner in place of the icon while the
 * sound loads. The ring is a single dash on a circle whose `pathLength` is 1, so a progress of
 * 0.25 covers a quarter; the gap of 2 is longer than the circle and keeps a second dash from
 * showing.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Icon, PauseIcon, PlayIcon } from '#ui/icons.tsx'
import styles from './VoicePlayButton.module.css'

interface VoicePlayButtonProps {
  /**
   * Also the key of the icon, so React puts in a new element at each change.
   */
  readonly isPlaying: boolean
  /**
   * Leaves the button pressable: `onPress` is still called during loading.
   */
  readonly isLoading: boolean
  /** From 0 to 1, drawn as a ring around the button. */
  readonly progress: number
  readonly onPress: () => void
}

/** The round button of a voice message; it glows with `--level` of the card around it. */
export function VoicePlayButton({ isPlaying, isLoading, progress, onPress }: VoicePlayButtonProps) {
  const copyText = useCopyText()
  return (
    <button
      type="button"
      className={styles.button}
      aria-label={copyText(isPlaying ? 'توقف پیام صوتی' : 'پخش پیام صوتی')}
      aria-busy={isLoading}
      onClick={onPress}
    >
      <svg aria-hidden viewBox="0 0 56 56" className={styles.ring}>
        <circle cx={28} cy={28} r={26} />
        {progress > 0 && <circle cx={28} cy={28} r={26} pathLength={1} strokeDasharray={`${progress} 2`} />}
      </svg>
      <span className={styles.disc}>
        {isLoading ? (
          <Spinner size={20} stroke={2} color="on-accent" />
        ) : (
          <span key={String(isPlaying)} className={styles.icon}>
            <Icon icon={isPlaying ? PauseIcon : PlayIcon} size={26} />
          </span>
        )}
      </span>
    </button>
  )
}
