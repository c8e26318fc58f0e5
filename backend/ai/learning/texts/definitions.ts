import { isAdjective, isEntry, isNoun } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isPastStem, isVerb } from '#backend/ai/hub/words/verbs.ts'
import { grades, subjects } from './is-about.ts'
import { hasVerb, isBroken, isToUs, type Passage, wordRelation } from './lines.ts'
import { isOrder, wordCount } from './sentences.ts'

/** What a text says of a word. */
export interface Definition {
  term: string
  meaning: string
  /** Where it isn't what the term is: its contrary, a word of the same meaning, its year. */
  relation?: 'opposite' | 'meaning' | 'year' | 'definition'
  sentence: Passage
}

/** Words that only name a part of a lesson, not something to learn. */
const labels =
  'مواد لازم، اطلاعیه، اعلامیه، متن درس، نکته، نکات، توجه، تذکر، هشدار، مثال، مثلا، مانند، برای نمونه، برای مثال، یادآوری، تمرین، فعالیت، آزمایش، پژوهش، تکلیف، مشق، سؤال، پرسش، پاسخ، جواب، تاریخ، ساعت، روز، درس، فصل، بخش، گفتار، مبحث، موضوع، عنوان، هدف، نتیجه، خلاصه، مقدمه، منبع، منابع، صفحه، نام، نام خانوادگی، گفت، کلاس، پایه، مدرسه، معلم، دبیر، استاد، مدرس، شاعر، نویسنده، شماره، تلفن، واژه‌نامه، معنی، بیت، بند، شعر، آرایه، آرایه‌ها، آرایه‌های ادبی، مفهوم، پیام، متضاد، مترادف، هم‌خانواده، بیشتر بدانید، بیشتر بدانیم، فکر کنید، گفت‌وگو کنید، اول، دوم، سوم، چهارم، پنجم، ششم، هفتم، هشتم، نهم، دهم، یازدهم، دوازدهم، و، note, example, question, answer, date, name, lesson, unit, page, exercise, homework, tip, warning'.split(
    /[،,] /,
  )
/** What stands above the columns of a list. */
const columns =
  'کشور، پایتخت، شهر، استان، مرکز، لغت، واژه، کلمه، معنی، معنا، ترجمه، انگلیسی، فارسی، مخالف، متضاد، سال، رویداد، واقعه، نماد، عنصر، یکا، واحد، کمیت، کتاب، نویسنده، شاعر، اثر، حیوان، صدا، میوه، رنگ، شغل، ابزار، پول، واحد پول، زبان، قاره، بیماری، علت، درمان، ویژگی، مثال، نام، تعریف، توضیح، کاربرد، word، meaning، english، persian'.split(
    '، ',
  )
/** Whom a text is for, and when. */
const occasions = 'بچه‌ها، دوستان، عزیزان، همکاران، جزوه، جلسه، امروز، امشب، فردا، دیروز، دیشب'.split('، ')
/** Of these, a text tells what is in them. */
const documents =
  'آیین‌نامه، اساسنامه، بخشنامه، اطلاعیه، دستورالعمل، مقررات، قوانین، ضوابط، قانون کار، قانون مدنی، قانون تجارت، قانون مجازات، قانون مالیات، قانون بیمه، قانون چک، قانون خانواده، راهنمای، گزارش، اخبار، خبر، تاریخ، شرایط، معرفی، آشنایی، خلاصه، نکات'.split(
    '، ',
  )
const pronouns = /^(?:این|آن|او|وی|it|this|that|he|she|they)(?:\s|$)/i
const linking =
  /^(?:از|به|در|با|بر|که|و|یا|تا|را|درس|مبحث|موضوع|عنوان|خلاصه|آشنایی|سؤالات|سوالات|نکات|آزمون)\s|\s(?:از|به|در|با|بر|که|و|یا|تا|را|است)$/
