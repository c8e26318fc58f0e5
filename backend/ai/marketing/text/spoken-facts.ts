import { isAdjective } from '#backend/ai/hub/words/dictionary.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { wordList } from '#backend/ai/hub/words/word-table.ts'
import { type Fact, matterOf } from './facts.ts'
import type { Request } from './read-request.ts'
import { isGoods, isGoodsAlone, isService } from './things.ts'

// Whoever writes lists «سه رنگ، ۴۵۰ تومن»; to a camera one says «سه رنگ داره. قیمتش ۴۵۰ تومنه.» What can't surely be said so is
// only shown.

/** «رایگانه», «خانه‌ست», «ماست» */
const is = (text: string): string => {
  const said = text.replace(/تومان$/, 'تومن')
  if (/[^اویه]ه$/.test(said)) return `${said}‌ست`
  if (/ا$/.test(said)) return `${said}ست`
  // «کش‌دار» isn't what it has, and figures stay as they are read.
  if (/(?:[ ‌]دار|صد|ویست|نیم|هزار|میلیون|میلیارد)$/.test(said)) return `${said} است`
  return /\p{Script=Arabic}(?<!و)$/u.test(said) && !/[\d۰-۹]$/.test(said) ? `${said}ه` : `${said} است`
}

const oneOf = (words: string) => `(?:${wordList(words).join('|')})`
const figure = `(?:[\\d۰-۹]+|${oneOf('یک یه دو سه چهار پنج شش شیش هفت هشت نه ده دوازده چند')})`
const beside = `(?:${oneOf('روبروی روبه‌روی کنار نزدیک جنب پشت نبش سر بالای پایین ابتدای انتهای داخل در')} )`
const cities = `(?:${oneOf(`
تهران مشهد اصفهان کرج شیراز تبریز قم اهواز کرمانشاه رشت کرمان یزد ارومیه زاهدان همدان قزوین اردبیل بندرعباس زنجان سنندج خرم‌آباد ساری گرگان بابل
آمل اراک کاشان قشم کیش رامسر نوشهر چالوس بوشهر بیرجند بجنورد سمنان شاهرود یاسوج شهرکرد ایلام دزفول آبادان نیشابور سبزوار لاهیجان انزلی اسلامشهر
پاسداران ونک تجریش نیاوران سعادت‌آباد تهرانپارس نارمک صادقیه پونک جنت‌آباد نازی‌آباد ولیعصر انقلاب جردن میرداماد یوسف‌آباد شهران ستارخان
`)}(?:$| ))`
const places = `${oneOf(`
خیابان خیابون میدان میدون بلوار کوچه پاساژ بازار بازارچه پلاک طبقه مجتمع شهرک محله منطقه چهارراه سه‌راه فلکه جاده اتوبان برج مرکز سرای خانه سالن تالار
فرهنگسرا فرهنگسرای دانشکده دانشگاه حسینیه مسجد پارک باغ مدرسه ورزشگاه کتابخانه کتابخونه موزه آمفی‌تئاتر مصلی هتل فروشگاه مغازه کافه
`)} `
const isPlace = new RegExp(`^(?:(?:آدرس|نشانی):? )?(?:(?:تو|توی) )?(?:${beside}|${places}|${cities})`, 'u')

