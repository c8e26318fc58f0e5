/*
 * Draws one button per rating and reports the key of the pressed one. It keeps no state: the
 * rating in flight comes in from outside and decides what is disabled and where the spinner turns.
 */
import { ThumbsDown, ThumbsUp, Zap } from 'lucide-react'
import { toneColors } from '#core/theme/tones.ts'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { CheckIcon, Icon, type IconDrawing, RetryIcon } from '#ui/icons.tsx'
import { FitText } from '#ui/text/FitText.tsx'
import styles from './ReviewRatingBar.module.css'

/**
 * Keyed by the rating keys that come with the session or the config; the labels come from there
 * too, so only colour and icon are settled here.
 */
const looks = new Map<string, { tone: string; icon: IconDrawing }>([
  ['again', { tone: 'danger', icon: RetryIcon }],
  ['hard', { tone: 'warning', icon: ThumbsDown }],
  ['good', { tone: 'success', icon: ThumbsUp }],
  ['easy', { tone: 'info', icon: Zap }],
])

interface ReviewRatingBarProps {
  ratings: readonly ToolOption[]
  /** The key of the rating that is on its way; until it has arrived there is no other. */
  sending?: string
  onRate: (key: string) => void
}

/** How well the user knew a card. */
export const ReviewRatingBar = ({ ratings, sending, onRate }: ReviewRatingBarProps) => (
  <div className={styles.bar} data-testid="review-ratings">
    {ratings.map(({ key, label }) => {
      // A key without a look of its own still gets a working button, in the accent tone with a
      // check mark.
      const { tone, icon } = looks.get(key) ?? { tone: 'accent', icon: CheckIcon }
      const { foreground, background } = toneColors(tone)
      // With "good" on its way all the buttons are disabled, but only "good" is marked busy and
      // swaps its icon for the spinner.
      return (
        <button
          key={key}
          type="button"
          className={styles.rating}
          style={{ color: foreground, background }}
          disabled={sending !== undefined}
          aria-busy={key === sending}
          onClick={() => onRate(key)}
          data-testid={`rate-${key}`}
        >
          {key === sending ? <Spinner size={18} stroke={2} /> : <Icon icon={icon} size={20} />}
          <FitText type="label-2" weight={800} color="inherit">
            {label}
          </FitText>
        </button>
      )
    })}
  </div>
)
