import type { ApiException } from '#core/api/api-exception.ts'
import { copyText } from '#core/theme/copy-text.ts'
import { normalizeCodeInput } from '#ui/format/digits.ts'
import type { ProductField } from '../product/gift-card-product.ts'
import { publicKeyError, publicKeyType } from './public-key.ts'

/** By field key. */
export type FieldTexts = ReadonlyMap<string, string>

type Fields = readonly ProductField[]

/** The fields that name the account of a transfer, which cannot be undone. */
export const accountKeysOf = (fields: Fields): string[] =>
  fields.filter(({ type }) => type === publicKeyType).map(({ key }) => key)

/** What the buyer typed, as it is sent; empty fields too, since the server says what is missing. */
export const sentFields = (fields: Fields, typed: FieldTexts): FieldTexts =>
  new Map(
    fields.map(({ key, type }) => {
      const text = typed.get(key) ?? ''
      return [key, type === publicKeyType ? normalizeCodeInput(text) : text.trim()]
    }),
  )

/** Keys of the wrong form; all other fields are the server's to judge. */
export const publicKeyErrors = (fields: Fields, sent: FieldTexts): FieldTexts =>
  errorsOf(fields, ({ key, type }) => (type === publicKeyType ? publicKeyError(sent.get(key) ?? '') : null))

/** The server's words about the amount and the fields, ready to be shown. */
export function refusalsOf(failure: ApiException, fields: Fields) {
  const messageOf = (field: string) => {
    const message = failure.fieldMessage(field)
    return message === null ? null : copyText(message)
  }
  return { amountError: messageOf('amount'), fieldErrors: errorsOf(fields, ({ key }) => messageOf(`fields.${key}`)) }
}

function errorsOf(fields: Fields, errorOf: (field: ProductField) => string | null): FieldTexts {
  return new Map(
    fields.flatMap((field) => {
      const error = errorOf(field)
      return error === null ? [] : [[field.key, error] as const]
    }),
  )
}
