import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { wordList } from '#backend/ai/hub/words/word-table.ts'
import { plainText } from '#backend/core/plain-text.ts'
import type { Word } from './request-marks.ts'

// What people say to a writer is made of few words. Where nothing else stands in a clause, it surely is an order; and what
// was taken for one though it has other words in it may have been meant for readers.

const wordSet = (table: string): ReadonlySet<string> => new Set(wordList(plainText(table)))

/** What is written, and what belongs to it. */
const texts = wordSet(`
کپشن کپشنش کپشنی کپشنو کپشنم متن متنش متنی متنو تبلیغ تبلیغش تبلیغی تبلیغشو آگهی آگهیش هشتگ هشتگش هشتگم هشتگا هشتگ‌ها هشتک
ایموجی ایموجیش شکلک لحن لحنش لحنشم جمله جمله‌ای پیامک توضیح توضیحی توضیحش توضیحات
`)
/** «با پست می‌فرستیم»: only beside an order. */
const alsoOthers = wordSet(
  'ریل ریلز ریلزم ویدیو ویدئو سناریو سناریوی کلیپ فیلم تیزر پست پستی پستم پستش پستمو بنر اطلاعیه پیام چیزی چیز نوشته استوری',
)
const writing = wordSet(`
بنویس بنویسش بنویسید بنویسین بنویسی بنویسم بنویسیم ننویس ننویسید ننویسین ننویسیم نویس نگو نگید بساز بسازید بسازین
`)
const wanting = wordSet(`
می‌خوام می‌خواهم می‌خواستم می‌خوایم می‌خواهیم می‌خواستیم نمی‌خوام خواستم بده بدم بدید بدین بدی بزن بزنید بزنین بزنی بگو بگید بگین بگی بگم
بذار بذارید بذارین بذاری باشه نباشه باشد نباشد بشه نشه کن کنید کنین کنی نکن نکنید داشته نداشته لازم دارم نیاز دارید میشه می‌شه می‌شود می‌تونی می‌تونید
`)
const manners = wordSet(`
کوتاه بلند طولانی ساده قشنگ خوب جذاب خفن خوشگل زیبا تمیز رسمی صمیمی صمیمانه دوستانه خودمونی عامیانه محترمانه مؤدبانه مودبانه
شیک لوکس گرم شاد حرفه‌ای تبلیغاتی فروشگاهی مناسب خلاصه مختصر مفید روان کلیشه‌ای لوس باحال احساسی شاعرانه عاشقانه ادبی انگیزشی
طنز بامزه خنده‌دار خنده دار مرتبط زیادی جالب متفاوت معمولی اغراق شلوغ تکراری لوسش رسمیش
`)
/** «قیمت نزن»; «تو مایکروویو نذارید» is for readers. */
const refusing = wordSet('نذار نذارید نزن نزنید نیار نیارید ننویس ننویسید نگو')
const withheld = wordSet('قیمت قیمتش قیمتو شهریه شهریه‌ش آدرس شماره اسم اسمش اسمشو اسممو')
const others = wordSet(`
یه یک یکی چند چندتا تا دو سه برام برامون واسم واسمون براش براشون واسش واسشون زیرش توش پاش روش ازش لطفا لطف ممنون ممنونم ممنونتم
مرسی متشکرم تشکر سپاس سپاسگزارم سلام درود وقت وقتتون بخیر خسته عزیزم هم و رو را ولی اما فقط خیلی زیاد کم یکم کمی اگه اگر
امکانش هست + این اینو همینو میشم می‌شم با به آخرش اولش چی ازم ازمون ته دل از که فارسی تو توی بکن ناراحت نشن کسی بامعنی معنی بی‌زحمت زحمت خوبید خوبی خوبین ببخشید
`)
const places = wordSet(`
اینستا اینستاگرام تلگرام واتساپ گوگل سایت سایتم سایتمون پیج پیجم پیجمون کانال کانالم کانالمون فروشگاهم فروشگاهمون محصول دیوار
`)
/** Where it is to stand: «بنر جلوی مغازه», «پیج لباس بچه دارم». */
const media = wordSet(`
گروه گروهم گروهمون کانال کانالم کانالمون کانالای پیج پیجم پیجمون پیجه سایت سایتم سایتمون پیامک پیامکی ایمیل اس ام تراکت بنر تابلو تابلوی
پوستر ویترین
`)
/** For whom: «پیامک به مشتریای قدیمی». */
const audiences = wordSet(`
مشتری مشتریا مشتریام مشتریای مشتری‌ها مشتری‌هام مشتری‌های مشتری‌هامون مشتریامون همسایه‌ها همسایه‌هام مامانا مادرا مادرای مامانای
خانوما خانم‌ها آقایون جوونا جوون‌ها مردم همه بچه‌ها دانشجوها شاگردای آشناها مدیر مدیرا مدیرای مدیران شرکتا شرکت‌ها پیمانکارا
پیمانکاران کارمندا مامان باباها مغازه مغازه‌م مغازم ساختمون ساختمان مدرسه شیشه سردر
`)
const besides = wordSet(`
قدیمی قدیم پارسال پارسالم پارسالی محل محله مجتمع شهرک تلگرامی واتساپی صوتی جلوی جلو در پشت سر کوچه بالای روی ورودی هر دو
بفرستم بفرستیم بذارم بذاریم بزنم بزنیم بدم بدیم بگیم خبر پخش کنم کنیم من ما ببخشید خوبی خوبین امروز بهتر جوری بدونن ببینن
عکس عکسش عکسشو عکسم عکسمو اسکرین‌شاتشو گذاشتم گذاشتیم می‌ذارم نمی‌دونم چی داریم هستم هستیم معرفی
`)
/** What follows them is to be told. */
const telling = wordSet('بگو بگید بگین بگی بگم بگیم بنویس بنویسید بنویسم بدونن')
const leads = wordSet('برا برای واسه درباره دربارهٔ درمورد')

