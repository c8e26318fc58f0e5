import { type Being, isAlive, isChild, isSmall, type Phrase, type Scene } from './being.ts'
import { canBear, dress } from './relate.ts'
import type { Found } from './word-at.ts'

/** «زن کشاورز», «ماشین پدرم», «سبد سیب»: whether both nouns are one thing. */
export function areOne(
  scene: Scene,
  last: Phrase,
  beings: Being[],
  { isOwned, text }: Found,
  hasSubject: boolean,
): boolean {
  const owner = last.beings.at(-1)!
  const [one] = beings as [Being]
  // «ماهی قرمز سفره هفت‌سین»
  if (one.icon === 'cloth') {
    if (!isSmall(owner)) return true
    if (one.load.every(({ icon }) => icon !== owner.icon)) one.load.push(owner)
    last.beings = beings
    delete last.how
    return true
  }
  // «لیوان هات چاکلت»
  if (/^(?:لیوان|فنج[او]ن|ماگ|استکان)/.test(owner.text) && one.kind === 'drink') {
    last.beings = beings
    return true
  }
  // «برگ نخل»
  if (/leaf$/.test(owner.icon) && one.kind === 'plant') {
    last.beings = beings
    return true
  }
  // «انار شب یلدا»
  if (one.isSight && owner.kind !== 'person' && !canBear(owner)) return true
  // «تولد بچه‌ها»
  if (owner.isSight && owner.kind !== 'person' && one.kind === 'person') return last.beings.push(...beings) > 0
  if (beings.length > 1 && owner.kind !== 'part' && !canBear(owner)) return false
  // «نون پنیر گردو»
  if (owner.kind === 'food' && one.kind === 'food') return last.beings.push(...beings) > 0
  if (owner.kind === 'part') {
    last.beings = beings
    return true
  }
  if (isAlive(owner) && one.kind === 'garment') return dress(owner, one)
  // «راننده تاکسی»
  if (owner.isWorker && one.kind === 'vehicle') {
    owner.at = { how: 'on', what: one }
    return true
  }
  if (owner.kind === 'person' && one.kind === 'person') {
    const [isBusy, isOther] = [owner, one].map(({ role, deed, isWorker }) => !!role || !!deed || isWorker === true) as [
      boolean,
      boolean,
    ]
    if (/^(?:جوا?ون?|جوان)$/.test(text)) return true
    // «بچه مریضش»
    if (/^(?:مریض|بیمار|فقیر)/.test(text)) return true
    if (isOwned || (isBusy === isOther && owner.icon !== 'person')) return false
    if (isChild(one) && isBusy) return false
    const { icon } = owner
    Object.assign(owner, isOther ? { role: one.role, deed: one.deed, load: one.load } : { icon: one.icon })
    if (isOther && icon === 'person') owner.icon = one.icon
    return true
  }
  if (owner.kind === 'garment') {
    // «لباس پروانه»
    if (one.kind !== 'person') scene.undrawn.push(text)
    if (one.role) owner.role = one.role
    return one.kind === 'person'
  }
  if (one.kind === 'person') {
    // «روی نیمکت پیرمردی نشسته»
    if (last.how && !hasSubject) return false
    if (owner.icon === 'framed-picture' || owner.icon === 'bed') owner.load.push(one)
    return owner.kind !== 'animal' || isOwned === true
  }
  if (owner.icon === one.icon) {
    owner.load.push(...one.load)
    return true
  }
  // «یه سبد گربه»
  if (owner.icon === 'basket' && one.kind === 'animal') {
    owner.load = [{ ...one, scale: 0.5, count: 3, pose: 'standing' }]
    return true
  }
  if (canBear(owner) && isSmall(one)) {
    owner.load = owner.load.filter(({ isUsual }) => !isUsual)
    owner.load.push(
      ...beings.map((each) => ({
        ...each,
        text,
        count: beings.length === 1 && each.count === 1 && owner.icon === 'basket' ? 5 : each.count,
      })),
    )
    return true
  }
  return one.kind === 'building' && ['furniture', 'thing', 'held'].includes(owner.kind)
}

export const makeYoung = (one: Being) => {
  if (one.kind === 'person' && !isChild(one)) one.icon = /woman/.test(one.icon) ? 'girl' : 'boy'
}
