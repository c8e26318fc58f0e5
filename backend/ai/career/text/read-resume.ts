/*
 * Turns the text of an old resume, or of a free account, into career facts. `readCareer` lets
 * `readLines` cut the page into lines and parts; a story goes on to `readStory`, while a resume
 * has its head read first and then one reader run per part. Lines that no reader takes gather in
 * one shared `left` array and later wait in `about`. From there, later steps move what they
 * recognise into certifications, other sections, the name or the city. The order matters: `left`
 * must be full before `about` is built from it.
 */
import { asSentence } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Fact, languageOf, noFacts, type ReadCareer, textIn } from '../career-facts.ts'
import { partedJob } from '../story/parted-job.ts'
import { readStory } from '../story/read-story.ts'
import { withHeadings } from './bare-resume.ts'
import { isAsked, isChatter } from './chatter.ts'
import { withWholeYears } from './dates.ts'
import { isAside } from './labelled-entries.ts'
import { isBullet, withoutMark } from './list-marks.ts'
import { namesTrade } from './missed-work.ts'
import { pageLines } from './page-lines.ts'
import { isClean, namesRole } from './position-names.ts'
import { readHead } from './read-head.ts'
import { isFullName, nameIn } from './read-name.ts'
import { isHome, readContact, readFact, readRange, waiting } from './read-parts.ts'
import { headingOf } from './resume-headings.ts'
import { ofOthers, otherLines, partsOf } from './resume-parts.ts'
import { readers } from './section-readers.ts'
import { isPrivate } from './work-words.ts'

/** Somebody's working life from an old resume, or from what they tell in free words. */
export function readCareer(text: string): ReadCareer {
  // A story leaves here as it was read; the repairs below are for resumes alone.
  const { isStory, ...read } = readLines(text)
  if (isStory) return read
  const career = read.display_name ? read : withNameApart(read)
  // Half-known jobs have their one text split into role and company. Where `partedJob` finds
  // nothing to split, `Object.assign` with an undefined source changes nothing.
  for (const job of career.sections.experiences)
    if (!(job.role && job.company)) Object.assign(job, partedJob(textIn(job, 'role') || textIn(job, 'company')))
  career.professional_title = partedJob(career.professional_title)?.role ?? career.professional_title
  // «متولد ۱۳۴۵ سنندج»
  const isNamed = (job: Fact) => Boolean(job.role || job.company)
  // A job without role and company keeps its description as one waiting line. It must be pushed
  // before the filter on `about` below, which also looks for homes and chatter in it.
  const left = career.sections.experiences.filter((job) => !isNamed(job) && job.description_source)
  career.about.push(...left.map((job) => waitingLine(textIn(job, 'description_source').replaceAll('\n', '، '))))
  career.sections.experiences = career.sections.experiences.filter(isNamed)
  // This filter also writes: it stores the name without a dangling preposition, even on confirmed
  // facts, and may set the city.
  career.about = career.about.filter((fact) => {
    // «مهندس برق قدرت (از دانشگاه …)»
    const said = textIn(fact, 'name').replace(/ (?:از|در|به|با|و)$/, '')
    fact.name = said
    if (fact.status === 'confirmed') return !isAsked(said)
    // «ساکن رشت», «تهران ، تهران»
    const home = said.replace(/^(?:شهر )?(?:ساکن|محل سکونت):? /, '')
    const [city = ''] = home.split(/ ?[،,] ?/)
    if (isHome(city)) career.contact.city ??= city
    // «ساکن رشت» loses its label, so `home` differs from `said` and the line goes; «تهران ، تهران»
    // goes because both halves are homes, «۳۳ ساله» because it is only an age.
    const isKnown = home !== said || home.split(/ ?[،,] ?/).every(isHome) || /^[\d۰-۹]{2} سال(?:ه)?$/.test(said)
    return !isChatter(said) && !isKnown && said !== career.display_name
  })
  return career
}

