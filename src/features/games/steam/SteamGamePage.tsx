import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useOrderPlacement } from '#features/orders/use-order-placement.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { comingSoonAt } from '../ComingSoonPanel.tsx'
import { GameBuyBar } from '../GameBuyBar.tsx'
import { steamGameProvider } from '../providers.ts'
import { SteamGameDetails } from './SteamGameDetails.tsx'
import { skeletonSteamGame } from './sample-steam.ts'
import { SteamGameState } from './steam-game-state.ts'
import { steamSelection } from './steam-selection.ts'

export function SteamGamePage({ slug, tab }: { slug: string; tab?: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const [placement, order] = useOrderPlacement(steamGameProvider(slug))
  const [choice, form] = useNotifier(() => new SteamGameState(container, navigator, order, slug, tab === 'gift'))
  const loaded = useWatch(steamGameProvider(slug))
  const game = loaded.value
  const selection = game && steamSelection(game, choice)

  return (
    <PageFrame
      title={game?.name ?? copyText('استیم')}
      maxWidth={900}
      dragHidesKeyboard
      footer={
        selection?.offer && (
          <GameBuyBar
            price={selection.total}
            label={copyText(selection.isGift ? 'ثبت سفارش گیفت' : 'ثبت سفارش سی‌دی‌کی')}
            onPress={() => void form.buy(game!)}
            state={placement}
          />
        )
      }
    >
      <AsyncValueView
        value={loaded}
        sample={skeletonSteamGame}
        onRetry={() => container.invalidate(steamGameProvider(slug))}
        renderError={comingSoonAt(`/steam/games/${encodeURIComponent(slug)}`)}
      >
        {(shown) => <SteamGameDetails game={shown} choice={choice} form={form} />}
      </AsyncValueView>
    </PageFrame>
  )
}
