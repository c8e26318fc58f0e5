/*
 * Draws the attachment part of the ticket form: a button with the file rules in it, the chips of
 * the picked files and one error line. It holds no state, so picking and removing go up to the
 * caller through the callbacks and come back as a new file list. The chips are left out while the
 * list is empty.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AttachmentChips } from '#ui/attachments/AttachmentChips.tsx'
import { type AttachmentRules, attachmentRulesText } from '#ui/attachments/attachment-rules.ts'
import { FieldError } from '#ui/fields/FieldError.tsx'
import { AttachIcon, Icon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { DashedBorder } from '#ui/surfaces/DashedBorder.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './create.module.css'

interface AttachmentsFieldProps {
  rules: AttachmentRules
  files: readonly File[]
  error?: string
  disabled: boolean
  onPick: () => void
  onRemove: (index: number) => void
}

/**
 * The button locks during sending and also once the list is full: with a `maxFiles` of 3 the third
 * file disables it, and removing one opens it again.
 */
export function AttachmentsField({ rules, files, error, disabled, onPick, onRemove }: AttachmentsFieldProps) {
  const copyText = useCopyText()
  return (
    <Column gap={12}>
      <button
        type="button"
        data-testid="ticket-attach"
        className={styles.attach}
        aria-label={copyText('ضمیمه کردن فایل')}
        disabled={disabled || files.length >= rules.maxFiles}
        onClick={onPick}
      >
        <DashedBorder />
        <Icon icon={AttachIcon} color="readable-accent" />
        <Text type="heading-6" weight={800}>
          {copyText('ضمیمه کردن فایل (اختیاری)')}
        </Text>
        <Text type="body-3" align="center">
          {attachmentRulesText(rules)}
        </Text>
      </button>
      {files.length > 0 && <AttachmentChips files={files} onRemove={onRemove} />}
      <FieldError message={error} />
    </Column>
  )
}
