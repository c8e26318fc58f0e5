import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useOrderPlacement } from '#features/orders/use-order-placement.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { comingSoonAt } from '../ComingSoonPanel.tsx'
import { GameBuyBar } from '../GameBuyBar.tsx'
import { steamWalletProvider } from '../providers.ts'
import { SteamWalletForm } from './SteamWalletForm.tsx'
import { skeletonSteamWallet } from './sample-steam.ts'
import { isQuoting, SteamWalletState } from './steam-wallet-state.ts'

/** Credit straight to a Steam account. */
export function SteamWalletPage() {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const [placement, order] = useOrderPlacement(steamWalletProvider)
  const [state, form] = useNotifier(() => new SteamWalletState(container, navigator, order))
  const wallet = useWatch(steamWalletProvider)
  return (
    <PageFrame
      title={copyText('شارژ کیف پول استیم')}
      dragHidesKeyboard
      footer={
        wallet.value && (
          <GameBuyBar
            // A dash keeps the place of a price that is on its way.
            price={isQuoting(state) ? '' : state.quote}
            label={copyText('ثبت سفارش شارژ')}
            onPress={() => void form.submit()}
            state={placement}
          />
        )
      }
    >
      <AsyncValueView
        value={wallet}
        sample={skeletonSteamWallet}
        onRetry={() => container.invalidate(steamWalletProvider)}
        renderError={comingSoonAt('/steam/wallet')}
      >
        {(loaded) => <SteamWalletForm wallet={loaded} state={state} form={form} />}
      </AsyncValueView>
    </PageFrame>
  )
}
