/*
 * Judges a resume in two reports. `atsReport` works from the content, settings and template alone,
 * while `reviewOf` mixes what it counts itself with findings that are passed in. Both build a list
 * of `Check` values, where the first condition that applies decides the status, and send them
 * through `checkJson`. The resume itself isn't changed.
 */
import type { Language } from '#backend/ai/hub/languages.ts'
import type { Json } from '#backend/core/answers.ts'
import { persianDigits } from '#backend/core/digits.ts'
import { isPersian } from '#backend/core/plain-text.ts'
import { atsStatement } from './career-options.ts'
import { monthsOf } from './dates.ts'
import { type ExperienceItem, plainText } from './resume-content.ts'
import type { ResumeDraft } from './resumes.ts'
import { templateOf } from './templates/template-list.ts'
import type { Findings } from './written-resume.ts'

interface Checked extends ResumeDraft {
  language: Language
}

interface Check {
  key: string
  title: string
  status: 'good' | 'attention' | 'issue' | 'not_applicable'
  note?: string
}

const count = (value: number) => persianDigits(String(value))

/** Whether machines can read this resume, and what they look for in it. */
export function atsReport({ content, language, template, settings }: Checked): Json {
  const { basics, experience, education, skills } = content
  // A contact that the settings hide counts as missing, because a reader of the finished resume
  // won't find it either.
  const shows = (field: string) => basics.contact[field] && !settings.hidden.includes(field)
  const undated = experience.find(({ start }) => !start)
  const skillCount = skills.groups.flatMap(({ items }) => items).length
  // Only an English resume is searched for leftovers. `plainText` puts each title, bullet and
  // skill on a line of its own, so the count is one of texts rather than words, and the first can
  // be quoted in the note.
  const foreign =
    language === 'en'
      ? plainText(content)
          .split('\n')
          .filter((line) => isPersian(line))
      : []
  const checks: Check[] = [
    {
      key: 'contact',
      title: 'اطلاعات تماس',
      ...(!shows('email')
        ? {
            status: 'issue',
            note: `${shows('phone') ? 'ایمیل' : 'ایمیل و شمارهٔ تلفن'} ندارد؛ بیشتر سامانه‌ها رزومهٔ بدون ایمیل را کنار می‌گذارند.`,
          }
        : shows('phone')
          ? { status: 'good' }
          : { status: 'attention', note: 'شمارهٔ تلفن ندارد.' }),
    },
    {
      key: 'layout',
      title: 'چیدمان قالب',
      ...(templateOf(template)?.ats_friendly
        ? { status: 'good' }
        : {
            status: 'attention',
            note: 'بعضی سامانه‌ها این قالب را درست نمی‌خوانند؛ قالبی با نشان «مناسب ATS» انتخاب کنید.',
          }),
    },
    {
      key: 'dates',
      title: 'تاریخ سوابق',
      ...(experience.length === 0
        ? { status: 'not_applicable' }
        : undated
          ? { status: 'issue', note: `تاریخ شروع «${undated.role || undated.company}» نوشته نشده است.` }
          : { status: 'good' }),
    },
    {
      key: 'skills',
      title: 'مهارت‌ها',
      ...(skillCount === 0
        ? { status: 'issue', note: 'هیچ مهارتی ندارد؛ سامانه‌ها بیش از همه دنبال همین کلمه‌ها می‌گردند.' }
        : skillCount < 5
          ? { status: 'attention', note: `فقط ${count(skillCount)} مهارت دارد.` }
          : { status: 'good' }),
    },
    {
      key: 'education',
      title: 'تحصیلات',
      ...(education.length > 0 ? { status: 'good' } : { status: 'attention', note: 'بخش تحصیلات خالی است.' }),
    },
    {
      key: 'language',
      title: 'یک‌دستی زبان',
      ...(foreign.length === 0
        ? { status: 'good' }
        : { status: 'attention', note: `${count(foreign.length)} مورد هنوز فارسی است، مثل «${foreign[0]}».` }),
    },
  ]
  // All four start at zero, so the answer has each key even when no check ended that way.
  const counts = { good: 0, attention: 0, issue: 0, not_applicable: 0 }
  for (const { status } of checks) counts[status] += 1
  return { statement: atsStatement, checks: checks.map(checkJson), counts }
}

/**
 * The same text goes out under two keys, and as an empty string where a check has no note.
 */
const checkJson = ({ note = '', ...check }: Check): Json => ({ ...check, note, message: note })

