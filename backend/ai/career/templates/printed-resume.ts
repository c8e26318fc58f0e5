/*
 * Turns the stored content of a resume into the words that go on paper, in Persian or in English,
 * and leaves the layout to its callers. `printedResume` first binds language, calendar and
 * separators into small helpers, then maps each kind of content to entries of one common shape, in
 * a fixed order of sections. Contact and personal fields take another way: `shown` drops the empty
 * and hidden ones before digits are adapted and `contactLines` parts contacts from links. Sections
 * left without entries are dropped last, so that no bare heading prints.
 */
import type { Language } from '#backend/ai/hub/languages.ts'
import { labelOf } from '#backend/ai/hub/options.ts'
import { latinDigits, persianDigits } from '#backend/core/digits.ts'
import { isPersian } from '#backend/core/plain-text.ts'
import { type Fact, listIn, textIn } from '../career-facts.ts'
import { languageLevels } from '../career-options.ts'
import { type Calendar, monthText, type Period, periodText } from '../dates.ts'
import type { ResumeContent } from '../resume-content.ts'
import type { Parts } from './parts.ts'

export interface ResumeSettings {
  calendar: Calendar
  /**
   * Not enough alone: the photo prints only if its bytes are passed to `printedResume` too.
   */
  show_photo: boolean
  /** Contact and personal fields that don't show. */
  hidden: string[]
}

/**
 * An empty `title` is allowed, as for the summary, where only `text` or `lines` carries the words.
 */
export interface PrintedEntry {
  title: string
  /** Beside or below the title: a company, a school. */
  detail?: string
  period?: string
  text?: string
  lines?: readonly string[]
  /** An address where there is more. */
  link?: string
}

export interface PrintedSection {
  /**
   * Not unique within a resume: awards and all custom sections share 'more' and differ by
   * `heading` alone.
   */
  key:
    | 'summary'
    | 'experience'
    | 'projects'
    | 'skills'
    | 'education'
    | 'languages'
    | 'certifications'
    | 'links'
    | 'more'
  heading: string
  entries: readonly PrintedEntry[]
}

/** A resume as it stands on paper: all words chosen, all dates written out. */
export interface PrintedResume {
  language: Language
  name: string
  title: string
  /** How to reach them, and where they live. */
  contact: readonly string[]
  /** Their pages elsewhere. */
  links: readonly string[]
  personal: readonly PrintedEntry[]
  photo?: Uint8Array
  sections: readonly PrintedSection[]
}

export interface TemplateProps {
  parts: Parts
  resume: PrintedResume
  /** Saves a page that would hold but a few lines. */
  isTight?: boolean
}

/**
 * Persian stands first and English second; `at` in `printedResume` picks by that position, so the
 * order must hold in `personalLabels` too.
 */
const headings = {
  summary: ['خلاصه', 'Summary'],
  experience: ['سوابق کاری', 'Work experience'],
  projects: ['پروژه‌ها', 'Projects'],
  skills: ['مهارت‌ها', 'Skills'],
  education: ['تحصیلات', 'Education'],
  languages: ['زبان‌ها', 'Languages'],
  certifications: ['گواهی‌ها', 'Certificates'],
  awards: ['افتخارات', 'Awards'],
  links: ['لینک‌ها', 'Links'],
} as const

/**
 * Also decides what may print: a personal field without a label here is left out, even if the user
 * doesn't hide it.
 */
const personalLabels: Record<string, readonly [string, string]> = {
  birth_date: ['تاریخ تولد', 'Date of birth'],
  marital_status: ['وضعیت تأهل', 'Marital status'],
  nationality: ['ملیت', 'Nationality'],
  military_service: ['نظام وظیفه', 'Military service'],
  full_address: ['نشانی', 'Address'],
  gender: ['جنسیت', 'Gender'],
}

const englishLevels: Record<string, string> = {
  native: 'Native',
  fluent: 'Fluent',
  advanced: 'Advanced',
  intermediate: 'Intermediate',
  basic: 'Basic',
}