/** «امید سالاری، بندرعباس», «با سلام، پیمان رفیعی هستم»: among what waits for its user. */
function withNameApart(career: ReadCareer): ReadCareer {
  for (const fact of career.about) {
    const pieces = textIn(fact, 'name')
      .split(/[،,:] ?| [–—-] | ?[()] ?|(?<=[\w.]) (?=\p{Script=Arabic})/u)
      .filter(Boolean)
    // The whole piece must be a name of two words or more, with nothing left over. «امید سالاری،
    // بندرعباس» gives the name «امید سالاری», and «بندرعباس» goes back to `about`, where
    // `readCareer` can still take it for the city.
    const name = pieces
      .map((piece) => nameIn(piece))
      .find((found) => found?.rest === '' && found.name.includes(' ') && !namesTrade(found.name))?.name
    if (!name) continue
    const rest = pieces.filter((piece) => nameIn(piece)?.name !== name && !/^(?:با )?سلام/.test(piece))
    const others = career.about.filter((other) => other !== fact)
    return {
      ...career,
      display_name: name,
      about: rest.length > 0 ? [...others, { ...fact, name: rest.join('، ') }] : others,
    }
  }
  return career
}

/** «سوابق تحصیلی و شغلی»: each line below belongs to one of them. */
function withMixedParted(lines: readonly string[]): readonly string[] {
  // The mixed heading itself is dropped; `withHeadings` puts separate ones among the lines below
  // it, and the lines above stay untouched.
  const at = lines.findIndex((line) => /^سوابق (?:تحصیلی و (?:شغلی|کاری)|(?:شغلی|کاری) و تحصیلی)\s*:?$/.test(line))
  return at < 0 ? lines : [...lines.slice(0, at), ...withHeadings(lines.slice(at + 1))]
}

