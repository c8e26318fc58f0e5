import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { aiAccountLocation } from '#features/ai/hub/locations.ts'
import { WalletIcon } from '#ui/icons.tsx'
import { ActionRow } from '#ui/rows/ActionRow.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'

/** The way to credits, for who has none left. */
export function NoCreditNotice() {
  const copyText = useCopyText()
  const navigator = useNavigator()
  return (
    <AppCard padding={0} fill="warning-soft" edge="warning">
      <ActionRow
        title={copyText('اعتباری برای گفت‌وگو ندارید')}
        subtitle={copyText('با خرید اعتبار یا اشتراک، گفت‌وگو را شروع یا ادامه دهید.')}
        icon={WalletIcon}
        onPress={() => void navigator.push(aiAccountLocation)}
      />
    </AppCard>
  )
}
