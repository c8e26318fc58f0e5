import { isAdjective } from '#backend/ai/hub/words/dictionary.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { isVerb } from '#backend/ai/hub/words/verbs.ts'
import type { Json } from '#backend/core/answers.ts'
import { type Language, languageOf } from '../career-facts.ts'
import { plainText, type ResumeContent, skillsIn } from '../resume-content.ts'
import { tidy } from './read-parts.ts'
import { withoutMark } from './resume-parts.ts'
import { summaryOf } from './summary.ts'
import { findRoles, findSkills, skills, wordPattern } from './vocabulary.ts'

interface SkillGap {
  matched: { name: string; required: boolean }[]
  missing: { name: string; required: boolean }[]
  /** Wants in the posting's own words that name no skill. */
  unjudged: string[]
}

/** Where the name of a company has ended, or has not begun: "شرکت ما", "شرکت در جلسه‌ها". */
const notInName =
  'ما|ها|نیازمند\\S*|دعوت|واقع|معتبر|خود|در|به|با|از|که|را|و|برای|جهت|دنبال|یک|کار|نیاز|قصد|استخدام|می‌[\\p{L}‌]+'
const companyName = new RegExp(
  `(?:شرکت|استودیو|فروشگاه|گروه|هلدینگ|بیمارستان|درمانگاه|کلینیک|رستوران|هتل|مؤسسه|موسسه|آموزشگاه|آژانس)(?: (?!(?:${notInName})(?![\\p{L}‌]))[\\p{L}‌]+){1,4}|(?<=(?:at|Company:) )[A-Z]\\w+`,
  'u',
)

/** "Frontend Engineer (React) – Digipay", «کارشناس جذب | اسنپ‌مارکت» */
const behindTitle = /^(?: \([^)]*\))?(?: [–—|-]|,) ([A-Z]\w+|[\p{L}‌]+(?: [\p{L}‌]+)?)$/u

/** What a title doesn't go on with: «حسابدار خانم با …», «آشپز نیازمندیم». */
const behindRole =
  /^(?:در|جهت|با|برای|به|که|از|را|دارای|مسلط|آشنا|خانم|آقا|یک|نیاز\S*|دعوت|استخدام|پاره‌?وقت|تمام‌?وقت|دورکار\S*|هستیم|و)$/
const isOfTitle = (word: string) =>
  /^[\p{L}‌]+$/u.test(word) && !behindRole.test(word) && !isVerb(word) && (/ی$/.test(word) || !isAdjective(word))

/** «مدیر فروش سازمانی» of «مدیر فروش سازمانی با …», «کارشناس جذب و استخدام» */
function wholeTitle(role: string, behind: string): string {
  const words = /^(?: [\p{L}‌]+)+/u.exec(behind)?.[0].trim().split(' ').slice(0, 4) ?? []
  const end = words.findIndex(
    (word, at) => !(isOfTitle(word) || /^(?:و|پایه)$/.test(words[at - 1] ?? '') || isJoint(words, at)),
  )
  return [role, ...words.slice(0, end < 0 ? undefined : end)].join(' ')
}

const isJoint = (words: readonly string[], at: number) =>
  at > 0 && words[at] === 'و' && words[at + 1] !== undefined && !isVerb(words[at + 1]!) && !findRoles(words[at + 1]!)[0]

/** Title and company, as far as a posting names them. */
export function aboutPosting(text: string): { title: string | null; company: string | null } {
  // "توسعه‌دهندهٔ ارشد فرانت‌اند" is a role with a word in between.
  const role = findRoles(text.replace(/ ارشد(?![\p{L}‌])/gu, ''))[0]?.text
  const ranked =
    role &&
    new RegExp(
      `(?:کمک |(?:(?!(?:We|The|An?|Our|For|Job|Title|Position|Hiring|Looking|Urgent)\\b)[A-Z][\\w/-]+ ){0,3})${role.replaceAll(' ', ' (?:ارشد )?')}(?: ارشد| Senior)?`,
      'u',
    ).exec(text)
  const found = ranked?.[0] ?? role
  const [behind = ''] = found ? text.slice(text.indexOf(found) + found.length).split('\n') : []
  const title = found && languageOf(found) === 'fa' ? wholeTitle(found, behind) : found
  const company =
    companyName.exec(text)?.[0] ??
    (title && behindTitle.exec(behind.slice(title.length - found!.length).trimEnd())?.[1])
  return { title: title ?? null, company: company ? tidy(company) : null }
}

