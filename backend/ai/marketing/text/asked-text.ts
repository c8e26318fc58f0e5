import { isAdjective } from '#backend/ai/hub/words/dictionary.ts'
import { isSaid } from '#backend/ai/hub/words/is-said.ts'

// A clause that asks the writer for a text is taken apart: «یه کپشن کوتاه برای کیک تولد می‌خوام» is an order around «کیک تولد».

const films = 'ریلز|ویدیو|کلیپ|فیلم|تیزر|سناریو|فیلم‌?نامه'
const works = `${films}|متن|کپشن|پست|استوری|تبلیغ|آگهی|پیامک|بنر|محتوا|اطلاعیه|نوشته|مطلب|جمله|توضیحات|توضیح|چیز|چی`
const work = `(?:(?:متن|نمونه|سناریو|فیلم‌?نامه) (?=(?:${works})(?: |$)))?(?<work>${works})(?:ی|‌ای| ای|‌?ش)?(?= |$)`
export const wish = '(?:ن?می‌خوا(?:م|هم|یم|هیم|ستم|ستیم)|(?:لازم|نیاز|دوست) (?:دارم|داریم))'
const making =
  '(?:(?:می‌)?(?:بنویس|نویس|بساز|ساز)(?:ید|ین|ی|م|یم)?|(?:(?:درست|آماده|تهیه|تبلیغ) )?کن(?:ید|ین|ی|م|یم)?|ب(?:گ?ذار|زار)(?:م|یم|ید|ین)?|بگیر(?:م|یم)|(?:پیشنهاد )?(?:بده|بدید|بدین|بدی|بزن|بزنید)|بگو)'
const asking = `(?:${wish}|${making})(?= |$)`
/** «نظر بدید» asks the readers. */
const surelyAsking = `(?:${wish}|(?:(?:می‌)?(?:بنویس|نویس|بساز|ساز)|(?:درست|آماده|تهیه) کن|بذار|بگذار)(?:ید|ین|ی|م|یم)?)(?= |$)`
const polite =
  '(?:لطفاً?|خواهشاً?|ببخشید|شرمنده|بی ?‌?زحمت|راستی|ممنون می‌?شم|ممنون می‌شوم|لطف کنید|اگه|اگر|ممکنه|می‌?شه|می‌شود|می‌تونی|می‌تونید|من|به(?= (?:یه|یک) )|دنبال|کمکم? کن(?:ید|ین)?|می‌خواستم ببینم|برام|برامون|برایم|واسم|(?:برای|واسه) (?:من|ما)(?= ))'
const manner =
  '(?:(?:خوب|جذاب|کوتاه|قشنگ|خوشگل|خاص|شاد|زیبا|ساده|رسمی|صمیمی|دوستانه|محترمانه|مودبانه|مؤدبانه|خودمونی|تبلیغاتی|تبلیغی|آموزشی|پیامکی|(?:تلگرام|اینستاگرام|اینستا|واتساپ|دیوار)ی?|مناسب|شیک|خفن|باحال|بامزه|طنز|خنده‌دار|احساسی|عاشقانه|انگیزشی|غمگین|حرفه‌ای|بلند|سریع)|(?:خیلی|کمی|یکم) \\S+|پر ?‌?انرژی|(?:[\\d۰-۹]+|یک|یه|دو|سه|نیم) ?‌?(?:ثانیه|دقیقه|خط|جمله)(?:‌?ای| ای)?|(?:و|ولی|اما)(?= \\S+(?: |$)))(?= |$)'
export const about =
  '(?:برای|برا|واسه|جهت|درباره(?:ٔ|‌ی|ی)?|دربارهٔ|راجع به|راجب(?: به)?|در ?مورد|با موضوع|به مناسبت)(?: این‌? ?که)?'

