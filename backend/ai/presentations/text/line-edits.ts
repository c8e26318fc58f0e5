import { latinDigits } from '#backend/core/digits.ts'
import { withoutCopula } from './announced.ts'
import { correctionsIn } from './corrections.ts'
import { readAddition } from './line-additions.ts'
import {
  about,
  atPlace,
  count,
  inNumbers,
  joined,
  keyLines,
  type LineEdit,
  line,
  moved,
  movedBeside,
  onlyThese,
  places,
  sorted,
  swapped,
  which,
  written,
} from './line-changes.ts'
import { removed, removedFirst, removedFrom } from './line-removals.ts'
import { becomes, instead, isAmount } from './line-replacements.ts'
import { twoDates, withNewValue } from './new-values.ts'
import { readPair } from './numbers.ts'

// What may be wished of a slide's lines: a deed, and the lines that it is done to, in any usual order.

const it = '(.+?)(?: را| رو|(?<=[شیا])و)?(?: هم)?'
const please = '(?:ید|ین)?'
const gone = `(?:(?:(?:حذف|پاک|خط)(?:ش)?(?: (?:(?:کن|بزن)${please}|بشه|شود|بشود|شه))?|(?:بردار|در ?بیار)${please}|برداشته (?:بشه|شود)|نباش[هد]|نیا(?:د|ید)|نیا(?:و)?ر${please}|ننویس${please}|ن[ذز]ار${please}|اضافی(?:ه| است)|لازم نیست|نمی[ ‌]?خوا(?:م|یم|هم|هیم|د))(?:،? (?:چون|از(?! (?:خط|جمله|مورد))|دیگه|مهم|لازم|ن?می[ ‌]?خوا\\S+) .+)?)`
const stays = `(?:بیا(?:و)?ر${please}|بمون[هن]|بماند|بمانند|باش[هد]|باشن|نگه ?دار${please}|بذار(?:ید)?|بس[هت]|بس است|کافی(?:ه| است))`
const change = '(?:عوض|جابجا|جابه[ ‌]?جا|جا ?به ?جا)'
const done = `(?:کن${please}|ب?ش(?:ه|ن|ود|وند))`
const put = `(?:بگو|بیار|بیاور|ببر|بذار|بگذار|بنداز|بیا[دی]?د?|بر[هو]د?|باش[هد]|منتقل کن|قرار بده)${please}`
const end = '(اول|بالا|ابتدا|آخر|پایین|ته|انتها)(?:ی)?(?: (?:همه|لیست|فهرست|اسلاید))?'
const sort = `(?:مرتب(?:ش|شون|شان)? کن|بچین|باش[هد]|کن)${please}`
const most = '(زیاد|بیشتر|بزرگ|گر[او]ن|کم|کوچ|ارز[او]ن)\\S*(?: ترین?)? به \\S+(?: ترین?)?'

const what = '(?:(?:کلمه|واژه|عبارت|عدد|اسم|متن|جمله(?= «))(?:ی|ٔ)? (?!ها))?'

const reversed: LineEdit = (lines) => [...lines].reverse()
const inAlphabet: LineEdit = (lines) => [...lines].sort((one, other) => one.localeCompare(other, 'fa'))

/** Only what kind of line it shall be. */
const described = /^(?:یک|یه) (?:هشدار|جمله|نکته|متن|چیز|سوال|سؤال|مثال|توضیح|عنوان)/

/** «خط دوم را بنویس …» is about a whole line, «دوشنبه بشه استراحت» about what it says. */
const atPlaceOr =
  (change: typeof becomes) =>
  (old = '', said = ''): LineEdit | undefined => {
    // «سال‌ها رو بنویس به هجری قمری» tells how, and not what.
    if (said.startsWith('به ')) return undefined
    const changed = change(old, said)
    return (lines) => {
      const [at, ...more] = atPlace(old, lines) ?? [-1]
      if (at === -1) return changed?.(lines)
      const isText = said.includes(' ') && !described.test(said)
      return at !== undefined && more.length === 0 && isText ? lines.with(at, written(said)) : undefined
    }
  }
