/*
 * Shows a dictation as one of three things, depending on the controller's state: a spinner while
 * speech is turned into text, a microphone while idle, a stop button while recording. Both buttons
 * call the same toggle, so the controller decides whether a tap starts or ends the recording.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { Icon, MicrophoneIcon, StopIcon } from '#ui/icons.tsx'
import type { VoiceDictationController } from '../voice-dictation-controller.ts'
import styles from './DictationButton.module.css'

/** Starts a dictation and ends it. */
export function DictationButton({ dictation }: { dictation: VoiceDictationController }) {
  const copyText = useCopyText()
  const { recording, transcribing } = useNotifierState(dictation)
  const toggle = () => void dictation.toggleDictation()
  // Comes first, so that the spinner wins over both buttons and no tap can toggle anything while
  // the text is awaited.
  if (transcribing) {
    return (
      <span className={styles.waiting}>
        <Spinner size={22} stroke={2} />
      </span>
    )
  }
  if (!recording) {
    return <IconButton icon={MicrophoneIcon} label={copyText('پیام صوتی (تبدیل به متن)')} onPress={toggle} />
  }
  return (
    <button type="button" className={styles.recording} title={copyText('پایان ضبط و تبدیل به متن')} onClick={toggle}>
      <Icon icon={StopIcon} size={18} color="white" />
    </button>
  )
}
