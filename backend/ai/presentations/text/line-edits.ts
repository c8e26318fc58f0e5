import { keySentences } from '#backend/ai/hub/text-tools/summarize-text.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { chartOf, readFigure, readPair } from './numbers.ts'
import { isPersian } from './sentences.ts'

/** A change of what a slide says, line by line; nothing where the lines don't allow it. */
export type LineEdit = (lines: readonly string[]) => string[] | undefined

const object = '(?: را| رو|و)?'
const line = '(?:خط|سطر|مورد|جمله(?:ی|ٔ)?|نکته(?:ی|ٔ)?|بند|مرحله(?:ی|ٔ)?|گزینه(?:ی|ٔ)?|شماره(?:ی|ٔ)?|بولت)'
const gone =
  '(?:(?:(?:حذف|پاک|خط)(?:ش)?(?: (?:(?:کن|بزن)(?:ید|ین)?|بشه|شود|بشود|شه))?|بردار(?:ید|ین)?|برداشته (?:بشه|شود)|نباش[هد]|نیا(?:د|ید)|ننویس(?:ید|ین)?|اضافی(?:ه| است)|لازم نیست|نمی[ ‌]?خوا(?:م|هم|د))(?:،? (?:چون|از|دیگه) .+)?)'
const kept = '(?: (?:بمون[هن]|بماند|باش[هد]|باشن|نگه ?دار(?:ید|ین)?|بذار(?:ید)?|بس[هت]|کافی(?:ه| است)))?'

const places: readonly string[] = [
  'اول|یک(?:م)?|1',
  'دو(?:م)?|2',
  'سو?م|سه|3',
  'چهار(?:م)?|4',
  'پنج(?:م)?|5',
  'شش(?:م)?|6',
  'هفت(?:م)?|7',
]
const place = `(${places.join('|')}|آخر)(?:ی|یه)?(?:ش)?`
const ordinal = `(${places.join('|')}|آخر)ین ${line}`
const count = '(یک|یه|دو|سه|چهار|پنج|[1-5])'

/** Where among so many lines it is; -1 where there is none. */
function indexOf(said: string, lines: readonly string[]): number {
  const at = said === 'آخر' ? lines.length - 1 : places.findIndex((words) => new RegExp(`^(?:${words})$`).test(said))
  return at < lines.length ? at : -1
}
const countOf = (said: string) => (said === 'یه' ? 1 : indexOf(said, places) + 1)

const without = (lines: readonly string[], indexes: readonly number[]) =>
  indexes.length > 0 && !indexes.includes(-1) && lines.length > new Set(indexes).size
    ? lines.filter((_, index) => !indexes.includes(index))
    : undefined

const escaped = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&')
/** As a whole word, in Persian digits or others. */
const placesOf = (words: string) =>
  new RegExp(
    `(?<![\\p{L}\\p{N}‌])${escaped(words).replace(/\d/g, (digit) => `[${digit}${persianDigits(digit)}]`)}(?![\\p{L}\\p{N}])`,
    'gu',
  )

/** The only line that speaks of it. */
function about(words: string, lines: readonly string[]): number {
  const meant = words
    .split(/\s+/)
    .filter((word) => !/^(?:و|به|از|در|با|که|اون|این|مربوط|قسمت|بخش|جمله|خط|مورد)$/.test(word))
  const found = lines.flatMap((text, index) =>
    meant.length > 0 && meant.every((word) => placesOf(word).test(latinDigits(text))) ? [index] : [],
  )
  return found.length === 1 ? found[0]! : -1
}

function instead(old: string, said: string): LineEdit | undefined {
  // «سابقه را بکن ۱۲» puts no number in the place of a word, but in that of its number.
  if (/^\d/.test(said) && !/\d/.test(old)) return amount(old, said)
  if (/\d/.test(old) !== /\d/.test(said) || /^(?:این|آن|اون|متن|همه|رنگ|فونت)/.test(old)) return undefined
  // «ساعت ۱۵ رو بکن ۱۶»
  const other = /^\d+$/.test(said) ? old.replace(/\d+/, said) : said
  return (lines) => {
    const digits = lines.some((text) => /[۰-۹]/.test(text)) || isPersian(other) ? persianDigits : String
    const changed = lines.map((text) => text.replace(placesOf(old), () => digits(other)))
    return changed.some((text, index) => text !== lines[index]) ? changed : undefined
  }
}

/** By the numbers that each line gives. */
const sorted =
  (isFromMost: boolean): LineEdit =>
  (lines) => {
    const [series] = chartOf(lines, true)?.series ?? []
    const order = (at: number) => (series?.values[at] ?? 0) * (isFromMost ? -1 : 1)
    return series && [...lines.keys()].sort((a, b) => order(a) - order(b)).map((at) => lines[at]!)
  }

const moved = (lines: readonly string[], from: number, to: string) => {
  const others = without(lines, [from])
  const isFirst = to === 'اول' || to === 'بالا'
  return others && (isFirst ? [lines[from]!, ...others] : [...others, lines[from]!])
}

