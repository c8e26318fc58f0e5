import { withoutGreeting, withoutThanks } from '#backend/ai/hub/text-tools/courtesy.ts'
import { colorful } from './scene-words.ts'
import { bears } from './seated.ts'
import { isBehind } from './sizes.ts'
import { cuddly, isAnimal, isSmall } from './thing-words.ts'
import { isChild, joined, type Meaning, type Of, plainWords, vocabulary } from './vocabulary.ts'

const plurals = ['هایش', 'هاش', 'هاشو', 'هاشون', 'هاشونو', 'هایشان', 'هایی', 'های', 'ها', 'es', 's']
const endings = ['شو', 'یی', 'ای', 'ی', 'ام', 'م', 'اش', 'ش', 'ات', 'ت', 'مان', 'مون', 'شان', 'شون', 'رو']
/** Of short words they would make others: «گلو» is no «گل». Written apart, «و» joins two. */
const endingsOfLong = ['و', 'ه']
/** «و نان» isn't «ون‌ها». */
const pluralsOfWords = [...plurals, 'ان', 'ا', 'ای', 'است', 'هاست']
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
  / (?:برای|واسه|به مناسبت) (?:[^ ،.]+ ){0,2}?(?:مراسم|ختم|سالگرد|یادبود|روز|تولد|پیج|صفحه|اینستاگرام|استوری|کانال|پروفایل|تبلیغ|مغازه|فروشگاه|سایت|شرکت|عید|کلاس|ارائه|پروژه|تسلیت|تبریک)[^،.]*[.]?$| برای \S+م[.]?$/u

/** «سلام، یه ویدیو از … میخوام ممنون»: only what it shows. */
export const wishOf = (prompt: string): string => {
  const wish = withoutThanks(withoutGreeting(prompt.trim())).replace(aroundWish, '').replace(occasion, '').trim()
  return wish || prompt.trim()
}

