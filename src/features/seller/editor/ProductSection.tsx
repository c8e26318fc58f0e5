/*
 * Lets the seller settle what a new offer is for, in steps. First comes a category from the sheet;
 * then either a catalog product found by searching, or a new product described in the fields below
 * the search. The draft decides which step is shown: no category hides the product card, and a
 * chosen catalog product replaces both search and fields until it is dropped again.
 */
import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SectionCard } from '#features/market/parts/SectionCard.tsx'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { FieldError } from '#ui/fields/FieldError.tsx'
import { TagIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { SectionTitle } from '#ui/rows/SectionHeader.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { CatalogSearch, describeProduct } from './CatalogSearch.tsx'
import { showCategoryPicker } from './CategoryPickerSheet.tsx'
import { NewProductFields } from './NewProductFields.tsx'
import type { OfferSectionProps } from './offer-editor-state.ts'

/** What a new offer is for: a product that the market has, or one that the seller describes. */
export function ProductSection(section: OfferSectionProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const { formData, state, editor } = section
  // While saving, the category row loses its onPress, so the category can't be swapped during a
  // running save.
  const { category, catalogProduct, errors, saving } = state

  // Opens the sheet and waits for it. The row's handler discards the promise with void, as nothing
  // there depends on the outcome.
  const chooseCategory = async () => {
    const chosen = await showCategoryPicker(container, { categories: formData.categories, selected: category?.slug })
    // A dismissed sheet gives nothing, and the earlier category stays as it was.
    if (chosen) editor.chooseCategory(chosen)
  }

  // The key on CatalogSearch makes React build it anew when the category changes. Without it the
  // search would go on in the category it was first given, with the old text and results still
  // shown. An error about the category appears outside the card, because the card is absent while
  // there is no category.
  return (
    <>
      <SectionTitle title={copyText('چه چیزی می‌فروشید؟')} padding={{ top: 8, bottom: 8 }} />
      <AppCard padding={0}>
        <ActionRow
          data-testid="offer-category"
          icon={TagIcon}
          title={category?.name ?? copyText('انتخاب دسته‌بندی')}
          subtitle={category?.kindLabel}
          onPress={saving ? undefined : () => void chooseCategory()}
        />
      </AppCard>
      <FieldError message={errors.get('category')} />
      {category && (
        <SectionCard title={copyText('محصول')}>
          {catalogProduct ? (
            <Column gap={8}>
              <Text type="heading-6">{catalogProduct.title}</Text>
              <Text type="body-3" color="text-secondary">
                {describeProduct(catalogProduct)}
              </Text>
              <Text color="text-secondary">
                {copyText('پیشنهاد شما کنار پیشنهاد فروشندگان دیگرِ همین محصول نمایش داده می‌شود.')}
              </Text>
              <FieldError message={errors.get('product')} />
              <AppButton variant="ghost" label={copyText('انتخاب محصول دیگر')} onPress={() => editor.dropProduct()} />
            </Column>
          ) : (
            <Column gap={16}>
              <Text color="text-secondary">
                {copyText(
                  'اگر این محصول در بازار هست، آن را پیدا کنید تا پیشنهاد شما کنار فروشندگان دیگر نمایش داده شود؛ وگرنه مشخصاتش را بنویسید.',
                )}
              </Text>
              <CatalogSearch
                key={category.slug}
                category={category.slug}
                onChoose={(product) => editor.chooseProduct(product)}
              />
              <NewProductFields {...section} isValued={category.valued} />
            </Column>
          )}
        </SectionCard>
      )}
    </>
  )
}
