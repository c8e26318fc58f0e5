/*
 * Frames the market's home page and feeds it from marketHomeProvider. AsyncValueView stands
 * between the watched value and MarketHomeBody, so the body is given a record and never has to
 * deal with loading or failure. Search is open to everybody, while the user's own market goes
 * through requireSignIn first.
 */
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { requireSignIn, useIsSignedIn } from '#features/account/navigation.ts'
import { IconButton } from '#ui/buttons/IconButton.tsx'
import { SearchIcon, UserIcon } from '#ui/icons.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { marketSearchLocation, myMarketLocation } from '../locations.ts'
import { marketHomeProvider } from '../market-repository.ts'
import { skeletonMarketHome } from '../records/sample-goods.ts'
import { MarketHomeBody } from './MarketHomeBody.tsx'

/** Where everybody begins who buys from other people. */
export function MarketHomeScreen() {
  const copyText = useCopyText()
  // Used for both ways to fetch again: a refresh hands the result of reload back to the frame, and
  // a retry invalidates the provider.
  const container = useContainer()
  const navigator = useNavigator()
  const isSignedIn = useIsSignedIn()
  const home = useWatch(marketHomeProvider)
  // Passed to requireSignIn as a callback, so a press on the user icon doesn't push the page by
  // itself.
  const openMyMarket = () => void navigator.push(myMarketLocation)
  return (
    <PageFrame
      title={copyText('بازار خرید و فروش')}
      onRefresh={() => container.reload(marketHomeProvider)}
      actions={
        <>
          <IconButton
            icon={SearchIcon}
            label={copyText('جست‌وجو')}
            onPress={() => void navigator.push(marketSearchLocation())}
          />
          <IconButton
            icon={UserIcon}
            label={copyText('بازار من')}
            data-testid="my-market"
            onPress={() => requireSignIn(navigator, isSignedIn, openMyMarket)}
          />
        </>
      }
    >
      <AsyncValueView value={home} sample={skeletonMarketHome} onRetry={() => container.invalidate(marketHomeProvider)}>
        {(loaded) => <MarketHomeBody home={loaded} />}
      </AsyncValueView>
    </PageFrame>
  )
}
