import { isEntry } from '#backend/ai/hub/words/dictionary.ts'
import type { Word } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { wordSet } from '#backend/ai/hub/words/word-table.ts'
import { plainText } from '#backend/core/plain-text.ts'

const small = wordSet(`
امروز فردا دیروز امشب دیشب هنوز دیگه دیگر الان حالا لطفا فقط میلیون میلیارد هزار تومن تومان ریال درصد هم خیلی زود زودتر دیر دیرتر کی چی چه چرا کجا چطور چند ایا که اگر اگه ولی اما چون زیرا تا از به در با برای بعد قبل
این ان اون همین باید شاید حتما دوباره یه یک و یا نه اصلا خوب بد بهتر صبح ظهر عصر شب ساعت هفته ماه سال روز اینده بابت خاطر مناسبت طرف هر وقت همه روزی هیچ اخر اول پایان دم ربع نیم نگه پس یاد متاسفانه برام برایم بهم ازم اشتباه زیاد کم شنبه یکشنبه دوشنبه سهشنبه چهارشنبه پنجشنبه جمعه من ما
فروردین اردیبهشت خرداد مرداد شهریور ابان اذر بهمن اسفند دو سه چهار پنج شش هفت هشت نه ده قبلش بعدش
`)
/** Whether a clause can be about it. */
export const isTopic = (word: Word) =>
  !small.has(word.text.replaceAll('\u200c', '')) && !/^\d+$/.test(word.text) && !isVerb(word.text)

/** They end in «ش» or «شان» without meaning "his" or "their". */
export const endsItself = wordSet(`
فروش کاهش افزایش سفارش گزارش اموزش ورزش پیش بخش نقش تلاش خاموش گوش موش اتش شش کفش روش خوش پوشش ارزش پرسش ازمایش نمایش ویرایش پذیرش بارش خواهش کوشش
نشان درخشان فیش کش کشش دانش بینش گرایش گشایش همایش پالایش پیمایش ارامش اسایش سنجش چالش نگرش گویش رویش پرورش گسترش نوش هوش فراموش بیهوش سروش داریوش کوروش
ارتش اتیش برش خورش جوش خروش تراش خراش پخش فرش عرش حبش کیش ریش میش خویش پیشاپیش بیش تپش ریزش لرزش جهش کنش واکنش سرزنش سوزش چرخش گردش پردازش نوازش سازش اش نگارش چاپش امکانش شستشو پاشو بشو
`)
const family = wordSet(`
دختر پسر بچه مادر پدر مامان بابا همسر خانم شوهر زن خواهر برادر مادربزرگ پدربزرگ مادرشوهر عمو عمه خاله دایی نوه فرزند دوست همکار
`)

/** Of whom else one tells: «همسایه ماشینش را جای من می‌گذارد». */
const others = wordSet(
  'صاحب عروس داماد همسایه مستاجر راننده کارگر پیمانکار فروشنده مشتری شاگرد کارمند معلم کارفرما پیک وکیل صندوقدار گارسون منشی نگهبان سرایدار نماینده کارشناس بازرس',
)

const has = (words: ReadonlySet<string>, { forms }: Word) =>
  forms.some((form) =>
    [form, ...[/[مش]$/, /ا?(?:[مش]|[مش][وا]ن)$/].map((ending) => form.replace(ending, ''))].some((one) =>
      words.has(one),
    ),
  )

const theirs = /^(.{2,}?)\u200c?(?:(?<!باب|دکتر)ا)?(?:ش|شون|شان|شو)$/

/** «مادرم», «همکارش» */
export const isRelative = (word: Word): boolean => has(family, word)

/** «مشتری قرارداد رو امضا نکرد» */
export const isOneOfOthers = (word: Word): boolean => has(others, word)

const child = /(?:^| )((?:پسر|دختر|بچه|فرزند|نوه)‌?ا?م)(?= |$)/u
const ofPupils =
  /غیبت|ضعیف|مریض|بیمار|بستری|سرما خورد|حساسیت|آلرژی|(?<!\p{L})(?:تب|عمل|(?:(?:نوبت|وقت) )?(?:دکتر|دند[او]ن ?‌?پزشکی|آزمایش)|مسابقه|امتحان) (?:دار|کرد)|نمی‌?(?:یا|آی|ا)د|نیا?و?مد|(?<!(?:سرویس|معلم|راننده|اتوبوس) .*)دیر(?:تر)? (?:می‌?رس|میا|می‌آی)|(?<!\p{L})(?:مشق|دفتر|کیف|کتاب|تکلیف|ناهار|غذا|حال|دارو|نمره|حق|پا|دست|سر|دندون|دندان|گوش|چشم|شکم|گلو)‌?(?:ها)?[یا]?ش(?!\p{L})/u

