import { numberNames } from '#backend/ai/hub/guard/number-names.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { wordPattern } from './vocabulary.ts'
import { type Change, sourceOf, speaksOf } from './wish-removals.ts'

const names = [...numberNames.keys()].filter((name) => !/[a-z]/.test(name)).join('|')
const digits = '[\\d۰-۹][\\d۰-۹.,/٫٬]*'
const number = `(?<![\\p{L}\\d۰-۹])(?!سی[ ‌]تی)(?:${digits}(?: تا ${digits})?|(?:${names})(?: و (?:${names}))*(?![\\p{L}‌]))`
const parted = new RegExp(`^(.*?)(${number})(.*)$`, 'u')

/** In digits or in words. */
export const hasDigit = (text: string): boolean => new RegExp(number, 'u').test(text)

/** «سی ثانیه» may stand there as «۳۰ ثانیه», "2" as «۲». */
function anyNumber(said: string): string {
  const value = latinDigits(`${numberNames.get(said) ?? said}`)
  const words = [...numberNames].filter(([, other]) => `${other}` === value).map(([word]) => word)
  const either = [said, value, persianDigits(value), ...words].map((text) => text.replaceAll('.', '\\.'))
  return `(?<![\\p{L}\\d۰-۹])(?:${[...new Set(either)].join('|')})(?![\\d۰-۹])`
}

const amountOf = (said: string) =>
  said.split(' و ').reduce((sum, part) => sum + (numberNames.get(part) ?? Number(latinDigits(part))), 0)

/** «دوازده سال را به عدد بنویس» */
export function inDigits(target: string): Change {
  const said = parted.exec(target)?.[2]
  return said
    ? once(new RegExp(`(?<![\\p{L}‌])${said}(?![\\p{L}‌])`, 'u'), () => persianDigits(`${amountOf(said)}`))
    : (lines) => lines
}

/** «۱۰ نفر نه ۸ نفر», «فیلم نه کلیپ»: what stands in the text gives way to the other. */
export const eitherInstead =
  (one: string, other: string): Change =>
  (lines) => {
    const [first, second] = [instead(one, other)(lines), instead(other, one)(lines)]
    const isDone = [first, second].map((changed) => changed.join() !== lines.join())
    return isDone[0] === isDone[1] ? lines : isDone[0] ? first : second
  }

const bare = (word: string) => word.replace(/‌/g, '')

/** «به جای اکسل بنویس گوگل شیت», «۳۰ تا تلفن نه ۴۰ تا»: all that the new words don't name stays. */
export function instead(old: string, other: string): Change {
  const said = other.replace(/^(?:و )?(?:بنویس|بگذار) | (?:بود(?:ه)?|است|درسته?|باشد)$/, '')
  // «۵ کارگر نیست، ۷ کارگره»
  const last = said.split(' ').at(-1)!
  const by = last.endsWith('ه') && old.split(' ').includes(last.slice(0, -1)) ? said.slice(0, -1) : said
  if (hasDigit(old) && hasDigit(by)) return otherNumber(old, by)
  if (hasDigit(by) && !/^چند /.test(old)) return numberOf(old, by)
  // «پایه سوم» in «پایهٔ سوم»
  const pattern = new RegExp(
    wordPattern(old).source.replaceAll('[ ‌]?را[', '[ ‌]?ر[او][').replaceAll('[ ‌]?', 'ٔ?[ ‌]?'),
    'giu',
  )
  if (hasDigit(old) || (!by.startsWith(`${old} `) && /^(?:این|آن|متن|همه|جمله|خط|بخش|قسمت)(?: |$)/.test(old)))
    return (lines) => lines
  return (lines) => lines.map((line) => line.replace(pattern, () => by))
}

/** Where it stands once; of two «۵» nobody knows which is meant. */
const once =
  (pattern: RegExp, change: (...found: string[]) => string): Change =>
  (lines) =>
    lines.flatMap((line) => [...line.matchAll(new RegExp(pattern, 'gu'))]).length === 1
      ? lines.map((line) => line.replace(pattern, (...found) => change(...(found as string[]))))
      : lines

function otherNumber(old: string, by: string): Change {
  const [, before = '', from = '', unit = ''] = parted.exec(old) ?? []
  const [, newBefore = '', number = '', newUnit = ''] = parted.exec(by) ?? []
  // «۶۰ نفر را بکن بیش از ۶۰ نفر»
  const to = before === '' ? newBefore + number : number
  const units = unit.trim().split(' ').filter(Boolean)
  const newUnits = newUnit.trim().split(' ').filter(Boolean)
  // «دو سال و نیم را بکن سه سال» leaves no half.
  const isSame = newUnits.every((word, at) => bare(word) === bare(units[at] ?? '')) && units[newUnits.length] !== 'و'
  const stands = [anyNumber(from), ...units.map(sourceOf)].join('(?: تا)?[ ‌]?')
  // «بیش از ۲۰۰ را بنویس ۲۵۰»
  const [about = ''] = /(?:بیش(?:تر)? از|کمتر از|حدود|تقریباً?|بالای|نزدیک(?: به)?) $/.exec(before) ?? []
  const behind = stands.slice(anyNumber(from).length)
  if (isSame)
    return once(new RegExp(`${about}${anyNumber(from)}(?=${behind})`, 'u'), () => (about ? newBefore + number : to))
  // «از سال ۷۵ را بنویس ۲۸ سال سابقه» says it in another way.
  if (before) return (lines) => lines
  return (lines) => {
    const others = once(new RegExp(`${stands}(?![\\p{L}‌])`, 'u'), () => `${to}${newUnit}`)(lines)
    // «۱۴ واحد را بکن ۱۶ واحد مسکونی» in «۱۴ واحد مسکونی»
    return others.map((line) =>
      newUnits.reduce(
        (text, word) => text.replace(new RegExp(`${to}${newUnit} ${word}(?= |$)`), `${to}${newUnit}`),
        line,
      ),
    )
  }
}

/** «تعداد مشتری رو ۱۵ کن» in «۱۲ مشتری» */
function numberOf(what: string, by: string): Change {
  const [, before = '', to = '', unit = ''] = parted.exec(by) ?? []
  const topic = what.replace(/^(?:(?:تعداد|عدد|رقم|سال|میزان) )+|(?<=...)(?:‌?ها|ا)(?:ی|م|یم)?$/g, '')
  const between = unit.trim() && `(?=[ ‌]?${sourceOf(unit.trim())})`
  const pattern = new RegExp(`${number}${between}(?=(?: (?!و )[^\\s،.]+){0,2} ${wordPattern(topic).source})`, 'u')
  if (before.trim()) return (lines) => lines
  // «حقوق و دستمزد ۴۵ نفر»
  const isThere = speaksOf(topic.replace(/^(?:نفرات|افراد) /, ''))
  const behind = new RegExp(`${number}${between}`, 'gu')
  return (lines) => {
    const others = once(pattern, () => to)(lines)
    const found = lines.filter((line) => isThere(line) && line.match(behind)?.length === 1)
    if (!between || found.length !== 1 || others.join() !== lines.join()) return others
    return lines.map((line) => (line === found[0] ? line.replace(behind, to) : line))
  }
}
