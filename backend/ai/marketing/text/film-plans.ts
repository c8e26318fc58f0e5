import { readFileSync } from 'node:fs'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { countOf } from './advice.ts'
import { thingOf } from './beside.ts'
import { type Brief, turn } from './brief.ts'
import { closingsOf } from './invitations.ts'
import { linesBelow, ofPhoto, saidOf } from './moments.ts'
import type { Request } from './read-request.ts'
import { hasVerb, toldIn, wordCount } from './request-pieces.ts'
import { goodNamed, isFood } from './things.ts'

// Whoever names a topic and nothing else wants to know what to film. A plan says it: what only its user knows is a blank
// («…») to be filled in while speaking.

/** What one sees, what is said meanwhile, and what stands on the picture; without the last the words are shown as said. */
interface Shot {
  visual: string
  spoken: string
  written: string
}

export interface FilmPlan {
  /** The topic as it can be said: «کافهٔ ما» of «معرفی کافهٔ ما». */
  subject: string
  /** What one sees first, with the hook. */
  opening: string
  shots: Shot[]
  bRoll: string[]
  /** Somebody says what they think of a thing that they don't sell. */
  isReview?: boolean
}

/**
 * Each with its name, the first picture, those that follow with what is said and written, and what else is worth filming.
 */
const forms = new Map(
  readFileSync(new URL('./film-forms.txt', import.meta.url), 'utf8')
    .trim()
    .split('\n\n')
    .map((form) => {
      const [name = '', opening = '', ...lines] = form.split('\n')
      const bRoll = lines.pop()!.replace('= ', '').split('، ')
      return [name.replace('# ', ''), { opening, shots: lines.map(readShot), bRoll }] as const
    }),
)

function readShot(line: string): Shot {
  const [visual = '', spoken = '', written = ''] = line.split('|').map((part) => part.trim())
  return { visual, spoken, written }
}

