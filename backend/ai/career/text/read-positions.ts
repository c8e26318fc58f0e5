import { type Fact, languageOf } from '../career-facts.ts'
import { duration } from './dates.ts'
import { labelledEntries, withoutLabel } from './labelled-entries.ts'
import { isBullet, withoutMark } from './list-marks.ts'
import { endsAsRole, inCapitals, isName, namesRole } from './position-names.ts'
import { isCity, listed, readFact, readPeriod, readRange, tidy, without } from './read-parts.ts'
import { type Entry, entriesOf, ofOwner, type Told } from './resume-entries.ts'
import { headingOf } from './resume-headings.ts'
import { isWorkplace, partedAtRole } from './roles-and-places.ts'
import { findDegrees, findSkills } from './vocabulary.ts'

const kinds =
  /^(?:full[- ]time|part[- ]time|contract|freelance|internship|self-employed|on-?site|hybrid|remote|seasonal|تمام ?‌?وقت|پاره ?‌?وقت|پروژه‌ای|دورکاری|حضوری|قراردادی|رسمی|پیمانی)$/i

const isDuration = new RegExp(`^${duration}$`, 'u')

const parted = (text: string): string[] =>
  text
    .split(
      /(?:\t|\s[|·•–—/-]\s|، |, |؛ |: |،? (?:به|با) (?:عنوان|سمت) | at (?=[A-Z])|(?<=[a-z]{4})\. (?=[A-Z])| ?@ ?)(?![^(]*\))/,
    )
    // "Head Barista in Cafe Kohan", but "Resident in Cardiology"
    .flatMap((piece) => {
      const [, role = '', place = ''] = /^(.+?) in ([A-Z].*)$/.exec(piece) ?? []
      // "senior accountant in Kaveh Glass"
      const isEmployer = /^[a-z ]+$/.test(role) && /^[A-Z]\w+ [A-Z]/.test(place)
      return endsAsRole(role) && (isEmployer || isWorkplace(place) || isCity(place)) ? [role, place] : [piece]
    })
    .map((piece) => tidy(piece.replace(/^\s*\/|\/\s*$/g, '')).replace(/^\(([^()]+)\)$/, '$1'))
    // «حسابدار (شرکت نوش‌آفرین)»
    .flatMap((piece) => {
      const [, role, place = ''] = /^(.+) \(([^()]+)\)$/.exec(piece) ?? []
      // "Irancell (network engineer)"
      return role && (isWorkplace(place) || (!namesRole(role) && namesRole(place))) ? [role, place] : [piece]
    })
    .filter(Boolean)
    .flatMap(partedAtRole)
    .flatMap(partedAtPlace)

const employers =
  'شرکت|بیمارستان|بانک|مؤسسه|موسسه|درمانگاه|کلینیک|هتل|دانشگاه|سازمان|اداره|شهرداری|هلدینگ|گروه صنعتی|کارخانه|مدرسه|دبیرستان|دبستان|آموزشگاه|مرکز|وزارت|رستوران|فروشگاه|مطب|داروخانه'
const atEmployer = new RegExp(` (?:در )?(?=(?:${employers}) )| در (?!(?:حوزه|زمینه|بخش|واحد|امور)\\S*(?: |$))`)

/** «کارآموز در همراه اول», «مشاور حقوقی شرکت آب و فاضلاب» */
const partedAtPlace = (piece: string): string[] => {
  const at = namesRole(piece) && languageOf(piece) === 'fa' ? atEmployer.exec(piece) : null
  return at ? [piece.slice(0, at.index), piece.slice(at.index + at[0].length)] : [piece]
}

interface Position extends Partial<Record<'role' | 'company' | 'location', string>> {
  more: string[]
  /** Each piece can be but one thing. */
  isSure: boolean
}

