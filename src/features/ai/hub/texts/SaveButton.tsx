import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CheckIcon } from '#ui/icons.tsx'
import type { ToolActions } from '../actions/tool-actions.ts'

interface SaveButtonProps {
  actions: ToolActions
  /** Closes the sheet only once all is stored: what was typed must not get lost. None while it can't be stored so. */
  onSave: (() => void) | undefined
  label?: string
  'data-testid'?: string
}

/** Ends the sheets in which users edit a part of a text. */
export function SaveButton({ actions, onSave, label, 'data-testid': testId }: SaveButtonProps) {
  const copyText = useCopyText()
  const { action } = useNotifierState(actions)
  return (
    <AppButton
      label={label ?? copyText('ذخیره')}
      icon={CheckIcon}
      loading={action !== undefined}
      onPress={onSave}
      data-testid={testId}
    />
  )
}
