/*
 * Lets the visitor choose between sending a Steam game as a gift and topping up a Steam wallet,
 * with the Steam gift card offered below. SteamChoicePage watches the shared hub and shows the
 * skeleton hub until it has loaded; SteamChoices then draws from the loaded hub alone and makes no
 * request of its own. Retrying invalidates that shared hub, so other pages that watch it get the
 * new one too.
 */
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { ProductGrid } from '#features/catalog/ProductGrid.tsx'
import { GameIcon, GiftIcon, WalletIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { EmptyState } from '#ui/status/EmptyState.tsx'
import { SteamEntryCard } from '../steam/SteamEntryCard.tsx'
import type { GamingHub } from './gaming-hub.ts'
import { gamingHubProvider } from './providers.ts'
import { skeletonGamingHub } from './sample-gaming-hub.ts'

/** Games as gifts, or credit for a Steam account. */
export function SteamChoicePage() {
  const copyText = useCopyText()
  const container = useContainer()
  const hub = useWatch(gamingHubProvider)
  return (
    <PageFrame title={copyText('گیفت و شارژ استیم')} maxWidth={760}>
      <AsyncValueView value={hub} sample={skeletonGamingHub} onRetry={() => container.invalidate(gamingHubProvider)}>
        {(loaded) => <SteamChoices hub={loaded} />}
      </AsyncValueView>
    </PageFrame>
  )
}

/**
 * The two halves are independent: a null steam replaces the entry cards with the closed notice,
 * yet the gift card below still shows. The wallet entry also needs walletOpen, while the gift
 * entry needs only a Steam home.
 */
function SteamChoices({ hub: { steam, giftCards } }: { hub: GamingHub }) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  // The slug must match exactly. A loaded hub holds each slug once and only if the menu links to
  // it, so this finds one product or none, and with none the heading goes too.
  const steamCards = giftCards.filter(({ slug }) => slug === 'steam')
  return (
    <>
      {steam ? (
        <Column gap={12}>
          <SteamEntryCard
            data-testid="steam-choice-gift"
            icon={GiftIcon}
            title={copyText('گیفت استیم')}
            subtitle={copyText('بازی را انتخاب کنید؛ به‌صورت گیفت به حساب استیم شما فرستاده می‌شود.')}
            onPress={opening(navigator, '/store/steam?mode=gift')}
          />
          {steam.walletOpen && (
            <SteamEntryCard
              data-testid="steam-choice-wallet"
              icon={WalletIcon}
              title={copyText('شارژ مستقیم کیف پول استیم')}
              subtitle={copyText('مبلغ را انتخاب کنید؛ مستقیم به کیف پول حساب استیم شما اضافه می‌شود.')}
              onPress={opening(navigator, '/store/steam/wallet')}
            />
          )}
        </Column>
      ) : (
        <EmptyState
          icon={GameIcon}
          title={copyText('فروشگاه استیم فعلاً بسته است')}
          message={copyText('کمی بعد دوباره سر بزنید.')}
        />
      )}
      {steamCards.length > 0 && (
        <>
          <SectionHeader title={copyText('به‌دنبال کد گیفت کارت استیم هستید؟')} />
          <ProductGrid products={steamCards} />
        </>
      )}
    </>
  )
}
