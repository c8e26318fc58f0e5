/*
 * Shows the text of a question with its options, a described figure and a note on what is missing
 * from it. It works from the question alone and starts no action. Whether an option is marked as
 * right follows from the solution, so the mark appears when a question with a visible answer is
 * passed in.
 */
import { Shapes } from 'lucide-react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { SolvedQuestion } from '../../records/solved-question.ts'
import { QuestionOptionRow } from '../../text/QuestionOptionRow.tsx'
import { StudyLine } from '../../text/StudyLine.tsx'
import { StudyRichText } from '../../text/StudyRichText.tsx'
import { isChecked } from './is-checked.ts'

/** What was asked; the right option is marked once the answer shows. */
export function QuestionCard({ question }: { question: SolvedQuestion }) {
  const copyText = useCopyText()
  const { number, prompt, options, language, visual, missing, solution } = question
  // A prompt that is null, empty or only spaces gives no card at all, even if there are options.
  if (!prompt?.trim()) return null
  // The key is withheld while the answer is hidden, as marking the option would give it away. It
  // is null then and without a solution, so no option matches; with a visible answer `b`, only the
  // option with key `b` gets a tone.
  const rightKey = solution && !solution.isAnswerHidden ? solution.answerKey : null
  // The success tone is kept for answers that pass `isChecked`; others are marked with the plain
  // accent.
  const rightTone = isChecked(question) ? 'success' : 'accent'
  // Options of an English question are forced to run from left to right; for other languages no
  // direction is set here.
  return (
    <AppCard padding={16} data-testid="solver-question">
      <Column gap={12}>
        <Text as="h2" type="heading-6">
          {number === null ? copyText('سؤال') : copyText('سؤال {n}', { n: number })}
        </Text>
        <StudyRichText text={prompt} lineHeight={1.9} />
        {options.length > 0 && (
          <Column gap={8}>
            {options.map((option) => (
              <QuestionOptionRow
                key={option.key}
                option={option}
                dir={language === 'en' ? 'ltr' : undefined}
                tone={option.key === rightKey ? rightTone : undefined}
              />
            ))}
          </Column>
        )}
        <StudyLine icon={Shapes} tone="neutral" label={copyText('شکل')} text={visual} />
        <StudyLine icon={WarningIcon} tone="warning" label={copyText('بخشی از سؤال دیده نمی‌شود')} text={missing} />
      </Column>
    </AppCard>
  )
}
