import { isAdjective } from '#backend/ai/hub/words/dictionary.ts'
import { readWords, type Words } from '#backend/ai/hub/words/read-words.ts'
import { isSad } from '#backend/ai/hub/words/sad-news.ts'
import { wordList } from '#backend/ai/hub/words/word-table.ts'
import { isTrouble } from './closings.ts'
import { isPriced } from './facts.ts'
import { isOfOwnLife, isPersonal, isTrading } from './occasions.ts'
import { toldIn, withHalfSpaces, wordCount } from './request-pieces.ts'
import { isGoods } from './things.ts'
import { days, type Moment, momentsIn, wishOf } from './wishes.ts'

// Whoever wants a few words for a photo or a day has nothing to tell: these are true for everybody. They say nothing of
// whom or what a photo shows.

const photos = momentsIn('./photos.txt')

const isPerson =
  /^(?:مادر|مامان|پدر|بابا|آقاجون|همسر|شوهر|خواهر|آبجی|برادر|داداش|دختر|پسر|نوه|دوست|رفیق|رفقا|عمو|دایی|خاله|عمه)/
const besidePerson = /^(?:عکس|عکسم|سلفی|من|خودم|با|و|از|برای|برا|واسه|کنار|پیش|خنده|لبخند|بازی|بغل|آغوش|متن|کپشن)$/

/** Whom or what it shows: «باغ گیلاس پدرم» doesn't show him. Of a film's topic, only the head is surely seen. */
const isShown = (words: Words, one: Moment, isOnlyHead = false): boolean =>
  one.words.some((name) =>
    words
      .find(name)
      .some(({ before = '' }) => !before || !(isOnlyHead || isPerson.test(name)) || besidePerson.test(before)),
  )

/** «روز پرستار رو به همهٔ پرستارها تبریک می‌گم»: what is said to those whose day it is. */
export function wishesOn(text: string): readonly string[] {
  const words = readWords(text)
  return days.find((one) => words.has(...one.words))?.lines.slice(1) ?? []
}

/** «عکس‌العمل بابام» and «عکس گرفتن از نوزاد» are none. */
const ofPhoto = /^عکس(?!‌?العمل| گرفتن| انداختن)/

/** What only names the work: nobody wants to read that. */
const aroundIt =
  /^(?:یه |یک )?(?:(?:عکس|تصویر|فیلم|ویدیو)(?:ی|مون|ای|‌ها|‌های)? (?:(?:گروهی|یادگاری|دسته[ ‌]?جمعی) (?:از )?|(?:از|با(?= خودم)) )?)/u
/** How it should sound, and where it will stand: nothing that a photo shows. */
const manner = wordList(`
انگیزشی طنز خنده‌دار انگیزه موفقیت تلاش عاشقانه عشق دلتنگی غمگین احساسی تنهایی سکوت آرامش سلفی عکس خودم پروفایل پرتره خاطره قدیمی پیجم پیج استوری پست برای
`)
const isMood = new Set(manner)
const aroundDays = wordList(
  'مناسبت متن پیام تبریک تسلیت مبارک عید جهانی ملی برای به همه مشتری‌ها مشتری‌هام همراهان دوستان',
)

interface Said {
  /** What the photo shows or which day it is; nothing where only a mood was asked for. */
  subject: string
  /** What its user tells beside it. */
  told: readonly string[]
  /** Ours, to choose from. */
  lines: readonly string[]
  isDay: boolean
}

/** «تبریک یلدا برای پیج آجیل‌فروشی» */
const forWhom =
  / (?:برای|به) (?:پیج|کانال|سایت|\S+فروشی|کافه|رستوران|مغازه|مشتری|همراه|کاربر|فالوور|دنبال‌کننده|دوستا|همکار|کارمند|خانواد|\S{3,}م$).*$/u

/** «از طرف نگار», «فروشگاه ابزار» */
const byWhom =
  /^(?:از طرف )?((?:(?<=از طرف )|(?:فروشگاه|مغازه|کافه|رستوران|سالن|آرایشگاه|شرکت|آموزشگاه|کلینیک|گالری|باشگاه|داروخانه) ).+)$/u

/** A photo of something else. */
const anyPhoto: Moment = { words: [], lines: ['این لحظه باید می‌ماند.', 'بعضی لحظه‌ها را باید نگه داشت.'] }

