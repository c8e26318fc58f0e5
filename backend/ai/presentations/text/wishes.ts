import { isDeepStrictEqual } from 'node:util'
import { withoutGreeting, withoutThanks } from '#backend/ai/hub/text-tools/courtesy.ts'
import type { SlideContent } from '../slide-content.ts'
import { readAddition } from './line-additions.ts'
import { about, atPlace, type LineEdit, line } from './line-changes.ts'
import { readLineEdit } from './line-edits.ts'
import { inAnotherWay } from './made-anew.ts'
import { readFigure, readPair } from './numbers.ts'
import { withoutTotal, withTotal } from './other-layouts.ts'
import { draftOf, pointsOf } from './outline.ts'
import { tableFits } from './room.ts'
import { cellsOf, lineOfCells } from './slide-parts.ts'
import { isWishInDoubt } from './wish-doubts.ts'
import { rearranged, saidOtherwise } from './wish-frames.ts'
import { inTurn, isSlide, readKinds, type Wish } from './wish-kinds.ts'

const say = '(?:بذار|بگذار|بزن|بکن|کن|بشه|باش[هد]|شود|بنویس|به)(?:ید|ین)?'
const title = new RegExp(
  `^(?:برای اسلاید )?(?:(?:عنوان|تیتر|سرتیتر)(?:ش)?(?:و)?(?![\\p{L}‌])(?: این)?(?: اسلاید)?|(?:اسم|نام)(?: اسلاید)?(?= (?:را|رو|بذار|بگذار) ))(?: را| رو)? ?(?:(?:عوض کن|تغییر (?:بده|ده))(?:ید|ین)?،? (?:و )?(?=${say}))?(?:${say} ?)?[:：]?\\s*[«"]?([^«»"]+?)[»"]?(?: (?:بذار|بگذار|باش[هد]|بشه|شود|کن|بکن|تغییر (?:بده|ده)|بنویس)(?:ید|ین)?)?$`,
  'u',
)
const noTitle =
  /(?:^|\s)(?:عوض\S*|سؤ?و?الی|نیست|بهتر|کوتاه\S*|جذاب\S*|قشنگ\S*|بزرگ\S*|کوچیک\S*|پررنگ|حذف|نباشه|خوبه|ولی|اما|بنویس|دیگه|دیگر|رنگ\S*|فونت\S*|وسط|ساده\S*|رسمی\S*)(?:\s|$)/

export function readTitle(wish: string): Wish | undefined {
  const named = title.exec(wish)?.[1]
  return named && (/^\S+\s*[:：]/.test(wish) || !noTitle.test(named))
    ? (slide) => ({ ...slide, title: named })
    : undefined
}

/** Each line stays in its column; what would mix them isn't done. */
type Columns = NonNullable<SlideContent['columns']>
function inColumns(columns: Columns, edit: LineEdit): Columns | undefined {
  const lines = columns.flatMap(({ bullets }) => bullets)
  const made = edit(lines)
  if (!made || made.length > lines.length || isDeepStrictEqual([...made].sort(), [...lines].sort())) return undefined
  const left = [...made]
  const changed = columns.map((column) => ({
    ...column,
    bullets:
      made.length === lines.length
        ? left.splice(0, column.bullets.length)
        : column.bullets.filter((text) => made.includes(text)),
  }))
  return changed.every(({ bullets }) => bullets.length > 0) ? changed : undefined
}

/** «دی: ۱۱۰ میلیون» beside bars of «میلیون تومان» */
function inUnit(text: string, unit: string): string | undefined {
  const { label, value } = readPair(text) ?? readFigure(text) ?? {}
  const [, number, own = ''] = /^([\d۰-۹.,٫٬]+) ?(.*)$/.exec(value ?? '') ?? []
  return number && (unit.startsWith(own) ? `${label}: ${number} ${unit}`.trim() : text)
}

