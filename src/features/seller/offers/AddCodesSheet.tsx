/*
 * Opens a sheet where the seller types or pastes codes, one to a line, and sends them for one
 * offer. AddCodesState holds the text, the error banner and the saving flag; the component shows
 * them and passes edits and the submit back. When the state calls its close callback with a
 * message, the sheet shows a toast and goes away.
 */
import type { Container } from '#core/state/container.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showSuccessToast } from '#ui/overlays/toast.ts'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { Text } from '#ui/text/Text.tsx'
import { FormErrorBanner } from '../FormErrorBanner.tsx'
import { AddCodesState, countCodes } from './add-codes-state.ts'

/** Stores codes for an offer. */
export const showAddCodesSheet = (container: Container, offerId: string) =>
  showUserSheet(container, {
    title: copyText('افزودن کد'),
    build: (close) => {
      // Wraps the sheet's own close, which the form gets under the same name, so the form can't
      // close the sheet without also giving a message for the toast.
      const finish = (message: string) => {
        showSuccessToast(message, copyText('کدها افزوده شد.'))
        close()
      }
      return <AddCodesSheet offerId={offerId} close={finish} />
    },
  })

interface AddCodesSheetProps {
  offerId: string
  close: (message: string) => void
}

function AddCodesSheet({ offerId, close }: AddCodesSheetProps) {
  // Hides the imported copyText within the component. The function above needs the imported one,
  // because it isn't a component and can't call hooks.
  const copyText = useCopyText()
  const container = useContainer()
  const [{ fields, banner, saving }, sheet] = useNotifier(() => new AddCodesState(container, offerId, close))
  // Counted again from the text at each render. It feeds both the line under the field and the
  // button, which has no action while the count is 0.
  const count = countCodes(fields.codes)
  return (
    <Column gap={12}>
      <Text color="text-secondary">
        {copyText('هر کد را در یک خط بنویسید یا بچسبانید. کدهای تکراری پذیرفته نمی‌شوند.')}
      </Text>
      <AppTextField
        data-testid="codes-text"
        label={copyText('کدها')}
        hint="XXXX-XXXX-XXXX"
        value={fields.codes}
        onChange={(codes) => sheet.change({ codes })}
        // Whatever was added meanwhile would go with the sheet.
        disabled={saving}
        dir="ltr"
        mono
        minLines={6}
        maxLines={14}
        textStyle={{ letterSpacing: 0.3 }}
      />
      <Text color="text-secondary">{`${copyText('تعداد کد')}: ${count}`}</Text>
      <FormErrorBanner message={banner} />
      <AppButton
        data-testid="codes-save"
        label={copyText('افزودن کدها')}
        loading={saving}
        onPress={count > 0 ? () => void sheet.submit() : undefined}
      />
    </Column>
  )
}
