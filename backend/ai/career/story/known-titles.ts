import { isCraftsman } from '../text/crafts.ts'
import { kindOf } from './lexicon.ts'
import type { Found, Name } from './piece.ts'
import { isKnownTitle, noTitle } from './titles.ts'
import { hidesBeing, isBeingAt, isBound, spaced, stemOf, type Word, written } from './words.ts'

/** A title that is known as a whole: «کارشناس منابع انسانی». */
export function titleAt(words: readonly Word[], at: number): Name | undefined {
  if (kindOf(words[at]!.key) === 'city') return undefined
  for (let length = 6; length > 0; length -= 1) {
    if (!isBound(words, at, at + length)) continue
    const said = words.slice(at, at + length)
    const text = said.map((word) => written(word.text)).join(' ')
    if (text.endsWith('بازنشسته')) continue
    if (isKnownTitle(text)) return { length, text }
    // «مامای بیمارستان …»
    if (/[^ا]ای$|مامای$/.test(text) && isKnownTitle(text.slice(0, -1))) return { length, text: text.slice(0, -1) }
    // «راهنمای تورم» speaks of no inflation.
    const isHad = said.at(-1)!.key === 'دارم'
    if (stemOf(text) === text || isHad || (length === 1 && !hidesBeing(said[0]!))) continue
    // «پرستارم», «رانندم»
    const title = [stemOf(text), `${stemOf(text)}ه`].find(isKnownTitle)
    if (title) return { length, text: title.replace(/\S+$/, written), isBeing: true }
  }
  return undefined
}

/** «گچ‌کاری می‌کردم» tells a trade as well as «گچ‌کار بودم». */
export function deedAt(words: readonly Word[], at: number): Found | undefined {
  for (const length of [2, 1]) {
    const verb = words[at + length]
    if (!verb || !isBound(words, at, at + length + 1) || !/^(?:می)?(?:کردم|کنم)$/.test(verb.key)) continue
    const said = words.slice(at, at + length).map((word) => written(word.text))
    const text = said
      .join(' ')
      .replace(/(?<=نانوا|بنا)یی$|ی$/, '')
      .replace(/گ$/, 'ه')
    if (text !== said.join(' ') && (isKnownTitle(text) || isCraftsman(text)))
      return {
        kind: 'role',
        text: spaced(text),
        length: length + 1,
        isBeing: true,
        done: verb.key.endsWith('کنم') ? 'works' : 'worked',
      }
  }
  return undefined
}

const endings = /^(?:کار|ساز|کوب|بند|باف|دوز|پز|کش|نویس|پیچ|بردار|چین|گیر|شور|آرا)م?$/

/** «گلیم‌باف» stands in no list. */
export function craftAt(words: readonly Word[], at: number): Name | undefined {
  const { key } = words[at]!
  const text = written(words[at]!.text)
  const next = words[at + 1]
  // «آسفالت کار بودم»
  const isParted = next && !next.mark && endings.test(next.text) && !kindOf(key) && !noTitle.test(text)
  // «شرکت توس کارم پذیرش بود»
  const isBeing = isParted && next.text.endsWith('م') && (!words[at + 2] || words[at + 2]!.mark !== '')
  if (isParted && (isBeing || isBeingAt(words, at + 2)))
    return { length: 2, text: `${text} ${stemOf(next.text)}`, isBeing }
  if (noTitle.test(text) || kindOf(key)) return undefined
  if (isCraftsman(text) || /..(?:‌|)کننده$/.test(text)) return { length: 1, text }
  return hidesBeing(words[at]!) && isCraftsman(stemOf(text))
    ? { length: 1, text: stemOf(text), isBeing: true }
    : undefined
}
