import { isAdjective } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { listed } from './read-parts.ts'
import { findSkills } from './vocabulary.ts'
import { hasDigit, type Section } from './wish-edits.ts'
import type { Change } from './wish-removals.ts'

const add =
  '(?:اضافه(?:ش)? (?:کن(?:ید)?|شود)|بنویس(?:ید)?|ذکر (?:کن(?:ید)?|شود)|بگو|بیار(?:ید)?|بیاور(?:ید)?|قید کن|بگذار)'

const ofOwner =
  /^(?:مهارت|گواهی|گواهینامه|مدرک|سابقه|تجربه|پروانه|کارت|دیپلم|لیسانس|کاردانی|کارشناسی)(?:ٔ|‌ی|‌نامه)?(?: |$)/

const additions = [
  /^(?:یک )?(?:مورد|چیز|جمله) دیگه? هم (?:هست|دارم)[:،]? (.+)$/u,
  /^(?:من )?(.+?)،? (?:این (?:را |هم )*)?(?:ننوشتی|ننوشتید|جا افتاده|یادت رفت|از قلم افتاده)$/u,
  new RegExp(`^یک جمله ${add} که (.+)$`, 'u'),
  new RegExp(`^(?:(?:اینجا|آخرش|تهش|این)،? (?:را )?(?:هم )?)?${add}(?: این)?(?: که|:|،)? (.+)$`, 'u'),
  new RegExp(`^(?:(?:مهارت|کلمه) )?(.+?)،? (?:این )?(?:را )?(?:هم )?(?:به (?:لیست|فهرست|مهارت\\S*|متن) )?${add}$`, 'u'),
  /^(?:به )?(.+?) (?:هم )?اشاره (?:کن|شود)$/u,
  /^(?:هم )?اشاره (?:کن|شود) به (.+)$/u,
  /^(?:add|mention)(?: that)?:? (.+)$/i,
]

/** «فتوشاپ را هم اضافه کن», «بنویس که …»: what is new stands there in its user's own words. */
export function readAddition(wish: string, section: Section, written: (text: string) => string): Change | undefined {
  // «اضافه کن: …»: word for word
  const whole = /^(?:این (?:را )?)?(?:اضافه کن|add):\s*(.+)$/i.exec(wish)?.[1]
  if (whole && section !== 'skills') return addedLine(written(whole).replace(/[.!]$/, ''), section)
  // «اول بنویس سرپرست شیفت هم بودم»
  const [, first] = new RegExp(`^(?:اول|اولش|ابتدا|اول متن) ${add}(?: که|:|،)? (.+)$`, 'u').exec(wish) ?? []
  const head = first && section !== 'skills' ? lineFrom(first, false, written) : undefined
  if (head)
    return (lines, isLast = true) => {
      if (!isLast) return lines
      return section === 'summary' ? [[`${head}.`, ...lines.filter(Boolean)].join(' ')] : [head, ...lines]
    }
  const said = additions.map((pattern) => pattern.exec(wish)?.[1]?.trim()).find(Boolean)
  if (
    !said ||
    /(?:^| )(?:بهش|بهشون|بهشان|به آن|براش|توش|برایش)(?: |$)|^(?:(?:این|آن)(?![\p{L}‌])|بیشتر|چیز|جزئیات|(?:عدد|رقم|تعداد|مقدار|میزان|آمار|دستاورد|نتیجه|مقدمه|جمله|کلمه|مثال|توضیح|عنوان|تیتر|انگیزه|ایموجی|شکلک|خلاصه|پاراگراف|سطر|خط|نکته|مورد)(?:‌?ها)?(?:ی)?(?![\p{L}‌])|درباره|راجع|در مورد|جوری|طوری|(?:یک|چند) (?:جمله|مورد|بند|خط|چیز|عدد|آمار))|(?:بیشتر|بهتر|دوباره)$/u.test(
      said,
    )
  )
    return undefined
  if (section === 'skills') {
    const items = said
      .replace(/(?: را| هم)*(?: (?:بلدم|بلد هستم|می‌?دانم|می‌?دونم|کار کرد(?:م|ه‌ام)))$/, '')
      .replace(/^مهارت‌?(?:های)? /, '')
      .split(/ و | and /)
      .flatMap(listed)
    if (items.some((item) => item.split(' ').length > 4 || (item.includes(' ') && readWords(item).hasVerb())))
      return undefined
    return (lines, isLast) => (isLast ? [...new Set([...lines, ...items])] : lines)
  }
  const isNew = /اضافه|هم|:/.test(wish)
  const line = lineFrom(said, section === 'experience' && isNew, written)
  return line === undefined ? undefined : addedLine(line, section)
}

const addedLine =
  (line: string, section: Section): Change =>
  (lines, isLast = true) => {
    // Of several jobs nobody knows which is meant.
    if (!isLast) return lines
    if (section === 'summary') return [[...lines.filter(Boolean).map(ended), `${line}.`].join(' ')]
    // «بنویس آموزش ۸ نفر» beside «آموزش ۵ نفر»: one more, or another number?
    const [first] = line.split(' ')
    const isSaid = hasDigit(line) && lines.some((other) => other.startsWith(`${first} `))
    return isSaid ? lines : [...lines, line]
  }

const ended = (text: string) => (text === '' || /[.؟!]$/.test(text) ? text : `${text}.`)

function lineFrom(said: string, mayBeNoun: boolean, written: (text: string) => string): string | undefined {
  // «روان‌شناس بودنم»
  if (/(?:بود|کرد|شد|داشت|گرفت)ن(?:م|‌ام)?$/.test(said)) return undefined
  // «گواهینامهٔ رانندگی‌ام», «تسلطم به اکسل»
  const bare = said.replace(/(?<=[یهکطت])(?:‌?ام|م)(?=$| (?:به|بر|در|با) )/, '')
  const line = written(ofOwner.test(bare) || /^(?:تسلط|آشنایی) /.test(bare) ? bare : said)
    .replace(/[.!]$/, '')
    .replace(/ بلد هستم$/, ' بلدم')
  const verb = line.split(' ').at(-1)!
  if (/(?:م|یم)$/.test(verb) && readWords(line).hasVerb()) return line
  // «صندوق هم با من بود»
  if (/ (?:با|دست|زیر نظر|به عهدهٔ?) (?:من|خودم|ما) (?:بود|است)$/.test(line)) return line
  // «مجردم», «به اکسل و ورد مسلطم»
  if (/م$/.test(verb) && isAdjective(verb.slice(0, -1))) return `${line.slice(0, -1)} هستم`
  if (readWords(line).hasVerb()) return undefined
  if (ofOwner.test(line)) return `دارای ${line}`
  if (/^(?:تسلط|آشنایی) (?:به|بر|با) /.test(line)) return line.replace(/^تسلط/, 'مسلط').replace(/^آشنایی/, 'آشنا')
  const skills = listed(line)
  if (skills.every((skill) => findSkills(skill)[0]?.text === skill)) return `آشنا با ${skills.join(' و ')}`
  return mayBeNoun && line.split(' ').length > 1 ? line : undefined
}
