/*
 * Picks the input for one detail by its type. A public key has a field of its own; the others
 * share a text field that differs in keyboard, direction and allowed characters.
 */
import type { HTMLAttributes } from 'react'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { allowOnly } from '#ui/fields/input-formatters.ts'
import { publicKeyType } from '../quote/public-key.ts'
import { PublicKeyField } from './PublicKeyField.tsx'
import { type ProductFieldProps, textsOf } from './product-field-props.ts'

/**
 * Types not listed get the text keyboard. "numeric" does more than choose a keyboard: it also
 * limits the input to digits.
 */
const keyboards = new Map<string, HTMLAttributes<HTMLElement>['inputMode']>([
  ['email', 'email'],
  ['player_id', 'numeric'],
  ['visa_card_number', 'numeric'],
])

/**
 * Prose runs right to left. Anything else, such as an email or a card number, is set left to
 * right, also when its type is unknown.
 */
const isProse = (type: string) => type === 'text' || type === 'cardholder_name'

/** A detail that the product asks of its buyer. */
export function ProductFieldInput(props: ProductFieldProps) {
  const { field, value, onChange, error } = props
  if (field.type === publicKeyType) return <PublicKeyField {...props} />
  const inputMode = keyboards.get(field.type)
  return (
    <AppTextField
      {...textsOf(field)}
      value={value}
      onChange={onChange}
      error={error ?? null}
      dir={isProse(field.type) ? 'rtl' : 'ltr'}
      inputMode={inputMode ?? 'text'}
      formatters={inputMode === 'numeric' ? [allowOnly(/\d/)] : []}
    />
  )
}