/** What one can come to. */
const gathering = new RegExp(
  `^${oneOf('افتتاح افتتاحیه مراسم جشن نمایشگاه جشنواره بازارچه کنسرت تئاتر نمایش همایش سمینار مسابقه گردهمایی دورهمی جلسه هیئت شب مجلس تور اردوی')}(?= )(?! روز)`,
  'u',
)
const shops = new RegExp(
  `^(?:${oneOf(`
فروشگاه مغازه کافه کافی‌شاپ رستوران سوپرمارکت بوتیک داروخانه داروخونه گالری قنادی گلخانه مزون سالن آرایشگاه کارگاه مطب کلینیک باشگاه آموزشگاه
آتلیه مهدکودک تعمیرگاه کتابخانه کتابخونه هتل اقامتگاه خوابگاه تالار موزه درمانگاه نانوایی نونوایی کارواش بوم‌گردی پیج خانه‌بهداشت
`)}|\\S+[‌ ]?(?:فروشی|پزی|سازی|شویی))(?:‌?(?:م|مون|مان))?(?: |$)`,
  'u',
)
/** «کارگاه سفالگری یک روزه» takes place. */
const isLesson = /^(?:کلاس|دوره|ورکشاپ|وبینار|کارگاه .*(?:روزه|آموزش|آنلاین|رایگان))(?!\p{L})/u
export const isShop = (subject: string) => shops.test(subject) && !isLesson.test(subject)
export const isGathering = (subject: string) => gathering.test(subject)

const begins = new RegExp(`^(?:${figure}(?!\\p{L})|\\S+صد )`, 'u')

function priceOf(text: string, isBought: boolean): string | undefined {
  const amount = text.replace(/^قیمت(?:ش| هر \S+)?:? /, '')
  const its = isBought ? 'قیمتش' : 'هزینه‌ش'
  const [, what = '', from] = /^(.*?)(?:^| )از (.*[\d۰-۹].*)$/.exec(amount) ?? []
  if (from) return `${what || its} از ${from} شروع می‌شه`
  // «ترشی مخلوط ۱۳۰ تومن شیشه یک کیلویی» says more than that.
  if (!/(?:[\d۰-۹]|صد|نیم|هزار|میلیون|میلیارد|تومن|تومان)(?: با .+)?$/.test(amount)) return undefined
  if (/^\S+ی [\d۰-۹]+$/.test(amount)) return `${amount} حساب می‌کنیم`
  return begins.test(amount) || /^فقط /.test(amount) ? `${its} ${is(amount)}` : is(amount)
}

function offerOf(text: string): string {
  const [, offer, when] = /^(.*تخفیف)،? ((?:تا|برای|به|فقط) .+)$/.exec(text) ?? []
  if (offer) return `${when} ${offer} داریم`
  if (text === 'رایگان') return 'رایگانه'
  const [, free, whom = ''] = /^(.*(?:[^اوی]|[^وا]ی)) رایگان( .+)?$/.exec(text) ?? []
  if (free) return `${free}${whom} رایگانه`
  return /^حراج .*[\d۰-۹]/.test(text) ? `تو ${is(text)}` : `${text} داریم`
}

const opens = /^(?:از |هر روز|همه روزه|همه‌روزه|ساعت|روزهای|صبح|عصر|\S*شنبه|جمعه|[\d۰-۹]+(?: صبح)? تا )/u
function timeOf(text: string, isTaught: boolean): string | undefined {
  if (/^ثبت‌نام /.test(text)) return `${text} ادامه داره`
  if (/^تا (?:ساعت )?[\d۰-۹]+(?: (?:شب|عصر|ظهر|بعدازظهر))?$/.test(text)) return `${text} هستیم`
  if (/^تا [^،]+$/.test(text) && !/[\d۰-۹] تا /.test(text)) return `${text} وقت دارید`
  const [, from] = /^(?:شروع )?از (\S+)$/.exec(text) ?? []
  if (from) return `از ${from} شروع می‌شه`
  if (/^فقط /.test(text)) return is(text)
  if (!opens.test(text)) return undefined
  if (isTaught) return `${text} برگزار می‌شه`
  return / تا |هر روز|همه|ها(?: |$)|روزهای|^از /.test(text) ? `${text} هستیم` : undefined
}