/** A whole line: "word: meaning", "word = meaning". */
const onLine = /^(?<term>[^:=؟?]{2,60}?)\s*[:=](?![\d۰-۹/])\s*(?<meaning>.+)$/
/** «روشن ≠ تاریک», «بلند × کوتاه» */
const contrary = /^(?<term>\p{L}[\p{L}\u200c ]{1,20}?)\s*[≠×]\s*(?<meaning>\p{L}[\p{L}\u200c ]{1,20})$/u
/** «۱۳۰۴ پایان سلسلهٔ قاجار» */
const inYear = /^(?:سال )?(?<meaning>(?:[1۱][0-9۰-۹]{3}|[2۲][0۰][0-9۰-۹]{2}))\s*[-–—:=]?\s+(?<term>[^\d۰-۹]{4,60})$/

/** «جوجه را آخر پاییز می‌شمارند» may be a whole sentence. */
const saying = /^«(?<term>[^»]{4,80})» یعنی (?<meaning>.{3,})$/

/** «به قیمتی که در آن عرضه و تقاضا برابرند قیمت تعادلی می‌گویند»: what it is ends in its verb, where it has one. */
function named({ text }: Passage): { term: string; meaning: string } | undefined {
  const [, said = ''] = /^به ([^،]{6,})(?<! هم) (?:گفته می‌شود|می‌گویند|می‌گوییم)$/.exec(text) ?? []
  const words = said.split(' ')
  const verb = words.findLastIndex(
    (word) => /^\S{2,}(?:ند|ست|د)$/.test(word) && (isVerb(word) || isAdjective(word.replace(/ند$/, ''))),
  )
  const start = said.includes(' که ') ? verb + 1 : words.length - 1
  const term = words.slice(start).join(' ')
  // «به برابری عرضه و تقاضا قیمت تعادلی می‌گویند»: without a verb nobody knows where the name begins.
  const isCut = !said.includes(' که ') && /ی$/.test(term) && isAdjective(term)
  return start > 0 && term && wordCount(term) < 4 && !isCut
    ? { term, meaning: words.slice(0, start).join(' ') }
    : undefined
}

const inSentence = [
  /^(?<term>.{2,40}?)(?:،(?=[^،]*$))? یعنی (?<meaning>.{3,})$/,
  /^به (?<meaning>.{6,})، (?<term>\S+(?: \S+)?) (?:گفته می‌شود|می‌گویند|می‌گوییم)$/,
  named,
  /^(?<meaning>\S+ \S+.*) را (?!هم )(?<term>\S+) (?:می‌نامند|می‌گویند|می‌نامیم|می‌گوییم)$/,
  /^(?<term>\S+(?: \S+){0,3}) به (?<meaning>\S+ی(?: \S+){0,2} گفته می‌شود که .{6,})$/,
  /^(?<meaning>\S+ی که .* (?:می‌|دار)\S+) (?<term>\S+(?: \S+)?) نام دارد$/,
  /^(?<term>(?:an? |the )?\w+(?: \w+)?) means (?<meaning>.{3,})$/i,
  /^(?<term>(?:an? )?\w+(?: \w+){0,2}) is (?<meaning>an? \w+(?: \w+)? (?:that|which|who|where|in which) .{6,})$/i,
]

/** «قانون کار: ساعت کار …», «جزوهٔ امروز: تورم یعنی …»: what stands above a text is nothing that it explains. */
function isHeading(term: string, meaning: string): boolean {
  const words = readWords(term)
  if (wordCount(term) > 1 && words.has(...occasions)) return true
  if (/^\S+(?: \S+){0,2} یعنی /.test(meaning) || meaning.startsWith(`${term} `)) return true
  // «حق تقدم: در تقاطع‌ها خودرویی اول می‌رود که …» says how it is, not what.
  const isStatement = /^(?:در|از|برای|با|هر|همه|اگر|وقتی|هنگام) /.test(meaning) || !/ که /.test(meaning)
  return (
    wordCount(term) > 1 &&
    (words.has(...documents) ? isStatement : /^(?:هر|اگر|وقتی|هنگام) /.test(meaning)) &&
    hasVerb(meaning)
  )
}

