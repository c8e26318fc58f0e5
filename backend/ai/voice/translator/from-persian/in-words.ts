/*
 * Rewrites spoken Persian tokens into the fuller forms that clauses are matched against, mostly by
 * freeing verbs that are fused into other words. Small helpers each look for one pattern and give
 * back the same row or a spliced copy, so the input stays as it was. `inWords` runs them from the
 * innermost call outwards and then goes through the result token by token. `withVerbs` expects
 * such a result, and repeats a verb that two joined words share. `inTheirYears` stands apart and
 * converts calendar years.
 */
import { verbFormOf } from '../grammar/persian-verbs.ts'
import type { Token } from '../grammar/tokens.ts'
import { plainPersian } from '../words/read-words.ts'
import { daysInWords, months } from '../words/times.ts'
import { framesOf } from './frames.ts'

/** Persian words in English order, by what each verb asks for; nothing when a word has no place in it. */
const dayNames = daysInWords.split('، ').map((day) => plainPersian(day))

/**
 * The name must stand as a whole word in the list. The spaces added around the list and its line
 * breaks let the first and last name of a line match too.
 */
const isMonth = (plain: string) => new RegExp(`[\\s|]${plain}[\\s،]`).test(` ${months.replaceAll('\n', ' | ')} `)

/**
 * Both a unit and an ending are required, so a bare «هفته» isn't split although it ends in «ه».
 */
const units = /^(متر|کیلو|نفر|سال|ماه|هفته|روز|ساعت|شب)(ه|شه|مه|ته)$/

/** "بیا برگردیم", "بیا با هم ناهار بخوریم" */
function withoutCome(tokens: readonly Token[]): readonly Token[] {
  const at = tokens.findIndex(({ plain }) => /^(بیا|بیایید|بیاین|بیاید)$/.test(plain))
  // The search stops at a comma, so a verb beyond it has no say in whether «بیا» goes.
  const first = at < 0 ? undefined : tokens.slice(at + 1).find(({ plain }) => plain === ',' || verbFormOf(plain))
  const form = first && verbFormOf(first.plain)
  // «بیا کنار من بشین»
  const isSit = form?.infinitive === 'نشستن' && !form.isNegative
  // Person 3 is the "we" of «برگردیم». Before other forms «بیا» stays, as it may really ask
  // someone to come.
  return form?.tense === 'wish' && (form.person === 3 || isSit) ? tokens.toSpliced(at, 1) : tokens
}

/** "رفتیم قدم زدیم": one takes a walk. */
function withoutGone(tokens: readonly Token[]): readonly Token[] {
  const at = tokens.findIndex(({ plain }) => /^رفت(م|ی|یم|ید|ند|ن)?$/.test(plain))
  const next =
    at < 0
      ? -1
      : tokens.findIndex(({ plain }, place) => place > at && (plain === ',' || plain === 'و' || verbFormOf(plain)))
  const [gone, done] = next < 0 ? [] : [verbFormOf(tokens[at]!.plain), verbFormOf(tokens[next]!.plain)]
  // The second verb must be a past of the same person, with at most two words between. In «رفتیم
  // قدم زدیم» the distance is 2, so «قدم زدیم» remains.
  const isBoth = done?.tense === 'past' && done.person === gone?.person && next - at <= 3 && done.infinitive !== 'رفتن'
  return isBoth ? tokens.toSpliced(at, 1) : tokens
}

/** «منتظرم نمانید» asks not to wait for me. */
function forMe(tokens: readonly Token[]): readonly Token[] {
  const at = tokens.findIndex(
    ({ plain }, place) =>
      plain === 'منتظر' &&
      tokens[place + 1]?.plain === 'هستم' &&
      /^(ماندن|بودن)$/.test(verbFormOf(tokens[place + 2]?.plain ?? '')?.infinitive ?? ''),
  )
  // «منتظرم» comes in as «منتظر» and «هستم». Turning the latter into «من» leaves the sentence with
  // one verb and says who is waited for.
  return at < 0 ? tokens : tokens.toSpliced(at + 1, 1, { plain: 'من', written: 'من' })
}

