import { actOut } from './act-out.ts'
import { type Being, isAlive, isChild, isSmall, type Phrase, type Scene } from './being.ts'
import { deeds } from './deeds.ts'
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
  // «تیم والیبال زنان»
  const player = last.beings.find(({ role }) => role === 'player')
  if (player && one.kind === 'person' && !one.role && !isOwned) {
    player.icon = one.icon
    return true
  }
  // «انار شب یلدا»
  if (one.icon === 'cloth' || (one.isSight && owner.kind !== 'person' && !canBear(owner))) return true
  // «تولد بچه‌ها»
  if (owner.isSight && owner.kind !== 'person' && one.kind === 'person') return last.beings.push(...beings) > 0
  if (beings.length > 1 && owner.kind !== 'part' && !canBear(owner)) return false
  // «نون پنیر گردو»
  if (owner.kind === 'food' && one.kind === 'food') return last.beings.push(...beings) > 0
  // «گربه فضانورد», «ربات آشپز», «فیل بچه»
  if (one.role && (owner.kind === 'animal' || owner.role === 'robot')) {
    Object.assign(owner, { role: one.role, isUpright: true, isRobot: owner.role === 'robot' })
    return true
  }
  // «خانواده خرس»
  if (owner.kind === 'person' && one.kind === 'animal' && /^خانواده/.test(owner.text)) {
    last.beings = [one, { ...one }, { ...one, isYoung: true }]
    return true
  }
  // «مادر عقاب»
  if (owner.kind === 'person' && one.kind === 'animal' && /^(?:مادر|پدر|بابا|مامان)$/.test(owner.text)) {
    last.beings = beings
    return true
  }
  if (owner.kind === 'animal' && one.kind === 'person' && !isOwned && /^(?:بچه|مادر|پدر)$/.test(text)) {
    owner.isYoung = text === 'بچه'
    return true
  }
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
    // «جشن فارغ‌التحصیلی دانشجوها»
    if (isBusy && one.isWorker && !one.role) {
      owner.count = Math.max(owner.count, one.count)
      return true
    }
    if (isOwned || (isBusy === isOther && owner.icon !== 'person')) return false
    if (isChild(one) && isBusy) return false
    const { icon } = owner
    Object.assign(owner, isOther ? { role: one.role, deed: one.deed, load: one.load } : { icon: one.icon })
    if (isOther && icon === 'person') owner.icon = one.icon
    return true
  }
  if (owner.kind === 'garment') {
    if (one.role) owner.role = one.role
    return one.kind === 'person'
  }
  if (one.kind === 'person') {
    // «روی نیمکت پیرمردی نشسته»
    if (last.how && !hasSubject) return false
    if (owner.icon === 'framed-picture' || owner.icon === 'bed') owner.load.push(one)
    return owner.kind !== 'animal' || isOwned === true
  }
  // «آتش خانه»
  if (owner.icon === 'fire' && one.kind === 'building') {
    one.load.push(owner)
    last.beings = [one]
    return true
  }
  // «نوازنده پیانو»
  if (owner.isWorker && one.kind === 'music') {
    actOut(scene, { deed: deeds.play, name: 'play', text, topic: [owner], phrases: [{ beings: [one], text }] })
    return true
  }
  // «لاستیک ماشین», «لیوان شیر»
  if (
    (owner.icon === 'wheel' && one.kind === 'vehicle') ||
    (owner.icon === 'glass-of-water' && (one.kind === 'drink' || one.other?.kind === 'drink'))
  ) {
    last.beings = beings
    return true
  }
  if (owner.icon === one.icon) {
    owner.load.push(...one.load)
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
