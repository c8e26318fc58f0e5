/*
 * Chooses the input for one category attribute by its type: a switch for bool, a list for select,
 * and a text field for the rest. The value comes from the parent and changes go back through
 * onChange, as a boolean from the switch and as text from the others, numbers included.
 */
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { FieldError } from '#ui/fields/FieldError.tsx'
import { decimalAmountFormatter } from '#ui/fields/input-formatters.ts'
import { OptionSelect } from '#ui/fields/OptionSelect.tsx'
import { Switch } from '#ui/fields/Switch.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { Text } from '#ui/text/Text.tsx'
import type { OfferFieldDefinition } from '../offer-field.ts'

interface AttributeFieldProps {
  field: OfferFieldDefinition
  value: string | boolean | undefined
  error: string | undefined
  onChange: (value: string | boolean) => void
}

/**
 * Used only for a number without a max of its own. Either way the limit is a length in characters,
 * not the largest value.
 */
const longestNumber = 15

/** One of the things that the category wants to know. */
export function AttributeField({ field, value = '', error, onChange }: AttributeFieldProps) {
  const copyText = useCopyText()
  const { key, type, required, options, help } = field
  const label = required ? field.label : `${field.label} (${copyText('اختیاری')})`
  const testId = `attribute-${key}`
  if (type === 'bool') {
    return (
      <div>
        <Row as="label" gap={12} justify="between" style={{ minBlockSize: 48 }}>
          <Text>{label}</Text>
          <Switch data-testid={testId} checked={value === true} onChange={({ target }) => onChange(target.checked)} />
        </Row>
        {help && <Text type="body-3">{help}</Text>}
        <FieldError message={error} />
      </div>
    )
  }
  const text = String(value)
  const shared = { 'data-testid': testId, label, error, note: help }
  if (type === 'select') {
    // The empty key matches the empty text that a missing value defaults to, so an untouched
    // optional field shows this entry, and picking it clears an earlier choice. A required field
    // is not offered it.
    const none = { key: '', label: copyText('انتخاب نشده') }
    return (
      <OptionSelect {...shared} options={required ? options : [none, ...options]} selected={text} onSelect={onChange} />
    )
  }
  const input = { ...shared, value: text, onChange, maxLength: field.max ?? undefined }
  if (type === 'number') {
    return (
      <AppTextField
        {...input}
        dir="ltr"
        inputMode="decimal"
        formatters={[decimalAmountFormatter]}
        maxLength={field.max ?? longestNumber}
      />
    )
  }
  return <AppTextField {...input} keepsDigits {...(type === 'textarea' && { minLines: 3, maxLines: 8 })} />
}
