/*
 * Draws the whole screen of a caption or reel tool from one screen state. It watches three things:
 * the state's own values, the open document and the running action. From the last two it works out
 * whether a result is ready or awaited, and shows the result, a waiting view or the form, one at a
 * time. The run button in the footer goes with the form, so it is gone while a post is awaited or
 * shown.
 */
import { useEffect, useRef } from 'react'
import { useIsOnTop, useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { RunButton } from '#features/ai/hub/access/RunButton.tsx'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import { AwaitedText } from '#features/ai/hub/result/AwaitedText.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ComposeForm } from './compose/ComposeForm.tsx'
import { SocialResult } from './result/SocialResult.tsx'
import { SocialActions } from './SocialActions.tsx'
import { hasUsableResult } from './social-content.ts'
import { SocialContentScreenState, type SocialContentStart } from './social-content-screen-state.ts'
import { socialToolTitle } from './social-tool-title.ts'

/** Captions or scripts for reels, from the topic to the post that is ready to publish. */
export function SocialContentScreen({ tool, ...start }: SocialContentStart & { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const isOnTop = useIsOnTop()
  const [values, state] = useToolState(tool, (known) => new SocialContentScreenState(container, known, start))
  const open = useNotifierState(state.document)
  const { action } = useNotifierState(state.actions)
  const { config, elsewhere } = values
  // A usable result wins over waiting: the branches below test `isReady` first, so a post that can
  // be shown stays visible even while an action runs.
  const isReady = open !== undefined && hasUsableResult(open)
  // The 'generate' action alone doesn't count as waiting. The form stays in place with a loading
  // button until a document says it is generating or a result is usable.
  const isWaiting = action === 'open' || open?.isGenerating === true

  // The state may name another location for this screen. Moving there waits until the screen is on
  // top, since `replaceTop` acts on the topmost page.
  useEffect(() => {
    if (elsewhere && isOnTop) navigator.replaceTop(elsewhere)
  }, [elsewhere, isOnTop, navigator])

  // An empty anchor above the content, which gives `reveal` a target that exists in all three
  // views.
  const top = useRef<HTMLDivElement>(null)
  const generate = async () => {
    // The next frame lets the view that follows the form be drawn before scrolling to it. When
    // `generate` yields nothing truthy, the user stays where they are in the form.
    if (await state.generate()) requestAnimationFrame(() => reveal(top.current, 'start'))
  }

  return (
    <PageFrame
      title={tool.name || copyText(socialToolTitle(tool.slug))}
      actions={<SocialActions tool={tool} state={state} />}
      dragHidesKeyboard
      footer={
        !isReady &&
        !isWaiting && (
          <RunButton
            tool={tool}
            actions={state.actions}
            label={tool.submitLabel || copyText(config.isReel ? 'ساخت سناریو' : 'ساخت کپشن')}
            loading={action === 'generate'}
            onPress={() => void generate()}
            data-testid="social-generate"
          />
        )
      }
    >
      <div ref={top} style={{ scrollMarginBlock: 12 }} />
      <ActionProgress slug={tool.slug} actions={state.actions} waitingLabel={open?.isGenerating && state.busyLabel} />
      {isReady && <SocialResult tool={tool} state={state} open={open} />}
      {!isReady && isWaiting && <AwaitedText />}
      {!isReady && !isWaiting && <ComposeForm tool={tool} state={state} />}
    </PageFrame>
  )
}
