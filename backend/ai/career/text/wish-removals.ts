import { sentencesOf } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { isAdjective, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { languageOf } from '../career-facts.ts'
import { inWriting } from './in-writing.ts'
import { verbsOf } from './verb-last.ts'
import { wordPattern } from './vocabulary.ts'
import { isDeed } from './wording.ts'

/** Of the lines of a part; `isLast` where what is new may be added. */
export type Change = (lines: string[], isLast?: boolean) => string[]

/** A summary is one text of several sentences; a job has them in lines of their own. What would leave nothing isn't done. */
export const byPart =
  (edit: (parts: string[]) => string[]): Change =>
  (lines) => {
    const parts = lines.length === 1 ? sentencesOf(lines[0]!) : [...lines]
    const left = edit([...parts])
    if (left.length === 0) return lines
    const ended = (part: string, at: number) => (at === left.length - 1 || /[.!؟:؛]$/.test(part) ? part : `${part}.`)
    return lines.length === 1 ? [left.map(ended).join(' ')] : left
  }

export const speaksOf = (topic: string) => {
  const words = topic.split(' ').filter((word) => !/^(?:و|را|به|در|با|از|هم)$/.test(word))
  // «کارم» speaks of «کار», too.
  const patterns = words.map((word) => {
    const stem = wordPattern(word.replace(/(?<=...)(?:م|‌?ها(?:ی|یم)?)$|(?<=....)ی$/, '')).source.replace(/\(\?!.*$/, '')
    return new RegExp(`${stem}(?:م|ش|ی|[ ‌]?ها(?:ی|یم)?|‌ام)?(?![\\p{L}\\d‌])`, 'iu')
  })
  return (part: string) => patterns.length > 0 && patterns.every((pattern) => pattern.test(part))
}

/** «حسابدار هستم و ده سال سابقه دارم» says something else as well: such a sentence stays. */
const saysMore = (part: string) =>
  /\S(?:م|یم|است|بود|شد)(?:،| و) \S.*(?:(?:م|یم|است|بود|شد)[.!]?$| ن?می‌?[\p{L}‌]+م )/u.test(part)

export const withoutTopic = (topic: string): Change =>
  byPart((parts) => {
    const meant = parts.filter(speaksOf(topic))
    return meant.some(saysMore) ? parts : parts.filter((part) => !meant.includes(part))
  })

/** «قسمت کنکور رو بردار»: a sentence, or what of it speaks of that. */
export const withoutPartAbout =
  (topic: string): Change =>
  (lines) => {
    const others = withoutTopic(topic)(lines)
    const isMeant = speaksOf(topic)
    const restOf = (part: string) => (isMeant(part) ? '' : undefined)
    return others.join() === lines.join()
      ? lines.map((line) => bySentence(line, (said) => withoutClause(said, restOf) ?? said))
      : others
  }

/** Without the signs that end them. */
const bySentence = (line: string, change: (sentence: string) => string): string =>
  line
    .split(/([.!؟]?\s*$|[.!؟]\s+)/)
    .map((said) => (/[\p{L}\d]/u.test(said) ? change(said) : said))
    .join('')

const loose =
  /^(?:من|ما|راحت|خیلی|بسیار|کاملاً|کاملا|واقعاً|واقعا|همیشه|همواره|البته|هم|خودم|فقط|تنهایی|به تنهایی|به خوبی|به شدت|حدود|تقریباً|تقریبا)$/

/** A word goes only where its sentence stands without it: «با اکسل گزارش …» does not. */
export function withoutWord(word: string): Change | undefined {
  if (/^(?:این|آن|همه|بخش|متن|سابقه|شغل|کار)(?: |$)/.test(word) || word.split(' ').length > 4) return undefined
  // «بدون همیشه و خوبی», but «هماهنگی هتل و ماشین» goes as it stands there.
  if (word.includes(' و ')) {
    const changes = word.split(' و ').map(withoutWord)
    const stands = wordPattern(word, 'iu')
    return (lines) =>
      lines.some((line) => stands.test(line)) ? lines : changes.reduce((all, change) => change?.(all) ?? all, lines)
  }
  return (lines) => {
    const isThere = lines.some((line) => wordPattern(word, 'iu').test(line))
    // «گزارش روزانه» of «گزارش‌های روزانه می‌نوشتم»
    if (!isThere && word.includes(' '))
      return byPart((parts) => parts.filter((part) => !named(word, '^').test(part) || / و |،/.test(part)))(lines)
    return lines.flatMap((line) => (isNamed(line, word) ? [] : [cutFrom(line, word)]))
  }
}

/** The words as they may stand there: «گزارش روزانه» is also «گزارش‌های روزانه». */
const named = (topic: string, begin: string): RegExp =>
  new RegExp(
    `${begin}${topic
      .split(' ')
      .map((word) =>
        /^ر[او]$/.test(word)
          ? 'ر[او]'
          : `${wordPattern(word).source.replace(/^\(\?<![^)]*\)|\(\?![^)]*\)$/g, '')}(?:‌?ها(?:ی|یم)?|ا|ی|م|‌ام)?`,
      )
      .join('(?: هم)?[ ‌]')}(?![\\p{L}\\d‌])`,
    'iu',
  )

