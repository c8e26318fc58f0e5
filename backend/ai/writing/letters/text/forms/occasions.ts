import { isName } from '#backend/ai/hub/text-tools/spoken-words.ts'
import type { Matter } from '#backend/ai/hub/words/orders.ts'
import { type Form, textWithin, withoutText } from './form.ts'
import { fromTheHeart } from './from-the-heart.ts'

export interface Occasion {
  reader?: string
  matter?: Matter
  text: string
  form?: Form
}

const mine = '(?:\\u200c?ا?م|\\u200c?(?:مون|مان)| (?:عزیزم|گلم|جان|جون))'
const family =
  '(?:(?:پسر|دختر)[ \\u200c]?(?:خاله|عمه|عمو|دایی)|پدر[ \\u200c]?(?:بزرگ|زن|شوهر|خانم)|مادر[ \\u200c]?(?:بزرگ|زن|شوهر|خانم)|(?:خواهر|برادر)[ \\u200c]?(?:زن|شوهر)|بابا ?بزرگ|مامان ?بزرگ|خواهرزاده|برادرزاده|پدر و مادر|مامان و بابا|پدر|مادر|مامان|بابا|همسر|شوهر|خانم|زن|نامزد|دختر|پسر|فرزند|بچه|برادر|داداش|خواهر|عمو|عمه|خاله|دایی|نوه|عروس|داماد)'
const known =
  '(?:دوست|رفیق|همکار|همکلاسی|هم‌کلاسی|همسایه|معلم|استاد|مربی|رئیس|رییس|مدیر|شاگرد|دانشجو|شریک|مشتری|راننده|منشی)'
const titled = '(?:جناب |سرکار )?(?:آقای|خانم|دکتر|مهندس|استاد)(?: دکتر| مهندس)? [^\\s،]+'
const person = new RegExp(
  `(?:^|(?<= ))(?:(?:به|برای|واسه) )?((?:(?:${family}|${known}) )?(?:${family}|${known})${mine}(?: (?:صمیمی|قدیمی)\\S*)?(?:،? ${titled})?|(?:خاله|عمه|عمو|دایی) [^\\s،]+|${titled})(?=[ ،]|$)`,
  'u',
)

/** What says nothing of the occasion itself. */
const small =
  /(?<!\p{L})(?:که|به مناسبت|بابت|به خاطر|بخاطر|برای|واسه|به|تازه|امسال|امروز|دیروز|دیشب|فردا|بالاخره|ان‌شاءالله|تبریک|برام|هم|ر[وا])(?!\p{L})/gu

const their = '(?:\\u200c?ا?(?:ش|شون|شان|م|مون|مان))?'
const became = '(?: (?:شد(?:ه|ن|ند)?|کرد(?:ه|ن|ند)?))'
const business = '(?:مغازه|فروشگاه|کافه|رستوران|مطب|شرکت|دفتر|آرایشگاه|آموزشگاه|باشگاه|کارگاه|نمایشگاه|سایت|سالن)'

