import { inTone, shortened } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { type Language, languageOf } from '../career-facts.ts'
import type { ResumeContent, SkillGroup } from '../resume-content.ts'
import { hasNumber } from './summary.ts'
import { findSkills } from './vocabulary.ts'

/** A part of a resume: a whole section, or one entry of it. */
export interface Place {
  section: string
  ref?: string
}

/** Changes the lines that users write themselves; what comes from the profile stays. */
export function rewritten(
  content: ResumeContent,
  { section, ref }: Place,
  change: (lines: string[]) => string[],
): ResumeContent {
  const text = (before: string) => {
    const after = change([before]).join(' ')
    return /[.؟!]$/.test(before) && /[^.؟!]$/.test(after) ? `${after}.` : after
  }
  const isMeant = (item: { ref?: string }) => ref === undefined || item.ref === ref
  if (section === 'summary') return { ...content, summary: text(content.summary) }
  if (section === 'experience') {
    const experience = content.experience.map((item) =>
      isMeant(item) ? { ...item, bullets: change(item.bullets ?? []) } : item,
    )
    return { ...content, experience }
  }
  if (section === 'projects') {
    const projects = content.projects.map((item) =>
      isMeant(item) && item.description ? { ...item, description: text(item.description) } : item,
    )
    return { ...content, projects }
  }
  return {
    ...content,
    skills: { groups: content.skills.groups.map(({ name, items }) => ({ name, items: change(items) })) },
  }
}

/** A line without its asides. */
const briefLine = (line: string) =>
  shortened(line)
    .replace(/[،,؛;] (?:که|تا|به طوری که|which|so that) .+$/, '')
    .replace(/\.$/, '')

/** Fewer words; where no line gets shorter, the lines that say least go. */
function concise(lines: string[]): string[] {
  const brief = lines.map(briefLine)
  if (lines.length < 4 || brief.join().length < lines.join().length) return brief
  const kept = new Set([...lines].sort((a, b) => Number(hasNumber(b)) - Number(hasNumber(a))).slice(0, 3))
  return lines.filter((line) => kept.has(line))
}

const toned = (tone: 'formal' | 'simple') => (lines: string[]) =>
  lines.map((line) => (languageOf(line) === 'fa' ? inTone(line, tone) : line))

export const styles: Record<string, (lines: string[]) => string[]> = {
  professional: toned('formal'),
  concise,
  simple: toned('simple'),
}

const wishes: [RegExp, (lines: string[]) => string[]][] = [
  [/کوتاه|خلاصه|مختصر|short|brief|concise/i, concise],
  [/رسمی|حرفه‌?ای|جدی|formal|professional/i, styles.professional!],
  [/ساده|روان|خودمانی|simple|plain/i, styles.simple!],
]

const withoutWord =
  /(?:بدون|حذف) (?:کلمهٔ? |واژهٔ? |عبارت )?[«"“]?([^«»"“”]+?)[»"”]?(?: (?:باشد|شود|کن|بنویس))?$|(?:کلمهٔ? |واژهٔ? |عبارت )?[«"“]?([^«»"“”]+?)[»"”]? را (?:حذف کن|بردار|پاک کن|ننویس)|without (?:the word )?[“"]?([^“”"]+?)[”"]?$/iu

/** What an instruction asks for, or nothing where nobody here understands it. */
export function readInstruction(instruction: string): ((lines: string[]) => string[]) | undefined {
  const steps = wishes.filter(([pattern]) => pattern.test(instruction)).map(([, step]) => step)
  const [, ...words] = withoutWord.exec(instruction.trim()) ?? []
  const word = words.find(Boolean)
  if (word)
    steps.push((lines) => lines.map((line) => line.replaceAll(word, '').replace(/\s+/g, ' ').trim()).filter(Boolean))
  if (steps.length === 0) return undefined
  return (lines) => steps.reduce((all, step) => step(all), lines)
}

const personal = new Set(['کار تیمی', 'حل مسئله', 'رهبری تیم', 'مدیریت زمان', 'مذاکره', 'ارتباط با مشتری'])

/** Each skill once, what one knows before how one works. */
export function organizedSkills(groups: readonly SkillGroup[], language: Language): SkillGroup[] {
  const names = language === 'fa' ? ['تخصصی', 'مهارت‌های فردی'] : ['Technical', 'Personal skills']
  const items = [...new Set(groups.flatMap((group) => group.items))]
  const isPersonal = (item: string) => findSkills(item).some(({ entry }) => personal.has(entry[0]))
  return [
    { name: names[0]!, items: items.filter((item) => !isPersonal(item)) },
    { name: names[1]!, items: items.filter(isPersonal) },
  ].filter((group) => group.items.length > 0)
}