const hasAny = (words: readonly Word[], ...known: ReadonlySet<string>[]) =>
  words.some(({ word }) => known.some((one) => one.has(word)))

const isOrderWord = (word: string): boolean =>
  [texts, alsoOthers, writing, wanting, manners, others, places, leads, telling, refusing, withheld].some((known) =>
    known.has(word),
  )

/** Whether readers might miss a word that isn't in their text. */
export const mayBeMissed = (word: string): boolean =>
  /[\p{L}\p{N}]/u.test(word) && !isOrderWord(word) && !media.has(word) && !audiences.has(word) && !besides.has(word)

/** Whether it speaks of a text, of how it is to be or of where it is to stand. */
export const speaksOfText = (words: readonly Word[]): boolean =>
  hasAny(words, texts, alsoOthers, writing, wanting, manners, places, media)

/** Whether there is enough in it to ask for a text: «داریم برای» alone belongs to what is told. */
export const asksAnything = (words: readonly Word[]): boolean => speaksOfText(words) || /خبر|دعوت/.test(textIn(words))

/** Whether a clause may be for the writer. */
export const mayBeOrder = (words: readonly Word[]): boolean => speaksOfText(words) || hasAny(words, audiences)

const ownTalk = wordSet(`
بپرس بدونن بفهمن می‌خوام می‌خواستم بگم بنویسم بذارم بذاریم بفرستم عکسشم عکسشو عکسمو عکسش پستو پستم پستش مخاطبم مخاطبمون مخاطبش
`)
/** Whether there is a word in it that hardly anybody says to readers. */
export const speaksToWriter = (words: readonly Word[]): boolean =>
  words.some(
    (one, at) =>
      texts.has(one.word) ||
      writing.has(one.word) ||
      (ownTalk.has(one.word) && !/^(?:معذرت|عذر)$/.test(words[at - 1]?.word ?? '')),
  ) || /^(?:عکس .*(?:ه|ست|گذاشتم)|(?:صفحه|پیج) .+ (?:ما|من|\S+مون))$/.test(textIn(words))

/** Whether a clause may be no more than that. */
export const namesDestination = (words: readonly Word[]): boolean =>
  isAboutText(words) || (hasAny(words, media, audiences) && !words.some(({ word }) => /\d/.test(word)))

const textIn = (words: readonly Word[]): string => words.map(({ word }) => word).join(' ')

/** Whatever follows, it is for the writer: «نگو درمان جوش», «مخاطبمون مغازه‌دارن». */
const aboutText = new RegExp(
  `^(?:${[
    'هدف(?:م|مون)? .+',
    '(?:نگو|ننویس|نگید|ننویسید|نگین|ننویسین|مخاطب(?:م|ش|مون|امون|مونم)?|لحن(?:ش|شم)?) .+',
    '(?:مشتری|مامان|مردم|همه|خانوم|بچه)\\S*(?: رو| را)?(?: \\S+){1,3} (?:کنه|کنن|بیان|بشن|بخرن|بیاره)',
    '(?:(?:یه|یک) )?(?:کپشن|متن|تبلیغ)\\S*(?: \\S+)? با لحن .+',
    '(?:باید |فقط )?(?:(?:یه|یک) )?(?:جوری|طوری) (?:باشه|بنویس\\S*)(?: |$).*',
  ].join('|')})$`,
  'u',
)
const isAboutText = (words: readonly Word[]): boolean => aboutText.test(textIn(words))

/** «رسمی» behind a text is no part of it. */
const tones = /^(?:لطفا )?(?:رسمی|صمیمی|دوستانه|خودمونی|محترمانه|مودبانه|کوتاه)(?: لطفا)?$/

