import { latinDigits } from '#backend/core/digits.ts'
import { readAddition } from './line-additions.ts'
import {
  about,
  amount,
  asPair,
  atTime,
  becomes,
  bothOf,
  countOf,
  indexOf,
  instead,
  joined,
  keyLines,
  type LineEdit,
  line,
  moved,
  pairOf,
  place,
  places,
  sorted,
  without,
  withoutWords,
  written,
} from './line-changes.ts'
import { readFigure, readPair } from './numbers.ts'

const object = '(?: را| رو|و)?'
const gone =
  '(?:(?:(?:حذف|پاک|خط)(?:ش)?(?: (?:(?:کن|بزن)(?:ید|ین)?|بشه|شود|بشود|شه))?|بردار(?:ید|ین)?|برداشته (?:بشه|شود)|نباش[هد]|نیا(?:د|ید)|ننویس(?:ید|ین)?|اضافی(?:ه| است)|لازم نیست|نمی[ ‌]?خوا(?:م|هم|د))(?:،? (?:چون|از|دیگه) .+)?)'
const kept = '(?: (?:بمون[هن]|بماند|باش[هد]|باشن|نگه ?دار(?:ید|ین)?|بذار(?:ید)?|بس[هت]|کافی(?:ه| است)))?'
const ordinal = `(${places.join('|')}|آخر)ین ${line}`
const count = '(یک|یه|دو|سه|چهار|پنج|[1-5])'

