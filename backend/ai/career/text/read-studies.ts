import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { Fact } from '../career-facts.ts'
import { cityIn, readFact, readPeriod, tidy, without } from './read-parts.ts'
import { mayHideVerb } from './spoken-being.ts'
import { findDegrees, studyFields } from './vocabulary.ts'

/**
 * Kept as a string because it is built into two patterns, each of which wants a space behind it.
 * «پیام نور» is complete by itself, so both patterns also accept it at the end.
 */
const school = '(?:دانشگاه|پیام نور|علوم پزشکی|دانشکده|مؤسسه|موسسه|هنرستان|آموزشکده|دبیرستان|سازمان|پژوهشگاه)'
const englishSchool = /(?:[A-Z]\w+ )*(?:University|College)(?: of(?: [A-Z]\w+| of)+)?/u
/**
 * Takes Persian and Latin digits, also with a slash as decimal sign: «معدل ۱۷/۵» gives «۱۷/۵».
 */
const gradePattern = /(?:با )?(?:معدل|GPA)(?: کل)?:? ([\d۰-۹]+(?:[.٫/][\d۰-۹]+)?)/u

/** What only ties degree, field and school together. */
const joints =
  /(?:^| )(?:من|از|در|رو|را|با|و|دارای|مدرک|رشته\S*|دانش[ ‌]?آموخته\S*|فارغ[ ‌]?التحصیل\S*|دارم|گرفتم|گرفته‌ام|خواندم|خوندم|خوانده‌ام|هستم|ام|I have|an?|in|from|at|degree)(?=[ ،,]|$)|[،,]/gu

