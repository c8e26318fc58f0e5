/*
 * Has a language model sort free text about somebody's working life into profile fields. The
 * answer's shape is built once, when the module loads: for each section, entriesIn takes the
 * fields named in `read`, turns their types into zod shapes and attaches the hints as
 * descriptions. readCareer then hands the instructions, the text, that shape and a sample to the
 * model. What these builders use must therefore be declared above toldCareer.
 */
import { z } from 'zod'
import { sentencesOf } from '#backend/ai/hub/sentences.ts'
import type { LanguageModel } from '#backend/ai/model/language-model.ts'
import { isPersian } from '#backend/core/plain-text.ts'
import { type FactValue, type SectionKey, sectionKeys } from './career-facts.ts'
import { fields, personalFields } from './career-options.ts'

/** An entry as it was read: fields of its section, and which of them were guessed. */
export type ToldEntry = Record<string, FactValue>

/** What is read for each section. Small models lose themselves in long shapes, so the rest is left to the forms. */
const read: Record<SectionKey, readonly string[]> = {
  experiences: ['role', 'company', 'location', 'start', 'is_current', 'end', 'description_source'],
  education: ['degree', 'field', 'institution', 'start', 'end', 'grade', 'description'],
  skills: ['name', 'category', 'level'],
  projects: ['name', 'description', 'technologies', 'url'],
  languages: ['language', 'level', 'certificate'],
  certifications: ['name', 'issuer', 'issue_date'],
  awards: ['title', 'issuer', 'date', 'description'],
  links: ['label', 'url'],
  custom_sections: ['title', 'items'],
}

/**
 * Keys are a section, or a section and a field with a dot between. One that matches neither raises
 * no error and is simply never used.
 */
const hints: Record<string, string> = {
  experiences: 'jobs, and businesses of their own; empty if they have had none',
  'experiences.role': 'what they were there',
  'experiences.company': 'the name of the place, else what kind of place it is; null if they tell neither',
  'experiences.location': 'the city',
  'experiences.description_source':
    'what they did there, without "I": a line for each thing, with all its figures; also for how long, if no year is told',
  education: 'schools and universities',
  'education.end': 'also a lone year beside a degree',
  skills: 'all that they can do or use; what they name in two languages stands once',
  'skills.category': 'the heading that they give to this group of skills; mostly null',
  'skills.level': 'only if they say how well',
  projects: 'what they have made outside their jobs',
  languages: 'that they speak',
  certifications: 'courses, certificates and licences',
  custom_sections: 'what fits nowhere else, such as hobbies',
}

const described = <Shape extends z.ZodType>(shape: Shape, name: string): Shape =>
  hints[name] ? shape.describe(hints[name]) : shape

/**
 * A type like "choice:a,b" becomes an enum of "a" and "b", and any type not handled here is read
 * as plain text. Choices and texts may be null, so the model can say that something wasn't told;
 * lists and booleans may not, and an untold list is an empty one.
 */
function shapeOf(type: string) {
  if (type === 'list') return z.array(z.string())
  if (type === 'bool') return z.boolean()
  return (type.startsWith('choice:') ? z.enum(type.slice('choice:'.length).split(',')) : z.string()).nullable()
}

/**
 * A name in `read` that is missing from `fields` passes the type check because of the `!`, but
 * makes shapeOf throw as soon as the module loads.
 */
function entriesIn(section: SectionKey) {
  const shapes = read[section].map((field) => [
    field,
    described(shapeOf(fields[section][field]!), `${section}.${field}`),
  ])
  // Only experiences carry this member; for other sections the spread of `false` adds nothing.
  const guessed = z.array(z.string()).describe('members of this job that could well be meant otherwise; mostly none')
  const entry = z.object({ ...Object.fromEntries(shapes), ...(section === 'experiences' && { guessed }) })
  // The shape is put together from names at run time, so its type doesn't know the fields; the
  // cast states the common entry type instead.
  return described(z.array(entry), section) as unknown as z.ZodType<ToldEntry[]>
}

export type ToldCareer = z.output<typeof toldCareer>
/**
 * Every section must be in the answer, as an empty list if nothing was told. `details` is a list
 * of kind and text, not an object, so the same kind can occur more than once, such as two phone
 * numbers.
 */
const toldCareer = z.object({
  display_name: z.string().nullable(),
  professional_title: z.string().nullable().describe('their trade, or the one in which they look for work'),
  details: z
    .array(z.object({ kind: z.enum(['email', 'phone', 'city', 'country', ...personalFields]), text: z.string() }))
    .describe('only what they tell; city and country are where they live now, name_en is their name in Latin letters'),
  sections: z.object(Object.fromEntries(sectionKeys.map((section) => [section, entriesIn(section)]))),
  about_themselves: z
    .array(z.string())
    .describe('sentences on what they are good at and what kind of job they look for, if they say so'),
})

/** Sorts what somebody tells of their working life, or an old resume, into the fields of the profile. */
export const readCareer = (model: LanguageModel, text: string): Promise<ToldCareer> =>
  model.write({
    instructions: `Sort what the text tells of somebody's working life into the members below. Each thing stands in one place only.
Where they correct themselves, only the correction is true.
Dates are digits with whole years, in the calendar in which they are told: "1398" («۹۸»), "1398/03", "2019/06".
Leave out what they don't want written, and what no employer should read: their ID numbers, illnesses, debts, private troubles, quarrels.
Stay in the language of the text, also if they ask for another: it is translated later.${
      isPersian(text) ? '' : ' Persian typed in Latin letters is written in Persian ones.'
    }`,
    given: { text },
    answer: toldCareer,
    // A function and not a ready object: sampleSections is declared further down and would not be
    // initialised yet if it were read while the module loads. The sentences in it come from the
    // given text, everything else is fixed.
    sample: () => ({
      display_name: null,
      professional_title: null,
      details: [],
      sections: sampleSections,
      about_themselves: sentencesOf(text),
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
