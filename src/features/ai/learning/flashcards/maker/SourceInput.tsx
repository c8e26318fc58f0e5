/*
 * Shows the one input that fits the chosen source: a document with an optional page range, a long
 * text, or a topic. Each writes to its own member of the form through fill, so what was entered
 * for one source is still there after switching to another and back. PageRange appears only under
 * a document and only if the tool has that feature.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { DocumentInputField } from '#features/ai/hub/input/DocumentInputField.tsx'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { TextInputCard } from '#features/ai/hub/input/TextInputCard.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { wholeNumberFormatter } from '#ui/fields/input-formatters.ts'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { FlashcardMakerState } from '../flashcard-maker-state.ts'
import { maxTextLength } from './maker-form.ts'

interface SourceInputProps {
  state: FlashcardMakerState
  disabled: boolean
}

/** What the cards are made from. */
export function SourceInput({ state, disabled }: SourceInputProps) {
  const copyText = useCopyText()
  const { config, form } = useNotifierState(state)
  // The file shown comes from the form, while state.file does the choosing and brings a new file
  // back into the form through onChoose.
  if (form.source === 'document') {
    return (
      <Column gap={12} data-testid="fc-document">
        <DocumentInputField input={state.file} file={form.sourceFile} disabled={disabled} />
        {config.features.has('page_range') && <PageRange state={state} disabled={disabled} />}
      </Column>
    )
  }
  // Typing only fills in the text. Pasting also clears the last error, as the refused text is
  // probably being replaced.
  if (form.source === 'text') {
    return (
      <TextInputCard
        value={form.text}
        onChange={(text) => state.fill({ text })}
        onPaste={() => state.actions.clearError()}
        hint={config.placeholder || copyText('متن جزوه یا درس را اینجا بچسبانید…')}
        maxLines={12}
        maxChars={maxTextLength(config)}
        disabled={disabled}
        data-testid="fc-text"
      />
    )
  }
  // The last case has no test of its own: a source that is neither document nor text gets the
  // topic field.
  return (
    <ProseField
      value={form.topic}
      onChange={(topic) => state.fill({ topic })}
      hint={copyText('موضوع فلش‌کارت‌ها؛ مثلاً «ساختار یاخته»')}
      maxLength={300}
      data-testid="fc-topic"
    />
  )
}

function PageRange({ state, disabled }: SourceInputProps) {
  const copyText = useCopyText()
  const { form } = useNotifierState(state)
  // Pages stay strings in the form, so an empty field is simply an empty string, and
  // toMakerRequest turns them into numbers. Four characters allow pages up to 9999. The member is
  // both the value shown and the key that is filled in.
  const pageField = (member: 'pageStart' | 'pageEnd', label: string, testId: string) => (
    <div style={{ flex: 1, minInlineSize: 0 }}>
      <AppTextField
        label={copyText(label)}
        value={form[member]}
        onChange={(page) => state.fill({ [member]: page })}
        formatters={[wholeNumberFormatter]}
        inputMode="numeric"
        maxLength={4}
        disabled={disabled}
        data-testid={testId}
      />
    </div>
  )
  return (
    <Column gap={8}>
      <Text color="text-secondary" onPage>
        {copyText('فقط چند صفحه (اختیاری)')}
      </Text>
      <Row gap={12}>
        {pageField('pageStart', 'از صفحه', 'fc-page-start')}
        {pageField('pageEnd', 'تا صفحه', 'fc-page-end')}
      </Row>
    </Column>
  )
}
