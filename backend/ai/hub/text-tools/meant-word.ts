import { isAdjective, isLookalike, isNoun, isWritten } from '../words/dictionary.ts'
import { everydayRank, isCommon, isUsual, withoutEnding } from '../words/everyday-words.ts'
import { givenNames } from '../words/given-names.ts'
import { type Near, nearWords, slipBetween } from '../words/nearest-word.ts'
import { rareWordsThatSound, soundOf, wordsThatSound } from '../words/sounds.ts'
import { isVerb } from '../words/verbs.ts'
import { apart } from './joined-words.ts'
import { writtenWord } from './spoken-endings.ts'
import { spokenWords } from './spoken-words.ts'
import { isWordForm, weightAsForm } from './word-forms.ts'

/** «بهش», «باهاتون» */
const withSomebody = /^(?:به|از|باها|برا|پس|رو|تو|جلو|پیش|دور|بین)(?:[متش]|[متش]ون)$/

/** «ببینمت» */
const object = /(?<=[میدن])(?:[تش]|[متش][او]ن)$/

const rankOf = (word: string) => everydayRank(word) ?? (isCommon(word) ? 5000 : undefined)
/** «خطم», but «سبت» is «ثبت» */
const isOwnedThing = (word: string) => /^[^ا].[مش]$/.test(word) && isNoun(word.slice(0, 2))
const isSaid = (word: string) => isUsual(word) || isVerb(word)
/** «دوروز» lacks a space, and no letter. */
const isCounted = (word: string) => {
  const [, thing] = /^(?:یک|دو|سه|چهار|پنج|شش|هفت|هشت|ده|چند)(\p{L}{2,})$/u.exec(word) ?? []
  return thing !== undefined && everydayRank(thing) !== undefined
}
const isSurelyKnown = (word: string) =>
  spokenWords.has(word) ||
  withSomebody.test(word) ||
  isWritten(word) ||
  isSaid(word) ||
  isVerb(word.replace(object, '')) ||
  isVerb(word.replace(/ن$/, 'ند')) ||
  isVerb(word.replace(/^(?:در|بر|وا)(?=ب)/, '')) ||
  // «اسیران», «رواست»
  (word.length > 5 && isWritten(word.replace(/ان$/, ''))) ||
  (/..[او]ست$/.test(word) && isWritten(word.slice(0, -2)))
const isKnown = (word: string) => isSurelyKnown(word) || isWritten(word.replace(/ان$/, ''))

/** «کجاست», «مایلید», «بهترین», «بلدیم» */
const saysWhat = (word: string) => {
  const thing = word.replace(/(?<=[اوی])ست$|ی[مدن]$|ند$/, '')
  return thing !== word && (isNoun(thing) || isAdjective(thing) || everydayRank(thing) !== undefined)
}

/** «کلاسو», but «صلام» is no «صلایم» */
const isSpoken = (word: string) => {
  const written = writtenWord(word)
  const [first = ''] = written.split(' ')
  return written !== word && (first.length < 3 || isSaid(first))
}

/** The smaller, the more usual. */
const orderOf = (word: string) => rankOf(word) ?? (rankOf(withoutEnding(word)[0]) ?? 5000) + 1000

/** Of words that are alike the one that is far more usual than the others, or the only one. */
function mostUsual(words: Iterable<string>, weigh = orderOf): string | undefined {
  const [first, second] = [...new Set(words)]
    .map((word) => ({ word, weight: weigh(word) }))
    .sort((a, b) => a.weight - b.weight)
  return first && (!second || first.weight * 3 < second.weight) ? first.word : undefined
}

/** How many letters have to change. */
function distance(from: string, to: string): number {
  let row = Array.from({ length: to.length + 1 }, (_, at) => at)
  for (const [at, letter] of [...from].entries()) {
    const next = [at + 1]
    for (const [place, other] of [...to].entries())
      next.push(Math.min(next[place]! + 1, row[place + 1]! + 1, row[place]! + (letter === other ? 0 : 1)))
    row = next
  }
  return row[to.length]!
}

/** Nobody adds such signs by mistake: «آردن» is no «اردن». */
const marks = /[آأؤئ]/g
const keepsMarks = (word: string, other: string) => (word.match(marks) ?? []).every((mark) => other.includes(mark))

/** «معزرت» is «معذرت», and «محصولاطم» «محصولاتم». */
function soundingAlike(word: string, find = wordsThatSound): string | undefined {
  const alike = (part: string) => find(soundOf(part)).filter((other) => keepsMarks(part, other))
  const [stem, ending] = withoutEnding(word)
  const things =
    ending && stem.length > 2
      ? alike(stem)
          .filter((other) => !other.endsWith('ً') && (stem.length > 3 || (everydayRank(other) ?? Infinity) < 3000))
          .map((other) => other + ending)
      : []
  return mostUsual([...alike(word), ...things], (other) => {
    const plain = other.replace('ً', '')
    return (orderOf(other) + 50) * 5 ** (distance(word, plain) + Math.abs(word.length - plain.length))
  })
}

