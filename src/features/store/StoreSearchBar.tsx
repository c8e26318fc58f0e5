/*
 * Draws a bar of two buttons that look like a search field and its filter. No text is typed here:
 * the wide button pushes the search page, and the small one opens the product filter.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { FilterIcon, Icon, SearchIcon } from '#ui/icons.tsx'
import { Text } from '#ui/text/Text.tsx'
import styles from './StoreSearchBar.module.css'
import { showProductFilter } from './show-product-filter.tsx'

/** The way to the search page and to one kind of product. */
export function StoreSearchBar() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // The filter gets the pressed button itself through currentTarget, which must be read during the
  // event, as React clears it afterwards. The results of both calls are dropped with void, so
  // nothing here waits for them.
  return (
    <div className={styles.bar}>
      <button
        type="button"
        className={styles.search}
        aria-label={copyText('جست‌وجو در محصولات و خدمات')}
        onClick={() => void navigator.push('/store/search')}
      >
        <Icon icon={SearchIcon} size={20} color="text-muted" />
        <Text color="text-muted" lines={1}>
          {copyText('جست‌وجو در محصولات و خدمات…')}
        </Text>
      </button>
      <button
        type="button"
        className={styles.filter}
        title={copyText('فیلتر')}
        onClick={(event) => void showProductFilter(navigator, event.currentTarget)}
      >
        <Icon icon={FilterIcon} size={20} color="readable-accent" />
      </button>
    </div>
  )
}
