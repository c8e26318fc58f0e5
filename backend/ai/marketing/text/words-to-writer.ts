import { withoutGreeting, withoutThanks } from '#backend/ai/hub/text-tools/courtesy.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { isPriced } from './facts.ts'
import { having, ownShopIn, subjectFor } from './own-shops.ts'
import { asksForText, stretchesIn } from './stretches.ts'
import { toReaders } from './to-readers.ts'

// People speak to the writer as they would to a person: «سلام، یه کپشن برای … می‌خوام، ممنون». None of that is for readers.

export interface Told {
  /** What readers are to be told. */
  text: string
  /** Somebody has asked for a text, and not just written one. */
  isOrdered: boolean
  /** The first line is what the text was asked for. */
  isNamed: boolean
  /** What could only have been meant for the writer, and wasn't understood. */
  unclear?: string
}

/** What one does by saying it: «از همه تشکر کن» is «از همه تشکر می‌کنیم». */
const doneBySaying: [RegExp, string][] = [
  [/[،\n] ?(?:(?:یه|یک) )?(?:ویدیو|ریلز|کلیپ|فیلم|متن|کپشن|پست|سناریو)\S*(?: \S+)? می‌خوا(?:م|یم)$/gu, ''],
  [/(^|[،\n] ?)می‌خوا(?:م|یم) (?=[^،\n]*(?:تشکر|عذرخواهی|خداحافظی|قدردانی) کن(?:م|یم)(?!\p{L}))/gu, '$1'],
  [/^به [^،\n]{2,40} (?:خبر بد(?:ه|ید|ین)|بگ(?:و|ید|ین)) که /gu, ''],
  [/(^|[،\n] ?)می‌خوا(م|یم) (?:بهش|بهشون|بهشان) (تبریک|تسلیت) بگ(?:م|یم)(?: (?:تو|توی|در) \S+)?$/gu, '$1$3 می‌گ$2'],
  [/^می‌خوا(م|یم) (.+?)(?: ر[وا])? بفروش\1(?!\p{L})/gu, 'فروش $2'],
  [/(تشکر|عذرخواهی|خداحافظی|قدردانی) کنم(?!\p{L})/gu, '$1 می‌کنم'],
  [/(تشکر|قدردانی|عذرخواهی|معذرت‌?خواهی|دعوت|خداحافظی) کن(?:ید|ین|یم)?(?!\p{L})/gu, '$1 می‌کنیم'],
  [/(تبریک|تسلیت) بگم$/gu, '$1 می‌گم'],
  [/(معذرت|عذر) بخوا(م|یم)$/gu, '$1 می‌خوا$2'],
  [/^تبریک (?:برای|واسه) ((?:عروسی|ازدواج|عقد|نامزدی|تولد|قبولی)[^،.\n]*)/gu, '$1 مبارک'],
  // «ویدیو برای تبریک نوروز به مشتری‌ها», «تبریک روز مهندس به همکارام»
  [
    /^تبریک ((?:روز|عید|شب|سال|نوروز|یلدا)[^،.\n]*?) به [^،.\n]*(?:(?<![هق])ا[مشی]|[مت]ون)(?: [^،.\n]+)?$/gu,
    '$1 مبارک',
  ],
  [/^تبریک ((?:روز|عید|شب|سال|نوروز|یلدا)[^،.\n]*?) به ([^،.\n]+)$/gu, '$1 را به $2 تبریک می‌گوییم'],
  [
    /^تبریک ((?:روز|عید|شب|سال|نوروز|یلدا|تولد|سالگرد)(?: (?!(?:به|برای|واسه|توی?|در|از|با) )[^\s،.]+){0,3})$/gu,
    '$1 مبارک',
  ],
  [/^تشکر از (?=\S+ ?\S*)(?!.*(?:تشکر|ممنون|می‌کن))/gu, 'ممنون از '],
  [/(تبریک|تسلیت|خوش‌?آمد|خیر مقدم) (?:بگو|بگید|بگین|بگویید)(?!\p{L})/gu, '$1 می‌گوییم'],
]

/** What is surely no post: an order of which a part was taken for its subject. */
const leftover =
  /(?<!\p{L})(?:کپشن|هشتگ|ایموجی|بنویس|نگو|ننویس|نذار|(?:خیلی|زیاد) \S+ نباشه|(?:قیمت|شماره) ن(?:زن|ذار)|مشتری(?:ا|‌ها|ام|‌هام) (?:بدون|بفهم|سردرگم|فکر)|^(?:پیامک|بنر|اس‌?[ ]?ام‌?[ ]?اس|تراکت|استوری|توش|روش|ازش|بهش|باهاش)|ممنون از [^،.]* و (?:یه|یک)|(?:یه|یک) (?:متن|ریلز|کلیپ|سناریو|آگهی|تبلیغ)|می‌خوام .*(?:عکس|متن|پیج)|حرف بزنم|صحبت کنم|ادعا[^،.]* نکن|^ ?ببین (?:یه|یک)|بذارم تو سایت)(?!\p{L})/u

/** «به مشتری‌ها بگو تخفیف دارن»: to them, one says «دارید». */
const toThem = /(?<!\p{L})(?:از|به) (?!من |ما ).*(?:بگ|بخواه|بپرس)(?:و|ید|ین|م|یم)?(?: که)?$/u
const ofThem =
  /(?:دار|هست|می‌?\p{L}{1,6}|ب(?!همن)\p{L}{1,5}|شد|کرد|بود|ن(?:ک[ن]|ریز|ذار|گذار|خور|خر|زن|بر|د|یا|ش|باش|گیر))(?:ن|ند)(?!\p{L})/u