/** None where another is nearly as likely. */
const likeliest = ([first, second]: readonly Near[]) =>
  first && (!second || first.weight + 0.8 < second.weight) ? first.word : undefined

/** «ادم» may be made of «اد», of which hardly anybody knows; but «عیده» is «عید است», and «مردد» no «مرد». */
function usualForRare(word: string): string | undefined {
  if (isSpoken(word)) return undefined
  const other =
    soundingAlike(word) ??
    (isWordForm(word) ? undefined : likeliest(nearWords(word, 0.4).filter((near) => keepsMarks(word, near.word))))
  // «بسیر» lacks a letter of «بسیار», but «زامن» is «ضامن» and not «زمان».
  return other?.length === word.length && (everydayRank(other) ?? Infinity) < 4500 && !isBeaten(word, other, 0.7)
    ? other
    : undefined
}

const isUnknown = (word: string) =>
  !isKnown(word) && !isWordForm(word) && !isSpoken(word) && !saysWhat(word) && !apart(word)

/** «برانمه» may be about «بران», but «برنامه» is far likelier; «کتابو» is what it is. */
function isOdd(word: string): boolean {
  const written = writtenWord(word)
  // «خونده» is «خوانده», but «میدلن» would be «میدل هستند».
  // «آبشون» is no «ایشون».
  if (/[متش]ون$/.test(word) && everydayRank(word.slice(0, -3)) !== undefined) return false
  if (word.length < 5 || isSurelyKnown(word) || (written !== word && /^\p{L}+$/u.test(written))) return false
  const weight = weightAsForm(word)
  const sound = soundOf(word)
  return nearWords(word, 1).some((near) => near.weight + 0.5 < weight && !sound.startsWith(soundOf(near.word)))
}

/** «معدرت» sounds like «مادرت», but «معذرت» is nearer; «ضبح» is rather «صبح» than «ذبح». */
function isBeaten(word: string, sure: string, limit = 0.8): boolean {
  const slip = slipBetween(word, sure.replace('ً', ''), 2)
  const weight = 4 * slip + Math.log(orderOf(sure) + 100)
  return nearWords(word, limit).some((near) => near.word !== sure && (slip > 0.8 || near.weight + 0.8 < weight))
}

/** A word that isn't known, as the one that sounds the same: «تعتیل» is «تعطیل», «اهمییت» «اهمیت». */
export function meantWord(word: string): string | undefined {
  // «إذا» is Arabic.
  if (word.length < 3 || /^[إأ]/.test(word)) return undefined
  if (givenNames.has(word) || isLookalike(word) || isSaid(word) || isOwnedThing(word)) return undefined
  // «اقای», «اقایون»
  const withMadde = word.replace(/^ا/, 'آ')
  if (withMadde !== word && !isSpoken(word) && (isSaid(withMadde) || spokenWords.has(withMadde))) return withMadde
  const thing = word.slice(0, -1)
  // «عیده» is «عید است».
  if (/[هومتشنای]$/.test(word) && (everydayRank(thing) !== undefined || (isCommon(thing) && /[همش]$/.test(word))))
    return undefined
  if (!isUnknown(word)) return usualForRare(word)
  // «امضاع», «قشنگع»
  if (word.endsWith('اع') && isSaid(thing)) return thing
  if (word.endsWith('ع') && (isWritten(`${thing}ه`) || writtenWord(`${thing}ه`) !== `${thing}ه`)) return `${thing}ه`
  const sure = soundingAlike(word)
  if (sure && isBeaten(word, sure)) return undefined
  if (sure?.length === word.length || sure?.endsWith('ً')) return sure
  // «تعتیله» is «تعطیله», «مصافرا» «مسافرا», and «لغوه» «لغو است»; but nothing is «مثله».
  const [ending = ''] = /(?:ه|ست|ا(?:[متش](?:ون)?)?)$/.exec(word) ?? []
  const written = ending && meantWord(word.slice(0, -ending.length))
  return written && !written.endsWith('ه') && (written.length > 3 || isAdjective(written))
    ? (sure ?? written + ending)
    : sure
}

/** «هماان», «نیسست»; «دوستت» and «کاررو» have an ending. */
export function withoutDouble(word: string): string {
  const single = word.replace(/([^مته\P{L}ش])\1(?!و$|(?<=[ین])$)/u, '$1')
  return single !== word && !isWritten(word) && !isSaid(word) && everydayRank(single) !== undefined ? single : word
}

