/*
 * Puts together the page on which letters or e-mails are written: progress, the form or a row that
 * brings it back, the result and a card that invites guests to sign in. The screen state does the
 * work, and this component follows its values, its open document and its actions. A submit goes
 * from the form to the state, and on success the page scrolls to the result.
 */
import { SquarePen } from 'lucide-react'
import { useRef } from 'react'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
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
  // While an action is set, the row that reopens the form gets no `onPress`, so the request cannot
  // be reopened from there in the meantime.
  const { action } = useNotifierState(state.actions)
  const { isUsedUp } = useGuestRuns(tool, state.actions)
  const { config, isComposing, mode } = values
  const writingLabel = copyText(config.isLetter ? 'در حال نوشتن نامه…' : 'در حال نوشتن ایمیل…')
  // With no open document the form is shown whatever `isComposing` says. With one, `isComposing`
  // puts the form above the result, and otherwise the row takes the form's place.
  const isFormShown = !open || isComposing

  // Stays null until a document is open, since the column that it points to is rendered only then.
  const result = useRef<HTMLDivElement>(null)
  const submit = async () => {
    // The first text mounts the result column, so the reveal waits for the next frame to give
    // React time to render it. A submit that does not succeed leaves the scroll position alone.
    if (await state.submit()) requestAnimationFrame(() => reveal(result.current, 'start'))
  }

  // Holds the card below back while the form is open in reply mode and the config has no 'reply'
  // action. Once the form is closed, the mode no longer matters.
  const isOfferedInForm = isFormShown && mode === 'reply' && !hasAction(config, 'reply')
  // Wanted if the server asks for it or the guest's runs are used up. The one element has two
  // possible places: it is handed to the result when a document is open, and otherwise stands
  // below the form.
  const signInCard = (config.signInForMore || isUsedUp) && !isOfferedInForm && (
    <CommunicationSignInCard slug={tool.slug} isLetter={config.isLetter} />
  )

  return (
    <PageFrame
      title={tool.name || copyText(writerTitle(tool.slug))}
      actions={<WriterActions tool={tool} state={state} />}
      dragHidesKeyboard
    >
      <ActionProgress slug={tool.slug} actions={state.actions} waitingLabel={open?.isGenerating && writingLabel} />
      <Column gap={16} style={{ flex: '1 0 auto' }}>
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
        {open && (
          <Column ref={result} style={{ flex: '1 0 auto', scrollMarginBlock: 12 }}>
            <CommunicationResult tool={tool} state={state} open={open} signInCard={signInCard} />
          </Column>
        )}
        {!open && signInCard}
      </Column>
    </PageFrame>
  )
}
