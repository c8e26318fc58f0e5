/*
 * Shows the voices of the config as cards in a scrolling strip, with the chosen one marked. The
 * picker reads the chosen id from the shared state and gives each card a plain selected flag; a
 * press on a card sends its id to selectVoice, and the next state moves the mark. A button inside
 * each card plays a sample of the voice, apart from the choice.
 */
import { apiPath } from '#core/api/paths.ts'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { CheckIcon, Icon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ScrollStrip } from '#ui/layout/ScrollStrip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { loadSample } from '../../load-sample.ts'
import { SampleButton } from '../../SampleButton.tsx'
import type { SpeechVoice } from '../../speech-voice.ts'
import type { TextToSpeechState } from '../text-to-speech-state.ts'
import styles from './VoicePicker.module.css'

/** Who reads the text. */
export function VoicePicker({ state, disabled }: { state: TextToSpeechState; disabled: boolean }) {
  // If voiceId is the id of none of the configured voices, no card is marked.
  const { config, voiceId } = useNotifierState(state)
  return (
    <div data-testid="speech-voices">
      <ScrollStrip>
        {config.voices.map((voice) => (
          <div key={voice.id} className={styles.voice}>
            <VoiceCard state={state} voice={voice} selected={voice.id === voiceId} disabled={disabled} />
          </div>
        ))}
      </ScrollStrip>
    </div>
  )
}

interface VoiceCardProps {
  state: TextToSpeechState
  voice: SpeechVoice
  selected: boolean
  /** Its sample can be heard all the same. */
  disabled: boolean
}

/**
 * The disabled flag goes to the card but not to SampleButton, which is how a voice stays audible
 * while the choice is locked. Playing a sample is tracked with the voice's id and does not select
 * the voice.
 */
function VoiceCard({ state, voice, selected, disabled }: VoiceCardProps) {
  const copyText = useCopyText()
  const container = useContainer()
  // A voice without a sampleUrl gets its sample from an API path built with its id. The same id is
  // used for selecting, for tracking and for the test ids, so it has to be unique among the
  // voices.
  const { id, name, genderLabel, description, sampleUrl } = voice
  return (
    <AppCard
      padding={{ x: 12, top: 12, bottom: 2 }}
      label={name}
      selected={selected}
      disabled={disabled}
      onPress={() => state.selectVoice(id)}
      data-testid={`voice-${id}`}
    >
      <div className={styles.content}>
        <Row gap={6}>
          <Text type="heading-6" color={selected ? 'readable-accent' : undefined} lines={2}>
            {name}
          </Text>
          {selected && <Icon icon={CheckIcon} size={18} color="readable-accent" />}
        </Row>
        {genderLabel && (
          <Text type="body-3" color="text-muted">
            {genderLabel}
          </Text>
        )}
        <Text type="body-3" lineHeight={1.6} lines={4} color="text-secondary" className={styles.description}>
          {description}
        </Text>
        <SampleButton
          loadAudio={loadSample(container, sampleUrl ?? apiPath`/ai/tts/voices/${id}/sample`)}
          showsLabel
          label={copyText('نمونه')}
          stopLabel={copyText('توقف نمونه')}
          failureText="پخش نمونه ممکن نشد."
          onPlay={() => state.track('voice_sample_played', { voice: id })}
          data-testid={`sample-${id}`}
        />
      </div>
    </AppCard>
  )
}
