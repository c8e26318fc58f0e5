import { withoutGreeting, withoutThanks } from '#backend/ai/hub/text-tools/courtesy.ts'
import { plainText } from '#backend/core/plain-text.ts'
import { cuddly, isAnimal, isSmall } from './thing-words.ts'
import { isChild, joined, type Meaning, type Of, vocabulary } from './vocabulary.ts'

const plurals = ['هایش', 'هاش', 'هاشو', 'هاشون', 'هاشونو', 'هایشان', 'هایی', 'های', 'ها', 'es', 's']
const endings = ['شو', 'یی', 'ای', 'ی', 'ام', 'م', 'اش', 'ش', 'ات', 'ت', 'مان', 'مون', 'شان', 'شون', 'رو']
/** Of short words they would make others: «گلو» is no «گل». Written apart, «و» joins two. */
const endingsOfLong = ['و', 'ه']
/** «و نان» isn't «ون‌ها». */
const pluralsOfWords = [...plurals, 'ان', 'ا', 'ای']
/** «رنگی» isn't «رنگ», nor «سهم» «سه». */
const endless = new Set<Meaning['kind']>([
  'plain',
  'inside',
  'beneath',
  'without',
  'number',
  'move',
  'flight',
  'drive',
  'use',
])
const longestPhrase = 6

const film = '(?:(?:یه|یک) )?(?:ویدیو|ویدئو|فیلم|کلیپ|تیزر|انیمیشن)(?:ی|یی)?(?: (?:کوتاهی?|تبلیغاتی))?'
const wanted = '(?:می[ ‌]?خوا(?:م|هم|یم)|لازم دار(?:م|یم)|بساز(?:ید|ین)?|درست کن(?:ید|ین)?)'
const aroundWish = new RegExp(
  `^(?:لطفاً? )?(?:${wanted} )?${film}(?: برای [^،.]{2,40}?)?(?: ${wanted})? (?:از|درباره(?:ٔ|‌ی)?|با موضوع|که (?:توش|توی آن|در آن|داخلش)) | (?:(?:را|رو|برام|برایم) )*${wanted}(?: لطفاً?)?[.!؟?]*$`,
  'gu',
)

/** What it is for shows in no picture. */
const occasion =
  / (?:برای|واسه|به مناسبت) (?:[^ ،.]+ ){0,2}?(?:مراسم|ختم|سالگرد|یادبود|روز|تولد|پیج|صفحه|اینستاگرام|استوری|کانال|پروفایل|تبلیغ|مغازه|فروشگاه|سایت|شرکت|عید|کلاس|ارائه|پروژه|تسلیت|تبریک)[^،.]*[.]?$/u

/** «سلام، یه ویدیو از … میخوام ممنون»: only what it shows. */
export const wishOf = (prompt: string): string => {
  const wish = withoutThanks(withoutGreeting(prompt.trim())).replace(aroundWish, '').replace(occasion, '').trim()
  return wish || prompt.trim()
}

/** All that a prompt asks for, in its order; a word that nobody can draw is "unknown". */
export function readPrompt(prompt: string): Meaning[] {
  const sentences = plainText(prompt)
    .replace(/[،,.;؛:!?؟\n]+/g, ' . ')
    // «خوابیده رو کاناپه»
    .replace(/(?<=(?:خوابیده|نشسته|ایستاده|کشیده|داده) )رو(?= )/g, 'روی')
  const words = sentences.match(/[\p{L}\p{N}\u200c]+|\./gu) ?? []
  const meanings: Meaning[] = []
  for (let index = 0; index < words.length; ) {
    const { length, found } = phraseAt(words, index)
    index += length
    if (found[0]!.kind === 'without') {
      const { end, denied } = deniedAt(words, index)
      meanings.push({ kind: 'without', denied })
      index = end
    } else meanings.push(...beside(meanings, found))
  }
  const isWoman = meanings.some((meaning) => meaning.kind === 'person' && /woman|girl/.test(meaning.who))
  return withColors(
    meanings.map((meaning, index) => {
      if (meaning.isChador && isWoman) return { kind: 'headscarf' }
      // «لباس می‌خرد», but «لباس قرمز پوشیده»
      const next = meanings
        .slice(index + 1)
        .find(({ kind }) => !['plain', 'color', 'adjective', 'inside'].includes(kind))
      const isBought = next?.kind === 'use' || (next?.kind === 'thing' && next.isRole && isSmall(next))
      return meaning.kind === 'clothes' && isBought ? vocabulary.get(joined('لباس‌ها'))![0]! : meaning
    }),
  )
}