function readLines(text: string): ReadCareer & { isStory?: boolean } {
  const lines = withMixedParted(pageLines(text))
  const found = partsOf(lines)
  // Too few parts, or several date ranges above the first heading, suggest that headings are
  // missing, so they are worked out from the lines. The length test comes first, so `found[0]`
  // exists when it is read.
  const parts =
    found.length < 3 || found[0]!.lines.filter((line) => readRange(withWholeYears(line))).length > 1
      ? partsOf(withHeadings(lines))
      : found
  const hasJobs = parts.some(
    ({ key, lines }) =>
      key === 'experiences' &&
      lines.filter((line) => readRange(line) || /^سمت: |[،–-] \S+ (?:سال|ماه)$/.test(line)).length > 1,
  )
  // «مهارت: ورد و اکسل» in one of its lines makes no resume of a story.
  const headed = found.filter(({ key }) => key && key !== 'custom_sections')
  // Judged by `found`, not `parts`, so that headings put in by `withHeadings` don't count against
  // a story. With no headings at all `every` is true, and only three or more "label: value" lines
  // make it a resume.
  const isStory =
    headed.every(({ isInOneLine }) => isInOneLine) && lines.filter((line) => /^[^:.]{2,25}: ?\S/.test(line)).length < 3
  // Two dated or labelled lines below a jobs heading are enough to keep even a short text out of
  // the story reader.
  if ((parts.length < 3 || isStory) && !hasJobs) {
    // A row of a table whose head nobody understood says nothing by itself; an address is nobody's business.
    const rows = lines.filter(
      (line) =>
        (line.split('\t').length > 2 && !line.includes(':')) ||
        /^(?:نشانی|آدرس)[^:]*:/.test(line) ||
        ofOthers.test(line),
    )
    const told = lines.filter(
      (line) => !rows.includes(line) && !headingOf(line) && !otherLines.test(line) && !/^[^:،,.]{3,30}:$/.test(line),
    )
    const story = nameFirst(told)
      .map((line) => line.replace(/^[•●▪*] ?/, ''))
      .join('\n')
      .replace(/\t/g, '، ')
    const career = readStory(story)
    return { ...career, about: [...career.about, ...rows.map(waitingLine)], isStory: true }
  }

  const facts: ReadCareer = { ...noFacts(), about: [] }
  readHead(facts, parts)
  const left: string[] = []
  for (const { key, lines: all } of parts) {
    // Asides are taken out before a reader sees them and go to `left`. Parts without a key and
    // contact parts stay whole, as no reader runs on them in this loop.
    const lines = key === undefined || key === 'contact' ? all : all.filter((line) => !isAside(line))
    left.push(...all.filter((line) => !lines.includes(line)))
    if (key === 'summary')
      facts.summary_source = [facts.summary_source, summaryIn(lines, left)].filter(Boolean).join(' ')
    else if (key && key !== 'contact') facts.sections[key].push(...readers[key](lines, left))
  }
  const { skills, certifications, awards, projects, custom_sections } = facts.sections
  for (const fact of [skills, certifications, awards, projects, custom_sections].flat())
    if (isPrivate(readWords(Object.values(fact).flat().join(' ')))) fact.status = 'needs_review'
  facts.sections.skills = skills.filter(({ name }, at) => skills.findIndex((other) => other.name === name) === at)
  // What the head says of one's studies may stand below their heading, too.
  const { education } = facts.sections
  // A degree without an institution goes only if another entry has the same degree with one; two
  // entries that both lack it stay.
  facts.sections.education = education.filter(
    ({ degree, institution }) =>
      institution || !education.some((other) => other.institution && other.degree === degree),
  )
  // «گواهینامه ویژه جرثقیل، گواهی سلامت» says what it is wherever it stands.
  const piecesOf = (fact: Fact) => textIn(fact, 'name').split(/[،,] /)
  const all = [...facts.about, ...left.map(waitingLine)]
  // Every piece has to be a paper: «گواهینامه ویژه جرثقیل، گواهی سلامت» becomes two
  // certifications, but one foreign piece keeps the whole line waiting.
  const papers = all.filter((fact) => piecesOf(fact).every((piece) => isPaper.test(piece) && isClean(piece)))
  facts.sections.certifications.push(...papers.flatMap(piecesOf).map((name) => readFact({ name })))
  facts.about = all.filter((fact) => !papers.includes(fact))
  // `placed` pushes into `facts.sections` while this runs, so it must come before the jobs are
  // searched for a title.
  facts.about = facts.about.flatMap((fact) => (fact.status === 'confirmed' ? fact : placed(fact, facts)))
  // Clearing `is_current` matters below: a present entry that still waits would otherwise keep the
  // latest job from giving the title.
  for (const job of facts.sections.experiences)
    if (/^خانه ?‌?داری?$/.test(textIn(job, 'role'))) Object.assign(job, { status: 'needs_review', is_current: false })
  const jobs = facts.sections.experiences.filter(({ status, role }) => status === 'confirmed' && role)
  // Ends are compared as text, latest first. `toSorted` leaves `jobs` in the order of the resume,
  // which the search for the present job relies on.
  const latest = jobs.toSorted((a, b) => textIn(b, 'end').localeCompare(textIn(a, 'end')))[0]
  // Where the present one still waits, an earlier one is no title.
  const isOld =
    facts.sections.experiences.some(
      ({ status, is_current, role }) => is_current && !(status === 'confirmed' && role),
    ) ||
    (jobs.length > 1 && !latest?.end)
  // Two finished jobs without any end give no title, as nobody can tell which came last; a single
  // one does.
  const present = jobs.find(({ is_current }) => is_current) ?? (isOld ? undefined : latest)
  const role = String(present?.role ?? '')
  if (namesRole(role)) facts.professional_title ||= role.replace(/ \(.*\)$| [–—-] .*$/, '')
  facts.display_name ||= signedIn(lines)
  facts.about = facts.about.filter(({ name }) => name !== facts.display_name)
  // "Mail me: …" at the very end
  const own = parts.filter(({ key, lines }) => key !== 'custom_sections' || !ofOthers.test(lines[0] ?? ''))
  const { email, phone = '' } = readContact(own.flatMap((part) => part.lines).join('\n')).contact
  // A phone counts only if it starts with 09 or +989. What the head already gave wins over both
  // finds in the merge below.
  const reached = { ...(email && { email }), ...(/^(?:\+98|0)9/.test(phone) && { phone }) }
  facts.contact = { ...reached, ...facts.contact }
  // «نسرین قاسمی، ۳۳ ساله، با روحیه تیمی»
  const [signed = '', ...told] = facts.summary_source.split('، ')
  if (!facts.display_name && told.length > 0 && isFullName(signed) && nameIn(signed)?.name === signed) {
    facts.display_name = signed
    // From «نسرین قاسمی، ۳۳ ساله، با روحیه تیمی» the name and the age go, and «با روحیه تیمی»
    // remains as the summary.
    facts.summary_source = told.filter((piece) => !/ ساله$/.test(piece)).join('، ')
  }
  // «فریدون آقایی هستم، عکاس صنعتی.»
  const [introduction = ''] = facts.summary_source.split(/[،.]/)
  // «من حامد نوری، عکاس …»
  if (introduction.endsWith(' هستم') || /^من \S+ \S+$/.test(introduction))
    facts.display_name ||= nameIn(`نام ${introduction.replace(/^من /, '')}`)?.name ?? ''
  return facts
}

