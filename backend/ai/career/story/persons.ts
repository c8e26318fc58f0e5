import { isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { everydayRank } from '#backend/ai/hub/words/everyday-words.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isCraftsman } from '../text/crafts.ts'
import { isFamilyName, personInEnglish } from '../text/latin-names.ts'
import { isFullName, isSurname, signatureIn } from '../text/read-name.ts'
import { isHome } from '../text/read-parts.ts'
import { kindOf } from './lexicon.ts'
import type { Piece } from './piece.ts'
import { timeAt } from './times.ts'
import { isKnownTitle } from './titles.ts'
import { phraseAt, textOf, type Word, written } from './words.ts'

const introductions = /^(?:اسمم|نامم|اسم|نام)$/
const honorific = /^(?:سید|سیده|دکتر|مهندس|حاج|حاجی|استاد|خانم|آقای|اقای)$/
/** «دانیال صداگذار», «محمود کاشی‌کار» say what somebody does. */
const trade = /..(?:گذار|نورد|کار|ساز|فروش|نویس|پز|دوز|کش|بردار|باف)$/
const secondPart =
  /^(?:پور|نژاد|زاده|نیا|فر|راد|وند|تبار|اصل|مقدم|فرد|منش|خواه|نام|زارع|زهی|کلاه|پی|نسب|پناه)(?:م|ه|‌ام)?$/

interface Person {
  text: string
  length: number
  isBeing?: boolean
}

const isFamily = (given: string, word: string): boolean =>
  isFamilyName(word) || isSurname.test(word) || isFullName(`${given} ${word}`) || (!isWritten(word) && word.length > 2)
/** «مقدم», «زارع»: also words of other use. */
const isBorne = (word: string): boolean =>
  isFamilyName(word) || (word.length > 2 && personInEnglish(word) !== undefined)

/** «مهدیس رضوی ۲۹ ساله»: alone between two full stops. */
function signedAt(words: readonly Word[], at: number): Person | undefined {
  if (words[at]!.mark !== '.' || kindOf(words[at]!.key) || introductions.test(words[at]!.text)) return undefined
  const found = words.findIndex((word, place) => place > at && word.mark !== '')
  const end = found < 0 ? words.length : found
  const length = words
    .slice(at, end)
    .findIndex(
      (word, place) =>
        place > 0 && (/\d/.test(word.key) || isHome(word.text) || ['home', 'am'].includes(kindOf(word.key) ?? '')),
    )
  const name = words.slice(at, length < 0 ? end : at + length)
  const [first, last] = [name[0]!.text, name.at(-1)!.text]
  const isTitled = honorific.test(first)
  const isGiven = name.some((word) => givenNames.has(word.text))
  if (name.length > 4 || kindOf(name.map(({ key }) => key).join(''))) return undefined
  // Whoever ends with two words of which one is a name has signed.
  const isLast = end === words.length
  const isSigned =
    isLast &&
    name.length === (isTitled ? 3 : 2) &&
    (isTitled || (isGiven ? !isCraftsman(last) || isBorne(last) : isSurname.test(last) && !isCraftsman(first)))
  const mayBe = isGiven || name.slice(1).some((word) => isFamilyName(word.text)) || (isLast && name.length === 1)
  const text = isSigned ? textOf(name) : mayBe ? signatureIn(textOf(name)) : undefined
  return text ? { text, length: name.length } : undefined
}

/** Who speaks: where stories begin, behind «من» or «اسمم», or alone at the end. */
export function personAt(words: readonly Word[], at: number, before: readonly Piece[]): Person | undefined {
  if (before.some(({ kind, text }) => kind === 'person' && text.includes(' '))) return undefined
  const signed = signedAt(words, at)
  if (signed) return signed
  let next = at
  const isNamed = introductions.test(words[at]!.text)
  if (isNamed) next += words[next + 1]?.key === 'من' ? 2 : 1
  const last = before.at(-1)
  const isFirst = isNamed || !last || /^(?:self|greeting)$/.test(last.kind)
  const begin = next
  while (honorific.test(words[next]?.text ?? '') && !words[next + 1]?.mark) next += 1
  const given = words[next]
  if (!given || (given.mark && next > begin)) return undefined
  const stem = (word: Word) => word.text.replace(/(?:‌ا)?م$/, '')
  // «اسمم ایلیاست», «اسمم حامده»
  const bare = given.text.replace(/(?:ست|ه)$/, '')
  const told = [bare, `${bare}ه`].find((text) => text !== given.text && givenNames.has(text))
  if (isNamed && told && !givenNames.has(given.text)) return { text: told, length: next - at + 1, isBeing: true }
  // «من سعیدم»
  if (isFirst && !givenNames.has(given.text) && stem(given) !== given.text && givenNames.has(stem(given)))
    return {
      text: textOf([...words.slice(begin, next), { ...given, text: stem(given) }]),
      length: next - at + 1,
      isBeing: true,
    }
  const behind = words[next + 1]
  // «من گل‌نسا کرمانی هستم», «من ساره میرزایی کارمند …»
  const isCalled =
    isFirst &&
    behind &&
    !behind.mark &&
    ((isBorne(behind.text) && behind.text.endsWith('ی')) ||
      isFamilyName(behind.text) ||
      isSurname.test(behind.text) ||
      (isNamed && givenNames.has(behind.text))) &&
    (isNamed || everydayRank(given.text) === undefined || phraseAt(words, next + 2)?.kind === 'am') &&
    !kindOf(given.key) &&
    !isCraftsman(given.text)
  // «من عارفه لیسانس …»
  const isAlone =
    last?.kind === 'self' &&
    behind !== undefined &&
    !behind.mark &&
    !isWritten(given.text) &&
    !/(?:ا|اً)$/.test(given.text) &&
    !kindOf(given.key) &&
    !isKnownTitle(written(stem(given))) &&
    !isCraftsman(stem(given)) &&
    !isVerb(given.text) &&
    (phraseAt(words, next + 1)?.kind === 'degree' ||
      phraseAt(words, next + 1)?.kind === 'am' ||
      isKnownTitle(written(stem(behind))))
  const isGiven =
    isAlone ||
    givenNames.has(given.text) ||
    /^(?:الله|اله)$/.test(behind?.text ?? '') ||
    (isNamed && !isWritten(given.text)) ||
    isCalled
  if (!isGiven) return undefined
  next += 1
  const isFree = (place: number) => words[place] !== undefined && !words[place]!.mark
  while (isFree(next) && /^(?:الدین|الله|اله|سادات|السادات)$/.test(words[next]!.text)) next += 1
  // «علی اصغر مرادی»
  if (
    isFree(next) &&
    givenNames.has(words[next]!.text) &&
    isFree(next + 1) &&
    isFamily(given.text, words[next + 1]!.text) &&
    !phraseAt(words, next + 1)
  )
    next += 1
  const family = isFree(next) && !timeAt(words, next) ? words[next]! : undefined
  // «رنجبرم» is «رنجبر», «مقدم» stays.
  const spoken = isNamed && family ? family.text.replace(/ه$|ست$/, '') : undefined
  const own = family && stem(family) !== family.text && !isBorne(family.text) ? stem(family) : undefined
  const forms = [own, family?.text].filter((text) => text !== undefined)
  // «عالی‌پور»
  const isParted = isFree(next + 1) && secondPart.test(words[next + 1]!.text)
  // «من آتنا کشاورز هستم، گریمورم»
  const isTitle = (place: number) =>
    isFree(place) && (isKnownTitle(written(stem(words[place]!))) || isCraftsman(stem(words[place]!)))
  const isTrade = !isTitle(phraseAt(words, next + 1)?.kind === 'am' ? next + 2 : next + 1)
  const isCraft = isFree(next + 1) && /^(?:کار|فروش|ساز|پز|دوز|کش|باف)م?$/.test(words[next + 1]!.text)
  const isTold = (text: string) => (isCraft ? everydayRank(text) !== undefined : trade.test(text) && !isBorne(text))
  const isKnown = (text: string) =>
    isParted ||
    (!isTold(text) &&
      (isFamily(given.text, text) ||
        (isFirst && text.length > 2 && (everydayRank(text) === undefined || isBorne(text)))) &&
      (isBorne(text) || !isVerb(text)) &&
      !(
        isTrade &&
        (isKnownTitle(written(text)) ||
          isKnownTitle(written(family!.text)) ||
          (isCraftsman(stem(family!)) && !isBorne(text)))
      ) &&
      (!kindOf(family!.key) || family!.text === 'آذری'))
  // «کاظمیه» is «کاظمی».
  const found =
    (spoken && spoken !== family!.text && (isFamily(given.text, spoken) || isBorne(spoken)) ? spoken : undefined) ??
    forms.find(isKnown)
  const names = words.slice(begin, next)
  if (!found) {
    const isSingle = !family || phraseAt(words, next)?.kind === 'am' || isNamed
    return isFirst && (isSingle || last?.kind === 'self' || everydayRank(given.text) === undefined)
      ? { text: textOf(names), length: next - at }
      : undefined
  }
  next += 1
  let text = `${textOf(names)} ${found}`
  const more = words[next]
  if (more && !more.mark && found === family!.text && secondPart.test(more.text)) {
    text += ` ${more.text.replace(/(?:‌ا)?(?<!نا)م$|(?<=زاده|پور|نژاد|نیا|فر|راد|وند|تبار|اصل|مقدم|فرد|منش|خواه|نام)ه$/, '')}`
    next += 1
  }
  const isEnd =
    !words[next] ||
    Boolean(words[next]!.mark) ||
    /^(?:am|home|degree)$/.test(phraseAt(words, next)?.kind ?? '') ||
    timeAt(words, next) !== undefined
  // In the midst of a story it may be somebody else.
  if (
    !isFirst &&
    !(isEnd && (last!.kind !== 'word' || words[at]!.mark) && !/^(?:in|with|particle|as)$/.test(last!.kind))
  )
    return undefined
  // «اسم من بهروز تقوی هست»
  if (isNamed && /^(?:هست|است)$/.test(words[next]?.text ?? '')) next += 1
  return { text, length: next - at, isBeing: found !== family!.text }
}
