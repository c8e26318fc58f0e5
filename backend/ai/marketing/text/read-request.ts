import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { readWords, type Words } from '#backend/ai/hub/words/read-words.ts'
import { isSad } from '#backend/ai/hub/words/sad-news.ts'
import { isTrouble } from './closings.ts'
import { type Fact, factOf, isDenied, isPriced, matterOf } from './facts.ts'
import { isAddressed, isApology, isGivenAway, isGreeting, isOfOwnLife, isOwnMeal, isPersonal } from './occasions.ts'
import { hasVerb, oneOf, piecesOf, sentencesIn, toldIn, wordCount } from './request-pieces.ts'
import { isGoods, isService } from './things.ts'

/**
 * What a text is about. Only goods and offers are for sale; all that isn't surely something else is news, and told as it
 * was written.
 */
export type Kind =
  'goods' | 'offer' | 'class' | 'event' | 'hiring' | 'advice' | 'greeting' | 'moment' | 'news' | 'sorrow'

/** What users have typed, as far as a text can be made from it. Their words stay as they are. */
export interface Request {
  kind: Kind
  /** "کیف چرم دست‌دوز", or the first sentence. */
  subject: string
  /** "قهوهٔ تازه رسید" or "۲۰ درصد تخفیف": stands for itself, but not within another sentence. */
  isStatement: boolean
  /** Written in sentences, which keep their order and their marks. */
  isTold: boolean
  facts: Fact[]
}

const lessons = oneOf(`
  آموزش طرز روش نحوهٔ? شیوهٔ? دستور راهنمای ترفند ترفندهای نکات راز رازهای فرق تفاوت مزایا مزایای فواید خواص اهمیت علت علائم
`)
const counted = oneOf('نکته ترفند راه روش مدل راز اشتباه دلیل نشونه نشانه علامت تمرین حرکت قدم')
const advice = new RegExp(
  `^(?:${lessons}|فوت و فن|(?:[\\d۰-۹]+|چند|یک|دو|سه|چهار|پنج|شش|هفت)(?: تا)? ${counted}(?:ی|[ ‌]?ای|‌?هایی?)?)(?!\\p{L})`,
  'u',
)
/** «تخفیف نداریم، هفتهٔ بعد چرا» doesn't ask, and «چرا از کارم اومدم بیرون» tells of oneself. */
const isAsking = (text: string) =>
  readWords(text.replace(/ چرا[.!]?$|(?<!\p{L})چرا(?= .*[تدش]م(?: |$))/u, '')).has(...howTo)
const howTo = [
  'چطور',
  'چطوری',
  'چگونه',
  'چجوری',
  'چه جوری',
  'چرا',
  'یعنی چی',
  'یعنی چه',
  'چیست',
  'چیکار کنیم',
  'چکار کنیم',
  'چیکار کنم',
  'چه کار کنیم',
  'از کجا شروع کنیم',
  'how to',
]

export const asksForAdvice = (text: string): boolean => advice.test(text) || isAsking(text)

const starts: [Kind, RegExp][] = [
  [
    'hiring',
    /^(?:استخدام|نیازمند(?! (?:خون|کمک|دعا|دارو|حمایت|پلاکت|پلاسما))|به (?!خون|کمک|دعا|دارو).+ نیازمندیم|جذب نیرو|دعوت به همکاری|hiring)(?!\p{L})/iu,
  ],
  [
    'class',
    /^(?:کلاس|دوره(?! ?‌?همی)|کارگاه (?:آموزش|آنلاین|(?:یک|دو|سه|چهار|[\d۰-۹]+) ?روزه)|وبینار|تدریس|ثبت‌نام|آموزش (?:آنلاین|حضوری|خصوصی)|workshop|class)(?:‌?های?)?(?!\p{L})/iu,
  ],
]
const event = /^(?:افتتاح|افتتاحیه|سمینار|نمایشگاه|جشنواره|بازارچه|همایش|کنسرت|opening)(?!\p{L})/iu
/** What only somebody says who teaches others. */
const teaching = [
  'مربی',
  'جلسه',
  'جلسه‌ای',
  'استاد',
  'مدرس',
  'شهریه',
  'هنرجو',
  'ثبت‌نام',
  'مبتدی',
  'بزرگسالان',
  'ترمی',
  'خصوصی',
  'حضوری',
]
/** «گیتار از صفر»; whatever one pays for by the session is no guitar either. */
const isTaught = /(?<!\p{L})(?:هنرجو|شهریه|ثبت‌نام|ترمی|از (?:صفر|پایه|مبتدی)|مبتدی تا|مقدماتی)(?!\p{L})/u

