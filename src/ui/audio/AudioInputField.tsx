/*
 * Shows one of three faces for a sound: the running recording with its clock, a card for the value
 * that was taken, or the buttons that record and pick. Two owners share the state. The parent
 * holds the value, while `AudioInput` holds whether it records, the elapsed time and the error. A
 * press calls a method of `AudioInput`, which reports a result or null through `onChange`; the
 * card appears only once the parent passes that value back in. Below the face stands the error if
 * there is one, otherwise a line built from the limits.
 */
import { useEffect, useRef } from 'react'
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifier } from '#core/state/react.ts'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { formatClockDuration, formatLimitDuration } from '#ui/format/clock.ts'
import { AudioFileIcon, CloseIcon, DocumentIcon, Icon, MicrophoneIcon, RecordIcon, StopIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SpokenStatus } from '#ui/status/SpokenStatus.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { AudioInput, type AudioInputSettings, type AudioInputValue, maxRecordingDuration } from './audio-input.ts'

interface AudioInputFieldProps {
  readonly settings: AudioInputSettings
  readonly value: AudioInputValue | null
  readonly onChange: (value: AudioInputValue | null) => void
  readonly disabled?: boolean
}

/** Takes speech for an AI tool: a recording or an audio file. */
export function AudioInputField({ settings, value, onChange, disabled = false }: AudioInputFieldProps) {
  const copyText = useCopyText()
  const [{ isRecording, elapsed, errorText }, input] = useNotifier(() => new AudioInput(settings))
  // `startRecording` and `pickFile` read the limits when they are called, so new settings count
  // from the next press. A recording that already runs keeps the longest duration it was started
  // with.
  useEffect(() => input.limitTo(settings), [input, settings])
  // Runs after each render, since it has no dependency list. A recording reports long after the
  // press that began it, and its result must go to the `onChange` of the latest render rather than
  // to an older closure.
  useEffect(() => input.reportTo(onChange))
  // Takes the handlers away but stops nothing: a recording that runs when `disabled` turns true
  // goes on.
  const whenEnabled = (action: () => void) => (disabled ? undefined : action)
  // Undefined without a limit, which leaves only the elapsed time on the clock. With `maxMinutes`
  // at 0.5 it is 30000 milliseconds.
  const longest = maxRecordingDuration(settings)
  // A recording shows a fixed text in place of its file name; picked and shared files show their
  // own. It is undefined without a value, so the spoken status falls back to an empty text.
  const name = value?.kind === 'recording' ? copyText('صدای ضبط‌شده') : value?.file.name
  // Recording comes before the value, in the same order as the branches below. The two must agree,
  // or the focus would move for a face that is not on the page.
  const field = useFocusInPlace(isRecording ? 'recording' : value ? 'filled' : 'empty')

  return (
    <Column ref={field} gap={4} style={{ position: 'relative' }}>
      <SpokenStatus text={isRecording ? copyText('در حال ضبط') : (name ?? '')} />
      {isRecording ? (
        <AppCard padding={12} fill="danger-soft" edge="danger">
          <Row gap={8}>
            <Icon icon={RecordIcon} color="danger" />
            <Text dir="ltr" align="end" tabular style={{ flex: 1 }}>
              {formatClockDuration(elapsed)}
              {longest && ` / ${formatClockDuration(longest)}`}
            </Text>
            <IconButton
              icon={CloseIcon}
              label={copyText('لغو ضبط')}
              onPress={whenEnabled(() => input.discardRecording())}
            />
            <AppButton
              fullWidth={false}
              variant="secondary"
              icon={StopIcon}
              label={copyText('پایان ضبط')}
              onPress={whenEnabled(() => input.finishRecording())}
            />
          </Row>
        </AppCard>
      ) : value ? (
        <AppCard padding={12}>
          <Row gap={8}>
            <Icon icon={value.kind === 'recording' ? MicrophoneIcon : DocumentIcon} color="accent" />
            <Column grow>
              <Text lines={2}>{name}</Text>
              {value.duration !== undefined && (
                <Text type="body-3" color="text-muted" dir="ltr" align="end">
                  {formatClockDuration(value.duration)}
                </Text>
              )}
            </Column>
            <AppButton
              fullWidth={false}
              variant="ghost"
              label={copyText('تغییر')}
              onPress={whenEnabled(() => input.replace(value))}
            />
          </Row>
        </AppCard>
      ) : (
        <Row gap={8} wrap>
          {settings.recordAllowed && (
            <Column grow="8rem">
              <AppButton
                variant="secondary"
                icon={MicrophoneIcon}
                label={copyText('ضبط صدا')}
                onPress={whenEnabled(() => input.startRecording())}
              />
            </Column>
          )}
          <Column grow="8rem">
            <AppButton
              variant="secondary"
              icon={AudioFileIcon}
              label={copyText('انتخاب فایل صوتی')}
              onPress={whenEnabled(() => input.pickFile())}
            />
          </Column>
        </Row>
      )}
      {errorText ? (
        <Text type="body-3" color="danger" role="alert">
          {errorText}
        </Text>
      ) : (
        <Text type="body-3" color="text-muted">
          {audioInputHint(settings, copyText)}
        </Text>
      )}
    </Column>
  )
}

/**
 * Each step takes the pressed button away. What stands in its place takes the focus, or a screen reader would begin at
 * the top of the page while the microphone is on.
 */
function useFocusInPlace(step: 'empty' | 'recording' | 'filled') {
  const field = useRef<HTMLDivElement>(null)
  // Starts as the first step, so that mounting the field takes no focus.
  const shown = useRef(step)
  useEffect(() => {
    if (shown.current === step) return
    shown.current = step
    // Removing the focused button leaves the focus on the body. Anything else here means that the
    // user is already elsewhere, and the focus stays there.
    if (document.activeElement !== document.body) return
    // The ref is set by now, because effects run after the new face is in the document. The
    // buttons come in document order.
    const buttons = [...field.current!.querySelectorAll('button')]
    // The last one ends the recording, before it stands the one that throws it away.
    buttons.at(step === 'recording' ? -1 : 0)?.focus({ preventScroll: true })
  }, [step])
  return field
}

export function audioInputHint(settings: AudioInputSettings, copyText: CopyText): string {
  const { formats, maxMb } = settings
  const longest = maxRecordingDuration(settings)
  // Limits that don't exist leave undefined, false or an empty text here, and the filter below
  // drops them, so no stray dash remains. The formats mp3 and wav with 0.5 minutes and 1 megabyte
  // give three parts.
  const hints = [
    wrapLtrRuns(formats.map((format) => format.toUpperCase()).join('، ')),
    longest && copyText('تا {n}', { n: formatLimitDuration(longest) }),
    maxMb > 0 && copyText('تا {n} مگابایت', { n: maxMb }),
  ]
  return hints.filter(Boolean).join(' — ')
}
