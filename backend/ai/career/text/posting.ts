import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { Json } from '#backend/core/answers.ts'
import { type Language, languageOf } from '../career-facts.ts'
import { plainText, type ResumeContent, skillsIn } from '../resume-content.ts'
import { aboutPosting } from './about-posting.ts'
import { namesRole } from './position-names.ts'
import { clausesOfPosting } from './posting-clauses.ts'
import { isCity, tidy } from './read-parts.ts'
import { summaryOf } from './summary.ts'
import { findDegrees, findLanguages, findSkills, skills, wordPattern } from './vocabulary.ts'

interface SkillGap {
  matched: { name: string; required: boolean }[]
  missing: { name: string; required: boolean }[]
  /** Wants in the posting's own words that name no skill. */
  unjudged: string[]
}

const optional = /مزیت|امتیاز|ترجیح|بهتر است|nice to have|a plus|preferred|bonus/i
const unwanted =
  /(?:نیاز(?:ی)? (?:به|نیست)|لازم نیست|(?:ضروری|الزامی|مهم|مطرح|ملاک|شرط) نیست|فرقی? ?ندارد|بدون (?:سابقه|نیاز)|آموزش داده|not (?:required|needed|necessary)|don.?t need|no need|^no )/i
/** Latin words that are written big and name no skill. */
const otherNames =
  /^(?:We|You|The|A|An|I|Our|Your|And|Or|If|In|At|For|To|As|Is|Are|Be|With|Must|Will|Job|Title|Company|Location|Language|Institute|School|Hospital|University|Senior|Junior|Mid|Level|Developer|Engineer|Manager|Designer|Accountant|Specialist|Lead|Intern|Remote|Full|Part|Time|HR|CV|PM|AM|Experience|Required|Requirements|Skills?|Nice|Good|Strong|Knowledge|Bachelor|Master|Degree|Years?|Tehran|Iran|English|Persian|No|Not|Please|Send|Apply|About|Responsibilities|Salary|Benefits|Team|Work(?:ing)?|Looking|Familiar(?:ity)?|Proficien\w+|Fluent|Excellent|Valid|Minimum|At least|Plus|Embassy|Back-?End|Front-?End|Full-?Stack|Office|Assistant|B2B|B2C|[ABC][12]|[A-Z]\/[A-Z])$/i