/** A few words for a photo or a day of which its user tells next to nothing. */
export function saidOf(request: string): Said | undefined {
  const wish = wishOf(request)
  if (wish) {
    const subject = [wish.to, wish.wish].filter(Boolean).join('، ')
    return { subject, told: wish.by ? [wish.by] : [], lines: wish.lines, isDay: true }
  }
  const { text, isOrdered } = toldIn(request)
  const place = forWhom.exec(text)?.[0] ?? ''
  // «برای کافه‌مون که تا ۲ شب بازه» says more than whose it is.
  if (/[\d۰-۹]/.test(place) || readWords(place).hasVerb()) return undefined
  const [first = '', ...told] = text.replace(place, '').split(/\n+|[،,]\s*| (?=از طرف )/)
  const words = readWords(first)
  const day = days.find((one) => words.has(...one.words))
  const isPhoto = ofPhoto.test(first)
  if (day && !(isPhoto && isOrdered)) {
    const from = told.map((piece) => byWhom.exec(piece)?.[0] ?? '')
    const isOnlyDay = words.isAllOf([...day.words, ...aroundDays]) && from.every(Boolean)
    const [wished = '', ...lines] = day.lines
    // «برای معلم دخترم خانم کریمی»
    const [name] = /(?<!\p{L})(?:خانم|آقای|دکتر|استاد) \p{L}+(?: \p{L}+)?$/u.exec(place) ?? []
    const subject = name ? `${name}، ${wished}` : wished
    return isOnlyDay ? { subject, told: from, lines, isDay: true } : undefined
  }
  const asked = readWords(withHalfSpaces(request))
  // «اولین برف امسال», «قهوه و صدای بارون»; of those who are missed nothing is said.
  const isOwn =
    isPersonal(words) ||
    /^(?:سفر|غروب|طلوع|پیاده‌روی)(?!\p{L})|^(?:صبح[او]نه|ناهار|شام) با /u.test(first) ||
    (isOfOwnLife(first) && !/ رو |بدون|جای|یادگار|(?<!\p{L})یاد|آخرین|هنوز|قدیم/u.test(first))
  // «مسابقهٔ بچه‌ها، مهدکودک ستاره» shows no stars.
  // «مامانم گفت زیر عکس گل‌هاش یه چیزی بنویسم» shows flowers; only a mood may stand in the order.
  const isWished = (one: Moment) => told.length === 0 && one.words.some((word) => isMood.has(word) && asked.has(word))
  const photo = photos.find((one) => isShown(words, one) || isWished(one)) ?? (isPhoto ? anyPhoto : undefined)
  // «روز ارتش»: a day that isn't known is none of these.
  const isOther =
    /^(?:روز|هفته[ٔ‌ی]*|عید) (?!اول)|^ممنون /u.test(first) ||
    ((words.hasVerb() || (!isOrdered && / \S+[دت]ن(?: |$)/.test(first))) && !isPhoto)
  const isNamed = (isOrdered || isPhoto || isOwn) && !isOther && wordCount(first) < 12 && told.length < 3
  // A page's birthday is none of a person.
  if (/(?<!\p{L})(?:پیج|کانال|مغازه|فروشگاه|کافه|شرکت|رستوران|آموزشگاه)/u.test(first) && !isPhoto) return undefined
  const isOffer = isPhoto
    ? /مشتری|محصول|سفارش|فروش|قیمت|منو|تخفیف|خدمات/.test(first)
    : isTrading(words) || (isGoods(first) && !isOwn)
  const isSold = isOffer || isPriced(text) || /[\d۰-۹]/.test(isPhoto ? first : text)
  const isOfTrouble = isTrouble.test(text) && !words.isAllOf(manner)
  // Whoever tells something beside it wants no mood of ours: «چادر هلال احمر، پتو لازمه».
  if (told.length > 1 && told.some((piece) => readWords(piece).hasVerb())) return undefined
  if (!photo || !isNamed || isSold || isOfTrouble || isSad(asked)) return undefined
  const shown = first.replace(aroundIt, '').replace(/ (?:گرفت|انداخت|گذاشت)ی?م$/, '')
  // «عکس دو نفره با شوهرم، پنجمین سالگرد ازدواجمون»: who is on it one sees.
  if (isPhoto && /^(?:(?:دو|سه|چند|چهار) ?‌?نفر|دسته|با )/u.test(shown))
    return { subject: told[0] ?? '', told: told.slice(1), lines: photo.lines, isDay: false }
  // «عکس دسته‌جمعی همکارا، آخرین روز کاری سال»
  if (isPhoto && wordCount(shown) === 1 && told.length > 0)
    return { subject: told[0]!, told: told.slice(1), lines: photo.lines, isDay: false }
  // «گربه‌م» says nothing that the photo doesn't.
  const isSaying =
    (wordCount(shown) > 2 || told.length > 0 || /شنبه|جمعه|روز/.test(shown)) &&
    !/^(?:\S+ی )?خود/.test(shown) &&
    !words.isAllOf(manner) &&
    !isAdjective(shown.split(' ')[0]!.replace(/م$/, '')) &&
    !/^\S+(?:آلود|[^او]ی) /.test(shown)
  return { subject: isSaying || !(isOrdered || isPhoto) ? shown : '', told, lines: photo.lines, isDay: false }
}
