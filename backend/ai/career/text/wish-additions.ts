import { isAdjective } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { listed } from './read-parts.ts'
import { findSkills, wordPattern } from './vocabulary.ts'
import type { Section } from './wish-edits.ts'
import { hasDigit } from './wish-figures.ts'
import { type Change, isWork, speaksOf } from './wish-removals.ts'

const add =
  '(?:اضافه(?:ش)? (?:ب?کن(?:ید|ین)?|شود|ب?شه)|بنویس(?:ید|ین)?|(?:ذکر|قید) (?:کن(?:ید|ین)?|شود|بشه)|بگو|بگید|بیار(?:ید)?|بیاور(?:ید)?|بگذار(?:ید)?|[بذ][ذز]ار(?:ید|ین)?|بزار(?:ید|ین)?)'

const ofOwner =
  /^(?:مهارت|گواهی|گواهینامه|مدرک|سابقه|تجربه|پروانه|کارت|دیپلم|لیسانس|کاردانی|کارشناسی)(?:ٔ|‌ی|‌نامه)?(?: |$)/

const besideThat = new RegExp(
  `^(.+?) (?:ر[او] هم|ر[او]|هم) (?:به|کنار|در کنار|پیش) (?!(?:لیست|فهرست|مهارت|متن|رزومه|خلاصه|این|بخش|قسمت|سوابق|وظایف|کار)(?![\\p{L}]))(.+) ${add}$`,
  'u',
)
const toThat = new RegExp(
  `^به (?!(?:لیست|فهرست|مهارت|متن|رزومه|خلاصه|این|آن|بخش|قسمت|سوابق|وظایف|کار)(?![\\p{L}]))(.+?)(?: ر[او])?(?: هم)? ${add}$`,
  'u',
)
const atTop = new RegExp(`^(?:اول|اولش|ابتدا|اول متن) ${add}(?: که|:|،)? (.+)$`, 'u')
const additions = [
  /^(?:ی[که] )?(?:مورد|چیز|جمله) دیگه? هم (?:هست|دارم)[:،]? (.+)$/u,
  /^(?:من )?(.+?)،? (?:این(?:و|م| را| رو| هم)? )*(?:ننوشتی|ننوشتید|جا افتاده|یاد[تم] رفت(?:،? (?:این|اون|آن)\S* (?:هم )?(?:بذار|بزار|بگذار|بنویس|اضافه کن))?|از قلم افتاده)$/u,
  new RegExp(`^(?:ی[که] )?(?:جمله|خط|سطر|مورد|بند|نکته)(?:‌?ی)?(?: (?:دیگه?|جدید|هم))* ${add}(?: که|:|،)? (.+)$`, 'u'),
  new RegExp(
    `^(?:(?:اینجا|آخرشم?|تهشم?|این(?:و|م)?)،? (?:ر[او] )?(?:هم )?)?${add}(?: این(?:و|م)?)?(?: که|:|،)? (.+)$`,
    'u',
  ),
  new RegExp(
    `^(?:(?:مهارت|کلمه) )?(.+?)،? (?:این )?(?:ر[او] )?(?:هم )?(?:به (?:لیست|فهرست|مهارت|متن|رزومه|خلاصه|این|بخش|قسمت|سوابق|وظایف|کار)\\S* (?:ها\\S* )?)?${add}$`,
    'u',
  ),
  // «مایکروفر هم بلدم»
  /^((?:\S+ ){1,5}هم (?:\S+ ){0,4}(?:بلدم|دارم|گرفتم))$/u,
  /^(?:به )?(.+?) (?:هم )?اشاره (?:کن(?:ید|ین)?|شود|بشه)$/u,
  /^(?:هم )?اشاره (?:کن(?:ید|ین)?|شود|بشه) به (.+)$/u,
  /^(?:add|mention)(?: that)?:? (.+)$/i,
]

