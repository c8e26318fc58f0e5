import { isAdjective, isNoun } from '../words/dictionary.ts'
import { isPastStem, isVerb } from '../words/verbs.ts'
import { type Wording, word } from './reworded.ts'
import { isName } from './spoken-words.ts'
import { months } from './times-and-amounts.ts'

const person = '(?:م|ی|یم|ید|ند)'
/** What stands behind the verb only where people speak ends here. */
const end = '(?=\\s*(?:[.،؛:!؟\\n)]|$)| (?:و|ولی|اما|(?<!ی )که|چون|تا|یا|اگر|گفت|گفتند|دیدم|دیدیم)(?!\\p{L}))'
const few = '(?: (?!(?:و|یا|ولی|اما|که|چون|تا|اگر|را)(?!\\p{L}))[\\p{L}\\p{N}‌ٔ]+)'
/** What tells more of a place, and begins nothing new. */
const further = few.replace('و|', 'و|یک|هر|من|ما|شما|او|لطفاً|هنوز|دیگر|فقط|باید|همه|کسی|')

/** «رفتم», «نمی‌آیند», «ببریدش» */
const goes = `(?:ن?(?:رفت|آمد|رسید|برگشت|برد|آورد|فرستاد)|نیامد|نیاورد|(?:برن?|ن)?می‌(?:رو|رفت|آی|آمد|رس|گرد|بر|برد|آور|فرست)|ب(?:رو|یای|رس|رگرد|بر|یاور|فرست)|ن(?:رو|یای|بر|یاور|فرست))(?:${person}|د|ه|ه (?:بود|باش)${person}?)?[تش]?`
const puts = `(?:ن?(?:می‌)?(?:گذاشت|انداخت|ریخت|افتاد)|(?:ن?می‌|[بن])(?:گذار|انداز|ینداز|ریز|افت|یفت))(?:${person}|د|ه)?`
/** Where people go without a «به» when they speak. */
export const places =
  'موزه|شعبه|کوه|صحرا|زیارت|حرم|شهرداری|کلانتری|پاسگاه|گمرک|مهد|مهدکودک|باغ|مشاوره|معاینه|تمرین|مراسم|دادگاه|طبقه|خانه|مدرسه|نمایشگاه|بیمارستان|درمانگاه|داروخانه|دفتر|باشگاه|پارک|کلاس|اردو|پناهگاه|شرکت|اداره|بانک|بنگاه|محضر|مغازه|فروشگاه|بازار|شهرستان|شهر|خیابان|میدان|سفر|مسافرت|مرخصی|مهمانی|عروسی|مطب|سالن|انبار|کارگاه|کارخانه|رستوران|هتل|فرودگاه|ایستگاه|ترمینال|روستا|دانشگاه|استخر|سینما|مسجد|جلسه|خارج|محل|ناهار|تهران|مشهد|اصفهان|شیراز|تبریز|شمال|بندر|کیش|قشم|قم|کرج|رشت|یزد|ترکیه|استانبول|دبی|تعمیرگاه|آزمایشگاه|خوابگاه|اورژانس|کارواش|سربازی|کافه|کربلا|نجف|مکه|مأموریت|ماموریت|آرایشگاه'
const owner = '(?:م|ت|ش|مان|تان|شان)'

/** «زنگ زدم» is "I called", «زنگ زده» mostly rusty. */
const called = new Map([
  ['زد', 'گرفت'],
  ['نزد', 'نگرفت'],
  ['بزن', 'بگیر'],
  ['نزن', 'نگیر'],
  ['می‌زن', 'می‌گیر'],
  ['نمی‌زن', 'نمی‌گیر'],
])
const offices =
  'پلیس|آتش‌نشانی|اورژانس|شهرداری|بانک|پشتیبانی|فروشگاه|دفتر|شرکت|مغازه|مدرسه|بیمارستان|درمانگاه|مطب|اداره|انبار'
const call = `زنگ (${[...called.keys()].join('|')})(${person}|(?<=زد)(?= به ))`

