/*
 * Shows one PlayStation game and lets the visitor choose a variant and buy it. The loaded game and
 * the visitor's choice are kept apart and combined by psSelection on each render; the details
 * change the choice through form, and the footer shows the resulting price. Buying goes through
 * form to the order placement, whose state returns to the buy bar.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useNotifier, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { useIsSignedIn } from '#features/account/navigation.ts'
import { useOrderPlacement } from '#features/orders/use-order-placement.ts'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { comingSoonAt } from '../ComingSoonPanel.tsx'
import { GameBuyBar } from '../GameBuyBar.tsx'
import { playStationGameProvider } from '../providers.ts'
import { PsGameDetails } from './PsGameDetails.tsx'
import { PlayStationGameState } from './playstation-game-state.ts'
import { psSelection } from './ps-selection.ts'
import { skeletonPsGame } from './sample-ps-games.ts'

export function PlayStationGamePage({ slug, platform }: { slug: string; platform?: string }) {
  const copyText = useCopyText()
  const container = useContainer()
  const navigator = useNavigator()
  const isSignedIn = useIsSignedIn()
  const [placement, order] = useOrderPlacement(playStationGameProvider(slug))
  // Needs order from the line above, so the two hooks cannot change places. The platform from the
  // address is handed over here as the starting point of the choice.
  const [choice, form] = useNotifier(() => new PlayStationGameState(container, navigator, order, slug, platform))
  const loaded = useWatch(playStationGameProvider(slug))
  const game = loaded.value
  // Undefined until there is a game, which keeps the buy bar away while loading. The bar therefore
  // never renders without a game, and form.buy can rely on one.
  const selection = game && psSelection(game, choice)

  return (
    <PageFrame
      title={game?.name ?? copyText('پلی‌استیشن')}
      maxWidth={900}
      footer={
        selection?.isForSale && (
          <GameBuyBar
            price={selection.price}
            caption={selection.option?.label}
            label={isSignedIn ? (selection.option?.buyLabel ?? copyText('ثبت سفارش')) : copyText('ورود و خرید')}
            onPress={() => void form.buy(game!)}
            state={placement}
          />
        )
      }
    >
      <AsyncValueView
        value={loaded}
        sample={skeletonPsGame}
        onRetry={() => container.invalidate(playStationGameProvider(slug))}
        renderError={comingSoonAt(`/playstation/games/${encodeURIComponent(slug)}`)}
      >
        {(shown) => <PsGameDetails game={shown} choice={choice} form={form} />}
      </AsyncValueView>
    </PageFrame>
  )
}
