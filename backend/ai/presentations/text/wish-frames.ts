import { latinDigits } from '#backend/core/digits.ts'
import type { SlideContent } from '../slide-content.ts'
import { line, placesOf, which } from './line-changes.ts'
import { isMoment, readFigure, readPair } from './numbers.ts'
import { pointsOf } from './outline.ts'

// «نکته دوم رو حذف کن مطمئن نیستم درست باشه», «رضا رفته به جاش بنویس حامد»: the frames in which people put what the readers of wishes
// know in fewer words.

/** The same in other words, for these lines; nothing where the frame doesn't fit them. */
type Frame = [frame: RegExp, said: (found: string[], lines: readonly string[]) => string | undefined]

const ordering =
  /(?:^| )(?:ب?کن|بنویس|بذار|بزن|اضافه|بیار|ببر|فقط|بجز|به جز|مگه|ولی|ستون|ردیف|یه طرف)(?:ید|ین|ش|ی)?(?: |$)|[\d۰-۹«:]/u

/** Its longest beginning that a line says. */
function named(told: string, lines: readonly string[]): string | undefined {
  const words = told.split(' ')
  const ends = words.map((_, at) => words.slice(0, at + 1).join(' ')).reverse()
  return ends.find(
    (words) => words.length > 2 && lines.some((text) => placesOf(latinDigits(words)).test(latinDigits(text))),
  )
}

const deed =
  '(?:.+? )?(?:(?:حذف|پاک)(?:ش|شون)? کن|بردار|برش ?دار|(?:رسمی|جدول|نمودار|خودمونی|کوتاه|خلاصه)\\S*(?: ?تر\\S*)? (?:کن|بنویس|بشه))(?:ید|ین|ش)?'

const timeWords =
  '(?:[\\d۰-۹:]+|(?:یک|دو|سه|چهار|پنج)?[ \u200c]?شنبه|جمعه|فروردین|اردیبهشت|خرداد|تیر|مرداد|شهریور|مهر|آبان|آذر|دی|بهمن|اسفند|ساعت|صبح|ظهر|عصر|شب|اول|آخر|نیمه|و نیم|تا)'
const moment = new RegExp(`^${timeWords}(?: ${timeWords})*$`, 'u')