const parts = oneOf('جنس رنگ سایز وزن طول عرض قد قطر ارتفاع ابعاد اندازه ظرفیت توان طرح مدل طعم کارکرد متراژ مساحت')
const materials = oneOf(
  'چرم چوب نخ پنبه کتان پارچه مخمل استیل فولاد نقره طلا سرامیک سفال شیشه آلومینیوم پشم کاموا ابریشم ساتن برزنت',
)
const measures = oneOf(
  'گرم کیلو لیتر میل سانت سانتی‌متر متر وات اینچ گیگ سی‌سی لومن میلی‌آمپر تکه عدد برگ صفحه نفر سال ماه هفته روز ساعت',
)

/** What a thing is or has; each way is right whatever the words in it are. */
const ways: [RegExp, (text: string, match: RegExpExecArray) => string][] = [
  [/^(?:بدون|بی) (?:ارسال|تخفیف|گارانتی|مرجوعی|تعویض)$/u, (text) => `${text.replace(/^\S+ /, '')} نداریم`],
  [/^(?:بدون|بی|در حد) |^طبقه \S+$/u, is],
  [/(?:گارانتی|ضمانت|بیمه|پارکینگ|آسانسور|جایزه|سابقه)/u, (text) => `${text.replace(/^با /, '')} داره`],
  [/^مهلت .*[\d۰-۹]/u, is],
  [/^جمع‌آوری (.+)$/u, (_, [, what]) => `${what} جمع می‌کنیم`],
  [new RegExp(`^${parts}:? (?!از )(.+)$`, 'u'), (text, [, value = '']) => `${text.split(/:? /)[0]}ش ${is(value)}`],
  [/^با (?!م)(\S+(?: \S+)?)$/u, (_, [, what]) => `${what} هم داره`],
  [/^(?:ضد|مناسب|قابل|مخصوص|لب|رو به|با ما|زیر نظر) ?\S/u, is],
  [/^ضد ?‌?\S+$|(?:^| )(?:ما|آزاد)$/u, is],
  [/^(?:مربی|مدرس|استاد):? (.+)$/u, (text, [, who = '']) => `${text.split(/:? /)[0]} ${is(who)}`],
  [/^(?:خانم|آقای|استاد|دکتر) \S+(?: \S+)?$/u, (text) => `با ${text} آشنا می‌شید`],
  [new RegExp(`^${materials}(?: \\S+){0,2}$`, 'u'), (text) => `جنسش ${is(text)}`],
  [/^(?:روز|شب|عید|نوروز|یلدا|ولنتاین|ماه رمضان)(?: (?!کاری)\p{L}+)?$/u, (text) => `برای ${text} آماده‌ایم`],
  [/^\S+ی [\d۰-۹]+ با /u, is],
  [new RegExp(`^${figure} (?:متر|واحد|طبقه) \\p{L}+$`, 'u'), (text) => `${text} داره`],
  [new RegExp(`^${figure} (?:\\S+‌?ای|\\S+[^اوی]ه)$`, 'u'), is],
  [new RegExp(`^${figure} (?!${measures})\\S+$`, 'u'), (text) => `${text} داره`],
]

/** «بوت زمستونی رسیده» */
const arrived = /(?<!\p{L})(?:(?:رسید|اومد|آمد|شد)ه?$|رفته )/u

/** A fact as it is said to a camera; nothing where nobody can be sure how. */
export function spoken({ text, about }: Fact, { kind, subject }: Request): string | undefined {
  if (isSaid(text) || arrived.test(text)) return text
  if (isGathering(text) && about !== 'offer') return `${text} برگزار می‌شه`
  const way = ways.flatMap(([pattern, say]) => {
    const match = pattern.exec(text)
    return match ? [say(text, match)] : []
  })[0]
  if (way && about !== 'price' && about !== 'offer' && about !== 'delivery') return way
  if (about === 'phone') return undefined
  if (about === 'offer') return offerOf(text)
  if (about === 'price' || /(?:هزار|میلیون|میلیارد|تومن|تومان)$/.test(text))
    return priceOf(text, kind === 'goods' || /^فروش /.test(subject))
  if (about === 'delivery') return way ?? (/^(?:ارسال|پیک|فقط|تحویل) /.test(text) ? `${text} داریم` : undefined)
  if (isPlace.test(text) || isShop(text)) {
    const place = text.replace(/^(?:آدرس|نشانی):? /, '')
    if (/\S (?:تو|توی|در) /u.test(place)) return is(place)
    return `${new RegExp(`^(?:تو |توی |${beside})`, 'u').test(place) ? '' : 'تو '}${place} هستیم`
  }
  // «میگو سوخاری ۴۲۰»
  if (isShop(subject) && /^[^\d۰-۹]+ [\d۰-۹]{2,3}$/.test(text)) return `${text} حساب می‌کنیم`
  if (about === 'time') return timeOf(text, kind === 'class' || isLesson.test(subject))
  if (text.split(' ').length === 1 && isAdjective(text)) return is(text)
  return (isShop(subject) || kind === 'offer') && (isGoods(text) || isService(text)) ? `${text} داریم` : undefined
}

