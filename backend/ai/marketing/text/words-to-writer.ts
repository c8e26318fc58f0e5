import { withoutGreeting, withoutThanks } from '#backend/ai/hub/text-tools/courtesy.ts'
import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { findOrders } from '#backend/ai/hub/words/orders.ts'
import { isPriced } from './facts.ts'
import { isGoods, isService } from './things.ts'

// People speak to the writer as they would to a person: «سلام، یه کپشن برای … می‌خوام، ممنون». None of that is for readers.

const work =
  '(?:متن|کپشن|پست(?! (?:پیشتاز|سفارشی|معمولی|ویژه|شلوغ))|استوری|تبلیغ|آگهی|ریلز|تیزر|سناریو|ویدیو|کلیپ|پیامک|بنر|محتوا|اطلاعیه|نوشته|مطلب|جمله|توضیحات|توضیح)(?:ی|‌ای| ای)?'
const manner =
  '(?: (?:خوب|جذاب|کوتاه|قشنگ|خوشگل|خاص|شاد|زیبا|ساده|رسمی|صمیمی|دوستانه|محترمانه|تبلیغاتی|اینستاگرامی?|اینستا|مناسب|شیک|خفن|باحال|حرفه‌ای|بلند|برام|برای من))*'
const mine = '(?:می‌خوام|می‌خواهم|می‌خواستم|لازم دارم|نیاز دارم|دوست دارم)'
const wish = `(?:${mine}|می‌خوایم|می‌خواهیم|می‌خواستیم)`
const making =
  '(?:بنویس(?:ید|ین|ی|م|یم)?|بساز(?:ید|ین|ی|م|یم)?|(?:درست|آماده|تبلیغ|تهیه) (?:کن|کنید|کنین|کنی|کنم|کنیم)|ب(?:گ?ذار|زار)(?:م|یم|ید)?|کنم|کنیم|بدید|بدین|بده)'
const own =
  '(?:من|ما|پیج|کانال|اینستا|اینستاگرام|سایت|فروشگاه|مغازه|کافه|رستوران|سالن|آرایشگاه|کارگاه|مزون|شرکت|کار|کسب و کار)(?:‌?(?:م|ام|مون|مان|مو|مم))?'
/** «گلفروشیم», «مطبم»: with an ending, it only says where the text will stand. */
const shop =
  'سوپرمارکت|بوتیک|داروخ[او]نه|پت[ ‌]?شاپ|مغازه|فروشگاه|کافه|کافی[ ‌]?شاپ|رستوران|سالن|آرایشگاه|کارگاه|مزون|شرکت|مطب|کلینیک|باشگاه|آموزشگاه|خیاطی|نانوایی|نونوایی|قنادی|آتلیه|گالری|[\\p{L}‌]+ ?(?:فروشی|پزی|سازی|شویی|سرا)'
const trade = `(?:پیج|کانال|سایت|صفحه|${shop})`
const ownTrade = `(?:${trade}(?: [\\p{L}‌]+){0,3}?‌?(?:م|ام|مون|مان))`
const please =
  '(?:(?:ممنون می‌?شم|ممنون می‌شوم|لطف کنید|اگه می‌?شه|لطفاً|لطفا|من|بچه‌ها|دنبال(?= (?:یه |یک )?(?:متن|کپشن|تبلیغ|آگهی))|میشه|می‌شه|می‌شود|می‌تونی|می‌تونید|برام|برامون) )*'
const about = '(?:برای|برا|واسه|درباره[ٔ‌ی]*|دربارهٔ|راجع به|در ?مورد|با موضوع|که)'
/** «کپشن احساسی راجع به …» */
const anyManner =
  '(?:(?: (?!(?:عید|روز|شب|یلدا|نوروز|تولد|سالگرد|محرم|رمضان|سال|ولادت|شهادت)(?!\\p{L}))[\\p{L}‌]+){1,2}(?= (?:برای|برا|واسه|درباره|راجع به|در ?مورد)))?'
const end = '(?=[\\s:،.؟!]|$)'