const opening = new RegExp(
  `^(?:بچه‌ها )?(?:${polite} )*(?:${wish} )?(?:${polite} )*(?:(?:${about}|زیر(?= (?:عکس|پست))) (?<before>.{2,80}?) )??(?:${polite} )*(?:${wish} )?(?:${polite} )*(?<one>(?:یه|یک|ی|این|اینو) )?${work}`,
  'u',
)
/** «عکسای عروسی خواهرم یه کپشن بده» */
const closing = new RegExp(`^(?<before>.+?)(?: رو| را)? (?<one>(?:یه|یک) )${work}`, 'u')
const aside = new RegExp(
  `^ (?:(${asking})|${polite}(?= |$)|${manner}|(?:${works})(?= |$)|با (?:عکس|آهنگ|موزیک|موسیقی|صدا|ایموجی|هشتگ).*)`,
  'u',
)
const link = new RegExp(`^(?: ${about}(?= )|(?= (?:که|از طرف) ))`, 'u')
/** «ریلز از پخت نان» shows the baking. */
const filmed = /^ از (?!امروز|فردا|دیروز|این )/u
const askedWithin = new RegExp(`^(.*?) (?:${polite} )*${surelyAsking}(.*)$`, 'u')
const isWished = new RegExp(`(?:^| )${wish} `, 'u')
/** «…، ساده باشه», «…، ایموجی هم داشته باشه», «…، واسه پیجم می‌خوام» */
const onlyManner = new RegExp(
  `^(?:(?:(?:${manner}|زیاد|ایموجی|هشتگ|لحنش|متنش|هم|فقط) )+(?:داشته باشه|ن?باشه|ن?باشد|بشه)|${about} (?:پیج|کانال|پست|استوری|اینستا)\\S* ${wish}|${wish} (?:تو|توی|در|رو) (?:پیج|کانال|گروه|استوری|اینستا)\\S* ${making})$`,
  'u',
)

/** «ریلز جدیدمون», «تبلیغ ما»: speaks of one that there is. */
const ofKnown =
  /^ (?:(?:جدید|تازه|آخر|قبلی|بعدی|اول|دوم|ما|من|شما|پروژکتور|کال|سینمایی|پیشتاز|سفارشی|معمولی|ویژه|شلوغ|هم|رو|را|با|از|در|تو|توی)(?!\p{L})|(?:جدید|گذاشت|ن?می‌))/u

/** «یه کپشن شاعرانه بنویس»; in «کپشن کیف سفید» it belongs to the thing. */
function adjective(rest: string): string[] | undefined {
  const [all = '', word = ''] = /^ (\S+)(?= |$)/u.exec(rest) ?? []
  const next = rest.slice(all.length)
  return word && isAdjective(word) && (!next || link.test(next) || aside.test(next)) ? [all] : undefined
}

/** Goes past all that only says how the text should be. */
function pastManner(text: string): { rest: string; isAsked: boolean } {
  let rest = text
  let isAsked = false
  for (;;) {
    const [all = '', asked] = aside.exec(rest) ?? adjective(rest) ?? []
    if (!all) return { rest, isAsked }
    isAsked ||= asked !== undefined
    rest = rest.slice(all.length)
  }
}

/** Of these «ریلز …» and «تبلیغ …» are orders by themselves; a «پست» may be the post office. */
const isWork = /^(?:کپشن|متن|ریلز|ویدیو|کلیپ|تبلیغ|آگهی|سناریو)$/
/** «یه متن تشکر از همه بنویس» names what is to be said, «یه متن پر سر و صدا بنویس» how. */
const saying = /^(?:تشکر|تبریک|تسلیت|دعوت|معرفی|عذرخواهی|یادبود|خداحافظی|قدردانی|حمایت)(?!\p{L})/u