/** «تولد بشه ۲۵ و معرفی دوست ۱۵»: each half names a line, and a new number for it. */
function isAboutTwo(wish: string, lines: readonly string[]): boolean {
  const halves = /^([^:«]*[\d۰-۹][^:«]*) و ([^:«]*[\d۰-۹][^:«]*)$/u.exec(wish)?.slice(1) ?? []
  const named = halves.map((half) => about(half.replace(/[\d۰-۹]+|بش[هو]\S*|شد\S*|درصد|توما?ن/gu, ' ').trim(), lines))
  return halves.length === 2 && Math.min(...named) >= 0 && named[0] !== named[1]
}

/** A change of the lines leaves all else as it is. */
function readEdit(wish: string): Wish | undefined {
  const edit = readLineEdit(wish)
  return (
    edit &&
    ((slide) => {
      if (isAboutTwo(wish, pointsOf(slide))) return undefined
      if (slide.columns) {
        const columns = inColumns(slide.columns, edit)
        return columns && { ...slide, columns }
      }
      if (slide.table) {
        const { headers, rows } = slide.table
        const isPairs = rows[0]?.length === 2
        const made = edit(rows.map(lineOfCells))?.map((line) => {
          const pair = isPairs && cellsOf(line).length === 1 ? (readPair(line) ?? readFigure(line)) : undefined
          // Its head may tell the unit.
          return pair ? [pair.label, pair.value.replace(new RegExp(` ${headers[1] || '$'}$`), '')] : cellsOf(line)
        })
        const isWhole = made?.every((row) => row.length === rows[0]!.length)
        return made && isWhole && tableFits(slide.title, made)
          ? { ...slide, table: { headers, rows: made } }
          : undefined
      }
      const said = pointsOf(slide)
      let points = edit(said)
      const added = points?.length === said.length + 1 && isDeepStrictEqual(points.slice(0, -1), said) && points.at(-1)
      if (slide.chart && added) {
        const bar = inUnit(added, slide.chart.unit)
        // What is no number stands below the others.
        if (!bar) return slide.chart.caption ? undefined : { ...slide, chart: { ...slide.chart, caption: added } }
        points = [...said, bar]
      }
      if (!points || slide.quote) return undefined
      const { passage: _passage, flags, ...made } = draftOf({ ...slide, points }, '')
      return flags ? undefined : { ...slide, ...made }
    })
  )
}

/** What numbers came to goes along with them. */
const withItsTotal =
  (change: Wish): Wish =>
  (slide, passage) => {
    const total = [false, true].flatMap((isMean) => {
      const bare = withoutTotal(slide)
      return bare && isDeepStrictEqual(withTotal(isMean)(bare), slide) ? [{ bare, isMean }] : []
    })[0]
    const made = total && change(total.bare, passage)
    if (!isSlide(made) || isDeepStrictEqual(made, total!.bare)) return change(slide, passage)
    // In another layout it is a line like the others; beside other numbers it would be wrong.
    return withTotal(total!.isMean)(made) ?? (made.layout === slide.layout ? undefined : change(slide, passage))
  }

const otherSide = /^جای (?:دو |این دو )?ستون(?:[ ‌]?ها)?(?: را| رو)? (?:با هم )?(?:عوض|جابجا) کن(?:ید|ین)?$/
const withSidesChanged: Wish = (slide) => {
  const { columns, table } = slide
  if (columns?.length === 2) return { ...slide, columns: columns.toReversed() }
  if (!table || table.rows.some((row) => row.length !== 2)) return undefined
  return { ...slide, table: { headers: table.headers.toReversed(), rows: table.rows.map((row) => row.toReversed()) } }
}

const readOne = (wish: string): Wish | undefined =>
  (otherSide.test(wish) ? withSidesChanged : undefined) ??
  readKinds(wish) ??
  readKindOfLine(wish) ??
  readTitle(wish) ??
  readEdit(wish)

const oneLine = new RegExp(`^(${line} \\S+|(?:آخرین|اولین) ${line})(?: را| رو)? (?:لحنش \\S+ه )?(.+)$`, 'u')

