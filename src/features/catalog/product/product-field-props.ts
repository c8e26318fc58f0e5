/*
 * Defines what a component for one product field is given and turns the field's texts into text
 * field props. An empty or null placeholder adds no hint key, while help is passed on even when
 * null.
 */
import type { AppTextFieldProps } from '#ui/fields/AppTextField.tsx'
import type { ProductField } from './gift-card-product.ts'

export interface ProductFieldProps {
  field: ProductField
  value: string
  onChange: (text: string) => void
  error: string | undefined
}

/** How a field presents itself, whatever its type. */
export const textsOf = ({ key, label, placeholder, help }: ProductField) =>
  ({
    'data-testid': `field-${key}`,
    label,
    ...(placeholder && { hint: placeholder }),
    note: help,
  }) satisfies Partial<AppTextFieldProps>
