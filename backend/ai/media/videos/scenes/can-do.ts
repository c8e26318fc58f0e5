import { type Being, isAlive, isFlying, isSmall } from './being.ts'
import type { Deed } from './deeds.ts'

export function canDo(deed: Deed, one: Being): boolean {
  const by = deed.by ?? ''
  if (one.kind === 'person') return !deed.isNatural && by !== 'winged'
  if (by === 'all') return !isUnshown(deed, one)
  // One picture is all that there is of a fairy.
  if (/-medium-light$/.test(one.icon) && !deed.goes) return false
  if (by === 'winged') return isFlying(one) || /dragon|saucer|flamingo|owl/.test(one.icon)
  if (one.kind === 'animal') return by.includes('animal')
  return (
    by.split(' ').some((name) => name === one.kind || name === one.icon) ||
    (deed.goes === 'along' && /cloud|balloon|leaf/.test(one.icon))
  )
}

export const isUnshown = ({ not = '' }: Deed, { icon, kind }: Being) =>
  [icon, kind].some((name) => not.split(' ').includes(name))

/** As what the deed is done with; nothing where nobody does it with that. */
export function takes(deed: Deed, one: Being): Being | undefined {
  if (isUnshown(deed, one)) return undefined
  const sorts = deed.takes?.split(' ') ?? []
  const fits = ({ icon, kind }: Pick<Being, 'icon' | 'kind'>) =>
    sorts.includes('all') || sorts.includes(kind) || sorts.includes(icon)
  if (one.other && !fits(one) && fits(one.other)) return { ...one, ...one.other }
  return fits(one) || (sorts.includes('small') && isSmall(one) && !isAlive(one)) ? one : undefined
}
