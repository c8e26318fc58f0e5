import { readFileSync } from 'node:fs'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { countOf } from './advice.ts'
import type { Brief } from './brief.ts'
import { ofPhoto, saidOf } from './moments.ts'
import type { Request } from './read-request.ts'
import { toldIn, wordCount } from './request-pieces.ts'
import { isGoodsAlone, isService } from './things.ts'

// Whoever names a topic and nothing else wants to know what to film. A plan says it: what only its user knows is a blank
// («…») to be filled in while speaking.

/** What one sees, what is said meanwhile, and what stands on the picture; without the last the words are shown as said. */
interface Shot {
  visual: string
  spoken: string
  written: string
}

interface FilmPlan {
  /** The topic as it can be said: «کافهٔ ما» of «معرفی کافهٔ ما». */
  subject: string
  /** What one sees first, with the hook. */
  opening: string
  shots: Shot[]
  bRoll: string[]
  kind: Request['kind']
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

const oneOf = (words: string) => `(?:${words})(?!\\p{L})`
const shops =
  'کافه|پت[ ‌]?شاپ|رستوران|مغازه|فروشگاه|سالن|آرایشگاه|کارگاه|نونوایی|نانوایی|قنادی|مهدکودک|آموزشگاه|گلخونه|گلخانه|باشگاه|اقامتگاه|مطب|کلینیک|گالری|آتلیه|[\\p{L}‌]*فروشی'

/** How a topic begins of which it is sure what can be filmed; the first that fits counts. */
const beginnings: [form: string, beginning: RegExp][] = (
  [
    ['change', '(?:.* )?قبل و بعد'],
    ['steps', oneOf('آموزش|روتین|طرز|دستور پخت|دستور تهیه|مراحل|نحوه|نحوهٔ|روش')],
    ['reasons', oneOf('چرا')],
    ['acted', oneOf('وقتی')],
    ['answers', oneOf('(?:پاسخ|جواب) به|سؤالات|سؤال‌های|پرسش‌های')],
    ['opinions', oneOf('(?:نظر|نظرات|رضایت) (?:مشتری|مشتری‌ها|مشتری‌های)')],
    ['interview', oneOf('مصاحبه|گفتگو|گفت‌وگو|گپ')],
    ['comparing', oneOf('مقایسه|مقایسهٔ|فرق|تفاوت')],
    [
      'tips',
      `${oneOf('چطور|چطوری|چجوری|چگونه|نکات|نکته‌های|راه‌های|ترفندهای|اشتباهات|اشتباه‌های|راهنمای|قبل از خرید|پیش از خرید|انتخاب|نگهداری|مراقبت')}|.*${oneOf('چیکار کنیم|چکار کنیم|چی بپوشیم|چی بخوریم|چی بخریم')}`,
    ],
    ['backstage', oneOf('پشت[ ‌]?صحنه|پشت[ ‌]?صحنهٔ')],
    ['day', oneOf('یک روز کاری|یه روز کاری|روزمرگی|روزمرگی‌های|(?:یک|یه) روز (?:با|از زندگی|تو|توی|در)')],
    ['unpacking', oneOf('آنباکس|آنباکسینگ|انباکس|جعبه‌?گشایی|باز کردن (?:بسته|کارتن|جعبه)')],
    ['story', oneOf('چی شد|تاریخچه|خاطره|خاطرات|ماجرا|ماجرای|داستان|قصه(?! شب)|روزی که|اولین باری که')],
    [
      'trip',
      oneOf('سفر|مسافرت|سفرنامه|شهر|روستا|روستای|مزرعه|باغ|بازار|محله|جنگل|دریاچه|آبشار|موزه|قلعه|جزیره|قدم زدن|گشتی'),
    ],
    [
      'review',
      `(?:معرفی |نقد |بررسی )?${oneOf('کتاب|رمان|فیلم|سریال|پادکست|اپلیکیشن')}(?! (?:ما|من|نوشتن|خوندن|خواندن))`,
    ],
    ['event', oneOf('تولد(?!.*(?:پیج|کانال|مغازه|فروشگاه|کافه|شرکت))|جشن|جشن تولد|عروسی|افتتاحیه|دورهمی')],
    ['place', `(?:[\\p{L}‌]+ ){0,2}(?:${shops})(?:‌?(?:م|مون|مان)| ما| من)$`],
    [
      'moment',
      oneOf(
        'غروب|طلوع|صدای|موج‌های|باران|بارون|برف|اولین برف|جنگل|کویر|آسمان|آسمون|شکوفه‌های|رنگین‌کم[او]ن|گربه‌?(?:م|ام|مون|های)|سگ‌?(?:م|مون|های)|بازی (?:بچه‌ها|بچه‌های|کردن)',
      ),
    ],
    [
      'work',
      oneOf(
        'بسته‌بندی|پخت|پختن|دوخت|دوختن|بافت|بافتن|ساخت|ساختن|تزیین|تزئین|تعمیر|چیدمان|آماده کردن|درست کردن|تمیز کردن|رنگ کردن|عوض کردن|مرتب کردن|وصل کردن|خرد کردن|شستن|چیدن|کاشت|برداشت',
      ),
    ],
    // «خداحافظی با همکارا», «پیتزا با پسرم»: a day of one's own.
    [
      'own',
      `(?!.*(?:مغازه|فروشی|کارگاه|شرکت))(?:.* )?(?:${oneOf('(?:مامان|بابا|مادر|پدر|پسر|دختر|خواهر|برادر|داداش|همسر|شوهر|دوست|رفیق|نوه|همکار)(?:‌?ها|‌?های|ا)?‌?(?:م|ام|مون)|رفقا|همکارا|خداحافظی|مهمونی|مهمانی|اولین روز|آخرین روز')})`,
    ],
  ] as const
).map(([form, beginning]) => [form, new RegExp(`^(?:${beginning})`, 'u')])

/** What somebody wants of whoever has seen such a film. */
const kinds: Record<string, Request['kind']> = {
  steps: 'advice',
  tips: 'advice',
  reasons: 'advice',
  comparing: 'advice',
  goods: 'goods',
  service: 'offer',
}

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

function listPlan(topic: string): Omit<FilmPlan, 'subject' | 'kind'> | undefined {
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

/** What to film of a topic of which nothing else is told. */
export function filmPlanFor({ request: asked, language }: Brief, request: Request): FilmPlan | undefined {
  const { kind, facts, isTold } = request
  // «آشپزی با مامان‌بزرگ، کوفته تبریزی»
  const isJoined =
    !isTold && kind === 'news' && facts.length === 1 && facts[0]!.about === 'other' && !/[\d۰-۹]/.test(facts[0]!.text)
  // A photo's caption needn't name what one sees; a film's plan does.
  const topic = kind === 'moment' ? toldIn(asked).text.replace(photoWords, '') : request.subject
  const subject = [topic, ...(isJoined ? [facts[0]!.text] : [])].join('، ')
  const isTopic = (facts.length === 0 || isJoined || kind === 'moment') && wordCount(subject) < 15
  const isOther =
    /^(?:ممنون|مرسی|تشکر|تبریک)/.test(subject) || kind === 'sorrow' || kind === 'hiring' || saidOf(asked)?.isDay
  if (language !== 'fa' || !isTopic || isOther || readWords(asked).has(...ownThoughts)) return
  const list = listPlan(subject.replace(several, (_, one = '') => `سه ${singles[one]}`))
  if (list) return { subject, kind: 'advice', ...list }
  const bare = subject.replace(/^(?:معرفی|آشنایی با|دربارهٔ?|راجع به) (?=\S{2,})/u, '')
  const known = [subject, bare].flatMap((text) => beginnings.filter(([, beginning]) => beginning.test(text)))[0]?.[0]
  const sold = isGoodsAlone(bare) ? 'goods' : isService(bare) && /معرفی/.test(asked) ? 'service' : undefined
  const form = known ?? sold ?? 'any'
  return { subject: bare, kind: kinds[form] ?? 'moment', ...forms.get(form)! }
}
