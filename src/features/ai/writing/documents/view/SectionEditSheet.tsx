/*
 * Edits a section's heading, level and text as one draft and passes the result to the caller's
 * `save`. Each field writes back a copy of the whole object with one property replaced, so the
 * three values stay together in the state that `useEditorDraft` holds. On saving, the heading is
 * trimmed while the text goes out exactly as typed.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import type { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { useEditorDraft } from '#features/ai/hub/texts/EditorDraft.tsx'
import { SaveButton } from '#features/ai/hub/texts/SaveButton.tsx'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'

/**
 * The same shape serves as the draft that comes in and as the result that goes out.
 */
export interface EditedSection {
  readonly heading: string
  /**
   * The sheet offers 2 (H2) and 3 (H3). Another number in the draft reaches `save` as it came,
   * unless the user picks one of the two.
   */
  readonly level: number
  /** With the citations as marks. */
  readonly text: string
}

interface SectionEditSheetProps {
  draft: EditedSection
  language?: string
  /**
   * Limits the heading; the text field is given no limit here.
   */
  maxHeadingLength: number
  actions: ToolActions
  save: (edited: EditedSection) => void
}

export function SectionEditSheet({ draft, language, maxHeadingLength, actions, save }: SectionEditSheetProps) {
  const copyText = useCopyText()
  const [section, setSection] = useEditorDraft(draft)
  const { heading, level, text } = section
  return (
    <Column gap={12}>
      <ProseField
        language={language}
        label={copyText('عنوان بخش')}
        value={heading}
        onChange={(heading) => setSection({ ...section, heading })}
        maxLength={maxHeadingLength}
        data-testid="section-heading"
      />
      <SegmentedChoice
        name="section-level"
        items={[
          { value: 2, label: copyText('عنوان اصلی (H2)') },
          { value: 3, label: copyText('زیرعنوان (H3)') },
        ]}
        selected={level}
        onSelect={(level) => setSection({ ...section, level })}
      />
      <ProseField
        language={language}
        label={copyText('متن بخش')}
        value={text}
        onChange={(text) => setSection({ ...section, text })}
        minLines={8}
        maxLines={18}
        data-testid="section-text"
      />
      <Text type="body-3" color="text-muted">
        {copyText('بندها را با یک خط خالی جدا کنید؛ ارجاع‌ها به‌صورت [1] بمانند (فقط شمارهٔ منابع موجود پذیرفته می‌شود).')}
      </Text>
      <SaveButton
        actions={actions}
        label={copyText('ذخیرهٔ بخش')}
        onSave={() => save({ heading: heading.trim(), level, text })}
        data-testid="section-save"
      />
    </Column>
  )
}
