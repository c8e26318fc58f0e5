/*
 * Decides whether a line of a resume is a heading, and of which part. `headingOf` cleans the line,
 * refuses what is too long or too detailed, and looks up the remainder in an ordered table, after
 * which a few vetoes remove entries that merely begin like a heading. `isUnknownHeading` judges
 * lines by their shape and surroundings instead, and needs the neighbouring lines and the current
 * section for it. Its answer is just yes or no, without naming a part.
 */
import { languageOf, type SectionKey } from '../career-facts.ts'
import { labelOf } from './labelled-entries.ts'
import { isBullet, withoutMark } from './list-marks.ts'
import { readPeriod, roleIn, tidy } from './read-parts.ts'
import { findDegrees, findLanguages } from './vocabulary.ts'

/** What stands below a heading. */
export type PartKey = SectionKey | 'summary' | 'contact'

/**
 * Matches anywhere in a text, unlike the patterns for headings below. "School diploma" is left out
 * because it tells of a degree and not of a place.
 */
export const school =
  /دانشگاه|علوم پزشکی|پیام نور|دانشکده|مؤسسه|موسسه|هنرستان|دبیرستان|آموزشکده|مدرسه|universit|college|institute|\bschool(?! diploma)|academy/i

const headings: [PartKey, RegExp][] = [
  [
    'summary',
    /^(?:خلاصه|درباره|معرفی|پروفایل|بیوگرافی|(?:professional |career |executive )?(?:summary|profile)|about|bio$|(?:career |key )?highlights|what i do)/i,
  ],
  [
    'experiences',
    /^(?:سوابق|سابقه|شغلی$|کاری$|فعالیت(?:‌?های)? (?:حرفه|شغلی|کاری)|تجربه|تجربیات|تجارب|کار(?:ها)?$|کارهایی که|همکاری‌?ها|(?:[a-z]+ )?(?:experience|positions)|employment|(?:work|job|career) history|(?:work|professional|career) background|(?:\S+ )?(?:where )?i(?:['’]ve)? (?:have )?work(?:ed)?(?: in| at| for)?$|where i.*work|پیشینه|what i(?:’|'|[a-z]| )*(?:did|done)$|کجا(?:ها)? .*کار|jobs$|work$|career$|کارنامه|(?:part|full)-time work$|internships?$|کارآموزی(?:‌?ها)?$|practice$)/i,
  ],
  [
    'education',
    /^(?:تحصیل|آموزش$|سوابق تحصیلی|مدرک(?: تحصیلی|$)|education|academic(?! positions)|degrees?(?:$| (?:&|and) )|دانشگاه$|درس$|stud(?:y|ies)$|(?:what|where) i.*(?:stud|learn)|schooling$|studied$|(?:کجا|چه|چی) .*(?:درس|خوانده)|school$|qualifications?$)/i,
  ],
  ['languages', /^(?:زبان|مهارت(?:‌?های)? زبان|languages?)/i],
  [
    'skills',
    /^(?:مهارت|دانش و مهارت|توانایی|توانمندی|نرم[ ‌]?افزار|ابزارها?$|ابزارها|تخصص(?:‌?ها)?$|بلدم$|آشنایی با نرم|کامپیوتر$|(?:[a-z]+ )?skills|tools|gear|equipment|technologies|competenc|software$|tech stack|computer$|(?:core |areas of )?(?:competenc|expertise)|key strengths|what i(?:’|'|[a-z]| )*(?:good at|can do|know|use)$|(?:i )?can do$|(?:things )?(?:i['’]?a?m )?good (?:at|with)$|knows?$|(?:زمینه|حوزه)‌?(?:‌?های)? (?:کاری|فعالیت|تخصصی)|(?:چه|چی) .*(?:بلدم|می‌?دانم))/i,
  ],
  ['projects', /^(?:پروژه‌?ها|پروژه|نمونه‌? ?کار|(?:[a-z]+ )?projects|portfolio|open source)/i],
  [
    'certifications',
    /^(?:گواهی|دوره|مدارک|مدرک‌?ها|آموزش‌?ها|کارگاه‌?ها|certifi|credentials|courses|(?:driving )?licen[cs]e|training|workshops)/i,
  ],
  ['awards', /^(?:افتخار|جوایز|تقدیر|لوح|جایزه‌?(?:‌?ها)?$|awards|prizes|hono(?:u)?rs)/i],
  ['links', /^(?:لینک|links)/i],
  [
    'contact',
    /^(?:تماس|نظام وظیفه|وضعیت|اطلاعات (?:تماس|شخصی|فردی)|مشخصات|راه(?:‌های)? (?:ارتباطی|ارتباط|تماس)|ارتباط با من|contact|(?:find|reach|call) me$|who i am$|get in touch|call$|details$|شبکه‌?(?:‌?های)? اجتماعی|social(?:s| media| links)?$|personal$|personal (?:details|info))/i,
  ],
  [
    'custom_sections',
    /^(?:سایر$|متفرقه$|هدف|(?:professional |career )?objective|سرگرمی|نقاط (?:قوت|ضعف)|نقطه ضعف|حقوق|آخرین حقوق|(?:علت|دلیل) ترک|سوابق بیمه|توضیحات|علایق|علاقه‌?مندی|معرف|نمایشگاه ?‌?ها$|ویژگی|مقالات|مقاله‌ها|انتشارات|تألیفات|تالیفات|آثار|عضویت|فعالیت|references?|referees?|selected|hobbies|interests|publications|volunteer|memberships?|clients)/i,
  ],
]

