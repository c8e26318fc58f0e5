import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AttachIcon, DocumentIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { DocumentInput } from '../actions/document-input.ts'
import { statusOf } from '../actions/file-status.ts'
import { fileLimitsText } from '../runs/file-limits.ts'

interface DocumentInputFieldProps {
  input: DocumentInput
  /** As it stands in the form. */
  file: File | null
  disabled: boolean
}

/** Chooses the file for a tool, and says below what becomes of it. */
export function DocumentInputField({ input, file, disabled }: DocumentInputFieldProps) {
  const copyText = useCopyText()
  const status = statusOf(file, useNotifierState(input))
  return (
    <Column gap={4}>
      <AppButton
        variant="secondary"
        icon={file ? DocumentIcon : AttachIcon}
        label={file ? wrapLtrRuns(file.name) : copyText('انتخاب فایل')}
        onPress={disabled ? undefined : () => void input.pick()}
        data-testid="tool-file"
      />
      <Text type="body-3" color="text-muted" role="status">
        {status ?? fileLimitsText(input.limits, copyText)}
      </Text>
    </Column>
  )
}