/** Who somebody was and where, of what stands beside a date. */
function positionIn(head: readonly string[]): Position {
  const told = head.flatMap(parted).filter((piece) => !/^(?:از|سابقه|سمت)$/.test(piece))
  // «دبستان شهید فهمیده، …، پایه چهارم»
  const more = told.filter(
    (piece) => isDuration.test(piece) || kinds.test(piece) || /^(?:پایه|کلاس|شیفت) \S+$/.test(piece),
  )
  // «مدیر کارگاه – پروژه برج میلاد کیش – شرکت بلندپایه»
  if (told.length > 2) more.push(...told.slice(1).filter((piece) => /^پروژهٔ? \S/.test(piece)))
  // "Driver at Asia Logistics, international routes"
  more.push(...told.slice(2).filter((piece) => /^[a-z]+ [a-z]/.test(piece) && !namesRole(piece)))
  const pieces = told.filter((piece) => !more.includes(piece))
  const location = pieces.find((piece, at) => at > 0 && isCity(piece))
  const names = pieces
    .filter((piece) => piece !== location && !(location && isCity(piece)))
    // «بانک خاورمیانه، شعبه ونک» is one employer.
    .reduce<string[]>((all, piece) => {
      if (all.length > 0 && /^(?:شعبه|شعبهٔ|واحد|ناحیه) /.test(piece)) all.push(`${all.pop()}، ${piece}`)
      else all.push(piece)
      return all
    }, [])
  const roles = names.filter(
    (piece) =>
      // «طراح گرافیک، فریلنسر»
      !(names.length > 1 && /^(?:فریلنس(?:ر|ری)?|freelancer?)$/i.test(piece)) &&
      namesRole(piece) &&
      (!isWorkplace(piece) || (languageOf(piece) === 'en' && endsAsRole(piece))),
  )
  const places = names.filter((piece) => !roles.includes(piece))
  const known = places.filter(isWorkplace)
  // "Head Chef, Chef's House": the first of two.
  const role =
    roles[0] ?? (known.length === 1 && places.length === 2 ? places.find((name) => name !== known[0]) : undefined)
  const others = names.filter((name) => name !== role)
  const company = others.length === 1 ? others[0] : others.find(isWorkplace)
  const rest = others.filter((name) => name !== company)
  const isSure =
    rest.length === 0 &&
    !(company && !isWorkplace(company) && headingOf(company)) &&
    roles.length < 2 &&
    [role, company].every((name) => !name || isName(name))
  const length = more.filter((piece) => isDuration.test(piece)).map((piece) => `${piece} سابقه`)
  const kind = more.filter((piece) => /^(?:part|free|contract|intern|پاره|پروژه|پایه|کلاس|شیفت)/i.test(piece))
  return { role, company, location, more: [...length, ...kind, ...rest], isSure }
}

const ofNobody =
  /^(?:علت|دلیل) (?:ترک|قطع|خروج)|military service|smoker|healthy|married|children$|زایمان|ازدواج کردم|اخراج|تعدیل نیرو|حقوق (?:دریافتی|درخواستی|ماهیانه|ماهانه)|آخرین حقوق|salary|reason for leaving/i

/** With a name in front, only these surely belong to a job. */
const ofWork =
  /^(?:پروژه|وظایف|شرح|دستاورد|مهارت|مسئولیت|ابزار|تکنولوژی|فناوری|project|technolog|tech|skill|stack|tool|achievement|responsib|duties)/i

/** Without a mark in front: "Ran daily tests", but not "Gear", "Sony A7 IV, DJI RS3" and «مطب: آمل». */
function isDeed(line: string): boolean {
  if (/^[^:]{2,30}:\s/.test(line)) return ofWork.test(line)
  // "React, TypeScript" between a job's date and what was done there
  if (listed(line).every((item) => findSkills(item)[0]?.text === item)) return true
  const words = line.split(' ')
  // «غذاهایی که بلدم»
  if (languageOf(line) === 'fa' && words.length < 6 && words.includes('که')) return false
  if (languageOf(line) === 'fa') return words.length > 2 || /^\S+(?:ی|ه|ش|یت) \S+$/.test(line)
  const names = words.filter((word) => /\w/.test(word))
  const isNames = names.slice(1).filter((word) => /^[A-Z]/.test(word)).length * 2 > names.length - 1
  return /\.$/.test(line) || (words.length > 2 && (!isNames || /^[A-Z][a-z]+(?:ed|ing) /.test(line)))
}

