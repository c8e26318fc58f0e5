import { useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import type { ToolActions } from '#features/ai/hub/actions/tool-actions.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { SaveButton } from '#features/ai/hub/texts/SaveButton.tsx'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'

export interface EditedSection {
  readonly heading: string
  readonly level: number
  /** With the citations as marks. */
  readonly text: string
}

interface SectionEditSheetProps {
  draft: EditedSection
  language?: string
  maxHeadingLength: number
  actions: ToolActions
  save: (edited: EditedSection) => void
}

export function SectionEditSheet({ draft, language, maxHeadingLength, actions, save }: SectionEditSheetProps) {
  const copyText = useCopyText()
  const [heading, setHeading] = useState(draft.heading)
  const [level, setLevel] = useState(draft.level)
  const [text, setText] = useState(draft.text)
  return (
    <Column gap={12}>
      <ProseField
        language={language}
        label={copyText('عنوان بخش')}
        value={heading}
        onChange={setHeading}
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
        onSelect={setLevel}
      />
      <ProseField
        language={language}
        label={copyText('متن بخش')}
        value={text}
        onChange={setText}
        minLines={8}
        maxLines={18}
        data-testid="section-text"
      />
      <Text type="body-3" color="text-muted">
        {copyText('بندها را با یک خط خالی جدا کنید؛ ارجاعها بهصورت [1] بمانند (فقط شمارهٔ منابع موجود پذیرفته میشود).')}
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