/** «نمی‌آید», «رفته» */
const comes = (who: string) => `(?:ن?(?:می‌)?(?:رفت|آمد)|نیامد|ن?می‌(?:رو|آی)|[بن](?:رو|یای))${who}(?![\\p{L}‌]| و آمد)`
const anybodyComes = comes(`(?:${person}|د|ه)?`)

export const hasVerb = (text: string) =>
  text.split(' ').some((part) => isVerb(part) || isPastStem(part) || /^(?:است|را)$/.test(part))

const preposition = /^(?:به|از|در|با|برای|روی|داخل|بدون|جز|کنار|پشت|زیر|بابت|پیش|نزد|بالای)$/
const place = new RegExp(
  `${preposition.source.slice(0, -1)} |^تا (?:[\\d۰-۹]|فردا|آخر|ساعت|عید|ظهر|شب|عصر|\\p{L}*‌?شنبه|جمعه)`,
  'u',
)
/** «می‌گوید از فردا تعطیل است», «می‌توانید با ماشین بیایید»: they ask for more than a place. */
const opening =
  /^(?:است|اند|باید|نباید|(?:هست|نیست|ن?بود|ن?باش|ن?می‌شو|(?:ن?می‌|[بن])?(?:گفت|گوی|پرس|دان|دید|بین|فهم|توان))\p{L}*)$/u
/** «سه تا», «خیلی», «از کجا»: they belong to what follows. */
const leading = /^(?:[\d۰-۹]+|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|تا|چند|این|آن|هیچ|هر|خیلی|بسیار|کمی|چه|کجا)$/
/** What these do stands right before them: «واریز کردم», «نگه دارید». */
const light =
  /^\S+ (?:ن?می‌|[بن])?(?:کرد|کن|داد|ده|زد|زن|شد|شو)(?:م|ی|د|یم|ید|ند|ه)?$|^(?:نگه|لازم|یاد|دوست|پس|ضرر|فرق|درد|نیاز|احتیاج|اجازه|تصمیم|تماس|راه) /
const moves = /^(?:ن?(?:می‌)?(?:رفت|آمد)|(?:ن?می‌|[بن])(?:رو|آی|یای))(?:م|ی|د|یم|ید|ند|ه)?$/
const isThing = (word = '') =>
  [word, word.replace(/[متش]$/, '')].some(isNoun) &&
  !preposition.test(word) &&
  !leading.test(word) &&
  !/^(?:بالا|پایین|امروز|دیروز|امشب|دیشب)$/.test(word)
/** «بپیوندید», «نشسته», «ممنونم»: behind a preposition they say something of their own. */
const saysMore = (word: string) =>
  !/^برای/.test(word) &&
  (isVerb(word) ||
    isPastStem(word.replace(/ه$/, '')) ||
    /^[بن]\p{L}{2,}(?:ید|یم|ند)$|^اینکه$|است$|.هاست$/u.test(word) ||
    (/..م$/.test(word) && isAdjective(word.slice(0, -1)) && !isNoun(word)))

const hour = 'صبح|ظهر|عصر|شب|غروب'
const count = '[\\d۰-۹]+|یک|دو|سه|چهار|پنج|شش|هفت|هشت|نه|ده|چند'
/** «دیروز», «هفته پیش», «جمعه ساعت ۵ عصر», «هر روز», «تا آخر هفته» */
const time = new RegExp(
  `^(?:هنوز|اصلاً|حتماً|فعلاً|واقعاً|دوباره|زودتر|(?:تا |از )?(?:(?:ام|دی|پری)روز|(?:پس‌?)?فردا|(?:ام|دی)شب|(?:ام|پار)سال|اکنون|الان|\\p{L}*‌?شنبه|جمعه)(?: (?:${hour}))?(?: ساعت [\\d۰-۹:]+(?: (?:${hour}))?)?|(?:تا |از )?ساعت [\\d۰-۹:]+(?: و نیم)?(?: (?:${hour}))?|(?:هر|این) (?:روز|شب|هفته|ماه|سال)|(?:${count}) (?:روز|هفته|ماه|سال|ساعت) (?:پیش|بعد|قبل|دیگر)|(?:هفته|ماه|سال) (?:پیش|بعد|قبل|دیگر|آینده|گذشته)|تا (?:(?:آخر|اول) (?:هفته|ماه|سال)|${hour}))$`,
  'u',
)
/** «برایم کوچک است», but «مشکی است با قاب آبی» */
const belongsToQuality = /^(?:برای\S*|به|در)$/
const adverbs =
  /^(?:دیگر|بعدش|قبلش|بعداً?|بعد|هم|حتماً|زود|دیر|زودتر|دوباره|خودم|خودمان|امروز|فردا|دیروز|امشب|همه|فقط|فعلاً)$/

