import { isName } from '#backend/ai/hub/text-tools/spoken-words.ts'
import { isEntry, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { isParticiple } from '#backend/ai/hub/words/predicates.ts'
import { readWords, type Word } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { isOneOfOthers, isRelative, isTopic } from './possessions.ts'

/** «تا ۸ بیار» */
export const isAsked = (word: string): boolean =>
  /^[بن](?:یا|یار|ذار|گذار|گیر|بین|خر|پرس|نویس|خون|خوان|فرست|مون|شین|خور|بر|نداز|ساز|کش|زن|پز|شور|دوز|بند|پوش|رس)$/.test(
    word,
  )

/** «بگوید», «پر کنند»: somebody should do it; «بگویید» is said to the reader. */
const isWished = (word: string, isLast: boolean) =>
  /^ن?کنند?$|^ن(?:گوی|فرست|ده|گذار|گیر)ن?د$/.test(word) ||
  // «اینترنت کند است»
  (isLast && /^ن?کند$/.test(word)) ||
  (/^ب.*(?:[^ی]|[او]ی)د$/.test(word) && !/^(?:باید|بود|برد|باش|بشو|برو(?!د$)|بدو)/.test(word) && isVerb(word))

/** What makes a wish part of something else: «قرار است …», «مادرم گفت …». */
const governs =
  /^(?:(?:بچه|پسر|دختر|مهمان)(?:\u200c?ها\S*)?تان$|ن?می‌?(?:خواه|توان|شود|شد|گذار|ترس)|ن?باید$|شاید$|ممکن$|قرار$|اگر$|تا$|که$|ب?توان|نتوان|امید|پیشنهاد|حاضر|هر$|چه$|خدا|گفت|خواست|خواه|وقتی$|قبل|پیش|بعد$|بدون$|مگر$|لازم$|بهتر$|کاش|اجازه|بگذار|ترجیح|امکان|کسی$|هیچ|آرزو|ارزو|خوش$|چطور$|چگونه$|کجا$|فرصت|نیاز|مهلت|مجبور|درد$)/

/** All that «و» goes on with, too. */
function clauseBefore(list: readonly Word[], index: number): readonly Word[] {
  const start = list.findIndex(({ clause }) => clause === list[index]!.clause)
  const words = list.slice(start, index)
  return start > 0 && list[start]!.text === 'و' ? [...clauseBefore(list, start - 1), ...words] : words
}

/** «سه روز قبل باید سفارش بدهد»: who? */
function isNobodys(before: readonly Word[]): boolean {
  const must = before.findIndex(({ text }) => text === 'باید')
  return must >= 0 && before.length - must <= 2 && !before.slice(0, must).some(isTopic)
}

/** «بگو حلالم کنند», «جواب خواستگار را مؤدبانه بدهید که …»: whoever writes the letter is told so. */
const isToWriter =
  /(?<![\p{L}‌])بگو [^،.؟]*ند(?=[،.]|$)|(?<!\p{L})خواهش کنم(?!\p{L})|^(?:جواب|پاسخ) [^،.]*(?:بده|بدهید|بدید|بدین) که(?!\p{L})/mu

/** «تکالیفش را بگوید» is what the writer wants of the reader, and nothing that one could say to them. */
export function speaksPastReader(text: string): boolean {
  // «در نوشتید پایان‌نامه کمکم کردید»
  const isDone =
    /(?<![\p{L}‌])(?:در|برای|از|به|بدون|با) ن?(?:کرد|داد|گرفت|رفت|آمد|نوشت|خواند|زد|برد|آورد|گذاشت|ساخت|فرستاد|گفت|پرداخت)ید(?![\p{L}‌])/u
  if (isDone.test(text) || isToWriter.test(text)) return true
  const { list } = readWords(text)
  const isOfThem = /(?<!\p{L})(?:به|برای) (?:حساب|کارت|آدرس|شماره)‌?ا?ش(?!\p{L})|(?<!\p{L})خوشش(?:ان)? /u.test(text)
  return (
    // «اگر نپوشیده باشد»
    /(?<!\p{L})اگر ن?(?:پوشید|خرید|خواست|داد|کرد|فرستاد|گرفت|آورد|پرداخت|خواند|دید|نوشت)ه باشد/u.test(text) ||
    (isOfThem && !list.some((word) => isRelative(word) || isOneOfOthers(word))) ||
    list.some(({ text: verb }, index) => {
      if (!isWished(verb, list[index + 1]?.clause !== list[index]!.clause)) return false
      const before = clauseBefore(list, index)
      return !before.some((word) => governs.test(word.text)) || isNobodys(before)
    })
  )
}

const asks = '(?:اعتراض|شکایت|درخواست|تقاضای|گلایه|پیگیری)'
const begins = new RegExp(`^${asks} (?!.* که )[^،.؛:؟\\n]+`, 'mu')
/** Where sentences of ours hold the user's own noun. */
const places = [
  new RegExp(`^(?:به|از|دربارهٔ?) ([^.؛:؟\\n]+) ${asks} دارم و خواهشمندم`, 'mu'),
  /خواهشمندم با ([^.؛:؟\n]+) موافقت فرمایید/u,
  /^((?!که )[^.؛:؟\n]+) را صمیمانه (?:تبریک|تسلیت)/mu,
  /^بابت ([^.؛:؟\n]+) از شما/mu,
]

/** «درخواست وام دادم», «شکایت من ثبت شد» */
const ofNoun =
  /^(?:ن?دار(?:م|یم|د|ند)|ن?(?:می‌?)?(?:کرد|داد|کن|ده|داشت|فرستاد|نوشت)(?:م|یم|ه‌ایم|ه‌ام)|ن?شده?|ن?می‌شود|است|نیست|بود|نبود|رسید|نرسید|رد)$/
const looksLikeVerb = /^(?:خرید|پرداخت|رفت|برداشت|ساخت|باز|بند|مانند|بلند|چند)$/
const saysSomething = (word: string) =>
  // «به قبض ۴۸۰ تومان آمده اعتراض دارم»
  /^(?:آمد|رسید|داد|گرفت)ه$/.test(word) ||
  (isVerb(word) && !looksLikeVerb.test(word) && /^ن?می‌|^(?:است|نیست|ن?بوده?)$|(?:م|ند)$/.test(word))

/** «شکایت از پیمانکار پول گرفت», «اعتراض به نمره من همه را جواب دادم»: where the noun ends, nobody knows. */
export function runsTogether(text: string): boolean {
  const [said = ''] = begins.exec(text)?.[0].split(/ (?:و|چون|زیرا) /) ?? []
  const isOther = (word: string) =>
    (isVerb(word) || isParticiple(word)) && !looksLikeVerb.test(word) && !ofNoun.test(word)
  return (
    said.split(' ').some(isOther) ||
    // «درخواست کار (دانشجوی ادبیات و عاشق کتاب)»
    /\((?![^)]*[\d۰-۹])[^\s)]+(?: [^\s)]+){2,}\) موافقت/u.test(text) ||
    // «تبریک بازنشستگی به آقای مرادی، همکار قدیمی‌ام»
    /، [^.،\n]+ را صمیمانه /.test(text) ||
    / (?:من|ما) (?:همه|آن|اصلاً|هیچ|فقط|این) |شان است$/.test(said) ||
    // «به تعزیرات شکایت دارم»
    /^به [^،.]+ (?:شکایت|گلایه) دارم/mu.test(text) ||
    // «افزایش سقف کارت به»
    / (?:به|از|در|با|برای|که|و) موافقت فرمایید/.test(text) ||
    // «کنید است»
    /ید است(?!\p{L})/u.test(
      text.replace(/(?:امید|جدید|سفید|شدید|خورشید|مفید|بعید|کلید|خرید|تردید|تولید|تأیید|تمدید|شهید|عید) است/gu, ''),
    ) ||
    places.some((place) => {
      // «درخواست نمونه‌کار از طراح که لوگوی کافه»
      const [noun = '', clause] = place.exec(text)?.[1]?.split(/ که (.*)/su) ?? []
      return noun.split(' ').some(saysSomething) || (clause !== undefined && !isSaid(clause))
    })
  )
}