const edits: [pattern: string, edit: (...found: string[]) => LineEdit | undefined][] = [
  [
    `${ordinal}${object} ${gone}`,
    (at = '') =>
      (lines) =>
        without(lines, [indexOf(at, lines)]),
  ],
  [
    `(?:${line} )?${place}(?: و (?:${line} )?${place})?${object} ${gone}`,
    (first = '', second = '') =>
      (lines) =>
        without(
          lines,
          [first, second].filter(Boolean).map((at) => indexOf(at, lines)),
        ),
  ],
  [
    `${count} ?(?:تا|تای)? ?(?:${line} )?(اول|آخر)(?:ی|ش)?${object} ${gone}`,
    (said = '', at = '') =>
      (lines) =>
        without(lines, [...lines.keys()].slice(...(at === 'آخر' ? [-countOf(said)] : [0, countOf(said)]))),
  ],
  [
    `(?:فقط )?(?:همون |همان )?${count} ?(?:تا|تای)? ?(?:${line} )?(اول|آخر)(?:ی|ش)?${object}${kept}`,
    (said = '', at = '') =>
      (lines) =>
        lines.length > countOf(said)
          ? at === 'آخر'
            ? lines.slice(-countOf(said))
            : lines.slice(0, countOf(said))
          : undefined,
  ],
  [
    `فقط (?:${line} )?${place} و (?:${line} )?${place}${object}${kept}`,
    (first = '', second = '') =>
      (lines) => {
        const left = [first, second].map((at) => lines[indexOf(at, lines)])
        return left.every((text) => text !== undefined) && lines.length > 2 ? left : undefined
      },
  ],
  [
    `(?:فقط )?${count} ?(?:تا|تای)? ?${line}(?:ٔ|‌ی|ی)? (?:مهم|اصلی|کلیدی)(?:‌?تر)?(?:ش)?${object}${kept}`,
    (said = '') =>
      (lines) =>
        keyLines(lines, countOf(said)),
  ],
  [
    `(?:به )?(?:ترتیب(?:ش|شون)?${object} )?(?:برعکس|وارونه)(?:ش)?(?: (?:کن(?:ید|ین)?|باش[هد]|بشه))?(?: ترتیب(?:ش|شون)?${object})?`,
    () => (lines) => [...lines].reverse(),
  ],
  [
    '(?:(?:مرتب|بچین)(?:ش)?(?: کن(?:ید|ین)?)? )?(?:(?:به ترتیب|بر ?اساس) (?:حروف )?الفبا|الفبایی)(?: (?:کن|بچین)(?:ید|ین)?)?(?: (?:مرتب(?:ش)? کن|بچین|باش[هد])(?:ید|ین)?)?',
    () => (lines) => [...lines].sort((one, other) => one.localeCompare(other, 'fa')),
  ],
  [
    `(?:فقط )?(?:همون |همان )?(?:${line} )${place}(?:ش)?${object} (?:بمون[هن]|بماند|بس[هت]|کافی(?:ه| است)|نگه ?دار(?:ید|ین)?)`,
    (at = '') =>
      (lines) =>
        indexOf(at, lines) < 0 || lines.length < 2 ? undefined : [lines[indexOf(at, lines)]!],
  ],
  [
    `(?:از \\S+ (?:تا )?)?بش(?:ه|ود) ${count} ?تا`,
    (said = '') =>
      (lines) =>
        keyLines(lines, countOf(said)),
  ],
  [
    `(?:فقط |همون )?${count} ?(?:تا|تاش|تای)?(?: ${line})?(?: ازش)? (?:بمون[هن]|بماند|بس[هت]|بس است|کافی(?:ه| است)|نگه ?دار(?:ید|ین)?)`,
    (said = '') =>
      (lines) =>
        keyLines(lines, countOf(said)),
  ],
  [
    `(?:${line} )?${place}${object} (?:(?:عوض کن|تغییر بده)(?:ید|ین)? به|بشه|بشود|بنویس(?:ید|ین)?|بکن(?:ید|ین)?)\\s*[:：]?\\s*(\\S+ \\S.*)`,
    (at = '', said = '') =>
      (lines) =>
        indexOf(at, lines) < 0 ? undefined : lines.with(indexOf(at, lines), written(said)),
  ],
  [
    `خلاصه(?:ش| ?اش)?(?: کن(?:ید|ین)?)? (?:در|تو|توی) ${count} ?(?:تا )?${line}`,
    (said = '') =>
      (lines) =>
        keyLines(lines, countOf(said)),
  ],
  [
    `(?:جای )?(?:${line} )?${place} و (?:${line} )?${place}${object} (?:عوض|جابجا|جابه[ ‌]?جا) (?:کن(?:ید|ین)?|ب?ش\\S+)`,
    pairOf((lines, one, other) => lines.with(one, lines[other]!).with(other, lines[one]!)),
  ],
  [
    `(?:${line} )?${place} و (?:${line} )?${place}${object} (?:با هم )?(?:یکی|ترکیب|ادغام)(?:ش|شون)? (?:کن(?:ید|ین)?|ب?ش\\S+)`,
    pairOf(joined),
  ],
  [
    `دو ?تا(?:ی)? ?(?:${line} )?(اول|آخر)(?:ی)?${object} (?:با هم )?(?:یکی|ترکیب|ادغام) (?:کن(?:ید|ین)?|ب?ش\\S+)`,
    (at = '') =>
      (lines) =>
        lines.length > 2
          ? joined([...lines], ...(at === 'اول' ? ([0, 1] as const) : ([lines.length - 2, lines.length - 1] as const)))
          : undefined,
  ],
  [
    '(?:قیمت|مبلغ|تعداد|مقدار|ساعت|هزینه)(?:ٔ|‌ی)? (.+?) (?:را|رو) (?:بکن |به )?(\\d.*?)(?: (?:بکن|کن|تغییر بده|بذار)(?:ید|ین)?)?',
    amount,
  ],
  ['(.+?) ساعت (\\d{1,2}(?::\\d{2})?) (?:است|هست|شده?|باش[هد]|بشه|می[ ‌]?ش(?:ه|ود))', atTime],
  // «خرداد ۴۸ بوده», «اعضا شده ۳۵۰»
  [
    '(\\D+?)(?: را| رو)? (\\d.*?) (?:بوده?|شده?|است|هست|ب?ش(?:ه|ود)|باش[هد]|می[ ‌]?ش(?:ه|ود))(?:،? (?:درست|اصلاح|عوض)(?:ش)? کن(?:ید|ین)?)?',
    amount,
  ],
  ['(\\D+?) (?:شده?|بشه|بشود|می[ ‌]?ش(?:ه|ود)) (\\d.*)', amount],
  [
    `(?:${line} )?${place}${object} (?:(?:بیا(?:د|ید)|بر(?:ه|ود)|بیار|ببر|بذار|بگذار) )?(اول|بالا|آخر|پایین|ته)(?: (?:بیا(?:د|ید)|بر(?:ه|ود)|بیار|ببر|بذار|بگذار|باش[هد]))?`,
    (from = '', to = '') =>
      (lines) =>
        moved(lines, indexOf(from, lines), to),
  ],
  [
    `(.+?)${object} (?:(?:بیار|ببر|بذار|بگذار|بنداز|بیا(?:د|ید)|بره) )?(اول|بالا|آخر|پایین|ته)(?:ی? همه| لیست)?(?: (?:بیار|ببر|بذار|بگذار|باش[هد]|بیا[دی]د?|بره)(?:ید|ین)?)?`,
    (words = '', to = '') =>
      (lines) =>
        moved(lines, about(words, lines), to),
  ],
  [
    '(?:\\S+ (?:را|رو) )?(?:به ترتیب|مرتب(?:ش)? کن|بچین)?،? ?از (زیاد|بیشتر|بزرگ|گر[او]ن|کم|کوچ|ارز[او]ن)\\S* به \\S+(?: (?:مرتب(?:ش)? کن|بچین|باش[هد]))?',
    (first = '') => sorted(/^(?:زیاد|بیشتر|بزرگ|گر)/.test(first)),
  ],
  // «به جاش بنویس …», where nothing else can be meant
  [
    '(?:این(?:و)? |پاکش کن )?(?:به ?)?جا(?:ش|یش)(?: این)? (?:بنویس|بذار|بگذار)(?:ید|ین)?\\s*[:：]?\\s*(.+)',
    (said = '') =>
      (lines) =>
        lines.length === 1 ? [written(said)] : undefined,
  ],
  [`(?:ب(?:ه )?[ ‌]?)?جای (.+?)،? (?:بنویس|بذار|بگذار|بگو|باش[هد])(?:ید|ین)? (.+)`, instead],
  [
    `(?:کلمه(?:ی|ٔ)? |عدد |اسم )?(.+?) (?:را|رو) (?:به|با) (.+?) (?:تغییر بد(?:ه|ید|ین|هید)|(?:تبدیل|عوض|جایگزین) کن(?:ید|ین)?)`,
    becomes,
  ],
  [`(?:کلمه(?:ی|ٔ)? |عدد )?(.+?) (?:را|رو) (?:بکن|بنویس|(?:عوض کن|تغییر بده) (?:به|با)) (.+)`, becomes],
  // «یک ساعت رو دو ساعت کن»
  [
    '(.+?) (?:را|رو) (.+?) (?:بکن|کن)(?:ید|ین)?',
    (old = '', said = '') =>
      /^\d/.test(said) && !/\d/.test(old)
        ? amount(old, said)
        : old.split(' ').at(-1) === said.split(' ').at(-1) || old.split(' ')[0] === said.split(' ')[0]
          ? instead(old, said)
          : undefined,
  ],
  [`(.+?) (?:اشتباه|غلط)(?:ه| است)؟?،? (?:باید )?(.+?) (?:درست(?:ه| است)|باش[هد])`, instead],
  [
    '(?:حذف|پاک) کن(?:ید|ین)? (?:اون|آن)?(?:جا|جایی|قسمتی|خطی|جمله‌ای|جمله ای|ی)?(?: را| رو)? که (?:گفته|نوشته|درباره|در مورد|راجع به) (.+)',
    (words = '') =>
      (lines) =>
        without(lines, [about(words, lines)]),
  ],
  [`(?:(?:اون |آن )?(?:قسمت|بخش|${line})(?:ی)? )?(?:که )?(.+?)${object} ${gone}`, withoutWords],
  ['(.+?)(?: را| رو)? (?:بشه|بشود|شود|بنویس(?:ید|ین)?|عوض ب?شه به) (.+)', becomes],
  [`(?:حذف|پاک)(?: کن(?:ید|ین)?)? (.+?)${object}`, withoutWords],
  [
    `اول (.+?) (?:بیا[دی]د?|باش[هد])`,
    (words = '') =>
      (lines) =>
        moved(lines, about(words, lines), 'اول'),
  ],
  // «شکر تموم شد حذفش کن»
  [`(\\S+)(?: \\S+){1,3}،? (?:پس )?(?:حذف|پاک)ش کن(?:ید|ین)?`, withoutWords],
  [
    '(.+?)(?: را| رو)? (قبل|بعد) از (.+?) (?:باش[هد]|بیا[دی]د?|بره|بذار|بیار)(?:ید|ین)?',
    (words = '', where = '', other = '') =>
      (lines) => {
        const from = about(words, lines)
        const left = without(lines, [from])
        const to = left ? about(other, left) : -1
        return left && to >= 0 ? left.toSpliced(where === 'قبل' ? to : to + 1, 0, lines[from]!) : undefined
      },
  ],
  ['(.+?) (?:نمیاد|نمی‌آید|نیست|رفته)،? (?:و )?به[ ‌]?جا(?:ش|یش) (.+)', instead],
  // «رنگ مشکی است نه سفید»
  [
    '(.+?)(?: است| هست)?،? نه (.+)',
    (one = '', other = '') => {
      const wasOther = instead(other, one.split(' ').slice(-other.split(' ').length).join(' '))
      // «ساعت ۲۱ نه ۲۲», «دو بازیکن نه سه بازیکن»
      const wasOne = instead(one, other)
      return (lines) => wasOther?.(lines) ?? wasOne?.(lines)
    },
  ],
  [
    '(?:جای )?(.+ و .+?)(?: را| رو)? (?:با هم |جاشون |جاشان |جاشونو )?(?:عوض|جابجا|جابه[ ‌]?جا)(?: (?:کن(?:ید|ین)?|ب?ش\\S+))?',
    (words = '') =>
      (lines) => {
        const values = lines.map((text) => readPair(asPair(text))?.value ?? text)
        // «قیمه و عدس پلو» change their days.
        const changed = bothOf(words, values) ? values : lines
        const [one, other] = bothOf(words, changed) ?? []
        const into = (at: number, text: string) => lines[at]!.slice(0, lines[at]!.length - changed[at]!.length) + text
        return one === undefined
          ? undefined
          : lines.with(one, into(one, changed[other!]!)).with(other!, into(other!, changed[one]!))
      },
  ],
  // «کارکرد ۹۰ هزار کیلومتر», where that is told already
  [
    '(\\D+?) (\\d.*)',
    (label = '', said = '') =>
      (lines) =>
        lines.some((text) => (readPair(asPair(text)) ?? readFigure(text))?.label === label)
          ? amount(label, said)(lines)
          : undefined,
  ],
]
const patterns = edits.map(([pattern, edit]) => [new RegExp(`^${pattern}$`, 'u'), edit] as const)

