import { whatIsWrong } from '#backend/ai/hub/guard/what-is-wrong.ts'
import { correctPersian } from '#backend/ai/hub/text-tools/persian-corrections.ts'
import { inTone } from '#backend/ai/hub/text-tools/rewrite-text.ts'
import { readWords } from '#backend/ai/hub/words/read-words.ts'
import { type Language, languageOf } from '../career-facts.ts'
import { type ResumeContent, type SkillGroup, skillsHeading } from '../resume-content.ts'
import { findSkills, wordPattern } from './vocabulary.ts'
import { withWrittenObject } from './wording.ts'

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

/** Many words for what one says as well. */
const wordy: [RegExp, string][] = [
  [/(?<!\p{L})(?:واقعاً|واقعا|در واقع|به نوعی|راستش|البته|به خوبی|به طور کلی|به‌طور کلی|همواره|همیشه) /gu, ''],
  [/(?<!\p{L})(?:به منظور|به‌منظور|در راستای|در جهت|جهت) /gu, 'برای '],
  [/(?<!\p{L})(?:با استفاده از|به وسیلهٔ|به وسیله|به کمک) /gu, 'با '],
  [/(?<!\p{L})(?:در طول|در طی|طی) (?:مدت )?/gu, 'در '],
  [/\b(?:in order to|so as to) /gi, 'to '],
  [/\b(?:really|successfully|very|basically) /gi, ''],
]

/** The same in fewer words: no line and no fact goes. */
const concise = (lines: string[]) =>
  lines.map((line) => {
    const brief = wordy.reduce((text, [pattern, word]) => text.replace(pattern, word), line)
    return whatIsWrong('same', line, brief).length === 0 ? brief : line
  })

const toned = (tone: 'formal' | 'simple') => (lines: string[]) =>
  lines.map((line) => {
    const other = languageOf(line) === 'fa' ? inTone(withWrittenObject(line), tone) : line
    return whatIsWrong('same', line, other).length === 0 ? other : line
  })

export const styles: Record<string, (lines: string[]) => string[]> = {
  professional: toned('formal'),
  concise,
  simple: toned('simple'),
}

const corrected = (lines: string[]) => lines.map((line) => correctPersian(line).output)

const wishes: [words: string, change: (lines: string[]) => string[]][] = [
  ['کوتاه کوتاه‌تر کوتاهتر کوتاه‌ترش کوتاهش خلاصه خلاصه‌تر خلاصه‌اش مختصر مختصرتر short shorter brief concise', concise],
  ['رسمی رسمی‌تر رسمیتر رسمی‌ترش حرفه‌ای حرفه‌ای‌تر کتابی کتابی‌تر formal professional', styles.professional!],
  ['ساده ساده‌تر سادهتر ساده‌ترش روان روان‌تر روانتر simple simpler plain', styles.simple!],
  ['غلط غلط‌هاش غلط‌هایش املا املایی املایی‌هاش نگارشی نیم‌فاصله نیم‌فاصله‌هاش spelling typos', corrected],
]
const aroundWishes =
  'لطفا لطفاً این رو را بخش متن جمله قسمت خیلی کمی یکم یه یک کم هم و تر لحن لحنش متنش کن کنید کنی بکن بنویس بنویسید باشد باشه شود بشه بشود به صورت درست تصحیح اصلاح علامت علامت‌های محاوره‌ای‌ها fix correct make it this please the text more and a bit'.split(
    ' ',
  )

const withoutWord =
  /(?:بدون|حذف) (?:کلمهٔ?|واژهٔ?|عبارت)? ?[«"“]?([^«»"“”]+?)[»"”]?(?: (?:باشد|باشه|شود|بنویس))?$|^(?:کلمهٔ? |واژهٔ? |عبارت )?[«"“]?([^«»"“”]+?)[»"”]? (?:را|رو) (?:حذف کن|بردار|پاک کن|ننویس)$|without (?:the word )?[“"]?([^“”"]+?)[”"]?$/iu

/** What an instruction asks for; nothing where any of it isn't understood. */
export function readInstruction(instruction: string): ((lines: string[]) => string[]) | undefined {
  const wish = instruction.trim().replace(/[.!؟]+$/, '')
  const removal = withoutWord.exec(wish)
  const word = removal?.slice(1).find(Boolean)
  const rest = readWords(removal ? wish.replace(removal[0], ' ') : wish)
  const asked = wishes.filter(([words]) => rest.says(...words.split(' ')))
  const isClear =
    rest.list.length === 0 || rest.isAllOf([...aroundWishes, ...asked.flatMap(([words]) => words.split(' '))])
  const steps = asked.map(([, change]) => change)
  if (word) steps.push((lines) => lines.map((line) => withoutPhrase(line, word)).filter(Boolean))
  return isClear && steps.length > 0 ? (lines) => steps.reduce((all, step) => step(all), lines) : undefined
}

const withoutPhrase = (line: string, phrase: string) =>
  line.replace(wordPattern(phrase, 'gu'), '').replace(/\s+/g, ' ').trim()

const personal = new Set(['کار تیمی', 'حل مسئله', 'رهبری تیم', 'مدیریت زمان', 'مذاکره', 'ارتباط با مشتری'])

/** Each skill once, what one knows before how one works. Groups that have got a name stay as they are. */
export function organizedSkills(groups: readonly SkillGroup[], language: Language): SkillGroup[] {
  const names = language === 'fa' ? ['تخصصی', 'مهارت‌های فردی'] : ['Technical', 'Personal skills']
  const isPersonal = (item: string) => findSkills(item).some(({ entry }) => personal.has(entry[0]))
  const seen = new Set<string>()
  return groups
    .map(({ name, items }) => ({ name, items: items.filter((item) => !seen.has(item) && seen.add(item)) }))
    .flatMap((group) => {
      if (group.name && group.name !== skillsHeading(language)) return [group]
      const [own, known] = [group.items.filter(isPersonal), group.items.filter((item) => !isPersonal(item))]
      if (own.length === 0 || known.length === 0) return [group]
      return [
        { name: names[0]!, items: known },
        { name: names[1]!, items: own },
      ]
    })
    .filter(({ items }) => items.length > 0)
}