/** How an occasion is told, and what one congratulates on. */
const occasions: [string, string][] = [
  [`بازنشست(?:ه|گی)?${their}${became}?`, 'بازنشستگی شما'],
  [
    `بازنشست(?:ه|گی)${their}${became}? (?:بعد|پس) از ([\\d۰-۹]+ سال)(?: (?:کار|خدمت|سابقه))?`,
    'بازنشستگی شما پس از $1 کار',
  ],
  [
    `(?:قبولی${their} )?(?:در |تو |توی )?(دانشگاه|کنکور|دکترا|دکتری|ارشد|کارشناسی ارشد|آزمون \\S+)(?: قبول${became})?`,
    'قبولی شما در $1',
  ],
  [`قبولی(?: دانشگاه)? (\\S+)(?: قبول${became})`, 'قبولی شما در رشتهٔ $1'],
  [`تولد${their}`, 'تولد'],
  [
    '(روز (?:مادر|پدر|زن|مرد|معلم|دختر|پسر|پرستار|پزشک|مهندس|کارگر|کارمند|دانشجو)|عید(?: \\S+)?|نوروز|سال نو|(?:شب )?یلدا)',
    '$1',
  ],
  ['(?:وقتی )?(?:تولد )?([\\d۰-۹]+) سال(?:گی|ش|گیش)(?:ه| (?:شد|شده|می‌شه|می‌شود))?', 'تولد $1 سالگی شما'],
  ['(?:تولد )?(\\S+) ساله (?:شده?|می‌شه|می‌شود)', 'تولد $1 سالگی شما'],
  [`(?:روز )?(ازدواج|عروسی|نامزدی|عقد)${their}${became}?`, '$1 شما'],
  ['(?:از )?(حج|مکه|کربلا|مشهد|سربازی|سفر)(?: (?:برگشت|اوم?د|آمد)\\S*)', 'بازگشت شما از $1'],
  [`(?:نامزد)${became}`, 'نامزدی شما'],
  [`(?:عروس|داماد)${became}`, 'ازدواج شما'],
  ['سالگرد ازدواج(?:ش|شون|شان)?', 'سالگرد ازدواج شما'],
  ['(?:(?:اولین روز|شروع|آغاز) )?(?:مدرسه(?:‌?اش|ش)?(?:ه|‌ست)?|(?:کلاس اولی|مدرسه‌ای) (?:شده|می‌شه))', 'آغاز مدرسهٔ شما'],
  ['((?:مدیر|معاون|رئیس|رییس|سرپرست|استاد|دکتر|مهندس|وکیل|قاضی|سرهنگ)(?: \\S+)?) شد(?:ه|ن)?', 'که $1 شده‌اید'],
  [`(?:بچه‌دار|پدر|مادر|بابا|مامان)${became}`, 'تولد فرزند شما'],
  [`(?:بچه|نوزاد|دختر|پسر)${their} (?:به )?دنیا (?:اومد|آمد)\\S*`, 'تولد فرزند شما'],
  [`(?:تولد|(?:به )?دنیا (?:اومدن|آمدن)) (?:بچه|نوزاد|فرزند|دختر|پسر)${their}`, 'تولد فرزند شما'],
  [`نوه${their}(?: (?:به )?دنیا (?:اومد|آمد)\\S*|‌?دار${became})`, 'تولد نوهٔ شما'],
  [`(?:خرید )?(خ[او]نه|ماشین)(?: (?:جدید|نو))?${their}(?: خرید(?:ه|ن|ند)?)?`, 'خرید $1'],
  [`(?:افتتاح )?(${business})${their}(?: (?:باز|افتتاح)${became}| راه انداخت\\S*)?`, 'افتتاح $1 شما'],
  [`فارغ‌?\\s?التحصیل(?:ی)?${their}${became}?`, 'فارغ‌التحصیلی شما'],
]

const within = new RegExp(`(?<=\\S)${textWithin}(?= (?:برای|به مناسبت|بابت|که) )`, 'u')

/** «یه متن قشنگ برای داییم که بازنشست شده»; nothing where a word of it has no place. */
export function occasionIn(request: string): Occasion | undefined {
  // «برای همسرم یه متن عاشقانه برای …»
  const text = withoutText(request).replace(within, '')
  const isText = text !== request.replace(/[.!\s]+$/u, '')
  const hopes = /(?:بگو|بنویس) .*خوب (?:بشه|شه|بشن|بشود)$/u.test(request)
  const isWished = isText || hopes || /^(?:تبریک|آرزوی سلامتی|خوش[ ‌]?آمد(?:[ ‌]?گویی)?) /.test(request)
  const [found = '', typed = ''] = person.exec(text) ?? []
  if (!isWished || !found) return undefined
  const before = text.slice(0, text.indexOf(found))
  let after = text.slice(before.length + found.length)
  // «همکارم، مریم»
  const [, name = ''] = /^،? ([^\s،]+)(?= |$)/.exec(after) ?? []
  const isNamed = name !== '' && isName(name) && !/آقای|خانم|دکتر|مهندس/.test(typed)
  if (isNamed) after = after.slice(after.indexOf(name) + name.length)
  const reader = isNamed ? `${typed} ${name}` : typed
  const told = `${before} ${after}`.replace(/،/g, ' ').replace(/\s+/g, ' ').trim()
  const rest = told.replace(small, ' ').replace(/\s+/g, ' ').trim()
  const form = fromTheHeart({ reader, told, rest, request })
  if (form) return { reader: form.isToNobody ? undefined : reader, text: '', form }
  // «برای پدرم که بازنشسته شده یه پیام تشکر» isn't congratulated.
  if (/تشکر|قدردانی/.test(request)) return undefined
  for (const [pattern, noun] of occasions) {
    const whole = new RegExp(`^${pattern}$`, 'u')
    if (whole.test(rest)) return { reader, matter: 'congratulation', text: rest.replace(whole, noun) }
  }
  return undefined
}
