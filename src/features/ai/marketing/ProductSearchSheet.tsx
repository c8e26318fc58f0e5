/*
 * Shows a sheet with a search field and the products found, and hands the pressed one back to
 * whoever opened it. Typing goes to a `ProductSearch` notifier, which asks the repository and
 * publishes an async value; the view turns that into rows, an empty note or a retry. One search
 * starts as soon as the notifier opens, so the list does not wait for typing.
 */
import { wrapLtrRuns } from '#core/ltr-runs.ts'
import type { Container } from '#core/state/container.ts'
import { LatestAnswer } from '#core/state/latest-answer.ts'
import { useContainer, useNotifier } from '#core/state/react.ts'
import { copyText, useCopyText } from '#core/theme/copy-text.ts'
import { SearchBox } from '#ui/fields/SearchBox.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { showUserSheet } from '#ui/overlays/user-sheet.ts'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { WideRows } from '#ui/rows/WideRows.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { Text } from '#ui/text/Text.tsx'
import { type ProductSearchItem, productContentsRepositoryProvider } from './products/product-contents-repository.ts'

interface ProductSearchOptions {
  /** Without servers and numbers. */
  catalogOnly?: boolean
}

/** Lets the user choose something that the shop sells. */
export const chooseProduct = (container: Container, options: ProductSearchOptions = {}) =>
  showUserSheet<ProductSearchItem>(container, {
    title: copyText('محصول وارنلو'),
    // The sheet's `close` serves directly as `onChoose`, so pressing a row both ends the sheet and
    // delivers the product.
    build: (close) => <ProductSearchSheet {...options} onChoose={close} />,
  })

interface ProductSearchSheetProps extends ProductSearchOptions {
  onChoose: (product: ProductSearchItem) => void
}

function ProductSearchSheet({ catalogOnly = false, onChoose }: ProductSearchSheetProps) {
  const copyText = useCopyText()
  const container = useContainer()
  const [found, search] = useNotifier(() => new ProductSearch(container, catalogOnly))
  return (
    // As high as a sheet gets: the field stays where it is, however much is found.
    <Column gap={12} style={{ minBlockSize: 'calc(90dvh - 100px)' }}>
      <SearchBox
        outlined
        hint={copyText('جست‌وجوی محصول')}
        onSearch={(text) => void search.find(text)}
        data-testid="product-search"
      />
      <AsyncValueView
        value={found}
        onRetry={() => void search.find()}
        alwaysRetry
        isEmpty={(products) => products.length === 0}
        empty={
          <Text color="text-muted" align="center" style={{ paddingBlock: 20 }}>
            {copyText('محصولی پیدا نشد.')}
          </Text>
        }
      >
        {(products) => (
          <WideRows>
            {products.map((product) => (
              <ActionRow
                key={product.ref}
                title={wrapLtrRuns(product.name)}
                subtitle={product.typeLabel}
                chevron={false}
                onPress={() => onChoose(product)}
                data-testid={`product-${product.ref}`}
              />
            ))}
          </WideRows>
        )}
      </AsyncValueView>
    </Column>
  )
}

/**
 * Holds the answer to the latest search together with the text that it was for.
 */
class ProductSearch extends LatestAnswer<readonly ProductSearchItem[]> {
  /**
   * Kept so that `find()` without an argument, as on opening and on retry, repeats the last
   * search.
   */
  #text = ''

  constructor(
    private readonly container: Container,
    private readonly catalogOnly: boolean,
  ) {
    super()
  }

  protected override onOpen() {
    void this.find()
  }

  /**
   * The default is evaluated at each call. After `find('abc')` fails, a retry through `find()`
   * therefore searches for `abc` again, because the text is stored before the request starts.
   */
  async find(text = this.#text) {
    this.#text = text
    await this.ask(async () => {
      const products = await this.container.read(productContentsRepositoryProvider).searchProducts(text)
      // Narrowing happens here, after the repository has answered. Of the refs `catalog:7` and
      // `other:3` only the first stays, and if none stays the sheet shows its empty note.
      return this.catalogOnly ? products.filter(({ ref }) => ref.startsWith('catalog:')) : products
    })
  }
}
