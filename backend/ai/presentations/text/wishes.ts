import { isDeepStrictEqual } from 'node:util'
import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { withoutGreeting, withoutThanks } from '#backend/ai/hub/text-tools/courtesy.ts'
import { spokenWordsIn } from '#backend/ai/hub/text-tools/left-spoken.ts'
import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { SlideContent } from '../slide-content.ts'
import type { LineEdit } from './line-changes.ts'
import { readLineEdit } from './line-edits.ts'
import { inAnotherWay, shortened, withExample, withMore } from './made-anew.ts'
import { chartOf, readFigure, readPair } from './numbers.ts'
import { asChart, asColumns, asList, asNumbered, asSteps, asTable, withoutTotal, withTotal } from './other-layouts.ts'
import { draftOf, pointsOf } from './outline.ts'
import { tableFits } from './room.ts'
import { cellsOf, lineOfCells } from './slide-parts.ts'

/** Makes a slide as it is wished; nothing where that can't be done with what the slide and its passage say. */
type Wish = (slide: SlideContent, passage: string) => SlideContent | undefined

/** All texts of a slide in other words, each as it is where those would say something else. */
const reworded =
  (change: (text: string) => string, withSpaces = false): Wish =>
  (slide) => {
    const other = (text: string) => {
      const made = change(text)
      return whatIsWrong('same', text, made).length === 0 ? made : text
    }
    const { title, bullets, columns, steps } = slide
    const made = {
      ...slide,
      title: other(title),
      ...(bullets && { bullets: bullets.map(other) }),
      ...(columns && {
        columns: columns.map((one) => ({ heading: other(one.heading), bullets: one.bullets.map(other) })),
      }),
      ...(steps && { steps: steps.map(({ label, text }) => ({ label, text: other(text) })) }),
    }
    // New spaces alone are no other wording.
    const isSame = withSpaces ? isDeepStrictEqual(made, slide) : lettersOf(made) === lettersOf(slide)
    return isSame ? undefined : made
  }

const lettersOf = (slide: SlideContent) =>
  JSON.stringify(slide).replace(/[\s‌]/g, '').replace(/[ؤئأ]/g, '').replace(/سوال/g, 'سال')

/** Here new spaces are what is asked for. */
const corrected = reworded((text) => correctPersian(text).output, true)

/** «مال خودت است» */
const isToFriend = /(?<!\p{L})(?:خودت|برایت|به تو|تو را|تو)(?!\p{L})/u