export const deniedIn = (meanings: Meaning[]) =>
  meanings.flatMap((meaning) => (meaning.kind === 'without' ? meaning.denied : []))

/** «بدون ماشین و آدم» denies both. */
function deniedAt(words: string[], start: number): { end: number; denied: Meaning[] } {
  const denied: Meaning[] = []
  let end = start
  for (;;) {
    const { length, found } = phraseAt(words, end)
    end += length
    if (['adjective', 'color', 'number'].includes(found[0]!.kind)) continue
    denied.push(...found)
    const isList = ['و', 'یا', 'and', 'or'].includes(words[end]!) && found.some(canBeMany)
    if (!isList || !phraseAt(words, end + 1).found.some(canBeMany)) return { end, denied }
    end++
  }
}

/** What is found next, as the words before it want it. */
function beside(before: Meaning[], found: Meaning[]): Meaning[] {
  const last = before.at(-1)
  if (found[0]!.kind === 'on-it') {
    const first = before.findIndex(({ kind }) => kind === 'thing')
    if (first >= 0) before[first] = { ...before[first]!, holdsOthers: 'on' }
    return first >= 0 ? [] : [{ kind: 'unknown' }]
  }
  if (!last || !found.some(canBeMany)) return found
  // A car called by its make is one car, but "baby elephant" is no baby and «گربه پرنده» no bird.
  if (isSame(last, found[0]!)) return found.slice(1)
  // «ماهیگیر پیر» is one man.
  const role = before.findLastIndex(({ kind, isRole }) => kind === 'person' && isRole)
  if (role >= 0 && isOld(found[0]!) && before.slice(role).every(({ isRole }) => isRole)) {
    before[role] = { ...before[role]!, ...found[0]! }
    return []
  }
  const first = before.findIndex(({ kind }) => kind === 'thing' || kind === 'person')
  const animal = before[first]
  if (found[0]!.isRelative && animal?.kind === 'thing') {
    const isYoung = isChild(found[0]!)
    before[first] = { ...animal, isYoung: !isYoung && animal.icon !== 'baby-chick' }
    return [relativeOf(animal, isYoung, found[0]!.count)]
  }
  // «لاک‌پشت پیر»
  if (isOld(found[0]!) && last.kind === 'thing' && isAnimal(last)) return []
  if (isOwner(found[0]!) && !last.isRole && (last.kind === 'thing' || last.kind === 'place')) return []
  if (last.kind === 'person' && found[0]!.isRole) return found.filter(({ kind }) => kind !== 'person')
  // «باغ لیمو» has more than one, but «در باغ لیمو می‌چیند».
  const isNamedByIt =
    last.kind === 'place' &&
    !['room', 'bazaar'].includes(last.place) &&
    !before.some(isNounOrWhere) &&
    found.length === 1 &&
    !found[0]!.isRole
  // «با موتور می‌رود»
  const isRidden =
    last.isWith && found[0]!.kind === 'thing' && /motor|horse$|automobile|taxi|bus$|boat$/.test(found[0]!.icon)
  if (isRidden && before.some(({ kind }) => kind === 'person')) return [{ ...found[0]!, holdsOthers: 'on' }]
  // «سبد تخم‌مرغ»
  if (last.kind === 'thing' && last.icon === 'basket') {
    before[before.length - 1] = { ...last, holdsOthers: 'on' }
    return found
  }
  // «باغچه گل رز»
  if (isNamedByIt && last.place === 'flowers' && found[0]!.kind === 'thing' && cuddly.has(found[0]!.icon)) return []
  const isPlaced =
    before.at(-2)?.isNear && before.slice(0, -2).some(({ kind }) => kind === 'person' || kind === 'trade')
  if (isNamedByIt || (isCompound(last, found[0]!) && !isPlaced)) return [{ kind: 'unknown' }, ...found]
  const at = before.findLastIndex(({ kind }) => kind !== 'adjective' && kind !== 'color')
  const asked = before[at]
  // «در رستوران» is where they are.
  if (found.some(({ kind }) => kind === 'place')) return found
  if (asked?.kind === 'inside' || asked?.kind === 'beneath') {
    const holdsOthers = asked.kind === 'inside' ? 'on' : 'under'
    // «ماشین رو می‌شوره»: no «رو» of a place.
    return found.map((meaning, index) =>
      meaning.kind === 'thing' && meaning.isShared === undefined && index === found.length - 1
        ? { ...meaning, holdsOthers }
        : meaning,
    )
  }
  if (asked?.kind !== 'number') return found
  before[at] = { kind: 'adjective' }
  const full = before.slice(0, at).findLastIndex((meaning) => isNoun(meaning) && meaning.kind !== 'color')
  const holder = before[full]
  if (asked.isFull && holder?.kind === 'thing') {
    if (holder.icon === 'books' || holder.isLaidOut) return []
    if (!/basket|tree|bus$/.test(holder.icon)) return [{ kind: 'unknown' }]
    before[full] = { ...holder, holdsOthers: 'on' }
  }
  return counted(found, asked.count!)
}