/** «پذیرایی رو حذف کن» means what is said about it, where the word can't go by itself. */
export function withoutWordOrLine(word: string): Change | undefined {
  const change = withoutWord(word)
  return (lines) => {
    const others = change?.(lines) ?? lines
    if (others.join() !== lines.join()) return others
    const left = lines.map((line) =>
      line
        .split(/(?<=[.!؟])\s+/)
        .map((sentence) => withoutSaid(sentence, word))
        .filter(Boolean)
        .join(' '),
    )
    return left.some(Boolean) ? left.filter((line, at) => line || !lines[at]) : lines
  }
}

const endsWithVerb = (part: string) => verbsOf(inWriting(part).split(' ')).at(-1) === true
const hasVerb = (part: string) => verbsOf(inWriting(part).split(' ')).includes(true)

/** What goes with it: «… به موکل‌ها», «… هم می‌نوشتم» */
const belonging = /^(?: هم| رو| را)*(?: (?:به|برای|از|در|با|بر|تا) \S+(?: (?!و )\S+)?)?$/
const itsVerb = /^(?: هم| رو| را| خودم)*(?: \S+){0,2}$/

/** «سیگاری نیستم», «ثبت نسخه» of «ثبت نسخه، سفارش دارو», «سابقه کار ندارم» of «سابقه کار ندارم ولی …»: what stands by itself. */
function withoutSaid(text: string, said: string): string {
  // «هماهنگی هتل و ماشین» is one thing here.
  const asOne = (part: string) => part.replaceAll(said, said.replaceAll(' و ', ' \u2060و '))
  return withoutOne(asOne(text), asOne(said)).replaceAll('\u2060', '')
}