const replaced = atPlaceOr(becomes)
/** «به جای … بنویس …» */
const inItsPlace = atPlaceOr((old, said) => {
  const changed = instead(old, said)
  return (lines) => {
    const at = lines.findIndex((text) => latinDigits(text) === old)
    return at < 0 ? changed?.(lines) : lines.with(at, written(said))
  }
})

const edits: [pattern: string, edit: (...found: string[]) => LineEdit | undefined][] = [
  [`(?:ترتیب.*?(?: را| رو)? )?(?:به ترتیب )?(?:برعکس|وارونه)(?:ش)?(?: ${done})?(?: ترتیب.*)?`, () => reversed],
  [
    `(?:ترتیب\\S*(?: را| رو)? )?(?:${sort} )?(?:(?:به ترتیب|بر ?اساس) (?:حروف )?الفبا|الفبایی)(?: ${sort})*`,
    () => inAlphabet,
  ],
  [
    `(?:\\S+ (?:را|رو) )?(?:به ترتیب|${sort})?،? ?از ${most}(?: ${sort})?`,
    (first = '') => sorted(/^(?:زیاد|بیشتر|بزرگ|گر)/.test(first)),
  ],
  // «توضیح ها رو بردار فقط اسم ها بمونه»
  [
    `فقط (?:اسم|نام|عنوان)(?: \\S+){0,2}? ${stays}|توضیح(?:ات|[ ‌]?ها)?(?:ش|شون|شان)?(?: را| رو)? ${gone}(?:،?(?: و)? فقط .+)?`,
    () => (lines) => {
      const pairs = lines.flatMap((text) => readPair(text) ?? [])
      return pairs.length === lines.length ? pairs.map(({ label }) => label) : undefined
    },
  ],
  // «ثبت‌نام تموم شد خط آخر رو بردار»
  [`(?:\\S+ ){2,6}(${line} (?:${places.join('|')}|آخر)) (?:را|رو) ${gone}`, removed],
  // «خط آخر زشته برش دار»
  [`(${line} \\S+)(?: \\S+){1,4}،? (?:(?:حذف|پاک)ش کن|برش ?دار)${please}`, removed],
  // «شکر تموم شد حذفش کن»
  [
    `(.+?)،? (?:پس )?(?:(?:حذف|پاک)(?:ش|شون|شان) کن${please}|بر(?:ش|شون) ?دار${please}|بردار${please}(?:ش|شون)|دیگ[هر] لازم نیست)`,
    removedFirst,
  ],
  [`(?:همه|بقیه)(?:ش| \\S+)?(?: را| رو)? ${gone} (?:به ?)?(?:جز|غیر از|بجز) ${it}`, onlyThese],
  [`(?:(?:اون |آن )?(?:قسمت|بخش|${line})(?:ی)? که )?${it} ${gone}`, removed],
  [`${it} از (.+?) ${gone}`, removedFrom],
  [`بدون ${it}`, removed],
  [`فقط (?:همون |همان )?${it}(?: ${stays})?`, onlyThese],
  [
    `خلاصه(?:ش| ?اش)?(?: کن${please})? (?:در|تو|توی) ${count} ?(?:تا )?${line}|(?:از \\S+ (?:تا )?)?بش(?:ه|ود) ${count} ?تا`,
    (one = '', other = '') =>
      (lines) =>
        keyLines(lines, ['یک', 'دو', 'سه', 'چهار', 'پنج'].indexOf(one || other) + 1 || Number(one || other)),
  ],
  [`(?:همون |همان |همین )?${it} (?!باش|بذار)${stays}`, onlyThese],
  [
    `(?:جای )?(.+ و .+?|دو \\S+ (?:اول|آخر))(?: را| رو)? (?:با هم |جا(?:شون|شان|یشان)(?:و| را| رو)? )?${change}(?: ${done})?`,
    swapped,
  ],
  [`${it} با (.+?) (?:جابجا|جابه[ ‌]?جا|جا ?به ?جا) ${done}`, (one, other) => swapped(`${one} و ${other}`)],
  [`${it} (?:با هم )?(?:یکی|ترکیب|ادغام)(?:ش|شون)? ${done}`, joined],
  [`${it}(?: را| رو)? (قبل|بعد|زیر|بالای|پایین)(?: از)? (.+?) ${put}`, movedBeside],
  [`${it} ${put} (قبل|بعد|زیر|بالای|پایین)(?: از)? (?!همه|لیست|فهرست|اسلاید)(.+)`, movedBeside],
  [`${it}(?: به)?(?: ${put})?(?: به)? ${end}(?: ${put})?`, moved],
  // «کنار شناسنامه بنویس اصل و کپی»
  [
    `(?:کنار|جلوی|روبروی) (.+?) (?:هم )?بنویس${please}\\s*[:：]?\\s*(.+)`,
    (words = '', said = '') =>
      (lines) => {
        const [at, ...more] = which(words, lines)
        return at === undefined || more.length > 0 || /^(?:هر|همه)/.test(words)
          ? undefined
          : lines.with(at, `${lines[at]}${readPair(lines[at]!) ? '،' : ':'} ${written(said)}`)
      },
  ],
  // «دوشنبه به جای یوگا شنا باشه»
  [
    `(\\S+) ب(?:ه )?[ ‌]?جای (\\S+) (?:(?:بنویس|بذار|بگذار)${please} )?(\\S+)(?: (?:بنویس|بذار|بگذار|باش[هد])${please})?`,
    (label = '', old = '', said = '') =>
      (lines) => {
        const at = about(`${label} ${old}`, lines)
        return at < 0 ? undefined : lines.with(at, instead(old, said)?.([lines[at]!])?.[0] ?? lines[at]!)
      },
  ],
  // «به جاش بنویس …», where nothing else can be meant
  [
    '(?:این(?:و)? |پاکش کن )?(?:به ?)?جا(?:ش|یش)(?: این)? (?:بنویس|بذار|بگذار)(?:ید|ین)?\\s*[:：]?\\s*(.+)',
    (said = '') =>
      (lines) =>
        lines.length === 1 ? [written(said)] : undefined,
  ],
  [`(?:ب(?:ه )?[ ‌]?)?جای ${what}(.+?)،? (?:بنویس|بذار|بگذار|بگو|بزن|باش[هد])${please}\\s*[:：]?\\s*(.+)`, inItsPlace],
  [
    `${what}(.+?) (?:را|رو) (?:به|با) (.+?) (?:تغییر (?:بد(?:ه|ید|ین|هید)|ده(?:ید)?)|(?:تبدیل|عوض|جایگزین|اصلاح) کن${please})`,
    replaced,
  ],
  [
    `${what}(.+?) (?:را|رو) (?:کلا |کاملا |این ?طور |این ?جوری |به این (?:شکل|صورت) )?(?:(?:بکن|بنویس)${please}|(?:عوض کن|تبدیل کن|تغییر بده)${please} (?:به|با|(?:و )?(?:بنویس|بگذار|بذار)${please}))\\s*[:：]?\\s*(.+)`,
    replaced,
  ],
  // «یک ساعت رو دو ساعت کن»
  [
    '(.+?) (?:را|رو) (.+?) (?:بکن|کن)(?:ید|ین)?',
    (old = '', said = '') =>
      // «۵ میلیون زیاد کن» would have to be reckoned.
      / (?:زیاد|کم|بیشتر|کمتر|اضافه)$/.test(said)
        ? undefined
        : isAmount(said) && !/\d/.test(old)
          ? instead(old, said)
          : old.split(' ').at(-1) === said.split(' ').at(-1) || old.split(' ')[0] === said.split(' ')[0]
            ? instead(old, said)
            : undefined,
  ],
  [`(.+?) (?:اشتباه|غلط)(?:ه| است)؟?،? (?:باید )?(.+?) (?:درست(?:ه| است)|باش[هد])`, instead],
  [`(.+?)(?: را| رو)? (?:بشه|بشود|شود|بنویس${please}|عوض ب?شه به)\\s*[:：]?\\s*(.+)`, replaced],
  // «خط دوم: خواب کافی»
  [`(${line} \\S+)\\s*[:：]\\s*(.+)`, replaced],
  [`(?:حذف|پاک)(?: کن${please})? ${it}`, removed],
]
const patterns = edits.map(([pattern, edit]) => [new RegExp(`^(?:${pattern})$`, 'u'), edit] as const)

