import { adjectives } from '../words/adjectives.ts'
import { nouns } from '../words/nouns.ts'
import { plainPersian } from '../words/read-words.ts'
import * as smallWords from '../words/small-words.ts'
import { moments, times } from '../words/times.ts'
import { verbFormOf } from './persian-verbs.ts'
import { adjectiveOf, isUnknown, nounOf, timeWords } from './persian-words.ts'
import { isNumber, isSign, persianToken, splitText, type Token } from './tokens.ts'

/** Written with a half-space; many people type a space there. */
const joined = new Set(
  [nouns, adjectives, moments, times, ...Object.values(smallWords)]
    .join('\n')
    .match(/[\p{L}\p{M}]+(?:\u200c[\p{L}\p{M}]+)+/gu)!
    .map(plainPersian)
    // "کلیدم گم شده" tells what happened, "میز را پاک کن" what to do.
    .filter((word) => !/(شده|کن)$/.test(word)),
)

const written = new Map(
  smallWords.spoken
    .trim()
    .split('\n')
    .map((line) => line.split(' = ') as [string, string])
    .map(([spoken, full]) => [plainPersian(spoken), full.split(' ')]),
)

/** Also "دوشنبه ها". */
const isDays = (word: string) => /شنبهها$|^جمعهها$/.test(word)
const endings = /^(ها|های|هایی|هایم|هایتان|هایمان|هایش|تر|ترین|ام|اند|اید|ایم)$/

/** "پنج ساله", "۲۰ درصدی" */
const counted = /^((سال|ماه|روز)ه|(درصد|گرم|کیلوی?|لیتر|متر|رقم|گیگابایت|دقیقها)ی)$/

/** "تعطیله", "خوبم": what is said of somebody, with its "است". */
const being: [string, string][] = [
  ['ست', 'است'],
  ['ه', 'است'],
  ['ام', 'هستم'],
  ['م', 'هستم'],
  ['اید', 'هستید'],
  ['ید', 'هستید'],
  ['ین', 'هستید'],
  ['ند', 'هستند'],
  ['ن', 'هستند'],
  ['ایم', 'هستیم'],
  ['یم', 'هستیم'],
]

function withBeing({ plain, written }: Token): Token[] | undefined {
  for (const [ending, verb] of being) {
    const stem = plain.slice(0, -ending.length)
    if (stem && plain.endsWith(ending) && (adjectiveOf(stem) || (ending === 'ه' && nounOf(stem)))) {
      return [{ plain: stem, written }, persianToken(verb)]
    }
  }
  return undefined
}

/** The words of a Persian sentence as one would write them, whatever was typed with a space, without one or as spoken. */
export function persianTokens(sentence: string): Token[] {
  const typed = splitText(sentence).map(persianToken)
  const tokens: Token[] = []
  for (let at = 0; at < typed.length; at++) {
    const token = typed[at]!
    const last = tokens.at(-1)
    const count = [3, 2].find((length) => {
      const row = typed.slice(at, at + length)
      return row.length === length && joined.has(row.map(({ plain }) => plain).join(''))
    })
    const next = typed[at + 1]
    if (count) {
      const row = typed.slice(at, at + count)
      tokens.push({
        plain: row.map(({ plain }) => plain).join(''),
        written: row.map(({ written }) => written).join(' '),
      })
      at += count - 1
    } else if (/^ن?می$/.test(token.plain) && next && verbFormOf(token.plain + next.plain)) {
      tokens.push({ plain: token.plain + next.plain, written: `${token.written}\u200c${next.written}` })
      at += 1
    } else if (
      last &&
      endings.test(token.plain) &&
      (isDays(last.plain + token.plain) ||
        nounOf(last.plain + token.plain) ||
        adjectiveOf(last.plain + token.plain) ||
        verbFormOf(last.plain + token.plain))
    ) {
      tokens[tokens.length - 1] = { plain: last.plain + token.plain, written: `${last.written} ${token.written}` }
    } else if (last && counted.test(token.plain) && adjectiveOf(last.plain + token.plain)) {
      tokens[tokens.length - 1] = { plain: last.plain + token.plain, written: `${last.written} ${token.written}` }
    } else if (last && isNumber(last) && /^سال(م|مه|شه)$/.test(token.plain)) {
      tokens.push(persianToken('سال'), persianToken(token.plain.endsWith('شه') ? 'دارد' : 'دارم'))
    } else {
      // "منو ندیدی؟" is me, "منو را بیاورید" the menu.
      const isMe = token.plain === 'منو' && next && !/^(را|رو|ها)$/.test(next.plain)
      const full = isMe ? ['من', 'را'] : written.get(token.plain)
      // "دندون", "بارون"
      const long = token.plain.replace('ون', 'ان')
      if (!full && long !== token.plain && isUnknown(token) && !verbFormOf(token.plain)) {
        const spoken = { plain: long, written: token.written }
        const known = nounOf(long) || adjectiveOf(long) ? [spoken] : withBeing(spoken)
        if (known) {
          tokens.push(...known)
          continue
        }
      }
      // "خواهر کوچکم" is no "کوچک هستم".
      const isOwned = /[مت]$/.test(token.plain) && last && nounOf(last.plain) && next && !isSign(next)
      const isKnown =
        isOwned ||
        full ||
        timeWords.has(token.plain) ||
        nounOf(token.plain) ||
        adjectiveOf(token.plain) ||
        verbFormOf(token.plain)
      tokens.push(...(full?.map(persianToken) ?? (isKnown ? undefined : withBeing(token)) ?? [token]))
    }
  }
  return tokens
}
