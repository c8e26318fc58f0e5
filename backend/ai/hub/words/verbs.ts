const set = (words: string) => new Set(words.trim().split(/\s+/))

/** As plainText() writes them: «آمد» is "امد". */
const pastStems = set(`
شد کرد داشت گرفت زد داد رفت امد اومد اورد برد گفت پرسید فرستاد خرید فروخت دید شنید شناخت خواند خوند نوشت دانست دونست خواست توانست تونست
رسید ماند موند گذاشت ذاشت ساخت خورد پخت خوابید نشست نشوند ایستاد وایستاد فهمید یافت گشت شست پوشید ترسید انداخت کشید شکست سوخت پرداخت اموخت رساند رسوند
گذشت گذراند گذروند درگذشت برگشت برگرداند برگردوند افتاد باخت برید ریخت دوخت چید کاشت پیچید نمود گردید بخشید پذیرفت پسندید خندید لرزید مرد بست برداشت
`)

const presentStems = set(`
شو کن دار گیر زن ده رو ار اور بر گو پرس فرست خر فروش بین شنو شناس خوان خون نویس دان دون خواه خوا توان تون رس مان مون گذار ذار ساز خور
پز خواب نشین ایست فهم یاب گرد بند شوی شور پوش ترس انداز نداز کش شکن سوز پرداز اموز رسان رسون افت میر گذر برگرد برگردان برگردون گوی فرما زار چسبان باز بخش پذیر پسند خند
ریز دوز چین کار پیچ نما نمای باش بردار
`)

/** «میشه», «می‌ره»: spoken, and only behind «می». */
const shortStems = set('ش ر گ د ا ای')

/** Nouns, or words of other kinds, though they look like forms of a verb. */
const nouns = set(`
خرید برداشت شکست مرد ساخت رسید پخت دوخت برگشت نشست پرداخت برد باخت کاشت گذشت کند بست گشت شست کشید مردم بردم خوردی شدن نشدن بدون
نمونه بدهی شون بافت مردی میدانی باره پرداختی شوی نزد نشست نبرد نشستم نشستیم نشستند نبردی نسوز نمین نبات ندا نشان کنار دارو دارم دهی دهید خری خرم کارم کاری بری برم برند بازی بازم میان زنی زنم گوی گویی
روی روم رویم روید رسم رسی بندی بینی دانی گردی سازی سازم مانی مانید مونی بود
`)

/** Forms that belong to verbs alone although the table above would miss them or count them out. */
const surely = set(`
است هست هستم هستی هستیم هستید هستین هستند هستن نیست نیستم نیستی نیستیم نیستید نیستین نیستند نیستن بود بودم بودی بودیم بودید بودین بودند
نبود نبودم نبودی نبودیم نبودید نبودین نبودند شده نشده بوده نبوده باید نباید دارم دهید دهند دهیم کند کنه بلدم بلدی بلده بلدیم بیفته بیفتم بیفتن بیفتد نیفته نیفتد میفته میفتم میفتیم نمیفته بشه نشه بشم نشم بشن نشن بگید بگین بگم بگه بگی برم بریم برید برین بدم بدیم بدید بدین بیا
`)

const pastEndings = ['', 'م', 'ی', 'یم', 'ید', 'ین', 'ند']
const presentEndings = ['م', 'ی', 'د', 'ه', 'یم', 'ید', 'ین', 'ند', 'ن']
const afterParticiple = /ه\u200c(?:ام|ای|است|ایم|اید|اند)$/

const endsAs = (word: string, stems: ReadonlySet<string>, endings: readonly string[]) =>
  endings.some((ending) => word.endsWith(ending) && stems.has(word.slice(0, word.length - ending.length)))

const isPast = (word: string) => endsAs(word, pastStems, pastEndings) || endsAs(word.replace(/ه$/, ''), pastStems, [''])
const isPresent = (word: string) => endsAs(word, presentStems, presentEndings)
const isSpoken = (word: string) => endsAs(word, shortStems, presentEndings)

/** Whether a plain word can only be a verb, written or spoken. Bare participles («دوخته») are none. */
export function isVerb(word: string): boolean {
  if (surely.has(joined(word)) || isDenyingVerb(word)) return true
  if (nouns.has(word)) return false
  if (/^(?:بر|در|باز)?می\u200c\S/.test(word)) return true
  if (afterParticiple.test(word) && isPast(word.replace(afterParticiple, ''))) return true
  const rest = joined(word)
  if (rest.startsWith('می') && [isPresent, isSpoken, isPast].some((is) => is(rest.slice(2)))) return true
  if (rest.startsWith('ب') && isAskedFor(rest.slice(1))) return true
  return (
    endsAs(rest, pastStems, pastEndings) ||
    /^(?:کن|شو|خواه|دار|باش|برگرد|برگردان|برگردون|بردار)(?:م|ی|د|ه|یم|ید|ین|ند|ن)$/.test(rest)
  )
}

/** «بگیرید», «بگو», «بیا»: behind their first letter. */
const isAskedFor = (rest: string) =>
  /^ی(?:ای|ار|اور|نداز)/.test(rest) ||
  /^(?:گو|رو|ده|زن|بر|خر|کن|شو)$/.test(rest) ||
  (rest.length > 2 && endsAs(rest, presentStems, ['', ...presentEndings]))

const denying = set('نه بدون بی نخیر')

function isDenyingVerb(word: string): boolean {
  // «نخوانده‌ام» is «نخوانده».
  const rest = joined(word.replace(afterParticiple, 'ه'))
  if (/^(?:بر|در|باز)?نمی\S{2,}/.test(rest) || /^(?:نیس(?:ت|$)|نبود|نباش|نباید|نشد|ندار|نداشت|نخواه|نخواست)/.test(rest))
    return true
  if (!rest.startsWith('ن') || nouns.has(rest)) return false
  // «نیامد», «نیومد», «نیا»
  const stem = rest.slice(1).replace(/^ی(?=[اوف])/, '')
  if (stem !== rest.slice(1) && (isPast(stem) || isPast(`ا${stem}`) || /^ا(?:[مید]|یم|ید|ین|ند|و?ر.*)?$/.test(stem)))
    return true
  return stem.length > 1 && (isPast(stem) || endsAs(stem, presentStems, ['', ...presentEndings]))
}

const englishDenials =
  /^(?:not|no|never|nobody|nothing|none|neither|nor|without|cannot|(?:do|does|did|is|are|was|were|has|have|had|ca|wo|would|should|could|must|need)nt)$/

/** Whether a plain word denies what stands beside it: «نداریم», «بدون», "don't". */
export const isDenial = (word: string): boolean => denying.has(word) || isDenyingVerb(word) || englishDenials.test(word)

export const joined = (word: string) => word.replaceAll('\u200c', '')
