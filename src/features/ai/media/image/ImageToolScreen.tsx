/*
 * Draws the page of one image tool from `ImageToolState`. The stage follows from three of its
 * fields: `picked` is set once a photo is chosen, `source` once there is one to work on, and
 * `result` once a run has brought something. Footer and body both ask for the result first, then
 * the source, then the picked photo, so they have to keep the same order to agree. The history
 * button and the work area appear for customers only.
 */
import { useEffect, useRef } from 'react'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { useToolAccess } from '#features/ai/hub/access/use-tool-access.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { AboutTool } from '#features/ai/hub/input/AboutTool.tsx'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import { HistoryButton } from '#features/ai/hub/texts/HistoryButton.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { reveal } from '#ui/effects/reveal.ts'
import { MaintenanceIcon, RetryIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { type ImageToolStart, ImageToolState } from './image-tool-state.ts'
import { openMyImages } from './MyImagesList.tsx'
import { ImageResultPanel } from './result/ImageResultPanel.tsx'
import { ResultButtons } from './result/ResultButtons.tsx'
import { ImageOptions } from './source/ImageOptions.tsx'
import { PickCard } from './source/PickCard.tsx'
import { RunButton } from './source/RunButton.tsx'
import { SourceCard } from './source/SourceCard.tsx'

/** Removes a photo's background or enlarges it, from the choice of a photo to the finished picture. */
export function ImageToolScreen({ tool, ...start }: ImageToolStart & { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  // `start` goes into the state when that is built; the screen itself doesn't look at it again.
  const [{ config, source, picked, result }, state] = useToolState(
    tool,
    (known) => new ImageToolState(container, known, start),
  )
  // The running action is kept in a notifier of its own and needs its own subscription. The footer
  // uses it to hold back the button for sending the photo again while anything is under way, such
  // as the first upload.
  const { action } = useNotifierState(state.actions)
  const isCustomer = useToolAccess(tool) === 'customer'

  return (
    <PageFrame
      title={tool.name}
      actions={
        isCustomer && (
          <HistoryButton
            actions={state.actions}
            label={copyText('عکس‌های من')}
            onPress={() => void openMyImages(state)}
            data-testid="image-history"
          />
        )
      }
      footer={
        result ? (
          <ResultButtons state={state} image={result.image} />
        ) : source ? (
          <RunButton tool={tool} state={state} source={source} />
        ) : (
          picked &&
          action === undefined && (
            <AppButton
              icon={RetryIcon}
              label={copyText('ارسال دوبارهٔ عکس')}
              onPress={() => void state.sendAgain()}
              data-testid="image-send-again"
            />
          )
        )
      }
    >
      <ActionProgress slug={tool.slug} actions={state.actions} warnings={['maintenance', 'MAINTENANCE']} isBinding />
      <Column gap={16}>
        {!result && !source && !picked && <AboutTool tool={tool} />}
        {!config.available && (
          <CalloutCard
            tone="warning"
            icon={MaintenanceIcon}
            message={copyText('در حال آماده‌سازی')}
            data-testid="image-unavailable"
          />
        )}
        <ToolSignInCard
          slug={tool.slug}
          message={copyText(
            'برای کار با عکس وارد حساب کاربری شوید؛ عکس‌ها و نتیجه‌ها فقط برای خود شما نگه داشته می‌شوند.',
          )}
          data-testid="image-sign-in"
        />
        {isCustomer && <ImageWork tool={tool} state={state} />}
      </Column>
    </PageFrame>
  )
}

interface ImageWorkProps {
  tool: AiToolDefinition
  state: ImageToolState
}

/** One thing after the other: a photo to choose, what to do with it, and what has come of that. */
function ImageWork({ tool, state }: ImageWorkProps) {
  // Subscribes for itself, so it gets the changes of the state without having the three fields
  // passed down.
  const { source, picked, result } = useNotifierState(state)
  const top = useRef<HTMLDivElement>(null)
  // The effect hangs on the run's id and not on the result object: a result that is replaced under
  // the same id doesn't scroll the page again, while a new run does.
  const runId = result?.run.runId
  // Whoever had the tool begin from below its options would look at the end of the result.
  useEffect(() => {
    // Effects run after the new content is in the document, so the result is already in place when
    // the page scrolls to its beginning. While there is no result the id is undefined and nothing
    // moves.
    if (runId !== undefined) reveal(top.current, 'start')
  }, [runId])
  // The card for choosing shows only when all three are missing. A photo that is picked but has no
  // source yet already leaves it and shows the source card, without options, because those need
  // the source.
  if (!source && !picked && !result) return <PickCard state={state} />
  // The same element holds the source and later the result, so the ref stays valid through the
  // change. Its scroll margin leaves 16 pixels free above the result.
  return (
    <div ref={top} style={{ scrollMarginBlock: 16 }}>
      {result ? (
        <ImageResultPanel tool={tool} state={state} />
      ) : (
        <Column gap={16}>
          <SourceCard state={state} />
          {source && <ImageOptions state={state} source={source} />}
        </Column>
      )}
    </div>
  )
}