const kinds: { words: string; wish: Wish }[] = [
  {
    words:
      'کوتاه، کوتاهش، کوتاه‌تر، کوتاه‌ترش، خلاصه، خلاصش، خلاصه‌اش، خلاصه‌ش، خلاصه‌تر، خلاصه‌ترش، مختصر، مختصرتر، مختصرش، کمتر، کمترش، کمش، جمع‌وجور، جمع‌وجورتر، کوتاه و مفید، مختصر و مفید، زیاده، طولانیه، طولانی است، شلوغه، شلوغ است، short، shorter، brief، simple، simpler',
    wish: shortened,
  },
  { words: 'مثال، مثالی، نمونه، نمونه‌ای، example، an example', wish: withExample },
  {
    words:
      'رسمی، محترمانه، محترمانه‌تر، مودبانه، مودبانه‌تر، رسمیش، رسمی‌تر، رسمی‌ترش، کتابی، کتابیش، کتابی‌تر، اداری، اداری‌تر، محاوره‌ای نباشه، محاوره‌ای نباشد، خودمونی نباشه، عامیانه نباشه، formal',
    // Half of it in spoken words would be worse than all.
    wish: (slide, passage) => {
      const made = reworded((text) => inTone(text, 'formal'))(slide, passage)
      const said = made && pointsOf(made).join('\n')
      return said && spokenWordsIn(said).length === 0 && !isToFriend.test(said) ? made : undefined
    },
  },
  {
    words: 'خودمونی، خودمونی‌تر، خودمونی‌ترش، خودمانی، خودمانی‌تر، صمیمی، صمیمی‌تر، دوستانه، دوستانه‌تر، محاوره‌ای، عامیانه',
    wish: reworded((text) => inTone(text, 'spoken')),
  },
  {
    words: 'ساده، ساده‌تر، ساده‌ترش، سادش، روان، روان‌تر، روون‌تر',
    wish: reworded((text) => inTone(text, 'simple')),
  },
  {
    words:
      'غلط، غلط املایی، غلط املایی هاش، غلط های املایی، غلط‌های املاییش، غلط‌ها، غلطاش، غلطاشو، غلط‌هاش، غلط‌هاشو، غلط املایی هاشو، غلط های املاییشو، غلط‌هایش، غلط‌گیری، املایی، املا، املاش، نیم‌فاصله، ویرایش، غلط نداشته باشه، غلط املایی نداشته باشه',
    wish: corrected,
  },
  { words: 'بیشتر، کامل‌تر، کاملش، کامل‌ترش، مفصل، مفصل‌تر، توضیح، توضیح بده، توضیح بدید، more', wish: withMore },
  { words: 'جمع کل، مجموع، جمعش، مجموعش، جمعشون، جمعشان، جمع بزن، total', wish: withTotal(false) },
  { words: 'میانگین، میانگینش، میانگینشونو، میانگینشون، معدل، معدلش، average', wish: withTotal(true) },
  { words: 'نمودار، نمودارش، نموداری، چارت، چارتش، گراف، chart', wish: asChart },
  { words: 'جدول، جدولش، جدولی، جدولیش، table', wish: asTable },
  { words: 'دو ستون، دو ستونش، دو تا ستون، دو ستونه، دو ستونه‌اش، دو ستونی، ستونی، two columns', wish: asColumns },
  {
    words:
      'مرحله به مرحله، مرحله به مرحله‌اش، مرحله مرحله، مرحله مرحله‌اش، مرحله، مرحله‌بندی، مرحله‌ای، قدم به قدم، خط زمانی، تایم لاین، تایم لاینش، فلش، steps، timeline',
    wish: asSteps,
  },
  { words: 'شماره گذاری، شماره‌دار، لیست شماره‌دار، شماره', wish: asNumbered },
  { words: 'لیست، متنی، متن ساده، لیستی، لیستش، فهرست، فهرستی، بولت، نکته‌ای، نکته نکته، list، bullets', wish: asList },
  {
    words:
      'جور دیگر، جور دیگه، جور دیگری، جور دیگه‌ای، طور دیگر، شکل دیگر، شکل دیگه، شکل دیگری، دیگر، دیگری، دیگه، دیگه‌ای، متفاوت، دوباره، از نو، other، another، different، differently، again',
    wish: inAnotherWay,
  },
]
const beside =
  'براشون، براش، حساب، برگردونش، برگردون، جمله‌های، آخرش، تهش، پایینش، زیرش، جلوشون، جلوش، چقدر، میشه، بشن، شوند، جمله، جملات، هست، نشون بده، دوباره، بهتره، یکی، زیادی، خودمونیه، عامیانه است، بهتره، بهتر است، خوبه، با، و، یا، نه، به، یک، یه، هم، کمی، یکم، یه کم، خیلی، از، این، اینو، متن، متنش، اسلاید، را، رو، لطفا، لطفاً، جور، طور، شکل، روش، صورت، به صورت، در، تو، توی، قالب، کن، کنید، کنین، بکن، بکنید، بنویس، بنویسید، بنویسش، بساز، بسازید، بزن، بزنید، بذار، بذارید، بگذار، بگیر، بگیرید، درست، بیار، بیاور، بیاورید، بگو، بگویید، اضافه، اضافه کن، تبدیل، تبدیلش، دربیار، نشون، نشان، بده، بدید، بکش، باشد، باشه، تا، شود، بشه، بشود، میله‌ای، کلمه‌ها، جمله‌ها، جمله‌هاش، لحن، لحنش، زبان، زبانش، بچین، بچینید، please، with، make، it، a، as، in، way، and، add، write، this، slide، to، turn، into'