/** «پایش هوای اراک» is no employer. */
const isDeedName =
  /^(?:ارزیابی|پایش|طراحی|اجرای?|ساخت|پروژه|تهیه|نظارت|تدریس|آموزش(?! و پرورش)|کتاب|مقاله|فیلم|ترجمه|پخت|مشاوره)(?:ٔ|‌ی)? /

/** What was done there, without what is nobody's business. */
export function details(all: readonly string[], left: string[]): string {
  const end = all.findIndex((line) => line && !isBullet(line) && !isDeed(line))
  const own = all.slice(0, end < 0 ? undefined : end)
  const isOther = (line: string) =>
    ofNobody.test(line) || (!isBullet(line) && (ofOwner.test(line) || findDegrees(line)[0]?.index === 0))
  left.push(...all.slice(own.length), ...own.filter(isOther))
  return own
    .filter((line) => !isOther(line))
    .map((line) => tidy(withoutMark(line)))
    .filter(Boolean)
    .join('\n')
}

const asLine = (head: string): string =>
  head
    .split('\t')
    .map(tidy)
    .filter(Boolean)
    .join(languageOf(head) === 'fa' ? '، ' : ', ')

const datesOf = (period: Entry['period']) => ({
  start: period?.start,
  end: period?.end,
  is_current: period?.is_current ?? false,
})

function positionFrom({ head, period, lines, isSure }: Entry, left: string[]): Fact {
  const told = positionIn(head)
  // The title of the next job may have come to rest here.
  const { company } = told
  const role = told.role && /^[a-z ]+$/.test(told.role) ? inCapitals(told.role) : told.role
  const titles = lines.filter((line) => !isBullet(line) && line.split(' ').length < 6 && endsAsRole(line))
  // Where its own line says all, they belong to nothing.
  const isAll = head.length === 1 && role !== undefined && company !== undefined
  const hasTitle = titles.length > 0 && !isAll
  const own = isAll ? lines.filter((line) => !titles.includes(line)) : lines
  if (isAll) left.push(...titles)
  // «داور مرکز داوری …»: without a title beside it nobody knows whether it is an employer.
  // A single year and a name that may be anything: "Teaching Assistant, Heat Transfer (2021)"
  const isKnown =
    !period ||
    period.start ||
    isWorkplace(company ?? '') ||
    / \| |\t/.test(head[0] ?? '') ||
    /\bintern/i.test(role ?? '')
  const isJob = role ? namesRole(role) && isKnown && !isDeedName.test(company ?? '') : isWorkplace(company ?? '')
  // "MA Library Science" among jobs
  const isDegree = findDegrees(company ?? '')[0]?.index === 0 && !(role && endsAsRole(role))
  const isClear = isSure && told.isSure && !hasTitle && isJob && !isDegree
  // «رژیم درمانی در کلینیک آوا | ۱۳۹۸ تاکنون»: nobody needs to know which part of such a line is what.
  const long = told.more.find((text) => / سابقه$/.test(text))
  const isLine =
    head.length === 1 &&
    isSure &&
    (period?.start || long) &&
    !isClear &&
    !isDegree &&
    !hasTitle &&
    !ofOwner.test(head[0]!)
  const whole = isLine ? asLine(head[0]!.replace(long?.replace(/ سابقه$/, '') ?? '', '')) : ''
  if (whole && isName(whole.replace(/ (?:برای|با) /, ' '))) {
    const description_source = [long, details(own, left)].filter(Boolean).join('\n')
    return readFact({ role: whole, ...datesOf(period), description_source })
  }
  const [place = ''] = (own[0] ?? '').split(' · ')
  const location = told.location ?? (isCity(place) ? place : undefined)
  return readFact(
    {
      role,
      company,
      location,
      ...datesOf(period),
      description_source: [...told.more, details(location === place ? own.slice(1) : own, left)]
        .filter(Boolean)
        .join('\n'),
    },
    [
      ...(role && isClear ? [] : ['role']),
      ...(company && isClear ? [] : ['company']),
      ...(period?.start ? [] : ['start']),
    ],
  )
}