const othersStay =
  /(?:،| و)? (?:بقیه|باقی)(?:ش|شون)? (?:بمون\S*|بماند|باش\S*|همون\S*)$|(?<=(?:بمون\S*|بماند|نگه ?دار))(?:،| و)? (?:بقیه|باقی)(?:ش|شون)?(?: رو| را)? (?:حذف|پاک|نباش[هد]|بر[هن]|برود)(?: \S+)?$/u

/** «خط آخر رو حذف کن», «به جای … بنویس …», «اضافه کن: …» */
export function readLineEdit(wish: string): LineEdit | undefined {
  const addition = readAddition(wish)
  if (addition === null) return undefined
  const ways = [addition, readChange(wish), withNewValue(asWritten(latinDigits(wish)))].filter(
    (way) => way !== undefined,
  )
  const edit = firstThatFits(ways)
  return edit && inNumbers(edit, numberedItem.test(wish))
}

/** «خط سوم» counts what stands above the numbers, too. */
const numberedItem = /(?:مورد|بند|شماره|نکته|ردیف|گزینه|مرحله|مصوبه)\S* (?:\S+م|اول|[\d۰-۹]+)(?!\p{L})/u

/** «۲۱ اسفنده», «شنبه‌هاست» */
const asWritten = (wish: string) =>
  wish
    .replace(/(?<=ها)ست(?!\p{L})/gu, '')
    .split(' ')
    .map(withoutCopula)
    .join(' ')

