import { withoutGreeting, withoutThanks } from '#backend/ai/hub/text-tools/courtesy.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { latinDigits } from '#backend/core/digits.ts'
import { remembered } from '#backend/core/remembered.ts'
import { withHalfSpaces, withoutEmojis, wordCount } from './request-pieces.ts'
import { stems, toReaders } from './to-readers.ts'

// Whoever wants a film types in one go that they want one, how long it is to be, how it is to be filmed and what is to be said
// in it. Only the last is for a viewer, and nearly all of it can be said as it was typed: people speak in their own films.

export interface FilmRequest {
  /** «یاد بدم», «توضیح بدم» */
  isTaught: boolean
  /** What is to be said, in the order in which it was typed. */
  said: string[]
  /** How it is to be filmed, and for whom. */
  notes: string[]
  /** How long it is to be. */
  seconds?: number
  /** What may be meant for the viewer, or for whoever writes. */
  unclear?: string
}

const oneOf = (...words: string[]) => `(?<![\\p{L}‌])(?:${words.join('|')})(?![\\p{L}‌])`

const figures = { یک: 1, یه: 1, دو: 2, ده: 10, پانزده: 15, پونزده: 15, بیست: 20, سی: 30, چهل: 40, پنجاه: 50, شصت: 60 }
const figure = `[\\d۰-۹]+|${Object.keys(figures).join('|')}`
const works =
  '(?:(?:یه|یک) (?:چیزی(?= (?:بنویس|بگو|بساز))|آموزش(?= (?:کوتاه|ساده|نحوه|طرز))|اطلاع‌?[ ]?رسانی|اطلاعیه|پیام|مطلب|محتوا|پست|استوری|تبلیغ|آگهی|خبر)|ریلز?|ویدی?و|ویدئو|کلیپ|سناریو|تیزر|متن|نریشن|فیلم(?:[‌ ]?نامه)?(?! (?:عروسی|سینمایی|\\S+ ر[وا] دار)))(?:‌?(?:یی|ی|ای))?(?= (?:متن|ریلز?|ویدی?و)|(?![\\p{L}‌]))'
/** «۳۰ ثانیه هم بزنید» and «۵ دقیقه ورزش» are no film's length. */
const length = new RegExp(
  `(?<![\\p{L}\\d۰-۹])(?:(?:تو|توی|در|حدود|زیر|حداکثر) )*(${figure})(?: تا (?:${figure}))? (?:(ثانیه|ث(?!\\p{L}))(?:‌?ای|‌?ست?)?(?! (?:هم |صبر|نگه|بمون|بذار|بجوش|طول|آب |داخل))|دقیقه(?:‌?ای|(?=$|[،,.!؟:\\n]| (?:باشه|بیشتر|درباره|در مورد|راجع|${works}))|(?<=(?:تو|توی|در) (?:یک|یه|۱|1) دقیقه)))(?:(?: هم)? (?:باشه|بیشتر نشه))?`,
  'u',
)

function withoutLength(text: string): { text: string; seconds?: number } {
  const [found, count = '', seconds] = length.exec(text) ?? []
  if (!found) return { text }
  const number = figures[count as keyof typeof figures] ?? Number(latinDigits(count))
  return { text: text.replace(found, ' ').replace(/ {2,}/g, ' '), seconds: seconds ? number : number * 60 }
}

const qualities =
  'کوتاه|تبلیغاتی|آموزشی|باحال|صمیمی|شاد|هیجانی|شیک|قشنگ|جذاب|حرفه‌ای|ساده|خوب|رسمی|دوستانه|خودمونی|گرم|آرام|آروم|آهسته|شمرده|واضح|سریع|جدید|خیلی|کوتاهم'
const sayings =
  'بگ(?:م|یم)|بگوی(?:م|یم)|(?:نشون|نشان|یاد|توضیح|آموزش) (?:(?:ب|می‌)د(?:م|یم|هم|هیم|ه|ید|ین)|ده(?:م|یم))|(?:معرفی|تبلیغ|صحبت|اعلام) کن(?:م|یم)|حرف بزن(?:م|یم)'
const wants = 'می‌خوا(?:م|یم|ستم|ستیم|هم|هیم)|(?<!باید .*)بنویس(?:ید|ین)?|بگ(?:و|ید|ین)(?= (?:برای|واسه|که))'
const making =
  '(?:لازم|نیاز) دارم|(?:ب?ساز|بگیر|بذار|ضبط کن|درست کن|تهیه کن)(?:م|یم|ید|ین)|بساز|بد(?:ه|ید|ین|م)|بهم|برام|برامون|لطفاً?|ممنون|معرفی|می‌شه'
