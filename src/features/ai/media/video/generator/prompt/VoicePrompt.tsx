/*
 * Lets the user dictate the prompt. One button starts and ends the recording through a dictation
 * controller, which hands back the written words to be added to the prompt in the generator's
 * state. A line beside it tells whether it is listening, writing, or still holding speech that has
 * not been written.
 */
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { requestMicrophonePermission } from '#features/ai/chat/request-microphone-permission.ts'
import { VoiceDictationController } from '#features/ai/chat/voice-dictation-controller.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { formatClockDuration } from '#ui/format/clock.ts'
import { MicrophoneIcon, StopIcon } from '#ui/icons.tsx'
import { showToast } from '#ui/overlays/toast.ts'
import { Text } from '#ui/text/Text.tsx'
import type { VideoGeneratorState } from '../video-generator-state.ts'

/** Writes what the user says behind what stands there. */
export function VoicePrompt({ state, disabled }: { state: VideoGeneratorState; disabled: boolean }) {
  const copyText = useCopyText()
  const container = useContainer()
  // The prompt is read when the words arrive, not when the recording began, so what was typed
  // meanwhile is kept. "A boat " and "at night" become "A boat at night"; with an empty prompt the
  // joining space is trimmed off the front.
  const [{ recording, transcribing, elapsed, spoken }, dictation] = useNotifier(
    () =>
      new VoiceDictationController(container, (said) =>
        state.fill({ prompt: `${state.state.prompt.trimEnd()} ${said}`.trimStart() }),
      ),
  )
  // Permission is asked for just before starting. Ending a recording skips the question, so it can
  // always be stopped.
  const toggle = async () => {
    if (recording || (await requestMicrophonePermission())) await dictation.toggleDictation()
    else showToast(copyText('برای گفتن پرامپت، دسترسی به میکروفون را بدهید.'), 'warning')
  }
  // The order matters: unwritten speech is mentioned just when neither recording nor writing is
  // going on.
  const status = recording
    ? copyText('در حال شنیدن… {t}', { t: formatClockDuration(elapsed) })
    : transcribing
      ? copyText('در حال نوشتن…')
      : spoken && copyText('گفته‌هایتان هنوز نوشته نشده است.')
  // The spinner takes the button's place while the words are being written, so no new recording
  // can be started from here.
  return (
    <>
      {transcribing ? (
        <span style={{ padding: 14 }}>
          <Spinner size={20} stroke={2} />
        </span>
      ) : (
        <IconButton
          icon={recording ? StopIcon : MicrophoneIcon}
          size={20}
          color={recording ? 'danger' : 'readable-accent'}
          label={copyText(recording ? 'پایان و نوشتن' : 'گفتن پرامپت')}
          onPress={disabled ? undefined : () => void toggle()}
          data-testid="prompt-voice"
        />
      )}
      {status && (
        <Text type="body-3" role="status" lines={1}>
          {status}
        </Text>
      )}
    </>
  )
}
