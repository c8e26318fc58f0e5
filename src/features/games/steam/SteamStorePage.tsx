import { useState } from 'react'
import { useContainer, useWatch } from '#core/state/react.ts'
import { useCopyText } from '#core/theme/copy-text.ts'
import { SearchBox } from '#ui/fields/SearchBox.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { PageFrame } from '#ui/layout/PageFrame.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { ArtImage } from '#ui/media/ArtImage.tsx'
import { AsyncValueView } from '#ui/status/AsyncValueView.tsx'
import { Text } from '#ui/text/Text.tsx'
import { comingSoonAt } from '../ComingSoonPanel.tsx'
import { steamHomeProvider } from '../providers.ts'
import { SteamHomeSections } from './SteamHomeSections.tsx'
import { SteamSearchResults } from './SteamSearchResults.tsx'
import { skeletonSteamHome } from './sample-steam.ts'
import type { SteamSort } from './sort-steam-games.ts'

const shortestQuery = 2

/** All Steam games, or the same as gifts. */
export function SteamStorePage({ isGift }: { isGift: boolean }) {
  const copyText = useCopyText()
  const container = useContainer()
  const home = useWatch(steamHomeProvider)
  const [query, setQuery] = useState('')
  const [order, setOrder] = useState<SteamSort>('suggested')
  return (
    <PageFrame
      title={copyText(isGift ? 'گیفت استیم' : 'استیم')}
      maxWidth={900}
      dragHidesKeyboard
      onRefresh={() => container.reload(steamHomeProvider)}
    >
      <AsyncValueView
        value={home}
        sample={skeletonSteamHome}
        onRetry={() => container.invalidate(steamHomeProvider)}
        renderError={comingSoonAt('/steam')}
      >
        {(loaded) => (
          <Column gap={16}>
            <SteamStoreHeader isGift={isGift} />
            {loaded.searchOpen && (
              <SearchBox data-testid="steam-search" hint={copyText('نام بازی را جست‌وجو کنید…')} onSearch={setQuery} />
            )}
            {loaded.searchOpen && query.length >= shortestQuery ? (
              <SteamSearchResults query={query} isGift={isGift} />
            ) : (
              <SteamHomeSections home={loaded} isGift={isGift} order={order} onOrder={setOrder} />
            )}
          </Column>
        )}
      </AsyncValueView>
    </PageFrame>
  )
}

function SteamStoreHeader({ isGift }: { isGift: boolean }) {
  const copyText = useCopyText()
  return (
    <Row gap={12}>
      <ArtImage artKey="gaming" size={72} />
      <Column grow>
        <Text as="h2" type="heading-3" weight={900}>
          {copyText(isGift ? 'گیفت استیم' : 'بازی‌های استیم')}
        </Text>
        <Text color="text-secondary" lineHeight={1.6}>
          {copyText(
            isGift
              ? 'بازی را انتخاب کنید؛ به‌صورت گیفت به حساب استیم شما فرستاده می‌شود.'
              : 'سی‌دی‌کی و گیفت بازی‌ها و شارژ مستقیم کیف پول استیم، با پرداخت تومانی.',
          )}
        </Text>
      </Column>
    </Row>
  )
}