/** How a topic begins that wants such a film; the first that fits counts. */
const beginnings: [string, RegExp][] = [
  ['tips', /^آموزش (?:ورزش|تمرین|حرکت|حرکات|زبان|رقص|شنا|کار با|استفاده|ثبت|خرید)(?!\p{L})/u],
  ['trip', /^(?:روستا|شهر|محله)(?:ی? ?‌?(?:ما|من|مون|مان|م))(?!\p{L})/u],
  ['acted', /^(?:وقتی|شوخی|شوخی‌های)(?!\p{L})/u],
  ['moment', /سکوت|^صدای |^بازی (?:فوتبال|والیبال|بسکتبال|بچه)|^یک دقیقه .*(?:کنار|زیر)/],
  ['event', /^بازدید \S+ از |^(?:(?:روز )?تولد|جشن|بازارچه|مراسم|جشنواره|افتتاحیه|دورهمی|نمایش)(?!\p{L})/u],
  ['unpacking', /^(?:وسایل|ابزار) |^(?:رسیدن|ورود) (?:بار|کالکشن|محصول|سفارش)/],
  ['change', /^تغییر |(?:روز|هفته|ماه) اول تا (?:روز|هفته|ماه)/],
  ['challenge', /^(?:[\d۰-۹]+ روز|(?:[\d۰-۹]+|یک|یه|دو|سه|چهار) (?:هفته|ماه)) (?!(?:در|تو|توی|با)(?!\p{L}))/u],
  [
    'review',
    /^(?:نقد|نرم‌افزار|رشته|کتاب|فیلم|سریال|پادکست|اپلیکیشن|برنامه|بازی(?! با)|شهر) (?!(?:های|رو|ما)(?!\p{L}))/u,
  ],
  [
    'display',
    /^(?:(?:میز|سفره) (?:یلدا|هفت|عید|شب|تولد|نوروز)|ویترین|دکور|چیدمان (?:مغازه|فروشگاه|کافه|سالن))(?!\p{L})/u,
  ],
  ['trip', /^از \S+ تا \S+ با |^تور (?!مجازی)/],
  ['trip', /^(?:[\d۰-۹]+|دو|سه|چهار|پنج) روز (?:در|تو|توی) /],
  ['goods', /^(?:دستگاه|محصول|محصولات|سرویس) (?:جدید|تازه)|^حراج(?!\p{L})/u],
  ['tasting', /^(?:رستوران|کافه|غذا|خوراکی)[ ‌]?گردی/],
  ['thanks', /^(?:پیام )?(?:تشکر|تقدیر|قدردانی|سپاس|ممنون) از/],
  ['trying', /^(?:تست|امتحان کردن|مزه کردن|نقد و بررسی|بررسی|ریویو)(?!\p{L})/u],
  ['ideas', / ساده برای |^بهترین \S+(?:ها|های) /],
  ['work', /^از \S+(?: \S+)? تا \S+$|^(?:ساده|راحت|سریع|شیک)‌?ترین (?:مدل|روش|راه)/],
  ['backstage', /^نگاهی به/],
  ['interview', /^(?:حرف‌?های|حرفای|مصاحبه|گفت‌?و?‌?گو|پای صحبت)(?!\p{L})/u],
  ['ideas', /^(?:پیشنهاد|ایده|ایده‌های)(?!\p{L})/u],
  ['health', /^(?:درمان|علت|علائم|نشانه‌های|پیشگیری از) /],
  [
    'story',
    /^\S+ سال بعد از|^(?:روزی که|روزهای|چیزایی که|چیزهایی که|تاریخچه|تاریخ|ماجرا|خاطره|خاطرات|داستان|قصه)(?!\p{L})/u,
  ],
  ['comparing', /^(?:مقایسه|فرق|تفاوت)(?!\p{L})/u],
  ['backstage', /^ما (?:چطور|چجوری|چگونه)/],
  ['steps', /(?:چطور|چجوری|چگونه) .*(?:درست|ساخته|پخته|بافته|دوخته) م/],
  ['route', /^(?:مسیر|راه رسیدن|آدرس|نشانی)(?!\p{L})/u],
  [
    'tips',
    /^(?:چی|چه) .*یم(?!\p{L})| (?:رو|را) (?:درست|بهتر|خوب) .*یم$|^بهترین (?:ساعت|زمان|وقت|راه|روش)(?!\p{L})|^(?:اگه|اگر|قبل از|پیش از|پیدا کردن) |(?<!\p{L})(?:چطور|چطوری|چجوری|چگونه)(?!\p{L})|^(?:خرید (?!از بازار)|راه‌اندازی|انتخاب|برنامه‌ریزی|مدیریت|صرفه‌جویی|نصیحت|توصیه|مراقبت|نگهداری|استفاده از)/u,
  ],
  ['signs', /^(?:قبل|پیش) از (?:خرید|اجاره|سفارش|ثبت‌نام)|تشخیص|(?:اصل|تازه|سالم).*(?:بشناسیم|بفهمیم)/],
  ['reasons', /^چرا(?!\p{L})/u],
  ['opinions', /^(?:نظر|بازخورد|رضایت)\S* (?:مشتری|خریدار|هنرجو|مراجع)/],
  ['home', /^(?:تور مجازی|بازدید از|معرفی)? ?(?:خونه|خانه|آپارتمان|ویلا|واحد)(?!\p{L}).*(?:فروش|اجاره|رهن|متر)/u],
  ['answers', /^(?:پاسخ به )?(?:سؤال|سوال|پرسش)\S* |^پرسش و پاسخ/],
  [
    'collecting',
    /^(?:(?:کمپین|پویش) )?(?:جمع‌آوری|کمک به|کمک برای|پویش|خیریه|جمع کردن (?:کمک|لباس|پول|غذا|پتو|کتاب|دارو))(?!\p{L})/u,
  ],
  ['challenge', /^چالش(?!\p{L})/u],
  ['surprise', /^(?:لحظه|عکس‌العمل|واکنش|سورپرایز|غافلگیر)/],
  [
    'people',
    /^(?:ما|من) کی هست|^خود(?:م|مون|مان)(?!\p{L})|^(?:شغل|حرفه|کار|تیم|همکارهای) (?:من|ما)(?!\p{L})|^اعضای |^(?:مربی|معلم|پزشک|همکار|آرایشگر|استاد|کارمند)‌?(?:ها|های|ان) /u,
  ],
  ['backstage', /^(?:پشت[ ‌]?صحنه|بازدید از)/],
  [
    'day',
    /^(?:یک|یه) روز|^از صبح تا (?:شب|عصر|ظهر)|^روزمرگی|^زندگی (?:تو|توی|در) |^ساعت .*(?:صبح|شب|عصر)|^روز تعطیل|^وقت آزاد|^از خواب تا|^(?:اولین|آخرین) روز(?! مدرسه)|^روز (?:اول|آخر)(?! مدرسه)/,
  ],
  [
    'unpacking',
    /^(?:آنباکس|انباکس|جعبه‌?گشایی|باز کردن (?:بسته|کارتن|جعبه|کادو|هدیه)|(?:تو|توی|داخل) .*(?:کیف|کوله|یخچال|کمد).* (?:چیه|چی هست)|(?:چی|چه چیزهایی) (?:تو|توی|در) .*(?:کیف|کوله|چمدان|چمدون|یخچال))/,
  ],
  ['change', /قبل و بعد/],
  ['steps', /^(?:آزمایش|از کاشت|کاشت|برداشت|بازی با|آشپزی|پختن|آموزش|طرز|مراحل|دستور)(?!\p{L})/u],
  ['trip', /^(?:سفر|مسافرت|گردش|\p{L}{3,}[ ‌]?گردی|کوه|خرید از بازار|بازار)(?!\p{L})/u],
  [
    'work',
    / از \S+ تا \S+$|^(?:ارسال سفارش|تبدیل|فرآوری|خیاطی|\p{L}+ ?‌?(?:دوزی|بافی|سازی|کاری|پزی|تراشی))(?!\p{L})|^(?:روتین|بسته‌?بندی|خط تولید|آماده (?:شدن|کردن)|تزئین|خونه ?‌?تکونی|خانه ?‌?تکانی|آرایش|گریم|عکاسی از|نقاشی|طراحی|تزیین|شینیون|چیدمان|تولید|پخت|دوخت|بافت|ساخت|تمیزکاری|تعمیر|(?!گردن|معدن|لندن)\p{L}{2,}(?:دن|تن) |(?:\p{L}+ ){0,3}(?:کردن|زدن|دادن|گرفتن|چیدن) )/u,
  ],
  ['service', /^(?:خدمات|مشاوره|اجاره)(?!\p{L})/u],
  ['place', /^(?:فضای|(?:یک|یه) دقیقه (?:تو|توی|در))(?!\p{L})/u],
  [
    'place',
    /^(?:کافه|رستوران|سفره ?‌?خ[او]نه|مغازه|فروشگاه|سالن|آرایشگاه|کارگاه|دفتر|کارخانه|کارخونه|نونوایی|نانوایی|قنادی|داروخانه|کتابخانه|کتابخونه|مهدکودک|مدرسه|آموزشگاه|گلخونه|گلخانه|باشگاه|هتل|اقامتگاه|مطب|کلینیک|نمایشگاه|گالری|شعبه|[\p{L}‌]+(?:فروشی|سرا))(?!\p{L})/u,
  ],
]