/** «خط اول رو کوتاه‌تر کن»: done as to a slide that says only this. */
function readKindOfLine(wish: string): Wish | undefined {
  const [, where = '', order = ''] = oneLine.exec(wish) ?? []
  const change = atPlace(where, ['']) && readKinds(order)
  if (!change) return undefined
  return (slide) => {
    const { bullets = [] } = slide
    const [at, another] = atPlace(where, bullets) ?? []
    if (at === undefined || another !== undefined) return undefined
    const made = change({ ...slide, title: '', bullets: [bullets[at]!] }, '')
    const [line, more] = (isSlide(made) && made.bullets) || []
    return line && !more && line !== bullets[at]
      ? { ...slide, bullets: bullets.with(at, line) }
      : `این خط را نتوانستیم بی‌خطر عوض کنیم؛ خودتان بنویسیدش، مثلاً «به جای ${where} بنویس …»`
  }
}

/** «متن این اسلاید را …», «به این لیست …»: which slide is meant is clear. */
const here =
  /(?<!\p{L})(?:بهش(?: |$)|به (?:لیست|فهرست|اسلاید|آن) (?=اضافه|هم)|(?:(?:به|از|در|تو|توی|روی|برای) )?(?:این|همین) (?:(?:اسلاید|صفحه|لیست|فهرست|جدول|نمودار|بخش|قسمت)|(?:(?:دو|سه|چهار|پنج|شش) )?(?:موارد|مورد|مراحل|نکات|نکته[ ‌]?ها|جمله[ ‌]?ها|خط[ ‌]?ها|اطلاعات|عددها|اعداد))( را| رو)?(?:\s+|$))/gu
/** «آخر این اسلاید بنویس …» */
const atEnds =
  /^(?:در )?(اول|ابتدای?|بالای?|آخر|انتهای?|ته|پایین|زیر) (?:این )?(?:اسلاید|صفحه|لیست|فهرست|متن|نمودار|جدول)(?= (?:هم )?(?:بنویس|اضافه|بذار|بگذار)| هم)\s*/u
const polite =
  /^(?:(?:لطفاً?|اگ[هر] (?:می[ ‌]?شه|ممکنه|ممکن است)|می[ ‌]?ش(?:ه|ود)|ممکنه|می[ ‌]?تونید|می[ ‌]?توانید|بی[ ‌]?زحمت|ببخشید|عذر می[ ‌]?خوام|خواهشاً?|سلام|درود|(?:وقت|روز|صبح|عصر|شب)\S* (?:بخیر|به خیر)|please)،? )+/i
const thanks = /[،,\s]+(?:(?:خیلی )?(?:ممنون|مرسی|متشکر|سپاس|تشکر)\S*(?: می[ ‌]?ش\S+)?|لطفاً?)[.!\s]*$/

/** «رم ۱۶ بشه الان دیگه ۸ کمه», «هارد بشه ۱۰۲۴ این کمه», «جای اولی و آخری عوض شه قیمت مهم‌تره» */
const reasonBehind =
  /^((?!عنوان|تیتر|اضافه)[^:«]*?(?:[\d۰-۹]\S*(?: \S+)? (?:بشه|باشه|ب?کن(?:ید)?)|(?:بشه|شده?|باشه|ب?کن(?:ید)?) [\d۰-۹]\S*|(?<=جا.*)عوض (?:بشه|شه|کن(?:ید)?))),? (?!.*(?:کن|بنویس|بذار|حذف|اضافه|بشه|باشه|بردار|هم|بیار)(?: |$))(?:(?:الان|چون|آخه|این|اون|دیگه|خیلی|وگرنه|واسه|برای) .*|(?:\S+ ){0,3})(?<!هم)(?:\S{2,}ه|است|نیست)$/u

