import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SuccessIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { sellerPanelLocation } from '../locations.ts'
import { ApplicationStepTile } from './ApplicationStepTile.tsx'
import { openStep } from './open-step.tsx'
import type { SellerOnboarding } from './seller-onboarding.ts'

/** The application is over, but for terms that have changed since. */
export function ActiveStore({ onboarding }: { onboarding: SellerOnboarding }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const { seller, termsAccepted } = onboarding
  return (
    <Column gap={12}>
      {seller && !termsAccepted && (
        <ApplicationStepTile
          number={1}
          title={copyText('پذیرش قوانین تازه')}
          subtitle={copyText('قوانین فروشندگان به‌روز شده است')}
          done={false}
          onPress={() => void openStep(container, 'terms', { onboarding, seller })}
        />
      )}
      <CalloutCard
        tone="success"
        icon={SuccessIcon}
        title={copyText('فروشگاه شما فعال است')}
        message={copyText('محصولات، سفارش‌ها و درآمدتان را در پنل فروشنده ببینید.')}
        actionLabel={copyText('رفتن به پنل فروشنده')}
        onAction={() => navigator.replace(sellerPanelLocation)}
      />
    </Column>
  )
}