/** «۵ اشتباه موقع …», «بستن شال در سه مدل»; «۳ روز در شیراز» counts something else. */
const counted =
  /(?:^|^معرفی |(?: در| با| به) )([\d۰-۹]+|دو|سه|چهار|پنج|شش|هفت)(?: تا)? (?!(?:روز|ماه|سال|هفته|ساعت|دقیقه|ثانیه|نفر|متر|کیلو|گرم|درصد|هزار|میلیون|تومان|تومن|بار|طبقه|خوابه|شب|و)(?:ه|ی|ای)?(?!\p{L}))(\p{L}{2,})/u
/** «اشتباهات رایج در رانندگی» are a few of them. */
const singles: Record<string, string> = {
  اشتباهات: 'اشتباه',
  نکات: 'نکته',
  نکاتی: 'نکته',
  ترفندهای: 'ترفند',
  راه‌های: 'راه',
  فواید: 'فایده',
  مزایای: 'مزیت',
  دلایل: 'دلیل',
  تمرین‌های: 'تمرین',
  حرکات: 'حرکت',
  حرکت‌های: 'حرکت',
}
const several = new RegExp(`^(${Object.keys(singles).join('|')})(?!\\p{L})`, 'u')
const ordinals = ['اول', 'دوم', 'سوم', 'چهارم', 'پنجم', 'ششم', 'هفتم']