function kindOfThing(name: string, words: Words, facts: readonly Fact[]): Kind {
  const says = (...matters: Fact['about'][]) => facts.some(({ about }) => matters.includes(about))
  const isGiven = isGivenAway(
    words,
    facts.some(({ text }) => isPriced(text)),
  )
  const known = starts.find(([, start]) => start.test(name))?.[0]
  const said = facts.map(({ text }) => text).join('\n')
  const isSold = says('offer', 'delivery', 'phone') || /[\d۰-۹]/.test(said) || words.has('فروش', 'می‌فروشم', 'سفارش')
  // «کتاب سووشون، اثر سیمین دانشور»
  if (!isSold && /(?<!\p{L})(?:اثر|نوشتهٔ?|نویسنده|کارگردان|دربارهٔ?) |^(?:کتاب|رمان) \S+ \S/u.test(said)) return 'news'
  if (!isSold && isOfOwnLife(name) && (known || isGoods(name) || isService(name))) return 'news'
  if (known === 'hiring' || (known && !isGiven)) return known
  if (advice.test(name) && matterOf(name) === 'other') {
    if (words.has(...teaching) || (name.startsWith('آموزش') && says('price'))) return 'class'
    return facts.length < 2 || facts.some(({ text }) => hasVerb(text)) ? 'advice' : 'news'
  }
  // «زیتون بی‌هسته» is denied nothing.
  const isSought = / دنبال /.test(name)
  const isRefused = facts.some(({ text }) => isDenied(text) && !(text === name && isGoods(name)))
  if (isGiven || isRefused || isSought || (facts.some(({ text }) => isOwnMeal.test(text)) && !says('price')))
    return 'news'
  if (event.test(name) && says('time')) return 'event'
  if (name.startsWith('مسابقه ')) return 'news'
  if (isRecipe.test(name) || (!says('price', 'offer', 'phone') && isStep.test(said))) return 'advice'
  if (isService(name) && !isPersonal(words) && !ofTown.test(name)) return 'offer'
  if (isTaught.test(said) || (isGoods(name) && /جلسه‌?ای/.test(said))) return 'class'
  // «کیک سوخته‌م», «غذای محلی شهرمون»: nobody offers that.
  const isOffered = says('price', 'offer') || !(isTrouble.test(name) || ofTown.test(name))
  if (!isOffered) return 'news'
  if (isGoods(name) || facts.some(({ text }) => text !== name && (isSent.test(text) || property.test(text))))
    return 'goods'
  if (says('price', 'offer')) return 'offer'
  return isPersonal(words) ? 'greeting' : 'news'
}

const ofTown = /(?<!\p{L})(?:شهر|روستا|محله)‌?(?:مون|مان|م)(?!\p{L})/u

/** What is said of things that one buys: «سه سرعت، شارژی، گارانتی یک ساله». */
const property =
  /^(?:(?:با|در|به) )?(?:جنس|رنگ|سایز|وزن|ظرفیت(?! [\d۰-۹]+ نفر)|گارانتی|ضمانت|مدل|ضد ?‌?آب|شارژی|باتری)(?!\p{L})/u

/** «چای ماسالا: هل، دارچین، ۵ دقیقه بجوشه» tells how it is made. */
const isRecipe = /: .*(?:[\d۰-۹] (?:دقیقه|ساعت|قاشق|پیمانه)|بجوش|هم بزن|مخلوط کن)/u

