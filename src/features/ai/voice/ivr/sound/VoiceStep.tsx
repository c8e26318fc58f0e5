/*
 * Offers the configured voices with a playable sample each, then the reading style and speed. All
 * three values are read from the project. A voice is chosen through state.chooseVoice, whereas
 * style and speed are edited straight on the document. The list of styles is worked out anew from
 * the current voice, and a sample's address is the voice's own sampleUrl with its path segment
 * swapped, or one built from the voice id when there is none.
 */
import { apiPath } from '#core/api/paths.ts'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import { LabelledSlider } from '#ui/fields/Slider.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { loadSample } from '../../load-sample.ts'
import { SampleButton } from '../../SampleButton.tsx'
import { formatSpeedFactor } from '../../speech-speed.ts'
import type { SpeechVoice } from '../../speech-voice.ts'
import { ChoiceCard } from '../ChoiceCard.tsx'
import type { IvrStepProps } from '../ivr-generator-state.ts'
import { stylesOfVoice } from '../records/ivr-tool-config.ts'

/**
 * Serves both as the slider's props and as the bounds for its value. A stored speed of 1.4 puts
 * the thumb at 1.25 without changing the project; only moving the slider writes a new speed.
 */
const speeds = { min: 0.75, max: 1.25, step: 0.05 }

/** Who speaks, and how. */
export function VoiceStep({ state }: IvrStepProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const { config } = useNotifierState(state)
  const { voiceId, style, speed } = useNotifierState(state.document).project
  return (
    <Column gap={12}>
      {config.voices.map((voice) => (
        <ChoiceCard
          key={voice.id}
          title={voice.name}
          subtitle={voice.description}
          selected={voice.id === voiceId}
          onSelect={() => state.chooseVoice(voice.id)}
          trailing={
            <SampleButton
              loadAudio={loadSample(container, samplePath(voice))}
              label={copyText('پخش نمونه')}
              failureText="پخش نمونه ممکن نشد."
              data-testid={`ivr-sample-${voice.id}`}
            />
          }
          data-testid={`ivr-voice-${voice.id}`}
        />
      ))}
      <TitledChoice
        title={copyText('سبک خواندن')}
        options={stylesOfVoice(config, voiceId)}
        selected={style}
        onChange={(style) => state.document.edit({ style })}
        name="ivr-style"
      />
      <LabelledSlider
        {...speeds}
        label={copyText('سرعت خواندن')}
        valueText={formatSpeedFactor(speed)}
        value={Math.min(Math.max(speed, speeds.min), speeds.max)}
        onChange={(speed) => state.document.edit({ speed })}
        data-testid="ivr-speed"
      />
    </Column>
  )
}

/** The tool has samples of its own, as they sound on the telephone. */
const samplePath = ({ id, sampleUrl }: SpeechVoice) =>
  sampleUrl?.replace('/ai/tts/', '/ai/ivr/') ?? apiPath`/ai/ivr/voices/${id}/sample`
