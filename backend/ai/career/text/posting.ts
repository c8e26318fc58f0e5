import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { Json } from '#backend/core/answers.ts'
import type { Language } from '../career-facts.ts'
import { plainText, type ResumeContent, skillsIn } from '../resume-content.ts'
import { tidy } from './read-parts.ts'
import { summaryOf } from './summary.ts'
import { findRoles, findSkills, skills, wordPattern } from './vocabulary.ts'

interface SkillGap {
  matched: { name: string; required: boolean }[]
  missing: { name: string; required: boolean }[]
  /** Wants in the posting's own words that name no skill. */
  unjudged: string[]
}

/** Where the name of a company has ended, or has not begun: "شرکت ما", "شرکت در جلسه‌ها". */
const notInName = 'ما|خود|در|به|با|از|که|را|و|برای|جهت|دنبال|یک|کار|نیاز|قصد|استخدام|می‌[\\p{L}‌]+'
const companyName = new RegExp(
  `(?:شرکت|استودیو|فروشگاه|گروه)(?: (?!(?:${notInName})(?![\\p{L}‌]))[\\p{L}‌]+){1,3}|(?<=(?:at|Company:) )[A-Z]\\w+`,
  'u',
)

/** Title and company, as far as a posting names them. */
export function aboutPosting(text: string): { title: string | null; company: string | null } {
  // "توسعه‌دهندهٔ ارشد فرانت‌اند" is a role with a word in between.
  const role = findRoles(text.replace(/ ارشد(?![\p{L}‌])/gu, ''))[0]?.text
  const ranked =
    role && new RegExp(`(?:Senior |کمک )?${role.replaceAll(' ', ' (?:ارشد )?')}(?: ارشد| Senior)?`, 'iu').exec(text)
  const company = companyName.exec(text)?.[0]
  return { title: ranked?.[0] ?? role ?? null, company: company ? tidy(company) : null }
}

const optional = /مزیت|امتیاز|ترجیح|بهتر است|nice to have|a plus|preferred|bonus/i
const unwanted =
  /(?:نیاز(?:ی)? (?:به|نیست)|لازم نیست|ضروری نیست|الزامی نیست|not (?:required|needed|necessary)|no need)/i
/** Latin words that are written big and name no skill. */
const otherNames =
  /^(?:We|You|The|A|An|I|Our|Your|And|Or|If|In|At|For|To|As|Is|Are|Be|With|Must|Will|Job|Title|Company|Location|Senior|Junior|Mid|Level|Developer|Engineer|Manager|Designer|Accountant|Specialist|Lead|Intern|Remote|Full|Part|Time|HR|CV|PM|AM|Experience|Required|Requirements|Skills?|Nice|Good|Strong|Knowledge|Bachelor|Master|Degree|Years?|Tehran|Iran|English|Persian|No|Not|Please|Send|Apply|About|Responsibilities|Salary|Benefits|Team|Work(?:ing)?|Looking|Familiar(?:ity)?|Proficien\w+|Minimum|At least|Plus)$/i
const latinName = /(?<![\w@./-])[A-Z][\w+#]*(?:[./-]\w+)*(?: [A-Z][\w+#]*)*(?![\w@])/g
const wants =
  /آشنایی|آشنا|تسلط|مسلط|توانایی|مهارت|سابقه|تجربه|مدرک|گواهی|قادر|روابط عمومی|دارای|داشتن|حداقل|کارت|experience|ability|degree|knowledge|familiar|fluent/i

/** What a posting wants, beside what somebody says they can, and what of it nobody here can judge. */
export function skillGap(content: ResumeContent, posting: string): SkillGap {
  const gap: SkillGap = { matched: [], missing: [], unjudged: [] }
  const text = plainText(content)
  const own = skillsIn(content)
  // Among skills «گیت» is Git, elsewhere a gate.
  const listed = content.skills.groups.flatMap(({ items }) => items)
  const known = [
    ...findSkills(text).map(({ entry }) => entry),
    ...skills.filter((entry) => entry.some((spelling) => listed.includes(spelling))),
  ]
  for (const line of posting.split(/\n|(?<=[.؛!])\s/).map(tidy)) {
    const found = new Map(findSkills(line).map(({ entry, text: name }) => [name, entry]))
    const named = [...line.matchAll(latinName)].map(([name]) => name)
    const isKnown = (name: string) => [...found.keys()].some((skill) => isWithin(skill, name) || isWithin(name, skill))
    const { title, company } = aboutPosting(line)
    for (const name of named) {
      const isOther =
        name.split(' ').some((word) => otherNames.test(word)) ||
        // "Accountant needed in Dubai"
        (title && !wants.test(line) && line.includes(` in ${name}`)) ||
        [title, company].some((about) => about && (about.includes(name) || name.startsWith(`${about} `)))
      if (!isOther && !isKnown(name)) found.set(name, [name, name])
    }
    // Skills that only this user's profile knows.
    for (const name of own) if (!isKnown(name) && wordPattern(name).test(line)) found.set(name, [name, name])
    // «کارشناس فروش», "Digital Marketing Specialist": the title, no skills.
    const ofTitle = (name: string) => title?.includes(name) || line.includes(`${name} ${title?.split(' ').at(-1)}`)
    const asked = [...found].filter(([name]) => !isUnwanted(line, name) && !ofTitle(name))
    for (const [name, entry] of asked) {
      const isThere = known.includes(entry as (typeof known)[number]) || wordPattern(name).test(text)
      const shown = own.find((skill) => entry.includes(skill)) ?? name
      const isListed = [...gap.matched, ...gap.missing].some((skill) => skill.name === shown)
      if (!isListed) gap[isThere ? 'matched' : 'missing'].push({ name: shown, required: !isOptional(line, name) })
    }
    const hasKnown = (part: string) => [...found.keys()].some((name) => wordPattern(name).test(part))
    const others = line
      .split(/[،,؛;]/)
      .flatMap((part) => (hasKnown(part) ? part.split(' و ') : [part]))
      .map(tidy)
      .filter((part) => part && !hasKnown(part) && !(title && part.startsWith(title)))
    if (wants.test(line) || asked.length > 0)
      gap.unjudged.push(...others.filter((part) => part.length < 160 && !unwanted.test(part)))
  }
  return gap
}

const isWithin = (text: string, part: string) => text.toLowerCase().includes(part.toLowerCase())

/** "Nice to have: HTML, Figma", «… مزیت است» */
const isOptional = (line: string, name: string): boolean =>
  optional.test(clauseOf(line, name)) || optional.test(/^.*:/.exec(line.slice(0, line.indexOf(name)))?.[0] ?? '')

const clauseOf = (line: string, name: string): string =>
  line.split(/[،,؛]| ولی | اما | but /).find((part) => part.includes(name)) ?? line

const isUnwanted = (line: string, name: string): boolean => {
  const clause = clauseOf(line, name)
  return (
    unwanted.test(clause) ||
    readWords(clause)
      .find(name)
      .some(({ isDenied }) => isDenied)
  )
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

export const gapJson = ({ matched, missing, unjudged }: SkillGap): Json => ({
  matched,
  missing,
  messages: [
    missing.length > 0 && 'مهارتی که در پروفایل شما نیست اضافه نشد. اگر آن را دارید، اول در پروفایل شغلی بنویسید.',
    unjudged.length > 0 &&
      `این خواسته‌های آگهی را خودتان با رزومه بسنجید: ${unjudged.map((want) => `«${want}»`).join('، ')}`,
  ].filter(Boolean),
})
