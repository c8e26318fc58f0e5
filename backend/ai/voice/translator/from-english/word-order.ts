import type { Person } from '../grammar/verb-form.ts'
import type { Clause, Noun, Quality, Telling } from './parts.ts'
import type { Plan } from './plans.ts'
import { polished } from './polished.ts'
import { pronouns } from './say-parts.ts'
import { isNearly } from './verb-text.ts'

const isDay =
  /^(روز |امروز|فردا|دیروز|امشب|دیشب|پس‌فردا|پریروز|هفتهٔ|ماه |سال |این |هر |شنبه|یکشنبه|دوشنبه|سه‌شنبه|چهارشنبه|پنجشنبه|جمعه|تابستان|زمستان|الان|حالا)/
const often = /^(همیشه|معمولاً|اغلب|گاهی|بعضی وقت‌ها|بیشتر وقت‌ها|به‌ندرت|هرگز|هیچ‌وقت)$/

/** All that a clause is made of in Persian, before it stands in order. */
interface Pieces {
  clause: Clause
  telling: Telling
  plan: Plan
  group: Clause['group']
  person: Person
  object: Noun | undefined
  quality: Quality[] | undefined
  who: string
  direct: string
  helper: string
  last: string
  late: string
  inner: string
  opening: string
  polite: string
  recalled: string
  soFar: string | undefined
  bound: string[]
  places: string[]
  times: string[]
  others: string[]
  manners: string[]
  purposes: string[]
  aims: string[]
  isBeing: boolean
  isDirectLate: boolean
  isNone: boolean
  isWhat: boolean
}

