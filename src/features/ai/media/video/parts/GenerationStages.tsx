import { useCopyText } from '#core/theme/copy-text.ts'
import { useNow } from '#ui/format/use-now.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { elapsedText, isActive, statusText, type VideoGeneration, videoStageText } from '../video-generation.ts'
import { type Stage, StageRows } from './StageRows.tsx'

const stages = ['queued', 'submitted', 'processing', 'finalizing', 'completed']

/** How far a new video is. */
export function GenerationStages({ generation }: { generation: VideoGeneration }) {
  return (
    <Column gap={8} data-testid="video-stages">
      <StageRows stages={stagesOf(generation)} />
      <WaitingTexts generation={generation} />
    </Column>
  )
}

function stagesOf(generation: VideoGeneration): Stage[] {
  const { status, tool } = generation
  const current = Math.max(0, stages.indexOf(status))
  return stages.map((key, index) => {
    const isRunning = index === current && status !== 'completed'
    const state = isRunning ? 'running' : index <= current ? 'done' : 'waiting'
    return { key, state, label: isRunning ? statusText(generation) : videoStageText(key, tool) }
  })
}

/** How long it has taken, and that nobody has to wait here. */
function WaitingTexts({ generation }: { generation: VideoGeneration }) {
  const copyText = useCopyText()
  const elapsed = elapsedText(generation, Math.max(useNow(), generation.readAt))
  if (!isActive(generation)) return null
  return (
    <Column gap={4}>
      {elapsed && (
        <Text type="body-3" color="text-muted" data-testid="video-elapsed">
          {elapsed}
        </Text>
      )}
      <Text type="body-3" color="text-muted">
        {copyText('می‌توانید از این صفحه بیرون بروید؛ وقتی ویدئو آماده شد اعلان می‌گیرید.')}
      </Text>
    </Column>
  )
}
