/*
 * Lays games out in as many equal columns as the PlayStation grid has; cards are keyed by
 * position, so two games with one slug cannot clash.
 */
import { EqualColumns } from '#ui/layout/EqualColumns.tsx'
import { PsGameCard } from '../playstation/PsGameCard.tsx'
import type { PsGameSummary } from '../playstation/ps-game-summary.ts'
import { psGridLayout } from '../playstation/ps-grid-layout.ts'

export function PlayStationGameRow({ games, maxRows }: { games: readonly PsGameSummary[]; maxRows?: number }) {
  return (
    <EqualColumns columns={psGridLayout.columns} maxRows={maxRows}>
      {games.map((game, index) => (
        <PsGameCard key={index} game={game} />
      ))}
    </EqualColumns>
  )
}