/** Asks for something without saying it: «یک جمله قشنگ», «تعداد مشتری» */
const vague =
  /(?:^| )(?:بهش|بهشون|بهشان|به آن|براش|توش|برایش)(?: |$)|^(?:(?:این|آن|اون)(?![\p{L}‌])|بیشتر|چیز|جزئیات|(?:عدد|رقم|تعداد|مقدار|میزان|آمار|دستاورد|نتیجه|مقدمه|جمله|کلمه|مثال|توضیح|عنوان|تیتر|انگیزه|ایموجی|شکلک|خلاصه|پاراگراف|سطر|خط|نکته|مورد)(?:‌?ها)?(?:ی)?(?![\p{L}‌])|درباره|راجع|در مورد|جوری|طوری|(?:ی[که]|چند) (?:جمله|مورد|بند|خط|چیز|عدد|آمار))|(?:بیشتر|بهتر|دوباره)$/u

/** «فتوشاپ را هم اضافه کن», «بنویس که …»: what is new stands there in its user's own words. */
export function readAddition(wish: string, section: Section, written: (text: string) => string): Change | undefined {
  // «اضافه کن: …»: word for word
  const whole =
    /^(?:این(?:و)? (?:(?:جمله|خط) )?(?:ر[او] )?(?:هم )?(?:به\S* )?)?(?:اضافه کن(?:ید|ین)?|add):\s*(.+)$/i.exec(
      wish,
    )?.[1]
  if (whole && section !== 'skills') return addedLine(written(whole).replace(/[.!]$/, ''), section)
  // «اول بنویس سرپرست شیفت هم بودم»
  const first = atTop.exec(wish)?.[1]
  const head = first && section !== 'skills' ? lineFrom(first, {}, written) : undefined
  if (head)
    return (lines, isLast = true) => {
      if (!isLast) return lines
      return section === 'summary' ? [[`${head}.`, ...lines.filter(Boolean)].join(' ')] : [head, ...lines]
    }
  // «ایندیزاین هم بلدم اونم بذار کنار اون دو تا»
  const skill = /^(\S+(?: \S+)?) هم بلدم،? (?:این|آن|اون)\S* (?:هم |را |رو )*(?:بذار|بگذار|بنویس|اضافه)/u.exec(
    wish,
  )?.[1]
  if (skill && section !== 'skills') return addedToKnown(skill, section)
  // «بعد از Revit بنویس V-Ray»
  const [, known = '', next = ''] =
    /^بعد از (.+?) (?:هم )?(?:بنویس|بذار|بگذار|اضافه کن) (\S+(?: \S+)?)$/u.exec(wish) ??
    /^بعد از (\S+) (\S+(?: \S+)?) هم (?:بنویس|بذار|بگذار|بگو|اضافه کن)$/u.exec(wish) ??
    []
  if (next && section !== 'skills') return addedBeside(next, known)
  // «به هلو، سپیدار هم اضافه کن»
  const both = toThat.exec(wish)?.[1]
  if (both && section !== 'skills') return addedTo(both.replace(/ (?:ر[او]|هم)$/, ''))
  // «تجاری هم کار کردم، به مسکونی اضافه کن»
  const [, told = '', place = ''] = /^(\S+(?: \S+)?) هم [^،]+، به (.+?)(?: هم)? اضافه کن$/.exec(wish) ?? []
  if (told && section !== 'skills') return addedBeside(told, place)
  const [, more = '', beside = ''] = section === 'skills' ? [] : (besideThat.exec(wish) ?? [])
  // «نصب کولر را به نصب شیرآلات اضافه کن»
  if (beside && section === 'experience' && isWork(more.split(' ')[0]) && isWork(beside.split(' ')[0]))
    return (lines) => (lines.some(speaksOf(beside)) ? [...lines, more] : lines)
  if (beside) return addedBeside(more, beside)
  const said = additions.map((pattern) => pattern.exec(wish)?.[1]?.trim().replace(/ هم$/, '')).find(Boolean)
  // «بعد از مسکونی اداری هم بذار», «مدرک را اول بگو» say where.
  const isWhere = said && /^(?:بعد از|قبل از|کنار|به جای|جای) | (?:ر[او]) (?:اول|آخر|بالا|پایین)$/.test(said)
  // «شرکتی‌ترش کن. پایتون هم جا افتاده»: two wishes
  if (!said || isWhere || /[.؟!] /.test(said) || (vague.test(said) && !isTold(said))) return undefined
  if (section === 'skills') {
    const items = said
      .replace(/(?: ر[او]| هم)*(?: (?:بلدم|بلد هستم|می‌?دانم|می‌?دونم|کار کرد(?:م|ه‌ام)))$/, '')
      .replace(/^مهارت‌?(?:های)? /, '')
      .split(/ و | and /)
      .flatMap(listed)
    if (items.some((item) => item.split(' ').length > 4 || (item.includes(' ') && readWords(item).hasVerb())))
      return undefined
    return (lines, isLast) => (isLast ? [...new Set([...lines, ...items])] : lines)
  }
  const mayBeNoun =
    section === 'experience' && (/اضافه|هم|:|افتاده|یاد\S* رفت/.test(wish) || isWork(said.split(' ')[0]))
  const line = lineFrom(said, { mayBeNoun, isDictated: wish.includes('اضافه') }, written)
  return line === undefined ? undefined : addedLine(line, section)
}