/** A kitten's mother is a cat, as are a cat's children. */
function relativeOf(animal: Of<'thing'>, isYoung: boolean, count = 1): Meaning {
  const isHen = ['baby-chick', 'chicken'].includes(animal.icon)
  if (!isAnimal(animal)) return { kind: 'unknown' }
  if (isHen) return { ...animal, icon: isYoung ? 'baby-chick' : 'chicken', count }
  return { ...animal, isYoung, count }
}

const isSame = (one: Meaning, other: Meaning) =>
  one.kind === 'thing' && other.kind === 'thing' && one.icon === other.icon

const isOld = (meaning: Meaning) => meaning.kind === 'person' && meaning.who === 'old-man'

/** «کنار آتش گیتار می‌زند», «بازی فوتبال بچه‌ها» */
const isPlayed = (meaning: Meaning) =>
  meaning.kind === 'thing' &&
  (['music', 'games'].includes(meaning.sort ?? '') || /chess|ping-pong|video-game|skate/.test(meaning.icon))

/** «ماشین پدرم» shows a car. */
const isOwner = ({ kind, words = '' }: Meaning) =>
  kind === 'person' &&
  ((words.endsWith('م') && vocabulary.has(joined(words.slice(0, -1)))) || /^(?:مادر|پدر|مامان|بابا)/.test(words))

const isNounOrWhere = (meaning: Meaning) => !['plain', 'adjective', 'place'].includes(meaning.kind)

const isCompound = (one: Meaning, other: Meaning) =>
  !other.isNear &&
  ((one.kind === 'clothes' && !other.isRole) ||
    (one.kind === 'thing' &&
      !one.holdsOthers &&
      !one.isRole &&
      !other.isRole &&
      !isPlayed(one) &&
      !isPlayed(other) &&
      canBeMany(other)) ||
    (one.kind === 'person' &&
      ((other.kind === 'person' && !isChild(other)) ||
        (other.kind === 'thing' &&
          !isSmall(other) &&
          !cuddly.has(other.icon) &&
          !isPlayed(other) &&
          !['snowman', 'umbrella'].includes(other.icon)))))

