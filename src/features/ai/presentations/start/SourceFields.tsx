import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { DocumentInputField } from '#features/ai/hub/input/DocumentInputField.tsx'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { TextInputCard } from '#features/ai/hub/input/TextInputCard.tsx'
import { findTextInput } from '#features/ai/hub/tools/ai-tool-definition.ts'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { countCharacters } from '#ui/format/count-characters.ts'
import type { BuilderViewProps } from '../presentation-builder-state.ts'
import { useIsBusy } from '../use-is-busy.ts'

/** A text, a topic or a file. */
export function SourceFields({ tool, state }: BuilderViewProps) {
  const copyText = useCopyText()
  const { form } = useNotifierState(state)
  const isBusy = useIsBusy(state)
  const { inputType, topic, sourceText } = form
  return (
    <>
      {tool.inputTypes.length >= 2 && (
        <SegmentedChoice
          name="source"
          items={tool.inputTypes.map(({ key, label }) => ({ value: key, label }))}
          selected={inputType}
          onSelect={(key) => state.chooseInput(key)}
          disabled={isBusy}
        />
      )}
      {inputType === 'file' && <DocumentInputField input={state.file} file={form.sourceFile} disabled={isBusy} />}
      {inputType === 'text' && (
        <TextInputCard
          value={sourceText}
          onChange={(text) => state.fill({ sourceText: text })}
          hint={copyText('متنی را که ارائه از آن ساخته شود اینجا بگذارید')}
          minLines={6}
          maxLines={14}
          maxChars={findTextInput(tool)?.maxChars}
          count={countCharacters(sourceText)}
          data-testid="presentation-text"
        />
      )}
      {inputType === 'topic' && (
        <ProseField
          label={copyText('موضوع ارائه')}
          hint={copyText('مثلاً: انرژی‌های تجدیدپذیر در ایران')}
          value={topic}
          onChange={(text) => state.fill({ topic: text })}
          minLines={2}
          maxLines={4}
          data-testid="presentation-topic"
        />
      )}
    </>
  )
}
