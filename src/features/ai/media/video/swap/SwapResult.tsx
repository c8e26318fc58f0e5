import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useNow } from '#ui/format/use-now.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { type Stage, StageRows } from '../parts/StageRows.tsx'
import { VideoResult } from '../parts/VideoResult.tsx'
import { elapsedText, type VideoGeneration } from '../video-generation.ts'
import { editorText } from '../video-texts.ts'
import { ReplacementPairs } from './people/ReplacementPairs.tsx'
import type { SwapProps } from './swap-props.ts'
import { isFaceSwap } from './swap-tool.ts'

type SwapResultProps = SwapProps & { generation: VideoGeneration }

/** The new video, from the moment it is paid for. */
export function SwapResult({ tool, state, generation }: SwapResultProps) {
  const copyText = useCopyText()
  // What it has cost follows in the same sentence.
  const readyText = editorText(tool.editor, 'ready', 'ویدئو آماده است.').replace(/\.$/, '')
  return (
    <VideoResult
      job={state.job}
      generation={generation}
      readyText={readyText}
      saveLabel={copyText('دانلود')}
      onSave={() => state.track('result_downloaded')}
      stages={<SwapStages tool={tool} state={state} generation={generation} />}
    />
  )
}

function SwapStages({ tool, state, generation }: SwapResultProps) {
  const copyText = useCopyText()
  const project = useNotifierState(state.job.project)
  const elapsed = elapsedText(generation, Math.max(useNow(), generation.readAt))
  const stages = stagesOf(generation, isFaceSwap(tool)).map((stage) => ({ ...stage, label: copyText(stage.label) }))
  return (
    <Column gap={16}>
      {project && !state.isLinked(generation) && <ReplacementPairs tool={tool} project={project} size={48} />}
      <StageRows stages={stages} />
      <Column gap={4}>
        {elapsed && (
          <Text type="body-3" color="text-muted" data-testid="video-elapsed">
            {elapsed}
          </Text>
        )}
        <Text type="body-3" color="text-muted" data-testid="swap-leave">
          {copyText('لازم نیست صفحه باز بماند؛ وقتی ویدئو آماده شد اعلان می‌گیرید.')}
        </Text>
      </Column>
    </Column>
  )
}

/** For a video in work: the clip and its people were seen to before. */
function stagesOf({ stage, status }: VideoGeneration, isFaces: boolean): Stage[] {
  const isFinalizing = stage === 'finalizing_video' || status === 'finalizing'
  return [
    { key: 'upload', state: 'done', label: 'بارگذاری' },
    { key: 'preparing', state: 'done', label: 'آماده‌سازی ویدئو' },
    { key: 'analyzing', state: 'done', label: isFaces ? 'شناسایی چهره‌ها' : 'شناسایی شخصیت‌ها' },
    { key: 'processing', state: isFinalizing ? 'done' : 'running', label: 'در حال پردازش' },
    { key: 'finalizing', state: isFinalizing ? 'running' : 'waiting', label: 'در حال نهایی‌سازی' },
    { key: 'completed', state: 'waiting', label: 'آماده' },
  ]
}
