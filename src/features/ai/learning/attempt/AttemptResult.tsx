/*
 * Shows the score of an attempt, its questions one by one, and the ways to go on. `AttemptResult`
 * lays out the page, and `Steps` offers what the counts, the tool's config and the catalogue
 * together permit. Work starts in `state` or through `onRestart`, and `state.actions` tells which
 * action is under way. As long as there is one, the buttons drawn here take no press.
 */
import { ChartNoAxesColumn, ListChecks } from 'lucide-react'
import { useNavigator } from '#core/navigation/react.tsx'
import { useNotifierState, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ActionProgress } from '#features/ai/hub/result/ActionProgress.tsx'
import { IconTitleRow } from '#features/ai/hub/result/IconTitleRow.tsx'
import { RunFooter } from '#features/ai/hub/result/RunFooter.tsx'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { aiToolRoutePath } from '#features/ai/hub/tools/ai-tool-route.ts'
import { aiToolCatalogueProvider } from '#features/ai/hub/tools/providers.ts'
import { hasAction } from '#features/ai/hub/tools/tool-config.ts'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { ClockIcon, EditIcon, LayersIcon, RetryIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { InSteps } from '#ui/layout/InSteps.tsx'
import { PageBody } from '#ui/layout/PageBody.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { type QuizAttempt, QuizAttemptResult } from '../records/quiz-attempt.ts'
import { QuestionResultRow } from './QuestionResultRow.tsx'
import type { QuizAttemptState } from './quiz-attempt-state.ts'
import { ScoreCard } from './ScoreCard.tsx'

interface AttemptResultProps {
  tool: AiToolDefinition
  attempt: QuizAttempt
  state: QuizAttemptState
  dir?: 'ltr'
  /**
   * The caller begins the new attempt; the button only follows the action named `restart` to show
   * that it is loading.
   */
  onRestart: () => void
}

/** What came of an attempt, and how to go on from it. */
export function AttemptResult({ tool, attempt, state, dir, onRestart }: AttemptResultProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // Feedback is asked for on this run. Without a run, or while an action is under way, the footer
  // is left out.
  const { run } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  // One action at a time: whichever button began it, all of them lose their handlers, while only
  // its own shows as loading.
  const isBusy = action !== undefined
  // An attempt that has no result yet is drawn from an empty one, so the parts below need no
  // checks for null.
  const result = attempt.result ?? QuizAttemptResult.fromJson({})
  // Topics appear only from two on. An attempt that has expired gets its notice below the score,
  // which is shown either way.
  return (
    <PageBody>
      <ActionProgress slug={tool.slug} actions={state.actions} />
      <Column gap={16} data-testid="attempt-result">
        <ScoreCard result={result} />
        {attempt.status === 'expired' && (
          <ToneLine icon={ClockIcon} tone="warning">
            {copyText('وقت آزمون تمام شد؛ جواب‌هایی که ثبت کرده بودید حساب شد.')}
          </ToneLine>
        )}
        {result.topics.length > 1 && <Topics result={result} />}
        <Steps attempt={attempt} result={result} state={state} />
        <Row gap={8}>
          <div style={{ flex: 1 }}>
            <AppButton
              variant="ghost"
              icon={RetryIcon}
              label={copyText('شروع دوباره')}
              loading={action === 'restart'}
              onPress={isBusy ? undefined : onRestart}
              data-testid="attempt-again"
            />
          </div>
          <div style={{ flex: 1 }}>
            <AppButton
              variant="ghost"
              label={copyText('بازگشت به آزمون')}
              onPress={isBusy ? undefined : () => navigator.pop()}
              data-testid="attempt-back"
            />
          </div>
        </Row>
        {run && !isBusy && <RunFooter tool={tool} run={run} question={copyText('این تصحیح مفید بود؟')} />}
        <IconTitleRow icon={ListChecks} title={copyText('سؤال‌ها')} />
        <Column gap={8}>
          <InSteps>
            {attempt.questions.map((question) => (
              <QuestionResultRow key={question.id} question={question} dir={dir} />
            ))}
          </InSteps>
        </Column>
      </Column>
    </PageBody>
  )
}

/**
 * `topic` is the key of a row and so must differ between rows, while `label` is what the user
 * reads. With 3 correct of 5, the row fills 3 in for `c` and 5 for `n`.
 */
function Topics({ result }: { result: QuizAttemptResult }) {
  const copyText = useCopyText()
  return (
    <Column gap={8}>
      <IconTitleRow icon={ChartNoAxesColumn} title={copyText('به تفکیک موضوع')} />
      <AppCard padding={16}>
        <Column gap={12}>
          {result.topics.map(({ topic, label, correct, total }) => (
            <Row key={topic} gap={12} justify="between" data-testid={`topic-${topic}`}>
              <Text lines={2}>{label}</Text>
              <Text color="text-secondary" style={{ flex: 'none' }}>
                {copyText('{c} از {n}', { c: correct, n: total })}
              </Text>
            </Row>
          ))}
        </Column>
      </AppCard>
    </Column>
  )
}

/** What the AI can do with the answers. */
function Steps({
  attempt,
  result,
  state,
}: Pick<AttemptResultProps, 'attempt' | 'state'> & { result: QuizAttemptResult }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // The two AI steps pass two gates each: the feature is switched on in the config, and the action
  // is among those offered. If either is missing, the button is not drawn at all.
  const { config } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  // Undefined while the catalogue has no value, and also when the flashcard tool is not listed or
  // not available. The button is then left out instead of leading to a tool that cannot be used.
  const cards = useWatch(aiToolCatalogueProvider, ({ value }) =>
    value?.find(({ slug, availability }) => slug === 'flashcard_generator' && availability.available),
  )
  // Each step looks at other counts. With 2 pending, 0 incorrect and 1 unanswered, grading can be
  // offered and a quiz from mistakes cannot; flashcards can, since 0 + 1 is above 0.
  const { pending, incorrect, unanswered } = result
  // Holds back the way to the flashcards too, although that is plain navigation: its button does
  // not leave the page in the middle of an action.
  const isBusy = action !== undefined
  // The flashcard tool learns of the attempt through the query; the id is encoded so that a
  // character such as `&` cannot split it.
  return (
    <>
      {pending > 0 && config.features.has('ai_grading') && hasAction(config, 'grade') && (
        <AppButton
          icon={EditIcon}
          label={optionLabel(config.actions, 'grade')}
          loading={action === 'grade'}
          onPress={isBusy ? undefined : () => void state.gradeWritten()}
          data-testid="attempt-grade"
        />
      )}
      {incorrect > 0 && config.features.has('mistakes') && hasAction(config, 'generate') && (
        <AppButton
          variant="secondary"
          icon={ListChecks}
          label={copyText('آزمون تازه از اشتباه‌هایم')}
          loading={action === 'mistakes'}
          onPress={isBusy ? undefined : () => void state.makeQuizFromMistakes()}
          data-testid="attempt-mistakes"
        />
      )}
      {cards && incorrect + unanswered > 0 && (
        <AppButton
          variant="secondary"
          icon={LayersIcon}
          label={copyText('از اشتباه‌هایم فلش‌کارت بساز')}
          onPress={
            isBusy
              ? undefined
              : () => void navigator.push(`${aiToolRoutePath(cards)}?attempt=${encodeURIComponent(attempt.id)}`)
          }
          data-testid="attempt-flashcards"
        />
      )}
    </>
  )
}
