/*
 * Shows a finished image with its facts, notices and next steps, or nothing while there is no
 * result. Everything comes from the tool state: the result it holds, the photo it was made from
 * and the action under way. The parts below change that state rather than this panel, so a new
 * background or a fresh start comes back here as a new render.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { type CopyText, useCopyText } from '#core/theme/copy-text.ts'
import { RunFeedbackPrompt } from '#features/ai/hub/result/RunFeedbackPrompt.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { formatFileSize } from '#ui/format/numbers.ts'
import { Column } from '#ui/layout/Column.tsx'
import { GlowCard } from '#ui/surfaces/GlowCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { AiImagePreview } from '../AiImagePreview.tsx'
import { type AiImage, aspectOf, readImageRunResult, sizeText } from '../ai-image.ts'
import { BeforeAfterViewer } from '../edit/BeforeAfterViewer.tsx'
import { PhotoArea } from '../edit/PhotoArea.tsx'
import type { ImageToolState } from '../image-tool-state.ts'
import { HandoffButton } from './HandoffButton.tsx'
import { ImageNoticeList } from './ImageNoticeList.tsx'
import { ResultBackgrounds } from './ResultBackgrounds.tsx'

/** What the tool has made of a photo, and where that can go on. */
export function ImageResultPanel({ tool, state }: { tool: AiToolDefinition; state: ImageToolState }) {
  const copyText = useCopyText()
  const { result, source, picked } = useNotifierState(state)
  // While an action runs, the handoff and the way to another photo lose their press handlers, so
  // the result can't be left halfway.
  const isBusy = useNotifierState(state.actions).action !== undefined
  if (!result) return null
  const { image, before, notices, run } = result
  // The keys decide what survives a change of result. The comparison starts afresh with a new
  // image id, while the feedback prompt stays as long as the run is the same, so another
  // background doesn't ask again. The picked file stands for the earlier image only if that image
  // is still the source. isNew holds just for the image the run itself made, not for backgrounds
  // applied later.
  return (
    <Column gap={16}>
      <GlowCard padding={12} glow={0.5} data-testid="image-result">
        <Column gap={12}>
          {before ? (
            <BeforeAfterViewer
              key={`compare-${image.id}`}
              before={before}
              beforeFile={before.id === source?.id ? picked?.file : undefined}
              after={image}
              isNew={image.id === readImageRunResult(run).image?.id}
            />
          ) : (
            <PhotoArea aspect={aspectOf(image)} maxHeight="460px">
              <AiImagePreview image={image} label={image.typeLabel} />
            </PhotoArea>
          )}
          <Text type="body-3" color="text-muted" data-testid="result-meta">
            {wrapLtrRuns(metaText(image, before, copyText))}
          </Text>
          <ImageNoticeList notices={notices} />
          <ResultBackgrounds state={state} result={result} />
        </Column>
      </GlowCard>
      <Column gap={8}>
        <HandoffButton state={state} image={image} disabled={isBusy} />
        <AppButton
          variant="ghost"
          label={copyText('عکس دیگر')}
          onPress={isBusy ? undefined : () => state.startOver()}
          data-testid="result-another"
        />
      </Column>
      <RunFeedbackPrompt
        key={`feedback-${run.runId}`}
        runId={run.runId}
        reasons={tool.feedbackReasons}
        question={copyText('نتیجه خوب بود؟')}
      />
    </Column>
  )
}

/**
 * Builds a line of type, size and file size. An upscale from 100x50 to 200x100 names both sizes; a
 * cut-out of unchanged size names one.
 */
function metaText(image: AiImage, before: AiImage | undefined, copyText: CopyText): string {
  const isResized = before && sizeText(before) !== sizeText(image)
  const size = isResized
    ? copyText('{a} به {b} پیکسل', { a: sizeText(before), b: sizeText(image) })
    : copyText('{d} پیکسل', { d: sizeText(image) })
  // A file size of 0 gives false, which the filter removes together with an empty label, so no
  // stray separators remain.
  return [image.typeLabel, size, image.fileSize > 0 && formatFileSize(image.fileSize)].filter(Boolean).join('، ')
}
