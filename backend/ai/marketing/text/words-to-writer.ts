import { withoutGreeting, withoutThanks } from '#backend/ai/hub/text-tools/courtesy.ts'
import { isEntry } from '#backend/ai/hub/words/dictionary.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'
import { findOrders } from '#backend/ai/hub/words/orders.ts'
import { about, besideOrder, wish } from './asked-text.ts'
import { isPriced } from './facts.ts'
import { isGoods, isService } from './things.ts'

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
  [/می‌خوا(?:هم|م) ([^.،\n]{2,40}?) (تشکر|عذرخواهی|خداحافظی|قدردانی) کنم(?!\p{L})/gu, '$1 $2 می‌کنم'],
  [/(تشکر|قدردانی|عذرخواهی|معذرت‌?خواهی|دعوت|خداحافظی) کن(?:ید|ین)?(?!\p{L})/gu, '$1 می‌کنیم'],
  [/(تبریک|تسلیت) بگم$/gu, '$1 می‌گم'],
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

/** Words that stay only where an order wasn't understood. */
const leftover = new RegExp(
  `(?<!\\p{L})(?:نمی‌خوا(?:م|هم) .*(?:باشه|باشد|بگی|بگم)|${wish} (?:بگ|بنویس|بذار)\\S*|نشون بد(?:م|یم)|کپشن|هشتگ|ایموجی|بنویس|بساز|نگو|ننویس|نذار|یه چیزی?(?: \\S+)? (?:بگو|بنویس\\S*)|(?:یه|یک) (?:متن|ریلز|کلیپ|سناریو|آگهی|تبلیغ) .*(?:برای|برا|واسه|${wish})|فقط بگو|مشتری ندار(?:م|یم)|${wish} (?:درباره|راجع) .*(?:حرف|صحبت))(?!\\p{L})`,
  'u',
)

/** «به مشتری‌ها بگو تخفیف دارن»: to them, one says «دارید». */
const ofThem =
  /(?:دار|هست|می‌?\p{L}{1,6}|ب(?!همن)\p{L}{1,5}|شد|کرد|بود|ن(?:ک[ن]|ریز|ذار|گذار|خور|خر|زن|بر|د|یا|ش|باش|گیر))(?:ن|ند)(?!\p{L})/u
const askingThem = /^(?:می‌خوام )?(?:از|به) .{2,30} (?:بخواه|بپرس)(?:ید|ین|م)?(?!\p{L})/u

/** «تو پیجم می‌خوام بگم که …», «توضیح بدم چطور …» */
const sayingIt = new RegExp(
  `(?<=^|[.!؟،] )(?:(?:لطفاً? )?بنویسید که |لطفاً? بگ(?:ید|ین|ویید) که |(?:من |امروز )?(?:(?:تو|توی|در) (?:\\S+ ){1,4}?)?(?:${wish} (?:بهتون |براتون )?(?:(?:تو|توی|در) (?:\\S+ ){1,4}?)?(?:بگ|بنویس|توضیح بد|نشون بد|اعلام کن)(?:م|یم)|(?:توضیح|نشون) بد(?:م|یم))(?: که)? )(?=\\S+ \\S)`,
  'u',
)
/** «می‌خوام داستانش رو بگم», «می‌خوام این نظر رو پست کنم» */
const postingIt = new RegExp(
  `^(?:و )?${wish} (?:(?:داستان|ماجرا|قصه|خاطره|این)\\S*(?: \\S+)?(?: رو| را)? |معرفی‌?(?:ش|شون|شان) )(?:بگ(?:م|یم)|(?:تعریف |پست |استوری |منتشر )?کن(?:م|یم))$|^${wish} (?:یه |یک )?(?:پیج|کانال) \\S+$|^${wish} (?:یه چیزی )?(?:ازش|براش|یادش رو?) (?:(?:یه |یک )?(?:پست|متن|چیزی|یاد) )?(?:کن|بنویس|بذار|بگ)م$`,
  'u',
)

/** «می‌خوام صداش رو روی عکساش بذارم» */
const makingIt = new RegExp(
  `^(?:و )?${wish} .*(?:عکس|فیلم|ویدیو|آهنگ|موزیک|صدا)\\S* .*(?:بذار|بساز|بگیر|پخش کن|درست کن)(?:م|یم)$`,
  'u',
)