/** «… از ۱۳۹۱ تا ۱۳۹۵ (…) - … از ۱۳۹۵ تا کنون»: all jobs in one line. */
function oneByOne(line: string): string[] {
  const jobs = line
    .split(/(?<=\))[،,] |[.;؛] +| [-–—] (?![\d۰-۹]|اکنون|الان|تاکنون|حال|امروز|present|now)/i)
    .filter(Boolean)
  if (jobs.length > 1 && jobs.every(readRange)) return jobs
  // «بیمارستان مطهری ۱۳۸۹ تا ۱۳۹۴، بیمارستان …»
  const each = line.split(/[،,] /)
  return each.length > 1 && each.every(readRange) ? each : [line]
}

/** «… - ۱۳۸۵ تا ۱۳۹۳ - دلیل ترک: …» */
function withoutReason(line: string, left: string[]): string {
  const [reason = ''] = /\s*[-–|،\t]\s*(?:دلیل|علت) (?:ترک|خروج|قطع)[^:]*:.*$/.exec(line) ?? []
  if (reason) left.push(tidy(reason))
  return line.slice(0, line.length - reason.length)
}

/** "Full-time" in a line of its own belongs to the company above it. */
const withKinds = (lines: readonly string[]): string[] =>
  lines.flatMap((line, at) => {
    if (at > 0 && kinds.test(line) && !readPeriod(lines[at - 1]!)) return []
    const next = lines[at + 1]
    return next !== undefined && kinds.test(next) && !readPeriod(line) ? `${line} · ${next}` : line
  })

/** «کارشناس فروش، کاله», but «کاله، تهران» */
function toldBeside(text: string): Told {
  const names = parted(text).filter((piece) => !isCity(piece) && !kinds.test(piece) && !isDuration.test(piece))
  return names.length > 1 ? 'all' : names.length === 1 ? 'some' : 'nothing'
}

/** The jobs of an old resume. What may be something else waits for its user. */
export function readPositions(lines: string[], left: string[]): Fact[] {
  const form = labelledEntries(lines, left)
  if (!form) {
    const told = withKinds(lines.map((line) => withoutLabel(withoutReason(line, left)))).flatMap(oneByOne)
    return entriesOf(told, left, toldBeside).map((entry) => positionFrom(entry, left))
  }
  return form.map(({ heading: above = '', location, start, end, description = '', ...told }) => {
    // «شرکت … (۱۳۸۸ – ۱۳۹۴)» above «سمت: …»
    const range = readRange(above)
    const heading = range ? tidy(without(above, range)) : above || undefined
    const period = told.period ?? (range && above)
    const role = told.role ?? heading
    const company = told.company ?? (told.role ? heading : undefined)
    const dates = readPeriod(period ?? (start && end ? `${start} تا ${end}` : (start ?? end ?? '')))
    const isOnlyStart = !period && !end && dates?.end
    return readFact(
      {
        role,
        company,
        location,
        start: isOnlyStart ? dates.end : dates?.start,
        end: isOnlyStart ? undefined : dates?.end,
        is_current: dates?.is_current ?? false,
        description_source: [period && !dates && `${period} سابقه`, details(description.split('\n'), left)]
          .filter(Boolean)
          .join('\n'),
      },
      [...(role ? [] : ['role']), ...(company ? [] : ['company']), ...(dates ? [] : ['start'])],
    )
  })
}