const order = new RegExp(
  `^${please}(?:${wish} )?(?:(?:برای|واسه) ${own} )?${please}(?:${wish} )?(?:یه |یک |ی )?${work}${manner}(?: (?:${making}|${wish})|${anyManner})${end}[\\s:،.]*(?:${about} (?:این‌?که |این که )?(?:بگه |بگوید |(?:معرفی|تبلیغ|فروش(?! (?:ویژه|فوق|فوری|قسطی|پیج|آپارتمان|زمین|خونه|خانه|ویلا|باغ|مغازه|ماشین|خودرو)))(?! ویژه| فوق) )?)?`,
  'u',
)
const orderVerb = new RegExp(`${making}|${wish}`, 'u')
/** «کپشن …», «متن برای …», «پست: …»; «ویدیوی جدید رسید» is news of a film. */
const surelyOrder = new RegExp(`کپشن|:|${making}|${wish}|(?:برای|برا|واسه|درباره\\S*|راجع به|در ?مورد|با موضوع) `, 'u')
/** «من مربی‌ام، یه ریلز می‌خوام درباره …» */
const orderWithin = new RegExp(
  `(?<=[.،!؟\\n]\\s*)${please}(?:(?:یه |یک )${work}${manner} (?:${making}|${wish})|${wish} (?:یه |یک )${work}${manner})${end}[\\s:،.]*(?:${about} )?`,
  'u',
)
/** «ما یه گالری زیورآلات داریم، گردنبند …»: only says who asks. */
const ownShop = new RegExp(`^(?:من|ما) (?:یه |یک )?${trade}(?: [\\p{L}‌]+){0,3} (?:دارم|داریم)[،.]\\s+(?=\\S+ \\S)`, 'u')
/** «برای افتتاح کافه یه کپشن بنویس» */
const orderBehind = new RegExp(
  `^${please}(?:برای|واسه) (?:(?:معرفی|تبلیغ) )?(.{2,60}?) (?:(?:یه |یک )?${work}${manner} (?:${making}|${wish})${end}|(?:یه |یک )${work}${manner}$)[\\s:،.]*(?:که )?(?:بگه )?`,
  'u',
)
const orderAtEnd = new RegExp(
  `(?: رو| را)? (?:(?:یه |یک )?${work}${manner} (?:(?:برای|واسه) (?:پیج|کانال|استوری|اینستا|صفحه)\\S* )?)(?:${making}|${wish})[.؟!]?$|[،.\\s]+لطفاً (?:یه|یک) ${work}${manner}$| (?:یه|یک) ${work}${manner}(?= از طرف \\S+$)`,
  'u',
)
/** «…، یه متن مؤدبانه», «…. کپشن برای عکسش»: what goes before is all that there is to tell. */
const orderLast =
  /(?<=\S+ \S+)[.،!؟\s]*[.،!؟\n]\s*(?:(?:یه |یک )?کپشن|(?:یه |یک )(?:متن|جمله|پست))(?! (?:جدید|تازه))(?: (?!برای|واسه)[\p{L}‌]+)?(?: (?:برای|واسه) (?:عکس|پیج|استوری|اینستا)\S*(?: [\p{L}‌]+)?)?(?: ن?می‌خوام| لطفاً)?(?:[،.] ?[\p{L}‌]+ (?:باشه|باشد))?[.!]*$/u
const restOfOrder = new RegExp(`(?: رو| را)? (?:بنویس(?:ید|ین|ی)?|${mine})${end}(?: که)?[\\s،؟]*`, 'u')

/** What one does by saying it: «از همه تشکر کن» is «از همه تشکر می‌کنیم». */
const doneBySaying: [RegExp, string][] = [
  [/می‌خوا(?:هم|م) ([^.،\n]{2,40}?) (تشکر|عذرخواهی|خداحافظی|قدردانی) کنم(?!\p{L})/gu, '$1 $2 می‌کنم'],
  [/(تشکر|قدردانی|عذرخواهی|معذرت‌?خواهی|دعوت|خداحافظی) کن(?:ید|ین)?(?!\p{L})/gu, '$1 می‌کنیم'],
  [/^تشکر از (?=\S+ ?\S*)(?!.*(?:تشکر|ممنون|می‌کن))/gu, 'ممنون از '],
  [/(تبریک|تسلیت|خوش‌?آمد|خیر مقدم) (?:بگو|بگید|بگین|بگویید)(?!\p{L})/gu, '$1 می‌گوییم'],
]

