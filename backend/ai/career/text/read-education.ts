import { type Fact, languageOf } from '../career-facts.ts'
import { labelledEntries, withoutLabel } from './labelled-entries.ts'
import { isBullet, parted } from './list-marks.ts'
import { endsAsRole, inCapitals, isName, namesRole } from './position-names.ts'
import { isCity, type Reader, readFact, readPeriod, tidy, waiting } from './read-parts.ts'
import { details } from './read-positions.ts'
import { type Entry, entriesOf, type Told } from './resume-entries.ts'
import { school } from './resume-headings.ts'
import { findDegrees } from './vocabulary.ts'

function studiesFrom({ head, period, lines }: Entry, left: string[]): Fact {
  const said = head.join('، ')
  const [gradeText = '', grade] =
    said.match(/\(?(?:معدل|GPA|Grade):? ?([\d۰-۹]+(?:[.٫/][\d۰-۹]+)?)(?: ?\/ ?\d+| (?:out of|of|از) [\d۰-۹]+)?\)?/i) ??
    []
  const pieces = parted(said.replace(gradeText, '').replace(/ from (?=[A-Z])/, ', '))
    // «کارشناسی معماری دانشگاه یزد»
    .flatMap((piece) => piece.split(/ (?:از )?(?=(?:دانشگاه|دانشکده|مؤسسه|موسسه|هنرستان|آموزشکده) )/))
  const institution = pieces.find((piece) => school.test(piece))
  // «دیپلم، کارت مهارت آشپزی»
  const papers = pieces.filter((piece) => /^(?:کارت|گواهی\S*|پروانه|دوره) /.test(piece))
  left.push(...papers)
  const others = pieces.filter((piece) => piece !== institution && !papers.includes(piece))
  const [first, second] = findDegrees(others.join('، '))
  const isStudent = /^دانشجوی /.test(others[0] ?? '')
  // "Technical Diploma in …"
  const [whole = first?.text] =
    new RegExp(`^[A-Z]\\w+ ${first?.text}(?= in )|^${first?.text} (?:Candidate|Student)`, 'i').exec(others[0] ?? '') ??
    []
  const degree = isStudent ? others[0] : whole
  // What stands right behind the degree is the field; of what else stands there only one thing may be.
  const beside = others.find((piece) => degree && piece.includes(degree) && piece !== degree)
  const fields = isStudent
    ? []
    : [...(beside ? [beside] : []), ...others.filter((piece) => piece !== beside && !isCity(piece))]
        .map((piece) =>
          tidy(
            piece.replace(degree ?? '،', '').replace(/^(?:مدرک|دارای|دانش‌آموختهٔ?|دانش آموخته|فارغ‌? ?التحصیل) /, ''),
          ).replace(/^(?:degree )?(?:in|of|رشتهٔ?) |^degree$/i, ''),
        )
        .filter(
          (piece) =>
            piece === 'MBA' || (piece && findDegrees(piece)[0]?.text !== piece && !/^[BM]\.?[AS]c?\.?$/i.test(piece)),
        )
  // «پزشکی عمومی – دانشگاه …»
  const named = degree ?? (institution && fields.length === 1 && period ? fields.shift() : undefined)
  const [field, ...more] = fields
  const isSure =
    !(institution && languageOf(institution) === 'en' && endsAsRole(institution)) &&
    (isStudent || !second) &&
    more.length < 2 &&
    (!field || (isName(field) && !/[\d۰-۹]/.test(field) && (beside !== undefined || !namesRole(field))))
  const fact = readFact(
    {
      degree: named && /^[a-z]+$/.test(named) ? inCapitals(named) : named,
      field: field && /^[a-z ]+$/.test(field) ? inCapitals(field) : field,
      institution,
      start: period?.start,
      end: period?.end,
      grade,
      description: [...more, aboutStudies(lines, left)].filter(Boolean).join('\n'),
    },
    [...(named ? [] : ['degree']), ...(institution ? [] : ['institution'])],
  )
  return isSure ? fact : waiting(fact)
}

const aboutStudies = (lines: readonly string[], left: string[]): string => {
  const own = lines.filter(
    (line) =>
      (isBullet(line) && !/^[^:]{2,20}:/.test(line)) ||
      /^(?:معدل|پایان ?‌?نامه|رساله|عنوان|گرایش|thesis|gpa|grade|honou?rs|minor|relevant)/i.test(line),
  )
  left.push(...lines.filter((line) => !own.includes(line)))
  return details(own, left)
}

/** «کاردانی برق (آموزشکده فنی ۱۳۸۹)» */
const schoolAside = / \(((?:دانشگاه|دانشکده|آموزشکده|مؤسسه|موسسه|هنرستان|دبیرستان) [^()]+)\)/

/** The degrees of an old resume. */
export const readEducation: Reader = (lines, left) => {
  const form = labelledEntries(lines, left)
  const told = (beside: string): Told => {
    if (school.test(beside) && findDegrees(beside).length > 0) return 'all'
    return beside === '' ? 'nothing' : 'some'
  }
  // «مدرک: کارشناسی حسابداری دانشگاه شیراز»
  const isWhole = form?.length === 1 && school.test(form[0]!.degree ?? '')
  if (!form || isWhole)
    return entriesOf(
      lines.map((line) => withoutLabel(line).replace(schoolAside, '، $1')),
      left,
      told,
      3,
    ).map((entry) => studiesFrom(entry, left))
  return form.map(
    ({
      heading,
      role = heading,
      degree = findDegrees(role ?? '').length > 0 ? role : undefined,
      field,
      institution,
      company,
      grade,
      description,
      ...dates
    }) => {
      const period = readPeriod(dates.period ?? [dates.start, dates.end].filter(Boolean).join(' تا '))
      const school = institution ?? company
      return readFact(
        { degree, field, institution: school, grade, start: period?.start, end: period?.end, description },
        [...(degree ? [] : ['degree']), ...(school ? [] : ['institution'])],
      )
    },
  )
}