/** «پول همراهم نیست»: I have none. */
function withMe(tokens: readonly Token[]): readonly Token[] {
  // «همراهم» by itself is "I am with".
  const isMine = (at: number) => tokens[at]?.plain === 'همراه' && tokens[at + 1]?.plain === 'هستم'
  const at = tokens.findIndex(({ plain }, place) => /^همراه(م|ت|مان|مون|تان|تون)$/.test(plain) || isMine(place))
  // The index of the token after the match, where the verb must stand: the match is one fused word
  // or the pair «همراه هستم».
  const end = at + (isMine(at) ? 2 : 1)
  const [being, no = '', past] = /^(ن)?(?:(بود)|یست|هست|است)$/.exec(tokens[end]?.plain ?? '') ?? []
  // Something has to come before it, namely the thing one has; at the very start nothing is
  // changed.
  if (at < 1 || !being) return tokens
  // The first five letters are «همراه», and what is left tells the person. «م» and the split pair
  // both fall back to "I".
  const who = { ت: 'ی', مان: 'یم', مون: 'یم', تان: 'ید', تون: 'ید' }[tokens[at]!.plain.slice(5)] ?? 'م'
  // «همراهم نیست» gives «ن» + «دار» + «م», so «ندارم»; «همراهت نبود» gives «نداشتی».
  const word = `${no}${past ? 'داشت' : 'دار'}${who}`
  return tokens.toSpliced(at, end + 1 - at, { plain: word, written: word })
}

/** They say nothing. */
const fillers = /^(خب|آخه|والا|والله|ماشالله|ماشاالله|ماشاءالله)$/

/** «هیچ تغییری نکردی»: you didn't change at all. */
function withNoneAtAll(tokens: readonly Token[]): readonly Token[] {
  const at = tokens.findIndex(({ plain }) => plain === 'هیچ')
  const noun = /^(.{3,})ی$/.exec(tokens[at + 1]?.plain ?? '')?.[1]
  const form = at < 0 ? undefined : verbFormOf(tokens[at + 2]?.plain ?? '')
  // The noun must form a known verb with this infinitive, as «تغییر کردن» does. «داشتن» is left
  // out, since having none of a thing is meant literally.
  const isOneVerb = noun && form?.isNegative && form.infinitive !== 'داشتن' && framesOf(`${noun} ${form.infinitive}`)
  return isOneVerb
    ? tokens.toSpliced(at, 2, { plain: 'اصلا', written: 'اصلا' }, { plain: noun, written: noun })
    : tokens
}

/** «یه زنگ بزن», «یه خبر بده» ask for no more than «زنگ بزن». */
function withoutOne(tokens: readonly Token[]): readonly Token[] {
  // The three words must be adjacent, so «یک» is kept when anything stands between the noun and
  // its verb.
  const at = tokens.findIndex(
    ({ plain }, place) =>
      plain === 'یک' &&
      /^(زنگ|خبر|سر|سری|نگاه|نگاهی|دوش|چرت|استراحت)$/.test(tokens[place + 1]?.plain ?? '') &&
      verbFormOf(tokens[place + 2]?.plain ?? ''),
  )
  return at < 0 ? tokens : tokens.toSpliced(at, 1)
}

/** «تا ساعت پنج سر کارم» tells where I am. */
function atPlace(tokens: readonly Token[]): readonly Token[] {
  // The noun must close its part of the sentence. With more words behind it, the ending may simply
  // say whose it is.
  const at = tokens.findIndex(
    ({ plain }, place) =>
      /^(کار|کلاس|فرم[او]ن)(م|یم)$/.test(plain) &&
      /^(سر|توی|تو|در|پشت)$/.test(tokens[place - 1]?.plain ?? '') &&
      (tokens[place + 1]?.plain ?? ',') === ',',
  )
  if (at < 0) return tokens
  // «یم» is tested first because it ends in «م» as well: «کلاسیم» becomes «کلاس» «هستیم», and
  // «کارم» becomes «کار» «هستم».
  const [place, being] = tokens[at]!.plain.endsWith('یم')
    ? [tokens[at]!.plain.slice(0, -2), 'هستیم']
    : [tokens[at]!.plain.slice(0, -1), 'هستم']
  return tokens.toSpliced(at, 1, { plain: place, written: place }, { plain: being, written: being })
}

/** «در یخچال خوب بسته نمی‌شود»: the door of it. */
function withDoor(tokens: readonly Token[]): readonly Token[] {
  // «در» is also "in", so it is considered only at the start or after a comma.
  const at = tokens.findIndex(({ plain }, place) => plain === 'در' && (place === 0 || tokens[place - 1]!.plain === ','))
  const end = at < 0 ? -1 : tokens.findIndex(({ plain }, place) => place > at + 1 && /^(باز|بسته|قفل)$/.test(plain))
  const between = tokens.slice(at + 1, end).filter(({ plain }) => !/^(خوب|هم|هنوز|دیگر)$/.test(plain))
  const isDoor =
    end > 0 &&
    tokens[at + 1]!.plain !== 'ورودی' &&
    between.length < 3 &&
    !between.some(({ plain }) => /^(را|,|و|حساب)$/.test(plain))
  // Only `plain` changes, to a word that can't be taken for "in"; `written` keeps what was said.
  return isDoor ? tokens.toSpliced(at, 1, { plain: 'درب', written: 'در' }) : tokens
}