/** «لحنش صمیمی باشه», «رسمی ننویس», «هشتگ هم بذار»; «ساده و شیک» may be a bag. */
const isOrder = (words: readonly Word[]): boolean =>
  words.every(({ word }) => isOrderWord(word)) &&
  (hasAny(words, texts, writing) ||
    (hasAny(words, refusing) && hasAny(words, withheld)) ||
    (hasAny(words, wanting) && hasAny(words, manners, alsoOthers, telling, places)))

const begins =
  /^(?:یه|یک|چند|لطفا|سلام|می‌شه|میشه|برام|واسم|براش|واسش|زیرش|اینو|می‌خوام|چی|ولی|فقط|قیمت|شهریه|آدرس|شماره)$/

/** Where an order turns to its subject: «یه کپشن کوتاه برای …», «می‌خوام بگم …», «کپشن بنویس که …». */
function turnOf(words: readonly Word[]): number {
  const unknown = words.findIndex(({ word }) => !isOrderWord(word))
  const at = words.slice(0, unknown).findIndex(({ word }) => leads.has(word) || telling.has(word) || word === 'که')
  const isPost = at > 0 && leads.has(words[at]!.word) && words.slice(0, at).some(({ word }) => alsoOthers.has(word))
  if (at < 0 || !(isPost || isOrder(words.slice(0, at)) || isOrder(words.slice(0, at + 1)))) return 0
  // «یه متن که مردم بدونن …»
  const known = words.slice(at, at + 4).findIndex(({ word }) => /^ب(?:دون|فهم)ن$/.test(word))
  const end = known > 0 && hasAny(words.slice(at, at + known), audiences) ? at + known : at
  return end + (words[end + 1] && (leads.has(words[end + 1]!.word) || words[end + 1]!.word === 'که') ? 2 : 1)
}

/** «لطفا برای … یه کپشن بنویس» */
const leadOf = (words: readonly Word[]): number => {
  const at = words.findIndex(({ word }) => !/^(?:سلام|لطفا|می‌شه|میشه|می‌خوام|می‌خواستم)$/.test(word))
  return at >= 0 && leads.has(words[at]!.word) ? at + 1 : 0
}

/** «یه تبلیغ که مردم اعتماد کنن»: what the text is to bring about. */
const isWished = (words: readonly Word[]): boolean =>
  words.length < 8 &&
  /^که .*(?<!\p{L})(?:(?:ب(?!سته|وده|رنده)|ن(?!داره|شسته|وشته))\p{L}{1,5}(?:ن|ه|اد)|(?:ک|ش|باش)[نه]|کنه)$/u.test(
    textIn(words),
  )

/** «سلام خوبین», «واسه کانال دیوار محله»: a clause that says nothing else. */
function isAround(words: readonly Word[], isFirst: boolean): boolean {
  const isGreeting =
    isFirst &&
    words.every(({ word }) => /^(?:سلام|درود|خوبی\S*|خوبین|چطوری\S*|وقت\S*|بخیر|خسته|نباشی\S*|ببخشید)$/.test(word))
  return (
    isGreeting ||
    (leads.has(words[0]?.word ?? '') &&
      hasAny(words, media, places) &&
      words.every(({ word }) => leads.has(word) || !mayBeMissed(word)))
  )
}

/** Which words of a clause are surely said to the writer: all of them, or those before and behind what is to be told. */
export function ordersIn(words: readonly Word[], place: { isFirst: boolean; isLast: boolean }): boolean[] {
  const text = textIn(words)
  // «نه، اینو ننویس» takes back what stands before it.
  if (/این\S* (?:رو |را )?ن/.test(text)) return words.map(() => false)
  if (
    isOrder(words) ||
    isAround(words, place.isFirst) ||
    isAboutText(words) ||
    (place.isLast && !place.isFirst && tones.test(text))
  )
    return words.map(() => true)
  // «… یه کپشن بنویس», «… رو تبلیغ کن»
  const last = words.findLastIndex(({ word }) => !isOrderWord(word)) + 1
  const start = words.findIndex(
    (one, at) => at >= last && (texts.has(one.word) || writing.has(one.word) || begins.test(one.word)),
  )
  const isBehind = start > 0 && isOrder(words.slice(start))
  // «برای خریدار خارجی نیست، فارسی بنویس»
  if (isBehind && leadOf(words) > 0 && readWords(textIn(words.slice(leadOf(words), start))).hasVerb())
    return words.map(() => false)
  const behind = !isBehind ? words.length : /^(?:رو|را)$/.test(words[start - 1]!.word) ? start - 1 : start
  const turn = turnOf(words)
  // «بازنشسته شدم، یه کپشن برای خداحافظی از مسافرا» tells what it is for.
  const isPurpose =
    !place.isFirst && turn > 0 && leads.has(words[turn - 1]!.word) && hasAny(words.slice(0, turn), texts)
  if (isPurpose || (turn > 0 && isWished(words.slice(turn - 1)))) return words.map(() => true)
  const before = turn || (isBehind ? leadOf(words) : 0)
  return words.map((_, at) => at < before || at >= behind)
}