const before =
  '(?:یه|یک|این|اینو|اینم|رو|را|هم|و|لطفاً?|برام|برامون|تو|توی|در|برای|واسه|چی|چه|آخرش|آخرشم|اولش|بعد|بعدش|اگه|(?<=^)می‌شه) '
/** Behind these begins what is told; «می‌خوام از همه تشکر کنم» keeps its own. */
const behind = `با موضوع|(?:یه|یک) (?:چیزی|جوری)|برای|واسه|برا|که|این‌?که|درباره\\S*|در مورد|راجع به|(?<!می‌خوا\\S+ )از(?! طرف| \\S+ تا )|(?:یه|یک)(?= (?:${works}|${qualities}))|چی(?: شد)?|رو|را|و(?= (?:${qualities}))|توش|روش(?=$| می‌خوا)`
const order = new RegExp(
  `(?<![\\p{L}‌])(?:${before})*(?:${works}|${sayings}|${wants})(?: (?:${works}|${sayings}|${wants}|${making}|(?:${qualities})(?:ش|شون|م)?|${behind}))*(?![\\p{L}‌])`,
  'gu',
)
/** «برای پیجم که گلدون می‌فروشم», «واسه پیج آشپزیم» */
const page =
  /(?<!\p{L})(?:برای|واسه|تو|توی) (?:پیج|صفحه|کانال|اینستا(?:گرام)?)‌?(?:ام|م|مون)?(?: که | \S+م(?= |$)|(?= |$))/u

const ofMaking = new RegExp(
  oneOf(
    '(?:جلوی?|پشت|رو به|تو|توی) دوربین\\S*',
    '^(?:فقط )?صدای \\S+',
    'کادر',
    'آینه',
    'زیرنویس',
    'آهنگ',
    'با موسیقی',
    'موزیک',
    'صداگذاری',
    'گوینده',
    'لحن\\S*',
    'مخاطب\\S*',
    'تایم ?‌?لپس\\S*',
    'شمارش معکوس',
    'بدون (?:حرف|صدا|کلام|نشو?[او]?ن دادن)',
    'حرف (?:زیاد )?ن?می‌?زن\\S+',
    'حرف نزن\\S+',
    'فقط نوشته',
    'روی? تصویر',
    'دیده ش\\S+',
    'معلوم (?:نباشه|نشه|باشه)',
  ),
  'u',
)
/** «صدای کاغذ باشه», «دخترم بپوشه بچرخه»; «لباس نپوشیده باشه» is for viewers. */
const wished = new RegExp(
  `${oneOf('صدا\\S*|نور|حس|فضا\\S*|خنده|مرحله|قدم|نکته|متن|نوشته|پس‌زمینه|موسیقی|رنگ‌ها', 'گریه‌?دار|خسته‌?کننده|طولانی|شلوغ')}.*${oneOf('ن?باش(?:ه|ن|د)|نشه|نده')}|${oneOf('(?:دختر|پسر|مادر|پدر|مامان|بابا|همسر|خواهر|خود|شاگرد)‌?(?:م|مون)')}.*${oneOf('ب(?:گیره|زنه|پوشه|چرخه|ذاره|خنده|سازه|کشه|گه)')}`,
  'u',
)
const ruled = new RegExp(
  oneOf(
    'باید|نباید|اگ[هر]',
    'تا|که|چ(?:را|طور\\S*|جوری|گونه|ی?کار|ه)|آموزش|طرز|نحوه|روش',
    'وقتی|شاید|ممکنه|بهتره|قراره|ن?می‌تون\\S+|نذار\\S*',
  ),
  'u',
)
/** What is to be seen, or to come last: «توی ویدیو دخترم می‌پوشه», «آخرشم دو مدل چاقومو نشون بدم» */
const inFilm =
  /^(?:(?:تو|توی|در) (?:ویدیو|ویدئو|فیلم|کلیپ|ریلز)|توش|داخلش|دوست دار(?:م|یم))(?!\p{L})(?! چی)|(?:^|می‌خوا(?:م|یم) )(?:اول|آخر|بعد|مراحل)\S* .*نشو?[او]?ن بد|(?:فیلم|تایم ?‌?لپس|timelapse) (?:می‌گیر|گرفت)\S+|^(?:(?:یه |یک )?(?:فیلم|ویدیو|عکس)\S*|ازش|قبل و بعد\S*) .*(?:ر[وا] دار|گرفت)(?:م|یم)$/iu
