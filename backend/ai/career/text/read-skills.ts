import { readWords } from '#backend/ai/hub/words/read-words.ts'
import type { Fact } from '../career-facts.ts'
import { listed, readFact, readLanguages, tidy } from './read-parts.ts'

const knowing =
  /^(?<items>.+?) (?:(?:رو|را|هم) )*(?:(?:خوب|کامل|خیلی خوب|کاملا|کاملاً|به خوبی|حرفه‌?ای) )?(?:بلدم|بلد هستم|می‌?دونم|می‌?دانم)$|^(?:من )?(?:به|بر|با) (?<items2>.+?) (?:(?:هم|کاملا|کاملاً) )*(?:مسلطم|مسلط هستم|تسلط دارم|آشنا هستم|آشنام|آشنایی دارم|کار می‌?کنم|کار کرده‌?ام)$|^(?:مسلط به|مسلط بر|تسلط بر|تسلط به|آشنا با|آشنا به|آشنایی با|(?:مهارت(?:‌?هایم|‌?ها|هام)?|نرم[ ‌]?افزار(?:‌?ها)?|ابزار(?:‌?ها)?)(?: من)?\s*:|بلدم:|I know|My skills are|Skills?:|Skilled in) ?(?<items3>.+)$/iu
const little = /^(?:یه |یک )?(?:کم|کمی|ذره|مقدار) /u

/** Skills and languages, when the whole clause names nothing else. */
export function readSkills(clause: string): { languages: Fact[]; skills: Fact[] } | undefined {
  const items = Object.values(knowing.exec(clause)?.groups ?? {}).find(Boolean)
  const languages = readLanguages(clause)
  if (!items) return languages.length > 0 && isOnlyLanguages(clause) ? { languages, skills: [] } : undefined
  const all = listed(items.replace(/^(?:من |همچنین |که )+/, ''))
  // «غذاهای ایتالیایی» are no language.
  const names = all.filter((name) => !isOnlyLanguages(name))
  if (!names.every(isSkill)) return undefined
  const skills = names.map((name) =>
    readFact({ name: tidy(name.replace(little, '')), level: little.test(name) ? 'basic' : undefined }),
  )
  return { languages: names.length < all.length ? languages : [], skills }
}

const isSkill = (name: string) =>
  name.split(' ').length <= 5 &&
  !readWords(name).hasVerb() &&
  !/(?:^| )(?:رو|را|که|مثل|من|چون|تا|کارم\S*|\S+ها)(?: |$)/.test(name)

const aroundLanguages =
  'زبان زبانم مادریمه مادری من و را رو هم به خوب عالی متوسط ضعیف کامل روان مسلط مسلطم هستم بلدم صحبت حرف می‌کنم می‌زنم است در حد سطح پیشرفته مقدماتی انگلیسیم English Persian fluent native I speak and'
const isOnlyLanguages = (clause: string) =>
  readWords(clause).isAllOf([
    ...readLanguages(clause).map(({ language }) => String(language)),
    ...aroundLanguages.split(' '),
  ])