/** «شیرینی نارگیلی، دو پیمانه پودر نارگیل، قلقلی کن» */
const isStep =
  /(?<!\p{L})(?:کن|بزن|بذار|بریز|بپز|ببر|(?:[\d۰-۹]+|یک|دو|سه|چهار|نصف|نیم) (?:قاشق|پیمانه|لیوان) \p{L}+)(?!\p{L})/u

/** What is only handed over may be a service. */
const isSent = /(?<!\p{L})(?:ارسال|پیک|shipping|delivery)(?!\p{L})/iu

const arrival = /^(?:دوباره |مجدد )?(?:موجود شد|رسید|شارژ شد|آماده شد)$/
const arrived = /^(.+?) (?:(?:دوباره|مجدد) )?(?:رسید|آمد|اومد|موجود شد|شارژ شد|آماده شد)[.!]?$/

/** So begins what is said of a thing: its price, an offer, when and how one gets it. */
const saidOfIt = [
  /^(?:فردا|امروز|امشب|\S*شنبه|جمعه)(?:$|(?:‌ها)? (?:تا|از|ساعت) )/,
  /^[\d۰-۹]+ (?:درصد|تومان|تومن|هزار|میلیون)|^[\d۰-۹.,٬]+[٪%]/,
  /^\S+(?:ی|ای) [\d۰-۹.,٬]+ ?(?:هزار|تومن|تومان|میلیون)/,
  /^(?:روبروی|روبه‌روی|جنب|نزدیک|پشت|کنار) /,
  /^با (?:ضمانت|گارانتی|تخفیف|ارسال|نصب)(?!\p{L})/u,
  /^(?:فقط|قیمت|تخفیف|ارسال|پیک|تحویل|آدرس|نشانی|تلفن|شماره|نوبت|تا|از|کیلویی|متری|دونه‌ای|هر)(?!\p{L})/u,
  /^(?:برای )?(?:ثبت )?(?:سفارش|خرید|رزرو) (?:از|در|با|به|تو|توی) /,
  /^(?:sale|free|only|\d+% off)(?!\p{L})/iu,
]

const canBeSubject = (piece: string) =>
  !arrival.test(piece) &&
  // «ماهی ۴۰۰ تومن» is no fish.
  !/^ماهی [\d۰-۹]/.test(piece) &&
  (isGoods(piece) || isService(piece) || !saidOfIt.some((start) => start.test(piece)))

const beginsWithin =
  /^(?:برای|تو|توی|در|از|به|با|من|ما|اینجا|امسال|این|روی|امروز|امشب|فردا|دیگه|دیگر|هنوز|فقط|یک|یه|هر|بالاخره) /

/** Whether somebody may be asked if they look for it: not for «نان تازه‌مون», nor for half a sentence. */
const fitsWithin = (thing: string) =>
  wordCount(thing) < 6 &&
  !beginsWithin.test(thing) &&
  !/(?:‌(?:ام|م|مان)|مون|فروشی| ما|های \S{3,}م)$|(?<!\p{L})(?:خیلی|فقط|هم|ولی|نه|یه)(?!\p{L})/u.test(thing)

/** «کیف چرم دارم» names the thing; «سه نفر جا داریم» says something. */
function withoutHaving(piece: string): string {
  // «خونه‌مون رو می‌فروشیم»
  const [, sold] = /^(.+?) (?:رو|را) می‌?فروش(?:م|یم)$/u.exec(piece) ?? []
  if (sold) return `فروش ${sold}`
  const thing = piece.replace(/ (?:دارم|داریم|می‌?فروشم|می‌?فروشیم|آوردم|آوردیم|موجوده|موجود است)$/u, '')
  return beginsWithin.test(piece) ||
    / (?:نیاز|لازم|احتیاج)$| (?:از|به|با|رو|را|که) /.test(thing) ||
    wordCount(thing) > 4 ||
    /[\d۰-۹]/.test(thing)
    ? piece
    : thing
}

