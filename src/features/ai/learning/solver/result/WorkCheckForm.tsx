/*
 * Takes a student's own solution as text or photos in a sheet and has it checked. The form holds
 * no draft of its own: changes go to the solver state through fillWork and come back through
 * workOf, so closing the sheet loses nothing. openWorkCheck waits for the sheet, runs the check
 * and compares the work before and after it, to see whether the sheet must open again.
 */
import { useNotifierState } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { TextInputCard } from '#features/ai/hub/input/TextInputCard.tsx'
import { optionLabel } from '#features/ai/hub/tools/tool-option.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CheckIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { Text } from '#ui/text/Text.tsx'
import { type EducationToolConfig, maxImages } from '../../records/education-config.ts'
import type { SolvedQuestion } from '../../records/solved-question.ts'
import { formulaDirection } from '../input/formula-direction.ts'
import { PhotoInput } from '../input/PhotoInput.tsx'
import type { QuestionSolverState } from '../question-solver-state.ts'
import { workOf } from '../solver-values.ts'

/**
 * Names both the chip and the sheet, so the two read the same. It uses the plain copyText, as it
 * is also called outside rendering, where no hook may run.
 */
export const workCheckLabel = ({ actions }: EducationToolConfig): string =>
  optionLabel(actions, 'check_work', copyText('بررسی راه‌حل من'))

/** Asks for the student's own work on the open question, and has it checked. */
export async function openWorkCheck(state: QuestionSolverState, question: SolvedQuestion, isRead = false) {
  const isWanted = await showUserSheet<true>(state.container, {
    title: workCheckLabel(state.state.config),
    build: (close) => <WorkCheckForm state={state} isRead={isRead} onSubmit={() => close(true)} />,
  })
  // Only the submit button closes the sheet with true; otherwise nothing is sent.
  if (!isWanted) return
  // Has to be read before the check, which may replace the work in the state; afterwards there
  // would be nothing to compare with.
  const { photos } = workOf(state.state)
  await state.checkWork(question)
  // Read afresh from the state. Two photos before, none now and some text means that the sheet
  // opens again with isRead set. Work sent as text alone had no photos before, so it never leads
  // to a second round.
  const work = workOf(state.state)
  // What was read from the photos is to be looked at first.
  if (photos.length > 0 && work.photos.length === 0 && work.text) await openWorkCheck(state, question, true)
}

interface WorkCheckFormProps {
  state: QuestionSolverState
  /** What the field holds comes from photos. */
  isRead: boolean
  /**
   * Called only when there is text other than blanks or at least one photo; until then the button
   * has no press handler.
   */
  onSubmit: () => void
}

function WorkCheckForm({ state, isRead, onSubmit }: WorkCheckFormProps) {
  const copyText = useCopyText()
  const values = useNotifierState(state)
  const { config, offersPhotos } = values
  // Gives blank work when the stored one belongs to another question, so an earlier draft never
  // shows up here. The photo handler below calls workOf again on the current state, since the list
  // of this render may be outdated by the time a change arrives.
  const { text, photos } = workOf(values)
  return (
    <Column gap={16}>
      <Text color="text-muted" lineHeight={1.7}>
        {copyText(
          isRead
            ? 'این متن از روی عکس خوانده شده است؛ پیش از بررسی، با برگه مقایسه‌اش کنید و اشتباه‌هایش را درست کنید.'
            : 'راه‌حل خودتان را مرحله‌به‌مرحله بنویسید یا از برگه‌تان عکس بگیرید؛ اولین اشتباه و قدم درست بعدی را می‌گوییم.',
        )}
      </Text>
      <TextInputCard
        value={text}
        onChange={(text) => state.fillWork({ text })}
        hint={copyText('راه‌حل من…')}
        dir={formulaDirection(text)}
        minLines={4}
        maxLines={10}
        data-testid="work-text"
      />
      {offersPhotos && photos.length > 0 && (
        <Text type="body-3" color="text-muted" data-testid="work-photos">
          {copyText('{n} عکس انتخاب شد', { n: photos.length })}
        </Text>
      )}
      {offersPhotos && (
        <PhotoInput
          name="work"
          photos={photos}
          max={maxImages(config)}
          onChange={(change) => state.fillWork({ photos: change(workOf(state.state).photos) })}
        />
      )}
      <AppButton
        icon={CheckIcon}
        label={copyText('بررسی کن')}
        onPress={text.trim() || photos.length > 0 ? onSubmit : undefined}
        data-testid="work-submit"
      />
    </Column>
  )
}
