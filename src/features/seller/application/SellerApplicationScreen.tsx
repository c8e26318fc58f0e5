/*
 * Picks what a user sees of their seller application from the onboarding record: an invitation
 * while there is no seller, the store once the seller is active, and the progress of the steps in
 * between. The record comes from sellerOnboardingProvider, while the flags for running requests
 * live in a SellerApplicationState made here. State and notifier are handed down together, so a
 * button in a child part calls the notifier and reads its loading flag from the state.
 */
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { ClockIcon } from '#ui/icons.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { CalloutCard } from '#ui/status/CalloutCard.tsx'
import { AppCard } from '#ui/surfaces/AppCard.tsx'
import { Text } from '#ui/text/Text.tsx'
import { SellerPageScaffold } from '../SellerPageScaffold.tsx'
import { ActiveStore } from './ActiveStore.tsx'
import { ApplicationProgress } from './ApplicationProgress.tsx'
import { sellerOnboardingProvider } from './onboarding-repository.ts'
import { type ApplicationProps, SellerApplicationState } from './seller-application-state.ts'

/** Where a user asks to become a seller, and follows the request until the store is open. */
export function SellerApplicationScreen() {
  const copyText = useCopyText()
  const container = useContainer()
  const onboarding = useWatch(sellerOnboardingProvider)
  const [state, page] = useNotifier(() => new SellerApplicationState(container))
  return (
    <SellerPageScaffold
      title={copyText('درخواست فروشندگی')}
      onRefresh={() => container.reload(sellerOnboardingProvider)}
    >
      <AsyncValueView value={onboarding} onRetry={() => container.invalidate(sellerOnboardingProvider)}>
        {(shown) => {
          // The order matters: seller is null before a request is started, so that case is ruled
          // out first and the lines below can read active and pass on a seller that is there. An
          // active seller gets ActiveStore whatever the checklist says.
          const { seller } = shown
          if (!seller) return <Invitation isOpen={shown.open} state={state} page={page} />
          if (seller.active) return <ActiveStore onboarding={shown} />
          return <ApplicationProgress onboarding={shown} seller={seller} state={state} page={page} />
        }}
      </AsyncValueView>
    </SellerPageScaffold>
  )
}

/**
 * isOpen only decides between the start button and the notice that registration has not begun;
 * start() itself doesn't check it. Nothing here navigates after a start: takeStep refreshes the
 * record, and the seller in it makes the screen choose the progress instead.
 */
function Invitation({ isOpen, state, page }: ApplicationProps & { isOpen: boolean }) {
  const copyText = useCopyText()
  return (
    <AppCard padding={16}>
      <Text as="h2" type="heading-4">
        {copyText('فروشنده شوید')}
      </Text>
      <Text color="text-secondary" style={{ marginBlock: '8px 16px' }}>
        {copyText(
          'با چند مرحلهٔ کوتاه فروشگاه خودتان را در بازار وارنلو بسازید: پذیرش قوانین، اطلاعات فروشگاه، احراز هویت و حساب بانکی. پس از بررسی، فروش را شروع می‌کنید.',
        )}
      </Text>
      {isOpen ? (
        <AppButton
          data-testid="application-start"
          label={copyText('شروع درخواست')}
          loading={state.starting}
          onPress={() => void page.start()}
        />
      ) : (
        <CalloutCard tone="warning" icon={ClockIcon} message={copyText('ثبت‌نام فروشندگان هنوز آغاز نشده است.')} />
      )}
    </AppCard>
  )
}
