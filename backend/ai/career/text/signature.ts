import { everydayRank } from '#backend/ai/hub/words/everyday-words.ts'
import { givenNames } from '#backend/ai/hub/words/given-names.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isFamilyName } from './latin-names.ts'
import { isFullName, isNobody, isSurname } from './read-name.ts'
import { cityIn, isHome, roleIn } from './read-parts.ts'
import { findDegrees, findSkills, workplaces } from './vocabulary.ts'

interface Signature {
  name: string
  home?: string
  /** What was told before it. */
  rest: string
}

const ranks =
  /^(?:(?:کربلایی|ناخدا|مشهدی|مش|سرهنگ|سرگرد|سروان|ستوان|خلبان|بازنشسته|اسم اصلی\S*|اسمم?|نامم?|من|با (?:تشکر|سپاس|احترام)|ممنون\S*|مرسی|متشکرم) )+(?=\S)/
const titles = /^(?:سیده?|حاج|حاجی|دکتر|مهندس|استاد|خانم|آقای?)$/
const age = /[،\s]+(?:[۱-۶1-6][\d۰-۹](?: ?سال(?:ه|مه|م)?)?|متولد(?: سال)? [\d۰-۹/]+)$/
const from = /[،\s]+(?:از|اهل|ساکن|بچه) (\S+(?: \S+)?)$/
/** «پروانه کسب», «پیام نور» */
const noName = new RegExp(
  `^(?:پروانه (?:کسب|وکالت|اشتغال|نظام|طبابت|ساخت|بهره)|پیام نور|علی بابا|(?:امید|ایمان) به)|(?:^| )(?:${workplaces}|و|که|در|با|به|تا|را|هم)(?: |$)`,
  'u',
)
/** Before them a name is somebody else's, or that of a place. */
const ofOther = new RegExp(
  `(?:^|\\s)(?:آقای?|خانم|دکتر|استاد|اوستا|مهندس|شهید|پیش|با|به|از|و|برای|مثل|اسم|اسمش|نام|نامش|سید|حاج|${workplaces})$`,
  'u',
)

/** A given name and a family's, and nothing that either could mean otherwise. */
function isPerson(words: readonly string[], isTold = false): boolean {
  const [given = '', ...family] = words.filter((word) => !titles.test(word))
  const last = family.at(-1) ?? ''
  const text = words.join(' ')
  return (
    // «علی ۲۵ ساله رشت»
    (family.length > 0 || ((isTold || everydayRank(given) === undefined) && givenNames.has(given))) &&
    family.length < 4 &&
    words.every((word) => /^[\p{Script=Arabic}‌]{2,}$/u.test(word)) &&
    (givenNames.has(given) ||
      /الله$/.test(given) ||
      // «گل محمد», «نجیب الله»
      (words.length === 2 &&
        /^(?:الله|محمد|علی|حسین)$/.test(last) &&
        !/^(?:امام|حضرت|شهید|یا|آل|مسجد|انشا|ان)$/.test(given)) ||
      (isFullName(`${given} ${last}`) && !isNobody([given, last])) ||
      isSurname.test(last)) &&
    !family.some((word) => /م$/.test(word) && isVerb(word) && !isFamilyName(word)) &&
    !noName.test(text) &&
    roleIn(text) !== text &&
    findSkills(text)[0]?.text !== text &&
    findDegrees(text).length === 0
  )
}

/** «اسمم یاسر همدانیه» */
const withoutBeing = (words: readonly string[]): string =>
  givenNames.has(words.at(-1)!) ? words.join(' ') : words.join(' ').replace(/(?<=ی|یان|پور|نژاد|نیا)ه$/, '')

/**
 * «… کارت سلامت دارم. خداداد عزیزی نیا», «… یه جای بهتر امیر رستمی کرج»: most stories end with their owner's name. It is
 * read before anything is rewritten, for names look like mistakes.
 */
export function signatureOf(story: string): Signature | undefined {
  const text = story.replace(/[\s.،]+$/, '')
  const begin = Math.max(...[...'.،؛!؟?\n'].map((mark) => text.lastIndexOf(mark))) + 1
  const sentence = text.slice(begin).trim()
  const [, behind = ''] = from.exec(sentence.replace(age, '')) ?? []
  const words = sentence.replace(age, '').replace(from, '').replace(ranks, '').split(/\s+/)
  const homes = behind
    ? 0
    : ([2, 1].find((count) => words.length > count && isHome(words.slice(-count).join(' '))) ?? 0)
  const home = behind ? cityIn(behind) : words.slice(words.length - homes).join(' ') || undefined
  const named = words.slice(0, words.length - homes).join(' ')
  const name = named.replace(age, '').split(' ')
  if (isPerson(name, name.length < sentence.split(/\s+/).length))
    return { name: withoutBeing(name), home, rest: text.slice(0, begin) }
  // Who writes without a single full stop also signs without one.
  // «دستپختم عالیه پری سلطانی»
  const length = [3, 2].find(
    (count) =>
      givenNames.has(name.at(-count) ?? '') &&
      !/^(?:عالی|راضی|سالم)ه$/.test(name.at(-count)!) &&
      isPerson(name.slice(-count)),
  )
  const before = name.slice(0, length && -length)
  if (!length || before.length < 3 || ofOther.test(before.join(' ')) || (length === 2 && isVerb(name.at(-1)!)))
    return undefined
  return {
    name: name.slice(-length).join(' '),
    home,
    rest: `${text.slice(0, begin)} ${before.join(' ').replace(/ (?:اسمم|نامم|اسم من|من)$/, '')}.`,
  }
}
