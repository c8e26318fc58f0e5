/*
 * Puts the solver's page together: the progress of the current action on top, then the form or a
 * row that brings it back, then the open question and, where the config asks for it, a card for
 * signing in. The `QuestionSolverState` made here holds the values, and the parts below read from
 * it and call its methods. The form and an open question can show together, as when the user
 * composes a new one.
 */
import { SquarePen } from 'lucide-react'
import { useContainer, useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ToolSignInCard } from '#features/ai/hub/access/ToolSignInCard.tsx'
import { useToolState } from '#features/ai/hub/actions/use-tool-state.ts'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { ImageIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { questionLocation, solverPath } from '../locations.ts'
import { useOwnLocation } from '../use-own-location.ts'
import { SolverForm } from './input/SolverForm.tsx'
import { QuestionSolverState } from './question-solver-state.ts'
import { OpenQuestion } from './result/OpenQuestion.tsx'
import { SolverMenu } from './SolverMenu.tsx'
import { mendableResults, type SolverStart } from './solver-values.ts'

/** Solves questions step by step, from a text or a photo. */
export function QuestionSolverScreen({ tool, ...start }: SolverStart & { tool: AiToolDefinition }) {
  const copyText = useCopyText()
  const container = useContainer()
  const [values, state] = useToolState(tool, (known) => new QuestionSolverState(container, known, start))
  // The running action lives in `state.actions`, a notifier of its own, so it needs a subscription
  // beside `values`. While it is set, the row for a new question has no handler.
  const { action } = useNotifierState(state.actions)
  const { config, question, isComposing } = values
  // Passes the id of the open question, or undefined when none is open, so the address can follow
  // what the page shows.
  useOwnLocation(solverPath, question?.id, questionLocation)
  return (
    <PageFrame title={tool.name || copyText('حل سؤال')} actions={<SolverMenu state={state} />} dragHidesKeyboard>
      <ActionProgress
        slug={tool.slug}
        actions={state.actions}
        warnings={mendableResults}
        steps={{
          insist: {
            label: copyText('با همین عکس ادامه بده'),
            icon: ImageIcon,
            // Repeats the last request with `insist` set. The state looks for an error action of
            // this same name before it drops the ids of the sent photos.
            onPress: () => void state.insist(),
          },
        }}
      />
      <Column gap={16}>
        {!question || isComposing ? (
          <SolverForm tool={tool} state={state} />
        ) : (
          <AppCard padding={0}>
            <ActionRow
              icon={SquarePen}
              title={copyText('سؤال تازه')}
              onPress={action === undefined ? () => state.fill({ isComposing: true }) : undefined}
              data-testid="solver-compose-row"
            />
          </AppCard>
        )}
        {question && <OpenQuestion tool={tool} state={state} question={question} />}
        {config.signInForMore && (
          <ToolSignInCard
            slug={tool.slug}
            message={copyText(
              'با ورود به حساب، از روی عکس سؤال حل کنید، راه‌حل خودتان را بررسی کنید، سؤال مشابه بسازید و سؤال‌هایتان نگه داشته می‌شوند.',
            )}
            data-testid="solver-sign-in"
          />
        )}
      </Column>
    </PageFrame>
  )
}