/** When and where something takes place: «جمعه ساعت ۸ شب، خیابون ولیعصر». */
export const isWhenOrWhere = ({ text, about }: Fact) =>
  !isSaid(text) && (about === 'time' || about === 'place' || isPlace.test(text)) && !/^(?:تا|مهلت) /.test(text)

/** How one begins to speak of some things. */
const beginnings: [RegExp, string][] = [
  [/^دعوت به (.+)$/u, 'به $1 دعوتید'],
  [/^فروش (?!اقساطی|قسطی|نقدی|ویژه|فوری|عمده|آنلاین|فوق)(.+)$/u, '$1 می‌فروشیم'],
  [/^(?:اجارهٔ?|کرایهٔ?) (.+)$/u, '$1 اجاره می‌دیم'],
  [/^استخدام (.+)$/u, '$1 استخدام می‌کنیم'],
  [/^جمع‌آوری (.+)$/u, '$1 جمع می‌کنیم'],
  [/^باز شدن (.+)$/u, '$1 باز شد'],
  [/^فروش فوری (.+)$/u, '$1 رو فوری می‌فروشیم'],
  [/^((?:مربی|همکار|معلم|مدیر|استاد) (?:جدید|تازه) .+)$/u, 'با $1 آشنا بشید'],
  [/^((?:داستان|ماجرای?|قصه|خاطره) .+[^اویه])$/u, 'این $1ه'],
]
export function begun(subject: string): string | undefined {
  const [begins, said = ''] = beginnings.find(([pattern]) => pattern.test(subject)) ?? []
  return begins && subject.replace(begins, said)
}
const isDoing = /^\S+ (?:کردن|شدن|زدن|گرفتن|دادن)(?!\p{L})/u

export const greeting = 'سلام به همهٔ شما'

/** What one begins with, before a camera; whoever isn't sure only greets. */
export function introduced(request: Request): string {
  const { subject, kind, facts } = request
  if ((isSaid(subject) && !isGoodsAlone(subject)) || arrived.test(subject)) return subject
  const known = begun(subject)
  if (known) return known
  const about = matterOf(subject)
  const priced =
    about === 'offer' || about === 'price' ? spoken({ text: subject, about }, { ...request, subject: '' }) : undefined
  if (priced) return priced
  if (isGathering(subject) && facts.some(isWhenOrWhere)) return `به ${subject} دعوتید`
  if (isShop(subject))
    return `به ${subject}${subject.includes(' ') || /م(?:ون|ان)?$/.test(subject) ? '' : ' ما'} خوش اومدید`
  const isOwn = /(?:[^یاو‌]م|‌م|هام|مون| ما| من)$/.test(subject) && !isGoods(subject.split(' ').at(-1)!)
  const isOffered = ['goods', 'offer', 'class'].includes(kind) || /^(?:مسابقه|تور|اردو) /.test(subject)
  if (isDoing.test(subject) || !(isOffered || isGoodsAlone(subject))) return greeting
  return isOwn ? `${subject} رو ببینید` : `${subject} داریم`
}
