import { type Act, type Being, isAlive, isBall, isFlying, thing } from './being.ts'
import { type Deed, type DeedName, deeds } from './deeds.ts'
import { isWorn } from './relate.ts'

/** What is really done: whoever takes a hand holds it, and who looks at their phone has it in their hands. */
export function otherDeed(act: Act, whom: Being[], objects: Act['phrases']): Act | undefined {
  const { deed, name, text, phrases } = act
  const as = (other: DeedName, more: Partial<Act> = {}): Act => ({ ...act, name: other, deed: deeds[other], ...more })
  const areBeasts = whom.length > 0 && whom.every(({ kind }) => kind === 'animal')
  const bicycle = phrases.find(
    ({ how, beings }) => /^(?:with|on|behind)$/.test(how ?? '') && beings[0]?.icon === 'bicycle',
  )
  const isShared = whom.length > 1 || phrases.some(({ how, beings }) => how === 'with' && beings.some(isAlive))
  // «خرسی که ماهی می‌گیره»
  if (name === 'fish' && areBeasts)
    return as('eat', { phrases: [...phrases, { beings: [thing('fish')], text, isObject: true }] })
  if (name === 'read' && areBeasts) return as('sing')
  // «دانه جوانه می‌زند»
  if (name === 'bloom')
    for (const one of whom) if (one.icon === 'seeds') Object.assign(one, { icon: 'seedling', kind: 'plant' })
  // «هواپیما بلند می‌شود»
  if (name === 'shine' && /^بلند/.test(text) && whom.some((one) => isAlive(one) || isFlying(one)))
    return as(whom.every((one) => isFlying(one) || one.kind === 'animal') ? 'fly' : 'stand')
  // «با دوچرخه می‌رود»
  if (bicycle && name !== 'bike' && (deed.goes || name === 'sit')) {
    bicycle.beings[0]!.isTaken = true
    return as('bike', { phrases: phrases.filter((one) => one !== bicycle) })
  }
  if (name === 'boat' && isShared) return as('go', { deed: { words: '', rides: 'sailboat', goes: 'along' } as Deed })
  // «به گوشیش نگاه می‌کند»
  const read = phrases.find(
    ({ how, beings }) => how === 'to' && /phone$|scroll|newspaper|book$|framed-picture/.test(beings[0]?.icon ?? ''),
  )
  if (name === 'look' && read)
    return as('hold', {
      phrases: phrases.map((one) => (one === read ? { beings: one.beings, text, isObject: true } : one)),
    })
  // «با چوب به توپ می‌زند»
  if (name === 'play' && phrases.some(({ beings }) => beings.some(isBall))) return as('game')
  if (name === 'game' && !areBeasts && phrases.some(({ beings }) => beings[0]?.kind === 'music')) return as('play')
  // «هالتر می‌زند»
  const weight = phrases.find(({ beings }) => beings[0]?.icon === 'barbell')
  if (weight && /^(?:play|hold)$/.test(name)) {
    weight.beings[0]!.isTaken = true
    return as('lift', { phrases: phrases.filter((one) => one !== weight) })
  }
  // «عینک زده»
  if (name === 'play' && objects.length > 0 && objects.every(({ beings }) => beings.every(isWorn))) return as('wear')
  // «به بیمار آب می‌دهد»
  if (name === 'water' && phrases.some(({ how, beings }) => how === 'to' && beings.some(isAlive)))
    return as('give', { phrases: [...phrases, { beings: [thing('glass-of-water')], text, isObject: true }] })
  if (name !== 'hold') return undefined
  if (objects.some((one) => /^دست/.test(one.part ?? ''))) return as('holdHands')
  // «فشار پیرمرد را می‌گیرد»
  if (objects.some(({ text: name, part }) => /^(?:فشار|نبض|تب)/.test(part ?? name))) return as('treat')
  // «عکس گل می‌گیرد»
  const picture = objects.find(({ beings }) => beings[0]!.icon === 'framed-picture')
  if (picture && /گ(?:یر|رفت)/.test(text)) {
    picture.beings[0]!.isTaken = true
    const [seen] = picture.beings[0]!.load
    const rest = phrases.filter((one) => one !== picture)
    return as('photograph', {
      phrases: seen ? [...rest, { beings: [{ ...seen, isTaken: false }], text, isObject: true }] : rest,
    })
  }
  // «پسرش را می‌برد مدرسه», «پسرش را بلند کرده»
  if (/بلند/.test(text) && objects.some(({ beings }) => beings.every(({ kind }) => kind === 'person'))) return as('hug')
  if (objects.some(({ beings }) => beings.every(({ kind }) => kind === 'person')) && whom[0]!.kind !== 'vehicle')
    return as('holdHands', { deed: { ...deeds.holdHands, pose: 'walking', goes: 'along' } as Deed })
  return undefined
}
