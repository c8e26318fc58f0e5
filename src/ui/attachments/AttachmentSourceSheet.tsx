import { useCopyText } from '#core/theme/copy-text.ts'
import { CameraIcon, DocumentIcon, ImageIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { type AttachmentRules, attachmentRulesText } from './attachment-rules.ts'

export type AttachmentSource = 'camera' | 'gallery' | 'file'

interface AttachmentSourceSheetProps {
  rules: AttachmentRules
  onChoose: (source: AttachmentSource) => void
}

export function AttachmentSourceSheet({ rules, onChoose }: AttachmentSourceSheetProps) {
  const copyText = useCopyText()
  return (
    <Column style={{ marginInline: -16 }} padding={{ bottom: 8 }}>
      <ActionRow
        icon={CameraIcon}
        title={copyText('دوربین')}
        subtitle={copyText('عکس بگیرید و پیوست کنید')}
        chevron={false}
        onPress={() => onChoose('camera')}
      />
      <ActionRow
        icon={ImageIcon}
        title={copyText('انتخاب از گالری')}
        subtitle={copyText('تصاویر گوشی')}
        chevron={false}
        onPress={() => onChoose('gallery')}
      />
      <ActionRow
        icon={DocumentIcon}
        title={copyText('افزودن فایل')}
        subtitle={attachmentRulesText(rules)}
        chevron={false}
        onPress={() => onChoose('file')}
      />
    </Column>
  )
}
