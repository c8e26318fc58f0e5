import { type Act, type Being, isAlive, isBall, isFlying, type Phrase, thing } from './being.ts'
import { type Deed, type DeedName, deeds } from './deeds.ts'
import { isWorn } from './relate.ts'

const hairWork = new Set<DeedName>(['coat', 'weave', 'wash', 'tie', 'cut', 'build'])

/** What is really done: whoever takes a hand holds it, and a patient gets water to drink. */
export function otherDeed(act: Act, whom: Being[], objects: Phrase[]): Act | undefined {
  const { deed, name, text, phrases } = act
  const as = (other: DeedName, more: Partial<Act> = {}): Act => ({ ...act, name: other, deed: deeds[other], ...more })
  const isOf = (part: RegExp) => objects.some((one) => part.test(one.part ?? ''))
  const toHair = phrases.find((one) => one.how === 'to' && /^مو/.test(one.part ?? ''))
  const bicycle = phrases.find(
    ({ how, beings }) => /^(?:with|on|behind)$/.test(how ?? '') && beings[0]?.icon === 'bicycle',
  )
  const isShared = whom.length > 1 || phrases.some(({ how, beings }) => how === 'with' && beings.some(isAlive))
  // «خرسی که ماهی می‌گیره», «برگ‌ها می‌ریزند»
  if (name === 'fish' && whom.length > 0 && whom.every(({ kind }) => kind === 'animal'))
    return as('eat', { phrases: [...phrases, { beings: [thing('fish')], text, isObject: true }] })
  // «چای می‌چیند»
  if (name === 'pick')
    for (const one of objects.flatMap(({ beings }) => beings))
      if (one.icon === 'hot-beverage') Object.assign(one, { icon: 'herb', kind: 'food' })
  // «آش را هم می‌زند»
  const pots = objects.flatMap(({ beings }) => beings).filter(({ icon }) => icon === 'pot-of-food')
  if (name === 'bake' && pots.length > 0) {
    for (const one of pots) one.isTaken = true
    return as('cook', { phrases: phrases.filter(({ beings }) => !pots.includes(beings[0]!)) })
  }
  if (name === 'read' && whom.length > 0 && whom.every(({ kind }) => kind === 'animal')) return as('sing')
  if (name === 'pour' && whom.length > 0 && whom.every(({ icon }) => icon === 'fallen-leaf')) return as('fall')
  // «هواپیما بلند می‌شود»
  if (name === 'shine' && /^بلند/.test(text) && whom.some((one) => isAlive(one) || isFlying(one)))
    return as(whom.every(isFlying) ? 'fly' : 'stand')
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
  // «قلب بیمار رو گوش میده»
  if (name === 'look' && /گوش/.test(text) && whom[0]?.role === 'doctor') return as('examine')
  // «با چوب به توپ می‌زند»
  if (name === 'play' && phrases.some(({ beings }) => beings.some(isBall))) return as('game')
  // «عینک زده»
  if (name === 'play' && objects.length > 0 && objects.every(({ beings }) => beings.every(isWorn))) return as('wear')
  // «به بیمار آب می‌دهد»
  if (name === 'water' && phrases.some(({ how, beings }) => how === 'to' && beings.some(isAlive)))
    return as('give', { phrases: [...phrases, { beings: [thing('glass-of-water')], text, isObject: true }] })
  if (name === 'wash' && isOf(/^(?:دست|صورت|پا)/))
    return as('washHands', { phrases: phrases.filter(({ part }) => !part) })
  // «روبان به موهاش بسته»
  if (name === 'tie' && toHair) return as('wear', { phrases: phrases.filter((one) => one !== toHair) })
  // «موهای دخترش را می‌بافد»
  if (hairWork.has(name) && isOf(/^(?:مو|گیس)/))
    return as('brushHair', { deed: { ...deeds.brushHair, tool: deed.tool ?? 'hair-pick' } })
  if (name !== 'hold') return undefined
  // «درخت را با تبر می‌بره»
  if (phrases.some(({ how, beings }) => how === 'with' && /^(?:axe|carpentry-saw)$/.test(beings[0]?.icon ?? '')))
    return as('saw')
  if (isOf(/^دست/)) return as(/باز|بلند/.test(text) ? 'raiseHands' : 'holdHands')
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
  // «فشار خون او را گرفته»
  if (isOf(/^(?:فشار|نبض|تب)/)) return as('examine')
  // «پسرش را می‌برد مدرسه»
  if (objects.some(({ beings }) => beings.every(({ kind }) => kind === 'person')) && whom[0]!.kind !== 'vehicle')
    return as('holdHands', { deed: { ...deeds.holdHands, pose: 'walking', goes: 'along' } as Deed })
  return undefined
}
