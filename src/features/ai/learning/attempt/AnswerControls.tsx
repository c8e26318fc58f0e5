/*
 * Draws the controls for answering one question and reports what the user does to
 * `state.document`. `AnswerControls` works out from the attempt, the question and the running
 * action whether the answer may still change, then hands these flags to one of four variants. A
 * single or true/false choice goes to `choose` with one press, while ticks and typed text wait in
 * the document state for a press that calls `handIn`. The variants hold no state themselves and
 * read everything back from there.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CheckIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import { isExam, type QuizAttempt } from '../records/quiz-attempt.ts'
import { isAnswered, optionVerdict, type QuizQuestion } from '../records/quiz-question.ts'
import { StudyRichText } from '../text/StudyRichText.tsx'
import { AnswerTile } from './AnswerTile.tsx'
import { answerOn } from './given-answers.ts'
import type { QuizAttemptState } from './quiz-attempt-state.ts'

export interface QuestionProps {
  attempt: QuizAttempt
  question: QuizQuestion
  state: QuizAttemptState
  /**
   * Set for text that runs left to right; it also switches the field for typed answers to English.
   */
  dir?: 'ltr'
}

/** Where a question is answered, in the way that its type asks for. */
export function AnswerControls(props: QuestionProps) {
  const { attempt, question, state } = props
  const { saving, isTimeUp = false } = useNotifierState(state.document)
  const { action } = useNotifierState(state.actions)
  // Being revealed closes a question in practice only; in an exam it locks nothing, so no verdict
  // shows on the tiles either.
  const isLocked = question.isRevealed && !isExam(attempt)
  // Submitting blocks input just as the end of time does, so that no answer changes here while the
  // attempt is being closed.
  const isEnding = isTimeUp || action === 'submit'
  // In an exam one may change one's mind while an answer is on its way: the last one counts.
  const isWaiting = saving === question.id && !isExam(attempt)
  // In practice, with the answer to `q1` on its way, `isWaiting` is true for `q1` alone: its
  // controls pause and those of other questions stay active.
  const controls = { ...props, isLocked, isEnding, isActive: !isLocked && !isWaiting && !isEnding }
  if (question.type === 'single_select') return <SingleChoice {...controls} />
  if (question.type === 'multi_select') return <MultipleChoice {...controls} />
  // Whatever type is not named here ends in a text field, `open_ended` and unknown ones alike.
  return question.type === 'true_false' ? <TrueOrFalse {...controls} /> : <TypedAnswer {...controls} />
}

interface ControlsProps extends QuestionProps {
  /** The verdict is known. */
  isLocked: boolean
  /** No answer counts any more. */
  isEnding: boolean
  /**
   * Neither locked, waiting nor ending. While it is false, the variants pass on no handler for
   * choosing or handing in.
   */
  isActive: boolean
}

function SingleChoice({ question, state, dir, isLocked, isActive }: ControlsProps) {
  const { given } = useNotifierState(state.document)
  const answer = answerOn(question, given)
  return (
    <Options
      question={question}
      dir={dir}
      isLocked={isLocked}
      isSelected={(key) => answer === key}
      onSelect={isActive ? (key) => state.document.choose(question, key) : undefined}
    />
  )
}

function MultipleChoice({ question, state, dir, isLocked, isActive }: ControlsProps) {
  const copyText = useCopyText()
  const { given, ticked } = useNotifierState(state.document)
  const answer = answerOn(question, given)
  // Ticks win over the given answer, and so would an empty list of them, since `??` passes over
  // only null and undefined. Whoever unticks everything must not see the old answer ticked again.
  const selected = ticked.get(question.id) ?? (Array.isArray(answer) ? answer : [])
  return (
    <>
      <Options
        question={question}
        dir={dir}
        isLocked={isLocked}
        isMultiple
        isSelected={(key) => selected.includes(key)}
        onSelect={isActive ? (key) => state.document.tick(question, key) : undefined}
      />
      {!isLocked && (
        <AppButton
          variant="secondary"
          icon={CheckIcon}
          label={copyText('ثبت جواب')}
          onPress={isActive && selected.length > 0 ? () => void state.document.handIn(question) : undefined}
          data-testid={`attempt-save-${question.id}`}
        />
      )}
    </>
  )
}