/** Where the text will stand: «پیج», «پستش», «پیج آشپزیم». */
const ownPlace =
  /^(?:(?:این|همین|اولین) )?(?:پیج|کانال|سایت|صفحه|استوری|اینستا(?:گرام)?|پست|عکس|گروه|ویدیو|بیلبورد|بنر|تابلو|ویترین|تراکت)‌?(?:م|ام|مون|مان|ش|شون|ها|هام)?$/u
const onPage = /^(?:پیج|سایت|صفحه) (?=\S)/u
const forPlace = / (?:برای|برا|واسه|تو|توی) (?:پیج|کانال|سایت|صفحه|استوری|اینستا)\S*(?: \S+){0,3}$/u

const selling =
  'فروشگاه|مغازه|کافه|کافی ?‌?شاپ|رستوران|سوپر ?‌?مارکت|بوتیک|داروخ[او]نه|پت ?‌?شاپ|گالری|نانوایی|نونوایی|قنادی|گلخ[او]نه|قصابی|مزون|\\S+ ?‌?(?:فروشی|پزی)'
const serving =
  'سالن|آرایشگاه|کارگاه|شرکت|مطب|کلینیک|باشگاه|آموزشگاه|آتلیه|خیاطی|کارواش|نجاری|کفاشی|تراشکاری|دفتر|مهد ?‌?کودک|تعمیرگاه|کانال|(?!لباس|ظرف)\\S+ ?‌?(?:شویی|سازی|سرا|دوزی)'
const trade = `(?:(?:${selling}|${serving})(?:‌?(?:م|ام|مون|مان))?(?= |$))`
const isTrade = new RegExp(`^${trade}`, 'u')
const isSelling = new RegExp(`^(?:${selling})`, 'u')
const mine = /(?:‌ام|‌?م| من| خودم)$/u
const people = /(?:پدر|مادر|مامان|بابا|همسر|شوهر|خواهر|برادر|داداش|پسر|دختر|دوست|عمو|دایی|خاله|عمه|بزرگ)‌?م$/u

/** «کتاب‌فروشیم», «رستورانمون», but not «خیاطی مریم» and «رستوران پدرم» */
const isMine = (name: string): boolean =>
  (mine.test(name) || /(?:مون|مان| ما)$/u.test(name)) &&
  (/ (?:ما|من|خودم)$|(?:فروشی|پزی|شویی|سازی|دوزی)‌?م$/u.test(name) || !isEntry(name.split(' ').at(-1)!)) &&
  !people.test(name)
const oursOf = (name: string): string =>
  mine.test(name) ? `${name.replace(mine, '').replace(/ (?=(?:فروشی|پزی|سازی|شویی)$)/u, '‌')} ما` : name

const ofOurs = new RegExp(`^(${trade}[^،]{0,30}?) که (.+ .+[^ه]یم)$`, 'u')
/** «مغازه ماهی‌فروشیم قزل‌آلای زنده …»; in «کافه‌مون تو بارون» it is one. */
function parted(topic: string): string[] {
  // «پرنده‌فروشیم که طوطی آوردیم»
  const [, shop, news] = ofOurs.exec(topic) ?? []
  if (shop && news) return [shop, news]
  const words = topic.split(' ')
  const end = isTrade.test(topic.replace(onPage, ''))
    ? words.findIndex((_, index) => index < 5 && isMine(words.slice(0, index + 1).join(' ')))
    : -1
  return end < 0 || words.length < end + 3 || /^(?:تو|توی|در|با|از|سر|کنار|که|بعد|قبل|موقع|و)$/.test(words[end + 1]!)
    ? [topic]
    : [words.slice(0, end + 1).join(' '), words.slice(end + 1).join(' ')]
}

