/*
 * Shows the chosen file with its name, what is happening to it and a button to take it out again.
 * The card keeps no state: it follows `state.file` for the progress and calls `state.removeFile`
 * on a press.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { statusOf } from '#features/ai/hub/actions/file-status.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { CloseIcon, DocumentIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { IconBadge } from '#ui/surfaces/IconBadge.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { TranslatorState } from '../translator-state.ts'

interface FileCardProps {
  file: File
  state: TranslatorState
  disabled: boolean
}

/** The file that is translated in place of a typed text. */
export function FileCard({ file, state, disabled }: FileCardProps) {
  const copyText = useCopyText()
  // Where there is no status for this file, the line below the name falls back to a fixed label.
  const status = statusOf(file, useNotifierState(state.file))
  // While the form is disabled the button has no handler, so a file cannot be removed in the
  // middle of an action.
  return (
    <AppCard data-testid="translator-file">
      <Row gap={12}>
        <IconBadge icon={DocumentIcon} />
        <Column grow gap={2}>
          <Text weight={600} lines={2}>
            {wrapLtrRuns(file.name)}
          </Text>
          <Text type="body-3" color="text-muted" role="status">
            {status ?? copyText('ترجمهٔ فایل')}
          </Text>
        </Column>
        <IconButton
          icon={CloseIcon}
          size={20}
          color="text-secondary"
          label={copyText('حذف فایل')}
          onPress={disabled ? undefined : () => state.removeFile()}
          data-testid="translator-file-remove"
        />
      </Row>
    </AppCard>
  )
}
