import { z } from 'zod'
import { type Language, languageName } from '#backend/ai/hub/languages.ts'
import { labelOf } from '#backend/ai/hub/options.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { nobodyHasRead, sampleOf } from '#backend/ai/model/sample-of.ts'
import { problem, textsLike } from '#backend/ai/model/shapes.ts'
import { type FactValue, type SectionKey, sectionKeys } from './career-facts.ts'
import { contactFields, fields, personalFields, polishStyles } from './career-options.ts'
import type { ResumeContent, SkillGroup } from './resume-content.ts'
import type { PrintedEntry } from './templates/printed-resume.ts'

/** An entry as it was read: the fields of its section, and which of them were guessed. */
export type ToldEntry = Record<string, FactValue>

const hints: Record<string, string> = {
  'contact.phone': 'one number in Latin digits, best a mobile one; others go into "rest"',
  'personal.name_en': 'their name in Latin letters, if they have typed it so',
  'personal.full_address': 'with its postal code',
  'personal.birth_date': 'a year or a day; an age goes into "rest"',
  'experiences.role': 'what they were there, also where only the trade is told («نانوایی کار می‌کردم»: «نانوا»)',
  'experiences.description_source':
    'in their own words: what they did there and what came of it, a line for each; where no years are told, also for how long',
  'education.end': 'also a lone year beside a degree',
  'skills.category': 'what they call this group of skills, if they have several groups',
  'custom_sections.title': 'of what a resume tells beside all other sections, such as hobbies',
}

/** The user confirms them, or they stand in another field. */
const unread = ['skills.verified_by_user', 'experiences.achievements']

function shapeOf(type: string) {
  if (type === 'list') return z.array(z.string())
  if (type === 'bool') return z.boolean()
  return (type.startsWith('choice:') ? z.enum(type.slice('choice:'.length).split(',')) : z.string()).nullable()
}

const fieldsIn = (section: string, types: Record<string, string>) =>
  Object.fromEntries(
    Object.entries(types).flatMap(([field, type]) => {
      const name = `${section}.${field}`
      const shape = shapeOf(type)
      return unread.includes(name) ? [] : [[field, hints[name] ? shape.describe(hints[name]) : shape]]
    }),
  )

const textsIn = (section: string, names: readonly string[]) =>
  z.object(fieldsIn(section, Object.fromEntries(names.map((name) => [name, 'text'])))) as z.ZodType<
    Record<string, string | null>
  >

const entriesIn = (section: SectionKey) =>
  z.array(z.object({ ...fieldsIn(section, fields[section]), guessed: z.array(z.string()) })) as z.ZodType<ToldEntry[]>

export type ToldCareer = z.output<typeof toldCareer>
const toldCareer = z.object({
  display_name: z.string().nullable(),
  professional_title: z
    .string()
    .nullable()
    .describe('as what they work or want to work; where they don’t say it, the role of their latest job'),
  about_themselves: z
    .string()
    .nullable()
    .describe('what they say of themselves at work, such as what they are good at; no jobs, schools or skills again'),
  contact: textsIn('contact', contactFields),
  personal: textsIn('personal', personalFields),
  sections: z.object(Object.fromEntries(sectionKeys.map((section) => [section, entriesIn(section)]))),
  rest: z.array(z.string()).describe('what else a resume could say of them, in short sentences'),
})

/** Sorts what somebody tells of their working life, or an old resume, into the fields of the profile. */
export const readCareer = (model: LanguageModel, text: string): Promise<ToldCareer> =>
  model.write({
    instructions: `Sort what the text says about somebody's working life into the members below. It may be told freely, by them or by somebody who writes for them, or be an old resume. Each thing goes into the member that fits it best; what isn't told is null or empty.
Jobs and schools: the latest first. A resume in English stays English.
Dates are digits in the calendar in which they are told, with whole years: "1398/03", "2019/06", or "1398" for «سال ۹۸».
"guessed" names the members of an entry that could well be meant otherwise; mostly there are none.
What they ask of us, or say about the resume that they want, is left out.`,
    given: { text },
    answer: toldCareer,
    sample: () => ({
      display_name: null,
      professional_title: null,
      about_themselves: null,
      contact: {},
      personal: {},
      sections: sampleSections,
      rest: text.split(/\n|(?<=[.؟!])\s+/).filter((sentence) => sentence.trim()),
    }),
  })

