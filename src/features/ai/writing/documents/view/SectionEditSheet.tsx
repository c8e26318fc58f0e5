import { useState } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SaveButton } from '#features/ai/hub/parts/SaveButton.tsx'
import type { ToolActions } from '#features/ai/hub/parts/tool-actions.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { SegmentedChoice } from '#ui/fields/SegmentedChoice.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { ArticleSection } from '../records/article-content.ts'
import { sectionEditText } from '../records/document-text.ts'

export interface SectionEditResult {
  readonly heading: string
  readonly level: number
  /** With the citations as marks. */
  readonly text: string
}

interface SectionEditSheetProps {
  section: ArticleSection
  maxHeadingLength: number
  actions: ToolActions
  /** True once it is stored. */
  save: (edited: SectionEditResult) => Promise<boolean>
  close: () => void
}

export function SectionEditSheet({ section, maxHeadingLength, actions, save, close }: SectionEditSheetProps) {
  const copyText = useCopyText()
  const [heading, setHeading] = useState(section.heading)
  const [level, setLevel] = useState(section.level)
  const [text, setText] = useState(() => sectionEditText(section))
  const saveSection = async () => {
    if (await save({ heading: heading.trim(), level, text })) close()
  }
  return (
    <Column gap={12}>
      <AppTextField
        label={copyText('عنوان بخش')}
        value={heading}
        onChange={setHeading}
        maxLength={maxHeadingLength}
        keepsDigits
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
      <AppTextField
        label={copyText('متن بخش')}
        value={text}
        onChange={setText}
        minLines={8}
        maxLines={18}
        keepsDigits
        textStyle={{ lineHeight: 1.9 }}
        data-testid="section-text"
      />
      <Text type="body-3" color="text-muted">
        {copyText('بندها را با یک خط خالی جدا کنید؛ ارجاعها بهصورت [1] بمانند (فقط شمارهٔ منابع موجود پذیرفته میشود).')}
      </Text>
      <SaveButton
        actions={actions}
        label={copyText('ذخیرهٔ بخش')}
        onSave={() => void saveSection()}
        data-testid="section-save"
      />
    </Column>
  )
}
