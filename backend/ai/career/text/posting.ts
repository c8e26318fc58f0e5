import type { Json } from '#backend/core/answers.ts'
import type { Language } from '../career-facts.ts'
import { plainText, type ResumeContent, skillsIn } from '../resume-content.ts'
import { tidy } from './read-parts.ts'
import { writeSummary } from './summary.ts'
import { findRoles, findSkills, skills, wordPattern } from './vocabulary.ts'

interface SkillGap {
  matched: { name: string; required: boolean }[]
  missing: { name: string; required: boolean }[]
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
    role && new RegExp(`(?:Senior )?${role.replaceAll(' ', ' (?:ارشد )?')}(?: ارشد| Senior)?`, 'iu').exec(text)
  const company = companyName.exec(text)?.[0]
  return { title: ranked?.[0] ?? role ?? null, company: company ? tidy(company) : null }
}

const optional = /مزیت|امتیاز|ترجیح|بهتر است|nice to have|a plus|preferred|bonus/i

/** What a posting wants, beside what somebody says they can. */
export function skillGap(content: ResumeContent, posting: string): SkillGap {
  const lines = posting.split(/\n|(?<=[.؛!])\s/)
  const isRequired = (name: string) => !optional.test(lines.find((line) => line.includes(name)) ?? '')
  const own = skillsIn(content)
  const known = findSkills(plainText(content)).map(({ entry }) => entry)
  const gap: SkillGap = { matched: [], missing: [] }
  for (const { entry, text } of findSkills(posting)) {
    const name = own.find((skill) => entry.includes(skill)) ?? text
    gap[known.includes(entry) ? 'matched' : 'missing'].push({ name, required: isRequired(text) })
  }
  // Skills that only this user's profile knows.
  for (const name of own) {
    const isNew = !skills.some((entry) => entry.includes(name)) && !gap.matched.some((skill) => skill.name === name)
    if (isNew && wordPattern(name).test(posting)) gap.matched.push({ name, required: isRequired(name) })
  }
  return gap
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
  return { ...targeted, summary: writeSummary(targeted, language, thisMonth) }
}

export const gapJson = ({ matched, missing }: SkillGap): Json => ({
  matched,
  missing,
  messages:
    missing.length > 0
      ? ['مهارتی که در پروفایل شما نیست اضافه نشد. اگر آن را دارید، اول در پروفایل شغلی بنویسید.']
      : [],
})
