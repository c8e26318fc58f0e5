import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { PsGameCard } from '../playstation/PsGameCard.tsx'
import type { PsGameSummary } from '../playstation/ps-game-summary.ts'
import { psGridColumns } from '../playstation/ps-grid-columns.ts'

export function PlayStationGameRow({ games, maxRows }: { games: readonly PsGameSummary[]; maxRows?: number }) {
  return (
    <EqualColumns columns={psGridColumns} maxRows={maxRows}>
      {games.map((game, index) => (
        <PsGameCard key={index} game={game} />
      ))}
    </EqualColumns>
  )
}