const manner = new RegExp(
  `^(?:(?:${qualities}|با|ولی|شوخی|خنده|لحن|تند|و|راست|حسینی|رک|جدی|باکلاس|آرامش|انرژی|پرانرژی|محترمانه|احساس|نباشه|باشه|نشه|زیاد|خیلی|بدون نصیحت)(?: |$))+$`,
  'u',
)
/** «چرا پیش‌پرداخت می‌گیرم ولی با شوخی» */
const mannerBehind =
  /(?<=\S \S+) (?:(?:ولی|اما|فقط|یه کم|کمی) )*(?:با|به) (?:لحن \S+|شوخی|خنده|حوصله|(?:زبون|زبان) \S+)$/u
/** Whom somebody serves is told to nobody of them: «مشتریای پیر زیاد دارم». */
const ofCustomers = /(?<!\p{L})(?:مشتری|شاگرد|هنرجو|بیمار)‌?(?:ا|ها)\S* .*(?<!\p{L})دار(?:م|یم)$/u
/** So begins in a draft what its user has wished of the film. */
export const noteMark = 'یادداشت: '

const people =
  '(?:پدر |بقیه |همه )?(?:مادر|پدر|مشتری|بچه|دانشجو|کارمند|خانم|آقا|مامان|شاگرد|دانش‌آموز|هنرجو|نوجوان|سالمند|مبتدی|فروشنده|همکار|راننده|جوان|کارگر)‌?(?:ها|ا|ان)'
/** «برای مادرها», «به دانش‌آموزان یازدهم», «برای کسایی که پشت میز می‌شینن» */
const toPeople = new RegExp(`^(?:برای|واسه|به) (?:${people}(?:ی? \\S+)?|(?:کسایی|کسانی|اونایی) که .+)$`, 'u')

const isNote = (piece: string) =>
  ofMaking.test(piece) || manner.test(piece) || ofCustomers.test(piece) || (wished.test(piece) && !ruled.test(piece))

/** What nobody says to a viewer: it speaks of the film, or of whoever makes it. */
const ofWriter = new RegExp(
  oneOf(
    works,
    'چالش|ایده|بیننده|سوژه|هوک|انگار|یه جوری|در پایان|آخرشم?',
    'می‌خوا(?:م|یم|ستم)|دلم می‌خواد|نگو|ننویس|بگو|بنویس|بساز|نکن',
    'بدون این‌?که|لو (?:بد|ند)\\S+|نشا?و?ن (?:ب?ده|می‌ده)(?:د|ه|ن|ند)',
    '[بن](?:گ|د|ذار|ساز|خر|زن|پرس|گیر|نویس|فروش|فرست)م',
    '(?:درس|نکته|حرف|چیز)‌هایی',
  ),
  'u',
)
/** An occasion without its words, and what is to be acted: «وقتی مشتری می‌گه گرونه», «یه پسر جوون میاد …». */
const unsaid =
  /^(?:(?:نه|(?:کار|محصول|محصولات|عکس|عکسا)م)$|(?:برای )?جذب (?!نیرو)|(?:خوش‌?[ ]?آمد|خداحافظی|قدردانی|تبریک|تسلیت|جواب|پاسخ) (?!.*(?:می‌کن|می‌گ))|(?:وقتی|لحظه‌ای که|یکی|(?:یه|یک) (?:پسر|دختر|مرد|زن|خانم|آقا|مشتری|بچه)\S*|مشتری)(?!\p{L})[^،]*(?:می‌|میاد|که))/u

const doneBySaying: [RegExp, string][] = [
  [/(تشکر|قدردانی|عذرخواهی|خداحافظی|دعوت) کن(م|یم)(?!\p{L})/gu, '$1 می‌کن$2'],
  [/(تبریک|تسلیت) بگ(م|یم)(?!\p{L})/gu, '$1 می‌گ$2'],
  // «معرفی مغازه‌ام که عطاریه»
  [/^معرفی (\S+م) که /u, '$1 '],
  [/^معرفی (?:(?:کوتاه|مختصر) )?(?=\S+(?: \S|:))/u, ''],
  [/^خودم(?:و| ر[وا])? به عنوان ([^،]+)$/u, '$1 هستم'],
  [/^خودم: /u, ''],
  [/^(?:موضوع\S*|نوشتهٔ? (?:آخر\S*|پایان\S*|روش|روی تصویر)): /u, ''],
  [/^(?:آموزش )?این‌?که (?=.*(?:چرا|چطور|چجوری|چه )(?!\p{L}))/u, ''],
  [/قبل بعد/u, 'قبل و بعد'],
  [/^تبریک ((?:روز|عید|شب|سال|نوروز|یلدا)(?: \S+)?) از طرف /u, '$1 مبارک، از طرف '],
  [/^(?:(?:اولین|دومین) حرف|حرف آخر|چیزی که مشتری باید بداند|نشانی یا راه سفارش): /u, ''],
  [/^تشکر از (?!.*می‌کن)/u, 'ممنون از '],
]