/** «کافه‌مون که تازه باز شده»: of a shop or somebody it is said as a sentence. */
const ofSomebody = new RegExp(`^(?:تولد )?(${trade}[^،]{0,30}?|\\S+م(?: \\S+)?) که (?=\\S+ \\S)`, 'u')
/** What an order says of its subject, as readers are told it; `next` is what follows. */
function subjectFor(topic: string, next: string): string {
  const name = topic
    .replace(/^(?:(?:پست|استوری|معرفی|تبلیغ) (?=\S))+/u, '')
    .replace(forPlace, '')
    .replace(ofSomebody, '$1 ')
    .replace(/^(?=(?:کسایی|کسانی|اونایی|آدمایی) که )/u, 'برای ')
    // «آگهی کار»
    .replace(/^کار$/, 'استخدام')
  if (ownPlace.test(name) || /^خود(?:م|مون|مان)$/.test(name)) return ''
  const place = name.replace(onPage, '')
  const isOwn = isTrade.test(place) && isMine(place)
  // «کلاس زبان کودکانم», «تعمیرات موبایلم که سریع انجام می‌دیم»
  const [thing = '', ...more] = place.split(/ (?=که )/)
  const isOffered =
    / /.test(thing) &&
    isMine(thing) &&
    (/^(?:کلاس|دوره|آموزش|تدریس|مربیگری) /.test(thing) || isGoods(thing) || isService(thing))
  const said = isOwn ? oursOf(place) : isOffered ? [thing.replace(mine, ''), ...more].join(' ') : place
  if (!next) return said
  const [first = ''] = next.split(/[،\n]/)
  // «برای پیج گل‌فروشیم، ۲۰ درصد تخفیف»: nothing else says what is sold.
  if (place !== name) return isTrade.test(place) && /^(?:برای|تخفیف|ارسال|[\d۰-۹])/u.test(first) ? said : ''
  // «برای گل‌فروشیم، رز هلندی»: what is sold tells enough; in «خشک‌شویی‌مون، کت و شلوار» it doesn't.
  const isTold =
    isSaid(first) ||
    isService(first) ||
    (isGoods(first) && isSelling.test(place)) ||
    first.startsWith(place.split(' ')[0]!.replace(mine, ''))
  if (isTrade.test(place) && isTold && place.replace(/ (?=فروشی|پزی)/, '‌').split(' ').length < (isOwn ? 4 : 2))
    return ''
  return said
}

/** «من یه مغازهٔ کفش دارم تو بازار رضا» */
const having = new RegExp(
  `^(?:(?:من|ما) )?(?:(?:یه|یک) )?(${trade}(?: (?!و )[\\p{L}‌]+){0,4}?) (?:دارم|داریم)(?= (?:تو|توی|در|سر|کنار|نزدیک) |[،,.\n]|$)`,
  'u',
)
/** «پیج کفش دارم» */
const havingPage = /^(?:من )?(?:یه |یک )?پیج (?:\S+ ){0,4}(?:دارم|داریم)$/u
const introducingMyself = /^(?:(?:پست|متن) )?معرفی خود(?:م|مون|مان)$/u

/** «می‌خوام کیکم رو تبلیغ کنم», «دنبال یه کپشن برای کیکم هستم» */
const asWish = (clause: string): string =>
  clause
    .replace(new RegExp(`^(${about} .+?) ${wish} بنویس(?:ی|ید) که `, 'u'), '$1 یه متن می‌خوام که ')
    .replace(new RegExp(`^(.*?)${wish} (.+?)(?: رو| را|[ ‌]?مو) (?:تبلیغ|معرفی) کن(?:م|یم)$`, 'u'), '$1یه تبلیغ برای $2')
    .replace(/^(.*?)دنبال (.+) (?:هستم|هستیم|می‌گردم|می‌گردیم)$/u, (all, before: string, sought: string) =>
      /^(?:یه |یک )?(?:متن|کپشن|تبلیغ|آگهی|سناریو)/.test(sought) ? `${before}${sought}` : all,
    )

/** «پدرم فوت کرد می‌خوام یه ویدیو بذارم»: few set a comma before what they want of the writer. */
const withWishApart = (text: string): string =>
  text.replace(
    new RegExp(`^([^،.؛!؟\\n]+) (?=${wish} (?:(ازش|براش|تو پیج)|یه|یک|برای|با) )`, 'u'),
    (all, said: string, ofThem) => (ofThem || isSaid(said) ? `${said}، ` : all),
  )

/** Each with the marks that end it. */
const clausesIn = (text: string): [clause: string, mark: string][] =>
  [...withWishApart(text).matchAll(/(.+?)((?:\s*(?:[،؛!؟?\n]|[.,:](?![\d۰-۹]))+\s*)+|$)/gsu)].map(
    ([, clause = '', mark = '']) => [clause, mark],
  )

/** «برای پیج رستوران: …», «برای فروشگاه کفشمون، …» */
const forOwn = new RegExp(`^${about} (${trade}.*|(?:پیج|کانال|سایت|صفحه).*)$`, 'u')

/** What a clause says besides an order, or about its writer; nothing where it speaks to readers. */
function topicsIn(clause: string, isFirst: boolean, isLast: boolean): string[] | undefined {
  if ([postingIt, introducingMyself, havingPage].some((aside) => aside.test(clause))) return []
  const topics = besideOrder(asWish(clause), isFirst) ?? (makingIt.test(clause) ? [] : undefined)
  if (topics || !isFirst || isLast) return topics
  return isSaid(clause) ? undefined : forOwn.exec(clause)?.slice(1)
}