const kinds =
  '(?:(?:یه|یک) )?(?:نامه|متن|پیام|ایمیل|اطلاعیه|گزارش|دعوت|دعوت‌نامه|یادآوری|تبریک|تسلیت|تشکر|قدردانی|درخواست|معرفی|توصیه|گواهی|رزرو|اخطار|جواب|پاسخ|انصراف|استعفا|عذرخواهی|رسید|آگهی)'
/** «نامه به مشتری، …», but «نامهٔ سفارشی‌ام نرسیده» */
const namesItself = new RegExp(
  `^${kinds}(?:‌نامه)? (?:به|برای|از|بابت|دربار\\S*|خودم) (?![^،.]*(?:(?:می‌|دار|هست|کرد|داد|شد|گرفت|خواست)[\\p{L}‌]*م|است|شده?|شود|ید)(?:[ ،.]|$))`,
  'u',
)
/**
 * What still looks like an order behind all that was read: «نامه به مشتری، …», «به همکارم که می‌رود یک متن خداحافظی», or a
 * «تبریک می‌گویم که از حج برگشته» that speaks of nobody.
 */
export const isStillOrder = (text: string): boolean =>
  namesItself.test(text) ||
  /^(?:به|از) [^،.]+? (?:درخواست|شکایت) (?!.*(?:دار|کرد|داد|می‌))/u.test(text) ||
  / (?:یه|یک) (?:متن|نامه|پیام)(?: \S+)?[.]?$/u.test(text) ||
  // «بابت نمرهٔ خوبی که داد از شما سپاسگزارم»
  / که (?:[^\s،]+ )?(?:داد|کرد|گرفت|آورد|فرستاد|کشید|خرید|پخت|ساخت|گذاشت) (?:از شما|خیلی)/u.test(text) ||
  // «از استاد وقت بگیر برای …»
  /^(?:از|به) [^،.]+ (?:بگیر|بخواه|بگو|بنویس)(?=[ .،]|$)/u.test(text) ||
  // «…، از شهرداری پارکینگ می‌خواهم»
  /(?:^|، )(?:از|به) (?:مدیر|رئیس|شهرداری|بیمه|بانک|اداره|شرکت|سازمان|دانشگاه|مدرسه|همسایه|صاحب|استاد)\S* [^،.]*می‌خواهم(?=[.،]|$)/u.test(
    text,
  ) ||
  /(?:تبریک می‌گویم|سپاسگزارم|ممنونم?) که (?!.*(?:ید|تان|شما)(?![\p{L}]))/u.test(text)

