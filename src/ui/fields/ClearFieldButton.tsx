import { copyText } from '#core/theme/copy-text.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { CloseIcon } from '#ui/icons.tsx'
import { showRemoved } from '#ui/overlays/toast.ts'

interface ClearFieldButtonProps {
  value: string
  onChange: (value: string) => void
  'data-testid'?: string
}

/** Empties a field that takes long to fill in. One more tap brings back what stood there. */
export function ClearFieldButton({ value, onChange, 'data-testid': testId }: ClearFieldButtonProps) {
  const clear = () => {
    onChange('')
    showRemoved(copyText('پاک شد.'), () => onChange(value))
  }
  return (
    <IconButton
      icon={CloseIcon}
      size={20}
      color="text-muted"
      label={copyText('پاک کردن')}
      onPress={clear}
      data-testid={testId}
    />
  )
}