const frames: Frame[] = [
  // «اینستا عوض شده laleh.mezon2 هست», «ایمیل شد sales@sib.ir»
  [
    /^(\S{3,})(?:مون|م|ش)? (?:(?:عوض|تغییر) (?:شده?|کرده?)|شده?|بشه|رو بکن)،? (?:به )?(@?[a-z][\w.@/:-]{3,})(?: (?:هست|شده?|است|شه|بشه))?$/iu,
    ([name = '', value], lines) => {
      const [old, another] = lines.filter((text) => {
        const pair = readPair(text)
        return pair?.label.startsWith(name) && /^@?[a-z][\w.@/:-]+$/i.test(pair.value)
      })
      return old && !another ? `به جای «${old}» بنویس «${readPair(old)!.label}: ${value}»` : undefined
    },
  ],
  // «حرکت افتاد پنجشنبه ساعت ۶ صبح», «شروعش بشه ۱۵ فروردین ۱۴۰۴» beside «شروع: اول اسفند»
  [
    /^(\S+(?: \S+)?) (?:شده?|افتاده?|بشه|می ?شه|باشه|رو بکن|رو بذار|رفت)(?: (?:به|برای))? (.+?)(?: (?:درستش|اصلاحش|عوضش) کن(?:ید|ین)?)?$/u,
    ([name = '', value = ''], lines) => {
      const isIt = (label: string) => label === name || label === name.replace(/ش$/, '')
      const old = lines.find((text) => isIt(readPair(text)?.label ?? '') && moment.test(readPair(text)!.value))
      return old && moment.test(value) ? `به جای «${old}» بنویس «${readPair(old)!.label}: ${value}»` : undefined
    },
  ],
  // «پلوتو که دیگه سیاره نیست درش بیار»
  [
    /^(.+?) که .+ (?:در(?:ش)? ?بیار(?:ش)?|(?:حذف|پاک)ش کن|برش ?دار)(?:ید|ین)?$/u,
    ([what = ''], lines) => (which(what, lines).length === 1 ? `${what} رو حذف کن` : undefined),
  ],
  // «جای عوارض و نقشه برعکسه»
  [
    /^جا(?:ی|های) (\S+) و (\S+) (?:برعکسه?|اشتباهه?|عوض شده?)(?:،? .*)?$/u,
    ([one, other]) => `جای ${one} با ${other} عوض کن`,
  ],
  // «اسم ستایش محمدی جا افتاده، بذارینش اول لیست», «حقوق هم ۱۴ میلیون با بیمه، بنویس»
  [
    /^(?:اسم )?(.+?) (?:جا افتاده|یادم رفت\S*|نیست)،? (?:بذار|بنویس|اضافه کن)(?:ید|ین)?(?:ش)? (اول|آخر)(?: لیست)?$/u,
    ([text, where]) => (where === 'اول' ? `اولش بنویس: ${text}` : `اضافه کن: ${text}`),
  ],
  [
    /^(\S+) هم ([\d۰-۹][^،]*)، ?(?:بنویس|اضافه کن|بذار)(?:ید|ین)?$/u,
    ([label, value]) => `اضافه کن: ${label}: ${value}`,
  ],
  [
    /^(شماره(?: \S+){0,2}?) (?:رو|را)(?: هم)? (?:بنویس|اضافه کن|بذار)(?:ید|ین)? ([0۰][\d۰-۹]{7,})(?: (?:برا|برای|واسه) .+)?$/u,
    ([label, number]) => `اضافه کن: ${label}: ${number}`,
  ],
  // «اینم بگو که …»
  [/^این(?:م| رو هم|و هم) (?:بگو|بنویس|اضافه کن)(?:ید|ین)? که ([^،]+)$/u, ([text]) => `اضافه کن: ${text}`],
  // A reason behind what is to be done, or behind what has changed
  [
    new RegExp(`^(${deed})،? (?!و |به ?جا)(.+)$`, 'u'),
    ([order = '', why = '']) => (ordering.test(why) ? undefined : order),
  ],
  [/^(.+?)،? (?:(?:چون|آخه) .+|بقیه\S* (?:همون|درست|خوب)\S*|\S+ش (?:هم )?همون\S*)$/u, ([order]) => order],
  // «شعبه کرج کنسل شد، بجاش شعبه قزوین»
  [
    /^(.+?)[،,.]? (?:و )?(?:به ?جاش|بجاش|به جای اون)(?: (?:بنویس|بذار|بگذار|بیار|باش[هد])(?:ید|ین)?)? (\S.*?)(?: (?:بنویس|بذار|باشه)(?:ید|ین)?)?$/u,
    ([told = '', text = ''], lines) => {
      const old = named(told, lines)
      return old && `به جای ${old} بنویس ${text}`
    },
  ],
  // «فرمولشو اضافه کن F=ma», «اسم منم اضافه کن یسنا کریمی»
  [
    /^(.{2,30}?)(?:و|م| رو| را)?(?: هم)? (?:اضافه کن|بنویس|بذار|بزن)(?:ید|ین)?[،:]? (\S.*)$/u,
    ([label = '', text = '']) => {
      if (/^(?:این|اسم من|اسمم|اسم خودم|منم?|من رو)$/.test(label)) return `اضافه کن: ${text}`
      const [, name = ''] = /^(.*\S{2})(?:ش|(?<=تماس|تلفن|موبایل|ایمیل)م?)$/.exec(label) ?? []
      const [number = text] = /^[\d۰-۹][\d۰-۹ -]{6,}(?= (?:برای|واسه|که) )/.exec(text) ?? []
      return name && !/^(?:آخر|ته|پایین|زیر|اول|بالا|کنار|جلو)$/.test(name)
        ? `اضافه کن: ${name}: ${number.trim()}`
        : undefined
    },
  ],
  // «یه مورد دیگه هم بذار که …»
  [
    /^(?:یه|یک) (?:مورد|نکته|خط|جمله|چیز)(?: دیگه| دیگر)?(?: هم)? (?:بذار|بنویس|اضافه کن|بگو)(?:ید|ین)? که ([^،]+)$/u,
    ([text]) => `اضافه کن: ${text}`,
  ],
  // «بعد از دوخت، پرو یادم رفته», «بین دو و سه اینو بذار: …»
  [
    /^بعد(?: از)? (.+?)[،,] (.+?)(?: رو| را)? (?:یادم رفت\S*|جا (?:افتاد|موند)\S*)$/u,
    ([before, text]) => `بعد از ${before} بنویس ${text}`,
  ],
  [
    /^بین (\S+) و \S+ (?:این(?:و| رو|م)? )?(?:بذار|بنویس|اضافه کن)(?:ید|ین)?\s*[:：]?\s*(.+)$/u,
    ([before, text]) => `بعد از خط ${before} بنویس ${text}`,
  ],
  // «نکته آخر از همه مهم تره بیارش اول»
  [
    new RegExp(`^((?:${line} )?\\S+) .*(?:بیار|ببر|بذار)(?:ید|ین)?(?:ش|تش)? (اول|بالا|آخر|پایین)$`, 'u'),
    ([what = '', where], lines) => (which(what, lines).length === 1 ? `${what} رو ببر ${where}` : undefined),
  ],
  [/^(?:بنویس )?(میانگین|معدل|جمع|مجموع)\S* (?:چند|چقدر)\S*(?: \S+)?$/u, ([what]) => `${what} بگیر`],
  [/^(.*\S{3})و ((?:پاک|حذف|بردار|عوض|بکن|بذار|ننویس|نیار).*)$/u, ([what, order]) => `${what} رو ${order}`],
  [/^(?:مجموع|جمع)(?:ش|شون)?(?:و| رو)? .*(?:بزن|بنویس|بذار|بگو)(?:ید|ین)?$/u, () => 'جمع بزن'],
  // «آذر اشتباه بود ۷ روزه», «سابقه ش ۱۸ ساله», «هتل گرون شد ۶ میلیون»
  [
    /^(.+?)(?: رو| را)?(?: (?:اشتباه|غلط)(?: بود|ه| است| زدم| نوشتم| شده?)|[ \u200c]?ش| (?:گرون|ارزون|زیاد|کم) شده?)،? ([\d۰-۹].*?)(?:ست|ه)?$/u,
    ([what, value]) => `${what} شد ${value}`,
  ],
  // «سوغاتی رو یادم رفت ۱ میلیون», «یه مرحله دیگه داره: گرفتن کارت»
  [
    /^(.+?)(?: رو| را)? (?:یادم رفت\S*|جا (?:افتاد|انداخت|موند)\S*)،? ([\d۰-۹].+)$/u,
    ([what, value]) => `اضافه کن: ${what}: ${value}`,
  ],
  [
    /^(?:یه|یک) \S+ (?:دیگه|دیگر)(?: هم)? (?:داره|هست|مونده|داریم|یادم (?:اومد|افتاد))\s*[:：،]?\s*(.+)$/u,
    ([what]) => `اضافه کن: ${what}`,
  ],
  [
    /^(.+?) (?:دیگه )?(?:(?:حذف|کنسل|لغو) (?:شده?|می ?شه)|لازم نیست|نمی ?خواد|نمی ?خوایم|نداریم)(?: [^\d۰-۹]{0,30})?$/u,
    ([what]) => `${what} رو حذف کن`,
  ],
  // «سفر دو روزه شد روز سوم رو بردار»
  [
    /^(.+) (?:رو|را) (?:بردار|حذف کن|پاک کن)(?:ید|ین)?$/u,
    ([told = ''], lines) => {
      const words = told.split(' ')
      const what = words.map((_, at) => words.slice(at).join(' ')).find((end) => which(end, lines).length === 1)
      return what && `${what} رو حذف کن`
    },
  ],
  [/^(?:همه ?چی\S* خوبه|عالیه|خوبه|خوب شد\S*)،? (?:فقط|ولی|اما) (.+)$/u, ([order]) => order],
  [/^(.+?) (?:رو|را) (?:بیار|ببر|بذار)\S* (?:بالای همه|اول از همه|سر لیست)$/u, ([what]) => `${what} رو ببر اول`],
  // «کیک میوه ای رو ۴۵۰ بزن», «تعداد رو رند کن ۳۰۰ نفر»
  [
    /^(.+?) (?:رو|را) (?:([\d۰-۹][^،]*?) (?:بزن|بکن|کن|بنویس|بذار)|\S+ کن(?:ید|ین)? ([\d۰-۹].*))(?:ید|ین)?$/u,
    ([what, one, other = one]) => `${what} شد ${other}`,
  ],
  // «موبایل ممنوع بنویس نه خاموش», «فروش ۲۵۰ میلیونه نه ۲۳۰»
  [/^(?:.* )?(\S+) (?:بنویس|بذار|باشه|درسته)(?:ید|ین)?،? نه (\S+)$/u, ([text, old]) => `به جای ${old} بنویس ${text}`],
  [/^(?:.*? )?([\d۰-۹]+)(?: \S+)?،? نه ([\d۰-۹]+)$/u, ([value, old]) => `به جای ${old} بنویس ${value}`],
  // «شماره عوض شده ۰۲۱…»
  [
    /^(?:شماره|تلفن|موبایل)\S* (?:\S+ ){0,3}([0۰][\d۰-۹]{7,})$/u,
    ([number], lines) => {
      const [old, another] = lines.flatMap((text) => text.match(/[0۰][\d۰-۹]{7,}/gu) ?? [])
      return old && !another ? `به جای ${old} بنویس ${number}` : undefined
    },
  ],
  [/^(.+?) هم (?:داریم|هست|داره|دارم)،? ([\d۰-۹].*)$/u, ([what, value]) => `اضافه کن: ${what}: ${value}`],
  [/^(.+?) رفته?،? (?:به )?جاش (.+?) (?:اومده?|هست|میاد)$/u, ([old, text]) => `به جای ${old} بنویس ${text}`],
  // «هوای پاکو بنویس کاهش آلودگی»
  [
    /^(.+?)(?:و| رو| را) بنویس(?:ید|ین)? (\S.*)$/u,
    ([old = '', text], lines) => (lines.includes(old) ? `به جای ${old} بنویس ${text}` : undefined),
  ],
  // «قیمت شومیز شد ۷۵۰ تومن» beside «۶۸۰٬۰۰۰ تومان»
  [
    /^(.*[^\d۰-۹٬,])([\d۰-۹]{2,3}) ?توما?ن.*$/u,
    ([before = '', value = ''], lines) => {
      const told = before.split(' ').filter((word) => word.length > 3 && word !== 'قیمت')
      const [text = '', another] = lines.filter((one) => told.some((word) => one.includes(word)))
      const [old] = /[\d۰-۹٬,]+[٬,][۰0]{3}(?![\d۰-۹])/u.exec(text) ?? []
      return old && !another ? `به جای ${old} بنویس ${value}٬۰۰۰` : undefined
    },
  ],
  [/^(.+?) (?:رو|را) (?:ننویس|نیار|نذار)(?:ید|ین)?$/u, ([what]) => `${what} رو حذف کن`],
  [/^(?:عنوان|تیتر) .*(?:ولی|اما|فقط) (?:بنویس|بذار|بشه) (.+)$/u, ([title]) => `عنوان: ${title}`],
  // «حقوقی هم داریم خانم شمس», «بهترین بازیکن هم بنویس سینا»
  [
    /^(\S+(?: \S+){0,2}) هم (?:داریم|هست|داره|بنویس(?:ید|ین)?)،? (\S+(?: \S+){0,3})$/u,
    ([what, text]) => `اضافه کن: ${what}: ${text}`,
  ],
  // «ضمنا شارژم ۶۵۰ شد» means «شارژ هم».
  [/^(.*?)(?:ضمناً?|در ضمن|راستی)،? (.+)$/u, ([before, behind]) => `${before}${behind}`],
  [/^(.*\S{3})م ([\d۰-۹].*)$/u, ([what, value]) => `${what} ${value}`],
]

