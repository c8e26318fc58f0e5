import { useCopyText } from '#core/theme/copy-text.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { ClearFieldButton } from '#ui/fields/ClearFieldButton.tsx'
import { solarDateFormatter } from '#ui/fields/input-formatters.ts'

interface SolarDateFieldProps {
  label: string
  /** Such as "1405/08/01". */
  value: string
  onChange: (date: string) => void
  error: string | undefined
  'data-testid': string
}

/** A day that the seller may leave open. */
export function SolarDateField({ value, onChange, ...field }: SolarDateFieldProps) {
  const copyText = useCopyText()
  return (
    <AppTextField
      {...field}
      value={value}
      onChange={onChange}
      hint="1405/08/01"
      note={copyText('به تاریخ شمسی، مثل 1405/08/01')}
      dir="ltr"
      inputMode="numeric"
      formatters={[solarDateFormatter]}
      maxLength={10}
      end={value && <ClearFieldButton value={value} onChange={onChange} />}
    />
  )
}
