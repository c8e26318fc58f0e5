import { useRef } from 'react'
import { opening } from '#core/navigation/opening.ts'
import { useNavigator } from '#core/navigation/react.tsx'
import { useCopyText } from '#core/theme/copy-text.ts'
import { holdInPlace } from '#ui/effects/hold-in-place.ts'
import { GameIcon, StarIcon, WalletIcon } from '#ui/icons.tsx'
import { Column } from '#ui/layout/Column.tsx'
import { Row } from '#ui/layout/Row.tsx'
import { SectionHeader } from '#ui/rows/SectionHeader.tsx'
import { SelectChip } from '#ui/rows/SelectChip.tsx'
import { SteamEntryCard } from './SteamEntryCard.tsx'
import { SteamGameGrid } from './SteamGameGrid.tsx'
import { type SteamSort, sortSteamGames } from './sort-steam-games.ts'
import type { SteamHome } from './steam-home.ts'

const orders: { order: SteamSort; label: string }[] = [
  { order: 'suggested', label: 'پیشنهادی' },
  { order: 'cheapest', label: 'ارزان‌ترین' },
  { order: 'priciest', label: 'گران‌ترین' },
]

interface SteamHomeSectionsProps {
  home: SteamHome
  isGift: boolean
  order: SteamSort
  onOrder: (order: SteamSort) => void
}

/** What the Steam store shows while nothing is searched. */
export function SteamHomeSections({ home, isGift, order, onOrder }: SteamHomeSectionsProps) {
  const copyText = useCopyText()
  const navigator = useNavigator()
  const choice = useRef<HTMLDivElement>(null)
  const { featured, games, walletOpen } = home
  const all = [...featured, ...games]
  return (
    <div>
      {walletOpen && !isGift && (
        <SteamEntryCard
          data-testid="steam-wallet-card"
          icon={WalletIcon}
          title={copyText('شارژ مستقیم کیف پول استیم')}
          subtitle={copyText('فقط نام کاربری استیم لازم است؛ بدون رمز عبور.')}
          onPress={opening(navigator, '/store/steam/wallet')}
        />
      )}
      {featured.length > 0 && order === 'suggested' && (
        <>
          <SectionHeader title={copyText('بازی‌های ویژه')} icon={StarIcon} />
          <SteamGameGrid games={featured} isGift={isGift} />
        </>
      )}
      {all.length > 0 && (
        <>
          <SectionHeader title={copyText('همهٔ بازی‌ها')} icon={GameIcon} />
          <Column gap={12}>
            <Row ref={choice} gap={8} wrap>
              {orders.map((one) => (
                <SelectChip
                  key={one.order}
                  data-testid={`steam-sort-${one.order}`}
                  label={copyText(one.label)}
                  selected={one.order === order}
                  onPress={() => holdInPlace(choice.current, () => onOrder(one.order))}
                />
              ))}
            </Row>
            <SteamGameGrid games={order === 'suggested' ? games : sortSteamGames(all, order)} isGift={isGift} />
          </Column>
        </>
      )}
    </div>
  )
}