/** What people call a group of skills; «سیستم شخصی: …» names none. */
export const ofSkills =
  /مهارت|توان|نرم ?‌?افزار|زبان|ابزار|فنی|اداری|تخصص|سیستم ?‌?عامل|برنامه|پایگاه|شبکه|طراحی|فریم ?‌?ورک|skill|tool|language|software|database|framework|front|back|devops|cloud|design|program|technolog|system|office|analy|other|library|librar|platform|test/i

/** «سوابق تحصیلی» begins like «سوابق کاری». */
export function headingOf(line: string): PartKey | undefined {
  // Numbers and brackets at the end have to go before the next test, which refuses digits: «سابقه
  // کاری ۲» becomes «سابقه کاری». A space before «ها» turns into a zero-width non-joiner, as the
  // patterns expect it.
  const text = tidy(
    withoutMark(line)
      .replace(/^(?:(?:آخرین|اهم|مهم‌ترین|برخی|شرح|تاریخچهٔ?) (?=سوابق|پروژه|شغلی|کاری)|my (?=[a-z]+$))/i, '')
      .replace(/^(?:بخش|قسمت) \S+\s*[:–-]\s*/, '')
      // «سابقه کاری ۲», «سوابق شغلی (از جدید به قدیم)»
      .replace(/ (?=ها(?:ی? |ی?\s*:?$))/, '‌')
      .replace(/ (?:[\d۰-۹]|\([^()]*\))\s*:?$|\s*[?؟]$/, ''),
  )
  if (text.length > 34 || text.split(' ').length > 4 || /[.\d۰-۹،,]/.test(text) || /:\s*\S/.test(text)) return undefined
  // "Training of new nurses" is none, "Areas of expertise" is.
  if (/^(?!areas|summary|certificates|fields|list)\w+ (?:of|for|to|with|from|by) /i.test(text)) return undefined
  // Has to come before the table, where «سوابق» alone would already lead to 'experiences'.
  if (/تحصیلی|سوابق آموزشی/.test(text)) return 'education'
  // The checks below can only take this key away. They don't go on to a later pattern. The one for
  // 'skills' looks for dates in `line`, because `text` has already lost a bracket at its end.
  const key = headings.find(([, pattern]) => pattern.test(text))?.[0]
  // «گواهینامه ICDL» is one of them.
  if (
    key === 'certifications' &&
    /^(?:گواهی(?:[ ‌]?نامه)?|دوره|مدرک|کارگاه) (?!آموزشی|تخصصی|مهارتی|حرفه|و |ها)/.test(text)
  )
    return undefined
  // «نرم‌افزار ساوالان (۱۳۹۶ – ۱۳۹۹)» is an employer.
  if (key === 'skills' && readPeriod(line)) return undefined
  // «تحصیلات دیپلم حسابداری» is no heading.
  if (key === 'education' && findDegrees(text)[0]?.index) return undefined
  // «زبان ترکی» is one of them.
  return key === 'languages' && findLanguages(text).length > 0 ? undefined : key
}

/** Their titles may be headings themselves: smaller ones, with a date close by. */
const ofTitles: readonly unknown[] = ['experiences', 'education']

/** A heading that nobody here knows, such as «سرگرمی‌ها», ends the section before it. */
export function isUnknownHeading(lines: readonly string[], at: number, section: unknown): boolean {
  const line = lines[at]!
  // Looks at the next two lines, where a job or a course of study would have its date.
  const isNearDate = lines.slice(at + 1, at + 3).some((next) => readPeriod(next))
  // «آموخته‌های تخصصی» below jobs, but «کمک‌های اولیه» among courses
  const isPlural = /^\S{3,}‌های \S+$/.test(line) && ofTitles.includes(section) && !(isNearDate && roleIn(line))
  // A short line with a colon at its end, or a plural in «ها», counts as a heading unless
  // `labelOf` knows it as a label.
  if ((isPlural || /^(?:[^:،,.]{3,30}:|\S{3,}ها(?: و \S+)?)$/.test(line)) && !isBullet(line))
    return !labelOf(line.replace(':', ''))
  // "What I make", "Not so good at"
  if (
    /^(?:what|where|how|who|why) i\b[^.,:]{2,30}$|^I [a-z]+$|^[A-Z][a-z]+(?: [a-z]+){1,3} (?:at|in|with|for|of)$/i.test(
      line,
    ) &&
    !isBullet(line)
  )
    return true
  // "PERSONAL INFO"; "Teaching" behind a whole sentence
  const isShort = /^\p{L}+(?: \p{L}+){0,2}$/u.test(line) && !isNearDate && !roleIn(line)
  // Applies to English lines of up to three words with no role in them and no date near. They need
  // a finished sentence above them, or capitals throughout and at least two words. On the first
  // line there is nothing above, so just the capitals can count. Among skills and certifications
  // such a line is more likely an entry, hence the exception.
  if (
    isShort &&
    languageOf(line) === 'en' &&
    (/\.$/.test(lines[at - 1]!) || (/^[A-Z ]+$/.test(line) && line.includes(' ')))
  )
    return section !== 'skills' && section !== 'certifications'
  // What remains are lines marked with "#". One with a date in it is an entry.
  if (!line.startsWith('#') || readPeriod(line)) return false
  // A single "#" ends the section. Two or more don't do so among projects, nor among jobs and
  // studies if the line names a role or has a date close by: there "##" marks one entry of the
  // section.
  const isTitle = roleIn(line) !== undefined || isNearDate
  return !(line.startsWith('##') && (section === 'projects' || (ofTitles.includes(section) && isTitle)))
}