const sentenceEnds = /\n+| \+ (?=\p{L})|(?<=[؟?!])\s*|[؛;]+|(?<![\d۰-۹])[،,]|[،,](?![\d۰-۹])|\.(?=\s|$)/u
/** «می‌خوام فیلم بره‌ها رو بذارم», «می‌شه یه سناریو برای تیم فروشمون بدین؟» */
const asked =
  / (?:ر[وا] )?(?:بذار|بساز|بگیر|ضبط کن)(?:م|یم)(?= |$)| (?:بد(?:ه|ید|ین)|بنویس(?:ید|ین)?|بساز(?:ید|ین)?)[؟?]?$/gu

const hidden = '\u0000'
const tones = /(?<!\p{L})(?:باحال|صمیمی|شاد|هیجانی|شیک|رسمی|دوستانه|خودمونی|گرم|آرام)(?!\p{L})/gu

const shop =
  /^(\S*(?:گاه|مغازه|کافه|رستوران|فروشی|سالن|مطب|کارواش|گالری|مزون|کلینیک))‌?(?:م|ام) (?=(?:تو|توی|در|سر|کنار|نزدیک) )/u

/** «نحوهٔ … رو به خانم‌ها یاد بدم» */
const ofWhom = new RegExp(` ر[وا] به ${people}$`, 'u')

/** «برای آرایشگاهم تو کرج», «از کیک شکلاتی جدیدم» */
const asSubject = (told: string): string =>
  isSaid(told)
    ? told
    : told
        .replace(ofWhom, '')
        // «آموزش به سالمندا که فونت رو بزرگ کنن»
        .replace(/ که /.test(told) ? / ر[وا]$/u : / ر[وا](?= |$)/gu, '')
        .replace(/(?<=\p{L}{3}[متش])(?<!(?<!\p{L})مانت)و$/u, '')
        .replace(/^(?:برای|واسه|درباره\S*|در مورد) /u, '')
        .replace(/^معرفی (?=\S+ \S)/u, '')
        // «واسه قنادیم»
        .replace(/^(\S+(?:ادی|فروشی|شویی|دوزی|سازی|پزی|گاه))م$/u, '$1 ما')
        .replace(shop, '$1 ما ')

/** «فالوورای جدید که بدونن ما کی هستیم», «روز پدر به همه باباها» */
const ofPurpose = new RegExp(
  `که (?:.* )?[بن](?:${stems}|دون|فهم|ترس)(?:ن|ند|ه|اد)(?![\\p{L}‌])|^(?:روز|عید|شب|هفتهٔ?) .*(?: به | از طرف )`,
  'u',
)
const asksHow = /(?<!\p{L})چ(?:را|طور|جور|گونه|ی?کار)/u
/** «یه فضای صمیمی» behind what is told is no fact. */
const isVague = (told: string, before: number): boolean =>
  before > 0 && /^(?:یه|یک) [^\d۰-۹]+$/u.test(told) && !isSaid(told)

/** «می‌خوام مردم هوس کنن بیان» */
const goal = /(?<![\p{L}‌])(?:کنن|بیان|بدونن|بفهمن|ب?شه)$/u

/** «هنرجو جذب کنم», «مقایسه کنیم»: what somebody wants to do, and doesn't yet say. */
const isWish = (told: string): boolean => subjunctive.test(told) && !ruled.test(told)
const subjunctive = new RegExp(
  `(?<![\\p{L}‌])(?:ن?کن(?:م|یم|ه|ن|د|ند)|ن?ب?ش(?:م|یم|ه|ن|ود)|(?!(?:نرم|بدن|بره|برند|بیان|نگه)(?![\\p{L}‌]))[بن](?:${stems}|تون|دون|فهم|ترس|شناس|شن|کش)(?:م|یم|ه|ن|ند))(?![\\p{L}‌])`,
  'u',
)

/** «چطور … بفهمن» is asked by those who see it. */
const toViewers = (told: string): string =>
  // «آموزش به سالمندا که …» speaks of them.
  /^آموزش (?:به|برای) .* که /.test(told)
    ? told
    : toReaders(told).replace(/(?<=(?:چطور|چجوری|چگونه|چه |چی ).*(?<!\p{L}))([بن]\p{L}{2,}?)(?:ن|ند)$/u, '$1ید')