/** «تمرین تمرین شنبه‌ها»: a line that was read wrongly. */
const twice = /(?<!\p{L})(\p{L}{3,}) \1(?!\p{L})/u
const isSound = (made: readonly string[], lines: readonly string[]) =>
  made.every((line) => lines.includes(line) || !(twice.test(line) || twoDates.test(line)))

/** Where one reading finds none of its lines, the next is tried. */
const firstThatFits = (edits: readonly LineEdit[]): LineEdit | undefined =>
  edits.length > 0
    ? (lines) => edits.map((edit) => edit(lines)).find((made) => made !== undefined && isSound(made, lines))
    : undefined

function readChange(wish: string): LineEdit | undefined {
  const told = latinDigits(wish.replace(othersStay, ''))
  return firstThatFits([told, inShort(told)].flatMap((one) => [...changesIn(one), ...correctionsIn(asWritten(one))]))
}

/** «بکنید» orders the same as «بکن»; further on it may be what is to be written. */
const inShort = (wish: string) =>
  wish.replace(/(?<!\p{L})(بکن|کن|بنویس|بذار|بگذار|بیار|بیاور|ببر|بچین)(?:ید|ین)(?!\p{L})/u, '$1')

const changesIn = (plain: string): LineEdit[] =>
  patterns.flatMap(([pattern, edit]) => {
    const found = pattern.exec(plain)?.slice(1) ?? []
    // What stands in quotes is one thing.
    const isCut = found.some((words = '') => /^[^«]*»|«[^»]*$|^(?:ید|ین)(?!\p{L})/u.test(words))
    const said = found.map((words = '') => words.replace(/^[«"“]|[»"”]$/g, '').trim())
    return (pattern.test(plain) && !isCut && edit(...said)) || []
  })