/** What stands above a text in its own first line: «کمک‌های اولیه: اول … بگیرید.» */
export function headingAbove([first, ...lines]: readonly Passage[]): string | undefined {
  const { term = '', meaning = '' } = onLine.exec(first?.text ?? '')?.groups ?? {}
  if (!term || lines.length === 0 || lines.some(({ text }) => onLine.test(text)) || isTranslation({ term, meaning }))
    return undefined
  const isAsked = isOrder(meaning.replace(/[.؛]$/, '').split(' ').at(-1)!)
  const isTold = wordCount(term) > 1 && hasVerb(meaning) && !/ که /.test(meaning)
  return isAsked || isTold || isHeading(term, meaning) ? term : undefined
}

export function withoutHeading(line: Passage): Passage {
  const { term = '', meaning = '' } = onLine.exec(line.text)?.groups ?? {}
  return term && !isTranslation({ term, meaning }) && isHeading(term, meaning) ? { ...line, text: meaning } : line
}

export const definitionOnLine = (line: Passage) => definitionBy([contrary, onLine], line)
export const definitionIn = (sentence: Passage) => definitionBy([saying, ...inSentence, byKind], sentence)

type Pattern = RegExp | typeof byKind

/** «معده اندامی است که …», «کالای جانشین کالایی است که …»: before the kind of thing the word itself ends. */
function byKind({ text }: Passage): { term: string; meaning: string } | undefined {
  const [, before = '', linked = '', after = ''] = /^(.+?) ((?:است|هستند) که) (.{6,})$/.exec(text) ?? []
  const words = before.split(' ')
  const isKind = (word: string) =>
    /^(?:کسی|چیزی|علمی|کالایی|نیرویی|دارویی|فضایی|گروهی|بخشی|نوعی)$/.test(word) ||
    (/ی$/.test(word) && !isEntry(word) && isNoun(word.replace(/\u200c?(?:های|ا)?ی$/, '')))
  const last = words.findLastIndex((word, index) => index > 0 && index < 6 && isKind(word))
  // «اندامی کیسه‌ای», but «قیمت تعادلی قیمتی»
  const isLong =
    last > 1 && isKind(words[last - 1]!) && !words.slice(0, last).some((word) => words[last]!.startsWith(word))
  const kind = isLong ? last - 1 : last
  const start = /^(?:مقدار|میزان|تعداد)$/.test(words[kind - 1] ?? '') ? kind - 1 : kind
  const term = words.slice(0, start).join(' ')
  // «لیبرو بازیکن دفاعی است که»: «بازیکن» belongs to what it is.
  const isWhole = words
    .slice(1, Math.max(1, start))
    .every((word) => isAdjective(word) || (/[^او]ی$/.test(word) && !isNoun(word)))
  return isWhole && start > 0 && words.length - kind < 4 && linked && !/(?:تنها|اولین|آخرین)$/.test(term)
    ? { term, meaning: `${words.slice(start).join(' ')} که ${after}` }
    : undefined
}

function definitionBy(patterns: readonly Pattern[], sentence: Passage): Definition | undefined {
  for (const pattern of patterns) {
    const found = typeof pattern === 'function' ? pattern(sentence) : pattern.exec(sentence.text)?.groups
    const { term = '', meaning = '' } = found ?? {}
    const definition = {
      term: withoutQuotes(term),
      meaning: meaning
        .replace(/ (?:است|گفته می‌شود) که /, ' که ')
        .replace(/(?<!\.)[.؛]$/, '')
        .trim(),
      relation: relationIn(pattern, sentence),
      sentence,
    }
    if (isSure(definition) || (pattern === saying && found && !/[؟?]/.test(meaning))) return definition
  }
  return undefined
}

function relationIn(pattern: Pattern, { text, topic }: Passage): Definition['relation'] {
  if (pattern === contrary) return 'opposite'
  if (pattern === inYear) return 'year'
  if (pattern === saying) return 'meaning'
  return wordCount(text) < 8 ? wordRelation(topic) : undefined
}