/** «قیمت آش رو ۳۵ هزار تومان کن»: the amount at the end of the only line that speaks of it. */
const amount =
  (words: string, said: string): LineEdit =>
  (lines) => {
    const at = about(words, lines)
    const { value = '' } = (at >= 0 && (readPair(lines[at]!) ?? readFigure(lines[at]!))) || {}
    if (!/^[\d۰-۹]/.test(value) || !/^\d/.test(said)) return undefined
    const written = persianDigits(said)
    const told = /\p{L}/u.test(said) ? written : value.replace(/^[\d۰-۹.,٬٫]+/, written)
    return lines.with(at, lines[at]!.slice(0, -value.length) + told)
  }

/** As many of them as say most. */
function keyLines(lines: readonly string[], most: number): string[] | undefined {
  const key = keySentences(lines.join('\n'), most)
  return key.length === most && most < lines.length && key.every((one) => lines.includes(one)) ? key : undefined
}

const pairOf =
  (change: (lines: string[], first: number, second: number) => string[]) =>
  (first = '', second = ''): LineEdit =>
  (lines) => {
    const [one, other] = [first, second].map((said) => indexOf(said, lines)).sort((a, b) => a - b)
    return one! >= 0 && one !== other ? change([...lines], one!, other!) : undefined
  }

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
  [`(?:ترتیب(?:ش|شون)?${object} )?(?:برعکس|وارونه)(?:ش)? کن(?:ید|ین)?`, () => (lines) => [...lines].reverse()],
  [
    `خلاصه(?:ش| ?اش)? کن(?:ید|ین)? (?:در|تو|توی) ${count} ?(?:تا )?${line}`,
    (said = '') =>
      (lines) =>
        keyLines(lines, countOf(said)),
  ],
  [
    `جای (?:${line} )?${place} و (?:${line} )?${place}${object} (?:عوض|جابجا|جابه[ ‌]?جا) کن(?:ید|ین)?`,
    pairOf((lines, one, other) => lines.with(one, lines[other]!).with(other, lines[one]!)),
  ],
  [
    `(?:${line} )?${place} و (?:${line} )?${place}${object} (?:با هم )?(?:یکی|ترکیب|ادغام)(?:ش|شون)? کن(?:ید|ین)?`,
    pairOf((lines, one, other) => lines.with(one, `${lines[one]}؛ ${lines[other]}`).toSpliced(other, 1)),
  ],
  [
    '(?:قیمت|مبلغ|تعداد|مقدار|ساعت|هزینه)(?:ٔ|‌ی)? (.+?) (?:را|رو) (?:بکن |به )?(\\d.*?)(?: (?:بکن|کن|تغییر بده|بذار)(?:ید|ین)?)?',
    amount,
  ],
  [
    `(?:${line} )?${place}${object} (?:(?:بیا(?:د|ید)|بر(?:ه|ود)|بیار|ببر|بذار|بگذار) )?(اول|بالا|آخر|پایین|ته)(?: (?:بیا(?:د|ید)|بر(?:ه|ود)|بیار|ببر|بذار|بگذار|باش[هد]))?`,
    (from = '', to = '') =>
      (lines) =>
        moved(lines, indexOf(from, lines), to),
  ],
  [
    `(.+?)${object} (?:(?:بیار|ببر|بذار|بگذار|بنداز|بیا(?:د|ید)|بره) )?(اول|بالا|آخر|پایین|ته)(?: (?:بیار|ببر|بذار|بگذار|باش[هد])(?:ید|ین)?)?`,
    (words = '', to = '') =>
      (lines) =>
        moved(lines, about(words, lines), to),
  ],
  [
    '(?:\\S+ (?:را|رو) )?(?:به ترتیب|مرتب(?:ش)? کن|بچین)?،? ?از (زیاد|بیشتر|بزرگ|گر[او]ن|کم|کوچ|ارز[او]ن)\\S* به \\S+(?: (?:مرتب(?:ش)? کن|بچین|باش[هد]))?',
    (first = '') => sorted(/^(?:زیاد|بیشتر|بزرگ|گر)/.test(first)),
  ],
  [`ب(?:ه )?[ ‌]?جای (.+?)،? (?:بنویس|بذار|بگذار|بگو|باش[هد]) (.+)`, instead],
  [
    `(?:کلمه(?:ی|ٔ)? |عدد |اسم )?(.+?) (?:را|رو) (?:به|با) (.+?) (?:تغییر بده|تبدیل کن|عوض کن|جایگزین کن)(?:ید|ین)?`,
    instead,
  ],
  [`(?:کلمه(?:ی|ٔ)? |عدد )?(.+?) (?:را|رو) (?:بکن|بنویس|(?:عوض کن|تغییر بده) (?:به|با)) (.+)`, instead],
  // «یک ساعت رو دو ساعت کن»
  [
    '(.+?) (?:را|رو) (.+?) (?:بکن|کن)(?:ید|ین)?',
    (old = '', said = '') => (old.split(' ').at(-1) === said.split(' ').at(-1) ? instead(old, said) : undefined),
  ],
  [`(.+?) (?:اشتباه|غلط)(?:ه| است)؟?،? (?:باید )?(.+?) (?:درست(?:ه| است)|باش[هد])`, instead],
  [
    '(?:حذف|پاک) کن(?:ید|ین)? (?:اون|آن)?(?:جا|جایی|قسمتی|خطی|جمله‌ای|جمله ای|ی)?(?: را| رو)? که (?:گفته|نوشته|درباره|در مورد|راجع به) (.+)',
    (words = '') =>
      (lines) =>
        without(lines, [about(words, lines)]),
  ],
  [
    `(?:(?:اون |آن )?(?:قسمت|بخش|${line})(?:ی)? )?(?:که )?(.+?)${object} ${gone}`,
    (words = '') =>
      (lines) =>
        without(lines, [about(words, lines)]),
  ],
]
const patterns = edits.map(([pattern, edit]) => [new RegExp(`^${pattern}$`, 'u'), edit] as const)

