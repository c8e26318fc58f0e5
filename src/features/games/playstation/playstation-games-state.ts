import type { Container } from '#core/state/container.ts'
import { Notifier } from '#core/state/notifier.ts'
import { isComingSoon } from '../ComingSoonPanel.tsx'
import { gamesRepositoryProvider } from '../providers.ts'
import type { PsCatalogue, PsGamesPage } from './ps-game-summary.ts'

export interface PsGamesFilter {
  /** What to search for. */
  readonly query: string
  readonly platform: string | null
  readonly capacity: string | null
}

interface PlayStationGamesValues extends PsGamesFilter {
  /** As the latest first page told it. */
  readonly catalogue: PsCatalogue
  /** The application doesn't sell these games; that doesn't change while the page is open. */
  readonly unavailable: boolean
}

/** What the list of games is asked for, and what is known of the whole shop. */
export class PlayStationGamesState extends Notifier<PlayStationGamesValues> {
  constructor(
    private readonly container: Container,
    { platform, query = '' }: { platform?: string; query?: string },
  ) {
    super({
      query: query.trim(),
      platform: platform === 'PS4' || platform === 'PS5' ? platform : null,
      capacity: null,
      // As the shop has it, or what stands below the introduction would jump when the first answer comes.
      catalogue: { capacityMode: true, capacityFilters: [], guideUrl: null },
      unavailable: false,
    })
  }

  filter(change: Partial<PsGamesFilter>) {
    this.update(change)
  }

  async loadPage(page: number): Promise<PsGamesPage> {
    const { query: q, platform, capacity } = this.state
    try {
      const games = await this.container
        .read(gamesRepositoryProvider)
        .fetchPlayStationGames({ page, q, platform, capacity })
      if (page === 1) this.update({ catalogue: games.catalogue })
      return games
    } catch (error) {
      if (isComingSoon(error)) this.update({ unavailable: true })
      throw error
    }
  }
}
