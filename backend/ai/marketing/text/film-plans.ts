import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { type Brief, turn } from './brief.ts'
import { linesBelow } from './moments.ts'
import type { Request } from './read-request.ts'
import { hasVerb, wordCount } from './request-pieces.ts'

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
}

type Form =
  | 'moment'
  | 'steps'
  | 'work'
  | 'backstage'
  | 'day'
  | 'unpacking'
  | 'change'
  | 'place'
  | 'trip'
  | 'goods'
  | 'service'
  | 'talk'

/** The first picture, those that follow with what is said and written, and what else is worth filming. */
const forms: Record<Form, string> = {
  steps: `
نتیجهٔ آماده از نزدیک
همهٔ وسایل لازم کنار هم | چیزهایی که لازم دارید: … | چیزهای لازم
دست‌ها هنگام کار، از بالا | قدم اول: … | قدم اول
همان نما، کمی نزدیک‌تر | قدم دوم: … | قدم دوم
دوباره از بالا | قدم سوم: … | قدم سوم
نتیجه، یک لحظه بی‌حرکت | و این هم نتیجه. | نتیجه
= ابزار کار از نزدیک، جایی که معمولاً اشتباه می‌شود`,
  work: `
نتیجهٔ کار از نزدیک
وسایل کار، پیش از شروع | از اینجا شروع می‌شود. | شروع کار
دست‌ها هنگام کار، از بالا |  |
همان کار از روبه‌رو، نزدیک‌تر | نکته‌ای که کمتر کسی می‌داند: … | یک نکته
نتیجه، یک لحظه بی‌حرکت | تمام شد. | تمام شد
= جزئیات از نزدیک، صدای کار بدون موسیقی`,
  backstage: `
نمای کلی محل کار، از دم در
ابزار و مواد کار، یکی‌یکی | کار هر روز ما با این‌ها شروع می‌شود. | ابزار کار
دست‌ها هنگام کار، از نزدیک | سخت‌ترین جای کار: … | سخت‌ترین جای کار
کسی که کار می‌کند، رو به دوربین | چیزی که مشتری‌ها نمی‌بینند: … | چیزی که نمی‌بینید
نتیجهٔ کار، آماده | و این چیزی است که به دست شما می‌رسد. | نتیجه
= شلوغی واقعی میز کار، خنده‌ها و مکث‌ها`,
  day: `
ساعت یا پنجره، اول روز
رسیدن و شروع کار | اولین کار روز: … | صبح
وسط کار، از نمای دور | شلوغ‌ترین ساعت: … | وسط روز
یک فنجان چای یا چند دقیقه نشستن | چند دقیقه نفس تازه کردن. | استراحت
آخر روز، همان جای اول | بهترین لحظهٔ روز: … | آخر روز
= راه رفت و برگشت، دست‌ها هنگام کار`,
  unpacking: `
بستهٔ بسته، وسط میز
باز شدن بسته، از بالا |  |
هر چیزی که بیرون می‌آید، جدا از نزدیک | داخلش این‌ها هست: … | داخل بسته
چیزی که بیشتر به چشم می‌آید، در دست | این یکی را ببینید: … | این یکی
همه کنار هم | همه با هم. | همه با هم
= برچسب و بسته‌بندی از نزدیک، صدای باز شدن کاغذ`,
  change: `
قبل: نمای کامل، از زاویه‌ای که بعد هم از همان‌جا می‌گیرید
قبل، از نزدیک | این‌طور بود. | قبل
چند لحظهٔ کوتاه از کار | کاری که کردیم: … | هنگام کار
بعد: همان زاویه و همان نور | و حالا. | بعد
= جزئیات قبل و بعد کنار هم`,
  place: `
ورودی، از بیرون
از در تا داخل، در یک حرکت | بفرمایید تو. | داخل
چیزی که دیگران آنجا بیشتر از همه دوست دارند، از نزدیک | ما را با این می‌شناسند: … | ما را با این می‌شناسند
کسی که پاسخ می‌دهد، رو به دوربین | نشانی و ساعت کار: … | نشانی و ساعت کار
= تابلو، گوشه‌ای که خودتان دوست دارید`,
  trip: `
نمای باز از همان‌جا
راه، از پنجره یا هنگام راه رفتن | از اینجا شروع شد. | راه
جایی که باید دید، بدون عجله | جایی که نباید از دست داد: … | اینجا را ببینید
خوراکی یا چیزی که فقط آنجا هست، از نزدیک | چیزی که باید چشید یا خرید: … | از اینجا ببرید
آخرین نگاه | شما هم رفته‌اید؟ | شما هم رفته‌اید؟
= آسمان، قدم‌ها، صدای محیط بدون موسیقی`,
  goods: `
نمای نزدیک در نور روز
در دست، تا اندازه‌اش پیدا باشد | جنس و اندازه: … | جنس و اندازه
جزئیاتی که در عکس دیده نمی‌شود | چیزی که در عکس پیدا نیست: … | از نزدیک
هنگام استفاده | به کار چه کسی می‌آید: … | برای چه کسی
= بسته‌بندی، قفسه یا میز کار شما`,
  service: `
کار هنگام انجام شدن، از نزدیک
کسی که کار را انجام می‌دهد، رو به دوربین | کاری که برایتان می‌کنیم: … | کاری که می‌کنیم
یک نمونه، از شروع تا نتیجه | به درد چه کسی می‌خورد: … | برای چه کسی
گوشی یا دفتر نوبت در دست | زمان و راه هماهنگی: … | زمان و هماهنگی
= ابزار کار، نتیجهٔ آماده`,
  moment: `
نمای باز، آرام
چیزی که اول به چشم می‌آید، از نزدیک |  |
یک جزئیات کوچک، از خیلی نزدیک |  |
= همان‌جا در نوری دیگر`,
  talk: `
رو به دوربین، ساده و بی‌مقدمه
همان‌جا، کمی نزدیک‌تر | مهم‌ترین چیز این است: … | مهم‌ترین چیز
چیزی که از آن حرف می‌زنید، از نزدیک | یک مثال: … | یک مثال
رو به دوربین | پس یادتان بماند: … | یادتان بماند
= نمایی آرام از همان‌جا`,
}

