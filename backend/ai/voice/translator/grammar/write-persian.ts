import { deeds } from '../words/english-sentences.ts'
import { byItself, objectPrepositions } from '../words/verbs.ts'
import { isOfKind } from './company.ts'
import { spans as units } from './english-idioms.ts'
import { people } from './english-things.ts'
import type { Clause, Extra, Thing } from './meaning.ts'
import { withLink } from './persian-endings.ts'
import { persianThing } from './persian-nouns.ts'
import { placesIn, placeText, receiverText } from './persian-places.ts'
import { conjugate, fittingVerb, passiveOf } from './persian-verbs.ts'
import type { Person, Tense } from './verb-form.ts'

/** They are known, while people, towns and shops are those one is acquainted with. */
const facts =
  /^(حقیقت|ماجرا|داستان|تفاوت|وضعیت|نشانی|آدرس|راه|مسیر|شماره|اسم|نام|قیمت|جواب|پاسخ|زبان|رمز|کد|نتیجه|خبر|موضوع|دلیل|علت|آن|این|هیچ‌چیز|چیزی|همه‌چیز|انگلیسی|فارسی)/

/** Several English verbs have two Persian ones: with something that it is done to, and without. */
function infinitiveFor({ verb, object, question, isPassive, subject }: Clause): string {
  const hasObject = object !== undefined || question?.fa === 'چه'
  if (verb.en === 'be') return 'بودن'
  if (verb.en === 'study') return hasObject ? 'خواندن' : 'درس خواندن'
  if (verb.en === 'know' && object && !facts.test(object.fa)) return 'شناختن'
  if (verb.en === 'do') return question?.fa === 'چه' ? 'کردن' : object || isPassive ? 'انجام دادن' : 'کار کردن'
  // "If the problem continues"
  if (verb.en === 'continue' && subject && subject.person === undefined && !hasObject) return 'ادامه داشتن'
  // "The soup cooks for an hour"
  if (verb.en === 'cook' && subject && (subject.fa === 'it' || isOfKind(subject.en, 'food'))) return verb.fa
  // "Please update to continue": the app is updated, and not whoever does it.
  const isDoer = subject === undefined || (subject.person !== undefined && subject.fa !== 'it')
  const alone = hasObject || isPassive ? undefined : byItself[verb.en]
  if (alone?.endsWith(' شدن') && isDoer) return verb.fa
  return alone ?? fittingVerb(verb.fa, hasObject)
}

/** "هر روز ساعت ۶" */
const isClock = (time: string) =>
  /^(رأس |حدود |بعد از |قبل از |از |بین |تا )?ساعت |^(صبح|ظهر|بعدازظهر|عصر|شب|به‌موقع)$/.test(time)

/** These stand before the places, all others right before the verb. */
const beforePlaces = /^(بیرون|اینجا|آنجا|پایین|همیشه|دوباره|زود|زودتر|دیر|دیرتر|فعلاً|پیشاپیش|مستقیم|هم‌زمان)$/

