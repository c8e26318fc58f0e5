import type { PsCapacityOption } from './ps-game.ts'

export type PlayStyle = 'online' | 'offline' | 'both'

/** What matters most: the price, playing every day, or an account of one's own. */
export type Priority = 'price' | 'daily' | 'own'

/** The capacity that fits a buyer's answers, if one does. */
export function recommendCapacity(
  options: readonly PsCapacityOption[],
  playStyle: PlayStyle,
  priority: Priority,
): PsCapacityOption | undefined {
  const wanted = playStyle === 'both' ? ['online', 'offline'] : [playStyle]
  const suits = ({ capacity, available, features }: PsCapacityOption) =>
    available && (capacity === 'full' || wanted.every((mode) => features.some(({ key }) => key === mode)))
  const suitable = (...keys: string[]) =>
    keys.flatMap((key) => options.find(({ capacity }) => capacity === key) ?? []).filter(suits)

  switch (priority) {
    case 'own':
      return suitable('full')[0]
    case 'daily':
      return suitable('c2', 'c3')[0]
    case 'price':
      return suitable('c1', 'c3', 'c2').sort((a, b) => tomansOf(a) - tomansOf(b))[0]
  }
}

const tomansOf = ({ price }: PsCapacityOption) => (/^\d+$/.test(price ?? '') ? Number(price) : 0)
