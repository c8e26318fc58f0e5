import { AppTextField, type AppTextFieldProps } from '#ui/fields/AppTextField.tsx'
import { type OfferTexts, textKeys } from './offer-draft.ts'
import type { OfferSectionProps } from './offer-editor-state.ts'

interface OfferTextFieldProps
  extends Pick<OfferSectionProps, 'state' | 'editor'>,
    Omit<AppTextFieldProps, 'value' | 'onChange' | 'error'> {
  name: keyof OfferTexts
}

/** One of the form's texts, with what the server or the form says against it. */
export const OfferTextField = ({ state, editor, name, ...field }: OfferTextFieldProps) => (
  <AppTextField
    {...field}
    data-testid={`offer-${textKeys[name]}`}
    value={state.texts[name]}
    error={state.errors.get(textKeys[name])}
    onChange={(text) => editor.write(name, text)}
  />
)