/** In Persian order: the verb comes last. */
export function persianClause(clause: Clause): string | undefined {
  const { extras, question, isQuestion, isRequest, isOngoing, mode, subject, quality, said, verb, receiver } = clause
  const { object, isNegative, isPassive, tense, isEarlier } = clause
  const person = personOf(clause)
  // "Someone stole his laptop": it was somebody else's.
  const owner = subject?.fa === 'کسی' ? 1 : person
  const active = infinitiveFor(clause)
  // "I want to be a doctor"
  const isToBecome = mode === 'want' && active === 'بودن' && said
  const infinitive = isToBecome ? 'شدن' : isPassive ? passiveOf(active) : active
  // "I want to end my contract": nobody can «تمام شدن» it.
  const isByItself = / شدن$/.test(infinitive)
  if (object && isByItself && !isPassive && !objectPrepositions[verb.en]) return undefined
  const say = (what: string, when: Tense, no = false) =>
    conjugate({ infinitive: what, tense: when, person, isNegative: no })

  const preposition = objectPrepositions[verb.en]
  const objectText = () => {
    if (!object) return ''
    const isPlain = preposition && !isPassive && !receiver
    const isOne = object.isOne && (!isPlain || object.qualities.length > 0 || units.test(object.en))
    // "I need a letter from my employer": «به نامه‌ای از کارفرمایم».
    const isAny = verb.en === 'need' && object.isOne && !isOne && !object.owner && !object.also && places.length > 0
    const thing = isPlain ? { ...object, isAny, isOne, also: withoutOne(object.also) } : object
    const text = persianThing(thing, { subject: owner, isGeneral: !object.isCertain })
    if (isPlain) return `${preposition} ${text}`
    return object.isCertain
      ? `${text} را`
      : object.also || (early.includes('فقط') && object.count)
        ? text
        : (verb.en === 'have' && !object.qualities.length && !units.test(object.en)) || isNegative
          ? text.replace(
              object.count ? /^یک (?=\S+$)/ : isNegative ? /(?<=^|و )یک /g : /(?<=^|و )یک (?=\S+( و |$))/g,
              '',
            )
          : text
  }
  const of = (kind: Extra['kind']) =>
    extras
      .filter((extra) => extra.kind === kind && !extra.isEarly)
      // "She raised three children alone", but not only three.
      .map((extra) => (extra.thing ? placeText(extra, person) : extra.en === 'alone' && object ? 'به‌تنهایی' : extra.fa))
  const early = extras.filter(({ isEarly }) => isEarly).map(({ fa }) => fa)
  const polite = extras
    .filter(({ kind }) => kind === 'polite')
    .map(({ fa }) => (/^(لطفاً|شاید|اول|بعد)$/.test(fa) ? fa : `${fa}،`))
  const places = placesIn(clause, person)
  const adverbs = of('adverb')

  const helpers: Record<string, [string, string]> = {
    can: [say('توانستن', /^(past|lasting|wish)$/.test(tense) ? tense : 'present', isNegative), say(infinitive, 'wish')],
    must: [tense === 'past' ? say('مجبور شدن', tense) : isNegative ? 'نباید' : 'باید', say(infinitive, 'wish')],
    want: [say('خواستن', 'present', isNegative), say(infinitive, 'wish')],
    needless: ['لازم نیست', say(infinitive, 'wish')],
    mightCan: [`ممکن است ${say('توانستن', 'wish', isNegative)}`, say(infinitive, 'wish')],
    might: ['ممکن است', say(infinitive, 'wish', isNegative)],
  }
  // "خواهد بود": only of what is to be does Persian say so.
  const isToBe = verb.en === 'be' && tense === 'future' && !mode
  const plain = isToBe
    ? `${say('خواستن', 'present', isNegative).replace('می‌', '')} بود`
    : say(infinitive, isRequest ? 'wish' : tense, isNegative)
  const resting = isEarlier || (isOngoing && /^(sleep|sit|stand|wear|lie)$/.test(verb.en))
  const [helper, last] = mode
    ? helpers[mode]!
    : resting
      ? verb.en === 'sleep' && !isEarlier
        ? ['', `خواب ${say('بودن', tense, isNegative)}`]
        : ['', rested(infinitive, isNegative) + say('بودن', tense)]
      : isOngoing && infinitive.endsWith('داشتن')
        ? ['', plain]
        : isOngoing && isPassive
          ? ['', `در حال ${deeds.test(active) ? active.split(' ')[0] : infinitive} ${say('بودن', tense, isNegative)}`]
          : isOngoing
            ? [isNegative ? '' : say('داشتن', tense), plain]
            : ['', plain]
  // "I like him too": «من هم»
  const isObjectToo = early.includes('هم') && object !== undefined && object.person === undefined
  if (isObjectToo) early.splice(early.indexOf('هم'), 1)
  const isToo = early.includes('هم')
  if (isToo && (isRequest || !subject)) return undefined
  const who =
    subject && subject.person === 3 && subject.fa
      ? subject.fa
      : subject &&
          (isToo ||
            subject.person === undefined ||
            subject.person === 5 ||
            (subject.person === 2 && subject.fa !== 'it'))
        ? persianThing(subject)
        : ''
  const asks = isQuestion && !question && !polite.includes('لطفاً') ? ['آیا'] : []
  const why = question?.fa === 'چرا' ? 'چرا' : ''
  const what = verb.en === 'do' && question?.fa === 'چه' ? 'چه کار' : question?.fa
  const asked = why ? '' : (what ?? '')
  const purposes = of('purpose').map((purpose) => (isRequest ? `${purpose}،` : purpose))
  // "در یخچال شیر هست"
  if (verb.en === 'exist') {
    const is =
      places.length === 0 ? plain : tense === 'past' ? say('بودن', tense, isNegative) : isNegative ? 'نیست' : 'هست'
    return [...polite, ...asks, ...of('time'), ...early, ...places, ...adverbs, who, is].filter(Boolean).join(' ')
  }
  // "فردا باران می‌آید", "وارد حساب خود شوید"
  const isWeather = verb.en === 'come' && /^(rain|snow)$/.test(subject?.en ?? '')
  const entered = infinitive === 'وارد شدن' && places.at(-1)?.startsWith('به ') ? places.pop()!.slice(3) : ''
  // "Tickets can be changed": «می‌توان بلیت‌ها را تغییر داد».
  if (mode === 'can' && isPassive && subject?.person === undefined && subject && !people.test(subject.en)) {
    const can = `${isNegative ? 'ن' : ''}می‌توان`
    const opening = [...polite, ...asks, ...of('purpose'), ...of('time'), ...early, can, who, 'را']
    const done = infinitiveFor({ ...clause, object: subject, isPassive: false })
    return [...opening, ...places, ...adverbs, done.slice(0, -1)].filter(Boolean).join(' ')
  }
  const isShort = object && !object.isCertain && (!preposition || receiver)
  // "می‌خواهم به مدت دو شب اتاق رزرو کنم"
  const times = of('time').sort((one, other) => Number(isClock(one)) - Number(isClock(other)))
  const spans = mode && !isRequest ? times.filter((time) => time.startsWith('به مدت ')) : []
  // «خیلی دلتنگ خانواده‌ام هستم»
  const isFirst = (adverb: string) =>
    beforePlaces.test(adverb) || (adverb === 'خیلی' && extras.some(({ preposition }) => preposition === '…'))
  const isTimeLate = isRequest && object?.isCertain && !preposition
  return [
    ...polite,
    ...asks,
    why,
    isWeather ? '' : who,
    ...purposes,
    // "I can only come in the evening"
    ...(times.length > 0 ? early.filter((adverb) => adverb === 'فقط' || times.every(isClock)) : []),
    ...(isTimeLate ? [] : times.filter((time) => !spans.includes(time))),
    ...early.filter((adverb) => times.length === 0 || !(adverb === 'فقط' || times.every(isClock))),
    // «برای عروسی باید چه بپوشم؟»
    mode && asked !== 'چه' ? asked : '',
    helper,
    ...spans,
    isShort ? '' : objectText(),
    // "Invite your parents too"
    isObjectToo && !isShort ? 'هم' : '',
    ...(isTimeLate ? times : []),
    ...adverbs.filter(isFirst),
    receiver ? receiverText(receiver, verb.en, person) : '',
    ...places,
    ...adverbs.filter((adverb) => !isFirst(adverb)),
    mode && asked !== 'چه' ? '' : asked,
    isShort ? objectText() : '',
    isObjectToo && isShort ? 'هم' : '',
    quality?.very ?? '',
    quality?.fa ?? '',
    said
      ? persianThing(
          { ...said, isOne: false, isAny: said.isOne && said.qualities.length > 0 },
          { subject: person, isGeneral: true, isSaid: true },
        )
      : '',
    isWeather ? who : '',
    entered ? last.replace('وارد ', `وارد ${entered} `) : quality ? last.replace(/^ب(?=کن|شو)/, '') : last,
  ]
    .filter(Boolean)
    .join(' ')
    .replace(/(?<=ا|(^| )او) است$/, 'ست')
    .replace(/(?<=^| )چه است$/, 'چیست')
    .replace(/(?<=^| )(این|آن) جا(?= )/, '$1جا')
    .replace(/(امیدوار|متأسف|خوشحال|مطمئن|منتظر) هست(?=ی?م$)/, '$1')
}

