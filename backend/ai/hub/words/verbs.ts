import { wordSet } from './word-table.ts'

/** As plainText() writes them: «آمد» is "امد". */
const pastStems = wordSet(`
بود شد کرد داشت گرفت زد داد رفت امد اومد اورد برد گفت پرسید فرستاد خرید فروخت دید شنید شناخت خواند خوند نوشت دانست دونست خواست توانست تونست
رسید ماند موند گذاشت ذاشت ساخت خورد پخت خوابید نشست نشوند ایستاد وایستاد وایساد فهمید یافت گشت شست پوشید ترسید انداخت کشید شکست سوخت پرداخت اموخت رساند رسوند
گذشت گذراند گذروند درگذشت برگشت برگرداند برگردوند افتاد باخت برید ریخت دوخت چید کاشت پیچید نمود گردید بخشید پذیرفت پسندید چرخاند چرخوند گرداند گردوند خندید لرزید مرد بست برداشت نوشید دزدید ترکید رقصید جنگید کوبید بوسید پرید بارید چسبید چسباند چسبوند خواباند خوابوند پاشید مالید چرخید جوشید سوزاند سوزوند
`)

const presentStems = wordSet(`
شو کن دار گیر زن ده رو ار اور بر گو پرس فرست خر فروش بین شنو شناس خوان خون نویس دان دون خواه خوا توان تون رس مان مون گذار ذار ساز خور
پز خواب نشین ایست فهم یاب گرد بند شوی شور پوش ترس انداز نداز کش شکن سوز پرداز اموز رسان رسون افت میر گذر برگرد برگردان برگردون گوی فرما زار طلب کوش درخش نواز رقص خار چسبان چسبون باز بخش پذیر پسند خند
لرز ریز دوز چین کار باف چران چرون چرخان چرخون گردان گردون پیچ پاش نما نمای باش بردار نوش کوب پر
`)

/** «میشه», «می‌ره»: spoken, and only behind «می». */
const shortStems = wordSet('ش ر گ د ا ای')

/** Nouns, or words of other kinds, though they look like forms of a verb. */
const nouns = wordSet(`
خرید برداشت شکست مرد ساخت رسید پخت دوخت برگشت نشست پرداخت برد باخت کاشت گذشت بست گشت شست کشید مردم بردم خوردی بدون
نمونه بدهی شون نشون بافت مردی میدانی باره پرداختی شوی نزد نبرد نشستم نشستیم نشستند نبردی نسوز بخاری میان بسته‌ای نشسته
`)

/** Forms that belong to verbs alone although the table above would miss them or count them out. */
const sureVerbs = wordSet(`
است هست هستم هستی هستیم هستید هستین هستند هستن بود بودم بودی بودیم بودید بودین بودند شده گردیده بوده باید دهید دهند دهیم بلدم
بلدی بلده بلدیم بیفته بیفتم بیفتن بیفتد نیفته نیفتد میفته میفتم میفتیم بشه نشه بشم نشم بشن نشن بگید بگین بگم بگه بگی
برم بریم برین بدم بدیم بدید بدین بیا بشینه بشینن بشینم بشینیم بشینید فرمایید فرمایند فرماییم نمایید نمایند نماییم نمایم گردد گردند سپاسگزارم سپاسگزاریم اند نره نرن برن
`)

/** «برداشت», «ساخت»: a verb, or a noun. */
export const isPastStem = (word: string): boolean => pastStems.has(word)

const pastEndings = ['', 'م', 'ی', 'یم', 'ید', 'ین', 'ند']
const presentEndings = ['م', 'ی', 'د', 'ه', 'یم', 'ید', 'ین', 'ند', 'ن']
/** «رفته‌ام», «رفته‌اند» */
const perfectEnding = /ه\u200c(?:ام|ای|است|ایم|اید|اند)$/

export const joined = (word: string) => word.replaceAll('\u200c', '')

