import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { Brief } from './brief.ts'
import { type Fact, isPriced, matterOf } from './facts.ts'
import { ofPhoto, saidOf } from './moments.ts'
import { isOfOwnLife, isTrading } from './occasions.ts'
import { asksForAdvice, type Request } from './read-request.ts'
import { toldIn, wordCount } from './request-pieces.ts'
import { isGoods, isService } from './things.ts'

// Whoever names something that can be seen, or announces something in one sentence, wants to know what to film. A plan adds
// pictures and no words: what is to be said only its user knows.

/** What one sees, what is said meanwhile, and what stands on the picture. */
interface Shot {
  visual: string
  spoken: string
  written: string
}

interface FilmPlan {
  /** The topic as it can be said. */
  subject: string
  /** What one sees first, with the hook. */
  opening: string
  shots: Shot[]
  bRoll: string[]
  kind: Request['kind']
  /** What its user tells besides. */
  facts: readonly Fact[]
}

const silent = (visual: string, written = ''): Shot => ({ visual, spoken: '', written })

const change = {
  opening: 'قبل: نمای کامل، از زاویه‌ای که بعد هم از همان‌جا می‌گیرید',
  shots: [
    { visual: 'قبل، از نزدیک', spoken: 'این‌طور بود.', written: 'قبل' },
    { visual: 'بعد: همان زاویه و همان نور', spoken: 'و حالا.', written: 'بعد' },
  ],
  bRoll: ['جزئیات قبل و بعد کنار هم'],
}

const shown = {
  opening: 'نمای کلی، همان اول',
  shots: [silent('چیزی که زودتر به چشم می‌آید، از نزدیک'), silent('آخر کار یا آخرین نگاه، کمی طولانی‌تر')],
  bRoll: ['چند لحظهٔ کوتاه از همان‌جا', 'دست‌ها و چیزهای کوچک'],
}

const done = {
  opening: 'رو به دوربین، یا نتیجهٔ کار از نزدیک',
  shots: [silent('هر قدم از نزدیک، همان‌طور که انجامش می‌دهید'), silent('همه‌اش یک بار دیگر، بدون مکث')],
  bRoll: ['جایی که معمولاً اشتباه می‌شود، آهسته'],
}

const announced = { opening: 'رو به دوربین، یا نمایی از محل', bRoll: ['چند ثانیه از همان‌جا، بدون حرف'] }

/** Whoever sees how it is done needs few words. */
const doing =
  /^(?:آموزش|مواد لازم|طرز|مراحل)(?!\p{L})|^(?:چطور|چطوری|چجوری|چگونه|نحوهٔ?|روش)(?!\p{L}).*(?<!\p{L})(?:درست|پاک|تمیز|وصل|نصب|عوض|تعمیر|بشور|بشوی|بدوز|ببند|بپز|بباف|بکار|بساز|بستن|پختن|شستن|دوختن|بافتن|ساختن)/u

/** Begins so what can be filmed as it happens. */
const visible =
  /^(?:پشت[ ‌]?صحنهٔ?|(?:امروز )?(?:یک|یه) روز (?:کاری|با|تو|توی|در|از زندگی)|روزمرگی|آنباکس|آنباکسینگ|جعبه‌?گشایی|باز کردن|سفر\S*|مسافرت|گشتی|قدم زدن|پیاده‌روی|گردش|کوهنوردی|[\p{L}‌]+گردی|روستا|روستای|جنگل|مزرعه|باغ|بازار|غروب|طلوع|بارون|باران|برف|شکوفه‌های|تولد|جشن|عروسی|مراسم|افتتاحیه|دورهمی|مهمونی|مهمانی|پخت|پختن|دوخت|دوختن|بافت|بافتن|ساخت|ساختن|کاشت|برداشت|بسته‌بندی|آماده‌سازی|تزیین|تزئین|چیدن|نقاشی|(?!خراب)[\p{L}‌]+(?:بافی|دوزی|پزی)|گربه\S*|سگ\S*|اولین|آخرین|خداحافظی|خیاطی|نمونه[ ‌]?کار\S*)(?!\p{L})/u

/** Of these a film needs thoughts of one's own. */
const ownThoughts = ['طنز', 'خنده‌دار', 'شعر', 'عاشقانه', 'دلنوشته', 'انگیزشی']

