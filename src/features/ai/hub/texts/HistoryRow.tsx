import type { ComponentProps } from 'react'
import { useCopyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { DeleteIcon } from '#ui/icons.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'

interface HistoryRowProps extends Pick<ComponentProps<typeof ActionRow>, 'icon' | 'title' | 'subtitle'> {
  id: string
  onOpen: () => void
  onDelete: () => void
  deleteLabel?: string
}

/** Something that was kept, which can be deleted without being opened. */
export function HistoryRow({ id, onOpen, onDelete, deleteLabel, ...row }: HistoryRowProps) {
  const copyText = useCopyText()
  return (
    <ActionRow
      {...row}
      titleLines={2}
      chevron={false}
      trailing={
        <IconButton
          icon={DeleteIcon}
          size={20}
          color="text-muted"
          label={deleteLabel ?? copyText('حذف')}
          onPress={onDelete}
          data-testid={`history-delete-${id}`}
        />
      }
      onPress={onOpen}
      data-testid={`history-${id}`}
    />
  )
}