const endsAs = (word: string, stems: ReadonlySet<string>, endings: readonly string[]) =>
  endings.some((ending) => word.endsWith(ending) && stems.has(word.slice(0, word.length - ending.length)))

const isPast = (word: string) => endsAs(word, pastStems, pastEndings)
const isPastOrParticiple = (word: string) => isPast(word) || pastStems.has(word.replace(/ه$/, ''))
const isPresent = (word: string) => endsAs(word, presentStems, presentEndings)
const isPresentOrStem = (word: string) => isPresent(word) || presentStems.has(word)

/** Whether a plain word can only be a verb, written or spoken. Bare participles («دوخته») are none. */
export function isVerb(word: string): boolean {
  const whole = joined(word)
  if (sureVerbs.has(whole) || isDeniedVerb(word)) return true
  if (nouns.has(word)) return false
  return (
    /^(?:بر|در|باز)?می\u200c\S/.test(word) ||
    (perfectEnding.test(word) && isPastOrParticiple(word.replace(perfectEnding, ''))) ||
    (whole.startsWith('می') && isBehindMi(whole.slice(2))) ||
    (whole.startsWith('ب') && isBehindBe(whole.slice(1))) ||
    isPast(whole) ||
    /^(?:کن|شو|خواه|دار|باش|برگرد|برگردان|برگردون|بردار)(?:م|ی|د|ه|یم|ید|ین|ند|ن)$/.test(whole)
  )
}

/** «میرم», «میشه», «میرفت» */
const isBehindMi = (rest: string) =>
  isPresent(rest) || endsAs(rest, shortStems, presentEndings) || isPastOrParticiple(rest)

/** «بگیرید», «بگو», «بیا» */
const isBehindBe = (rest: string) =>
  /^ی(?:ای|ار|اور|نداز)/.test(rest) ||
  /^(?:گو|رو|ده|زن|بر|خر|کن|شو)$/.test(rest) ||
  (rest.length > 2 && isPresentOrStem(rest))

const sureDenials =
  /^(?:(?:بر|در|باز)?نمی\S{2,}|(?:برن(?:داشت|دار|گشت|گرد)|بازن(?:گشت|گرد)|درنیا)\S*|(?:نیس(?:ت|$)|نبود|نباش|نباید|نشد|ندار|نداشت|نخواه|نخواست)|(?:ند(?:م|ه|ن|ید|ین)|نر(?:ه|ید|ین|ن|یم)|نش(?:ه|م|ید|ین|ن|یم|ینید|ینین)|نگ(?:م|ید|ن|یم))$)/
/** «نیا», «نیام», «نیاورید»: behind «نی». */
const comeOrBring = /^ا(?:[مید]|ی?یم|ی?ید|ین|ند|و?ر.*)?$/

function isDeniedVerb(word: string): boolean {
  // «نخوانده‌ام» is «نخوانده».
  const whole = joined(word.replace(perfectEnding, 'ه'))
  if (sureDenials.test(whole)) return true
  if (!whole.startsWith('ن') || nouns.has(whole)) return false
  // In «نیامد» and «نیفتاد» the «ی» only joins.
  const stem = whole.slice(1).replace(/^ی(?=[اوف])/, '')
  const isJoined = stem !== whole.slice(1)
  return (
    (isJoined && (isPastOrParticiple(`ا${stem}`) || comeOrBring.test(stem))) ||
    (stem.length > 1 && (isPastOrParticiple(stem) || isPresentOrStem(stem)))
  )
}

const denials = wordSet('نه بدون بی نخیر فاقد')
const englishDenials =
  /^(?:not|no|never|nobody|nothing|none|neither|nor|without|cannot|(?:do|does|did|is|are|was|were|has|have|had|ca|wo|would|should|could|must|need)nt)$/

/** Whether a plain word denies what stands beside it: «نداریم», «بدون», "don't". */
export const isDenial = (word: string): boolean => denials.has(word) || isDeniedVerb(word) || englishDenials.test(word)
