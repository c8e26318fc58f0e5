/*
 * Lets the user edit one section as plain text in a sheet. The section is turned into editable
 * text on opening, and that first text is kept as the measure of whether anything changed. While
 * typing, the editor tries the same conversion that saving uses, so the save button and the hint
 * follow what the save function would accept. The final value goes to the screen state's
 * editSection.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import type { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { useEditorDraft } from '#features/ai/hub/texts/EditorDraft.tsx'
import { showEditorSheet } from '#features/ai/hub/texts/editor-sheet.ts'
import { SaveButton } from '#features/ai/hub/texts/SaveButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import { isListSection, type ProductContent } from '../product-content.ts'
import { sectionLabel } from '../product-description-config.ts'
import type { ProductDescriptionScreenState } from '../product-description-screen-state.ts'
import { editableText, sectionValueOf } from './section-text.ts'

/** Has the user change a section by hand. */
export function openSectionEditor(state: ProductDescriptionScreenState, open: ProductContent, section: string) {
  const label = sectionLabel(state.state.config, section, open.sectionLabels)
  // Taken in the editable form, not the stored one, since the two can differ: a line break within
  // a list item has become a space here. Comparing with the stored value could show a change
  // nobody made.
  const before = editableText(open, section)
  const field = { section, label, before, language: open.language, actions: state.actions }
  return showEditorSheet(state, {
    title: label,
    draft: before,
    // Untouched text gives true without calling editSection, even where it would not convert, such
    // as a stored question without an answer. Changed text that does not convert gives false.
    async save(text) {
      const value = sectionValueOf(text, section)
      return text === before || (value !== undefined && state.editSection(section, value))
    },
    build: (draft, save) => <ProductSectionEditor {...field} draft={draft} save={save} />,
  })
}

interface ProductSectionEditorProps {
  section: string
  label: string
  language: string
  /** Can be saved as it is, whatever it lacks. */
  before: string
  draft: string
  actions: ToolActions
  save: (text: string) => void
}

function ProductSectionEditor(props: ProductSectionEditorProps) {
  const { section, label, language, before, draft, actions, save } = props
  const copyText = useCopyText()
  const [text, setText] = useEditorDraft(draft)
  const isEmpty = text.trim() === ''
  // Only questions and answers can be unfinished, as other sections convert from whatever is
  // typed. "Q1, A1, blank line, Q2" has a second block of one line, so it has no value yet. An
  // empty field would fail the same way, and is kept apart so that the hint does not turn red
  // before anything is typed.
  const isUnfinished = !isEmpty && text !== before && sectionValueOf(text, section) === undefined
  // Sections of plain text get false here, and so no hint at all.
  const hint =
    section === 'faq'
      ? 'هر پرسش در یک خط و پاسخش در خط بعد؛ میان پرسش‌ها یک خط خالی.'
      : isListSection(section) && 'هر مورد در یک خط.'
  return (
    <Column gap={16}>
      <Column gap={8}>
        {hint && (
          <Text type="body-3" color={isUnfinished ? 'danger' : 'text-muted'} role="status" data-testid="section-hint">
            {copyText(hint)}
          </Text>
        )}
        <ProseField
          hint={label}
          language={language}
          value={text}
          onChange={setText}
          minLines={3}
          maxLines={14}
          autoFocus
          data-testid="section-editor"
        />
      </Column>
      <SaveButton
        actions={actions}
        onSave={isEmpty || isUnfinished ? undefined : () => save(text)}
        data-testid="section-save"
      />
    </Column>
  )
}