function counted(found: Meaning[], count: number): Meaning[] {
  if (found.some((meaning) => meaning.count === 1)) return [{ kind: 'unknown' }]
  const people = found.filter(({ isRole, kind }) => !isRole || kind === 'person')
  const share = (index: number) => Math.ceil((count - index) / Math.max(people.length, 1))
  return found
    .map((meaning) =>
      people.includes(meaning) ? { ...meaning, count: share(people.indexOf(meaning)) } : { ...meaning, count: 1 },
    )
    .filter((meaning) => meaning.count > 0)
}

function phraseAt(words: string[], index: number): { length: number; found: Meaning[] } {
  for (let length = Math.min(longestPhrase, words.length - index); length > 0; length--) {
    const found = meaningOf(joined(words.slice(index, index + length).join('')), length === 1)
    if (found) return { length, found: found.map((meaning) => typed(meaning, words.slice(index, index + length))) }
  }
  return { length: 1, found: [typed({ kind: 'unknown' }, words.slice(index, index + 1))] }
}

const typed = (meaning: Meaning, words: string[]): Meaning =>
  meaning.kind === 'unknown' || (meaning.kind === 'person' && !meaning.isRole)
    ? { ...meaning, words: words.join(' ') }
    : (meaning.isRole || ['use', 'mood'].includes(meaning.kind)) && /می.+(?:ه|د|ن)$/.test(words.join(''))
      ? { ...meaning, isShared: /ند?$/.test(words.join('')) }
      : meaning

function meaningOf(phrase: string, isOneWord: boolean): Meaning[] | undefined {
  // «خانه‌ای» is one, «دوستای» are several.
  const known = (some: string[], isMany = false) =>
    some
      .filter((end) => phrase.endsWith(end) && (end !== 'ای' || /[هاوی]ای$/.test(phrase) !== isMany))
      .map((end) => vocabulary.get(phrase.slice(0, -end.length)))
      .find((meanings) => meanings && !endless.has(meanings[0]!.kind))
  const one = vocabulary.get(phrase) ?? known(isOneWord && phrase.length > 4 ? [...endings, ...endingsOfLong] : endings)
  // «گل‌های لاله» are tulips.
  const many = known(isOneWord ? pluralsOfWords : plurals, true) ?? vocabulary.get(phrase.replace('های', ''))
  return (
    one ??
    many?.map((meaning, _, all) =>
      (all.length === 1 || meaning.isRole) && canBeMany(meaning) && !(meaning.isRole && meaning.kind === 'thing')
        ? { ...meaning, count: 3, isSeveral: true }
        : meaning,
    )
  )
}

const canBeMany = ({ kind }: Meaning) => ['thing', 'person', 'trade', 'character'].includes(kind)

const hasColor = ({ kind }: Meaning) => ['thing', 'clothes', 'headscarf', 'sky', 'backdrop', 'place'].includes(kind)
const isNoun = ({ kind }: Meaning) => kind !== 'adjective'

/** Persian names a colour behind the thing, English before it. One that belongs to nothing stays by itself. */
function withColors(meanings: Meaning[]): Meaning[] {
  const colored = [...meanings]
  for (const [index, { kind, color }] of meanings.entries()) {
    if (kind !== 'color') continue
    const owners = [
      meanings.slice(0, index).findLastIndex(isNoun),
      meanings.findIndex((one, at) => at > index && isNoun(one)),
    ]
    const owner = owners.find((at) => at >= 0 && hasColor(meanings[at]!))
    if (owner === undefined) {
      // «غروب نارنجی»
      if (meanings[owners[0]!]?.kind === 'light') colored[index] = { kind: 'plain' }
      continue
    }
    colored[owner] = { ...meanings[owner]!, color }
    colored[index] = { kind: 'plain' }
  }
  return colored
}