/** «مسلط به Photoshop و Illustrator» takes one more. */
const addedToKnown =
  (skill: string, section: Section): Change =>
  (lines, isLast = true) => {
    const list = /(?<=(?:مسلط به|تسلط به|آشنا (?:با|به)|آشنایی با) )([^.،]+) و ([^.،]+)(?=\.|$)/u
    const at = lines.findIndex((line) => list.test(line))
    return at < 0
      ? addedLine(`آشنا با ${skill}`, section)(lines, isLast)
      : lines.with(at, lines[at]!.replace(list, `$1، $2 و ${skill}`))
  }

/** Which words stand in the text already tells where the new ones begin: «به گوشت و مرغ ماهی», «به گوشت و مرغ، ماهی». */
const addedTo =
  (both: string): Change =>
  (lines) => {
    const words = both.split(' ')
    for (let length = words.length - 1; length > 0; length -= 1) {
      const beside = words.slice(0, length).join(' ').replace(/،$/, '')
      if (lines.some((line) => wordPattern(beside).test(line)))
        return addedBeside(words.slice(length).join(' '), beside)(lines)
    }
    return lines
  }

/** «پارکینگ هم به راه‌پله و آسانسور اضافه کن»: where the list ends for sure, it takes one thing more. */
const addedBeside =
  (more: string, beside: string): Change =>
  (lines) => {
    // «رنگ و مش» is a list wherever it stands; of «گوشی‌ها» the list follows.
    const end = beside.includes(' و ') ? '' : `(?= و |[،.]|$| (?:با|به|در|از|برای|را|رو) | \\S+م(?:[ .]|$))`
    const kind = wordPattern(beside.replace(/[ ‌]?ها$/, '')).source
    const patterns = [`${wordPattern(beside).source}${end}`, `${kind}(?: [^\\s،]+،?){1,3} و [^\\s،]+(?=$|[،.])`]
    const found = patterns.map((each) => new RegExp(each, 'u')).find((each) => lines.some((line) => each.test(line)))
    if (!found) return lines
    const at = lines.findIndex((line) => found.test(line))
    if (at < 0 || lines.findLastIndex((line) => found.test(line)) !== at) return lines
    // «پایه دوازدهم» beside «پایه دهم و یازدهم»
    const [head = ''] = beside.split(' ')
    const thing = beside.includes(' و ') && more.startsWith(`${head} `) ? more.slice(head.length + 1) : more
    const line = lines[at]!.replace(found, (said, place: number, all: string) =>
      all.startsWith(' و ', place + said.length)
        ? `${said}، ${thing}`
        : `${said.replace(/ و (?!.* و )/, '، ')} و ${thing}`,
    )
    // «بندرعباس و ترکیه و عراق»
    return lines.with(at, line.replace(new RegExp(` و (${wordPattern(beside).source} و ${thing})`, 'u'), '، $1'))
  }

/** What somebody says of themselves: «هفته‌ای ۲۰ مراجع دارم» */
const isTold = (text: string) => /(?:م|یم)$/.test(text) && readWords(text).hasVerb()