/** «لتفاً» and «دغیقاً» */
export function withSureTanwin(word: string): string {
  const alike = wordsThatSound(soundOf(word)).filter((other) => other.endsWith('ً'))
  return alike.length === 1 && !isWritten(word) ? alike[0]! : word
}

/** Of short words too many differ by a letter, and what few people say is hardly ever meant. */
function isLikely(written: string, { word, slip }: Near): boolean {
  if (slip <= 0.4) return written.length > 3
  const rank = everydayRank(word)
  if (written.length < 5 && word.length < written.length) return false
  if (written.length < 5)
    return rank !== undefined && rank < (written.length < 4 ? 300 : 800) && slip < (written.length < 4 ? 0.8 : 1.1)
  return rank === undefined ? written.length > 5 && slip <= 0.7 : slip <= 1
}

/** What a word that isn't known may be a slip of, the likeliest first; with the endings that people write behind it. */
function likelyWords(word: string): Near[] {
  const near = nearWords(word, 1).filter((other) => isLikely(word, other))
  for (let at = word.length - 1; at > 3; at--) {
    const [stem, ending] = [word.slice(0, at), word.slice(at)]
    if (!/^(?:های?(?:[متش](?:ون)?)?|[متش](?:[او]ن)?|[یهو]|ای)$/.test(ending)) continue
    for (const other of nearWords(stem, stem.length > 5 ? 1 : 0.7))
      if (isLikely(stem, other))
        near.push({
          word: other.word + (other.word.endsWith('ه') ? '‌' : '') + ending,
          slip: other.slip,
          weight: other.weight + 1 + ending.length / 2,
        })
  }
  return near.sort((a, b) => a.weight - b.weight)
}

/** «کارمد» is «کارمند», but «تریاژ» may be a word that only some people know: a guess. */
export function withoutSlip(word: string): string | undefined {
  if (word.length < 3 || givenNames.has(word) || isLookalike(word)) return undefined
  if (
    /^ن?می/.test(word) ||
    !(isUnknown(word) || isOdd(word)) ||
    isCounted(word) ||
    (word.endsWith('ه') && isWritten(word.slice(0, -1)) && !isOdd(word))
  )
    return undefined
  // «ایبی»: a letter that sounds the same is likelier than any slip of the finger.
  const alike = isUnknown(word) && !word.endsWith('گ') ? soundingAlike(word) : undefined
  if (alike?.length === word.length) return alike
  // «استحقاغی»: no everyday word, but the only one that sounds so.
  const rare = word.length > 3 && !word.endsWith('ست') ? soundingAlike(word, rareWordsThatSound) : undefined
  // «اروز» lacks a letter of «امروز», and is no «عروض».
  const lacksLetter = () =>
    nearWords(word, 1).some((near) => near.word.length > word.length && (everydayRank(near.word) ?? Infinity) < 2000)
  if (rare?.length === word.length && !lacksLetter()) return rare
  const meant = likeliest(likelyWords(word))
  // «وآبگرمکن» lacks a space, and its «و» says something.
  return word.startsWith('و') && meant === word.slice(1) ? undefined : meant
}

/** «ام», «اف»: letters that are read out. */
const isSpelled = (word: string) =>
  /^(?:ای|بی|سی|دی|اف|جی|اچ|آی|جی|کی|ال|ام|ان|او|پی|آر|اس|تی|یو|وی|وای|اه|عه|آه|هی)$/.test(word)
/** «تهش», «گچه», «موهامو» */
const isShortThing = (word: string) => /^..(?:ها)?(?:[متش](?:ون)?|ه)?و?$/.test(word) && isWritten(word.slice(0, 2))

/** «گشنم» may be «گشنه‌م», since hardly anybody knows «گشن». */
const mayLackH = (word: string) => {
  const [, owned = '', thing = ''] = /^((.{3,}?)[متش](?:ون)?)[وه]?$/.exec(word) ?? []
  return everydayRank(`${thing}ه`) !== undefined && !isUsual(thing) && !isUsual(owned) && !isVerb(word)
}

/**
 * A word that isn't known and may be a slip, though not surely of one word. In a message all such words count; a long text has
 * its names and terms, and only what looks like a slip does.
 */
export function isDoubtful(word: string, isInMessage: boolean): boolean {
  if (givenNames.has(word) || isLookalike(word) || isCounted(word) || isSpelled(word) || isShortThing(word))
    return false
  if (isInMessage && (mayLackH(word) || isUnknown(word))) return true
  return (
    word.length > 2 &&
    (isUnknown(word) || isOdd(word)) &&
    nearWords(word, 1).some(
      (near) =>
        isLikely(word, near) || (word.length > 3 && (near.slip < 0.8 || (everydayRank(near.word) ?? Infinity) < 3000)),
    )
  )
}