/** Other ways to say it, each of one or two frames fewer. */
export function saidOtherwise(wishes: readonly string[], slide: SlideContent): string[] {
  const lines = pointsOf(slide)
  const once = (order: string) =>
    frames.flatMap(([frame, said]) => {
      const found = frame.exec(order)
      const other = found && said(found.slice(1), lines)?.trim()
      return other && other !== order ? [other] : []
    })
  const first = wishes.flatMap(once)
  return [...new Set([...first, ...first.flatMap(once)])]
}

const together = new RegExp(
  `^(?:این )?دو ?(?:تا )?(?:${line} ?)?(اول|آخر)(?:ی|و|ی ?رو| رو| را)? یکی کن(?:ید|ین)?$`,
  'u',
)
const turned =
  /^(?:ترتیب\S* (?:رو |را )?)?(?:برعکس(?:ش)?(?: (?:کن|بچین)(?:ید|ین)?)?|از (?:پایین به بالا|آخر به اول) (?:بچین|بنویس|بذار|کن)(?:ید|ین|ش)*)(?: یعنی .+)?$/u
const swapped =
  /^(?:جای )?(?:(.+?)(?: رو| را)? با|(\S+) و) (.+?)(?: رو| را)?(?: با هم| جاشون)? (?:عوض|جابجا) (?:کن|بشه|شه|شود|شده)(?:ید|ین)?$/u
