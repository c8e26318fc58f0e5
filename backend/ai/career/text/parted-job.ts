import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isBusiness, isCraftsman } from './crafts.ts'
import { placeInEnglish } from './places-in-english.ts'
import { beginsWithRole, namesRole } from './position-names.ts'
import { fieldOfEngineers } from './read-name.ts'
import { isHome } from './read-parts.ts'
import { isWorkplace } from './roles-and-places.ts'

/** Employers whose names begin with what they do or have. */
export const otherPlaces =
  /^(?:ارکستر|انجمن|استخر|برج|بازرگانی|صنایع|صندوق|سیمان|لبنیات|هواپیمایی|حمل و نقل|لابراتوار|شبکه|رادیو|کانون|ارتش|اورژانس|کشتارگاه|نساجی|پیش‌دبستانی|جهاد|سرمایه‌گذاری|آموزش|ترخیص|توزیع برق|آب و فاضلاب|هیئت|هیات|بیمه|تجهیزات پزشکی|مسافربری|پروژه|سد|متروی?|بندر|پخش|روستای|فست[ ‌]?فود|پیتزا|بازار|تیم|گروه|مسجد|هلال[ ‌]احمر|پلیس|خانه|سرای|بنیاد|واحد|بخش|مزرعه|ویلای?|چاپ|تعویض روغنی|دبستان‌های|مدارس|زندان|پارک|قرارگاه|کمیته|املاک|تاکسی تلفنی|شهر کتاب|باربری)(?: |$)/

/** Says by its first word that it employs somebody. */
export const isCalledEmployer = (name: string): boolean => {
  const [first = '', second = ''] = name.split(' ')
  return (
    isWorkplace(name) ||
    isBusiness(first) ||
    // «کابینت سازی مهر»
    (/^(?:کار|زن|دوز|پز|کش|ساز|باف|شوی|فروش|بر|بند)ی$/.test(second) && isBusiness(`${first}‌${second}`)) ||
    otherPlaces.test(name) ||
    placeInEnglish(name) !== undefined
  )
}

/** Rooms that people are called by: «منشی مطب», «مدیر انبار», «کارشناس مرکز تماس». */
const room =
  /^(?:مرکز تماس|دفتر|مطب|انبار|بانک|داروخانه|آزمایشگاه|آژانس|مهد|مهدکودک|دانشگاه|مرغداری|آشپزخانه|کتابخانه|سالن|هتل|کارگاه)(?= |$)/

/** «دفتر دکتر صابری», «مهندس کلانتری»: part of somebody's name. */
const isTitled = (word: string, next = ''): boolean =>
  /^(?:دکتر|حاج|سید|شهید|امام|حضرت|مهندسین)$/.test(word) ||
  (word === 'استاد' && next !== 'دانشگاه') ||
  (word === 'مهندس' && !fieldOfEngineers.test(next))

/** «سنگ کار», «پیتزا زن» */
const crafts = /^(?:کار|زن|دار|کوب|بر|بند|آرا|دوز|پز|کش|ساز|باف|شور|پیچ)$/

/** Posts that are called by their work: «پذیرش هتل هما». */
const post = /^(?:پذیرش|رزرواسیون|حراست|نگهبانی|صندوق(?! قرض)|خدمات|نظافت|تدریس|کار دانشجویی|کارآموزی)(?= |$)/

/** Where behind an employer's name a title surely begins. */
function beginsTitle(words: readonly string[], at: number): boolean {
  const [word = '', next = ''] = words.slice(at)
  return (
    !isTitled(word, next) &&
    !(word === 'مدرس' && words[at - 1] === 'تربیت') &&
    !isTitled(words[at - 1] ?? '', word) &&
    !isHome(word) &&
    // «بازار وکیل شیراز»
    !isHome(words.at(-1)!) &&
    (beginsWithRole(words.slice(at).join(' ')) ||
      (isCraftsman(word) && (isNoun(word) || !isAdjective(word) || /(?:ساز|بردار|کار|نویس|دوز|پز)$/.test(word))) ||
      (crafts.test(next) && !crafts.test(word)))
  )
}

/**
 * What somebody was, and for whom, of words that stand together. What follows the word for an employer belongs to its name,
 * even if it is called like a trade: «رستوران شاطر عباس», «شرکت مشاور پایش سبز».
 */
export function partedJob(text: string): { role?: string; company?: string } {
  const words = text.split(' ')
  const join = (from: number, to?: number) => words.slice(from, to).join(' ')
  if ((isWorkplace(text) && words[1] !== 'دار') || !(namesRole(text) || post.test(text) || beginsTitle(words, 0))) {
    const kind = /^(?:(?:شرکت )?مهندسین مشاور|مهد کودک|فست فود) /.exec(text)?.[0].split(' ').length ?? 2
    const begin = isWorkplace(text) || otherPlaces.test(text) ? kind : 1
    // «خشکشویی سپیدار», but «تراکتورسازی راننده جرثقیل»
    const isSure = (at: number) => at > 1 || beginsWithRole(join(at))
    const at = words.findIndex((_, at) => at >= begin && isSure(at) && beginsTitle(words, at))
    return at < 0 ? { company: text } : { role: join(at), company: join(0, at) }
  }
  const next = (from: number) =>
    words.findIndex((word, at) => at >= from && word !== 'یک' && words[at + 1] !== 'دار' && isWorkplace(join(at)))
  let at = next(1)
  const [rooms] = at > 0 ? (room.exec(join(at)) ?? []) : []
  const behind = at + (rooms?.split(' ').length ?? 0)
  // «رئیس کارگاه سد کارون», «کارشناس مرکز تماس بیمه سامان»
  if (rooms === 'مرکز تماس' || (rooms && /^(?:سد|پروژه|متروی?|برج|فست|فست‌فود)$/.test(words[behind] ?? ''))) at = behind
  // «کارمند آزمایشگاه دامپزشکی اداره کل»
  else if (rooms) at = Math.max(at, next(at + 1))
  // «انباردار پخش سینا», but «بازاریاب بیمه عمر»
  if (at < 0 && !takesField.test(words[0]!))
    at = words.findIndex((word, at) => at > 0 && (goods.test(word) || isCalledEmployer(join(at))))
  if (at > 0 && goods.test(words[at]!) && !isWorkplace(join(at)) && rooms !== 'مرکز تماس') return { role: text }
  // «مدیر انبار», «کارشناس مرغداری و دامپرور»
  return at > 0 && at < words.length - 1 && words[at + 1] !== 'و'
    ? { role: join(0, at).replace(/ (?:در|یک)$/, ''), company: join(at) }
    : { role: text }
}

/** «کارشناس بیمه ایران»: of what, or for whom? */
export const takesField =
  /^(?:مهندس|کارشناس|مدیر|مسئول|مشاور|کارمند|مربی|تکنسین|راننده|کارگر|استاد|سرپرست|متصدی|معاون|رئیس|نماینده|مدرس|معلم|دبیر|هنرآموز|پیمانکار|استادکار|اپراتور|شاگرد|هنرجوی|نصاب|عضو|طراح)$/
/** «بازاریاب بیمه عمر» */
const goods = /^(?:بیمه|صنایع|شبکه|بازرگانی|آموزش|چاپ|خانه|بازار|بخش|واحد|تیم|گروه|پیتزا|سیمان|لبنیات|پروژه|برج)$/

export const isRoom = (name: string): boolean => room.exec(name)?.[0] === name
