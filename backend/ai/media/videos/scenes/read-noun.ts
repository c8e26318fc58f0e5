import { type Being, beingOf, isAlive, type Phrase, sizeOf } from './being.ts'
import { takes } from './can-do.ts'
import { deeds } from './deeds.ts'
import type { Noun } from './lexicon.ts'
import { areOne } from './phrase.ts'
import type { Reading } from './reading.ts'
import { inner } from './relate.ts'
import type { Found } from './word-at.ts'

/** What a noun has to do with those before it; `clause` is what follows. */
export function readNoun(now: Reading, found: Found & { word: { is: 'noun' } }, before: string, clause: Found[]) {
  const { word, text, isMany, isObject = false } = found
  // «که سرباز شده»
  const isSaid = found.isSaid || clause[0]?.word.is === 'is'
  const { isJoined, isFull } = now
  const isCounted = now.count > 0 || now.isSeveral
  const again = isCounted || isMany || word.all.length > 1 ? undefined : namedBefore(now, word.all[0]!, text)
  const beings = again ? [again] : beingsOf(now, word.all, text, isMany === true)
  const [first] = beings as [Being]
  const isPart = first.kind === 'part'
  const given = now.how ?? word.how
  Object.assign(now, { count: 0, color: undefined, scale: 1, how: undefined })
  Object.assign(now, { isSeveral: false, isFull: false, isJoined: false })
  // «نشسته روی نیمکت و کتاب می‌خواند» begins anew; «میره مدرسه» doesn't.
  const done = now.pending && !now.pending.isNoun ? now.pending.deed : undefined
  const how =
    given ?? (done && /^(?:go|run|walk|holdHands|hold)$/.test(done) && first.kind === 'building' ? 'to' : undefined)
  const hasDeed = clause.some(({ word }) => word.is === 'deed')
  if (!how && done && before !== 'noun' && (!isJoined || hasDeed)) now.settle()
  const last = now.phrases.at(-1)
  const owner = last?.beings.at(-1)
  // «بچه‌ای که مریضه»
  const [subject] = now.topic
  if (isSaid && subject && !last && first.kind === 'person') {
    const { role, deed } = first
    Object.assign(subject, { ...(role && { role }), ...(deed && { deed }) })
    if (now.outer.length > 0) now.topic = now.outer
    return
  }
  // «بابام که راننده تاکسیه»
  if (isSaid && subject && owner?.isWorker && !last?.how && first.kind === 'vehicle') {
    now.phrases.pop()
    owner.isTaken = true
    subject.at = { how: 'on', what: first }
    return
  }
  // «جلوی در یه خونه»
  if (last?.how && owner?.icon === 'house' && first.icon === 'house') return
  // «پنجره قطار»
  const room = before === 'place' && /پنجره|شیشه/.test(last?.text ?? '') ? inner[first.icon] : undefined
  if (room) {
    now.scene.places.splice(-1, 1, { place: room, isAround: false })
    return
  }
  // «گنبد فیروزه‌ای مسجد»
  if (!how && !isJoined && !isCounted && owner?.icon === first.icon && !isAlive(first) && first.load.length === 0)
    return
  now.named.push(...beings)
  now.last = beings
  asRelatives(now, beings, found)
  // «عکس خانوادگی», «سبد پر از سیب»
  if (owner && !last?.isOwner && (isFull || (owner.icon === 'framed-picture' && word.how === 'with'))) {
    if (isFull) owner.load = owner.load.filter(({ isUsual }) => !isUsual)
    owner.load.push(...beings)
    return
  }
  const isPlant = ['plant', 'food'].includes(first.kind) && first.load.length === 0 && sizeOf(first) < 160
  const isField = !how && !isCounted && before === 'place' && /^(?:مزرعه|دشت|باغ|جالیز)/.test(last?.text ?? '')
  // «باغ پر از گل رز», «مزرعه گوجه»
  if (first.icon === 'fallen-leaf' && isFull) {
    now.scene.weather = 'leaves'
    first.isTaken = true
    return
  }
  if (isPlant && last && (!owner || last.isOwner) && (isFull || isField)) {
    now.scene.crop = first
    return
  }
  const phrase: Phrase = { beings, text, how, isObject, ...(isPart && { part: text }) }
  // «دست پیرزن»: nobody draws a hand by itself.
  if (owner?.kind === 'part' && !last!.how && now.topic.length === 0 && now.phrases.length === 1) now.fail(owner.text)
  const isNext =
    !how &&
    last &&
    owner &&
    !last.isObject &&
    ((before === 'noun' && !isCounted) || owner.kind === 'part' || owner.icon === 'framed-picture')
  if (isNext && !isApart(last, owner, first, { isObject, clause })) {
    const owners = [...last.beings]
    if (!areOne(now.scene, last, beings, found, now.hasSubject())) now.phrases.push({ ...phrase, isNext: !isPart })
    else {
      for (const one of [...owners, ...beings]) one.isTaken ||= !last.beings.includes(one)
      last.isObject ||= isObject
      // «راننده تاکسی زرد»
      if (!last.beings.includes(first)) now.last = owner.at?.what === first ? [first] : last.beings
    }
    return
  }
  // «آشپزخونه مادرم»
  const isOwner = !how && !isCounted && before === 'place' && first.kind === 'person' && beings.length === 1 && !isMany
  if (isOwner) first.isTaken = true
  if (isOwner && now.hasSubject()) return
  const isAlike = owner && isAlive(owner) === isAlive(first)
  if (isJoined && !how && last && owner && (isAlike || last.how === 'with') && !last.isObject) {
    last.beings.push(...beings)
    last.isObject = isObject
    return
  }
  // «حیاط مدرسه»
  const isYard = !how && before === 'place' && first.kind === 'building'
  now.phrases.push({ ...phrase, isOwner, ...(isYard && { how: 'by' }) })
}