/** All guessed: nobody has told them. */
const sampleSections: Record<string, ToldEntry[]> = {
  experiences: [
    { role: 'شغل نمونه', company: 'شرکت نمونه', start: '1400/01', is_current: true, guessed: ['role', 'company'] },
    { role: 'شغل نمونهٔ بی‌تاریخ', company: 'شرکت نمونه', guessed: ['role', 'company'] },
  ],
  skills: [{ name: 'مهارت نمونه', guessed: ['name'] }],
}

const unfitWish = problem('these texts can’t do what the wish says', 'says why')

const orders: Record<string, string> = {
  concise: 'Say the same in clearly fewer words. Each duty, figure, name and result stays.',
  simple: 'Say the same in simpler words and shorter sentences.',
}

/** How resumes say what they say, by the kind of text. */
const manners = (language: Language): Record<string, string> => ({
  summary:
    'two or three sentences that say who they are at work, for how many years, and what they are best at, without «من» and without praise that they don’t give themselves. Only years in the trade of their title count',
  job: `a line for each thing that they did, with what came of it; it begins with the deed (${language === 'en' ? '"Led …", "Reduced …"' : '«راه‌اندازی …»، «کاهش …»'}) and has no full stop at its end`,
  project: 'what it is and what it is good for, in a sentence or two',
})

export interface Order {
  language: Language
  /** The user's own words, if it is their wish that is to be done. */
  wish?: string | undefined
  style?: string | undefined
}

/** Texts of a resume, written anew under the same names. `about` is what the model may draw on. */
export function rewritten(
  model: LanguageModel,
  texts: Record<string, string>,
  about: object,
  { language, wish, style }: Order,
): Promise<{ texts: Record<string, string>; problem: string | null }> {
  const names = Object.keys(texts)
  const kinds = Object.entries(manners(language)).filter(([kind]) => names.some((name) => name.startsWith(kind)))
  const order =
    (style && orders[style]) ??
    `Say what is there as formal resumes do.\n${kinds.map(([kind, manner]) => `"${kind}": ${manner}.`).join('\n')}`
  return model.write({
    instructions: wish
      ? `Change these texts of the user's resume as their "wish" says. All else stays word for word, and what is added sounds like the rest. What the wish says of them is true, whatever the resume says. The texts are in ${languageName(language)}; lines are parted by line breaks.`
      : `Write these texts of the user's resume anew, in ${languageName(language)}; "resume" tells what they belong to. ${order}`,
    given: { wish, texts, resume: about },
    answer: z.object({ problem: wish ? unfitWish : z.null(), texts: textsLike(texts) }),
    sample: () => {
      const wanted = wish ?? labelOf(polishStyles, style) ?? 'متن تازه'
      const samples = Object.entries(texts).map(([name, text]) => [name, sampleOf(text, wanted)])
      return { problem: null, texts: Object.fromEntries(samples) }
    },
  })
}

const groups = z.array(z.object({ name: z.string(), items: z.array(z.string()) }))

interface SkillOrder extends Order {
  title: string
  /** What the group is called in which all skills stand that nobody has grouped. */
  unnamed: string
}

/** The groups in another order, or as the user wishes them. */
export const regrouped = (
  model: LanguageModel,
  skills: readonly SkillGroup[],
  { title, unnamed, wish, language }: SkillOrder,
): Promise<{ problem: string | null; groups: SkillGroup[] }> =>
  model.write({
    instructions: wish
      ? `Change the skills of the user's resume as their "wish" says. All else stays as it is. The resume is in ${languageName(language)}.`
      : `Sort the skills of the user's resume: within each group, what counts most for their title comes first. Groups keep their names and skills. Only «${unnamed}», if it has more than six skills, is parted into two to four groups with short ${languageName(language)} names.`,
    given: { wish, title, skills },
    answer: z.object({ problem: wish ? unfitWish : z.null(), groups }),
    sample: () => ({
      problem: null,
      groups: skills.map(({ name, items }) => ({ name, items: [...items].sort((a, b) => a.localeCompare(b)) })),
    }),
  })