/** What is to be done, without what is only said beside it; what is to be written stays as it is. */
export function orderIn(instruction: string): string {
  const wish = withoutThanks(withoutGreeting(instruction.trim()))
    .replace(polite, '')
    .replace(/(?:\s|\p{Extended_Pictographic}|\ufe0f)+$/u, '')
    .replace(reasonBehind, '$1')
    .replace(/^ترتیب\S*(?: را| رو)? عوض کن(?:ید|ین)?،? (?=\S+ \S)/, '')
    .replace(/(?<!\p{L})بزار(?=\P{L}|$|ید|ین|م)/gu, 'بذار')
    .replace(/(?<!\p{L})شیش(?!\p{L})/gu, 'شش')
    .replace(/^(.* )?(عنوان|تیتر)و (?=\S)/, '$2 رو ')
    // «بادکنک یادتون نره», «فشار ۱۳ روی ۸ رو از قلم انداختی»
    .replace(
      /^(.+?)(?: را| رو)? (?:یادت(?:[وا]ن)? (?:نره|رفته?)(?: بنویس(?:ید|ین)?)?|(?:از قلم|جا) (?:انداخت|افتاد)\S*)$/,
      'اضافه کن $1',
    )
    .replace(/ (?:بی ?ربط(?:ه| است)|(?:من )?اشتباه (?:(?:تایپ|وارد) )?(?:کردم|شده?|نوشتم|زدم|بود))$/, '')
    .replace(/ شه$|(?<=[\d۰-۹]\S*(?: \S+)?) باشه$/, ' بشه')
    // «گواهی معتبر میدیم اینم باشه», «… رو آخرش بنویس»
    .replace(
      /^(\S+ \S.*?)،? (?:این ?(?:م|و|و هم|رو هم|را هم)|(?:را|رو) (?:آخر|ته)ش) (?:بنویس|باش[هد]|بذار|اضافه (?:کن|بشه))(?:ید|ین)?$/,
      'اضافه کن $1',
    )
    // «میز رو حذف کن فروش رفته»
    .replace(
      /(?<= (?:(?:حذف|پاک) کن|بردار)(?:ید|ین)?)(?!.* (?:ب?شه|بشه|باشه|بنویس|بذار|اضافه|جا\S*)(?: |$))(?:،? (?!و )[^\s:«»،]+){1,3}(?<=ه|است|نیست|شد|رفت)$/u,
      '',
    )
    .replace(/ رسیده? به (?=[\d۰-۹])/, ' شد ')
    .replace(/^(?:بنویس )?(میانگین|معدل|جمع|مجموع)(?:ش|شون)? (?:چند|چقدر) (?:می[ ‌]?ش\S+|شد)$/, '$1 بگیر')
    // «… اینو بهش اضافه کن»
    .replace(/ این(?:و|م| رو)?(?: بهش| هم)* (?=اضافه)/, ' ')
    // «میشه یه خط بنویسی که …», «خط آخر به نظرم لازم نیست», «روغن رو یادم رفت اضافه کن»
    .replace(/(?<= |^)(بنویس|بذار|بگذار|بردار|کن|بیار)ی(?= |$)/, '$1')
    .replace(/ (?:به نظرم|فکر کنم|کلا|کلاً|اصلا|یادم رفت(?:ه بود)?)(?= )/, '')
    .replace(/ به (?:آخرش|تیم|گروه|برنامه)(?= اضافه)/, '')
    .replace(/^به (?=(?:آخر|ته|پایین|اول|بالا)ش )|^بزن(?:ید)? (?=\D+ [\d۰-۹])/, '')
    .replace(/ به (?:این|اینا|اینها) (?=اضافه)/, ' ')
    .replace(/(?<=\S) (?:آخرش|تهش|پایینش|زیرش) (?=(?:هم )?(?:اضافه|بنویس|بذار))/, ' ')
    // «… حذف کن، جدی نیست», «این جمله خیلی رسمیه، ساده‌ترش کن»
    .replace(/(?<=\p{L}{2})(?: لطفاً?)?، (?:[^\s:«»،]+ ){1,4}(?:\S+ه|است|نیست|بود|نبود|ندار[هد]|نشد)$/u, '')
    .replace(
      /^(?:این )?(?:(?:متن|جمله|اسلاید|نکته|صفحه)(?:ش)? )?(?:خیلی|زیادی|یکم|یه کم|کمی) \S+(?:ه| است| شده)،? (?=.*\S+ش? (?:کن|بنویس))/,
      '',
    )
    .replace(/ به (?:لیست|فهرست)(?: \S+)? (?=اضافه)/, ' ')
    .replace(/(?<= (?:حذف|پاک|اضافه|عوض|اصلاح|تبدیل|درج) )(?:بفرمایید|فرمایید|نمایید|بنمایید)/, 'کنید')
    // «به این علائم تاری دید را هم اضافه کن»
    .replace(/^به این \S+ (?=(?:.+ )?اضافه(?: |$))/, '')
    .replace(/ لطفاً? (?=(?:اصلاح|درست|عوض|تغییر|حذف|اضافه) )/, ' ')
    .replace(thanks, '')
    .replace(/[.!\s]+$/, '')
    .replace(/ از (?:اینجا|توش|لیست)(?= )/, '')
    // «عنوان: چرا دوچرخه؟»
    .replace(/^(?!عنوان|تیتر|اسم|نام|برای)(.*?)[؟?\s]+$/s, '$1')
  const [order = ''] = /^[^:：«"]*/.exec(wish) ?? []
  const [, , behind = ''] = /^([^«]*«[^»]*»)([^:：«»]*)$/.exec(wish) ?? []
  const own = wish.slice(order.length, wish.length - behind.length)
  const withoutHere = (text: string) =>
    text
      .replace(atEnds, (_, end: string) => (/^(?:اول|ابتدا|بالا)/.test(end) ? 'اولش ' : 'آخرش '))
      .replace(here, (_, object: string | undefined, at: number) => (object && at > 0 ? `${object.trim()} ` : ''))
  return `${withoutHere(order)}${own}${withoutHere(behind)}`.trim()
}

/** What is wished of one slide; nothing where any of it isn't understood: nobody should pay for something else. */
function readWish(wish: string): Wish | undefined {
  if (!wish) return inAnotherWay
  const read = readAll(wish)
  return read && !/آخر|جمع|مجموع|میانگین|معدل/.test(wish) ? withItsTotal(read) : read
}

/** «هزینه شد ۳۰۰ هزار تومن» on the slide «هزینه»: what all its lines are about needs no line that says so. */
function withoutTitle(wish: string, title: string): string {
  const words = new Set(title.split(/\s+/))
  const all = wish.replace(/^(?:قسمت|بخش) /, '').split(' ')
  const from = all.findIndex((word) => !words.has(word))
  return from > 0
    ? all
        .slice(from)
        .join(' ')
        .replace(/^(?:را|رو) /, '')
    : ''
}

const nothingForIt =
  'متن این اسلاید جور دیگری چیده نمی‌شود و اعتباری کم نشد. بگویید چه چیزی عوض شود، مثلاً «جدول» یا «خط آخر را حذف کن».'
const notFound =
  'این را نتوانستیم روی این اسلاید انجام دهیم و اعتباری کم نشد. با کلمه‌های خود اسلاید بگویید چه چیزی عوض شود، مثلاً «به جای … بنویس …»، «خط دوم را حذف کن» یا «اضافه کن: …».'
const whatOfIt = (line: string) =>
  `این را نتوانستیم انجام دهیم و اعتباری کم نشد. اگر خط «${line}» را می‌گویید، یکی از این‌ها را بنویسید: «این خط را حذف کن: ${line}» یا «به جای ${line} بنویس …».`
const textWanted =
  'از خودمان چیزی به متن شما نمی‌افزاییم؛ اعتباری کم نشد. آنچه باید نوشته شود را هم بگویید، مثلاً «اضافه کن: …» یا «به جای … بنویس …».'
const notUnderstood =
  'این خواسته را نفهمیدیم و اعتباری کم نشد. مثلاً بنویسید «کوتاه‌تر»، «جدول»، «خط آخر را حذف کن»، «به جای … بنویس …»، «اضافه کن: …» یا «عنوان: …»، یا با «ویرایش» خودتان عوضش کنید.'

/** «یه جمله قشنگ آخرش بذار», «برای هر کدوم توضیح بنویس», «راه حلم بده»: nobody but the user can say that. */
const ofOurs =
  /^[^:：«]*(?:(?:یه|یک|دو|سه|چند)(?: ?تا)? (?:\S+ )?(?:جمله|بیت|شعر|س[وؤ]ال|مثال|توضیح|نکته|شعار|مورد|چیز)|هر ?کدو?[ما]|هر مرحله|راه ?حل|مثال|توضیح|عیب|غزل|حدیث|آیه|پرش کن|کامل[ \u200c]?تر|شون ?(?:و|رو|را) (?:هم )?بنویس)[^:：«]*$/u

/** What is wished of more than one line, and how to say it here. */
const ofSeveral: [words: RegExp, instead: string][] = [
  [
    /جدول|(?<!\p{L})ستون/u,
    'جدول از خط‌هایی درمی‌آید که «نام: مقدار» باشند؛ با «ویرایش» آن‌ها را این‌طور بنویسید و بعد «جدول» را بخواهید.',
  ],
  [/(?:^| )جا(?:ی|شون|شان|بجا)? .*(?:عوض|برعکس|کن)|ترتیب/u, 'بگویید کدام خط‌ها، مثلاً «جای خط اول و خط آخر را عوض کن».'],
  [
    /(?:^| )(?:(?:برای|برا|جلوی|کنار|به) (?:همه|هر)|(?:همه|بقیه) ?(?:شو|شون|رو|را))(?: |$)/u,
    'خط‌ها را یکی‌یکی بگویید، مثلاً «به جای … بنویس …».',
  ],
]
const oneByOne =
  'مطمئن نیستیم همهٔ خواسته‌تان را درست فهمیده باشیم؛ اسلاید عوض نشد و اعتباری کم نشد. هر بار یک کار بخواهید و متن تازه را پس از «:» بنویسید، مثلاً «اضافه کن: …».'

/** The only line that has a word of the wish. */
function lineMeant(wish: string, slide: SlideContent): string | undefined {
  const lines = pointsOf(slide)
  const found = new Set(wish.split(' ').flatMap((word) => (word.length > 2 ? about(word, lines) : -1)))
  found.delete(-1)
  return found.size === 1 ? lines[[...found][0]!] : undefined
}

/** A slide made anew as it is wished, or why not. */
export function madeAnew(slide: SlideContent, passage: string, instruction: string): SlideContent | string {
  const order = orderIn(instruction)
  const moved = rearranged(order, slide)
  if (moved) return moved
  const change = readWish(order)
  const rest = withoutTitle(order, slide.title)
  const ways = [change, rest ? readWish(rest) : undefined].map((way) => way?.(slide, passage))
  const other = ways.some(isSlide) ? undefined : inOtherWords([order, instruction.trim()], slide, passage)
  const made = ways.find(isSlide) ?? other ?? ways[0]
  const isSame = isDeepStrictEqual(made, slide)
  if (isSlide(made) && !isSame) return isWishInDoubt(instruction.trim(), slide, made) ? oneByOne : made
  const reason = whyImpossible(order) ?? made
  if (typeof reason === 'string') return `${reason}. اعتباری کم نشد.`
  if (isSame && order) return 'این اسلاید همین حالا هم همین‌طور است؛ اعتباری کم نشد.'
  if (!order) return nothingForIt
  if (ofOurs.test(order)) return textWanted
  const instead = ofSeveral.find(([words]) => words.test(order))?.[1]
  if (instead) return `این را نتوانستیم انجام دهیم و اعتباری کم نشد. ${instead}`
  const line = lineMeant(order, slide)
  if (change) return line ? whatOfIt(line) : notFound
  return readAddition(order) === null ? textWanted : notUnderstood
}

/** The first that changes something, of all that the wish may say in fewer words. */
function inOtherWords(wishes: readonly string[], slide: SlideContent, passage: string): SlideContent | undefined {
  const ways = wishes[0] ? saidOtherwise(wishes, slide) : []
  const made = ways
    .map((way) => readWish(way)?.(slide, passage))
    .find((one) => isSlide(one) && !isDeepStrictEqual(one, slide))
  return isSlide(made) ? made : undefined
}

/** «جملهٔ اول رو حذف کن و عنوان رو بذار شیر و سلامتی» */
function readAll(wish: string): Wish | undefined {
  const ways = [readOne(wish), readOneByOne(wish)].filter((way) => way !== undefined)
  if (ways.length === 0) return undefined
  return (slide, passage) => {
    const made = ways.map((way) => way(slide, passage))
    return made.find(isSlide) ?? made.find(Boolean)
  }
}

function readOneByOne(wish: string): Wish | undefined {
  const ways = [...wish.matchAll(/\s*[،؛.]\s*(?:و )?|\s+و\s+/g)].flatMap(({ 0: joint, index }) => {
    const first = readOne(wish.slice(0, index))
    const others = first && readAll(wish.slice(index + joint.length))
    return others ? [inTurn([first, others])] : []
  })
  if (ways.length === 0) return undefined
  return (slide, passage) => {
    const made = ways.map((way) => way(slide, passage))
    return made.find(isSlide) ?? made[0]
  }
}

/** What to do instead, where a wish can never be done here; what is to be written may speak of anything. */
export const whyImpossible = (order: string): string | undefined =>
  impossible.find(([words]) => words.test(order.replace(/(?:بنویس|اضافه کن|[:：«]).*$/su, '')))?.[1]

const impossible: [RegExp, string][] = [
  [
    /(?:دو|سه|چند)(?: ?تا)? اسلاید(?:ش|شون)? /u,
    'یک اسلاید اینجا چند تا نمی‌شود؛ در فایل پاورپوینت از آن کپی بگیرید و خط‌ها را تقسیم کنید',
  ],
  [/دایره|کیکی|نمودار \S*خطی|\b(?:pie|line)\b/u, 'نمودارها اینجا ستونی‌اند؛ در فایل پاورپوینت نوع دیگری انتخاب کنید'],
  [/ترجمه|انگلیسی|عربی/u, 'اسلایدها اینجا ترجمه نمی‌شوند؛ متن را اول ترجمه کنید و از ترجمه‌اش اسلاید بسازید'],
  [/(?:حالت|مثل) (?:قبل|اول)|برگردون|برگردان/u, 'اسلاید قبلی در «نسخه‌ها» هست؛ از همان‌جا برش گردانید'],
  [
    /(?:^|\s)(?:عکس|تصویر|لوگو|آیکون|ایموجی|شکلک|فیلم|ویدیو)(?:ش|ی|ها|هم)?(?:\s|$)/u,
    'عکس را خودتان در فایل پاورپوینت بگذارید؛ اینجا فقط نوشته و نمودار ساخته می‌شود',
  ],
  [/^(?:عنوان|تیتر)(?!.*رنگ)/u, 'عنوان تازه را خودتان بنویسید، مثلاً «عنوان: …»'],
  [
    /(?:^|\s)(?:فونت\S*|قلم|پررنگ|بولد|درشت\S*|بزرگ ?‌?تر)(?:\s|$)/u,
    'اندازه و پررنگی نوشته‌ها را در فایل پاورپوینت عوض کنید',
  ],
  [
    /(?:^|\s)(?<!(?:یه|یک) \S+ )(?:رنگ(?! شده)|رنگی|پس[ ‌]?زمینه|تم|قالب|قشنگ|خوشگل|شیک|زیبا|جذاب|زیباتر|قشنگتر)(?:شو|ش|ی|ها|هاش|‌?تر|‌?ترش)?(?:\s|$)/u,
    'رنگ همهٔ اسلایدها یکجا عوض می‌شود: «قالب ظاهری» را عوض کنید',
  ],
]
