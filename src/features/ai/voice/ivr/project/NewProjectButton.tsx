/*
 * Offers a button that puts the page of a new project in place of the top one, but only for an
 * `ApiException` of kind `NOT_FOUND`. Other errors give `false`, which React renders as nothing.
 */
import { ApiException } from '#core/api/api-exception.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AddIcon } from '#ui/icons.tsx'
import { ivrLocation } from '../locations.ts'

function NewProjectButton() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <AppButton
      icon={AddIcon}
      label={copyText('پروژهٔ تازه')}
      onPress={() => void navigator.replaceTop(ivrLocation())}
      fullWidth={false}
      data-testid="ivr-begin-new"
    />
  )
}

/** In place of a project that is gone. */
export const wayToNewProject = (error: unknown) =>
  error instanceof ApiException && error.kind === 'NOT_FOUND' && <NewProjectButton />
