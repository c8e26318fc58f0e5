/*
 * Lays out PlayStation games as cards in the shared PlayStation grid columns, passing on an
 * optional limit of rows.
 */
import { PsGameCard } from '#features/store/playstation/PsGameCard.tsx'
import type { PsGameSummary } from '#features/store/playstation/ps-game-summary.ts'
import { psGridLayout } from '#features/store/playstation/ps-grid-layout.ts'
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'

export function PlayStationGameRow({ games, maxRows }: { games: readonly PsGameSummary[]; maxRows?: number }) {
  // Keys are positions, so a game listed twice doesn't lead to clashing keys.
  return (
    <EqualColumns columns={psGridLayout.columns} maxRows={maxRows}>
      {games.map((game, index) => (
        <PsGameCard key={index} game={game} />
      ))}
    </EqualColumns>
  )
}
