import { latinDigits } from '#backend/core/digits.ts'
import { isMoreWord } from '../from-persian/word-readings.ts'
import { adjectives } from '../words/adjectives.ts'
import { nouns } from '../words/nouns.ts'
import { plainPersian } from '../words/read-words.ts'
import * as smallWords from '../words/small-words.ts'
import { daysInWords, moments, months, times } from '../words/times.ts'
import { isOfKind } from './company.ts'
import { isBeing, severalOf, spokenInFull, withBeing } from './persian-spoken.ts'
import { englishOf, verbFormOf, withoutObject } from './persian-verbs.ts'
import { adjectiveOf, isUnknown, nameOf, nounOf, timeWords } from './persian-words.ts'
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

/** "کدام" are no codes. */
const small = new Set(
  Object.values(smallWords)
    .join(' ')
    .match(/[\p{Script=Arabic}\u200c]+/gu)!
    .map(plainPersian),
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

const days = daysInWords.split('، ')
/** "نفر دوم می آید" comes in no May. */
const monthNames = months
  .match(/\p{Script=Arabic}+/gu)!
  .filter((month) => !/^(مه|می|،)$/.test(month))
  .join('|')
const dayInWords = new RegExp(
  `(?<![\\p{L}\u200c]|بیست و |سی و )(${days.toReversed().join('|')})(?= (?:${monthNames})(?![\\p{L}\u200c]))`,
  'gu',
)

const rooms: Record<string, string> = { 1: 'یک', 2: 'دو', 3: 'سه' }

/** "مادر بزرگ" and "کمر درد" are one word each, and "دست‌هات" are hands, and no handle. */
const asWritten = (sentence: string) =>
  sentence
    .replace(dayInWords, (day) => String(days.indexOf(day) + 1))
    .replace(/(?<!\p{L})سر و صدا/gu, 'سروصدا')
    .replace(/کوچیک/g, 'کوچک')
    // «می‌خواستم بپرسم که آیا …»
    .replace(/(?<=(?:پرسم|دانم|دونم|بینم|پرسیدم|پرسید)) (?:که )?آیا(?= )/gu, '')
    // «از صبح تا حالا» is since the morning.
    .replace(/(?<=(?<!\p{L})از (?:صبح|دیروز|دیشب|ظهر|\S+شنبه)) تا (?:حالا|الان|به حال|اکنون)/gu, '')
    // «پدر گرامیتان», «۲ خوابه»
    .replace(/ (?:گرامی|محترم|بزرگوار)\u200c?(?=(?:تان|تون|شان|شون)(?!\p{L}))/gu, '\u200c')
    .replace(
      /(?<![\p{L}\d۰-۹])([1-3۱-۳]|یک|دو|سه) ?(?=خوابه(?!\p{L}))/gu,
      (count) => `${rooms[latinDigits(count).trim()] ?? count.trim()}`,
    )
    // «به اطلاع ساکنین محترم می‌رساند …»
    .replace(
      /^به (?:اطلاع|استحضار) (?:کلیهٔ? |همهٔ? )?(\S+) (?:محترم|گرامی|عزیز) می[ \u200c]?رسان(?:د|یم)(?: که)?،? /u,
      '$1 گرامی، ',
    )
    .replace(/(?<!\p{L})فرمون(?!\p{L})/gu, 'فرمان')
    // «هفته‌ی بعد» is «هفتهٔ بعد».
    .replace(/ه\u200cی(?!\p{L})/gu, 'هٔ')
    .replace(/(?<!\p{L})خونه(?=\u200c)/gu, 'خانه')
    .replace(/(?<!\p{L})(مادر|پدر) (?=بزرگ)/gu, '$1')
    .replace(/(?<!\p{L})(کمر|سر|گلو) (?=درد(?:م|ت|ش)?(?!\p{L}| ن?می| کرد| گرفت))/gu, '$1')
    // "مغازه‌ها بسته‌اند" are closed, and have closed nothing.
    .replace(/(?<!(?:را|رو) .*)بسته\u200cا(?=ند|یم)/gu, 'بسته هست')
    // "حالم بده" is bad, and gives nothing.
    .replace(/(?<=(?:حال[متش]?(?:ون)?|هوا|وضع[متش]?(?:ون)?|اخلاق[متش]?) (?:خیلی )?)بده(?!\p{L})/gu, 'بد است')
    .replace(/(?<=از )کارت(?= (?:خیلی )?راضی)/g, 'کار تو')
    .replace(/(?<!\p{L})بعد از ظهر/gu, 'بعدازظهر')
    .replace(/\u200cها(?=(?:[متش]|مون|تون|شون)(?!\p{L}))/gu, '\u200cهای')

/** The words of a Persian sentence as one would write them, whatever was typed with a space, without one or as spoken. */
export function persianTokens(sentence: string): Token[] {
  const typed = splitText(asWritten(sentence)).map(persianToken)
  const tokens: Token[] = []
  for (let at = 0; at < typed.length; at++) {
    const token = typed[at]!
    const last = tokens.at(-1)
    // "کنار خانهٔ ماست" is ours, "یک کیلو ماست" yogurt.
    const isOurs = token.plain === 'ماست' && at === typed.length - 1 && last && !isNumber(last) && !tokens.some(isVerb)
    if (isOurs && !/^(و|یا|کیلو|سطل|کاسه|قاشق|لیوان|بسته|,)$/.test(last.plain) && !adjectiveOf(last.plain)) {
      tokens.push(persianToken('ما'), persianToken('است'))
      break
    }
    const count = [3, 2].find((length) => {
      const row = typed.slice(at, at + length)
      // "با برق کار می‌کند" has no «برق‌کار» in it.
      const verb = verbFormOf(typed[at + length]?.plain ?? '')
      if (verb && englishOf(`${row.at(-1)?.plain} ${verb.infinitive}`)) return false
      const whole = row.map(({ plain }) => (plain === 'یه' ? 'یک' : plain)).join('')
      // "لپ تاپم"
      const isOwned = nounOf(whole)?.owner !== undefined && withoutObject(whole).some(({ stem }) => joined.has(stem))
      return row.length === length && (joined.has(whole) || isOwned)
    })
    const next = typed[at + 1]
    // "چمدان گم شده" tells what happened, "چمدان گم شدهٔ من" which one it is.
    const isDone = count && /^[شز]ده$/.test(typed[at + count - 1]!.plain) && endsClause(typed[at + count])
    if (token.plain === 'حالت' && /^(چطور|خوب|بهتر|بد|خیلی)/.test(next?.plain ?? '')) {
      tokens.push(persianToken('حال'), persianToken('تو'))
    } else if (token.plain === 'تو' && next && isInside(typed, at)) {
      tokens.push(persianToken('توی'))
    } else if (count && !isDone) {
      const row = typed.slice(at, at + count)
      tokens.push({
        plain: row.map(({ plain }) => (plain === 'یه' ? 'یک' : plain)).join(''),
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
    } else if (last && /^(ام|ای|ایم|اید)$/.test(token.plain) && adjectiveOf(last.plain)) {
      tokens.push(...(withBeing({ ...last, plain: last.plain + token.plain })?.slice(1) ?? [token]))
    } else if (last && counted.test(token.plain) && adjectiveOf(last.plain + token.plain)) {
      tokens[tokens.length - 1] = { plain: last.plain + token.plain, written: `${last.written} ${token.written}` }
    } else if (/^(نفره|تخته|خوابه|نفری)$/.test(token.plain)) {
      tokens.push(token)
    } else if (token.plain === 'شبا' && /^(شماره|کد)$/.test(last?.plain ?? '')) {
      tokens.push(token)
    } else if (last && (isNumber(last) || adjectiveOf(`${last.plain}ساله`)) && /^سال(م|مه|شه)$/.test(token.plain)) {
      tokens.push(persianToken('سال'), persianToken(token.plain.endsWith('شه') ? 'دارد' : 'دارم'))
    } else {
      // "منو ندیدی؟" is me, "منو را بیاورید" the menu.
      const isMe = token.plain === 'منو' && next && !/^(را|رو|ها)$/.test(next.plain)
      const full = isMe ? ['من', 'را'] : written.get(token.plain)
      const isSmall = token.written.includes('\u200c') || small.has(token.plain)
      const several = isSmall ? undefined : severalOf(token.plain)
      if (several) {
        tokens.push({ plain: several, written: token.written })
        continue
      }
      if (isMoreWord(token.plain)) {
        tokens.push(token)
        continue
      }
      // "چکه می‌کند" is one verb.
      const verb = verbFormOf(next?.plain ?? '')
      const isHalf = verb && englishOf(`${token.plain} ${verb.infinitive}`) !== undefined
      // «پول همراهم نیست»: I haven't any.
      const isHad = token.plain.startsWith('همراه') && verb?.infinitive === 'بودن'
      if (!full && !isHalf && !isHad && isUnknown(token) && !verbFormOf(token.plain)) {
        const inFull = (isBeing(token.plain) ? withBeing(token) : undefined) ?? spokenInFull(token)
        if (inFull) {
          tokens.push(...linkedAs(token, inFull))
          continue
        }
      }
      // "خواهر کوچکم" is no "کوچک هستم".
      const isOwned = /(?<!س)[مت]$/.test(token.plain) && last && nounOf(last.plain) && next && !isSign(next)
      // "برق قطعه": without a verb of its own it is off, and no part.
      const isSaid =
        (!next || (next.plain === ',' && !/^(این|آن|یک)$/.test(last?.plain ?? ''))) &&
        last &&
        !tokens.some(({ plain }) => verbFormOf(plain)) &&
        isBeing(token.plain)
      const isKnown =
        isOwned ||
        isHalf ||
        full ||
        timeWords.has(token.plain) ||
        nameOf(token.plain) ||
        (!isSaid && (nounOf(token.plain) || adjectiveOf(token.plain))) ||
        verbFormOf(token.plain)
      tokens.push(...linkedAs(token, full?.map(persianToken) ?? (isKnown ? undefined : withBeing(token)) ?? [token]))
    }
  }
  return tokens
}

/** «خونهٔ ما» is «خانهٔ ما», whose it is, too. */
const linkedAs = (typed: Token, full: readonly Token[]): readonly Token[] => {
  const last = full.at(-1)!
  return typed.written.endsWith('هٔ') ? full.with(-1, { ...last, written: last.written.replace(/ه$/, 'هٔ') }) : full
}

const isVerb = ({ plain }: Token) => verbFormOf(plain) !== undefined

const endsClause = (next: Token | undefined) =>
  !next || isSign(next) || /^(و|ولی|اما)$/.test(next.plain) || verbFormOf(next.plain)?.infinitive === 'بودن'

/** "تو خونه" is in it; in "تو کتاب داری؟" somebody is asked. */
function isInside(typed: readonly Token[], at: number): boolean {
  const what = typed.slice(at + 1).find(({ plain }) => !/^(یه|یک|این|اون|آن|همین)$/.test(plain))!
  const isTold = typed.some(({ plain }) => verbFormOf(plain)?.person === 1)
  if (what && nameOf(what.plain)) return !isTold
  const noun =
    what && (nounOf(what.plain) ?? nounOf(what.plain.replace('ون', 'ان')) ?? nounOf(what.plain.replace(/ه$/, '')))
  if (!noun) return false
  return (
    !isTold || (at > 0 && ['place', 'container', 'vehicle', 'web', 'event'].some((kind) => isOfKind(noun.en, kind)))
  )
}