/** How a topic begins that wants such a film; the first that fits counts. */
const beginnings: [Form, RegExp][] = [
  ['backstage', /^(?:پشت[ ‌]?صحنه|بازدید از)/],
  ['day', /^(?:یک|یه) روز|^از صبح تا (?:شب|عصر|ظهر)|^روزمرگی/],
  ['unpacking', /^(?:آنباکس|انباکس|جعبه‌?گشایی|باز کردن (?:بسته|جعبه|کادو|هدیه))/],
  ['change', /قبل و بعد/],
  ['steps', /^(?:آموزش|طرز|روش|نحوه|شیوه|مراحل|راهنمای|دستور|چطور|چطوری|چجوری|چگونه|ترفند)(?!\p{L})/u],
  ['trip', /^(?:سفر|مسافرت|گردش|طبیعت‌?گردی|کوه|خرید از بازار|بازار)(?!\p{L})/u],
  [
    'work',
    /^(?:بسته‌?بندی|پخت|دوخت|بافت|ساخت|تمیزکاری|تعمیر|(?!گردن|معدن|لندن)\p{L}{2,}(?:دن|تن) |(?:\p{L}+ )?(?:کردن|زدن|دادن|گرفتن) )/u,
  ],
  ['service', /^(?:خدمات|مشاوره|اجاره)(?!\p{L})/u],
  [
    'place',
    /^(?:کافه|رستوران|سفره ?‌?خ[او]نه|مغازه|فروشگاه|سالن|آرایشگاه|کارگاه|باشگاه|هتل|اقامتگاه|مطب|کلینیک|نمایشگاه|گالری|شعبه|\p{L}+(?:فروشی|سرا))(?!\p{L})/u,
  ],
]