const besideAnother = /^(.+?)(?: باید)? (قبل|بعد) از (.+?)(?: باید)? (?:باش[هد]|بیا[در]\S*|بره|بذار|بنویس)(?:ید|ین)?$/u

/** «جدولش کن دو ستون اسم و کار» */
const inColumns = /^جدول\S*(?: کن| بکش| باشه)?(?:ید|ین)?(?: با)? ?دو ?(?:تا )?ستون\S*\s*[:：]? (\S+) و (\S+)$/u

/** Lines change places, and where they only say when, what is said of them does: «ریاضی و علوم جاشون عوض شده». */
function inEachOthersPlace(lines: readonly string[], [one, other]: [number, number], said: [string, string]): string[] {
  const pairs = [one, other].map((at) => readPair(lines[at]!))
  const areValues = pairs.every((pair, index) => pair && isMoment(pair.label) && pair.value.includes(said[index]!))
  if (!areValues) return lines.with(one, lines[other]!).with(other, lines[one]!)
  const [first, second] = pairs as [{ label: string; value: string }, { label: string; value: string }]
  return lines.with(one, `${first.label}: ${second.value}`).with(other, `${second.label}: ${first.value}`)
}

/** «دوتا نکته اولو یکی کن», «تحویل مدارک قبل از پرداخت باشه»: what no edit of single lines says. */
export function rearranged(wish: string, slide: SlideContent): SlideContent | undefined {
  const { bullets = [] } = slide
  if (bullets.length < 2) return undefined
  const onlyOne = (words = '') => (which(words, bullets).length === 1 ? which(words, bullets)[0]! : -1)
  if (turned.test(wish)) return { ...slide, bullets: bullets.toReversed() }
  const [, where] = together.exec(wish) ?? []
  const at = where === 'اول' ? 0 : bullets.length - 2
  if (where) return { ...slide, bullets: bullets.toSpliced(at, 2, `${bullets[at]} و ${bullets[at + 1]}`) }
  const [, first, second = first, third] = swapped.exec(wish) ?? []
  const [one, other] = [onlyOne(second), onlyOne(third)]
  if (Math.min(one, other) >= 0)
    return { ...slide, bullets: inEachOthersPlace(bullets, [one, other], [second!, third!]) }
  const headers = inColumns.exec(wish)?.slice(1)
  const pairs = headers && bullets.map((text) => readPair(text) ?? readFigure(text))
  if (pairs?.every((pair) => pair !== undefined)) {
    const { bullets: _bullets, ...rest } = slide
    return {
      ...rest,
      layout: 'table',
      table: { headers: headers!, rows: pairs.map(({ label, value }) => [label, value]) },
    }
  }
  const [, moved, side, fixed] = besideAnother.exec(wish) ?? []
  const [from, to] = [onlyOne(moved), onlyOne(fixed)]
  if (from < 0 || to < 0 || from === to) return undefined
  const others = bullets.toSpliced(from, 1)
  return {
    ...slide,
    bullets: others.toSpliced(others.indexOf(bullets[to]!) + Number(side === 'بعد'), 0, bullets[from]!),
  }
}