interface OptionsProps {
  question: QuizQuestion
  dir?: 'ltr'
  isLocked: boolean
  isMultiple?: boolean
  isSelected: (key: string) => boolean
  /**
   * Left out while nothing may be chosen; the tiles then get no handler either, which disables
   * their inputs.
   */
  onSelect?: (key: string) => void
}

/**
 * Asks for verdicts only once the question is locked. Until then they stay undefined, which makes
 * a tile show its radio or checkbox instead of a verdict icon.
 */
function Options({ question, dir, isLocked, isMultiple, isSelected, onSelect }: OptionsProps) {
  return (
    <Column gap={8}>
      {question.options.map(({ key, label, text }) => (
        <AnswerTile
          key={key}
          name={question.id}
          isMultiple={isMultiple}
          isSelected={isSelected(key)}
          verdict={isLocked ? optionVerdict(question, key) : undefined}
          onSelect={onSelect && (() => onSelect(key))}
          dir={dir}
          data-testid={`option-${question.id}-${key}`}
        >
          {/* Texts begin below each other. */}
          <Text color="text-secondary" style={{ minInlineSize: '1.75em' }}>{`${label})`}</Text>
          <StudyRichText text={text} dir={dir} lineHeight={1.7} style={{ flex: 1, minInlineSize: 0 }} />
        </AnswerTile>
      ))}
    </Column>
  )
}

function TrueOrFalse({ question, state, isLocked, isActive }: ControlsProps) {
  const copyText = useCopyText()
  const { given } = useNotifierState(state.document)
  const answer = answerOn(question, given)
  // Marks only the chosen tile, with the verdict on the answer. If true was chosen and
  // `question.correct` is false, the true tile gets false and the other one undefined. While
  // `correct` is null neither is marked.
  const verdictOn = (value: boolean) => {
    if (!isLocked || question.correct === null || answer !== value) return undefined
    return question.correct
  }
  return (
    <Row gap={8}>
      {[true, false].map((value) => (
        <AnswerTile
          key={`${value}`}
          name={question.id}
          isSelected={answer === value}
          verdict={verdictOn(value)}
          onSelect={isActive ? () => state.document.choose(question, value) : undefined}
          data-testid={`tf-${question.id}-${value}`}
        >
          <Text weight={700}>{copyText(value ? 'صحیح' : 'غلط')}</Text>
        </AnswerTile>
      ))}
    </Row>
  )
}

/**
 * The field does not go by `isActive`: typing may go on while an answer is being saved, and only a
 * locked question or the end of the attempt disables it.
 */
function TypedAnswer({ attempt, question, state, dir, isLocked, isEnding, isActive }: ControlsProps) {
  const copyText = useCopyText()
  const { given, texts, saving } = useNotifierState(state.document)
  const { id } = question
  const isLong = question.type === 'open_ended'
  // Typed text comes first even when it is empty, so a field that was just cleared does not fill
  // up with the given answer again.
  const text = texts.get(id) ?? String(answerOn(question, given) ?? '')
  // Meant for an exam answer that the question itself already carries; as soon as `given` has an
  // entry for this id, the note goes.
  const isStored = isExam(attempt) && isAnswered(question) && !given.has(id)
  return (
    <>
      <ProseField
        value={text}
        onChange={(typed) => state.document.type(question, typed)}
        language={dir && 'en'}
        hint={copyText(isLong ? 'پاسخ خود را بنویسید…' : 'جواب…')}
        minLines={isLong ? 4 : 1}
        maxLines={isLong ? 10 : 3}
        disabled={isLocked || isEnding}
        data-testid={`text-${id}`}
      />
      {!isLocked && (
        <AppButton
          variant="secondary"
          icon={CheckIcon}
          label={copyText('ثبت جواب')}
          loading={saving === id}
          onPress={isActive && text.trim() ? () => void state.document.handIn(question) : undefined}
          data-testid={`attempt-save-${id}`}
        />
      )}
      {isStored && (
        <Text type="body-3" color="text-muted" data-testid={`attempt-stored-${id}`}>
          {copyText('جواب ذخیره شده است.')}
        </Text>
      )}
    </>
  )
}