const phrasesOf = (list: string) => list.split(/،\s*/)

/** «رسمی بنویس برای جلسهٔ هیئت مدیره» */
const forWhom = /\s(?:برای|واسه) \S+(?: \S+){0,3}$/

/** «نمودار نمی‌خوام» */
const noLayout =
  /^به ?جای (?:نمودار|جدول)(?= )|(?:^|\s)(?:نمودار|جدول|چارت|مرحله[ ‌]?ای)(?:ش|ی)? (?:نباش[هد]|نمی[ ‌]?خوا\S+|نه)(?=\s|$)/
/** «تبدیلش کن به متن» */
const asText = /(?:^|\s)(?:فقط )?(?:به متن(?=\s*$| (?:تبدیل|شود|بشه|کن))|متن(?: ساده)? باش[هد](?=\s|$))/

/** «کوتاه‌تر و با یک مثال»: each kind of change that is named, where no other word is left. */
function readKinds(wish: string): Wish | undefined {
  const words = readWords(wish.replace(forWhom, '').replace(noLayout, ' ').replace(asText, ' لیست ').trim() || 'لیست')
  const named = kinds.filter((kind) => words.says(...phrasesOf(kind.words)))
  const isNamed = (wish: Wish) => named.some((one) => one.wish === wish)
  // «نمودارش کن دوباره», «نمودار ستونی», «لیست شماره‌دار»
  const asked = named.filter(
    ({ wish }) =>
      !(wish === inAnotherWay && named.length > 1) &&
      !(wish === asColumns && isNamed(asChart)) &&
      !(wish === asList && isNamed(asNumbered)),
  )
  const known = [...kinds.flatMap((kind) => phrasesOf(kind.words)), ...phrasesOf(beside)]
  if (asked.length === 0 || !words.isAllOf(known)) return undefined
  return inTurn(asked.map(({ wish }) => wish))
}

const inTurn =
  (wishes: readonly Wish[]): Wish =>
  (slide, passage) =>
    wishes.reduce<SlideContent | undefined>((made, wish) => made && wish(made, passage), slide)