const vague =
  /^(?:(?:یک|یه|چند|چندتا|کمی|یکم|بیشتر|مثال|نمونه|آمار|عکس|تصویر|نمودار|جدول|منبع|منابع|توضیح|توضیحات|جزئیات|اطلاعات|نقل[ ‌]?قول|ایموجی|آیکون|لوگو|اسلاید|نتیجه)(?!\p{L})|درباره|در مورد|راجع)/u
const additions = [
  // «یه خط هم بنویس که …»
  /^(?:یه|یک) (?:خط|جمله|نکته|هشدار|توضیح|مورد|چیز)(?:ی)?(?: دیگ[هر])?(?: هم)? (?:اضافه کن|بنویس|بذار|بگذار)(?:ید|ین)? که (\S+ \S.*)$/u,
  /^(?:این(?:و|م| را| رو)? ?|(?:یه|یک) (?:خط|مورد|نکته|جمله)(?: دیگ[هر])? ?)?(?:هم )?(?:اضافه کن(?:ید|ین)?|بنویس(?:ید|ین)?|add)(?: که)?\s*[:：]\s*(.+)$/iu,
  /^اضافه کن(?:ید|ین)? (?:که )?(\S+ \S.*)$/u,
  /^(.+?) (?:هم|را|رو|را هم|رو هم) اضافه (?:کن(?:ید|ین)?|بشه|شود)$/u,
  /^(?:آخرش|تهش|پایینش) (?:هم )?(?:بنویس|اضافه کن) (?:که )?(.+)$/u,
]

const othersStay = /(?:،| و)? (?:بقیه|باقی)(?:ش|شون)? (?:بمون\S*|بماند|باش\S*|همون\S*)$/u
const behind = new RegExp(
  `^(?:بعد(?: از)?|زیر|پایین) ${line} ${place} (?:اضافه کن|بنویس)(?:ید|ین)?\\s*[:：]\\s*(.+)$`,
  'u',
)

const besideColon =
  /^(?:(?:این(?:و|م|ها)?|یه|یک|خط|جمله|نکته|مورد|توضیح|متن|چیز|را|رو|هم|بهش|به|زیرش|زیر|آخرش|آخر|تهش|ته|پایینش|پایین|دیگه|دیگر|لطفاً?|اسلاید|اضافه|حذف|پاک|کن|کنید|کنین|بنویس|بنویسید|بذار|بذارید|بردار|بردارید)(?:\s+|$))+$/u

/** «این جمله رو هم اضافه کن: …», «اینو پاک کن: …»: what stands behind the colon is meant. */
function readColon(wish: string): LineEdit | undefined {
  const [, order = '', text = ''] = /^([^:：]+?)\s*[:：]\s*(\S.*)$/su.exec(wish) ?? []
  if (!besideColon.test(order)) return undefined
  if (/حذف|پاک|بردار/.test(order)) return (lines) => without(lines, [about(text, lines)])
  return /اضافه|بنویس|بذار/.test(order) ? (lines) => [...lines, text] : undefined
}

/** «خط آخر رو حذف کن», «به جای … بنویس …», «اضافه کن: …»: what is new stands there in its user's own words. */
export function readLineEdit(wish: string): LineEdit | undefined {
  const [, at = '', below] = behind.exec(latinDigits(wish)) ?? []
  if (below)
    return (lines) => {
      const index = indexOf(at, lines)
      return index < 0 ? undefined : lines.toSpliced(index + 1, 0, wish.slice(-below.length))
    }
  const behindColon = readColon(wish)
  if (behindColon) return behindColon
  const added = additions.map((pattern) => pattern.exec(wish)?.[1]?.trim()).find(Boolean)
  if (added) return vague.test(added) ? undefined : (lines) => [...lines, added]
  for (const [pattern, edit] of patterns) {
    const found = pattern.exec(latinDigits(wish.replace(othersStay, '')))
    const change = found && edit(...found.slice(1).map((words = '') => words.replace(/^[«"“]|[»"”]$/g, '').trim()))
    if (change) return change
  }
  return undefined
}
