import { copyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showAppBottomSheet } from './app-bottom-sheet.ts'

interface ConfirmSheetOptions {
  title: string
  message: string
  confirmLabel: string
  cancelLabel?: string
  /** For what cannot be undone. */
  danger?: boolean
  /** Closes it: there is nothing to confirm any more. */
  signal?: AbortSignal
}

/** Asks before deletes and paid actions; true only when the user confirmed. */
export async function showConfirmSheet(options: ConfirmSheetOptions): Promise<boolean> {
  const { title, message, confirmLabel, cancelLabel = copyText('انصراف'), danger = false, signal } = options
  const answer = await showAppBottomSheet<boolean>({
    title,
    message,
    build: (close) => {
      signal?.addEventListener('abort', () => close(false))
      return (
        <Column gap={8}>
          <AppButton label={confirmLabel} variant={danger ? 'danger' : 'primary'} onPress={() => close(true)} />
          <AppButton label={cancelLabel} variant="ghost" onPress={() => close(false)} />
        </Column>
      )
    },
  })
  return answer ?? false
}
