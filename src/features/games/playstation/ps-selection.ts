/*
 * Works out what a buyer can pick and what is selected, from the game and the buyer's taps alone.
 * Each step narrows the next: the consoles that have an edition, the editions for the console,
 * then the capacities of the edition. A tap that doesn't fit gives way to a default, but the
 * choice itself is left unchanged.
 */
import type { PsCapacityInfo } from './ps-capacity-info.ts'
import type { PsCapacityOption, PsGame } from './ps-game.ts'

/** What the buyer tapped. It holds as far as the game has it. */
export interface PsChoice {
  readonly console: string | null
  readonly editionId: string | null
  readonly capacity: string | null
}

export type PsSelection = ReturnType<typeof psSelection>

/** What is for sale under a choice, and what of it is selected. */
export function psSelection(game: PsGame, choice: PsChoice) {
  // PS5 stands first, which makes it the default when a game has editions for both.
  const consoles = ['PS5', 'PS4'].filter((name) => game.editions.some(({ platforms }) => platforms.includes(name)))
  const console = consoles.find((name) => name === choice.console) ?? consoles[0] ?? 'PS5'
  const editions = game.editions.filter(({ platforms }) => platforms.includes(console))
  const edition = editions.find(({ id }) => id === choice.editionId) ?? editions[0]
  const capacities = game.capacityMode ? (edition?.capacities ?? []) : []
  // Counted before the capacities are narrowed to the console. An edition whose capacities are all
  // for PS4 thus has no option on PS5, a null price and no sale, instead of falling back to the
  // edition's own price.
  const inCapacities = capacities.length > 0
  const options = capacities.filter(({ platform }) => platform === console)
  const option = pickDefaultCapacity(options, choice.capacity, game.capacityInfo)
  return {
    consoles,
    console,
    editions,
    edition,
    /** The edition is sold in capacities. */
    inCapacities,
    options,
    option,
    price: (inCapacities ? option : edition)?.price ?? null,
    isForSale: edition !== undefined && game.soon === null && (!inCapacities || option !== undefined),
  }
}

/**
 * Sold-out capacities are dropped first, so neither a tap nor a badge can select one. Then come
 * the chosen capacity, the first one badged as recommended, and the first on offer.
 */
function pickDefaultCapacity(
  options: readonly PsCapacityOption[],
  chosen: string | null,
  { badges }: PsCapacityInfo,
): PsCapacityOption | undefined {
  const offered = options.filter(({ available }) => available)
  const recommended = [...badges].find(([, { style }]) => style === 'recommended')?.[0]
  const called = (key: string | null | undefined) => offered.find(({ capacity }) => capacity === key)
  return called(chosen) ?? called(recommended) ?? offered[0]
}