/** «به معلم پسرم بگو فردا نمیاد» and «براش وقت گذاشت» speak of the son. */
export function namingChild(said: string, reader = ''): string {
  const [, name] = child.exec(reader) ?? []
  // «به فرزندم بگو بسته براش فرستادم»
  if (!name || reader.startsWith(name) || /دوست|هم ?‌?کلاس/.test(reader)) return said
  const told = said.replace(
    /(?<![\p{L}‌])(?:(برا)ی?|(به)|(با)ها?|(دنبال))ش(?![\p{L}‌])/gu,
    (_, forHim, ...others) => `${forHim ? 'برای' : others.slice(0, 3).find(Boolean)} ${name}`,
  )
  const [first = ''] = said.split(/، | و /)
  const isOfChild = ofPupils.test(said) && (told === said || (told.startsWith(first) && ofPupils.test(first)))
  if (child.test(said) || !isOfChild) return told
  // «این جلسه نمیایم سرما خورده»
  const [ours = ''] =
    /^.*?(?<!\p{L})(?:ن?می‌?\p{L}+|ن?دار|ن?داشت|ن?بود)(?:یم|م)(?!\p{L})[،\s]*(?:چون )?/u.exec(said) ?? []
  const theirs = said.slice(ours.length)
  // «امروز دیرتر می‌آییم» speaks of both.
  if (ours && !ofPupils.test(theirs) && !ofPupils.test(ours.replace(/\p{L}*می‌?\p{L}+م(?!\p{L})/gu, ''))) return told
  return ofPupils.test(theirs) ? `${ours}${name} ${theirs.replace(/^که /, '')}` : `${name} ${said.replace(/^که /, '')}`
}

/** «که تو کلاس شلوغ کرده» is nothing that the writer of an apology has done. */
export function childsDeed(clause: string, reader = ''): string | undefined {
  const [, name] = child.exec(reader) ?? []
  const isOurs = child.test(clause) || /(?:م|یم)[.!]?$/u.test(clause) || /(?<!\p{L})(?:من|ما)(?!\p{L})/u.test(clause)
  return name && clause.startsWith('که ') && !isOurs ? clause.replace(/^که /, `که ${name} `) : undefined
}

export const namesChild = (text: string): boolean => child.test(text)

/** «عذرخواهی از معلم پسرم که تکلیفش …»: what is the son's isn't the reader's. */
export const speaksOfChild = (said: string, reader = ''): boolean => child.test(reader) && ofPupils.test(said)

/** «بابت کمکشون» is «بابت کمک شما» to the reader, and «که پدرش فوت کرده» to one who mourns «درگذشت پدر شما». */
export const toldToReader = (noun: string): string =>
  noun
    .replace(/(?<= که )(?:داره|دارد|دارن|دارند)$/u, 'دارید')
    .replace(/(?<=سالگی)‌?ا?شه?(?!\p{L})/u, ' شما')
    .replace(
      /^که (\S+)(?: ر[وا])?(?: تصادف کرده? و)? (?:فوت|درگذشت|مرده?|از دنیا|از دست|به رحمت)(?: .*)?$/u,
      'درگذشت $1',
    )
    .replace(
      /(?<![\p{L}‌])(برا|به|از|با)(?:ی|ها)?(?:ش|شون|شان)(?![\p{L}‌])/gu,
      (_, to) => `${to === 'برا' ? 'برای' : to} شما`,
    )
    .replace(/(?<=[\p{L}‌])های?(?:ش|شون|شان)(?![\p{L}‌])/gu, 'های شما')
    // «درستش می‌کنیم» is about a thing.
    .replace(/[\p{L}‌]+(?![\p{L}‌]| ن?می‌?کن)/gu, (word, at: number) => {
      // «فردا درستش رو می‌فرستیم»
      if (/^(?:درست|سالم|نو)ش$/.test(word) && /^ ر[وا]/.test(noun.slice(at + word.length))) return word
      const plain = plainText(word)
      const [, owned] = theirs.exec(word) ?? []
      return !owned || endsItself.has(plain.replaceAll('\u200c', '')) || isEntry(plain) || isVerb(plain)
        ? word
        : `${owned.replace(/(?<!ا)ه$/, 'هٔ').replace(/(?<=..)ا$/, 'ای')} شما`
    })
