/*
 * Shows a card with one row that leads to support; it takes no data, so whether it appears is up
 * to HomeLowerSections, which checks the 'home.support' key.
 */
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { Column } from '#ui/layout/Column.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { serviceIcon } from '#ui/service-icon.ts'
import { AppCard } from '#ui/surfaces/AppCard.tsx'

export function HomeSupportCard() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // The card's own padding is 0, which leaves the spacing inside to the row.
  return (
    <Column padding={{ top: 20 }}>
      <AppCard padding={0}>
        <ActionRow
          title={copyText('پشتیبانی وارنلو')}
          subtitle={copyText('سؤال یا مشکلی دارید؟ تیکت ثبت کنید.')}
          icon={serviceIcon('support')}
          onPress={opening(navigator, '/support')}
        />
      </AppCard>
    </Column>
  )
}