export function printedResume(
  content: ResumeContent,
  language: Language,
  { calendar, show_photo, hidden }: ResumeSettings,
  photo?: Uint8Array,
): PrintedResume {
  const { basics } = content
  const at = language === 'fa' ? 0 : 1
  const period = (of: Period) => periodText(of, language, calendar)
  const date = (value: string) => (value ? monthText(value, language, calendar) : '')
  const comma = language === 'fa' ? '، ' : ', '
  // The Persian comma needs a Persian text among the parts. In a Persian resume a list of purely
  // Latin names, such as "Figma, Sketch", keeps the Latin one.
  const list = (texts: readonly string[]) => texts.join(texts.some((text) => isPersian(text)) ? comma : ', ')
  // Missing and empty parts vanish before joining, so that no comma is left over when, say, a job
  // has a company but no location.
  const joined = (...texts: (string | undefined)[]) => list(texts.flatMap((text) => text || []))
  // A level without a label prints as its key, rather than as nothing.
  const level = (key: string) =>
    language === 'fa' ? (labelOf(languageLevels, key) ?? key) : (englishLevels[key] ?? key)
  const datesOf = (fact: Fact): Period => ({ start: textIn(fact, 'start'), end: textIn(fact, 'end') })

  const sections: PrintedSection[] = [
    section('summary', content.summary ? [{ title: '', text: content.summary }] : []),
    section(
      'experience',
      content.experience.map((item) => ({
        title: item.role || item.company || '',
        detail: item.role ? joined(item.company, item.location) : item.location,
        period: period(item),
        lines: item.bullets,
      })),
    ),
    section(
      'projects',
      content.projects.map(({ name = '', role, description, technologies = [], url, bullets }) => ({
        title: name,
        detail: joined(role, ...technologies),
        text: description,
        lines: bullets,
        ...(url && { link: plainAddress(url) }),
      })),
    ),
    section(
      'skills',
      content.skills.groups.map(({ name, items }) => ({
        // A group that is only called "Skills" says nothing more.
        title: name === headings.skills[at] ? '' : name,
        text: list(items),
      })),
    ),
    section(
      'education',
      content.education.map((fact) => ({
        title: [textIn(fact, 'degree'), textIn(fact, 'field')].filter(Boolean).join(language === 'fa' ? ' ' : ' in '),
        detail: joined(textIn(fact, 'institution'), gradeText(textIn(fact, 'grade'), language)),
        period: period(datesOf(fact)),
        text: textIn(fact, 'description'),
      })),
    ),
    section(
      'languages',
      content.languages.map((fact) => ({
        title: textIn(fact, 'language'),
        text: joined(level(textIn(fact, 'level')), textIn(fact, 'certificate')),
      })),
    ),
    section(
      'certifications',
      content.certifications.map((fact) => ({
        title: joined(textIn(fact, 'name'), textIn(fact, 'issuer')),
        period: date(textIn(fact, 'issue_date')),
      })),
    ),
    {
      key: 'more',
      heading: headings.awards[at],
      entries: content.awards.map((fact) => ({
        title: textIn(fact, 'title'),
        detail: textIn(fact, 'issuer'),
        period: date(textIn(fact, 'date')),
        text: textIn(fact, 'description'),
      })),
    },
    section(
      'links',
      content.links.map((fact) => ({ title: textIn(fact, 'label'), text: plainAddress(textIn(fact, 'url')) })),
    ),
    ...content.custom_sections.map(
      (fact): PrintedSection => ({
        key: 'more',
        heading: textIn(fact, 'title'),
        entries: [{ title: '', lines: listIn(fact, 'items') }],
      }),
    ),
  ]

  // A hoisted declaration, so the list above can call it already; `at` must be set before that
  // list is built. 'more' is excluded because `headings` has no such key: those sections bring
  // their own heading.
  function section(key: Exclude<PrintedSection['key'], 'more'>, entries: PrintedEntry[]): PrintedSection {
    return { key, heading: headings[key][at], entries }
  }

  // Keeps the order in which the fields are stored, which thereby becomes the order of links and
  // personal lines.
  const shown = (fields: Record<string, string>) =>
    Object.entries(fields).filter(([field, text]) => text && !hidden.includes(field))
  const digits = language === 'fa' ? persianDigits : latinDigits
  // Contacts get Latin digits in an English resume but stay as typed in a Persian one, unlike
  // personal fields, whose digits follow the language unless the text has Persian words.
  const plain = (text: string) => (language === 'en' ? latinDigits(text) : text)
  return {
    language,
    name: basics.display_name,
    title: basics.professional_title,
    ...contactLines(Object.fromEntries(shown(basics.contact).map(([field, text]) => [field, plain(text)])), comma),
    personal: shown(basics.personal).flatMap(([field, text]) => {
      const label = personalLabels[field]
      return label ? [{ title: label[at], text: isPersian(text) ? text : digits(text) }] : []
    }),
    ...(show_photo && photo && { photo }),
    sections: sections.filter(({ entries }) => entries.length > 0),
  }
}

/**
 * Takes out four fields by name and treats whatever else comes in as a link, so a new kind of
 * contact field would land among the links unless it is named here. Blank parts drop out: with the
 * city hidden, the country stands without a comma.
 */
function contactLines(
  { email = '', phone = '', city, country, ...links }: Record<string, string>,
  comma: string,
): Pick<PrintedResume, 'contact' | 'links'> {
  const place = [city, country].filter(Boolean).join(comma)
  return {
    contact: [email, spacedPhone(phone), place].filter(Boolean),
    links: Object.values(links).map(plainAddress),
  }
}

/** Eleven digits in a row are hard to dial. */
const spacedPhone = (phone: string) =>
  phone.replace(/^\+98(?=9\d{9}$)/, '+98 ').replace(/^(0|\+98 )(9\d\d)(\d{3})(\d{4})$/, '$1$2 $3 $4')

const plainAddress = (url: string) => url.replace(/^https?:\/\/(?:www\.)?/, '').replace(/\/$/, '')

/**
 * An empty grade stays empty, and `joined` then skips it. In English, 17.5 becomes "Grade 17.5 of
 * 20", while 3.8 becomes "Grade 3.8", since only numbers above 5 get a scale. A grade in letters
 * is not a number, fails that comparison and gets none either.
 */
const gradeText = (grade: string, language: Language) =>
  grade &&
  (language === 'fa'
    ? `معدل ${persianDigits(grade).replace('.', '٫')}`
    : `Grade ${latinDigits(grade)}${Number(latinDigits(grade)) > 5 ? ' of 20' : ''}`)