/** «…، یه تبلیغ واسه مغازه‌دارها» */
const somebody =
  /^(?:مشتری|خانم|آقا|مردم|همسایه|دوست|همکار|دانشجو|کارمند|جو[او]?ن|بچه|مامان|مادر|پدر|والدین|\S+[ ‌]دار)(?:‌?(?:ها|ا|هام|ام|ان))?$/u

/** Takes the orders from a text, from its end on: how a subject is told depends on what follows it. */
function withoutOrders(text: string): { told: string; isOrder: boolean; isOrdered: boolean; isNamed: boolean } {
  const clauses = clausesIn(text)
  let told = ''
  let isOrder = false
  let isOrdered = false
  let isNamed = false
  for (const [index, [clause, mark]] of [...clauses.entries()].reverse()) {
    const isFirst = index === 0
    const topics = topicsIn(clause, isFirst, index === clauses.length - 1)
    if (!topics) {
      told = told || !isOrder ? `${clause}${mark}${told}` : `${clause}${mark.replace(/[،.,:\s]+/g, '')}`
      continue
    }
    isOrder = true
    isOrdered ||= isFirst
    for (const topic of topics.flatMap(parted).reverse()) {
      // «تولد خواهرمه، یه کپشن برای عکس بچگیمون», «… یه کلیپ برای تولدش»
      const words = topic.split(' ')
      const isKnown =
        !isFirst &&
        (/^(?:عکس|گروه|پیج|(?:یادبود|تبریک|تسلیت|تشکر|(?:این|اون|همین|همون) \S+|اطلاع(?:‌رسانی)?(?: به)? \S+)$)/.test(
          topic,
        ) ||
          (words.length < 4 && [words[0]!, words.at(-1)!].some((word) => word.endsWith('ش') && !isEntry(word))) ||
          somebody.test(topic))
      const subject = isKnown ? '' : subjectFor(topic, told)
      const isList = mark.includes(':') && topic === topics.at(-1) && !isTrade.test(subject)
      const isSentence = isSaid(subject) && /^[،,]/.test(mark)
      const isHiring = subject === 'استخدام' && !isSaid(told)
      const between = isHiring ? ' ' : isList ? ': ' : isSentence ? '، ' : '\n'
      isNamed ||= isFirst && subject !== ''
      if (subject) told = told ? `${subject}${between}${told}` : subject
    }
  }
  return { told: told.trim(), isOrder, isOrdered, isNamed }
}

/** Takes away what was said to the writer; the text has its half-spaces already. */
export function withoutWordsToWriter(text: string): Told {
  const whole = text.trim()
  const bare = withoutGreeting(whole)
  // «صبحتون بخیر با بوی نون تازه» greets everybody.
  const greeted = /^(?:با|از) |^\S+ (?:بخیر|به خیر)[.!]?$/.test(bare) ? whole : bare
  const { told, isOrder, isOrdered, isNamed } = withoutOrders(greeted)
  // Thanks below a price are for the writer too.
  let rest = isOrder || greeted !== whole || isPriced(told) ? withoutThanks(told) : told
  const [said] = findOrders(rest)
  const isTelling = said?.start === 0 && (said.task === 'tell' || said.task === 'notice')
  if (isTelling) rest = rest.slice(said.end)
  rest = rest
    .replace(sayingIt, '')
    .replace(having, '$1')
    .replace(new RegExp(`^معرفی (?=${trade})`, 'u'), '')
    // «عکس پدربزرگم رو گذاشتم، …»
    .replace(/^(عکس .{2,40}?) (?:(?:رو|را) )?(?:گذاشت|می‌خوام بذار)(?:م|یم)(?=[،.\s]|$)/u, '$1')
  // «برای کلاس یوگای بانوان، شنبه‌ها …»: that is what it is about.
  const named = rest.replace(/^برای (?:فروش )?(?=\S+ \S)/u, '')
  if (named !== rest && !isSaid(rest) && (isGoods(named) || isService(named) || /^عکس /.test(named))) rest = named
  for (const [pattern, by] of doneBySaying) rest = rest.replace(pattern, by)
  const unclear = rest
    .split(/[\n.،؟!]+/)
    .find(
      (piece) =>
        leftover.test(piece) ||
        (isTelling && said.reader !== undefined && ofThem.test(piece)) ||
        askingThem.test(piece),
    )
  rest = rest.replace(/[\s،,]+$/u, '')
  return { text: rest.trim(), isOrdered, isNamed, unclear: unclear?.trim() }
}