const teaching =
  /(?<!\p{L})(?:طرز تهیه|روتین|تمرین(?:ات|‌های)|حرکات|اشتباه(?:ات|ی)?|نکات|نکته|فرق|تفاوت|مقایسه|بهترین|راه‌های|فواید|مزایای|تأثیر|اهمیت|خطر)(?!\p{L})/u
const telling = /^(?:داستان|ماجرا|ماجرای|قصه|خاطره|خاطرات|تجربهٔ?|چی شد|روزی که)(?!\p{L})/u

/** What is missing where somebody names only what a film should teach or tell. */
export function missingFor(topic: string): string | undefined {
  const all = telling.test(topic)
    ? 'خود ماجرا را هم در دو سه جمله'
    : asksForAdvice(topic) || teaching.test(topic)
      ? 'خود نکته‌ها یا قدم‌ها را هم'
      : undefined
  return all && `${all} بنویسید؛ هر جمله یک صحنه می‌شود.`
}

/** «مغازه‌مون جابه‌جا شده», «۲۰ درصد تخفیف تا جمعه»: whole by itself; «وقتی مشتری تخفیف می‌خواد» is a scene to be acted. */
export const isAnnounced = (text: string): boolean =>
  !missingFor(text) && !/^وقتی /.test(text) && (isSaid(text) || (matterOf(text) !== 'other' && !visible.test(text)))

/** «عکس غروب»: the film shows it anyway. */
const photoWords = new RegExp(`${ofPhoto.source} (?:از )?`)

/** What to film of a topic of which nothing else is told; `told` is what its user says besides. */
export function filmPlanFor(
  { request: asked, language }: Brief,
  { kind, subject: named, isTold }: Request,
  told: readonly Fact[],
): FilmPlan | undefined {
  if (language !== 'fa' || kind === 'sorrow' || kind === 'hiring' || readWords(asked).has(...ownThoughts)) return
  // «قبل و بعد آشپزخونه، ۴۰ میلیون» shows both, whatever it costs.
  const facts = told.filter(({ text }) => text !== 'قبل و بعد')
  const isChange = /قبل و بعد/.test(named) || facts.length < told.length
  if (isChange && !facts.some(({ text }) => /قبل|بعد/.test(text)))
    return { ...change, subject: named, kind: 'moment', facts }
  // «آشپزی با مامان‌بزرگ، کوفته تبریزی»
  const isJoined =
    !isTold && kind === 'news' && told.length === 1 && told[0]!.about === 'other' && !/[\d۰-۹]/.test(told[0]!.text)
  // A photo's caption needn't name what one sees; a film's plan does.
  const topic = kind === 'moment' ? toldIn(asked).text.replace(photoWords, '').replaceAll('\n', '، ') : named
  const subject = [topic.replace(/^معرفی (?=.*(?:روستا|شهر|جنگل))/u, ''), ...(isJoined ? [told[0]!.text] : [])].join(
    '، ',
  )
  if (told.length > 0 && !isJoined && kind !== 'moment') return
  // «تبریک قبولی خواهرم» asks for a greeting, and is none.
  if (isPriced(subject) || wordCount(subject) > 18 || /^تبریک /.test(subject)) return
  if (doing.test(subject)) return { ...done, subject, kind: 'advice', facts: [] }
  const isOwn = isOfOwnLife(subject) || /[^ی]م$/.test(subject)
  if (isAnnounced(subject) && !(isOwn && !isTrading(readWords(subject))))
    return { ...announced, subject, kind, facts: [], shots: [silent('همین نوشته، درشت روی تصویر', subject)] }
  const isDay = saidOf(asked)?.isDay && !topic.startsWith('تولد')
  // «ریلز از نذری‌پزون محله»
  const isFilmed = /^[^،]*(?:ریلز|ویدیو|فیلم|کلیپ)\S* (?:\S+ ){0,2}از /u.test(asked)
  const isThing = !/معرفی/.test(asked) && (isGoods(subject) || isService(subject))
  const isSeen = isFilmed || kind === 'moment' || visible.test(subject) || isOwn || isThing
  if (isDay || !isSeen || missingFor(subject)) return
  return { ...shown, subject, kind: 'moment', facts: [] }
}
