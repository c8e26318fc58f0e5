import { copyText, useCopyText } from '#app/theme/copy-text.ts'
import { sessionCounterProvider } from '#core/api/providers.ts'
import type { Container } from '#core/state/container.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showAppBottomSheet } from '#ui/overlays/app-bottom-sheet.ts'
import { DisplayNameSheetState } from './display-name-sheet-state.ts'

/** Closes with the session too: the name is nobody else's business. */
export async function openDisplayNameSheet(container: Container, displayName: string | null) {
  let leaveSession = () => {}
  await showAppBottomSheet({
    title: copyText('نام نمایشی'),
    build: (close) => {
      leaveSession = container.listen(sessionCounterProvider, () => close())
      return <DisplayNameSheet displayName={displayName} close={close} />
    },
  })
  leaveSession()
}

function DisplayNameSheet({ displayName, close }: { displayName: string | null; close: () => void }) {
  const copyText = useCopyText()
  const container = useContainer()
  const [{ name, saving, errorText }, sheet] = useNotifier(() => new DisplayNameSheetState(container, displayName))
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
