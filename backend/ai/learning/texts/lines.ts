import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { isAdjective, isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import { persianDigits } from '#backend/core/digits.ts'

/** A line or sentence of somebody's own text. */
export interface Passage {
  text: string
  /** Only where the text has pages. */
  page?: number
  /** The heading above it. */
  topic?: string
}

/** A question that the text answers itself. */
export interface AnsweredQuestion {
  question: string
  answer: string
  /** Where the text names them. */
  wrong?: string[]
  passage: Passage
}

export interface StudyLines {
  /** Its first heading. */
  title?: string
  lines: Passage[]
  answered: AnsweredQuestion[]
}

const questionLabel = /^(?:سؤال|سوال|پرسش|question|q|س(?=\s*:))(?:\s*[\d۰-۹]+\s*[:.)-]|\s*[:.)])\s*/i
const answerLabel = /^(?:پاسخ|جواب|answer|(?:a|ج)(?=\s*:))(?:\s*[\d۰-۹]+\s*[:.)-]|\s*[:.)])\s*/i
/** Of a list: «۱- وظیفهٔ قوهٔ مقننه چیست؟ قانون‌گذاری» */
const withAnswer = /^([^.؟?!]{8,}[؟?])\s+([^؟?]{1,100})$/
const labelsWithin = /[^\S\n]+(?=(?:سؤال|سوال|پرسش|پاسخ|جواب)\s*[\d۰-۹]*\s*:)|(?<=[؟?])[^\S\n]+(?=(?:ج|a|answer)\s*:)/gi