const othersStay =
  /(?:،| و)? (?:بقیه|باقی)(?:ش|شون)? (?:بمون\S*|بماند|باش\S*|همون\S*)$|(?<=(?:بمون\S*|بماند|نگه ?دار))(?:،| و)? (?:بقیه|باقی)(?:ش|شون)?(?: رو| را)? (?:حذف|پاک|نباش[هد])(?: \S+)?$/u

/** «مهلت تا ۲۰ آذر شد», «دوم ۳۰ نفره»: the line that begins so. */
function readNews(wish: string): LineEdit | undefined {
  const [, news = ''] = /^(.+?)(?: (?:شده?|است|هست)|(?<=نفر)ه)$/.exec(wish) ?? []
  if (!news) return undefined
  return (lines) => {
    const at = lines.findIndex((text) => news.startsWith(`${readPair(asPair(text))?.label ?? '\n'} `))
    const { label = '', value = '' } = readPair(asPair(lines[at] ?? '')) ?? {}
    return at < 0 ? undefined : lines.with(at, lines[at]!.slice(0, -value.length) + news.slice(label.length + 1))
  }
}

/** «خط آخر رو حذف کن», «به جای … بنویس …», «اضافه کن: …» */
export function readLineEdit(wish: string): LineEdit | undefined {
  const addition = readAddition(wish)
  if (addition !== undefined) return addition ?? undefined
  const ways = [readNews(wish), readChange(wish)].filter((way) => way !== undefined)
  return ways.length > 0 ? (lines) => ways.map((way) => way(lines)).find((made) => made !== undefined) : undefined
}

function readChange(wish: string): LineEdit | undefined {
  for (const [pattern, edit] of patterns) {
    const found = pattern.exec(latinDigits(wish.replace(othersStay, '')))
    const change = found && edit(...found.slice(1).map((words = '') => words.replace(/^[«"“]|[»"”]$/g, '').trim()))
    if (change) return change
  }
  return undefined
}
