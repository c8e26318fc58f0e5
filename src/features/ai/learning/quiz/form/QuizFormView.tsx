/*
 * Lays out the form for a new quiz: the choice of source, the input for that source, the common
 * settings and a row that opens the rarer ones. It holds no values of its own; they come from the
 * shared generator state, and changes go back through that state's methods.
 */
import { BookOpenText } from 'lucide-react'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AboutTool } from '#features/ai/hub/input/AboutTool.tsx'
import { MoreSettingsRow } from '#features/ai/hub/input/MoreSettingsRow.tsx'
import { OptionChipGroup } from '#features/ai/hub/input/OptionChipGroup.tsx'
import { IconTitleRow } from '#features/ai/hub/result/IconTitleRow.tsx'
import type { AiToolDefinition } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { Column } from '#ui/layout/Column.tsx'
import type { QuizGeneratorState } from '../quiz-generator-state.ts'
import { openAdvancedSettings } from './advanced-settings.tsx'
import { QuizSettings } from './QuizSettings.tsx'
import { advancedCount, availableSources } from './quiz-form.ts'
import { SourceInput } from './SourceInput.tsx'

interface QuizFormViewProps {
  tool: AiToolDefinition
  state: QuizGeneratorState
}

/** What a new quiz is to be like. */
export function QuizFormView({ tool, state }: QuizFormViewProps) {
  const copyText = useCopyText()
  const { config, form } = useNotifierState(state)
  const open = useNotifierState(state.document)
  const { action } = useNotifierState(state.actions)
  // Whatever action is under way counts, opening an answer key as much as making a quiz.
  const isBusy = action !== undefined
  // Only sources that can be used now are listed. With fewer than two the chooser is left out, as
  // there would be nothing to choose.
  const sources = availableSources(config, state.start.questionIds)
  // Covers subject, level, language and scoring alone, so another difficulty or mode does not
  // raise the number.
  const count = advancedCount(form)
  return (
    <Column gap={16}>
      {!open && <AboutTool tool={tool} />}
      {sources.length > 1 && (
        <Column gap={8}>
          <IconTitleRow icon={BookOpenText} title={copyText('منبع سؤال‌ها')} />
          <OptionChipGroup
            label={copyText('منبع سؤال‌ها')}
            name="source"
            options={sources}
            selected={form.source}
            onChange={(source) => state.setSource(source)}
            disabled={isBusy}
          />
        </Column>
      )}
      <SourceInput state={state} disabled={isBusy} />
      <QuizSettings state={state} disabled={isBusy} />
      <MoreSettingsRow
        tool={tool}
        actions={state.actions}
        word={copyText('آزمون')}
        count={count}
        onOpen={isBusy ? undefined : () => void openAdvancedSettings(state)}
        data-testid="quiz-advanced"
      />
    </Column>
  )
}