/** What a clause says besides asking for a text, in its order; nothing where it asks for none. */
export function besideOrder(clause: string, isFirst: boolean): string[] | undefined {
  if (onlyManner.test(clause) && !isFirst) return []
  const start = opening.exec(clause)
  const found = start ?? closing.exec(clause)
  if (!found?.groups) return
  const { one, work: kind = '' } = found.groups
  // «می‌خوام با عکساش یه فیلم درست کنم»
  const before = (found.groups.before ?? '').replace(new RegExp(`^${wish} `, 'u'), '')
  const { rest, isAsked } = pastManner(clause.slice(found[0].length))
  const linked = link.exec(rest) ?? (films.split('|').includes(kind) ? filmed.exec(rest) : null)
  const isWish = isWished.test(found[0])
  // «می‌خوام یه ریلز از کارگاه بگیرم»
  const topic = rest
    .slice(linked?.[0].length ?? 0)
    .replace(isWish ? / (?:درست کن|بگیر|بساز|بذار|بنویس|بزن|بد)(?:م|یم)$/u : / (?:بده|بدید|بدین|بزنید)$/u, '')
    .trim()
  // «کپشن برای کیک می‌خوام کیلویی …»: the order ends at its verb.
  const within = isAsked ? null : askedWithin.exec(topic)
  const [, asked = topic, behind = ''] = within ?? []
  const others = pastManner(behind)
    .rest.replace(new RegExp(`^ ${about}(?= )`, 'u'), '')
    .trim()
  const isNamed = rest === '' ? one || kind === 'کپشن' : linked && (isFirst || one || isWork.test(kind))
  // «تبلیغ گل‌فروشی رز», «ریلز اسباب‌کشی»; «ویدیوی جدید رسید» is news of a film.
  const isTitled = !ofKnown.test(rest) && (within ? !forReaders(others) : isFirst && !isSaid(rest) && isWork.test(kind))
  // «این ویدیو برای اونه»
  if (one === 'این ' && !isAsked && !isWish && !within) return
  const isSure = isAsked || isWish || (start ? isNamed || isTitled : isNamed && /^(?:کپشن|متن)$/.test(kind))
  // «یه چیزی براش بنویس», but «یه چیزی می‌خوام بگم»
  if (!isSure || (/^چیز?$/.test(kind) && !before && !linked)) return
  const isManner = !isFirst && !linked && !saying.test(asked) && asked.split(' ').length < 6
  // «برای مامانم بنویسم که پرستاره»
  const isOfTopic = others.startsWith('که ') && forReaders(others) === others.slice(3)
  // «روز معلم یه متن برای خانم کریمی»
  const isDay = linked && topic && /^(?:روز|شب|عید|تولد|سالگرد) /.test(before)
  // «برای سالگرد پدرم یه متن دعوت بنویس»
  const invited = before && asked === 'دعوت' ? `دعوت به ${before}` : undefined
  const pieces = invited
    ? [invited, others]
    : isDay
      ? [`${before}${linked[0]} ${asked}`, others]
      : isOfTopic
        ? [before, `${asked} ${others}`]
        : [before, isManner ? '' : asked, others]
  return pieces
    .flatMap((piece) =>
      piece.split(/ (?=که بگ(?:ه|م|یم|ید|ین) )|(?<=^(?:پیج|سایت|صفحه) .+) (?:درباره\S*|راجع به|در ?مورد) /u),
    )
    .flatMap((piece) => {
      const told = forReaders(piece.trim())
      // «سناریو برای ریلز طنز درباره …»
      return told ? (besideOrder(told, true) ?? [told]) : []
    })
}

/** «که مشتری بیاد»: what the text is for. */
const purpose =
  /^که (?:(?!\S*[\d۰-۹])\S+ ){0,5}(?:ب\S{1,6}(?:ه|ن|د|نش|م|یم)|نش(?:ه|ن)|ن?باشه|ن?باشد|باشن|(?:جلب|جذب|زیاد|بیشتر|پر) (?:شه|کنه|کنن))$/u
/** «که بگه فردا تعطیلیم», «که مردم بدونن …» */
const telling =
  /^(?:که )?(?:(?:مردم|همه|مشتری‌ها|مشتریام|بقیه) (?:بدون|بفهم|ببین)(?:ن|ند)|بگ(?:ه|م|یم|ید|ین)|بگوید|بگویم|(?:نشون|نشان|توضیح) (?:بده|بدم|بدیم|بدهیم|دادن))(?: که)? (?=\S)/u
/** «ازش بذارم تو پیج» */
const pointing =
  /^(?:(?:ازش|براش|باهاش|بهش|بذارم|بذاریم|بسازم|بنویسم|بگیرم|(?:تو|توی|در|روی?|برای|برا|واسه) (?:پیج|کانال|گروه|پست|عکس|استوری|اینستا)\S*|(?:پیج|کانال|استوری|پست)\S*(?= که ))(?: |$))+/u

function forReaders(piece: string): string {
  const [where = ''] = pointing.exec(piece) ?? []
  const told = where ? piece.slice(where.length).replace(new RegExp(`^${about} `, 'u'), '') : piece
  return purpose.test(told)
    ? ''
    : told.replace(telling, '').replace(/^که | (?:لطفاً?|رو|را|(?:از|بر|به|باها)ش(?:ون)?)$/gu, '')
}