/** How long a film is to be. */
const duration =
  /(?:(?<=^|[،.\n]) ?)?(?:(?:تو|توی|در|حدود) )?(?:[\d۰-۹]+ تا )?(?:[\d۰-۹]+|سی|شصت|پانزده|پونزده) ثانیه(?:‌?ای|‌?ست?|‌ست)?(?: (?:بیشتر نشه|باشه))?(?!\p{L})/gu

/** Where it is to stand: «…، ۱۸ میلیون، دیوار». */
const platform =
  /[،.] ?(?:برای )?(?:دیوار|شیپور|ایتا|روبیکا|بله|استوری|تلگرام|واتساپ|اینستا(?:گرام)?|پیامک|بنر|(?:گروه|کانال) (?:تلگرام\S*|واتساپ|ساختم[او]ن|محله?|مجتمع|شهرک|مدرسه|مادر\S*|همسایه\S*|\p{L}{3,}(?:ا|‌ها|ان)ی?)(?: \S+)?)[.،]?$/u

/** Takes away what was said to the writer, and sets the commas that people leave out; the text has its half-spaces already. */
export function withoutWordsToWriter(text: string): Told {
  const whole = text
    .replace(platform, '')
    .replace(duration, ' ')
    .replace(/ {2,}/g, ' ')
    .replace(/ ?([،.]) ?(?=[،.])/g, '')
  const bare = withoutGreeting(whole)
  // «صبحتون بخیر با بوی نون تازه» greets everybody.
  const { stretches, doubt } = stretchesIn(/^(?:با|از) |^\S+ (?:بخیر|به خیر)[.!]?$/.test(bare) ? whole : bare)
  const toWriter = stretches.filter(({ isTold }) => !isTold).map((one) => one.text)
  const isOrdered = toWriter.some(asksForText)
  // «مادربزرگم ۹۰ ساله شد، یه کپشن برای عکس دسته‌جمعی‌مون»: readers see that photo.
  const isPhoto = (text: string, before = '') => /^عکس/.test(text) && /(?:برای|واسه)$/.test(before)
  const told = stretches.filter(
    ({ isTold, text }, index) => isTold && !(index > 1 && isPhoto(text, stretches[index - 1]!.text)),
  )
  // «برای کلاس یوگا، شنبه‌ها …», «برای فروشگاه کفشمون، بوت زمستونی رسید», «برای عکس اولین برف»
  const [forWhat = ''] = isOrdered
    ? []
    : (/^(?:برای?|واسه) (?:فروش )?(?=[^،؟]+،|عکس )/u.exec(told[0]?.text ?? '') ?? [])
  const isFor = forWhat !== '' && !isSaid(told[0]!.text.split('،')[0]!)
  if (isFor) told[0] = { ...told[0]!, text: told[0]!.text.slice(forWhat.length) }
  const isNamed = isFor || (isOrdered && stretches[0]?.isTold === false)
  let rest = ''
  for (const [index, one] of [...told.entries()].reverse()) {
    const [named = ''] = one.text.split(/[،:] |\n/)
    const first = index === 0 && isNamed ? ownShopIn(named) : named
    const behind = one.text.slice(first.length).replace(/^[،:\s]+/, '')
    const subject = index === 0 && isNamed ? subjectFor(first, [behind, rest].filter(Boolean).join('، ')) : first
    const said = subject ? subject + one.text.slice(first.length) : behind
    const between = /[.!؟?]/.test(one.mark)
      ? `${one.mark.trim()} `
      : /:/.test(one.mark)
        ? ': '
        : isSaid(said)
          ? '، '
          : '\n'
    const end = one === stretches.at(-1) ? one.mark.replace(/[،,:\n]/g, '') : (/[؟?!]/.exec(one.mark)?.[0] ?? '')
    rest = said && rest ? `${said}${between}${rest}` : said ? `${said}${end}` : rest
  }
  const isHiring =
    toWriter.some((said) => /استخدام|دعوت به همکاری/.test(said) && !/خودم|استخدام نیست/.test(said)) &&
    !/استخدام|نیاز|دنبال/.test(rest)
  // Thanks below a price are for the writer.
  if (isPriced(rest)) rest = withoutThanks(rest)
  rest = `${isHiring ? 'استخدام ' : ''}${rest}`.replace(having, '$1')
  for (const [pattern, by] of doneBySaying) rest = rest.replace(pattern, by)
  // «پیامک تبریک عید که آخرش تخفیف هم باشه»
  const lostWish = /تبریک|مبارک|تسلیت/.test(rest)
    ? undefined
    : toWriter.find((said) => /(?:تبریک|تسلیت|پیامک|پیام) (?:تولد|عید|روز|سال|شب|نوروز|یلدا|بازگشایی)/.test(said))
  // «پسرخاله‌م کنکور قبول شد، یه تبریک براش بنویس»
  if (toWriter.some((said) => /تبریک/.test(said)) && isSaid(rest) && !/تبریک|مبارک/.test(rest)) rest += '\nتبریک می‌گم!'
  const isAboutThem = toWriter.some((said) => toThem.test(said)) && ofThem.test(rest)
  const unclear =
    doubt ??
    lostWish ??
    toWriter.find((said) => /حرف بزنم|صحبت کنم/.test(said)) ??
    (isAboutThem ? rest : rest.split(/[\n.،؟!]+/).find((piece) => leftover.test(piece)))
  rest = rest.replace(/^(?:درباره(?:ٔ|‌ی)? )?این‌? ?که (?=چرا|چطور)|^درباره(?:ٔ|‌ی)? این‌? ?که /u, '')
  return { text: toReaders(rest.trim()), isOrdered, isNamed, unclear: unclear?.trim() || undefined }
}