/** A line below no heading goes where it plainly belongs. */
function placed(fact: Fact, { sections }: ReadCareer): Fact[] {
  const { display_name, professional_title, sections: found, about } = readStory(textIn(fact, 'name'))
  // Anything not understood, or a name or title in the result, leaves the line waiting as it was;
  // the sections are touched only after this test.
  if (about.length > 0 || display_name || professional_title || fact.title) return [fact]
  for (const key of ['experiences', 'education', 'certifications', 'skills', 'languages'] as const)
    sections[key].push(...found[key])
  return Object.values(found).flat().length > 0 ? [] : [fact]
}

const isPaper = /^(?:گواهی‌? ?نامهٔ?|گواهی|پروانهٔ?|کارت (?:مهارت|سلامت|بهداشت|هوشمند)) (?!دار|نام)[^:]{3,40}$/

/** «کارگر جویای کار», «یونس صالحی»: alone in one of the first lines. */
function nameFirst(lines: readonly string[]): readonly string[] {
  const [first = '', second = ''] = lines
  // A first line shaped like a full name that `nameIn` doesn't know still counts when a role
  // stands right below it. Otherwise one of the first three lines must be a name and nothing else.
  const isUnknown = !nameIn(first) && isFullName(first) && namesRole(second)
  const at = isUnknown ? 0 : lines.slice(0, 3).findIndex((line) => line.includes(' ') && nameIn(line)?.name === line)
  // The name moves to the front with «نام» before it, so the story reader meets it as a labelled
  // name. Texts under three lines keep their order.
  return lines.length < 3 || at < 0 ? lines : [`نام ${lines[at]}`, ...lines.toSpliced(at, 1)]
}

/** Some write other things first: a name then stands right above title or telephone. */
function signedIn(lines: readonly string[]): string {
  // «سوابق آقای ناصر توکلی»
  const [, owner = ''] = /^(?:سوابق|رزومه) (?:.*(?:آقای|خانم) )?(?:.* )?(\S+ \S+)$/.exec(lines[0] ?? '') ?? []
  if (owner && nameIn(owner)?.name === owner) return owner
  const at = lines.findIndex((line, at) => {
    const [name = ''] = line.split(/[،,]/)
    const next = lines[at + 1] ?? ''
    // Among the first three lines a name is enough; further down, the next line must hold a role
    // or a contact, or names of other people would pass.
    const isHead = at < 3 || namesRole(next) || Object.keys(readContact(next).contact).length > 0
    return isHead && languageOf(name) === 'fa' && name.includes(' ') && nameIn(name)?.name === name
  })
  return lines[at]?.split(/[،,]/)[0] ?? ''
}

const waitingLine = (line: string): Fact => waiting(readFact({ name: line.replaceAll('\t', '، ') }))

/**
 * `\b` knows only Latin word characters, so it guards the English words and is left off the
 * Persian ones.
 */
const ofOneself = /مت[اأ]هل|مجرد|متولد|نام پدر|کد ملی|\b(?:married|single|born)\b/i

/** The sentences below «دربارهٔ من»; what is none begins something else. */
function summaryIn(lines: readonly string[], left: string[]): string {
  // A short line without a mark or closing punctuation looks like a new heading and ends the
  // summary. The first line is exempt, so the summary can't end before it begins.
  const end = lines.findIndex(
    (line, at) => at > 0 && !isBullet(line) && !/[.؟!]$/.test(line) && line.split(' ').length < 5,
  )
  const all = lines.slice(0, end < 0 ? undefined : end)
  const own = all.filter(
    (line) =>
      !line.includes('\t') &&
      !ofOneself.test(line) &&
      Object.keys(readContact(line).contact).length === 0 &&
      (isBullet(line) || (!/^[^:.]{2,20}:\s/.test(line) && (/[.؟!]$/.test(line) || line.split(' ').length > 3))),
  )
  // Both the lines after the end and those refused above go to `left`, so nothing below the
  // heading is lost.
  left.push(...lines.filter((line) => !own.includes(line)))
  return own.some(isBullet) ? own.map((line) => asSentence(withoutMark(line))).join(' ') : own.join(' ')
}

/** A job, a skill or anything else that a resume could say, without its user's help. */
export const hasSureEntries = ({ sections, about }: ReadCareer): boolean =>
  [...Object.values(sections).flat(), ...about].some(({ status }) => status === 'confirmed')