/** «تولد مریمه» */
const isNamed = (word: string) =>
  /...ه$/.test(word) && isName(word.slice(0, -1)) && !isName(word) && !isEntry(word) && !isVerb(word)

/** What no formal letter says: «تو», «کار رو», «وقت بده». */
export const isStillSpoken = (text: string): boolean =>
  text.split(/[\s.،؛:!؟]+/).some((word) => isAsked(word) || isNamed(word)) ||
  // «لطفاً به بردارید بیایید», «دستات را می‌بوسم»
  / به \S+ید (?:بیای|برو)ید/u.test(text) ||
  text.split(' ').some((word) => /..ات$/.test(word) && !isEntry(word) && isNoun(word.slice(0, -2))) ||
  // «کالای اشتباه فرستادن، …»
  /(?<!(?:برای|از|به|بدون|قبل|بعد|هنگام) (?:\S+ )?)(?<=\S )ن?(?:کرد|داد|فرستاد|گرفت|زد|برد|آورد|گذاشت)ن(?=[،.])/u.test(
    text,
  ) ||
  // «به شما دادن؟»
  / (?:داد|گرفت|کرد|زد|برد|آورد)ن؟/u.test(text) ||
  // «سرعتی که قول دادن ۵۰ مگ بود», «کارتم را یک ماهه صادر نکردید»
  /[\p{L}‌]+[دت]ن (?=[\d۰-۹])|(?<!\p{L})را \S+ (?:روز|هفته|ماه|سال)ه /u.test(text) ||
  // «برای تیمی که بیدار بودن»
  / که [^.،]* (?:بود|شد|داشت|کرد|رفت)ن(?=[.،]| موافقت)/u.test(text) ||
  // «هر روز دو ساعته و …»
  /(?<![\p{L}‌])(?:ساعت|روز|هفته|ماه)ه(?=،| و | در )/u.test(text) ||
  // «آب زده در حمام ما»
  /(?<=\S )(?:زده|ریخته|افتاده|آمده|رفته) (?:در|روی|زیر|پشت|داخل) [\p{L}‌]+(?: (?:ما|من|خانه|همسایه))?(?=[.،]|$)/mu.test(
    text,
  ) ||
  /(?<![\p{L}‌])(?:تو|شو|مگه|اگه|واسه|هیشکی|رو(?= میز))(?![\p{L}‌])|(?<!(?:این|آن|همین|دو|یک|پیاده|تند|کند)) رو(?=[،.؟!]|$)|(?<=\S )(?:بایست|بمان|کن|نکن|باش|نباش|کنن|بزنن)(?=[،.!]|$)|(?<=\S )(?:بده|بینداز)(?!\p{L})|(?<!(?:درد|کل|تمام|به|از|و)) بدن(?=[،.!]|$)/mu.test(
    text,
  )
