/*
 * Opens a sheet with one text field for changing the display name. The opener hands the sheet's
 * `close` function to the form, and the form hands it on to `DisplayNameSheetState`, which holds
 * the text, the saving flag and the error.
 */
import type { Container } from '#core/state/container.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { DisplayNameSheetState } from './display-name-sheet-state.ts'

/**
 * A plain function cannot call hooks, so the title uses the imported `copyText`; inside the
 * component the hook's result shadows that import.
 */
export const openDisplayNameSheet = (container: Container, displayName: string | null) =>
  showUserSheet(container, {
    title: copyText('نام نمایشی'),
    build: (close) => <DisplayNameSheet displayName={displayName} close={close} />,
  })

function DisplayNameSheet({ displayName, close }: { displayName: string | null; close: () => void }) {
  const copyText = useCopyText()
  const container = useContainer()
  // `displayName` is only the starting value: a draft left behind in an earlier sheet takes its
  // place in the field.
  const [{ name, saving, errorText }, sheet] = useNotifier(() => new DisplayNameSheetState(container, displayName))
  // Shared by the button and the keyboard's submit key. `close` runs only once the save is done,
  // so a refusal leaves the sheet open with its error under the field.
  const save = () => void sheet.save(close)
  return (
    <Column gap={16}>
      <AppTextField
        data-testid="account-name-field"
        label={copyText('نام')}
        value={name}
        onChange={(text) => sheet.setName(text)}
        onSubmit={save}
        error={errorText && copyText(errorText)}
        maxLength={120}
        autoComplete="name"
        enterKeyHint="done"
      />
      <AppButton data-testid="account-name-save" label={copyText('ذخیره')} loading={saving} onPress={save} />
    </Column>
  )
}