/** All that a prompt asks for, in its order; a word that nobody can draw is "unknown". */
export function readPrompt(prompt: string): Meaning[] {
  // «خانه اش» is no soup («آش»).
  const sentences = plainWords(prompt.replace(/ (?=(?:اش|ام|ات|شان|شون|مان|مون)(?:[\s،.]|$))/g, '\u200c'))
    .replace(/[،,.;؛:!?؟\n]+/g, ' . ')
    .replace(/بالای(?= (?:صخره|درخت|شاخه|دیوار|سنگ|پشت|بام|نرد))/g, 'روی')
    // «خوابیده رو کاناپه», «رو تخت خوابیده»
    .replace(/(?<=(?:خوابیده|نشسته|ایستاده|کشیده|داده) )رو(?= )|(?<= )رو(?= \S+ (?:خوابید|نشست|ایستاد|وایس))/g, 'روی')
  const words = sentences.match(/[\p{L}\p{N}\u200c]+|\./gu) ?? []
  const meanings: Meaning[] = []
  for (let index = 0; index < words.length; ) {
    const { length, found } = phraseAt(words, index)
    index += length
    if (found[0]!.kind === 'without') {
      const { end, denied } = deniedAt(words, index)
      meanings.push({ kind: 'without', denied })
      index = end
    } else if (isHitting(found[0]!, words.slice(0, index))) meanings.push({ kind: 'plain' })
    else meanings.push(...beside(meanings, found))
  }
  // All move to the left, so whoever is chased stands there.
  const chase = meanings.findIndex(({ isAfter }) => isAfter)
  const chased = meanings.findIndex(({ kind }, index) => index > chase && kind === 'thing')
  const hunter = meanings.findIndex(({ kind }) => kind === 'thing')
  if (chase > hunter && hunter >= 0 && chased > 0) meanings.splice(hunter, 0, ...meanings.splice(chased, 1))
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

/** «باران به شیشه می‌خورد» eats nothing. */
const isHitting = (found: Meaning, before: string[]) =>
  found.kind === 'use' &&
  found.sorts === 'food drink' &&
  before.slice(before.lastIndexOf('.') + 1).some((word) => /^به(?:ش|شان|شون)?$/.test(word))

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
  if (!last || !found.some(canBeMany)) {
    // «آسمان پر از ستاره»
    if (last?.kind === 'number' && last.isFull) before.pop()
    return found
  }
  // A car called by its make is one car, but "baby elephant" is no baby and «گربه پرنده» no bird.
  if (isSame(last, found[0]!)) {
    before[before.length - 1] = { ...found[0]!, ...last, isRole: found[0]!.isRole }
    return found.slice(1)
  }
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
  // «پشت‌بام مسجد»
  if (
    last.kind === 'thing' &&
    last.icon === 'house' &&
    found[0]!.kind === 'thing' &&
    isBehind(found[0]!.icon) &&
    !/tree$/.test(found[0]!.icon)
  ) {
    before[before.length - 1] = { ...found[0]!, holdsOthers: last.holdsOthers }
    return []
  }
  // «توی دکه روزنامه‌فروشی»
  if (last.kind === 'place' && last.place === 'shop' && found.some((one) => one.kind === 'thing' && bears(one.icon)))
    return []
  // «لاک‌پشت پیر»
  if (isOld(found[0]!) && last.kind === 'thing' && isAnimal(last)) return []
  if ((isOwner(found[0]!) || isHome(found)) && !last.isRole && (last.kind === 'thing' || last.kind === 'place'))
    return []
  if (last.kind === 'person' && found[0]!.isRole) return found.filter(({ kind }) => kind !== 'person')
  // «باغ لیمو» has more than one, but «در باغ لیمو می‌چیند».
  const isNamedByIt =
    last.kind === 'place' &&
    !['room', 'bazaar', 'autumn'].includes(last.place) &&
    !before.some(isNounOrWhere) &&
    found.length === 1 &&
    !found[0]!.isRole
  // «با موتور می‌رود»
  const isRidden =
    last.isWith && found[0]!.kind === 'thing' && /motor|horse$|automobile|taxi|bus$|boat$/.test(found[0]!.icon)
  if (isRidden && before.some(({ kind }) => kind === 'person')) return [{ ...found[0]!, holdsOthers: 'on' }]
  // «قفسی با یک قناری»
  const [cage, joint] = before.filter(({ kind }) => kind !== 'adjective').slice(-2)
  if (joint?.isWith && cage?.kind === 'thing' && /^(?:cage|basket)$/.test(cage.icon)) {
    before[before.indexOf(cage)] = { ...cage, holdsOthers: 'on' }
    return found
  }
  // «سبد تخم‌مرغ»
  if (last.kind === 'thing' && ['basket', 'potted-plant'].includes(last.icon) && !found[0]!.isRole) {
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
  if (found[0]!.kind === 'place') return found
  if (asked?.kind === 'inside' || asked?.kind === 'beneath') {
    const isShop = found.some((one) => one.kind === 'thing' && one.icon === 'convenience-store')
    if (asked.kind === 'inside' && isShop) return [{ kind: 'place', place: 'shop' }]
    if (asked.kind === 'inside' && asked.isIn && isHome(found)) return [{ kind: 'place', place: 'room' }]
    const holdsOthers = asked.kind === 'inside' ? 'on' : 'under'
    // Not in what a shop sells.
    const holder = found.find((one) => one.kind === 'thing' && bears(one.icon)) ?? found.at(-1)
    // «ماشین رو می‌شوره»: no «رو» of a place.
    return found.map((meaning) =>
      meaning.kind === 'thing' && meaning.isShared === undefined && meaning === holder
        ? { ...meaning, holdsOthers }
        : meaning,
    )
  }
  if (asked?.kind !== 'number') return found
  before[at] = { kind: 'adjective' }
  const full = before.slice(0, at).findLastIndex((meaning) => isNoun(meaning) && meaning.kind !== 'color')
  const holder = before[full]
  if (asked.isFull && holder?.kind === 'thing') {
    if (found[0]!.kind === 'thing' && found[0]!.icon === 'cherry-blossom' && bears(holder.icon)) {
      // Where it blossoms it has no fruit.
      const fruit = before[full - 1]
      if (holder.isRole && fruit?.isRole) before[full - 1] = { kind: 'plain' }
      before[full] = { ...holder, isRole: false, color: '#ee9fc0' }
      return []
    }
    if (holder.icon === 'books' || holder.isLaidOut || (holder.isRole && bears(holder.icon))) return []
    if (!/basket|tree|bus$|pickup|boat$/.test(holder.icon)) return [{ kind: 'unknown' }]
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

/** «حیاط خانه», «جلوی در خانه» */
const isHome = ([one, ...others]: Meaning[]) =>
  others.length === 0 && one?.kind === 'thing' && one.icon === 'house' && !one.isNear

/** «ماشین پدرم» shows a car. */
const isOwner = ({ kind, words = '' }: Meaning) =>
  kind === 'person' &&
  ((words.endsWith('م') && vocabulary.has(joined(words.slice(0, -1)))) ||
    /^(?:مادر|پدر|مامان|بابا|بچه$|کودک$)/.test(words))

const isNounOrWhere = (meaning: Meaning) => !['plain', 'adjective', 'place'].includes(meaning.kind)

/** «شمع‌های کیک» */
const isOnCake = (other: Meaning) => other.kind === 'thing' && other.icon === 'birthday-cake'

const isCompound = (one: Meaning, other: Meaning) =>
  !isOnCake(other) &&
  // «خرس عسل می‌خورد»
  !(one.kind === 'thing' && isAnimal(one) && other.kind === 'thing' && other.sort === 'food') &&
  !other.isNear &&
  !other.holdsOthers &&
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
    // «زیر یک پتو»
    const phrase = joined(
      words
        .slice(index, index + length)
        .filter((word, at) => at === 0 || word !== 'یک')
        .join(''),
    )
    // «راننده کامیونه»
    const isEnd = length === 1 && (/^سوار$/.test(words[index - 1] ?? '') || /^\.?$/.test(words[index + 1] ?? ''))
    // «با ریش» has nothing to do with «باری».
    const isJoint =
      length > 1 && (/^(?:با|به|از|در|و|تا|که|هم|بر)$/.test(words[index]!) || words[index + length - 1] === 'اش')
    const found = isJoint
      ? (vocabulary.get(phrase) ?? vocabulary.get(written(phrase)))
      : (meaningOf(phrase, length === 1, isEnd) ?? meaningOf(written(phrase), length === 1, isEnd))
    if (found) return { length, found: found.map((meaning) => typed(meaning, words.slice(index, index + length))) }
  }
  return { length: 1, found: [typed({ kind: 'unknown' }, words.slice(index, index + 1))] }
}

/** «گلدون», «حموم» and «خوندن» */
const written = (phrase: string) => phrase.replace(/خون(?=د)/g, 'خوان').replace(/(?<!ا)و(?=[نم])/g, 'ا')

const typed = (meaning: Meaning, words: string[]): Meaning =>
  meaning.kind === 'unknown' || (['person', 'trade'].includes(meaning.kind) && !meaning.isRole)
    ? { ...meaning, words: words.join(' ') }
    : (meaning.isRole || ['use', 'mood'].includes(meaning.kind)) && /(?:^| )می.+(?:ه|د|ن)$/.test(words.join(' '))
      ? { ...meaning, isShared: /ند?$/.test(words.join('')) }
      : meaning

function meaningOf(phrase: string, isOneWord: boolean, isEnd: boolean): Meaning[] | undefined {
  // «خانه‌ای» is one, «دوستای» are several.
  const known = (some: string[], isMany = false) =>
    some
      .filter((end) => phrase.endsWith(end) && (end !== 'ای' || /[هاوی]ای$/.test(phrase) !== isMany))
      .map((end) => vocabulary.get(phrase.slice(0, -end.length)))
      .find((meanings) => meanings && !endless.has(meanings[0]!.kind))
  const one =
    vocabulary.get(phrase) ??
    known([...endings, ...(isOneWord && phrase.length > 4 ? endingsOfLong : isEnd ? ['ه'] : [])])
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
    if (color !== colorful || meanings[owner]!.kind === 'thing') colored[owner] = { ...meanings[owner]!, color }
    colored[index] = { kind: 'plain' }
  }
  return colored
}
