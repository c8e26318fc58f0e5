import { verbFormOf } from '../grammar/persian-verbs.ts'
import type { Token } from '../grammar/tokens.ts'
import { plainPersian } from '../words/read-words.ts'
import { daysInWords, months } from '../words/times.ts'
import { framesOf } from './frames.ts'

/** Persian words in English order, by what each verb asks for; nothing when a word has no place in it. */
const dayNames = daysInWords.split('، ').map((day) => plainPersian(day))

const isMonth = (plain: string) => new RegExp(`[\\s|]${plain}[\\s،]`).test(` ${months.replaceAll('\n', ' | ')} `)

const units = /^(متر|کیلو|نفر|سال|ماه|هفته|روز|ساعت|شب)(ه|شه|مه|ته)$/

/** «چهارشنبه‌هاست», «دو هفته‌شه», «چند متره» have their verbs within them. */
export function inWords(said: readonly Token[]): readonly Token[] {
  // «زحمت بکشید و بفرستید» asks for it kindly.
  const kind = said.findIndex(
    ({ plain }, at) => plain === 'زحمت' && /^ب?کش/.test(said[at + 1]?.plain ?? '') && said[at + 2]?.plain === 'و',
  )
  const tokens = kind < 0 ? said : said.toSpliced(kind, 3)
  return tokens.flatMap((token, at) => {
    const { plain, written } = token
    if (plain === 'مرا') return ['من', 'را'].map((word) => ({ plain: word, written: word }))
    // "بیا برگردیم"
    const following = verbFormOf(tokens[at + 1]?.plain ?? '')
    if (/^(بیا|بیایید|بیاین)$/.test(plain) && following?.tense === 'wish' && following.person === 3) return []
    // «مجبوریم برویم», «بلدم شنا کنم»
    const [, able, whose] = /^(مجبور|بلد|ناچار|قادر)(م|ی|ه|یم|ید|ین|ن)$/.exec(plain) ?? []
    if (able) {
      const being = { م: 'هستم', ی: 'هستی', ه: 'است', یم: 'هستیم', ید: 'هستید', ین: 'هستید', ن: 'هستند' }[whose!]!
      return [able, being].map((word) => ({ plain: word, written: word }))
    }
    // «گشنمه», «سردمه», «از کمکتان ممنونم ولی …»
    if (
      /^(گشنه?مه|گرسنه?مه|تشنه?مه)$/.test(plain) ||
      (at > 1 && /^(ممنون|متشکر|سپاسگزار)م$/.test(plain) && at + 1 < tokens.length)
    )
      return [plain.startsWith('ت') ? 'تشنه' : /^گ/.test(plain) ? 'گرسنه' : plain.slice(0, -1), 'هستم'].map((word) => ({
        plain: word,
        written: word,
      }))
    const [, pieces] = /^(دو|سه|چهار|پنج)تا$/.exec(plain) ?? []
    if (pieces) return [pieces, 'تا'].map((word) => ({ plain: word, written: word }))
    // «بیستم آبانه», «ساعت پنجه»
    const before = tokens[at - 1]?.plain ?? ''
    const day = dayNames.indexOf(plain)
    if (day >= 0 && isMonth((tokens[at + 1]?.plain ?? '-').replace(at + 2 === tokens.length ? /ه$/ : /^$/, '')))
      return [{ plain: `${day + 1}`, written }]
    const isTime =
      ((dayNames.includes(before) || /^(تا|برای|از|آخر|اول)$/.test(before)) && isMonth(plain.slice(0, -1))) ||
      (before === 'ساعت' && /^(یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده|دوازده)ه$/.test(plain))
    if (plain.endsWith('ه') && isTime)
      return [
        { plain: plain.slice(0, -1), written: plain.slice(0, -1) },
        { plain: 'است', written: 'است' },
      ]
    if (/هاست$/.test(plain))
      return [
        { plain: plain.slice(0, -2), written },
        { plain: 'است', written: 'است' },
      ]
    // «گرسنه‌شونه»
    const [, felt, who] = /^(گرسنه|تشنه|سرد|گرم)(ش|تون|شون)ه$/.exec(plain) ?? []
    if (felt)
      return [
        { plain: felt, written: felt },
        ...[{ ش: 'است', تون: 'هستید', شون: 'هستند' }[who!]!].map((verb) => ({ plain: verb, written: verb })),
      ]
    const [, unit, end] = units.exec(plain) ?? []
    const isLast = at === tokens.length - 1 || /^(و|ولی|,)$/.test(tokens[at + 1]!.plain)
    if (!unit || !isLast || at === 0) return [token]
    const verb = { ه: 'است', شه: 'دارد', مه: 'دارم', ته: 'داری' }[end!]!
    return [
      { plain: unit, written: unit },
      { plain: verb, written: verb },
    ]
  })
}

/** "از سال ۱۳۹۰" is since 2011. */
export const inTheirYears = (tokens: readonly Token[]): readonly Token[] =>
  tokens.map((token, at) => {
    const isYear = /^1[34]\d\d$/.test(token.plain) && /^(سال|متولد)$/.test(tokens[at - 1]?.plain ?? '')
    const year = `${Number(token.plain) + 621}`
    return isYear ? { plain: year, written: year } : token
  })

/** "تکمیل و امضا کردم" does both. */
export function withVerbs(tokens: readonly Token[]): readonly Token[] {
  const at = tokens.findIndex(({ plain }, place) => plain === 'و' && place > 0 && place + 2 < tokens.length)
  const [first, second, verb] = at < 0 ? [] : [tokens[at - 1], tokens[at + 1], tokens[at + 2]]
  const infinitive = verb ? verbFormOf(verb.plain)?.infinitive : undefined
  const isBoth =
    infinitive &&
    !framesOf(`${first!.plain} و ${second!.plain} ${infinitive}`) &&
    framesOf(`${first!.plain} ${infinitive}`) &&
    framesOf(`${second!.plain} ${infinitive}`)
  return isBoth ? [...tokens.slice(0, at), verb!, ...tokens.slice(at)] : tokens
}