/** Where and what somebody has studied, when a clause tells nothing else. */
export function readStudies(clause: string): Fact | undefined {
  const said = clause
    .replace(/^(?:تحصیلات|مدرک(?: تحصیلی)?)\s*:\s*/, '')
    .replace(/^(دانشجوی \S+(?: \S+)??)م (?=ترم |سال |دانشگاه )/, (all, studies: string) =>
      mayHideVerb(`${studies}م`) ? `${studies} ` : all,
    )
    .replace(/(?<= از )آزاد (?=\S+(?: |$))/, 'دانشگاه آزاد ')
  // The dates go first, or their digits would end up in a piece and be taken for part of a field.
  const period = readPeriod(said)
  const undated = period ? without(said, period) : said
  const grade = gradePattern.exec(undated)?.[1]
  const english = englishSchool.exec(undated)?.[0]
  // «کارشناسی حسابداری دانشگاه تهران» gets a comma before «دانشگاه», and `joints` then cuts there
  // into two pieces. «علم و صنعت» is glued together for the time of the cut, as «و» is itself a
  // joint. Where no English school was found, a comma is replaced by a comma, which changes
  // nothing.
  const pieces = undated
    .replace(gradePattern, '،')
    .replace(english ?? '،', '،')
    .replace(new RegExp(`(?<!دانشگاه) (?=${school} |پیام نور$)`, 'gu'), '، ')
    .replace(/علم و (?=صنعت|فرهنگ)/u, 'علم‌و‌')
    // «کارشناسی مشاوره خوارزمی»
    .replace(
      /(?<!صنعتی|دانشگاه) (?=(?:جندی‌شاپور|شاهد|خواجه نصیر|علم‌و‌صنعت|علم‌و‌فرهنگ|سوره|شریف|پلی‌تکنیک|خوارزمی|فردوسی|الزهرا|امیرکبیر|تربیت مدرس|علامه(?: طباطبایی)?|شهید بهشتی)$)/u,
      '، دانشگاه ',
    )
    .replace(joints, '\n')
    .split('\n')
    .map((piece) => tidy(piece).replace('علم‌و‌', 'علم و '))
    .filter(Boolean)
  const institution =
    english ?? pieces.filter((piece) => new RegExp(`^(?:${school} |پیام نور$)`, 'u').test(piece)).join('، ')
  // Compares by substring, so a piece that merely repeats part of the school's name is dropped
  // too.
  const others = pieces.filter((piece) => !institution.includes(piece))
  // «فارغ‌التحصیل ۱۳۹۸ دانشگاه صنعتی شیراز»: of what degree?
  const [graduate] = /^(?:فارغ[ ‌]?التحصیل|دانش[ ‌]?آموخته)(?=[ٔ ])/.exec(said) ?? []
  const told = others.map(degreeIn).find(Boolean)
  // «مهندسی صنایع غذایی دانشگاه تبریز», «ادبیات خواندم دانشگاه شیراز»
  const [only = ''] = others
  // A subject may stand in for the degree if it is the one piece left, and either engineering at a
  // named school or something the person says to have studied.
  const isSubject =
    others.length === 1 &&
    only.split(' ').length < 5 &&
    ((institution !== '' && only.startsWith('مهندسی ')) ||
      (/(?:^| )خواند(?:م|ه‌ام)(?: |$)/.test(said) &&
        (institution !== '' || studyFields.flat().includes(only)) &&
        !/^(?:علوم )?(?:انسانی|تجربی|ریاضی)$|درس|کتاب|قرآن|مقاله|دوره|ترم/.test(only)))
  // A degree from the vocabulary comes first, then the bare word for graduate, which needs a
  // school, and last the subject itself.
  const degree = told ?? (institution && others.length < 2 && graduate ? graduate : isSubject ? only : undefined)
  if (
    !degree ||
    /ردی|نیمه ?‌?(?:کاره|تمام)|ناتمام|انصراف|ترک/.test(said) ||
    others.length > 2 ||
    readWords(others.join(' ')).hasVerb()
  )
    return undefined
  // For a student the degree already holds the subject, as in «دانشجوی حقوق», so there is no
  // separate field.
  const field = isStudent(degree)
    ? []
    : others.map((piece) => withoutHidden(tidy(piece.replace(degree, '').replace(/^of /, '')))).filter(Boolean)
  // «لیسانس، شرق تهران», «دکترای تخصصی»
  if (/^(?:تخصصی|حرفه‌ای|پیوسته|ناپیوسته)(?: |$)/.test(field[0] ?? '')) return undefined
  // Two fields, a city in the field, or a degree that doesn't open the first piece mean that the
  // clause was about something else.
  if (field.length > 1 || cityIn(field[0] ?? '') || (told && !others[0]!.startsWith(told))) return undefined
  return readFact(
    { degree, field: field[0], institution: withoutBeing(institution), start: period?.start, end: period?.end, grade },
    // «اتاق عمل ایران»: of which school there?
    [
      ...((field[0] && !endsWithPlace(field[0])) || isStudent(degree) || !told ? [] : ['field']),
      ...(institution ? [] : ['institution']),
    ],
  )
}

const endsWithPlace = (text: string) => {
  // A text of one word doesn't count, because the place would then be all there is.
  const last = text.split(' ').at(-1)!
  return last !== text && (last === 'ایران' || cityIn(last) === last)
}

/** «فوق لیسانس آمارم» */
const withoutHidden = (text: string) => (mayHideVerb(text) ? text.slice(0, -1) : text)
const isStudent = (text: string) => /^دانشجوی /.test(text)

function degreeIn(piece: string): string | undefined {
  // A student's piece is kept whole. Any other must begin with its degree and hold no second one.
  if (isStudent(piece)) return withoutHidden(piece)
  const [degree, other] = findDegrees(piece).map(({ text }) => text)
  return degree && !other && piece.startsWith(degree) ? degree : undefined
}

/** «دانشگاه آزاد کرجم», but «دانشگاه قم». */
const withoutBeing = (text: string) => {
  // «کرجم» without its «م» is the city «کرج», so the letter goes. «قم» would leave «ق», which is
  // no city, and stays.
  const [bare = ''] = /\S+(?=م$)/u.exec(text) ?? []
  return bare === 'آزاد' || (bare && cityIn(bare) === bare) ? text.slice(0, -1) : text
}