/** A clause with its pieces where Persian has them; nothing where they don't go together. */
export function inPersianOrder(pieces: Pieces): string | undefined {
  const { clause, telling, plan, group, person, object, quality, who, helper, last, late, inner, opening } = pieces
  const { polite, recalled, soFar, bound, places, times, others, manners, purposes, aims } = pieces
  const { isBeing, isDirectLate, isNone, isWhat } = pieces
  const { slots, asked } = clause
  const { infinitive } = plan
  let { direct } = pieces
  // "I haven't paid yet"
  const isEarlyOne = (word: string) => /^(هنوز|قبلاً|دیگر|همیشه|گاهی)$/.test(word) || (word === 'دوباره' && !helper)
  const isLong = plan.infinitive.endsWith('طول کشیدن') && asked?.startsWith('چند ')
  // "How long is the film?"
  const isLength = asked === 'چند وقت' && infinitive === 'بودن' && slots.size === 0 && !plan.isLasting
  if (isLength) return undefined
  const how = isLong ? 'چقدر' : asked
  const isFirst = how !== undefined && /^(چه زمانی|کی|چه |تا |چند |هر چند |در آن$)/.test(how)
  // "The shop is already closed", "Have you already eaten?", "Is dinner ready yet?"
  const isNow = group.time === 'present' && !group.mode
  const isSpare = (word: string) =>
    (word === 'قبلاً' &&
      (isNow ||
        // "They were already dead"
        (isBeing && group.time === 'past') ||
        // "It has already broken"
        (group.time === 'perfect' && !object && !slots.has('X')) ||
        (telling.isQuestion === true && !isNone))) ||
    (word === 'هنوز' && telling.isQuestion === true && !group.isNegative && manners.includes(word))
  const isPointing = object?.person !== undefined || object?.fa === 'it'
  const early = group.early.filter((word) => !isSpare(word) && !(word === 'تقریباً' && isNearly(group)))
  // "He didn't come again", "I won't do it again"
  const isAgain = group.isNegative && manners.includes('دوباره') && !group.mode
  const again = isAgain ? (/^(past|present|perfect)$/.test(group.time) && !clause.isRequest ? 'باز هم' : 'دیگر') : ''
  if (isAgain) manners.splice(manners.indexOf('دوباره'), 1)
  // "You only have to charge it once a week": «فقط هفته‌ای یک بار»
  const isOnlyThen =
    early.includes('فقط') &&
    others.length > 0 &&
    group.time !== 'perfect' &&
    (!object || isPointing || /‌?ها$|‌ای |^روزی /.test(others.at(-1)!)) &&
    places.length === 0 &&
    bound.length === 0
  if (isOnlyThen) {
    early.splice(early.indexOf('فقط'), 1)
    others.push(`فقط ${others.pop()}`)
  }
  // "The exam is on Monday"
  const isOnlyTime = infinitive === 'بودن' && slots.size === 0 && places.length === 0 && manners.length === 0
  // «با دوستش به مهمانی آمد»
  const isTogether =
    !isBeing && bound.length === 1 && /^با /.test(bound[0]!) && places.some((place) => /^به /.test(place))
  if (isTogether) places.unshift(bound.pop()!)
  const [first = '', second = ''] = places
  if (/^(به|در) /.test(first) && /^با /.test(second)) places.splice(0, 2, second, first)
  // «در جعبهٔ اصلی به ما پس بفرستید»
  const isToThem = (place: string) => /^(به|برای) (من|شما|او|ما|آن‌ها)$/.test(place)
  places.sort((one, other) => Number(isToThem(one)) - Number(isToThem(other)))
  const isTight = bound.some((text) => /^(وارد|سوار|عضو|عاشق|متوجه|مزاحم|دنبال|بوی) /.test(text))
  // «اینجا خوب رشد می‌کند», «دیر به خانه برگشت»
  const rankOf = (word: string) =>
    /^خود(?:م|ش|مان|تان|شان)$/.test(word)
      ? -1
      : /^(اینجا|آنجا|همه‌جا|بیرون|داخل)$/.test(word)
        ? 0
        : word === 'به خانه'
          ? 2
          : 1
  const ways = manners
    .filter((word) => word !== 'فقط' && !isEarlyOne(word) && !(word === 'هم' && isDirectLate && direct))
    .sort((one, other) => rankOf(one) - rankOf(other))
  // "It is the first door on the left"
  const isSide = isBeing && !quality && ways.length > 0 && ways.every((word) => word.startsWith('سمت '))
  // «فوراً به بیمارستان رفت»
  const isSpoken = infinitive === 'صحبت کردن' && ways.every((word) => /^(روان|خوب|عالی|خیلی خوب)$/.test(word))
  const isFirstWay =
    isTight || (ways.length > 0 && !isSpoken && !ways.includes('هم') && !/(داشتن|بودن|شدن|طول کشیدن)$/.test(infinitive))
  // "The only problem was the noise at night", "My goal is a marathon next year"
  if (isBeing && object && times.length > 0 && /^(problem|goal|plan|dream|reason|wish)$/.test(clause.subject?.en ?? ''))
    return undefined
  // "It is our last day in Istanbul": «آخرین روز ما در استانبول است»
  if (
    isBeing &&
    !quality &&
    /^(it|این|آن)$/.test(clause.subject?.fa ?? '') &&
    object &&
    places.length === 1 &&
    bound.length === 1
  )
    places.unshift(bound.pop()!)
  // "Could you also bring milk?": «شیر هم»
  const isItToo =
    early.includes('هم') && (clause.isRequest || (clause.subject?.person !== undefined && !isPointing)) && direct !== ''
  if (isItToo) direct += ' هم'
  // «به تخت بچه هم نیاز داریم»
  const isBoundToo =
    early.includes('هم') && clause.subject?.person !== undefined && direct === '' && bound.length === 1 && !isBeing
  if (isBoundToo) bound[0] += ' هم'
  // «در سایزهای بزرگ‌تر هم موجود است»
  const isPlaceToo =
    early.includes('هم') &&
    clause.subject?.person === undefined &&
    (quality || group.verb === 'be') &&
    places.length === 1
  if (isPlaceToo) places[0] += ' هم'
  const isToo = early.includes('هم') && !isItToo && !isBoundToo && !isPlaceToo
  // "You should also move more": «همچنین باید …»
  const isMore = isToo && clause.subject?.person !== undefined && telling.isQuestion !== true
  const isState = isBeing || infinitive === 'بودن'
  // «شب‌ها چند ساعت می‌خوابید؟»
  const isEarlyTime = (time: string) =>
    !isOnlyTime && (isDay.test(time) || who === 'در' || (isFirst && /^(شب|صبح|عصر)‌?ها/.test(time)))
  // «او هر روز به مادرش زنگ می‌زند»
  const isPronoun = pronouns.includes(who)
  const text = [
    polite,
    isMore ? 'همچنین' : '',
    opening,
    isPronoun && !soFar && asked !== 'چرا' ? who : '',
    soFar ? `${soFar === 'مدت زیادی' ? 'خیلی وقت' : soFar} است که` : '',
    ...others.filter((time) => isEarlyTime(time)),
    asked === 'چرا' ? asked : '',
    isPronoun && !soFar && asked !== 'چرا'
      ? ''
      : who || (isToo && !isMore && clause.subject?.person !== undefined ? pronouns[person] : ''),
    isToo && !isMore ? 'هم' : '',
    again,
    isWhat ? 'چه چیزی' : '',
    isFirst ? (group.time === 'perfect' && /^چند /.test(how) ? `${how} است که` : how) : '',
    // "We usually eat at seven"
    ...early.filter((word) => often.test(word)),
    ...others.filter((time) => !isEarlyTime(time)),
    // "I have just finished"
    ...early
      .filter((word) => !/^(هم|لطفاً)$/.test(word) && !often.test(word))
      .map((word) => (word === 'فقط' && group.time === 'perfect' ? 'تازه' : word)),
    ...manners
      .filter((word) => isEarlyOne(word) && !isSpare(word))
      // "Don't open it yet"
      .map((word) => (word === 'هنوز' && clause.isRequest && group.isNegative ? 'فعلاً' : word)),
    ...purposes.filter((text) => !text.startsWith('بدون ')),
    !isFirst && helper && how !== 'چرا' ? how : '',
    helper,
    manners.includes('فقط') ? 'فقط' : '',
    // «نزدیک هتل بانکی هست»
    ...(clause.isThere && !group.isNegative
      ? [...places, isDirectLate ? '' : direct]
      : [isDirectLate ? '' : direct, ...places]),
    // «قرارداد را بدون خواندن آن امضا کرد»
    ...purposes.filter((text) => text.startsWith('بدون ')),
    // «غذا هر دو بار عالی بود», «بی‌سروصدا وارد اتاق شد»
    ...((isState && !isSide) || isFirstWay ? [] : bound),
    ...ways.filter((word) => !(isDirectLate && word === 'رایگان')),
    ...((isState && !isSide) || isFirstWay ? bound : []),
    !isFirst && !helper && how !== 'چرا' ? how : '',
    isDirectLate ? direct : '',
    ...(isDirectLate ? ways.filter((word) => word === 'رایگان') : []),
    // "I don't like fish either": «ماهی هم»
    isDirectLate && direct && manners.includes('هم') ? 'هم' : '',
    recalled,
    clause.isThere ? last.replace(/است$/, 'هست') : last,
    late,
    inner,
    ...aims,
  ]
    .filter(Boolean)
    .join(' ')
  const isBesideHim = [...bound, ...places].some((part) => /^(از|به|با|برای) او$/.test(part))
  // «به او یک کتاب داد»: whoever gives isn't named as well.
  const said = polished(who === 'او' && isBesideHim ? text.replace(/(^| )او /, '$1') : text)
  // "Have you seen my glasses anywhere?"
  return telling.isQuestion && !group.isNegative ? said.replace(/(?<=^| )هیچ‌جا(?= )/, 'جایی') : said
}
