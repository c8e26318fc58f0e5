/*
 * Draws the form for a question: its photos or text, the solving mode, the subject and level, and
 * the button that sends it. The values live in `QuestionSolverState`; the fields read them through
 * a notifier and write them back with `fill`, `setInput` or `changePhotos`, so the form keeps no
 * copy. The button calls `state.solve()`, which checks the values itself before anything is sent.
 */
import { Camera, Lightbulb, Type } from 'lucide-react'
import { useEffect, useRef } from 'react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { GuestRuns } from '#features/ai/hub/access/GuestRuns.tsx'
import { RunButton } from '#features/ai/hub/access/RunButton.tsx'
import { AboutTool } from '#features/ai/hub/input/AboutTool.tsx'
import { OptionChipGroup } from '#features/ai/hub/input/OptionChipGroup.tsx'
import { TextInputCard } from '#features/ai/hub/input/TextInputCard.tsx'
import { IconTitleRow } from '#features/ai/hub/result/IconTitleRow.tsx'
import { ToneLine } from '#features/ai/hub/result/ToneLine.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import type { ToolOption } from '#features/ai/hub/tools/tool-option.ts'
import { reveal } from '#ui/effects/reveal.ts'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { CameraIcon, Icon, WarningIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { maxImages, maxInputChars } from '../../records/education-config.ts'
import type { QuestionSolverState } from '../question-solver-state.ts'
import { formulaDirection } from './formula-direction.ts'
import { PhotoInput } from './PhotoInput.tsx'

/** The question, and how it is to be solved. */
export function SolverForm({ tool, state }: { tool: AiToolDefinition; state: QuestionSolverState }) {
  const copyText = useCopyText()
  // `input` decides which field shows. Switching changes nothing else, so the typed text and the
  // photos both survive it.
  const { config, offersPhotos, input, text, mode, question, readId } = useNotifierState(state)
  const { action } = useNotifierState(state.actions)
  // Any action disables the fields, also one on the open question such as fetching a hint. Only
  // `solve` makes the submit button show that it is loading.
  const isBusy = action !== undefined

  const place = useRef<HTMLDivElement>(null)
  // `choose` sets `readId` when it puts the text of a photo into the form, which may be out of
  // sight then. As the effect depends on the id alone, correcting the text doesn't scroll the page
  // again.
  useEffect(() => {
    if (readId) reveal(place.current, 'start')
  }, [readId])

  // Parts without a real choice are left out: with a single mode there are no mode chips, and
  // without photos on offer there is no switch. The warning about a text read from a photo goes
  // away when the field is emptied, because `fill` then drops `readId`.
  return (
    <Column ref={place} gap={16} style={{ scrollMarginBlock: 12 }}>
      {!question && <AboutTool tool={tool} />}
      {offersPhotos && (
        <SegmentedChoice
          name="solver-input"
          items={[
            { value: 'photo', label: copyText('عکس سؤال'), icon: Camera },
            { value: 'text', label: copyText('متن سؤال'), icon: Type },
          ]}
          selected={input}
          disabled={isBusy}
          onSelect={(input) => state.setInput(input)}
        />
      )}
      {input === 'photo' ? (
        <QuestionPhotos state={state} disabled={isBusy} />
      ) : (
        <TextInputCard
          value={text}
          onChange={(text) => state.fill({ text })}
          onPaste={() => state.actions.clearError()}
          hint={config.placeholder ?? copyText('متن سؤال را بنویسید.')}
          dir={formulaDirection(text)}
          minLines={4}
          maxLines={12}
          maxChars={maxInputChars(config)}
          disabled={isBusy}
          data-testid="solver-text"
        />
      )}
      {input === 'text' && readId && (
        <AppCard padding={{ x: 16, y: 12 }} data-testid="solver-read">
          <ToneLine icon={WarningIcon} tone="warning">
            {copyText('این متن از روی عکس خوانده شده است؛ پیش از حل، با برگه مقایسه‌اش کنید و اشتباه‌هایش را درست کنید.')}
          </ToneLine>
        </AppCard>
      )}
      {config.modes.length > 1 && (
        <Column gap={8}>
          <IconTitleRow icon={Lightbulb} title={copyText('حالت حل')} />
          <OptionChipGroup
            name="mode"
            label={copyText('حالت حل')}
            options={config.modes}
            selected={mode}
            onChange={(mode) => state.fill({ mode })}
            disabled={isBusy}
          />
        </Column>
      )}
      <SubjectAndLevel state={state} disabled={isBusy} />
      <GuestRuns tool={tool} actions={state.actions} word={copyText('سؤال')} />
      <RunButton
        tool={tool}
        actions={state.actions}
        label={tool.submitLabel || copyText('حل سؤال')}
        loading={action === 'solve'}
        onPress={() => void state.solve()}
        data-testid="solver-submit"
      />
    </Column>
  )
}

/**
 * The values aren't handed down, as each part subscribes to the state itself; `disabled` comes
 * from the form, so that its parts lock together.
 */
interface FormPartProps {
  state: QuestionSolverState
  disabled: boolean
}

function QuestionPhotos({ state, disabled }: FormPartProps) {
  const copyText = useCopyText()
  const { config, photos } = useNotifierState(state)
  // The same number limits the picker and fills the hint below it. With a limit of 1 the hint is
  // left out.
  const max = maxImages(config)
  return (
    <AppCard padding={16} data-testid="solver-photos">
      <Column gap={12}>
        {photos.length === 0 && (
          <Row gap={12}>
            <Icon icon={CameraIcon} size={28} color="readable-accent" />
            <Text color="text-secondary" lineHeight={1.7} style={{ flex: 1 }}>
              {copyText('از سؤال در نور کافی و از روبه‌رو عکس بگیرید.')}
            </Text>
          </Row>
        )}
        <PhotoInput
          name="solver"
          photos={photos}
          max={max}
          onChange={(change) => state.changePhotos(change)}
          disabled={disabled}
        />
        {max > 1 && (
          <Text type="body-3" color="text-muted">
            {copyText('تا {n} عکس برای یک سؤال (مثلاً سؤالی که در دو صفحه است).', { n: max })}
          </Text>
        )}
      </Column>
    </AppCard>
  )
}

function SubjectAndLevel({ state, disabled }: FormPartProps) {
  const copyText = useCopyText()
  const { config, subject, level } = useNotifierState(state)
  const { subjects, levels } = config
  // `name` is used as the key given to `fill` and in the test id, so it has to be a field of the
  // state. The key `none` stands for no choice: it is selected while the value is undefined, and
  // choosing it for the level calls `fill({ level: undefined })`, so `solve` sends no level. No
  // real option may therefore use that key.
  const select = (name: 'subject' | 'level', label: string, options: readonly ToolOption[], selected?: string) =>
    options.length > 0 && (
      <OptionSelect
        label={label}
        options={[{ key: 'none', label: copyText('خودکار') }, ...options]}
        selected={selected ?? 'none'}
        onSelect={(key) => state.fill({ [name]: key === 'none' ? undefined : key })}
        disabled={disabled}
        data-testid={`solver-${name}`}
      />
    )
  // Stands after the hooks, which must run on every render. Null keeps an empty row out of the
  // form's column.
  if (subjects.length + levels.length === 0) return null
  // With five subjects and no levels there is one column, so the only select gets the whole width;
  // with both lists there are two.
  return (
    <EqualColumns columns={() => (subjects.length > 0 && levels.length > 0 ? 2 : 1)} gap={8}>
      {select('subject', copyText('درس'), subjects, subject)}
      {select('level', copyText('پایه'), levels, level)}
    </EqualColumns>
  )
}