const title =
  /^(?:عنوان|تیتر|سرتیتر)(?:ش)?(?:و)?(?![\p{L}‌])(?: این)?(?: اسلاید)?(?: را| رو)? ?(?:عوض کن(?:ید|ین)?،? (?:و )?(?=بذار))?(?:(?:بذار|بگذار|بکن|کن|بشه|باشه|باشد|بنویس|(?:عوض کن|تغییر بده) به|به)(?:ید|ین)? ?)?[:：]?\s*[«"]?([^«»"]+?)[»"]?(?: (?:بذار|بگذار|باشه|باشد|بشه|شود|کن|بکن|تغییر بده|بنویس)(?:ید|ین)?)?$/u
const noTitle =
  /(?:^|\s)(?:عوض\S*|نیست|بهتر|کوتاه\S*|جذاب\S*|قشنگ\S*|بزرگ\S*|کوچیک\S*|پررنگ|حذف|نباشه|دیگه|دیگر|رنگ\S*|فونت\S*|وسط|ساده\S*|رسمی\S*)(?:\s|$)/

function readTitle(wish: string): Wish | undefined {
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

/** A change of the lines leaves all else as it is. */
function readEdit(wish: string): Wish | undefined {
  const edit = readLineEdit(wish)
  return (
    edit &&
    ((slide) => {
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
      const points = edit(said)
      // What is added to a chart stands below it.
      const added = points?.length === said.length + 1 && isDeepStrictEqual(points.slice(0, -1), said) && points.at(-1)
      if (slide.chart && added && !chartOf(points, true))
        return slide.chart.caption ? undefined : { ...slide, chart: { ...slide.chart, caption: added } }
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
    if (!made || isDeepStrictEqual(made, total.bare)) return change(slide, passage)
    // In another layout it is a line like the others; beside other numbers it would be wrong.
    return withTotal(total.isMean)(made) ?? (made.layout === slide.layout ? undefined : change(slide, passage))
  }

const otherSide = /^جای (?:دو |این دو )?ستون(?:[ ‌]?ها)?(?: را| رو)? (?:با هم )?(?:عوض|جابجا) کن(?:ید|ین)?$/
const withSidesChanged: Wish = (slide) => {
  const { columns, table } = slide
  if (columns?.length === 2) return { ...slide, columns: columns.toReversed() }
  if (!table || table.rows.some((row) => row.length !== 2)) return undefined
  return { ...slide, table: { headers: table.headers.toReversed(), rows: table.rows.map((row) => row.toReversed()) } }
}

const readOne = (wish: string): Wish | undefined =>
  (otherSide.test(wish) ? withSidesChanged : undefined) ?? readKinds(wish) ?? readTitle(wish) ?? readEdit(wish)

/** What is wished of one slide; nothing where any of it isn't understood: nobody should pay for something else. */
export function readWish(instruction: string): Wish | undefined {
  const wish = withoutThanks(withoutGreeting(instruction.trim()))
    .replace(/^(?:لطفاً?|میشه|می‌شه|می‌شود|اگه میشه|بی‌?زحمت|please) /i, '')
    .replace(/(?:[،\s]+لطفاً?)?[.!\s]+$|[،\s]+لطفاً?$/, '')
    .replace(/ از (?:اینجا|این اسلاید|توش|لیست)(?= )/, '')
    // «عنوان: چرا دوچرخه؟»
    .replace(/^(?!عنوان|تیتر)(.*?)[؟?\s]+$/s, '$1')
  if (!wish) return inAnotherWay
  const read = readAll(wish)
  const change = read && !/آخر|جمع|مجموع|میانگین|معدل/.test(wish) ? withItsTotal(read) : read
  return (
    change &&
    ((slide, passage) => {
      const made = change(slide, passage)
      return isDeepStrictEqual(made, slide) ? undefined : made
    })
  )
}

/** «جملهٔ اول رو حذف کن و عنوان رو بذار شیر و سلامتی» */
function readAll(wish: string): Wish | undefined {
  const ways = [readOne(wish), readOneByOne(wish)].filter((way) => way !== undefined)
  return ways.length > 0
    ? (slide, passage) => ways.map((way) => way(slide, passage)).find((made) => made !== undefined)
    : undefined
}

function readOneByOne(wish: string): Wish | undefined {
  for (const { 0: joint, index } of wish.matchAll(/\s*[،؛.]\s*(?:و )?|\s+و\s+/g)) {
    const first = readOne(wish.slice(0, index))
    const others = first && readAll(wish.slice(index + joint.length))
    if (others) return inTurn([first, others])
  }
  return undefined
}

const impossible: [RegExp, string][] = [
  [/(?:دایره|خطی|کیکی|pie|line)/u, 'نمودارها اینجا ستونی‌اند؛ در فایل پاورپوینت نوع دیگری انتخاب کنید. اعتباری کم نشد.'],
  [
    /(?:^|\s)(?:رنگ|فونت|قلم|پس[ ‌]?زمینه|تم|قالب|قشنگ|خوشگل|شیک|زیبا|جذاب|زیباتر|قشنگتر)(?:ش|ی|ها|هاش|‌?تر|‌?ترش)?(?:\s|$)/u,
    'رنگ همهٔ اسلایدها یکجا عوض می‌شود: «قالب ظاهری» را عوض کنید. اعتباری کم نشد.',
  ],
  [
    /(?:^|\s)(?:عکس|تصویر|لوگو|آیکون|ایموجی)(?:ش|ی|ها|هم)?(?:\s|$)/u,
    'عکس را خودتان در فایل پاورپوینت بگذارید؛ اینجا فقط نوشته و نمودار ساخته می‌شود. اعتباری کم نشد.',
  ],
]

/** What to do instead, where a wish can never be done here. */
export const insteadOf = (wish: string): string | undefined => impossible.find(([words]) => words.test(wish))?.[1]