/** Words that stay only where an order wasn't understood. */
const leftover = new RegExp(
  `(?<!\\p{L})(?:نمی‌خوا(?:م|هم) .*(?:باشه|باشد|بگی|بگم)|${wish} (?:بگه|بگی|بگید|بنویسی|بنویسه)|نشون بد(?:م|یم)|کپشن|هشتگ|ایموجی|بنویس|بساز|نگو|ننویس|نذار|یه چیزی?(?: \\S+)? (?:بگو|بنویس\\S*)|${work}${manner}(?: رو| را)? (?:${making}|${mine}))(?!\\p{L})`,
  'u',
)

/** «به مشتری‌ها بگو تخفیف دارن»: to them, one says «دارید». */
const ofThem =
  /(?:دار|هست|می‌?\p{L}{1,6}|ب\p{L}{1,5}|شد|کرد|بود|ن(?:ک[ن]|ریز|ذار|گذار|خور|خر|زن|بر|د|یا|ش|باش|گیر))(?:ن|ند)(?!\p{L})/u
const askingThem = /^(?:از|به) .{2,30} (?:بخواه|بپرس)(?:ید|ین)?(?!\p{L})/u

/** «برای پیجم …:» says where it will stand, not what it is about. */
const ownPlace = new RegExp(
  `^(?:(?:${own}|(?:پیج|کانال|اینستاگرام|اینستا|سایت|صفحهٔ?) [^\\n]*)\\n|${ownTrade}\\s*[،:\\n](?!\\s*(?:فقط|قیمت|ماهی|نفری|ساعتی|ترمی|جلسه‌ای|[\\d۰-۹]))\\s*)`,
  'u',
)

/** «کپشن برای رستوران: …» */
const placeAlone = new RegExp(`^(?:${trade}|بیلبورد|بنر|تابلو|ویترین|استوری|تراکت|کارت)\\s*: ?(?=\\S+ \\S)`, 'u')

/** «ریلز برای رستورانم کباب کوبیده ۲۲۰ تومن»; in «کافه‌ام تعطیله» it is what is told. */
const ownPlaceBefore = new RegExp(`^${trade}(?: [\\p{L}‌]+){0,2}?‌?(?:م|ام|مون|مان) (?=\\S+ \\S)`, 'u')

/** «کپشن برای پیج گل‌فروشیم برای روز مادر، …»: nothing else may tell what is sold. */
const shopBeforeOccasion = new RegExp(
  `(?<=^.{2,20} (?:برای|برا|واسه) )(?:(?:پیج|کانال|سایت|صفحه) )?(${shop})‌?(?:م|ام|مون|مان) (?=(?:برای|واسه|به مناسبت) )`,
  'u',
)
const asOurs = (_: string, name: string) => `${name.replace(' ', '‌')} ما، `

/** «برای پیج شیرینی خونگیم یه متن درباره …» */
const placeBeforeOrder = new RegExp(
  `^${please}(?:برای|واسه) (?:(?:پیج|کانال|سایت|صفحه)(?: [\\p{L}‌]+){0,4} (?=(?:یه |یک )${work}${manner} (?:${making}|${wish}))|(?:${trade}(?: [\\p{L}‌]+){0,4}|${ownTrade}) (?=(?:یه |یک )${work}${manner} (?:درباره|راجع به|در ?مورد|که)))`,
  'u',
)

/** «کافه خوش طعم», but not «رستورانم» */
function isName(place: string): boolean {
  const last = place.trim().split(' ').at(-1)!
  return isNoun(last) || isAdjective(last)
}

/** «کلینیکم», but not «کلینیک زخم» */
function isOwned(place: string): boolean {
  const name = place.replace(/[،:\s]+$/, '')
  return !name.endsWith('م') || !isName(name)
}

/** «ریلز از پخت نان» shows the baking. */
const filmOf =
  /^(?:یه |یک )?(?:ریلز|کلیپ|ویدیو|فیلم)(?:ی|‌ای)?(?: کوتاه)?(?: [\d۰-۹]+ ثانیه‌?(?:ای)?)? از (?!امروز|فردا|دیروز|این)/u
/** «پست معرفی خودم، من روان‌شناس کودکم» */
const introducingMyself =
  /^(?:(?:پست|متن) )?(?:معرفی )?خود(?:م|مون|مان)\s*[،:.]\s*(?=\S+ \S)|[،.]\s*معرفی خود(?:م|مون|مان)[.!]*$/u