/** Of these a film needs thoughts of one's own. */
const ownThoughts = ['طنز', 'خنده‌دار', 'شعر', 'عاشقانه', 'دلنوشته', 'انگیزشی']

const usual: Partial<Record<Request['kind'], string>> = {
  goods: 'goods',
  advice: 'tips',
  class: 'service',
  offer: 'service',
}

function listPlan(topic: string): Omit<FilmPlan, 'subject'> | undefined {
  const [, figure = '', thing] = counted.exec(topic) ?? []
  const count = countOf(figure)
  if (!thing || count < 2 || count > ordinals.length) return
  const shots = ordinals.slice(0, count).map((ordinal) => {
    const name = `${thing}${/(?<![او])ه$|قهوه$/.test(thing) ? 'ٔ' : ''} ${ordinal}`
    return { visual: `${name}، با یک نمونه`, spoken: `${name}: …`, written: name }
  })
  return { opening: 'رو به دوربین، از همان لحظهٔ اول', shots, bRoll: ['هر مورد، یک بار دیگر از نزدیک'] }
}

export const shotOf = (visual: string, said: string): Shot => ({
  visual,
  spoken: said,
  written: said.replace(/\.$/, ''),
})

/** «عکس غروب»: the film shows it anyway. */
const photoWords = new RegExp(`${ofPhoto.source}\\S* (?:از )?`)

/** What to film of a topic of which nothing else is told; nothing where it isn't clear what could be seen. */
export function filmPlanFor(brief: Brief, request: Request): FilmPlan | undefined {
  const { language, attempt } = brief
  const { kind } = request
  // «آشپزی با مامان‌بزرگ، کوفته تبریزی»
  const [one, ...more] =
    request.isTold || (kind !== 'news' && !/^(?:از .+ تا |قبل و بعد)/.test(request.facts[0]?.text ?? ''))
      ? []
      : request.facts
  const isJoined = one?.about === 'other' && more.length === 0
  const facts = isJoined ? [] : request.facts
  // A photo's caption needn't name what one sees; a film's plan does.
  const topic = kind === 'moment' ? toldIn(brief.request).text.replace(photoWords, '') : request.subject
  const subject = [topic.replace(/^(?:معرفی|آشنایی با) (?=\S{3,})/u, ''), ...(isJoined ? [one.text] : [])].join('، ')
  const form = beginnings.find(([, beginning]) => beginning.test(subject))?.[0]
  const isListed = counted.test(subject)
  const isSentence = !form && !isListed && hasVerb(subject)
  const isTopic = (facts.length === 0 || kind === 'moment') && wordCount(subject) < 15
  const isOther =
    kind === 'sorrow' ||
    kind === 'hiring' ||
    /^(?:عذرخواهی|معذرت|پوزش)|گم[ ‌]?شد/.test(subject) ||
    (kind === 'advice' && isSentence) ||
    saidOf(brief.request)?.isDay
  if (language !== 'fa' || !isTopic || isOther || readWords(brief.request).has(...ownThoughts)) return
  const list = listPlan(subject.replace(several, (_, one = '') => `سه ${singles[one]}`))
  if (list) return { subject, ...list }
  const isOfPicture = form ? form === 'moment' || form === 'trip' : kind === 'moment' || wordCount(subject) < 6
  const lines = isOfPicture ? linesBelow(subject) : []
  const thing = thingOf({ ...request, subject })
  const plan = forms.get(
    form ??
      (lines.length > 0
        ? 'moment'
        : isSentence
          ? 'news'
          : thing && isFood(thing)
            ? 'food'
            : kind === 'offer' && goodNamed(subject)
              ? 'goods'
              : (usual[kind] ?? 'talk')),
  )!
  const last = turn([...lines, ''], lines.length > 1 ? attempt % lines.length : 0)
  const use = turn([...(request.isTold ? closingsOf(request) : []), ...(thing?.lines ?? []), ''], attempt)
  const ending = last
    ? [shotOf('آخرین نگاه، کمی طولانی‌تر', last)]
    : use
      ? [shotOf(thing ? 'در جای همیشگی‌اش، کمی طولانی‌تر' : 'آخرین نگاه، رو به دوربین', use)]
      : []
  return { subject, ...plan, shots: [...plan.shots, ...ending], isReview: form === 'review' }
}
