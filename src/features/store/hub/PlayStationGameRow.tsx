import { PsGameCard } from '#features/store/playstation/PsGameCard.tsx'
import type { PsGameSummary } from '#features/store/playstation/ps-game-summary.ts'
import { psGridColumns } from '#features/store/playstation/ps-grid-columns.ts'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'

export function PlayStationGameRow({ games, maxRows }: { games: readonly PsGameSummary[]; maxRows?: number }) {
  return (
    <EqualColumns columns={psGridColumns} maxRows={maxRows}>
      {games.map((game, index) => (
        <PsGameCard key={index} game={game} />
      ))}
    </EqualColumns>
  )
}