/** «کباب کوبیده», «دستگاه بخور سرد» and «گلدان نقاشی شده» have verbs only by their letters, «روان‌شناسم» is a sentence. */
function isSaying(thing: string): boolean {
  // «کیفم رو تو مترو زدن», «آسانسور خرابه»
  if (
    / (?:خراب|قطع|تعطیل|شلوغ)ه(?= و |$)| (?:خراب|تموم|تمام) شد| (?:نشست|رفت|بود|خورد|خرید|گرفت|کرد|شد|دید)ی?م(?!\p{L})| (?:رو|را) .*[دت](?:ن|م|ه)?$/u.test(
      thing,
    )
  )
    return true
  if (!isGoods(thing) && !isService(thing)) return hasVerb(thing) || /^\S{4,}م$/.test(thing)
  const rest = readWords(thing).list.filter(
    ({ text }) => !isNoun(text) && !isAdjective(text) && !/^(?!ن?می‌).*(?:[دت]|سال|خواب|ون|ان)ه$|^کردی$/.test(text),
  )
  return hasVerb(rest.map(({ text }) => text).join(' '))
}

/** Things that are named side by side; nothing where somebody has written sentences. */
function readThings(told: string, words: Words, isNamed: boolean): Request | undefined {
  // Whoever writes several long sentences means them as such.
  const ends = told.match(/[.!؟?](?:\s|$)/g)?.length ?? 0
  if (ends > 1 && wordCount(told) > 10 * ends) return
  const pieces = piecesOf(told)
  const index = isNamed ? 0 : pieces.findIndex(canBeSubject)
  const opening = pieces[Math.max(index, 0)]
  if (!opening) return
  const named = withoutHaving(pieces.length > 1 ? opening.replace(/^معرفی (?=\S+ \S|\S{3,}$)/u, '') : opening)
  const thing = arrived.exec(named)?.[1] ?? named
  const isNew = thing !== named || pieces.some((piece) => arrival.test(piece))
  const before = pieces.slice(0, Math.max(index, 0)).filter((piece) => !arrival.test(piece))
  // «روان‌شناسم»، «هدیهٔ روز مادر؟»، «گل‌ها باز شدن»
  const isSentence = /^(?:من|ما|برای|به (?:دلیل|خاطر|علت)) |[؟?]$|ها.* (?:شدن|اومدن|رفتن|دادن)$/.test(thing)
  // «از این ماه بسته‌ها کاغذیه، پلاستیک نه»
  const isTurned = before.some((piece) => hasVerb(piece) || (wordCount(piece) > 3 && matterOf(piece) === 'other'))
  if (isSaying(thing) || isTurned || wordCount(thing) > 18 || isSentence || isAddressed.test(told)) return
  if (/[؟?]$/.test(pieces.at(-1)!)) return
  const said = [...new Set(pieces.filter((piece) => piece !== opening && !arrival.test(piece)))].map(factOf)
  // «کولر آبی، ۷۰۰۰، ۱۵ میلیون»: only one is the price.
  const isPricedTwice = said.filter(({ about }) => about === 'price').length > 1
  const facts = said.map((fact) =>
    isPricedTwice && /^[\d۰-۹]+$/.test(fact.text) ? { ...fact, about: 'other' as const } : fact,
  )
  const all = [...facts, factOf(thing)]
  const kind = kindOfThing(thing, words, all)
  const isSold = kind === 'goods' || kind === 'offer'
  if ((isNew && !isSold) || (beginsWithin.test(thing) && !(isSold && facts.length > 0))) return
  return {
    kind,
    subject: thing === named && isNew ? `${named} ${pieces.find((piece) => arrival.test(piece))}` : named,
    isStatement: isNew || matterOf(thing) !== 'other' || !fitsWithin(thing),
    isTold: false,
    facts,
  }
}

