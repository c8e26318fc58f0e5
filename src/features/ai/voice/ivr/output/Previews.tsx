/*
 * Offers a chip for each message and plays the latest preview beneath them. A press hands the
 * message's position to the output, whose state then brings the preview back here. It is shown
 * only while its revision equals the document's, so nobody hears a reading of texts that have
 * changed since.
 */
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ActionChip } from '#features/ai/hub/result/ActionChip.tsx'
import { AudioFilePlayer } from '#ui/audio/AudioFilePlayer.tsx'
import { useAudioPlayer } from '#ui/audio/use-audio-player.ts'
import { PlayIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { IvrGeneratorState } from '../ivr-generator-state.ts'
import { previewFile } from './render-files.ts'

/** How single messages will sound, before anybody pays. */
export function Previews({ state }: { state: IvrGeneratorState }) {
  const copyText = useCopyText()
  const { project, revision } = useNotifierState(state.document)
  // Any action under way disables all chips, so one preview cannot be asked for on top of another.
  const { action } = useNotifierState(state.actions)
  const { preview } = useNotifierState(state.output)
  return (
    <Column gap={12}>
      <Text as="h2" type="heading-6" onPage>
        {copyText('پیش‌نمایش رایگان')}
      </Text>
      <Row wrap gap={8}>
        {project.messages.map(({ title }, position) => (
          <ActionChip
            key={position}
            icon={PlayIcon}
            label={title}
            disabled={action !== undefined}
            onPress={() => void state.output.playPreview(position)}
            data-testid={`ivr-preview-${position}`}
          />
        ))}
      </Row>
      {preview?.revision === revision && <PreviewPlayer key={preview.runId} {...preview} />}
    </Column>
  )
}

/**
 * Keyed by run above, so a new preview gets a fresh player instead of keeping the last one's sound
 * and position.
 */
function PreviewPlayer({ runId, title, durationMs }: { runId: string; title: string; durationMs: number }) {
  const container = useContainer()
  // The sound is fetched by run id, not by message; durationMs serves as the length hint.
  const player = useAudioPlayer((again) => previewFile(container, runId, { again }), { lengthHint: durationMs })
  return (
    <AppCard padding={16}>
      <Column gap={8}>
        <Text type="heading-6">{title}</Text>
        <AudioFilePlayer player={player} />
      </Column>
    </AppCard>
  )
}