/** «دخترم … دخترم»: she is one. */
const namedBefore = ({ named, how }: Reading, { icon, kind, role }: Noun, text: string): Being | undefined =>
  named.find(
    (one) =>
      one.icon === icon &&
      one.role === role &&
      one.count === 1 &&
      kind !== 'part' &&
      // «چای تو استکان»
      (how !== 'in' || kind !== 'drink') &&
      !/[^اهو]ی$/.test(text) &&
      (!isAlive(one) || one.icon === 'person' || text.startsWith(one.text) || one.text.startsWith(text)),
  )

function beingsOf({ count, isSeveral, isFull, color, scale }: Reading, all: Noun[], text: string, isMany: boolean) {
  const isGroup = all.length > 1 && (count > 1 || all[0]!.isMany) && all.every(({ kind }) => kind === 'person')
  if (isGroup) return Array.from({ length: count || all.length }, (_, index) => beingOf(all[index % all.length]!, text))
  return all.map((noun): Being => {
    const isMore = isSeveral || isMany || isFull || noun.isMany === true
    const more = { count: noun.isSight ? 1 : count || (isMore ? 3 : 1), scale, ...(color && { color }) }
    return { ...beingOf(noun, text), ...more, ...(count === 0 && isMore && { isMany: true }) }
  })
}

/** «جلوی مغازه چای می‌خورند»: the tea isn't the shop's. */
function isApart(last: Phrase, owner: Being, one: Being, { isObject, clause }: { isObject: boolean; clause: Found[] }) {
  if (owner.icon === 'cloth' && one.kind === 'person') return true
  const isSurely = isObject || clause[0]?.word.is === 'object'
  const verb = clause.find(({ word }) => word.is !== 'object')?.word
  const isPlaced = last.how && (isSurely || !/^(?:with|to|for)$/.test(last.how))
  return isPlaced && verb?.is === 'deed' && takes(deeds[verb.deed], one) !== undefined
}

/** «مادرش»: an animal's is one too. */
function asRelatives(now: Reading, beings: Being[], { isOwned, text }: Found) {
  const whose = [...now.topic, ...now.phrases.flatMap(({ beings }) => beings)].find(isAlive)
  if (!isOwned || whose?.kind !== 'animal' || !/^(?:مادر|مامان|پدر|بابا|بچه?|توله|جوجه?|کره|بره)/.test(text)) return
  const isYoung = !/^(?:مادر|مامان|پدر|بابا)/.test(text)
  const icon = !isYoung && whose.icon === 'baby-chick' ? 'chicken' : whose.icon
  for (const one of beings) Object.assign(one, { icon, kind: whose.kind, isYoung, color: whose.color })
}
