/*
 * Watches one plan by its key and shows it with a buy button in the footer. Two states meet here:
 * the loaded plan from the provider, and VpsPlanPageState, which holds what the user picked. A
 * choice in PlanDetails goes to selectOs, and the button goes through the sign-in check to
 * startCheckout with the plan as loaded.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { goToLogin, requireSignIn, useIsSignedIn } from '#features/account/navigation.ts'
import { AppButton } from '#ui/buttons/AppButton.tsx'
import { CardIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { serverPlanLocation, serverPlansLocation } from '../locations.ts'
import { vpsPlanProvider } from '../providers.ts'
import { vpsPlanSkeleton } from '../sample-servers.ts'
import { VpsAsyncView } from '../VpsAsyncView.tsx'
import { canBuy } from '../vps-plan.ts'
import { PlanDetails } from './PlanDetails.tsx'
import { VpsPlanPageState } from './vps-plan-page-state.ts'

/** One plan in full, and the way to a server of it. */
export function VpsPlanPage({ planKey }: { planKey: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const isSignedIn = useIsSignedIn()
  const planData = vpsPlanProvider(planKey)
  const loaded = useWatch(planData)
  // Sends the user to the login with this plan's location, and is handed to the page state for its
  // own use.
  const signIn = () => void goToLogin(navigator, serverPlanLocation(planKey))
  const [values, page] = useNotifier(() => new VpsPlanPageState(container, navigator, { planKey, signIn }))
  const plan = loaded.value
  // Undefined while there is no plan or it cannot be bought. The footer reads icon, label and
  // action from this one value, so they cannot disagree. The checkout itself is passed to
  // requireSignIn as a callback and not started directly.
  const buy =
    plan && canBuy(plan) ? () => requireSignIn(navigator, isSignedIn, () => void page.startCheckout(plan)) : undefined
  return (
    <PageFrame
      title={plan?.name ?? copyText('سرور مجازی')}
      onRefresh={() => container.reload(planData)}
      footer={
        plan && (
          <AppButton
            data-testid="server-buy"
            icon={buy && CardIcon}
            label={buy ? copyText('خرید و پرداخت') : copyText('ناموجود')}
            onPress={buy}
          />
        )
      }
    >
      <VpsAsyncView
        value={loaded}
        sample={vpsPlanSkeleton}
        onRetry={() => container.invalidate(planData)}
        elsewhere={{ label: copyText('سرور مجازی'), location: serverPlansLocation }}
      >
        {(shown) => <PlanDetails plan={shown} values={values} onSelectOs={(code) => page.selectOs(code)} />}
      </VpsAsyncView>
    </PageFrame>
  )
}