function withoutOne(sentence: string, topic: string): string {
  const [end = ''] = /[.!؟]?$/.exec(sentence) ?? []
  const said = sentence.slice(0, sentence.length - end.length)
  // «الان بازنشسته‌ام»
  const begins = named(topic, '^(?:(?:الان|اکنون|من|همیشه|هم) )*')
  const restOf = (part: string) => (begins.test(part) ? part.replace(begins, '') : undefined)
  const rest = restOf(said)
  // «مهمون‌ها رو پذیرایی می‌کنم»
  const ofVerb = new RegExp(`^[^،]* (?:رو|را) ${wordPattern(topic).source} ن?می‌?\\S+$`, 'iu')
  if (isNoun(topic) && !isAdjective(topic) && ofVerb.test(said) && !/ و /.test(said)) return ''
  // «آخر شب صندوق رو می‌بندم», «با دستگاه لیزر هم آشنام»
  const isAll = new RegExp(
    `^(?:(?:[^\\s،]+ ){0,4}${wordPattern(topic).source} (?:رو|را)|(?:با|به)(?: [^\\s،]+)? ${wordPattern(topic).source}(?: هم)?)(?: (?!و )[^\\s،]+){1,2}$`,
    'iu',
  )
  if (isNoun(topic.split(' ')[0]!) && isAll.test(said) && !/[\d۰-۹]/.test(said) && endsWithVerb(said)) return ''
  // «از ده سالگی قالی می‌بافم», «… و تو خونه سفارش می‌گیرم»
  if (/^(?:از|در|توی?|با|برای) /.test(topic)) {
    const where = new RegExp(`(?<=^|، ?| و )${wordPattern(topic).source} (?=\\S+ \\S)`, 'iu')
    const others = said.replace(where, '')
    if (others !== said && endsWithVerb(others)) return others + end
  }
  if (rest === '' || (rest !== undefined && itsVerb.test(rest) && endsWithVerb(said))) return ''
  // «… داشتم الان دنبال کار می‌گردم»
  const before = said.endsWith(` ${topic}`) ? said.slice(0, -topic.length - 1) : ''
  if (before && endsWithVerb(before)) return before + end
  return (withoutClause(said, restOf) ?? withoutItem(said, restOf, topic) ?? said) + end
}

type RestOf = (part: string) => string | undefined

/** Every second piece is what stands between. */
const without = (pieces: string[], at: number): string => pieces.toSpliced(at === 0 ? 0 : at - 1, 2).join('')

/** Each with its verb: «داده‌محورم و با تیم هماهنگ می‌شوم» */
function withoutClause(said: string, restOf: RestOf): string | undefined {
  const clauses: string[] = []
  for (const piece of said.split(/(، ?| و | ولی | اما )/)) {
    const isOpen = clauses.length % 2 === 1 && !endsWithVerb(clauses.at(-1)!)
    if (isOpen) clauses[clauses.length - 1] += piece
    else clauses.push(piece)
  }
  const at = clauses.findIndex((clause, place) => place % 2 === 0 && itsVerb.test(restOf(clause) ?? ' و و و'))
  const isSound = clauses.length > 2 && clauses.every((clause, place) => place % 2 === 1 || endsWithVerb(clause))
  // «ری‌اکت بلدم و دو تا پروژه باهاش زدم»: with what?
  const isMeantLater = /(?<![\p{L}‌])(?:باهاش|باهاشون|ازش|بهش|توش|براش|(?:با|از|به|در) آن)(?![\p{L}‌])/u.test(
    clauses[at + 2] ?? '',
  )
  return at >= 0 && isSound && !isMeantLater ? without(clauses, at) : undefined
}

/** «بازرسی، آموزش و گزارش», «بیست سال راننده بودم، بدون تصادف», «دسته‌گل و تاج گل می‌زنم» */
function withoutItem(said: string, restOf: RestOf, topic: string): string | undefined {
  const pieces = said.split(/(، ?| و )/)
  const at = pieces.findIndex((piece, place) => place % 2 === 0 && restOf(piece) !== undefined)
  const rest = at < 0 ? undefined : restOf(pieces[at]!)
  if (rest === undefined || pieces.length < 3 || /هر (?:دو|سه|چهار)/.test(said)) return undefined
  const [link, next] = [pieces[at - 1], pieces[at + 2]]
  const others = pieces.filter((_, place) => place % 2 === 0 && place !== at)
  if (!hasVerb(said)) {
    // «تعیین مسیر و هدف»: what of the aims?
    const isOwn = (piece: string) => isDeed(piece.split(' ')[0]!) || /(?:دن|تن)(?: |$)/.test(piece)
    const isFree = next === undefined || isOwn(next) || (pieces[at + 1] !== ' و ' && link) || !pieces[at]!.includes(' ')
    if (!belonging.test(rest) || !isFree) return undefined
    // «غذای روزانه و مهمانی، خرید و نظافت» without «خرید»
    const isJoined = at > 0 && pieces[at + 1] === ' و ' && pieces.slice(0, at).includes(' و ')
    const left = isJoined ? pieces.toSpliced(at, 2).join('') : without(pieces, at)
    // «الف، ب و ج» without «ج»: «الف و ب»
    return link === ' و ' && !left.includes(' و ') ? left.replace(/، ?(?=[^،]*$)/, ' و ') : left
  }
  // «پست و استوری می‌گذاشتم»
  const isObject = link === ' و ' && !endsWithVerb(pieces[at - 2]!) && /^(?: هم| رو| را)* \S+$/.test(rest)
  if (isObject) return said.replace(new RegExp(` و ${wordPattern(topic).source}`, 'iu'), '')
  const isAdded = next === undefined && link !== ' و ' && !hasVerb(pieces[at]!) && endsWithVerb(others.at(-1)!)
  return isAdded && belonging.test(rest) ? without(pieces, at) : undefined
}