/** «چهارشنبه‌هاست», «دو هفته‌شه», «چند متره» have their verbs within them. */
export function inWords(spoken: readonly Token[]): readonly Token[] {
  // Fillers go first, because the patterns below compare direct neighbours and a «خب» in between
  // would hide a match.
  const said = withNoneAtAll(spoken.filter(({ plain }) => !fillers.test(plain)))
  // «زحمت بکشید و بفرستید» asks for it kindly.
  const kind = said.findIndex(
    ({ plain }, at) => plain === 'زحمت' && /^ب?کش/.test(said[at + 1]?.plain ?? '') && said[at + 2]?.plain === 'و',
  )
  const tokens = withDoor(
    withoutOne(atPlace(withoutGone(withoutCome(withMe(forMe(kind < 0 ? said : said.toSpliced(kind, 3))))))),
  )
  // An empty list drops a token and a longer one splits it. Neighbours are read from `tokens`, not
  // from the output, so a rule that joins two words needs a matching branch for each; change such
  // pairs together.
  return tokens.flatMap((token, at) => {
    const { plain, written } = token
    // «همه‌ی بچه‌ها», «یه کم تخفیف»
    if (/^(همه|بقیه)ی$/.test(plain)) return [{ plain: plain.slice(0, -1), written }]
    if (plain === 'یک' && tokens[at + 1]?.plain === 'کم') return [{ plain: 'کمی', written: 'کمی' }]
    if (plain === 'کم' && tokens[at - 1]?.plain === 'یک') return []
    // «یه کم نمک» is some salt, and no «کم‌نمک».
    const [, little] = /^کم (\S+)$/.exec(written) ?? []
    // Here «کم» and its noun are one token. It loses the «کم», while the «یک» before it turns into
    // «کمی» in the next rule.
    if (little && tokens[at - 1]?.plain === 'یک') return [{ plain: plain.slice(2), written: little }]
    if (plain === 'یک' && /^کم \S/.test(tokens[at + 1]?.written ?? '')) return [{ plain: 'کمی', written: 'کمی' }]
    // «بیدارم کن»: wake me.
    const isMade = (place: number) =>
      tokens[place]?.plain === 'هستم' &&
      tokens[place - 1]?.written === `${tokens[place - 1]?.plain}م` &&
      verbFormOf(tokens[place + 1]?.plain ?? '')?.infinitive === 'کردن'
    // «بیدارم» had been split into «بیدار» and «هستم». The «هستم» goes and the ending returns to
    // the word, or the clause would seem to have a second verb.
    if (isMade(at)) return []
    if (isMade(at + 1)) return [{ plain: `${plain}م`, written }]
    // «روز چهارشنبه» is Wednesday.
    if (plain === 'روز' && /^(شنبه|(یک|دو|سه|چهار|پنج)شنبه|جمعه)$/.test(tokens[at + 1]?.plain ?? '')) return []
    if (plain === 'مدیر' && tokens[at + 1]?.plain === 'عامل') return [{ plain: 'مدیرعامل', written: 'مدیرعامل' }]
    if (plain === 'عامل' && tokens[at - 1]?.plain === 'مدیر') return []
    // «از رو بند»
    if (plain === 'را' && /^(از|به)$/.test(tokens[at - 1]?.plain ?? '')) return [{ plain: 'روی', written }]
    // «یه چیز شیرین بده» asks for it, and calls nothing bad.
    if (
      plain === 'بده' &&
      at > 0 &&
      !/(ش|م|ت|خیلی|هم|این|آن)$/.test(tokens[at - 1]!.plain) &&
      !framesOf(`${tokens[at - 1]!.plain} دادن`) &&
      !tokens
        .slice(tokens.findLastIndex((one, place) => place < at && one.plain === ',') + 1, at)
        .some((one) => /^(باید|شاید|که)$/.test(one.plain) || verbFormOf(one.plain))
    )
      return [{ plain: 'بدهید', written }]
    // «تاکسی دم دره»
    if (plain === 'دره' && /^(دم|پشت|جلو|جلوی)$/.test(tokens[at - 1]?.plain ?? ''))
      return ['در', 'است'].map((word) => ({ plain: word, written: word }))
    // «زود باش», «بازم بیایید»
    if (plain === 'زود' && /^باش(ید|ین)?$/.test(tokens[at + 1]?.plain ?? '')) return [{ plain: 'عجله', written }]
    // Second half of the pair: «زود باش» comes out as «عجله کنید», whatever ending «باش» has.
    if (/^باش(ید|ین)?$/.test(plain) && tokens[at - 1]?.plain === 'زود') return [{ plain: 'کنید', written }]
    // Only before a wish is it "again"; elsewhere «باز» may mean open and is kept.
    if (plain === 'باز' && tokens[at + 1]?.plain === 'هم' && verbFormOf(tokens[at + 2]?.plain ?? '')?.tense === 'wish')
      return [{ plain: 'دوباره', written }]
    if (plain === 'هم' && tokens[at - 1]?.plain === 'باز' && verbFormOf(tokens[at + 1]?.plain ?? '')?.tense === 'wish')
      return []
    // «بیمه‌اش تا کیه؟»
    if (plain === 'چه' && /^(تا|برای)$/.test(tokens[at - 1]?.plain ?? '') && tokens[at + 1]?.plain === 'کسی') return []
    // «تا چه کسی» becomes «تا کی», until when. The preposition is sought two places back, as «چه»
    // still stands in `tokens`.
    if (plain === 'کسی' && tokens[at - 1]?.plain === 'چه' && /^(تا|برای)$/.test(tokens[at - 2]?.plain ?? ''))
      return [{ plain: 'کی', written }]
    // «متروئه», «نوئه»
    if (/.ویه$/.test(plain) && written.endsWith('ئه'))
      return [
        { plain: plain.slice(0, -2), written },
        { plain: 'است', written: 'است' },
      ]
    if (plain === 'توست') return ['تو', 'است'].map((word) => ({ plain: word, written: word }))
    if (plain === 'مرا') return ['من', 'را'].map((word) => ({ plain: word, written: word }))
    // «مجبوریم برویم», «بلدم شنا کنم»
    const [, able, whose] = /^(مجبور|بلد|ناچار|قادر)(م|ی|ه|یم|ید|ین|ن)$/.exec(plain) ?? []
    if (able) {
      // The keys are the same endings that the pattern admits, so the lookup can't miss. Both «ید»
      // and «ین» give «هستید».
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
    // The month may carry a fused «ه», which is taken off only if it is the last token. A missing
    // neighbour becomes «-», which is no month. «بیستم» has index 19 and so gives 20.
    if (day >= 0 && isMonth((tokens[at + 1]?.plain ?? '-').replace(at + 2 === tokens.length ? /ه$/ : /^$/, '')))
      return [{ plain: `${day + 1}`, written }]
    // `before` is the token as it came in, so «بیستم» is still a name here although its own turn
    // made it a number. For hours an extra «ه» is needed: «ساعت پنجه» is split, «ساعت ده» isn't.
    const isTime =
      ((dayNames.includes(before) || /^(تا|برای|از|آخر|اول)$/.test(before)) && isMonth(plain.slice(0, -1))) ||
      (before === 'ساعت' && /^(یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|یازده|دوازده)ه$/.test(plain))
    if (plain.endsWith('ه') && isTime)
      return [
        { plain: plain.slice(0, -1), written: plain.slice(0, -1) },
        { plain: 'است', written: 'است' },
      ]
    // Two letters are cut, not three, because the «ا» belongs both to the plural «ها» and to
    // «است».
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
    // A unit is split only where a clause can end and something before it can be measured;
    // otherwise the token passes unchanged.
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
    // Only 1300 to 1499 right after «سال» or «متولد» counts as a year; any other number may be a
    // price or an amount.
    const isYear = /^1[34]\d\d$/.test(token.plain) && /^(سال|متولد)$/.test(tokens[at - 1]?.plain ?? '')
    // 1390 + 621 = 2011, the western year in which that Persian year begins. For words this makes
    // NaN, which `isYear` keeps from being used.
    const year = `${Number(token.plain) + 621}`
    return isYear ? { plain: year, written: year } : token
  })

/** "تکمیل و امضا کردم" does both. */
export function withVerbs(tokens: readonly Token[]): readonly Token[] {
  // Only the first «و» with a word before it and two tokens after it is looked at.
  const at = tokens.findIndex(({ plain }, place) => plain === 'و' && place > 0 && place + 2 < tokens.length)
  const [first, second, verb] = at < 0 ? [] : [tokens[at - 1], tokens[at + 1], tokens[at + 2]]
  const infinitive = verb ? verbFormOf(verb.plain)?.infinitive : undefined
  // Both words must form a known verb with the infinitive, and the joined phrase must not be one
  // itself, or a fixed expression would be torn apart.
  const isBoth =
    infinitive &&
    !framesOf(`${first!.plain} و ${second!.plain} ${infinitive}`) &&
    framesOf(`${first!.plain} ${infinitive}`) &&
    framesOf(`${second!.plain} ${infinitive}`)
  // The verb is put in before «و»: «تکمیل و امضا کردم» becomes «تکمیل کردم و امضا کردم», two
  // clauses that can be read one after the other.
  return isBoth ? [...tokens.slice(0, at), verb!, ...tokens.slice(at)] : tokens
}