/** What each section of this very resume lacks: what can be counted, else what a careful reader has found. */
export function reviewOf({ content }: ResumeDraft, { sections, advice }: Findings): Json {
  const { summary, experience, skills, education } = content
  const bare = experience.find(({ bullets = [] }) => bullets.length === 0)
  // Latin and Persian digits both count. A job without bullets matches here too, but then `bare`
  // is set as well and is reported first.
  const vague = experience.find(({ bullets = [] }) => !/[\d۰-۹]/.test(bullets.join()))
  const gap = gapIn(experience)
  // A finding that is empty, null or absent means that nothing was found, and the section is good.
  const good = (note: string | null | undefined): Pick<Check, 'status' | 'note'> =>
    note ? { status: 'attention', note } : { status: 'good' }
  // What is plainly absent goes before any finding, and a finding goes before the softer counts. A
  // summary of 620 characters is called long only if the reader had nothing to say about it.
  const checks: Check[] = [
    {
      key: 'summary',
      title: 'خلاصهٔ حرفه‌ای',
      ...(summary.trim() === ''
        ? { status: 'issue', note: 'خالی است؛ چند ثانیهٔ اول خواننده با همین بخش می‌گذرد.' }
        : good(sections.summary || (summary.length > 500 ? 'بلند است؛ سه جمله کافی است.' : null))),
    },
    {
      key: 'experience',
      title: 'سوابق کاری',
      ...(experience.length === 0
        ? { status: 'attention', note: 'سابقه‌ای ندارد؛ پروژه‌ها و کارآموزی هم حساب می‌شوند.' }
        : bare
          ? { status: 'issue', note: `برای «${nameOf(bare)}» ننوشته‌اید چه کرده‌اید.` }
          : good(sections.experience || (vague ? `هیچ سطری از «${nameOf(vague)}» عدد ندارد.` : null))),
    },
    {
      key: 'skills',
      title: 'مهارت‌ها',
      ...(skills.groups.length > 0 ? good(sections.skills) : { status: 'issue', note: 'هیچ مهارتی ندارد.' }),
    },
    {
      key: 'education',
      title: 'تحصیلات',
      ...(education.length > 0 ? good(sections.education) : { status: 'not_applicable' }),
    },
  ]
  // Conditions that don't apply leave undefined or false in this list; they are filtered out
  // before the messages are made.
  const notices = [
    gap &&
      `بین ${gap.before} و ${gap.after}، ${count(gap.months)} ماه فاصله است؛ اگر آن زمان درس یا پروژه‌ای داشته‌اید بنویسید.`,
    !content.basics.contact.email && 'ایمیل در رزومه نیست.',
    ...advice.map(({ line, advice }) => `«${line}»: ${advice}`),
  ]
  return {
    checks: checks.map(checkJson),
    notices: notices.filter(Boolean).map((message) => ({ message })),
    statement: null,
  }
}

const nameOf = ({ role, company }: ExperienceItem) => [role, company].filter(Boolean).join('، ')

/** A year alone tells no months. */
const hasMonth = (date: string) => date.includes('-')

/**
 * Finds the first stretch of more than four months between jobs, or undefined if there is none.
 * Entries without a start are left out, as they can't be placed in time.
 */
function gapIn(experience: readonly ExperienceItem[]) {
  const dated = experience.filter(({ start }) => start).sort((a, b) => a.start!.localeCompare(b.start!))
  let last: { name: string; month: number; isExact: boolean } | undefined
  for (const { start, end, is_current, role = '', company = role } of dated) {
    // The 1 is taken off because only the months in between are free: an end in 2020-03 and a
    // start in 2020-10 are 7 apart and leave 6, which is reported. A start in 2020-08 leaves 4 and
    // is not. If either date lacks its month, nothing is counted.
    const months = last?.isExact && hasMonth(start!) ? monthsOf(start!) - last.month - 1 : 0
    if (last && months > 4) return { before: `«${last.name}»`, after: `«${company}»`, months }
    // A current job never ends, so no later start can open a gap after it. Without an end the
    // start stands in, but `isExact` is then false and no gap is measured from it.
    const month = is_current ? Number.POSITIVE_INFINITY : monthsOf(end || start!)
    // Only a later end replaces the last one. A short job within a longer one would otherwise seem
    // to be followed by a gap.
    if (!last || month > last.month) last = { name: company, month, isExact: hasMonth(end || '') }
  }
  return undefined
}