/** Of a list of names: «تایپ». */
const isNamed = (line: string, word: string) =>
  line.split(' ').length < 5 && new RegExp(`^${wordPattern(word).source}$`, 'iu').test(line)

function cutFrom(line: string, word: string): string {
  // «در سال ۱۴۰۱ فروش …»: «در» goes with it, but «از سال ۱۴۰۱ تا …» has no sense without it.
  const [, year] = /^(?:سال )?([\d۰-۹]{4})$/.exec(word) ?? []
  if (year) {
    const found = new RegExp(`(?:(?<=^|\\s)(\\S+) )?سال ${year} `).exec(line)
    return found?.[1] === 'در' ? line.replace(found[0], '') : line
  }
  // «نیسان و خاور» without «خاور»
  const other = new RegExp(`(?<=[\\p{L}\\d]) و ${wordPattern(word).source}(?= |[.،]|$)`, 'iu')
  // «میز می‌چیدم و صورتحساب می‌دادم» is another clause.
  const isItem = other.test(line) && !endsWithVerb(line.slice(0, line.search(other)))
  if (languageOf(word) === 'fa' && (isNoun(word) || isAdjective(word)) && isItem) {
    const left = line.replace(other, '')
    // «کاشی، سرامیک و سنگ» without «سنگ»: «کاشی و سرامیک»
    return left.includes(' و ') ? left : left.replace(/، ?(?=[^،؛.]+[.]?$)/, ' و ')
  }
  const pieces = line.split(wordPattern(word, 'giu'))
  const canGo = pieces.slice(1).every((behind, at) => {
    if (loose.test(word)) return true
    const last = /(\S+) $/.exec(pieces[at]!)?.[1] ?? ''
    const next = /^ ([\p{L}‌]+)/u.exec(behind)?.[1] ?? ''
    if (languageOf(word) === 'en' && languageOf(line) === 'en')
      return !/^(?:with|in|of|the|a|an|for|to|and|by)$/i.test(last)
    // «جواب دادن دایرکت» without «دایرکت»: answering what?
    // «مهمان‌ها را پذیرایی می‌کنم» without «پذیرایی»
    if (isVerb(next)) return false
    if (/(?:دادن|کردن|زدن|گرفتن|ساختن|نوشتن|داشتن|دیدن|بستن|خواندن|کشیدن)$/.test(last)) return false
    // «درگاه پرداخت موبایل را …»: it only says which.
    const isNamed = isNoun(last.replace(/‌?های?$|ٔ$|(?<=[او])ی$/, '')) && !/^(?:در|از|با|به|تا|بر|برای)$/.test(last)
    return isAdjective(word) ? isNamed || isAdjective(last) : isNamed && !isAdjective(next) && next !== 'و'
  })
  if (!canGo) return line
  // «گزارش‌های روزانه را» without «روزانه»: «گزارش‌ها را»
  const joined = pieces.reduce((text, piece) =>
    /^ (?:را|رو|و|در|با|به|از|برای|تا|که)(?: |$)|^[.،]|^$/.test(piece)
      ? text.replace(/(?<=ها)ی $/, ' ').replace(/ٔ $/, ' ') + piece
      : text + piece,
  )
  return joined.replace(/\s+/g, ' ').trim()
}
