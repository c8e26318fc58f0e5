/*
 * Draws a search field and a row for each catalog product found. Typing goes to
 * CatalogSearchState, which looks after a pause, while submitting the field looks at once. Results
 * of null mean that nothing was looked for, so neither rows nor the empty note appear; an empty
 * list brings the note that sends the seller to the fields below. Pressing a row only hands the
 * product to onChoose.
 */
import { useContainer, useNotifier } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Spinner } from '#ui/buttons/Spinner.tsx'
import { AppTextField } from '#ui/fields/AppTextField.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { WideRows } from '#ui/rows/WideRows.tsx'
import { Text } from '#ui/text/Text.tsx'
import { CatalogSearchState } from './catalog-search-state.ts'
import type { CatalogProduct } from './offer-form-data.ts'

interface CatalogSearchProps {
  /** The slug of the category to look in. */
  category: string
  onChoose: (product: CatalogProduct) => void
}

/** Finds the product that others sell already. */
export function CatalogSearch({ category, onChoose }: CatalogSearchProps) {
  const copyText = useCopyText()
  const container = useContainer()
  // The category is fixed when the state is built. ProductSection therefore keys this component by
  // the slug, so that another category starts with a new state.
  const [{ text, results, searching }, search] = useNotifier(() => new CatalogSearchState(container, category))
  return (
    <Column gap={8}>
      <AppTextField
        data-testid="catalog-search"
        label={copyText('جست‌وجو در محصولات بازار')}
        hint={copyText('مثلاً: اپل 50 دلاری')}
        value={text}
        onChange={(typed) => search.write(typed)}
        onSubmit={() => void search.search()}
        enterKeyHint="search"
        end={searching && <Spinner size={20} />}
      />
      <WideRows>
        {results?.map((product) => (
          <ActionRow
            key={product.id}
            data-testid={`catalog-${product.id}`}
            title={product.title}
            subtitle={describeProduct(product)}
            trailing={
              <Text type="label-1" color="readable-accent">
                {copyText('انتخاب')}
              </Text>
            }
            chevron={false}
            onPress={() => onChoose(product)}
          />
        ))}
      </WideRows>
      {results?.length === 0 && (
        <Text type="body-3" color="text-secondary">
          {copyText('محصولی پیدا نشد؛ مشخصات محصول تازه را پایین‌تر بنویسید.')}
        </Text>
      )}
    </Column>
  )
}

/**
 * Empty parts are dropped before joining, so a product with face "50 USD" and no region reads "50
 * USD" without a stray separator, and one with neither gives an empty string.
 */
export const describeProduct = ({ face, region }: CatalogProduct) => [face, region].filter(Boolean).join('، ')