/** «ریلز طرز تهیه کیک» */
const filmOfLesson =
  /^(?:یه |یک )?(?:ریلز|کلیپ|ویدیو|ویدیوی|فیلم|کپشن)(?:ی)? (?=(?:طرز|آموزش|روش|نحوه|مراحل|چطور|چگونه|پشت ?‌?صحنه|معرفی|خداحافظی|عذرخواهی|تشکر|دعوت)(?!\p{L}))/u
/** «ریلز فروش کفش ورزشی, …»; «ریلز جدیدمون» is news. */
const filmNamed =
  /^(?:یه |یک )?(?:فیلم‌?نامه )?(?:ریلز|ویدیو|کلیپ) (?:فروش (?!ویژه|فوق|فوری))?(?!(?:پروژکتور|کال|جدید|تازه|آخر|قبلی|طنز|خنده|ما|من|برای|برا|واسه|از|با|در|درباره|دربارهٔ|راجع|که|کوتاه|می‌خوا|لازم|بنویس|بساز))(?=\S+ \S)/u

/** «…، می‌خوام داستانش رو بگم» */
const tellingIt = new RegExp(
  `[\\s،.]+(?:و )?${wish} (?:داستان|ماجرا|قصه|خاطره)\\S* (?:رو|را) (?:بگم|بگیم|تعریف کنم|تعریف کنیم)[.!]*$|[\\s،.]+(?:و )?${wish} معرفی‌?(?:ش|شون|شان) کن(?:م|یم)[.!]*$`,
  'u',
)

/** «پیج کفش دارم، یه کپشن برای حراج …» */
const shopThenOrder = new RegExp(
  `^(?:من )?(?:یه |یک )?${trade}(?: [\\p{L}‌]+){0,3} (?:دارم|داریم)[،.\\s]+(?=${please}(?:${wish} )?(?:یه |یک )?${work}${manner} )`,
  'u',
)

/** «برای فروشگاه کفشمون، بوت زنانه رسید» */
const forOwnShop = new RegExp(
  `^(?:برای|واسه) ${ownTrade}\\s*[،:]\\s*(?!.*(?:می‌خوا|لازم|نیاز|دنبال|کپشن|متن))(?=\\S+ \\S)`,
  'u',
)

/** «…، می‌خوام این نظر رو پست کنم» */
const postingIt = new RegExp(
  `[\\s،.]+(?:و )?${wish} (?:این|اینو|این \\S+)(?: رو| را)? (?:پست|استوری|منتشر) (?:کنم|کنیم)[.!]*$`,
  'u',
)

/** «برای پیج رستوران: …» */
const forPage = /^(?:برای|واسه) (?:پیج|کانال|سایت|استوری|صفحه)(?: [^:،\n]{2,30})?:\s*/u

/** «متن بده برای استوری، …» */
const format = /^(?:استوری|پست|پیج|کانال|اینستا|ریلز)(?:‌?(?:م|مون))?[\s،:.]+/u

export interface Told {
  /** What readers are to be told. */
  text: string
  /** Somebody has asked for a text, and not just written one. */
  isOrdered: boolean
  /** What could only have been meant for the writer, and wasn't understood. */
  unclear?: string
}

/** What is left of a request while words to the writer are taken from it. */
class Rest {
  /** Whether somebody has asked the writer for something. */
  isOrder = false

  constructor(public text: string) {}

  take(pattern: RegExp, by = ''): boolean {
    const before = this.text
    this.turn(pattern, by)
    const isFound = this.text !== before
    if (isFound) this.isOrder = true
    return isFound
  }

  /** Changes what readers are to be told. */
  turn(pattern: RegExp, by: string | ((match: string, ...groups: string[]) => string)): void {
    this.text = this.text.replace(pattern, by as string).trim()
  }
}

/** «برای سوپرمارکتم، ارسال رایگان …»: where nothing else names what is offered, the shop does. */
function takePlace(rest: Rest): void {
  const [place = ''] = ownPlace.exec(rest.text) ?? []
  if (!place || !isOwned(place)) return
  const others = rest.text.slice(place.length).trim()
  const [first = ''] = others.split(/[،\n]/)
  const [, name] = new RegExp(`^(${shop})‌?(?:م|ام|مون|مان)\\s*[،:\\n]`, 'u').exec(place) ?? []
  const isNamed = !name || isSaid(first) || isGoods(first) || isService(first)
  rest.text = isNamed ? others : `${asOurs('', name)}${others}`
}

