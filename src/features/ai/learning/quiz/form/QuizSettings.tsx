/*
 * Shows the settings that are always in view and writes each change into the shared form. The
 * config decides which of them appear, and the chosen mode decides on its note and on the time
 * field. Values are not checked here: `toggleType` guards the kinds of question, and
 * `toQuizRequest` later reads the typed time.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { OptionChipGroup } from '#features/ai/hub/input/OptionChipGroup.tsx'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { wholeNumberFormatter } from '#ui/fields/input-formatters.ts'
import { QuantityStepper } from '#ui/fields/QuantityStepper.tsx'
import { SwitchLine } from '#ui/fields/SwitchLine.tsx'
import { ClockIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { limitOf } from '../../records/education-config.ts'
import { Setting } from '../../Setting.tsx'
import type { QuizGeneratorState } from '../quiz-generator-state.ts'

interface QuizSettingsProps {
  state: QuizGeneratorState
  /**
   * Set by the form view while an action runs, and handed on to each control below.
   */
  disabled: boolean
}

/**
 * The texts are in the source language and pass through `copyText` when drawn. The key type admits
 * undefined so that a form without a mode can be looked up directly.
 */
const modeNotes = new Map<string | undefined, string>([
  ['practice', 'بعد از هر جواب، درست یا نادرست بودن و توضیحش را می‌بینید.'],
  ['exam', 'نتیجه فقط بعد از ثبت آزمون نشان داده می‌شود.'],
  ['study', 'سؤال‌ها همراه جواب و توضیح نمایش داده می‌شوند.'],
])

/** How many questions, of which kinds, and how they are taken. */
export function QuizSettings({ state, disabled }: QuizSettingsProps) {
  const copyText = useCopyText()
  const { config, form } = useNotifierState(state)
  const { difficulties, types, modes, features } = config
  // A mode that is not in the map gives undefined, and the note is then left out.
  const note = modeNotes.get(form.mode)
  // Kinds and modes need at least one option to appear, the figures switch needs its feature, and
  // the time field needs both the timer feature and the mode "exam". Leaving exam mode hides the
  // time but does not clear it: a typed 45 is back when the user returns to "exam", and
  // `toQuizRequest` leaves it out in the meantime.
  return (
    <AppCard padding={16} data-testid="quiz-settings">
      <Column gap={16}>
        <QuestionCount state={state} disabled={disabled} />
        <TitledChoice
          title={copyText('سختی')}
          name="difficulty"
          options={difficulties}
          selected={form.difficulty}
          onChange={(difficulty) => state.fill({ difficulty })}
          disabled={disabled}
        />
        {types.length > 0 && (
          <Setting title={copyText('نوع سؤال‌ها')}>
            <Row wrap gap={8} data-testid="quiz-types">
              {types.map(({ key, label }) => (
                <SelectChip
                  key={key}
                  label={label}
                  selected={form.types.includes(key)}
                  disabled={disabled}
                  onPress={() => state.toggleType(key)}
                  data-testid={`type-${key}`}
                />
              ))}
            </Row>
          </Setting>
        )}
        {features.has('figures') && (
          <SwitchLine
            title={copyText('نمودار، شکل و جدول در سؤال‌ها')}
            checked={form.hasFigures}
            disabled={disabled}
            onChange={(hasFigures) => state.fill({ hasFigures })}
            data-testid="quiz-visuals"
          />
        )}
        {modes.length > 0 && (
          <Setting title={copyText('حالت آزمون')}>
            <OptionChipGroup
              label={copyText('حالت آزمون')}
              name="mode"
              options={modes}
              selected={form.mode}
              onChange={(mode) => state.fill({ mode })}
              disabled={disabled}
            />
            {note && (
              <Text type="body-3" color="text-muted" lineHeight={1.7} data-testid="quiz-mode-note">
                {copyText(note)}
              </Text>
            )}
          </Setting>
        )}
        {form.mode === 'exam' && features.has('timer') && (
          <AppTextField
            label={copyText('زمان امتحان (دقیقه)')}
            hint={copyText('بدون محدودیت')}
            start={<Icon icon={ClockIcon} size={20} color="text-muted" />}
            value={form.duration}
            onChange={(duration) => state.fill({ duration })}
            formatters={[wholeNumberFormatter]}
            inputMode="numeric"
            maxLength={4}
            disabled={disabled}
            data-testid="quiz-duration"
          />
        )}
      </Column>
    </AppCard>
  )
}

/**
 * The stepper bounds what is picked from here on. A number already in the form is lowered by
 * `fittedForm` when the tool's definition changes.
 */
function QuestionCount({ state, disabled }: QuizSettingsProps) {
  const copyText = useCopyText()
  const { config, form } = useNotifierState(state)
  // A limit of 0 counts as no limit: the stepper then gets infinity as its maximum, and the line
  // that names the maximum is not drawn. With a limit of 20 the stepper runs from 1 to 20 and the
  // line says 20.
  const most = limitOf(config, 'max_questions', 10)
  return (
    <Column>
      <QuantityStepper
        label={copyText('تعداد سؤال')}
        quantity={form.count}
        min={1}
        max={most || Number.POSITIVE_INFINITY}
        onChange={(count) => state.fill({ count })}
        disabled={disabled}
        data-testid="count"
      />
      {most > 0 && (
        <Text type="body-3" color="text-muted">
          {copyText('حداکثر {n} سؤال', { n: most })}
        </Text>
      )}
    </Column>
  )
}
