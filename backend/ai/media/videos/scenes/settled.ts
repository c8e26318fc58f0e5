import type { PlaceName } from './scene-words.ts'
import { isAnimal } from './thing-words.ts'
import { type Meaning, ofKind } from './vocabulary.ts'

const watery = new Set<PlaceName>(['river', 'sea', 'pool', 'courtyard', 'waterfall'])

/** What is asked for, with the places that people don't need to name. */
export function settled(meanings: Meaning[]): Meaning[] {
  const has = (icon: string) => meanings.some((one) => one.kind === 'thing' && one.icon === icon)
  const without = (icon: string) => meanings.filter((one) => one.kind !== 'thing' || one.icon !== icon || one.isRole)
  const places = ofKind(meanings, 'place').map(({ place }) => place)
  const isSomebodyThere = ['person', 'trade', 'character'].some((kind) => meanings.some((one) => one.kind === kind))
  // A newborn lies in a cradle.
  const named = meanings.filter(({ kind }) => ['person', 'thing', 'place', 'trade'].includes(kind))
  if (named.length === 1 && named[0]!.kind === 'person' && named[0]!.who === 'baby' && !named[0]!.count)
    return [...meanings, { kind: 'thing', icon: 'cradle', sort: 'furniture', holdsOthers: 'on' }]
  // A house with a pool is its courtyard.
  if (places.includes('courtyard') && has('house')) return without('house')
  // «بچه‌ها توی استخر»
  if (isSomebodyThere && meanings.some((one) => one.isInWater) && ofKind(meanings, 'deed').length === 0)
    return [...meanings, { kind: 'deed', deed: 'swimming' }]
  // Whoever feeds fish stands at their pool.
  if (isSomebodyThere && places.length === 0 && has('tropical-fish'))
    return [...without('tropical-fish'), { kind: 'place', place: 'courtyard' }]
  // Animals drink where there is water.
  if (!isSomebodyThere && has('glass-of-water') && ofKind(meanings, 'thing').some(isAnimal)) {
    const rest = meanings.filter((one) => one.kind !== 'thing' || one.icon !== 'glass-of-water')
    return places.some((place) => watery.has(place)) ? rest : [...rest, { kind: 'place', place: 'river' }]
  }
  // Pigeons on the ground don't spread their wings.
  if (meanings.some((one) => one.isOnGround) && has('dove'))
    return meanings.map((one) =>
      one.kind === 'thing' && one.icon === 'dove' ? { ...one, icon: 'bird', color: one.color ?? '#9aa0a8' } : one,
    )
  // «ساعت روی دیوار»
  if (has('brick') && meanings.some(canHang) && !isSomebodyThere)
    return [
      ...without('brick').map((one) => (canHang(one) ? { ...one, isHanging: true } : one)),
      { kind: 'place', place: 'wall' },
    ]
  return meanings
}

const canHang = (one: Meaning) => one.kind === 'thing' && /picture|clock|mirror/.test(one.icon)