/** «۵ اشتباه موقع …», «بستن شال در سه مدل» */
const counted =
  /(?:^|(?: در| با| به) )([\d۰-۹]+|دو|سه|چهار|پنج|شش|هفت)(?: تا)? (نکته|ترفند|راه|روش|مدل|راز|اشتباه|دلیل|نشانه|تمرین|حرکت|قدم|ایده)(?!\p{L})/u
const figures = ['', '', 'دو', 'سه', 'چهار', 'پنج', 'شش', 'هفت']
const ordinals = ['اول', 'دوم', 'سوم', 'چهارم', 'پنجم', 'ششم', 'هفتم']

/** Of these a film needs thoughts of one's own. */
const ownThoughts = ['طنز', 'خنده‌دار', 'شعر', 'عاشقانه', 'دلنوشته', 'انگیزشی', 'چالش']

const usual: Partial<Record<Request['kind'], Form>> = { goods: 'goods', advice: 'steps', class: 'service' }

const readShot = (line: string): Shot => {
  const [visual = '', spoken = '', written = ''] = line.split('|').map((part) => part.trim())
  return { visual, spoken, written }
}

function planOf(form: Form): Omit<FilmPlan, 'subject'> {
  const [opening = '', ...lines] = forms[form].trim().split('\n')
  const bRoll = lines.pop()!.replace('= ', '').split('، ')
  return { opening, shots: lines.map(readShot), bRoll }
}

function listPlan(topic: string): Omit<FilmPlan, 'subject'> | undefined {
  const [, figure = '', thing] = counted.exec(topic) ?? []
  const count = figures.indexOf(figure) > 0 ? figures.indexOf(figure) : Number(latinDigits(figure))
  if (!thing || count < 2 || count > ordinals.length) return
  const shots = ordinals.slice(0, count).map((ordinal) => {
    const name = `${thing}${/(?:نکته|نشانه|ایده)$/.test(thing) ? 'ٔ' : ''} ${ordinal}`
    return { visual: `${name}، با یک نمونه`, spoken: `${name}: …`, written: name }
  })
  return { opening: 'رو به دوربین، از همان لحظهٔ اول', shots, bRoll: ['هر مورد، یک بار دیگر از نزدیک'] }
}

/** What to film of a topic of which nothing else is told; nothing where it isn't clear what could be seen. */
export function filmPlanFor(brief: Brief, request: Request): FilmPlan | undefined {
  const { language, attempt } = brief
  const { kind, facts } = request
  const subject = request.subject.replace(/^معرفی (?=\S{3,})/u, '')
  const form = beginnings.find(([, beginning]) => beginning.test(subject))?.[0]
  const isTopic = (facts.length === 0 || kind === 'moment') && wordCount(subject) < 15 && (form || !hasVerb(subject))
  const isOther = kind === 'sorrow' || kind === 'greeting' || kind === 'hiring'
  if (language !== 'fa' || !isTopic || isOther || readWords(brief.request).has(...ownThoughts) || /^خود/.test(subject))
    return
  const list = listPlan(subject)
  if (list) return { subject, ...list }
  const lines =
    kind === 'moment' ? facts.map(({ text }) => text) : form || wordCount(subject) > 4 ? [] : linesBelow(subject)
  const plan = planOf(form ?? (lines.length > 0 ? 'moment' : (usual[kind] ?? 'talk')))
  const last = turn([...lines, ''], lines.length > 1 ? attempt % lines.length : 0)
  const ending = last ? [{ visual: 'آخرین نگاه، کمی طولانی‌تر', spoken: last, written: last.replace(/\.$/, '') }] : []
  return { subject, ...plan, shots: [...plan.shots, ...ending] }
}
