import { SquarePen } from 'lucide-react'
import { useEffect, useRef } from 'react'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToolErrorCard } from '#features/ai/hub/access/ToolErrorCard.tsx'
import { useGuestRuns } from '#features/ai/hub/access/use-guest-runs.ts'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { CommunicationSignInCard } from './CommunicationSignInCard.tsx'
import { typeWord, writerTitle } from './communication-config.ts'
import { CommunicationWriterScreenState, type WriterStart } from './communication-writer-screen-state.ts'
import { ComposeForm } from './compose/ComposeForm.tsx'
import { CommunicationResult } from './result/CommunicationResult.tsx'
import { WriterActions } from './WriterActions.tsx'

/** Letters or e-mails, from the request to the text that is ready to send. */
export function CommunicationWriterScreen({ tool, ...start }: WriterStart & { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  const [values, state] = useToolState(tool, (known) => new CommunicationWriterScreenState(container, known, start))
  const open = useNotifierState(state.document)
  const { action, error } = useNotifierState(state.actions)
  const { isUsedUp } = useGuestRuns(tool, state.actions)
  const { config, isComposing, mode } = values
  const isWriting = action === 'write' || action === 'reply' || action === 'open'
  const isFormShown = !open || isComposing

  const news = useRef<HTMLDivElement>(null)
  const result = useRef<HTMLDivElement>(null)
  useEffect(() => {
    if (isWriting || error) reveal(news.current, 'nearest')
  }, [isWriting, error])

  const submit = async () => {
    if (await state.submit()) requestAnimationFrame(() => reveal(result.current, 'start'))
  }

  const isOfferedInForm = isFormShown && mode === 'reply' && !hasAction(config, 'reply')
  const offersSignIn = (config.signInForMore || isUsedUp) && !isOfferedInForm

  return (
    <PageFrame
      title={tool.name || copyText(writerTitle(tool.slug))}
      actions={<WriterActions state={state} slug={tool.slug} />}
      dragHidesKeyboard
    >
      <Column gap={16}>
        {isFormShown ? (
          <ComposeForm tool={tool} state={state} openedToReply={start.isReply} onSubmit={() => void submit()} />
        ) : (
          <AppCard padding={0}>
            <ActionRow
              icon={SquarePen}
              title={copyText('{x} تازه یا تغییر درخواست', { x: typeWord(config) })}
              onPress={action === undefined ? () => state.fill({ isComposing: true }) : undefined}
              data-testid="communication-compose-row"
            />
          </AppCard>
        )}
        {(isWriting || error) && (
          <div ref={news} style={{ scrollMarginBlock: 24 }}>
            {isWriting && <ActionProgress actions={state.actions} />}
            <ToolErrorCard slug={tool.slug} actions={state.actions} />
          </div>
        )}
        {open && (
          <div ref={result} style={{ scrollMarginBlock: 12 }}>
            <CommunicationResult tool={tool} state={state} open={open} />
          </div>
        )}
        {offersSignIn && <CommunicationSignInCard slug={tool.slug} isLetter={config.isLetter} />}
      </Column>
    </PageFrame>
  )
}