/** Texts of a resume in the other language, under the same names, which say what each is. */
export const translated = (
  model: LanguageModel,
  texts: Record<string, string>,
  language: Language,
): Promise<Record<string, string>> =>
  model.write({
    instructions: `Say each of these texts of a resume in ${languageName(language)}, as somebody would write it who works where that is spoken. The name of each tells what it is.
${
  language === 'en'
    ? 'What they did begins with a verb in the past ("Led …"). Years of the Persian calendar become Gregorian ones («۱۳۹۸»: 2019).'
    : 'What they did begins with the deed («راه‌اندازی …»). Tools and programming languages keep their names in Latin letters.'
}
People's names are spelled in the letters of that language. Companies, schools and places are called as they are known there; whatever has no such name is spelled, and only the kind of place is translated («شرکت بهاران»: "Baharan Company").`,
    given: texts,
    answer: textsLike(texts),
    sample: () => {
      const { basics_professional_title: title } = texts
      return { ...texts, ...(title && { basics_professional_title: sampleOf(title, 'ترجمه') }) }
    },
  })

const wants = (name: string) =>
  z.array(z.object({ name: z.string().describe(name), required: z.boolean().describe('false if it is only a plus') }))

export type Comparison = z.output<typeof comparison>
const comparison = z.object({
  problem: problem('the text is no job posting'),
  title: z.string().nullable().describe('of the job, as the posting has it'),
  company: z.string().nullable(),
  matched: wants('as the resume has it'),
  missing: wants('in two or three words of the posting'),
  headline: z
    .string()
    .describe('what stands below their name: as it is, or another trade of theirs, if the posting wants that one'),
  summary: z.string().describe('of the resume, for this posting: first what it wants and they have'),
})

/** What a posting wants beside what somebody has, and what their resume says first for it. */
export const compared = (
  model: LanguageModel,
  posting: string,
  resume: object,
  { language, content }: { language: Language; content: ResumeContent },
): Promise<Comparison> =>
  model.write({
    instructions: `Compare the user's resume with a job posting. Wanted is what one can have and show: skills, tools, languages, degrees, years of work, a licence. Traits («خوش‌برخورد»), duties, times and what the company offers are not. Each want stands once, either in "matched", if the resume tells it in whatever words, or in "missing".
"headline" and "summary" are in ${languageName(language)} and tell nothing that the resume doesn't; the summary has two or three sentences without «من», and doesn't name the company.`,
    given: { posting, resume },
    answer: comparison,
    sample: () => {
      const skills = content.skills.groups.flatMap(({ items }) => items)
      const named = [...new Set(posting.match(/[A-Z][\w.+#]*\w/g))].map((name) => ({ name, required: true }))
      return {
        problem: null,
        title: posting.split('\n')[0]!.slice(0, 60),
        company: null,
        matched: named.filter(({ name }) => skills.includes(name)),
        missing: named.filter(({ name }) => !skills.includes(name)),
        headline: content.basics.professional_title,
        summary: sampleOf(content.summary, 'متن برای آگهی'),
      }
    },
  })

const finding = z
  .string()
  .nullable()
  .describe('what a careful employer would stumble over there, in one short Persian sentence; null if nothing')

/** What counting can't tell about a resume. */
export const reviewed = (model: LanguageModel, resume: object) =>
  model.write({
    instructions:
      'Read the resume as an employer does. Name only what would really hurt: what is unclear, said as one talks, misspelt, contradictory or said twice. What is empty, undated or without figures is told elsewhere.',
    given: { resume },
    answer: z.object({
      summary: finding,
      experience: finding,
      skills: finding,
      education: finding,
      advice: z
        .array(z.string())
        .describe('up to three lines of theirs that could say more: «…» and how, each in one Persian sentence'),
    }),
    sample: () => ({
      summary: nobodyHasRead,
      experience: nobodyHasRead,
      skills: nobodyHasRead,
      education: nobodyHasRead,
      advice: ['این یک پیشنهاد نمونه است؛ پیشنهادهای واقعی را مدل زبانی می‌نویسد.'],
    }),
  })

/** What would bring back to them what they have achieved in a job. */
export const achievementQuestions = (model: LanguageModel, job: PrintedEntry) =>
  model.write({
    instructions:
      'Ask the user three or four short questions in Persian («شما») whose answers would make this job in their resume say more: how many, how much, how fast, what got better, who learnt from them. Each fits this very work, and none asks for what stands there.',
    given: { job },
    answer: z.object({ questions: z.array(z.string()) }),
    sample: () => ({
      questions: [
        `کارتان به عنوان «${job.title}» را با چه عددی می‌شود نشان داد؟`,
        'سخت‌ترین مشکلی که در این کار حل کردید چه بود و نتیجه‌اش چه شد؟',
      ],
    }),
  })