const latinName = /(?<![\w@./&-])[A-Z][\w+#]*(?:[./&-]\w+)*(?: [A-Z\d][\w+#]*)*(?![\w@])/g

/** What a posting wants, beside what somebody says they can, and what of it nobody here can judge. */
export function skillGap(content: ResumeContent, pasted: string): SkillGap {
  // «#C»: typed from right to left
  const posting = pasted.replace(/(?<![\w#+])(#|\+\+)C(?!\w)/g, 'C$1')
  const gap: SkillGap = { matched: [], missing: [], unjudged: [] }
  const text = [plainText(content), ...content.certifications.map(({ name }) => name)].join('\n')
  const own = [...skillsIn(content), ...content.certifications.map(({ name }) => String(name))]
  // Among skills «گیت» is Git, elsewhere a gate.
  const listed = content.skills.groups.flatMap(({ items }) => items)
  const known = [
    ...findSkills(text).map(({ entry }) => entry),
    ...skills.filter((entry) => entry.some((spelling) => listed.includes(spelling))),
  ]
  const languages = findLanguages([text, ...content.languages.map(({ language }) => language)].join('\n'))
  const { title, company } = aboutPosting(posting)
  const [ofTitleLine = ''] = posting.trim().split('\n')
  for (const { line, clause, isWanted } of clausesOfPosting(posting)) {
    const found = new Map(findSkills(clause).map(({ entry, text: name }) => [name, entry]))
    const isKnown = (name: string) => [...found.keys()].some((skill) => isWithin(skill, name) || isWithin(name, skill))
    for (const { 0: name, index } of isWanted || (found.size > 0 && !namesRole(clause))
      ? clause.matchAll(latinName)
      : []) {
      // "Attention to detail" begins with a big letter like any sentence.
      const isFirstWord =
        index === 0 &&
        languageOf(clause) === 'en' &&
        /^[A-Z][a-z-]+(?: \d+)?$/.test(name) &&
        clause.split(' ').length > 1
      // "Interviews, usability tests, …"
      const isFirstOfList = line.startsWith(`${name}, `) && /^[A-Z][a-z]+$/.test(name) && /, [a-z]/.test(line)
      const isOther =
        isFirstWord ||
        isFirstOfList ||
        isCity(name) ||
        name.split(' ').some((word) => otherNames.test(word)) ||
        [title, company].some((about) => about && (about.includes(name) || name.startsWith(`${about} `)))
      if (!isOther && !isKnown(name)) found.set(name, [name, name])
    }
    // "React, React Query": two of them.
    const [first, ...further] = found.keys()
    if (
      first &&
      first !== clause &&
      further.length === 0 &&
      ownTool.test(clause) &&
      line.replace(clause, '').includes(first)
    ) {
      found.clear()
      found.set(clause, [clause, clause])
    }
    // «استانداردهای حسابداری» are more than the trade.
    const want = clause.replace(/^(?:آشنا|آشنایی|مسلط|تسلط) (?:به|با|بر) /, '')
    const isDegree = findDegrees(clause.replace(/(?<!کارشناسی )ارشد/g, '')).length > 0 || /\bdegree\b/i.test(clause)
    for (const name of found.keys()) if (isDegree || (field.test(name) && want !== name)) found.delete(name)
    // Skills that only this user's profile knows.
    for (const name of own)
      if (
        !isKnown(name) &&
        // «آشنا به فروش اینستاگرامی» wants more than «فروش».
        !(field.test(name) && want !== name) &&
        // «حسابدار ارشد»: the title.
        !(title && stems(title).includes(stems(name))) &&
        (wordPattern(name).test(clause) || stems(clause.replace(kindOfCompany, '')).includes(stems(name)))
      )
        found.set(name, [name, name])
    // «کارشناس فروش», "Digital Marketing Specialist": the title.
    const ofTitle = (name: string) =>
      (title?.includes(name) && clause.includes(title)) || line.includes(`${name} ${title?.split(' ').at(-1)}`)
    const asked = [...found].filter(
      ([name]) => !isUnwanted(clause, name) && !unwanted.test(/^[^:]+:/.exec(line)?.[0] ?? '') && !ofTitle(name),
    )
    const isKnownOf = ([name, entry]: (typeof asked)[number]) =>
      known.includes(entry as (typeof known)[number]) ||
      wordPattern(name).test(text) ||
      // «تولید محتوای اینستاگرام»
      (name.includes(' ') && stems(text).includes(stems(name))) ||
      // "Arabic" and «عربی»
      findLanguages(name).some((asked) => languages.some((own) => own.entry === asked.entry))
    // «سپیدار یا هلو»: one of them will do.
    const isAnswered = (name: string) => {
      const choice = clause.split(/ و | and /).find((part) => part.includes(name))
      return / یا | or /.test(choice ?? '') && asked.some((other) => choice!.includes(other[0]) && isKnownOf(other))
    }
    for (const [name, entry] of asked) {
      const isThere = isKnownOf([name, entry])
      // «مکاتبات اداری انگلیسی» wants more than «مکاتبات اداری».
      const [which] = whichOne.exec(clause.split(name)[1] ?? '') ?? []
      // «نرم‌افزار برنامه‌ریزی» is no «برنامه‌ریزی».
      const isSoftware = /ی$/.test(name) && /نرم[ ‌]?افزار(?:های)? $/.test(clause.split(name)[0]!)
      if (isThere && (isSoftware || (which && !stems(text).includes(stems(`${name}${which}`))))) {
        if (!gap.unjudged.includes(clause)) gap.unjudged.push(clause)
        continue
      }
      if (!isThere && isAnswered(name)) continue
      // «SAP یا راهکاران», of which only one is known here, is judged by whoever reads it.
      const choices = clause.split(/ یا | or /)
      if (!isThere && choices.length > 1 && !choices.every((part) => asked.some(([skill]) => part.includes(skill)))) {
        if (!gap.unjudged.includes(clause)) gap.unjudged.push(clause)
        continue
      }
      const shown = own.find((skill) => entry.includes(skill)) ?? name
      const isListed = [...gap.matched, ...gap.missing].some((skill) => skill.name === shown)
      if (!isListed) gap[isThere ? 'matched' : 'missing'].push({ name: shown, required: !isOptional(line, name) })
    }
    // «مسلط به Revit با حداقل ۳ سال سابقه طراحی مسکونی»
    const [years] = asked.length > 0 || !isWanted ? (clause.match(experience) ?? []) : []
    if (years && !isUnwanted(clause, years) && !gap.unjudged.some((want) => want.includes(years)))
      gap.unjudged.push(years)
    // "HACCP", "FreeRTOS": words of the trade in a line that may only tell of the company
    const isTerm =
      languageOf(posting) === 'en' &&
      tradeTerm.test(clause) &&
      /[ ,]/.test(line) &&
      !ofTitleLine.includes(clause) &&
      !ofCompany.test(clause)
    if (!(isWanted || (isTerm && asked.length === 0)) || unwanted.test(clause)) continue
    const hasKnown = (part: string) => asked.some(([name]) => wordPattern(name).test(part))
    const rest = hasKnown(clause) ? clause.split(/ و | and /).filter((part) => !hasKnown(part)) : [clause]
    // «سئو داخلی و خارجی»: one word of it says nothing.
    const isTorn = (part: string) => !part.trim().includes(' ') || / (?:باشد|باشه|باشند)$/.test(part)
    const others = rest.some(isTorn) ? [clause] : rest
    gap.unjudged.push(
      ...others
        .map((part) => tidy(part.replace(/ (?:ضروری|الزامی|لازم) (?:است|می‌باشد)$| [\d۰-۹]+ نفر$/, '')))
        .filter(
          (part) =>
            part.length > 2 &&
            part !== company &&
            !isCity(part) &&
            !title?.includes(part) &&
            !/^(?:سابقه|تجربه|مدرک|مهارت)$/.test(part) &&
            !gap.unjudged.includes(part),
        ),
    )
  }
  return gap
}

const experience =
  /(?:(?:حداقل|دست‌?کم|بالای|بیش از) )*(?:[\d۰-۹]+|یک|دو|سه|چهار|پنج|شش|هفت|هشت|ده) (?:تا [\d۰-۹]+ )?سال (?:سابقه|تجربه)(?: (?!(?:و|را|رو|داشته|دارد|داره|نیازمند|باشد|باشه|دعوت|استخدام|برای|جهت)(?: |$))[^\s،.؛()]+){0,6}|\d+\+? years(?:’|')?(?: of)?(?: [a-z-]+)? experience(?: (?:in|with) [^,.;()]{3,60})?/
const ownTool =
  /^(?!Advanced|Strong|Good|Basic|Fluent|Modern|Core|Microsoft|Adobe|Google)[A-Z][\w.]*(?: [A-Z][a-z]\w+)+$/
const tradeTerm = /\b(?:[A-Z]{3,}\d*|[A-Z][a-z]+[A-Z]\w+)\b/
const ofCompany = /\b(?:company|group|park|site|location|send|apply|github|linkedin)\b|@/i

/** Which of them is meant */
const whichOne = /^ (?:انگلیسی|عربی|پیشرفته|صنعتی|حرفه‌ای|تخصصی|سازمانی|بین‌المللی|خارجی|فنی|ادبی)(?![\p{L}‌])/u

/** «شرکت آرایشی بهداشتی» wants nobody who does make-up. */
const kindOfCompany = /(?<!\p{L})(?:شرکت|هلدینگ|کارخانه|فروشگاه|لوازم) (?:[\p{L}‌]+ی(?: |$))+/gu

/** Whole trades, which postings name beside «سابقه» and "degree". */
const field = /^(?:فروش|حسابداری|بازاریابی|accounting|sales|marketing)$/i

/** «غذاهای گیلانی» wants what «غذای گیلانی» says, «سنگ‌دوز» what «سنگ دوزی» does. */
const stems = (text: string): string =>
  ` ${text
    .split(/[\s‌،,.؛:()]+/)
    .map((word) => word.replace(/(?:های?|ی)$/, ''))
    .filter(Boolean)
    .join(' ')} `

const isWithin = (text: string, part: string) => text.toLowerCase().includes(part.toLowerCase())

/** "Nice to have: HTML, Figma", «… مزیت است» */
const isOptional = (line: string, name: string): boolean =>
  optional.test(clauseOf(line, name)) || optional.test(/^.*:/.exec(line.slice(0, line.indexOf(name)))?.[0] ?? '')

const clauseOf = (line: string, name: string): string =>
  line.split(/[،,؛;]| ولی | اما | but /).find((part) => part.includes(name)) ?? line

const isUnwanted = (line: string, name: string): boolean => {
  const clause = clauseOf(line, name)
  return (
    unwanted.test(clause) ||
    readWords(clause)
      .find(name)
      .some(({ isDenied }) => isDenied)
  )
}

/** «سالن‌کار و ظرفشور»: of several jobs in one sentence the one that is the user's. */
export function titleFor({ basics, experience }: ResumeContent, posting: string, title: string | null): string | null {
  const own = [basics.professional_title, ...experience.map(({ role = '' }) => role)].filter(Boolean)
  if (!title || own.some((role) => title.includes(role))) return title
  const jobs = posting
    .split('\n')
    .filter((line) => line.includes(title))
    .flatMap((line) => line.split(/[،.؛]| و | یا /))
    .map((job) => stems(job.replace(/^(?:\s*(?:به|یک|فوری|تعدادی|استخدام|جذب|نیازمند))+ /, '').trim()))
  return own.find((role) => jobs.includes(stems(role))) ?? title
}

/** The same resume with what fits the posting first. Nothing is added. */
export function targetedContent(
  content: ResumeContent,
  { matched }: SkillGap,
  language: Language,
  thisMonth: number,
): ResumeContent {
  const patterns = matched.map(({ name }) => wordPattern(name))
  const fits = (text: string) => patterns.filter((pattern) => pattern.test(text)).length
  const fittingFirst = (texts: readonly string[]) => [...texts].sort((a, b) => fits(b) - fits(a))
  const groups = content.skills.groups
    .map(({ name, items }) => ({ name, items: fittingFirst(items) }))
    .sort((a, b) => fits(b.items.join('\n')) - fits(a.items.join('\n')))
  const targeted = {
    ...content,
    skills: { groups },
    experience: content.experience.map((item) => ({ ...item, bullets: fittingFirst(item.bullets ?? []) })),
    projects: [...content.projects].sort(
      (a, b) =>
        fits(`${b.name} ${b.description} ${b.technologies}`) - fits(`${a.name} ${a.description} ${a.technologies}`),
    ),
  }
  return { ...targeted, summary: summaryOf(targeted, language, thisMonth) }
}

export const gapJson = ({ matched, missing, unjudged }: SkillGap, isFitted: boolean): Json => ({
  matched,
  missing,
  messages: [
    !isFitted &&
      (matched.length + missing.length === 0
        ? 'در این آگهی مهارتی نشناختیم که رزومه را با آن بسنجیم؛ رزومه همان است و اعتباری کسر نشد.'
        : 'در رزومه چیزی نبود که برای این آگهی جابه‌جا شود؛ رزومه همان است و اعتباری کسر نشد.'),
    missing.length > 0 && 'مهارتی که در پروفایل شما نیست اضافه نشد. اگر آن را دارید، اول در پروفایل شغلی بنویسید.',
    unjudged.length > 0 &&
      `این خواسته‌های آگهی را خودتان با رزومه بسنجید: ${unjudged.map((want) => `«${want}»`).join('، ')}`,
  ].filter(Boolean),
})
