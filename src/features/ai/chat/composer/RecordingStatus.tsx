/*
 * Shows the state of a running dictation beside the way out of it. While recording there is a pill
 * with the elapsed time; afterwards a button that asks the controller to transcribe takes its
 * place. The second button calls `cancelDictation` in both cases and only changes its label.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { formatCountdown } from '#ui/format/clock.ts'
import { TonePill } from '#ui/rows/ToneChip.tsx'
import { isDictating, type VoiceDictationController } from '../voice-dictation-controller.ts'
import styles from './RecordingStatus.module.css'

/** How long the dictation has been going on, or that its words are still to be written, and the way out of it. */
export function RecordingStatus({ dictation }: { dictation: VoiceDictationController }) {
  const copyText = useCopyText()
  const state = useNotifierState(dictation)
  // Past this point the state is that of a dictation, and `recording` alone tells the two cases
  // apart: still speaking, or recorded and not yet written down.
  if (!isDictating(state)) return null
  const { recording, elapsed } = state
  return (
    <div className={styles.status}>
      {recording ? (
        <TonePill tone="danger" label={`${copyText('در حال ضبط ')}${formatCountdown(elapsed)}`} />
      ) : (
        <AppButton
          variant="ghost"
          fullWidth={false}
          label={copyText('تبدیل به متن')}
          onPress={() => void dictation.transcribe()}
        />
      )}
      <AppButton
        variant="ghost"
        fullWidth={false}
        label={copyText(recording ? 'لغو' : 'حذف')}
        onPress={() => void dictation.cancelDictation()}
      />
    </div>
  )
}
