/*
 * Collects what the user says of a product by hand: its name, category, specifications and some
 * optional details. The values live in the screen's state, not here, so each input sends its
 * change there and gets its new value back with the next render. The configuration supplies the
 * categories, the length limit of the specifications and the texts of some fields. While disabled,
 * the category, the specifications and the button for an existing description are held back, but
 * the plain text fields still accept typing.
 */
import { useNotifierState } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProseField } from '#features/ai/hub/input/ProseField.tsx'
import { TextInputCard } from '#features/ai/hub/input/TextInputCard.tsx'
import { TitledChoice } from '#features/ai/hub/input/TitledChoice.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { AddIcon } from '#ui/icons.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { inputOverride, specsHint } from '../product-description-config.ts'
import type { ProductDescriptionScreenState } from '../product-description-screen-state.ts'
import type { ProductForm } from './product-form.ts'

/**
 * Each name is used both as the key in the form and as the end of the test id, so renaming one
 * changes the other.
 */
type TextMember = 'name' | 'brand' | 'business' | 'audience' | 'focusKeyword' | 'notes' | 'existing'

interface ManualProductFieldsProps {
  state: ProductDescriptionScreenState
  /** One can type on all the same. */
  disabled: boolean
}

/** A product in the user's own words. */
export function ManualProductFields({ state, disabled }: ManualProductFieldsProps) {
  const copyText = useCopyText()
  const { config, form } = useNotifierState(state)
  // Passes on just the changed members; the state puts them into the form.
  const fill = (change: Partial<ProductForm>) => state.fill(change)

  // Builds one text field from a form member: field('name', …) with maxChars 190 reads and writes
  // form.name, stops at 190 characters and has the test id "product-name".
  const field = (
    member: TextMember,
    texts: { label: string; hint?: string; maxChars?: number; minLines?: number; maxLines?: number },
  ) => {
    // The limit is taken out because the field knows it by another name, maxLength; the other
    // texts are passed on unchanged.
    const { maxChars, ...shown } = texts
    return (
      <ProseField
        {...shown}
        value={form[member]}
        onChange={(text) => fill({ [member]: text })}
        maxLength={maxChars}
        data-testid={`product-${member}`}
      />
    )
  }

  // The configuration spells its keys its own way, such as "focus_keyword" for the member
  // focusKeyword, so the two names in a call needn't match. The existing description begins as a
  // button; pressing it sets hasExisting, and the field takes the button's place. Nothing here
  // sets it back.
  return (
    <>
      {field('name', { label: copyText('نام محصول'), maxChars: 190 })}
      {field('brand', inputOverride(config, 'brand', 'برند (اختیاری)', 120))}
      {field('business', inputOverride(config, 'business', 'نام فروشگاه یا کسب‌وکار (اختیاری)', 120))}
      <TitledChoice
        name="category"
        title={copyText('دسته')}
        options={config.categories}
        selected={form.category}
        onChange={(category) => fill({ category })}
        disabled={disabled}
      />
      <TextInputCard
        value={form.specs}
        onChange={(specs) => fill({ specs })}
        hint={specsHint(config, form.category, 'مشخصات و ویژگی‌های محصول')}
        minLines={4}
        maxLines={12}
        maxChars={config.limits.get('max_input_chars')}
        disabled={disabled}
        onPaste={() => state.actions.clearError()}
        data-testid="product-specs"
      />
      {field('audience', {
        label: copyText('مخاطب (اختیاری)'),
        hint: copyText('مثلاً خانم‌های 25 تا 40 سال'),
        maxChars: 300,
      })}
      {field('focusKeyword', inputOverride(config, 'focus_keyword', 'کلمهٔ کلیدی اصلی (اختیاری)', 80))}
      {field('notes', {
        label: copyText('نکات مهم و مزیت‌های فروش (اختیاری)'),
        maxChars: 1000,
        minLines: 2,
        maxLines: 5,
      })}
      {form.hasExisting ? (
        field('existing', { label: copyText('توضیحات فعلی (برای بهتر شدن)'), minLines: 3, maxLines: 6 })
      ) : (
        <Row flush="start">
          <AppButton
            variant="ghost"
            fullWidth={false}
            icon={AddIcon}
            label={copyText('توضیحات فعلی دارم')}
            onPress={disabled ? undefined : () => fill({ hasExisting: true })}
            data-testid="product-has-existing"
          />
        </Row>
      )}
    </>
  )
}