const optional = /مزیت|امتیاز|ترجیح|بهتر است|nice to have|a plus|preferred|bonus/i
const unwanted =
  /(?:نیاز(?:ی)? (?:به|نیست)|لازم نیست|ضروری نیست|الزامی نیست|not (?:required|needed|necessary)|no need)/i
/** Latin words that are written big and name no skill. */
const otherNames =
  /^(?:We|You|The|A|An|I|Our|Your|And|Or|If|In|At|For|To|As|Is|Are|Be|With|Must|Will|Job|Title|Company|Location|Senior|Junior|Mid|Level|Developer|Engineer|Manager|Designer|Accountant|Specialist|Lead|Intern|Remote|Full|Part|Time|HR|CV|PM|AM|Experience|Required|Requirements|Skills?|Nice|Good|Strong|Knowledge|Bachelor|Master|Degree|Years?|Tehran|Iran|English|Persian|No|Not|Please|Send|Apply|About|Responsibilities|Salary|Benefits|Team|Work(?:ing)?|Looking|Familiar(?:ity)?|Proficien\w+|Minimum|At least|Plus)$/i
const latinName = /(?<![\w@./-])[A-Z][\w+#]*(?:[./-]\w+)*(?: [A-Z][\w+#]*)*(?![\w@])/g
const wants =
  /آشنایی|آشنا|تسلط|مسلط|توانایی|مهارت|سابقه|تجربه|مدرک|گواهی|پروانه|مدارک|مدیریت|دیپلم|لیسانس|الزامی|قادر|روابط عمومی|دارای|داشتن|حداقل|کارت|experience|ability|degree|knowledge|familiar|fluent/i

/** What a posting wants, beside what somebody says they can, and what of it nobody here can judge. */
export function skillGap(content: ResumeContent, posting: string): SkillGap {
  const gap: SkillGap = { matched: [], missing: [], unjudged: [] }
  const text = [plainText(content), ...content.certifications.map(({ name }) => name)].join('\n')
  const own = [...skillsIn(content), ...content.certifications.map(({ name }) => String(name))]
  // Among skills «گیت» is Git, elsewhere a gate.
  const listed = content.skills.groups.flatMap(({ items }) => items)
  const known = [
    ...findSkills(text).map(({ entry }) => entry),
    ...skills.filter((entry) => entry.some((spelling) => listed.includes(spelling))),
  ]
  for (const line of posting.split(/\n|(?<=[.؛!])\s/).map((text) => tidy(withoutMark(text)))) {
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
    for (const name of own)
      if (!isKnown(name) && (wordPattern(name).test(line) || stems(line).includes(stems(name))))
        found.set(name, [name, name])
    // «کارشناس فروش», "Digital Marketing Specialist": the title, no skills.
    const ofTitle = (name: string) => title?.includes(name) || line.includes(`${name} ${title?.split(' ').at(-1)}`)
    const asked = [...found].filter(([name]) => !isUnwanted(line, name) && !ofTitle(name))
    const isKnownOf = ([name, entry]: (typeof asked)[number]) =>
      known.includes(entry as (typeof known)[number]) || wordPattern(name).test(text)
    // «سپیدار یا هلو»: one of them will do.
    const isAnswered = (name: string) => {
      const choice = clauseOf(line, name)
        .split(/ و | and /)
        .find((part) => part.includes(name))
      return / یا | or /.test(choice ?? '') && asked.some((other) => choice!.includes(other[0]) && isKnownOf(other))
    }
    for (const [name, entry] of asked) {
      const isThere = isKnownOf([name, entry])
      if (!isThere && isAnswered(name)) continue
      const shown = own.find((skill) => entry.includes(skill)) ?? name
      const isListed = [...gap.matched, ...gap.missing].some((skill) => skill.name === shown)
      if (!isListed) gap[isThere ? 'matched' : 'missing'].push({ name: shown, required: !isOptional(line, name) })
    }
    const hasKnown = (part: string) => [...found.keys()].some((name) => wordPattern(name).test(part))
    const others = line
      .split(/[،,؛;]| [–-] /)
      .flatMap((part) => (hasKnown(part) ? part.split(' و ') : [part]))
      .map(tidy)
      .filter((part) => part && !hasKnown(part) && !(title && part.startsWith(title)))
    if (wants.test(line) || asked.length > 0)
      gap.unjudged.push(...others.filter((part) => part.length < 160 && !unwanted.test(part)))
  }
  return gap
}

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