const listMark =
  /^(?:[\s•▪◦●*–—-]+|(?:ماده|مادهٔ|بند|تبصره)\s*[\d۰-۹]+\s*[-–:.)]\s*|(?:\p{Extended_Pictographic}|\ufe0f|\u200d|\u20e3)+|\(?(?:[\d۰-۹]{1,3}|الف|[بپتجده]|[a-eA-E](?=\s?[).]))\s*[-–.)ـ_]+\s*(?=[\p{L}«"]))+/u
/** What may be chosen, is to be filled in, or is marked as right or wrong, is no fact. */
const task =
  /(?:^|\s)\(?(?:الف|a|۱|1)\s?[)-].*\s\(?(?:ب|b|۲|2)\s?[)-]|\.{4,}|…{2,}|_{3,}|\(\s*\)|[□☐❌✗✘✖]|(?:^|[\s(])(?:درست|نادرست|صحیح|غلط|true|false)\)?\.?$/i
/** From here on, up to the next heading, sentences may as well be wrong. */
const tasksBegin = /(?:درست|صحیح|true)\s.{1,4}\s(?:نادرست|غلط|false)|جای خالی|جاهای خالی/i
const numberedHeading =
  /^(?:درس|فصل|بخش|گفتار|مبحث|پودمان)\s+(?:[\d۰-۹]+|(?:یک|دو|سو|چهار|پنج|شش|هفت|هشت|نه|ده|یازده|دوازده|سیزده|چهارده|پانزده|شانزده|هفده|هجده)م|اول)(?:\s*[:–-]?\s+(.+))?$/
const end = /[.!؟?؛:،,]$/

/** What the words of a list are to each other, as its heading says. */
export function wordRelation(heading = ''): 'opposite' | 'meaning' | undefined {
  const words = readWords(heading)
  if (words.has('مخالف', 'متضاد', 'تضاد')) return 'opposite'
  return words.has('هم‌معنی', 'هم‌معنا', 'مترادف', 'معنی', 'معنای', 'واژه‌نامه', 'لغت', 'لغات', 'واژگان')
    ? 'meaning'
    : undefined
}

/** Old poems: half a verse is neither right nor wrong. */
const poemWords = ['چو', 'کز', 'وز', 'گر', 'ور', 'ز', 'زین', 'زان', 'کاین', 'همی', 'اندر', 'ار']

/** What people write around a lesson when they ask for something. */
export const isToUs = (text: string): boolean =>
  readWords(text).has('سلام', 'لطفا', 'ممنون', 'مرسی', 'تشکر', 'سپاس', 'سوال', 'آزمون', 'کوییز', 'تست', 'فلش کارت')

/** In a lesson «هسته» and «داده» are things; who writes a message may say something with them. */
export const hasVerb = (text: string): boolean => readWords(text).list.some((word) => isVerb(word.text))

/** Letters that files lost or tore off: «هٔ باریک», «دستگا ه». */
export const isBroken = (text: string): boolean =>
  /(?<![^\s«"])(?!و(?!\p{M}))\p{Script=Arabic}\p{M}*(?![^\s»"،])/u.test(
    text.replace(/[\d۰-۹،٫٬]|(?<=(?:ویتامین|حرف|گروه خونی) )\p{L}(?!\p{L})/gu, ''),
  ) ||
  text.split('(').length !== text.split(')').length ||
  text.split('«').length !== text.split('»').length

/** A text's lines without headings, list numbers, tables and tasks, and the questions that it answers. */
export function readLines(pages: readonly string[]): StudyLines {
  const study: StudyLines = { lines: [], answered: [] }
  let topic: string | undefined
  let question: string | undefined
  let areTasks = false
  for (const [index, page] of pages.entries()) {
    const written = withoutPoems(unwrapped(tidied(page).split('\n')))
    const areAnswered = written.filter((line) => withAnswer.test(line)).length > 1
    for (const [at, line] of written.entries()) {
      const text = line.replace(listMark, '').trim()
      const passage = { text, ...(pages.length > 1 && { page: index + 1 }), ...(topic && { topic }) }
      const heading =
        (index === 0 && at === 0 ? titleAbove(line, written[1]) : undefined) ?? headingIn(line, written[at + 1])
      if (heading) {
        topic = isBroken(heading) ? undefined : heading
        study.title ??= topic
        question = undefined
        areTasks = false
      } else if (answerLabel.test(text)) {
        const answer = text.replace(answerLabel, '').replace(/\.$/, '')
        if (question && isWhole(answer)) {
          study.answered.push({ question, answer, passage: { ...passage, text: `${question} ${answer}` } })
        }
        question = undefined
      } else if (index === 0 && at === 0 && isWish(line, written[1])) {
        // «میشه از این یه امتحان بسازید»
        question = undefined
      } else if (tasksBegin.test(line) && !questionLabel.test(text)) {
        areTasks = true
      } else if (questionLabel.test(text) || /^[^.؟?!]+[؟?]$/.test(text)) {
        question = text.replace(questionLabel, '')
      } else if ((text !== line || areAnswered) && withAnswer.test(text) && !task.test(line)) {
        const [, asked = '', answer = ''] = withAnswer.exec(text)!
        study.answered.push({ question: asked, answer: answer.replace(/\.$/, ''), passage })
      } else if (text && !(question && text !== line)) {
        // Behind a question, marked lines are what it lets one choose from.
        question = undefined
        if (!areTasks && !line.includes('|') && !task.test(line)) study.lines.push(passage)
      }
    }
  }
  return study
}

/** The same of a lesson of ours, whose lines need no mending. */
export function readLesson(text: string): StudyLines {
  const [head = '', ...rest] = text.split('\n').filter(Boolean)
  const title = head.replace(/^# /, '')
  const study: StudyLines = { title, lines: [], answered: [] }
  for (const line of rest) {
    const [text = '', ...wrong] = line.split(' | ')
    const passage: Passage = { text, topic: title }
    const [, question, answer = ''] = withAnswer.exec(text) ?? []
    if (question) study.answered.push({ question, answer, passage, ...(wrong.length > 0 && { wrong }) })
    else study.lines.push(passage)
  }
  return study
}

/** "ب" answers nothing once its options are gone. */
const isWhole = (answer: string) => !/^(?:\p{L}|گزینه.*)$/u.test(answer)

const inPersianDigits = (line: string) => persianDigits(line.replace(/(?<![\d.])(\d+)\.(?=\d+(?![\d.]))/g, '$1٫'))

/** «کتاب‌ها», «می‌کند», «بزرگ‌تر», «دانش‌آموز», but not «ساقه‌مو» */
const isOneWord = (one: string, other: string) =>
  /^ن?می$/.test(one) ||
  /^(?:ها(?:ی|یی|ی?[متش])?|ای|ا[متش]|اند|اید|ایم)$/.test(other) ||
  (/^تر(?:ین)?$/.test(other) && isAdjective(one)) ||
  isVerb(`${one}\u200c${other}`) ||
  isWritten(`${one}\u200c${other}`)

/** With its half-spaces, where they are sure; «بتن ریزی» stays two words. */
function spaced(page: string): string {
  const pairs = [...page.matchAll(/(?<=([^\s.،؛:!؟]+) )([^\s.،؛:!؟]+)/g)].flatMap(([, one = '', other = '']) => {
    const apart = `${one} ${other}`
    return [[one + other, apart], ...(isOneWord(one, other) ? [] : [[`${one}\u200c${other}`, apart]])] as const
  })
  const own = new Map(pairs as [string, string][])
  const output = correctPersian(page, ['spacing']).output.replace(/[^\s.،؛:!؟]+/g, (word) => own.get(word) ?? word)
  return untorn(output, new Set(page.split(/[\s.،؛:!؟]+/)))
}

/** «بارنارد» is no «بار نارد», though «ازعمل» is «از عمل». */
const untorn = (text: string, written: ReadonlySet<string>) =>
  text.replace(/(?<![^\s])(\p{L}{2,}) (?=(\p{L}{2,}))/gu, (all, one: string, other: string) =>
    written.has(one + other) && !/^(?:و|از|در|به|با|این|آن|هر|هیچ|یک|دو|سه|چند)$/.test(one) ? one : all,
  )

/** With the half-spaces that people leave out: «می کنند», «میسازن». */
const tidied = (page: string) =>
  spaced(page.replaceAll('ي', 'ی').replaceAll('ك', 'ک'))
    .replace(/(?<![\p{L}\u200c])(ن?می)(\p{L}{2,})/gu, (word, prefix, verb) =>
      isVerb(word) || /\p{L}{3}ند$/u.test(verb) ? `${prefix}\u200c${verb}` : word,
    )
    .replace(/(?<!\p{L})((?:بر|باز|در)ن?می) (?=\p{L}{2})/gu, '$1\u200c')
    .replace(/(?<!\p{L})(کوتاه|بلند|میان|دراز) مدت(?!\p{L})/gu, '$1\u200cمدت')
    // «میاد», «میاره», «میفته»
    .replace(/(?<!\p{L})(ن?می)\u200c(?=(?:اد|ا[مین]|ار(?:ه|ن|م|ی|یم|ید|ین)?)(?!\p{L})|فت|ومد)/gu, '$1')
    // «… می‌سازند.هورمون …»
    .replace(/(?<=\p{Script=Arabic}{2})\s?([.؛])(?=\p{Script=Arabic}{2})/gu, '$1 ')
    .replace(/ +، *| *،(?=\p{L})/gu, '، ')
    // "1- … 2- …", «ماده ۵ - … ماده ۶ - …»
    .replace(/^\s*[1۱]\s*[-)].*$/gm, (line) => line.replace(/(?<=\S) +(?=[\d۰-۹]{1,2}\s*[-)]\s*\p{L})/gu, '\n'))
    .replace(/(?<=\S) +(?=(?:ماده|مادهٔ|بند|تبصره)\s*[\d۰-۹]+\s*[-–:])/g, '\n')
    .replace(labelsWithin, '\n')
    // «دماسنج ؛ دما را اندازه می‌گیرد»
    .replace(/^([^\s؛:]+(?: [^\s؛:]+){0,2}) ?؛ (?=\S+ \S)/gm, (all, term) => (hasVerb(term) ? all : `${term}: `))
    // "word: meaning - word: meaning"
    .replace(/(?<=^[^:\n]{2,40}: [^\n]*) [-–] (?=\p{L}[^:\n–-]{1,40}: )/gmu, '\n')
    // "A sentence. word: meaning. word: meaning"
    .replace(/(?<=\S{3} ?[.؛]) (?=\p{L}[^:.؟!\n]{1,30}: )/gu, '\n')
    .replace(/(?<=^[^:=\n]{2,40}[:=] [^.\n]*[\p{L}\p{N}]{2} ?\.) (?=\S+ \S)/gmu, '\n')
    .replace(/^[^a-z\n]*\p{Script=Arabic}[^a-z\n]*$/gimu, inPersianDigits)
    // How English words sound: "ability /əˈbɪləti/ توانایی".
    .replace(/(?<=[a-z]) \/[^/\n]{2,30}\/(?= )/gi, '')

/** Copied texts are cut where a page of theirs was full. */
function unwrapped(lines: readonly string[]): string[] {
  const whole: string[] = []
  for (const line of lines.map((one) => one.trim())) {
    const last = whole.at(-1) ?? ''
    const isCut =
      last.length > 45 &&
      // Where a page was full, lines are equally long; the line above a text is shorter.
      line.length < last.length * 1.5 &&
      !end.test(last) &&
      !/^#|[|=:]/.test(last) &&
      !isToUs(last) &&
      !withAnswer.test(last) &&
      !isVerb(last.split(' ').at(-1)!)
    if (isCut && line && !listMark.test(line) && !/^#|[|=:]/.test(line)) whole.push(`${whole.pop()} ${line}`)
    else whole.push(line)
  }
  return whole
}

function withoutPoems(lines: readonly string[]): string[] {
  const blocks: string[][] = [[]]
  for (const line of lines) {
    // Behind a poem, what is said about it.
    if (/\p{L}\. /u.test(line)) blocks.push([])
    blocks.at(-1)!.push(line)
    if (!line || /[.؛:]$/.test(line)) blocks.push([])
  }
  // «زین دوچرخه: …»
  const isPoem = (line: string) =>
    !/^#|^[^:]{2,40}: /.test(line) && readWords(line).list.some(({ text }) => poemWords.includes(text))
  return blocks.filter((block) => !block.some(isPoem)).flat()
}

/** «شیمی - اسید و باز» above a whole text or a list. */
function titleAbove(line: string, next = ''): string | undefined {
  const text = line.replace(/^برای (?=آزمون)|^تست (?=\S+)|\s*:$/g, '')
  const isText = next.split(/[.؟!] /).length > 2 || (/^[1۱]\s*[-.)]/.test(next) && !/[:=]/.test(text))
  const isShort = text.split(/\s+/).length < 10 && !/[.؟!،=؛]/.test(text) && /^\P{Script=Latin}+$/u.test(text)
  // «خلفای راشدین» only looks like a verb.
  const isWanted =
    /سلام(?!ت)|لطفا|ممنون|سوال|سؤال|کوییز|می‌?خوا|(?:^| )(?:این|اینو|بچم|پسرم|دخترم|معلم|استاد|رو|برام)(?: |$)|(?:است|هست|بود|شد|ید|بده|بساز|کن)$/.test(
      text,
    )
  return isText && isShort && !isWanted && !/^#/.test(line) ? text : undefined
}

/** A line that doesn't end like the sentences below it asks for something, or announces them. */
const isWish = (line: string, next = '') =>
  !/[.!؛:=]$/.test(line) && line.split(' ').length < 16 && !/[:=]/.test(line) && next.split(/[.؟!] /).length > 2

/** Also one that nothing marks: a few words without a verb above longer lines. */
function headingIn(line: string, next = ''): string | undefined {
  const marked = /^#+\s+(.+)/.exec(line)?.[1]
  if (marked) return marked.trim()
  const numbered = numberedHeading.exec(line)
  if (numbered) return numbered[1] ?? line
  // «برای آزمون آیین‌نامه:»
  const text = line.replace(/:$/, '').replace(/^(?:برای )?(?:آزمون|امتحان|کوییز|تست) (?=\S+)/, '')
  const isShort = text !== '' && text.split(/\s+/).length <= 6 && !hasVerb(text) && !isToUs(text)
  const isPlain =
    !/^[\d۰-۹]{4}|[.!؟?؛:=|،\t<>→←-]| یعنی /.test(text) && !listMark.test(line) && /^\P{Script=Latin}+$/u.test(text)
  const isSentence = /[.!؟]$/.test(next) && hasVerb(next)
  const isAbove =
    text !== line || isSentence || next.length > line.length * 1.5 || listMark.test(next) || wordRelation(text)
  return isShort && isPlain && isAbove ? text : undefined
}