/** What may have been so: «امیدوارم رسیده باشید». */
export const persianHaving = (clause: Clause): string | undefined =>
  persianClause({ ...clause, tense: 'perfect' })?.replace(
    /(?<=ه)(?:\u200c(ا(?:م|ی|یم|ید|ند))| است)$/,
    (_, ending = 'د') => ` باش${ending.replace(/^ا/, '')}`,
  )

/** "an iron and a hair dryer" */
const withoutOne = (also: Thing['also']): Thing['also'] =>
  also && { ...also, thing: { ...also.thing, isOne: false, also: withoutOne(also.thing.also) } }

/** People are several, and so are their verbs. */
export function personOf({ subject, person }: Clause): Person {
  if (!subject) return person
  if (subject.person !== undefined) return subject.person
  const isSeveral =
    subject.isPlural ||
    (subject.before?.fa === 'چند' && people.test(subject.en)) ||
    (subject.also && people.test(subject.en)) ||
    /^(والدین|کارکنان|مردم|همه|پدربزرگ و مادربزرگ|پدر و مادر)$/.test(subject.fa)
  return isSeveral && !/^هیچ/.test(subject.before?.fa ?? '') ? 5 : 2
}

/** "خوابیده ", "فراموش نکرده " */
const rested = (infinitive: string, isNegative: boolean) =>
  conjugate({ infinitive, tense: 'perfect', person: 2, isNegative }).replace(/است$/, '')

/** As a noun: "لغو سفارش خود", "خواندن کتاب". */
export function persianDoing(clause: Clause): string {
  const { verb, object, receiver, extras, person } = clause
  const infinitive = infinitiveFor(clause)
  const noun = deeds.test(infinitive) ? infinitive.split(' ')[0]! : infinitive
  const preposition = objectPrepositions[verb.en]
  const what = object && persianThing(object, { subject: person, isGeneral: !object.isCertain }).replace(/^یک /, '')
  // «فوتبال بازی کردن»
  if (infinitive === 'بازی کردن' && what) return `${what} ${infinitive}`
  // «برای وکیل شدن»
  if (verb.en === 'become' && what) return `${what} شدن`
  const behind = [
    receiver ? receiverText(receiver, verb.en, person) : '',
    ...placesIn(clause, person),
    ...extras.filter(({ kind }) => kind === 'time' || kind === 'adverb').map(({ fa }) => fa),
  ]
  return [what && !preposition ? withLink(noun) : noun, what && preposition, what, ...behind].filter(Boolean).join(' ')
}