const trim = (text: string) => text.replace(/^(?:[\s،,.:؛-]|و )+|[\s،,.:؛]+$/gu, '')

export const readFilmRequest = remembered((request: string): FilmRequest => {
  const typed = withoutThanks(withoutGreeting(withHalfSpaces(withoutEmojis(request).trim()))).replace(
    /^(?:ببین(?:ید|ین)?|ببخشید|راستش|خب|آقا)،? /u,
    '',
  )
  const { text, seconds } = withoutLength(typed.replace(/ لطفاً? (?=\S+ \S+ باشه)/u, '، '))
  const read: FilmRequest = {
    isTaught: /(?<!\p{L})(?:یاد بد|توضیح بد|(?:ریلز|ویدیو|کلیپ|فیلم) آموزشی)/u.test(text),
    said: [],
    notes: [],
    seconds,
  }
  const clauses = text
    .replace(/\([^()]*\)/g, (inside) => inside.replace(/[،,]/g, hidden))
    .split(sentenceEnds)
    .map((clause) => trim(clause.replaceAll(hidden, '،').replace(page, ' ')))
  for (const whole of clauses) {
    // Of «یادداشت: ۳۰ ثانیه» only the mark is left here.
    if (`${whole}: `.startsWith(noteMark)) {
      const note = trim(whole.slice(noteMark.length))
      if (note) read.notes.push(note)
      continue
    }
    const [behind = ''] = mannerBehind.exec(whole) ?? []
    if (behind) read.notes.push(behind.replace(/^ (?:ولی|اما) | /u, ''))
    const clause = whole.slice(0, whole.length - behind.length)
    const [phone] = /[\d۰-۹+][\d۰-۹ -]{8,}[\d۰-۹]/.exec(clause) ?? []
    if (inFilm.test(clause)) {
      read.notes.push(clause)
      continue
    }
    const orders = clause.match(order) ?? []
    const rest =
      orders.length > 0 ? clause.replace(order, '\n').replace(/می‌(?:خوا|شه)/.test(clause) ? asked : '', '\n') : clause
    const style = orders.join(' ').match(tones)
    if (style) read.notes.push(`لحن ${style.join(' و ')}`)
    const pieces = rest
      .split('\n')
      .map(trim)
      .filter((piece) => /[\p{L}\p{N}]/u.test(piece) && !piece.endsWith('…'))
    const isOrdered = orders.length > 0
    for (const [index, piece] of pieces.entries()) {
      const told = doneBySaying.reduce((rest, [pattern, by]) => rest.replace(pattern, by), piece)
      // «ریلز آموزشی برای مادرها: چطور …», «یه ویدیو برای پدر مادرها که چطور …»
      const [, whom = '', lesson = ''] = (isOrdered && /^([^:]+?)(?::| که(?= چ)) (.+)$/su.exec(told)) || []
      const isLead = whom !== '' && toPeople.test(`برای ${whom}`)
      const isGoal = isOrdered && /^می‌خوا/.test(clause) && goal.test(piece) && wordCount(piece) < 5
      // «یه ویدیو کوتاه» behind what is told is an order; whatever stands around it then may belong to it.
      const isAnother = isOrdered && read.said.some((one) => !/م$/.test(one))
      const isRest =
        (isAnother && !asksHow.test(told)) ||
        (isOrdered && index < pieces.length - 1 && !isSaid(told) && !/^(?:برای|واسه) |م$/.test(told))
      if (isLead) {
        read.notes.push(`برای ${whom}`)
        read.said.push(toViewers(lesson))
      } else if (
        isNote(piece) ||
        isGoal ||
        (isOrdered && toPeople.test(isAnother ? piece.replace(/^(?!برای |واسه |به )/u, 'برای ') : piece))
      ) {
        if (wordCount(piece) > 1 || !wished.test(piece)) read.notes.push(piece)
        if (phone && piece.includes(phone)) read.said.push(`شمارهٔ تماس: ${phone}`)
      } else if (
        ofWriter.test(told) ||
        unsaid.test(told) ||
        isWish(told) ||
        isRest ||
        isVague(told, read.said.length) ||
        (isOrdered && ofPurpose.test(told))
      ) {
        // «فرقشو بگم» speaks of what is said anyway.
        if (!/^\S+شو$/.test(told)) read.unclear ??= told
      } else read.said.push(toViewers(isOrdered || read.said.length === 0 ? asSubject(told) : told))
    }
  }
  return read
})
