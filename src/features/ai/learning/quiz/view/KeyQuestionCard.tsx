/*
 * Draws one quiz question with its solution laid open: a heading row, the prompt, an optional
 * figure, the options, then lines for the answer, explanation, rubric, source and a warning. The
 * question record supplies the content, while the parent decides through the two callbacks whether
 * a menu appears. The card keeps no state of its own, so a press goes straight to the parent, and
 * a changed question arrives as new props.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { BookIcon, DeleteIcon, InfoIcon, RetryIcon, SuccessIcon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ActionMenuButton } from '#ui/overlays/ActionMenuButton.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { RubricLine } from '../../attempt/QuestionSolution.tsx'
import type { QuizQuestion } from '../../records/quiz-question.ts'
import { QuestionOptionRow } from '../../text/QuestionOptionRow.tsx'
import { QuizFigureView } from '../../text/QuizFigureView.tsx'
import { StudyLine } from '../../text/StudyLine.tsx'
import { StudyRichText } from '../../text/StudyRichText.tsx'

interface KeyQuestionCardProps {
  /**
   * Options and correctKeys belong together: an option gets the success tone when its key is in
   * correctKeys. With options a, b, c and correctKeys holding b, the second row alone is toned;
   * with several keys, several rows are.
   */
  question: QuizQuestion
  /**
   * Either ltr or left out. It reaches the prompt, options and study lines, but not the heading
   * row, whose text is in the language of the interface.
   */
  dir?: 'ltr'
  /**
   * Blocks the whole menu rather than single entries, so neither change can be started from here
   * while it is set.
   */
  disabled: boolean
  /** Both only where the quiz can be changed. */
  onRegenerate?: () => void
  /**
   * The menu hangs on this callback: without it no menu is drawn, even if onRegenerate is given.
   * With it, the regenerate entry appears just when onRegenerate is also set.
   */
  onRemove?: () => void
}

/** A question with its answer. */
export function KeyQuestionCard({ question, dir, disabled, onRegenerate, onRemove }: KeyQuestionCardProps) {
  const copyText = useCopyText()
  // The three labels under the heading may be empty. Empty ones are filtered out before joining,
  // so a type and a topic without a difficulty give two parts and one separator, not a doubled
  // one.
  const { id, number, typeLabel, difficultyLabel, topic, prompt, figure, options, correctKeys } = question
  // The source line is skipped when its text equals the explanation, which would otherwise show
  // the same words twice. The closing warning needs the exact status "unverified"; a question with
  // any other status gets no such line.
  return (
    <AppCard padding={16} data-testid={`key-${id}`}>
      <Column gap={12}>
        <Row gap={8}>
          <Column grow>
            <Text type="heading-6">{copyText('سؤال {n}', { n: number })}</Text>
            <Text type="body-3" color="text-muted" lines={2}>
              {wrapLtrRuns([typeLabel, difficultyLabel, topic].filter(Boolean).join('، '))}
            </Text>
          </Column>
          {onRemove && (
            <Row flush="end" style={{ marginBlock: -4 }}>
              <ActionMenuButton
                label={copyText('گزینه‌ها')}
                disabled={disabled}
                data-testid={`key-menu-${id}`}
                actions={[
                  onRegenerate !== undefined && {
                    label: copyText('ساخت دوباره'),
                    icon: RetryIcon,
                    onPress: onRegenerate,
                    'data-testid': 'key-regenerate',
                  },
                  {
                    label: copyText('حذف سؤال'),
                    icon: DeleteIcon,
                    danger: true,
                    onPress: onRemove,
                    'data-testid': 'key-remove',
                  },
                ]}
              />
            </Row>
          )}
        </Row>
        <StudyRichText text={prompt} dir={dir} lineHeight={1.85} />
        {figure && <QuizFigureView figure={figure} />}
        {options.length > 0 && (
          <Column gap={6}>
            {options.map((option) => (
              <QuestionOptionRow
                key={option.key}
                option={option}
                dir={dir}
                tone={correctKeys.includes(option.key) ? 'success' : undefined}
              />
            ))}
          </Column>
        )}
        <StudyLine icon={SuccessIcon} tone="success" label={copyText('جواب')} text={question.answerText} dir={dir} />
        <StudyLine icon={InfoIcon} tone="neutral" text={question.explanation} dir={dir} />
        <RubricLine rubric={question.rubric} dir={dir} />
        {question.source !== question.explanation && (
          <StudyLine icon={BookIcon} tone="muted" text={question.source} dir={dir} />
        )}
        {question.verification === 'unverified' && (
          <StudyLine icon={WarningIcon} tone="warning" text={copyText('این سؤال به‌طور خودکار بررسی نشده است.')} />
        )}
      </Column>
    </AppCard>
  )
}