const addedLine =
  (told: string, section: Section): Change =>
  (lines, isLast = true) => {
    // Of several jobs nobody knows which is meant.
    if (!isLast) return lines
    // Beside «طراحی نما» no «نظارت کارگاهی هم داشتم»
    const areNouns = section === 'experience' && !lines.some(isTold)
    const line = areNouns
      ? told.replace(/^(\S+ .+?)(?: را| هم)* (?:انجام (?:می‌)?(?:دهم|دادم)|داشتم|(?:با|به عهدهٔ?) من بود)$/, '$1')
      : told
    // «گل‌آرا هستم و ۵ سال سابقه دارم» says all that «گل‌آرا هستم» does.
    if (section === 'summary' && lines.length === 1 && line.startsWith(`${lines[0]!.replace(/\.$/, '')} `))
      return [line]
    if (section === 'summary') return [[...lines.filter(Boolean).map(ended), `${line}.`].join(' ')]
    // «بنویس آموزش ۸ نفر» beside «آموزش ۵ نفر»: one more, or another number?
    const [first] = line.split(' ')
    // «تزیین کیک تولد و عروسی» says all that «تزیین کیک تولد» does.
    const less = lines.findIndex((other) => line.startsWith(`${other} و `))
    if (less >= 0) return lines.with(less, line)
    const isSaid = hasDigit(line) && lines.some((other) => other.startsWith(`${first} `))
    return isSaid ? lines : [...lines, line]
  }

const ended = (text: string) => (text === '' || /[.؟!]$/.test(text) ? text : `${text}.`)

function lineFrom(
  said: string,
  { mayBeNoun = false, isDictated = false },
  written: (text: string) => string,
): string | undefined {
  // «روان‌شناس بودنم»
  if (/(?:بود|کرد|شد|داشت|گرفت)ن(?:م|‌ام)?$/.test(said)) return undefined
  // «گواهینامهٔ رانندگی‌ام», «تسلطم به اکسل»
  const bare = said.replace(/(?<=[یهکطت])(?:‌?ام|م)(?=$| (?:به|بر|در|با) )/, '')
  // «لیفتراک هم میرونم با گواهینامه»
  const inOrder = said.replace(/^(.+) (می ?‌?\S+م|دارم|کردم|بودم) ((?:با|در|برای) \S+(?: \S+)?)$/u, '$3 $1 $2')
  const line = written(ofOwner.test(bare) || /^(?:تسلط|آشنایی) /.test(bare) ? bare : inOrder)
    .replace(/[.!]$/, '')
    .replace(/ بلد هستم$/, ' بلدم')
    .replace(/ در دسترسم$/, ' در دسترس هستم')
  const verb = line.split(' ').at(-1)!
  if (isTold(line)) return line
  // «صندوق هم با من بود»
  if (/ (?:با|دست|زیر نظر|به عهدهٔ?) (?:من|خودم|ما) (?:بود|است)$/.test(line)) return line
  // «مجردم», «به اکسل و ورد مسلطم»
  if (/م$/.test(verb) && isAdjective(verb.slice(0, -1))) return `${line.slice(0, -1)} هستم`
  // «اضافه کن ترافیک وبلاگ دو برابر شد», but «بنویس جذاب باشد», «… خودت بلدی»
  if (/(?<![\p{L}‌])(?:خودت|شما)/u.test(line)) return undefined
  if (readWords(line).hasVerb()) return isDictated && !/(?:(?:باش|شو|بیای|کن)د|ی|کنید)$/.test(line) ? line : undefined
  if (ofOwner.test(line)) return `دارای ${line}`
  if (/^(?:تسلط|آشنایی) (?:به|بر|با) /.test(line)) return line.replace(/^تسلط/, 'مسلط').replace(/^آشنایی/, 'آشنا')
  const skills = listed(line)
  if (skills.every((skill) => findSkills(skill)[0]?.text === skill)) return `آشنا با ${skills.join(' و ')}`
  // «تنظیم قراردادها را دقیق‌تر»: an object of nothing was another wish.
  return mayBeNoun && (line.includes(' ') || isWork(line)) && !/ را(?: |$)|(?<!دک)تر$/.test(line) ? line : undefined
}