/** «تعریف بازاریابی: …» explains «بازاریابی». */
const withoutQuotes = (term: string) =>
  term
    .replace(/["“”]|^«|»$|\.$/g, '')
    .trim()
    .replace(/^(?:تعریف|معنی|معنای) (?=\S)/, '')

function isSure({ term, meaning }: Pick<Definition, 'term' | 'meaning'>): boolean {
  if (!/\p{L}\p{M}*\p{L}|^[A-Z]$/u.test(term) || meaning === term || wordCount(term) > 6 || wordCount(meaning) > 60)
    return false
  if (
    /[،؛+×÷≠«»]|\.\s/.test(term) ||
    / و به | یعنی /.test(meaning) ||
    meaning.includes('≠') ||
    isBroken(term) ||
    isBroken(meaning)
  )
    return false
  if (readWords(`${term} ${meaning}`).isAllOf(columns)) return false
  // «رکود تورمی یعنی تورم و رکود همزمان اتفاق بیفتند» explains it by a sentence, which says nothing without «یعنی».
  if (/(?:^| )(?:(?:ب(?!رابر)\p{L}{2,}|باش|کن|شو)ند|ب\p{L}{2,}یم)(?:$| که )/u.test(meaning)) return false
  // In a list of words "question = سؤال" is one to learn.
  if (isTranslation({ term, meaning })) return true
  const words = readWords(term.replace(/[\d۰-۹]+/g, ''))
  if (isOrder(meaning.split(' ').at(-1)!) && !/ که /.test(meaning)) return false
  // «متن درس تاریخ معاصر: امیرکبیر در فراهان متولد شد»
  if (wordCount(term) > 3 && isPastStem(meaning.split(' ').at(-1)!) && !/ که /.test(meaning)) return false
  // «اجتماعی هفتم: …»
  if (words.has(...grades) && words.isAllOf([...grades, ...subjects])) return false
  const isTerm = !pronouns.test(term) && !linking.test(term) && !words.isAllOf(labels)
  return isTerm && !(isPersian(term) && isSaying(term)) && !/[؟?]/.test(meaning) && !isToUs(`${term}\n${meaning}`)
}

/** «اصول دین سه تاست», «معلم می‌گوید», but not «سوخت فسیلی» or «ببر سیبری». */
const isSaying = (term: string) =>
  /تاست$/.test(term) ||
  readWords(term).list.some(({ text }, index) => isVerb(text) && !(index === 0 && (isPastStem(text) || isNoun(text))))

export const isPersian = (text: string): boolean => /(?=\p{L})\p{Script=Arabic}/u.test(text)

/** Each side has letters of its own. */
export const isTranslation = ({ term, meaning }: Pick<Definition, 'term' | 'meaning'>): boolean =>
  /\p{L}/u.test(meaning) && isPersian(term) !== isPersian(meaning)

/** "beautiful - زیبا", "apple سیب": a dash, an arrow or the other language parts them, line after line. */
const listed = [
  contrary,
  inYear,
  /^(?<term>[^–—→←>-]{2,40}?)\s*(?:\s[-–—]\s|[→←]|[-=]>)\s*(?<meaning>[^–—→←>]{2,80})$/,
  /^(?<term>[A-Za-z][A-Za-z ',.?!()/-]*?)\s*(?:[-–:=]|یعنی )?\s*(?<meaning>\p{Script=Arabic}[^A-Za-z]*)$/u,
  /^(?<term>\p{Script=Arabic}[^A-Za-z:=]*?)\s*[-–]?\s*(?<meaning>[A-Za-z][A-Za-z ',.?!()/-]*)$/u,
]
/** «ATP مولکول ذخیرهٔ انرژی است» is a sentence, "See you. می‌بینمت" a translation. */
const isSentence = ({ text }: Passage) => hasVerb(text) && !/ - |^[A-Za-z']+[ .?!][A-Za-z ]/.test(text)

/** A list in which such lines are the rule; a single one may be anything. */
export function listedDefinitions(lines: readonly Passage[]): Definition[] {
  const found = lines.flatMap((line) => (isSentence(line) ? [] : (definitionBy(listed, line) ?? [])))
  return found.length > 1 && found.length * 2 >= lines.length ? found : []
}