/** What stands before a time at the beginning of a clause. */
const beginning = /^(?:من|ما|شما|او|لطفاً|پس|هم|باید|نباید|امروز|فردا|دیروز|امشب|\p{L}*‌?شنبه|جمعه)$/u

/** «پول را زدم به کارتتان» is written «پول را به کارتتان زدم». */
function withVerbLast(clause: string): string {
  const words = clause.split(' ')
  const at = words.findLastIndex((word) => isVerb(word.replace('آ', 'ا')))
  const [verb = '', ...where] = words.slice(at)
  const before = words[at - 1] ?? ''
  const isQuality = verb === 'است' && isAdjective(before) && belongsToQuality.test(where[0] ?? '')
  const isTime = time.test(where.join(' '))
  // «باز هستیم هر روز»
  const isOpen = isTime && /^(?:هست|نیست)/.test(verb)
  if (
    at < 0 ||
    (opening.test(verb) && !isQuality && !isOpen) ||
    /^(?:نشان|خوش)$/.test(before) ||
    verb === 'ببخشید' ||
    where.length > 5
  )
    return clause
  if (where.length < 2 && !isTime && !/^برای./.test(where[0] ?? '')) return clause
  if (
    !(isTime || isQuality || /^برای./.test(where[0]!) || place.test(where.join(' '))) ||
    where.includes('را') ||
    where.some(saysMore)
  )
    return clause
  // «کیفم را در اتوبوس جا گذاشتم دیروز»: behind «را», or where the clause begins, a time is right whatever the verb is made of.
  const object = words.lastIndexOf('را', at)
  const start = object < 0 ? words.findIndex((word) => !beginning.test(word)) : object + 1
  if (isTime && start <= at) return [...words.slice(0, start), ...where, ...words.slice(start, at + 1)].join(' ')
  let to = isQuality ? at - 1 : at
  const isBound = (light.test(`${before} ${verb}`) && !adverbs.test(before)) || words[at - 2] === 'را'
  if (isBound && before !== 'را' && !isVerb(before) && !preposition.test(words[at - 2] ?? '')) {
    // «رانندگی جرثقیل می‌کنم»
    const isLong = isThing(before) && isThing(words[at - 2])
    if (isLong && !/(?<!ش)ده|داد/.test(verb)) return clause
    if (!isLong) to -= 1
  }
  while (to > 0 && (leading.test(words[to - 1]!) || (words[to - 1] === 'ساعت' && /^[\d۰-۹]/.test(words[to]!)))) to -= 1
  if (to < at && preposition.test(words[to - 1] ?? '')) to -= 1
  if (moves.test(verb) && /^(?:در|داخل)$/.test(where[0]!) && !/(?<!\p{L})(?:آب|دست|پا|انگشت|بو|صدا)/u.test(clause))
    where[0] = 'به'
  return [...words.slice(0, to), ...where, ...words.slice(to, at + 1)].join(' ')
}

/** Up to a mark, or to a word that surely begins something new: behind «و» the same may go on. */
const spokenOrder: Wording = [
  /(?<=^|[،؛:!؟?\n] ?|\.(?!\p{N}) ?|(?<!\p{L})(?:ولی|اما|چون|اگر|و|که) )[\p{L}\p{M}\p{N}‌]+(?: (?!(?:ولی|اما|چون|اگر|و|که) )[\p{L}\p{M}\p{N}‌]+)*(?=[،؛!؟?\n]|\.(?!\p{N})|$| (?:ولی|اما|چون|اگر|که) )/gu,
  withVerbLast,
]

