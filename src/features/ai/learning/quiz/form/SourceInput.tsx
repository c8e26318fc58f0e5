/*
 * Shows the one input that fits the form's source. Text, file and topic each have a form field of
 * their own, so changing the source and going back loses nothing that was entered. When a quiz is
 * made, only the value for the chosen source is sent.
 */
import { ListChecks } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { DocumentInputField } from '#features/ai/hub/input/DocumentInputField.tsx'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { TextInputCard } from '#features/ai/hub/input/TextInputCard.tsx'
import { Icon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { maxInputChars } from '../../records/education-config.ts'
import type { QuizGeneratorState } from '../quiz-generator-state.ts'

/** Where the questions come from. */
export function SourceInput({ state, disabled }: { state: QuizGeneratorState; disabled: boolean }) {
  const copyText = useCopyText()
  const { config, form } = useNotifierState(state)
  // These come from the start values, which are set once in the state's constructor, so they need
  // no subscription.
  const { questionIds } = state.start
  if (form.source === 'text') {
    return (
      <TextInputCard
        value={form.text}
        onChange={(text) => state.fill({ text })}
        onPaste={() => state.actions.clearError()}
        hint={copyText('متن درس، جزوه یا مقاله را اینجا بچسبانید…')}
        maxLines={12}
        maxChars={maxInputChars(config)}
        disabled={disabled}
        data-testid="quiz-text"
      />
    )
  }
  // Choosing goes through `state.file`, whose `onChoose` puts the file into the form; it comes
  // back here as `sourceFile`.
  if (form.source === 'document') {
    return <DocumentInputField input={state.file} file={form.sourceFile} disabled={disabled} />
  }
  // There is nothing to edit in this case, only a notice of how many solved questions are used.
  if (form.source === 'questions') {
    const text = questionIds.length === 1 ? 'آزمون از سؤالی که حل کردید' : 'آزمون از {n} سؤالی که حل کردید'
    return (
      <AppCard padding={16} fill="accent-soft" edge="accent" data-testid="quiz-from-questions">
        <Row gap={12}>
          <Icon icon={ListChecks} color="readable-accent" />
          <Text>{copyText(text, { n: questionIds.length })}</Text>
        </Row>
      </AppCard>
    )
  }
  // A topic is the fallback for any other source, just as `formProblem` checks the topic then.
  return (
    <ProseField
      value={form.topic}
      onChange={(topic) => state.fill({ topic })}
      hint={config.placeholder || copyText('موضوع آزمون را بنویسید.')}
      maxLength={300}
      data-testid="quiz-topic"
    />
  )
}
