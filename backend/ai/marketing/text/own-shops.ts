import { isEntry } from '#backend/ai/hub/words/dictionary.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isGoods, isService } from './things.ts'

// Whoever asks for a text for «گل‌فروشیم» doesn't want readers to see it so.

const selling =
  'فروشگاه|مغازه|کافه|کافی ?‌?شاپ|رستوران|سوپر ?‌?(?:مارکت|گوشت|میوه|پروتئین)|بوتیک|داروخ[او]نه|پت ?‌?شاپ|گالری|نانوایی|نونوایی|قنادی|گلخ[او]نه|قصابی|مزون|\\S+ ?‌?(?:فروشی|پزی)'
const serving =
  'سالن|آرایشگاه|کارگاه|شرکت|مطب|کلینیک|باشگاه|آموزشگاه|آتلیه|خیاطی|کارواش|نجاری|کفاشی|تراشکاری|دفتر|مهد ?‌?کودک|تعمیرگاه|کانال|(?!لباس|ظرف)\\S+ ?‌?(?:شویی|سازی|سرا|دوزی)'
const trade = `(?:(?:${selling}|${serving})(?:‌?(?:م|ام|مون|مان))?(?= |$))`
const isTrade = new RegExp(`^${trade}`, 'u')
const isSelling = new RegExp(`^(?:${selling})`, 'u')
const mine = /(?:‌ام|‌?م| من| خودم)$/u
const people = /(?:پدر|مادر|مامان|بابا|همسر|شوهر|خواهر|برادر|داداش|پسر|دختر|دوست|عمو|دایی|خاله|عمه|بزرگ)‌?م$/u

/** «کتاب‌فروشیم», «رستورانمون», but not «خیاطی مریم» and «رستوران پدرم» */
const isMine = (name: string): boolean =>
  !isVerb(name.split(' ').at(-1)!) &&
  (mine.test(name) || /(?:مون|مان| ما)$/u.test(name)) &&
  (/ (?:ما|من|خودم)$|(?:فروشی|پزی|شویی|سازی|دوزی)‌?م$/u.test(name) || !isEntry(name.split(' ').at(-1)!)) &&
  !people.test(name)
const oursOf = (name: string): string =>
  mine.test(name) ? `${name.replace(mine, '').replace(/ (?=(?:فروشی|پزی|سازی|شویی)$)/u, '‌')} ما` : name

/** «مغازه ماهی‌فروشیم قزل‌آلای زنده …»; in «کافه‌مون تو بارون» it is one. */
export function ownShopIn(topic: string): string {
  const words = topic.split(' ')
  const end = isTrade.test(topic)
    ? words.findIndex((_, index) => index < 5 && isMine(words.slice(0, index + 1).join(' ')))
    : -1
  // «مغازه‌مون ده ساله شد» is said of the shop.
  const isItself = /(?:ساله|جابه‌?جا|منتقل|تعطیل|بسته|باز|افتتاح) ?(?:شد|ه|است|می‌ش)/u.test(
    words.slice(end + 1).join(' '),
  )
  return end < 0 ||
    isItself ||
    words.length < end + 3 ||
    /^(?:تو|توی|در|با|از|سر|کنار|که|بعد|قبل|موقع|و)$/.test(words[end + 1]!)
    ? topic
    : words.slice(0, end + 1).join(' ')
}

/** «کافه‌مون که تازه باز شده»: of a shop or somebody it is said as a sentence. */
const ofSomebody = new RegExp(
  `^(?:تولد |عکس )?(${trade}[^،]{0,30}?|\\S+م(?: \\S+)?|\\S+ جدیدم?[او]ن(?: \\S+){0,3}) که (?=\\S+ \\S)`,
  'u',
)

/** What an order says of its subject, as readers are told it; `next` is what follows. */
export function subjectFor(topic: string, next: string): string {
  const name = topic
    .replace(ofSomebody, '$1 ')
    .replace(/^(?=(?:کسایی|کسانی|اونایی|آدمایی) که )/u, 'برای ')
    // «آگهی کار»
    .replace(/^کار$/, 'استخدام')
  const isOwn = isTrade.test(name) && isMine(name)
  // «کلاس زبان کودکانم»
  const isOffered =
    / /.test(name) &&
    isMine(name) &&
    (/^(?:کلاس|دوره|آموزش|تدریس|مربیگری) /.test(name) || isGoods(name) || isService(name))
  const said = isOwn ? oursOf(name) : isOffered ? name.replace(mine, '') : name
  const [first = ''] = next.split(/[،\n]/)
  // «برای گل‌فروشیم، رز هلندی»: what is sold tells enough; in «خشک‌شویی‌مون، کت و شلوار» it doesn't.
  const isTold =
    isSaid(first) ||
    // «برای موبایل‌فروشیم، سه تا اشتباه که …»
    /^\S+ (?:تا )?(?:نکته|اشتباه|راه|ترفند|دلیل) /u.test(first) ||
    (isGoods(first) && isSelling.test(name)) ||
    (first !== '' && first.startsWith(name.split(' ')[0]!.replace(mine, '')))
  const isBare =
    isTrade.test(name) &&
    name
      .replace(/ (?=فروشی|پزی)/, '‌')
      .replace(/ (?:ما|من|خودم)$/, '')
      .split(' ').length < 2
  return next && isTold && isBare ? '' : said
}

/** «من یه مغازهٔ کفش دارم تو بازار رضا» */
export const having = new RegExp(
  `^(?:(?:من|ما) )?(?:(?:یه|یک) )?(${trade}(?: (?!و )[\\p{L}‌]+){0,4}?) (?:دارم|داریم)(?= (?:تو|توی|در|سر|کنار|نزدیک) |[،,.\n]|$)`,
  'u',
)
