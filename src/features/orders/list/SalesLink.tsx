import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { accountSummaryProvider } from '#features/account/providers.ts'
import { TagIcon } from '#ui/icons.tsx'
import { MenuRow } from '#ui/rows/MenuRow.tsx'
import styles from './list.module.css'

/** Leads those who have sold codes to their sales. */
export function SalesLink() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const hasSales = useWatch(accountSummaryProvider, ({ value }) => (value?.salesCount ?? 0) > 0)
  if (!hasSales) return null
  return (
    <div className={styles.sales}>
      <MenuRow
        data-testid="orders-sales-link"
        title={copyText('فروش‌های من')}
        subtitle={copyText('کدهایی که به وارنلو فروخته‌اید')}
        icon={TagIcon}
        onPress={opening(navigator, '/account/sales')}
      />
    </div>
  )
}