function kindOfSentences(first: string, words: Words, others: readonly string[]): Kind {
  if (isSad(words)) return 'sorrow'
  if (starts[0]![1].test(first)) return 'hiring'
  if (isApology(words)) return 'news'
  if (isGreeting(words) || (isPersonal(words) && !isPriced(first))) return 'greeting'
  // «چرا گوشت هر روز گرون می‌شه؟ خسته شدیم» teaches nothing.
  const isLesson = !/[؟?]$/.test(first) || others.some((one) => one.includes('، '))
  return isLesson && asksForAdvice(first) ? 'advice' : 'news'
}

/** «۳ نکته برای کتونی سفید: مسواک نرم، آب سرد»: what it is about, and what is said of it. */
function readLesson(told: string): Request | undefined {
  const [, subject = '', list = ''] = /^([^:.؟!\n]{5,80}): ?(\S.+)$/su.exec(told) ?? []
  const facts = list.split(/[،؛;\n]\s*|\.(?:\s+|$)/u).filter((piece) => /\p{L}/u.test(piece))
  if (!asksForAdvice(subject) || facts.length < 2) return
  // «مزایای خرید از ما» are no lesson.
  const kind = / (?:ما|من)$/.test(subject) ? 'news' : 'advice'
  return { kind, subject, isStatement: false, isTold: false, facts: facts.map((fact) => factOf(fact.trim())) }
}

/** «یه روز تو نونوایی ما: ساعت ۴ خمیر می‌گیریم، …», «سوغاتی اصفهان: گز، پولکی، میناکاری» */
function readList(told: string): Request | undefined {
  const [, subject = '', list = ''] = /^([^:.،؟!\n]{5,60}): ?([^:\n]+)$/u.exec(told) ?? []
  const items = list.split(/[،؛.]\s+/u)
  const isTold = items.some(hasVerb)
  const isWhole = isTold ? items.filter(hasVerb).length > 2 : items.length > 2
  if (!isWhole || hasVerb(subject) || wordCount(subject) < 2) return
  // «شومیز جدید: مشکی، سفید، کرم»
  const isSold = !isTold && isGoods(subject) && items.every((item) => wordCount(item) < 3)
  if (isSold) return { kind: 'goods', subject, isStatement: false, isTold, facts: [factOf(list)] }
  if (isGoods(subject)) return
  return { kind: 'news', subject, isStatement: true, isTold, facts: items.map(factOf) }
}

export function readRequest(text: string): Request {
  const { text: asked, isNamed } = toldIn(text)
  // «کپشن برای عکس عروسک‌های بافتنی»: readers see that it is one.
  const told = isNamed ? asked.replace(/^عکس (?:از )?(?=\S+ \S)/, '') : asked
  const list = readLesson(told) ?? readList(told)
  if (list) return list
  const words = readWords(told)
  const isSaid = isSad(words) || isGreeting(words) || isApology(words) || isAsking(told)
  const things = isSaid ? undefined : readThings(told, words, isNamed)
  if (things) return things
  const [subject = '', ...others] = sentencesIn(told)
  return {
    kind: kindOfSentences(subject, words, others),
    subject,
    isStatement: true,
    isTold: true,
    facts: others.map(factOf),
  }
}

/** Whoever draws lots on Instagram has its rules to keep. */
export const isContest = (text: string): boolean =>
  readWords(text).says('مسابقه', 'قرعه‌کشی', 'جایزه', 'گیواوی', 'giveaway')

/** What it is about, without the news: "شمع" of "۲۰ درصد تخفیف روی شمع تا جمعه", "قهوهٔ اتیوپی" of "قهوهٔ اتیوپی رسید". */
export function topicOf({ subject, isTold }: Request): string {
  if (isTold) return subject
  const offered = /تخفیف|حراج|درصد|[٪%]/.test(subject) && / روی (?:همه[ٔ‌ی]* )?(.+?)(?: تا .*)?$/u.exec(subject)?.[1]
  return (offered || (arrived.exec(subject)?.[1] ?? subject)).trim()
}