/** Takes the order itself, and says how it was put. */
function takeOrder(rest: Rest): string {
  const [asked = ''] = order.exec(rest.text) ?? []
  if (!surelyOrder.test(asked)) {
    const [behind = ''] = orderBehind.exec(rest.text) ?? []
    if (rest.take(orderBehind, '$1\n')) takePlace(rest)
    else rest.take(orderWithin)
    return behind
  }
  rest.take(order)
  // «کپشن برای کیک می‌خوام کیلویی …»: the order ends at its verb, or with its question.
  if (!orderVerb.test(asked)) rest.take(restOfOrder, '\n')
  if (!/معرفی/.test(asked)) takePlace(rest)
  // «برای پیج قنادی، تزیین کیک …»
  rest.turn(/^(?:پیج|کانال|صفحه)(?: [\p{L}‌]+){1,3}\s*[،:]\s*(?=\S+ \S)(?!معرفی خود)/u, '')
  rest.turn(format, '')
  if (!/معرفی/.test(asked)) rest.turn(placeAlone, '')
  if (!isSaid(rest.text)) rest.turn(ownPlaceBefore, (place) => (isName(place) ? place : ''))
  return asked
}

/** Takes away what was said to the writer; the text has its half-spaces already. */
export function withoutWordsToWriter(text: string): Told {
  const whole = text.trim()
  const bare = withoutGreeting(whole)
  // «صبحتون بخیر با بوی نون تازه» greets everybody.
  const rest = new Rest(/^(?:با|از) |^\S+ (?:بخیر|به خیر)[.!]?$/.test(bare) ? whole : bare)
  rest.isOrder = rest.text !== whole
  for (const start of [forPage, forOwnShop, shopThenOrder, filmOfLesson, filmNamed, placeBeforeOrder, filmOf])
    rest.take(start)
  rest.turn(shopBeforeOccasion, asOurs)
  // «عکس پدربزرگم رو گذاشتم، …»
  rest.take(/^(عکس .{2,40}?) (?:رو|را) گذاشت(?:م|یم)(?=[،.\s]|$)/u, '$1')
  rest.take(orderLast)
  const ordered = takeOrder(rest)
  rest.take(new RegExp(`^(?:(?:برای|برا|واسه) معرفی|معرفی(?= ${own}(?= )))\\s`, 'u'))
  const [said] = findOrders(rest.text)
  const isTelling = said?.start === 0 && (said.task === 'tell' || said.task === 'notice')
  if (isTelling) {
    rest.text = rest.text.slice(said.end)
    rest.isOrder = true
  }
  rest.take(/^.*[،.] ?فقط (?:بگو|بنویس)(?:ید|ین)? (?:که )?/u)
  for (const end of [postingIt, orderAtEnd, tellingIt]) rest.take(end)
  rest.take(introducingMyself)
  // Thanks below a price are for the writer too.
  if (rest.isOrder || isPriced(rest.text)) rest.text = withoutThanks(rest.text)
  if (rest.isOrder) rest.turn(ownShop, '')
  // «برای کلاس یوگای بانوان، شنبه‌ها …»: that is what it is about.
  const named = rest.text.replace(/^برای (?:فروش )?(?=\S+ \S)/u, '')
  if (named !== rest.text && !isSaid(rest.text) && (isGoods(named) || isService(named))) rest.text = named
  for (const [pattern, by] of doneBySaying) rest.turn(pattern, by)
  // «کدوم رنگ رو بیاریم، سبز یا آبی»
  rest.turn(/^([^\n.؟?!]*(?<!\p{L})(?:کدوم|کدام|چی|چه)(?!\p{L})[^\n.؟?!]* یا [^\n.؟?!]+)$/u, '$1؟')
  const unclear = rest.text
    .split(/[\n.،؟!]+/)
    .find(
      (piece) =>
        leftover.test(piece) ||
        (isTelling && said.reader !== undefined && ofThem.test(piece)) ||
        askingThem.test(piece),
    )
  // «همین الان رسید: سوییشرت»
  rest.turn(/^(?:همین (?:الان|حالا) |تازه |بالاخره )?(رسید|موجود شد|آماده شد)\s*[:،!]\s*([^\n،.]+)/u, '$2 $1')
  rest.turn(/[\s،,]+$/u, '')
  return { text: rest.text, isOrdered: ordered !== '', unclear: unclear?.trim() }
}