/** A verb and the place that was said behind it change places, but «خوش آمدید به کافه» stays. */
const placeFirst = (verb: string, place: string, before = ''): Wording => [
  word(`(?<=(ی که [^.،!؟\\n]*|))(?<!(?:خوش|راه|(?<!\\p{L})جا) )(${verb}) (${place})${end}`),
  // «پولی که فرستادم به حسابتان نشسته؟»: the place belongs to what comes.
  (all, which, verb, place) =>
    hasVerb(place!) || (which && !hasVerb(which.slice(5).trim())) ? all : `${before}${place} ${verb}`,
]

const noPlace =
  /^(?:سر|دم|پیش|نزد|پشت|کنار|جلو|عقب|بالا|پایین|بیرون|داخل|دنبال|سراغ|کمک|دیدن|پیاده|زود|دیر|تنها|خانم|آقا|مامان|مادر|پدر|بابا|جان|دوست|همکار|استاد|دکتر|ا(?:مروز|مشب|ول|آخر)|فردا|صبح|ظهر|عصر|شب|غروب|ساعت|هفته|ماه|سال|روز|آخر|بعد|قبل|نتیجه|این|آن|یک|چه|تا)/

/** «رفتم خانه» is written «به خانه رفتم». */
export const verbLast: Wording[] = [
  spokenOrder,
  placeFirst(goes, `سر (?:کار|کلاس|جلسه)|دم (?:در|خانه)${few}?|(?:پیش|نزد)${few}{1,2}|(?:دنبال|سراغ|پیش|نزد)${owner}`),
  placeFirst(goes, `بالا|پایین|بیرون|داخل|جلو|اینجا|آنجا|به${few}{1,3}`),
  placeFirst(goes, 'دکتر', 'نزد '),
  // «بروم کلانتری»: where "I" or "you" go, a noun behind the verb can only say where to.
  [
    word(
      `((?:ن?(?:می‌)?(?:رفت|رسید|برگشت)|نی?امد|آمد|(?:بر)?(?:ن?می‌|[بن])(?:رو|رس|یای|آی|گرد|رگرد))(?:م|ی|یم|ید)) ([\\p{L}‌]+)(${few}{0,2})${end}`,
    ),
    (all, verb, where, more) =>
      isNoun(where!) &&
      !isVerb(where!) &&
      !isAdjective(where!) &&
      !isName(where!) &&
      !noPlace.test(where!) &&
      !hasVerb(more!)
        ? `به ${where}${more} ${verb}`
        : all,
  ],
  placeFirst(
    `(?<!خواب\\S+ )${goes}`,
    `(?:(?:این|آن|یک) )?(?:${places}|آدرس|نشانی|شعبه|واحد)(?!‌ا(?:یم|ید|ند))(?:‌?[\\p{L}ٔ]+)?${further}{0,4}`,
    'به ',
  ),
  // «نمی‌تواند جلسه بیاید», «فردا مدرسه نمی‌آید»
  [
    new RegExp(
      `(?<=(?:^|[.،؛:!؟\\n]\\s*|(?<![\\p{L}‌])(?:من|ما|شما|هم|که|دیگر|امروز|فردا|امشب|هنوز|باید|نباید|صبح|ظهر|عصر|زود|دیر|تنها|\\p{L}*‌?شنبه|جمعه|ن?می‌(?:توان|خواه)\\p{L}+) ))(?=(?:مدرسه|کلاس|جلسه|خانه|دانشگاه|مهمانی|عروسی|باشگاه|بیمارستان|سفر|مسافرت|مراسم|استخر)(?:‌?[متش]ان)? ${anybodyComes}|(?!ناهار|طبقه|محل)(?:${places}) ${comes('(?:م|یم|ید)')})`,
      'gmu',
    ),
    'به ',
  ],
  // «در ختم پدرم آمدید», «در جلسه نیامد»
  [
    new RegExp(
      `(?<![\\p{L}‌])در(?= (?:(?:ختم|مراسم|مجلس|جشن|تولد|عروسی|تشییع|خاکسپاری|سالگرد|چهلم)(?: (?!به|از|با|پیش|سر|راه|صدا|خواب|برق)[\\p{L}‌]+){0,3}|جلسه|کلاس|مهمانی) ${anybodyComes})`,
      'gu',
    ),
    'به',
  ],
  placeFirst(puts, `(?:در|روی|زیر(?! [\\d۰-۹])|پشت|دم|داخل|به|کنار|جلوی?)${few}{1,3}|بیرون|داخل|پایین|زمین|دور`),
  placeFirst(`(?:${goes}|${puts})`, `(?:دیدن|کمک|دست)${owner}|کمک|گردن(?:${owner}|${few})?`, 'به '),
  placeFirst(puts, `(?:حیاط|نگهبانی|پارکینگ|انباری|لابی|بالکن|راهرو|${places})${few}{0,2}`, 'در '),
  // «بدهید نگهبانی», «رساند بیمارستان»
  placeFirst(
    `(?:ب?ده|داد|برسان|رساند|بفرست)(?:${person}|ه|د)?`,
    `(?:(?:خشک|اتو|قالی)‌?شویی|تعمیرگاه|نگهبانی|سرایداری|پذیرش|واحد|${places})(?! (?:کن|داد|شد))${further}{0,2}`,
    'به ',
  ),
  // «کلید را می‌دهم دست مریم»
  placeFirst(`(?:ب|ن?می‌|ن)?(?:ده|داد|سپرد|سپار)(?:${person}|د|ه)?`, `دست(?:${owner}|${few})`, 'به '),
  // «امتحان دارم دانشگاه»
  placeFirst('ن?(?:دار|داشت)(?:م|یم|ید|ند)', `(?:${places})(?:${owner}|‌[متش]ان)?${further}{0,1}`, 'در '),
  // «افتاد ۲۰ مهر»
  placeFirst(
    '(?:ن?(?:می‌)?افت(?:اد|د)ه?|(?:ن|بی?|می‌ا)نداز(?:ید|یم|م)ش?|انداخت(?:م|یم|ید|ند))',
    `[\\d۰-۹]+ (?:${months.join('|')})|ساعت [\\d۰-۹:]+|(?:یکم|دوم|سوم|چهارم|پنجم|ششم|هفتم|هشتم|نهم|دهم|پانزدهم|بیستم)|هفتهٔ? [\\p{L}]+|(?:یک )?(?:روز|وقت|هفتهٔ?) دیگر|(?:(?:یک|دو|سه|چهار|پنج)?‌?شنبه(?:‌ها)?|جمعه(?:‌ها)?|(?:پس ?‌?)?فردا|عصر|صبح|ظهر)(?: (?:صبح|ظهر|عصر|شب))?(?: ساعت [\\d۰-۹:]+)?`,
    'به ',
  ),
  // «شد ۴۵۰ تومان»
  placeFirst(
    '(?:می‌)?ش(?:د|ود|ده)',
    `[\\d۰-۹]+(?:[.,/][\\d۰-۹]+)*(?![.,/]?[\\d۰-۹])(?: (?:میلیون|هزار|تومان|درصد|تا|نفر|متر|کیلو|و [\\d۰-۹]+|هزار تومان|میلیون تومان))*`,
  ),
  placeFirst(`(?:ن?(?:می‌)?خورد|ن?می‌خور|ن?بخور)(?:${person}|د|ه)?`, 'زمین'),
  placeFirst('(?:ب?ده(?:ید|یم|ند)|داد(?:م|ید|یم|ند))ش?', `به${few}{1,2}`),
  // «زنگ زدم به علی», «به علی زنگ زدم»
  [
    word(`(?<!شماره )${call} (?:به )?((?:${offices}|[\\d۰-۹]+|(?<=به )[\\p{L}\\p{N}‌]+)${few}{0,2})${end}`),
    (all, past, ending, whom) => (hasVerb(whom!) ? all : `با ${whom} تماس ${called.get(past!)}${ending}`),
  ],
  [
    word(`به ((?:(?!به |و )[\\p{L}\\p{N}‌ٔ]+ ){1,4})((?:هم )?)${call}`),
    (all, whom, too, past, ending) =>
      hasVerb(whom!.trim()) ? all : `با ${whom}${too}تماس ${called.get(past!)}${ending}`,
  ],
  [/(?<=شماره تماس ب?گیرید) (?=[\d۰-۹])/gu, ': '],
]
