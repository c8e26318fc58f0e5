import { noFacts, type ReadCareer, textIn } from '../career-facts.ts'
import { readHead } from './read-head.ts'
import { readProse } from './read-prose.ts'
import { headingOf, partsOf } from './resume-parts.ts'
import { readers } from './section-readers.ts'

/** «تلفن همراه» and its value in cells of their own. */
const labelCell =
  /^(نام و نام خانوادگی|نام|تلفن(?: همراه)?|شماره تماس|ایمیل|محل سکونت|آدرس|تاریخ تولد|وضعیت (?:تأهل|تاهل|نظام وظیفه))\t/

/** Somebody's working life from an old resume, or from what they tell in free words. */
export function readCareer(text: string): ReadCareer {
  const lines = text
    .replace(/ي/g, 'ی')
    .replace(/ك/g, 'ک')
    .replace(/^(نام\s*:\s*\S+)\s*\n(?:فامیل\S*|نام خانوادگی)\s*:/m, '$1')
    // Marks of lists in fonts of their own.
    .replace(/[\uf000-\uf0ff]/g, '•')
    .split('\n')
    .map((line) =>
      line
        .replace(/^\| | \|$|\*\*|(?:\p{Emoji_Presentation}|[🛠☎✉])\uFE0F? ?/gu, '')
        .replace(/ \| | {2,}/g, '\t')
        .trim()
        // A row of a table: its number, and its years in cells of their own.
        .replace(/^[\d۰-۹]{1,2}[\t ](.+?)[\t ]([\d۰-۹]{4})[\t ]([\d۰-۹]{4}|اکنون|الان)$/, '$1\t$2 – $3')
        .replace(/\t([\d۰-۹]{4})\t([\d۰-۹]{4}|اکنون|الان|تاکنون)$/, '\t$1 – $2')
        .replace(labelCell, '$1: ')
        // «نام: … نام خانوادگی: …» in a single line.
        .replace(/(?<! و) (?=(?:نام خانوادگی|تاریخ تولد|شماره تماس|تلفن|ایمیل) ?:)/g, '\t'),
    )
    .filter((line) => line !== '' && !/^(?:ردیف\s|(?:عنوان شغل|سمت|نام شرکت|محل کار)\S*\t)/.test(line))
  const parts = partsOf(lines)
  if (parts.length < 3)
    return readProse(
      lines
        .filter((line) => !headingOf(line))
        .join('\n')
        .replace(/\t/g, '، '),
    )

  const facts: ReadCareer = { ...noFacts(), about: [] }
  readHead(facts, parts)
  for (const { key, lines } of parts) {
    if (key === 'summary') facts.summary_source = lines.join(' ')
    else if (key && key !== 'contact') facts.sections[key].push(...readers[key](lines))
  }
  const jobs = facts.sections.experiences
  const latest = jobs.toSorted((a, b) => textIn(b, 'end').localeCompare(textIn(a, 'end')))[0]
  facts.professional_title ||= String((jobs.find(({ is_current }) => is_current) ?? latest)?.role ?? '')
  return facts
}

/** A job, a skill or anything else that a resume could say, without its user's help. */
export const hasSureEntries = ({ sections, about }: ReadCareer): boolean =>
  [...Object.values(sections).flat(), ...about].some(({ status }) => status === 'confirmed')

/** Nothing but sentences that nobody here understood. */
export const isEmpty = (career: ReadCareer): boolean =>
  !hasSureEntries(career) &&
  !career.professional_title &&
  Object.values(career.sections).every(({ length }) => length === 0)
