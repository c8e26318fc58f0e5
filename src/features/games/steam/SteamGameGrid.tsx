import { columnsFrom, EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { SteamGameCard } from './SteamGameCard.tsx'
import type { SteamGameSummary } from './steam-home.ts'

interface SteamGameGridProps {
  games: readonly SteamGameSummary[]
  /** The games open on their gifts. */
  isGift?: boolean
  maxRows?: number
}

const columns = columnsFrom(
  [
    [900, 4],
    [640, 3],
  ],
  2,
)

export function SteamGameGrid({ games, isGift = false, maxRows }: SteamGameGridProps) {
  return (
    <EqualColumns columns={columns} maxRows={maxRows}>
      {games.map((game, index) => (
        <SteamGameCard key={index} game={game} isGift={isGift} />
      ))}
    </EqualColumns>
  )
}
