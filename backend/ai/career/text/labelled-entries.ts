import { isBullet, withoutMark } from './list-marks.ts'
import { readRange, tidy, without } from './read-parts.ts'

/** What forms and tables call the parts of a job or of one's studies. */
const labels = {
  role: /^(?:حرفه|عنوان(?: شغلی| شغل)?|سمت(?: شغلی)?|پست(?: سازمانی)?|شغل|نقش|job|profession|position(?: held)?|(?:job )?title|role|occupation(?: or position held)?)$/i,
  company:
    /^(?:(?:نام )?(?:شرکت|سازمان|محل کار|محل|مؤسسه|موسسه|کارفرما|محل خدمت|محل اشتغال)(?: ?(?:\/|یا) ?(?:شرکت|سازمان|مؤسسه|موسسه))?|(?:name of )?(?:employer|company|organi[sz]ation|workplace)(?: name)?)$/i,
  location: /^(?:شهر|استان|city|location)$/i,
  start:
    /^(?:سال (?:شروع|آغاز)|تاریخ (?:شروع|آغاز)(?: به کار| همکاری)?|شروع(?: به کار| همکاری)?|از(?: تاریخ| سال)?|from|start(?:ed)?(?: date)?)$/i,
  end: /^(?:سال (?:پایان|خاتمه)|تاریخ (?:پایان|خاتمه)(?: کار| همکاری)?|پایان(?: کار| همکاری)?|تا(?: تاریخ| سال)?|to|until|end(?:ed)?(?: date)?)$/i,
  period:
    /^(?:تاریخ|مدت(?: همکاری| اشتغال| کار| زمان)?|بازهٔ?(?: زمانی)?|زمان|سال(?:‌های)?|(?:سال|تاریخ) (?:اخذ|فارغ ?‌?التحصیلی|پایان)(?: مدرک| تحصیل)?|dates?|duration|period|years?|graduation(?: year)?)$/i,
  degree: /^(?:عنوان مدرک|مقطع(?: تحصیلی)?|(?:آخرین )?مدرک(?: تحصیلی)?|degree|qualification|level)$/i,
  field: /^(?:رشتهٔ?(?: تحصیلی)?|گرایش|field(?: of study)?|major)$/i,
  institution:
    /^(?:(?:نام )?(?:دانشگاه|مؤسسه آموزشی|موسسه آموزشی|مرکز آموزشی|واحد آموزشی|محل تحصیل)(?: محل تحصیل)?|institut(?:e|ion)|university|school|college)$/i,
  grade: /^(?:معدل|gpa|grade|average)$/i,
  description:
    /^(?:شرح (?:وظایف|کار|فعالیت)|وظایف|مسئولیت‌?ها|دستاوردها|توضیحات|فعالیت‌?ها|(?:main )?(?:activities|responsibilities|duties|achievements)(?: and responsibilities)?|description)$/i,
  /** Nobody who hires needs them. */
  aside:
    /^(?:(?:علت|دلیل) (?:ترک|قطع|خروج).*|(?:میزان )?حقوق.*|(?:آخرین )?حقوق.*|نوع (?:همکاری|قرارداد)|تلفن.*|reason for leaving|why i left|salary)$/i,
  number: /^(?:ردیف|#|no\.?)$/i,
}

export type Label = keyof typeof labels

export const labelOf = (text: string): Label | undefined =>
  (Object.keys(labels) as Label[]).find((label) => labels[label].test(text.trim()))

const labelled = /^([^:]{1,40}?)\s*:\s*(.*)$/

/** «آخرین حقوق: …», «علت ترک کار: …» */
export const isAside = (line: string): boolean =>
  !line.includes('\t') && labelOf(labelled.exec(line)?.[1] ?? '') === 'aside'

export type Labelled = Partial<Record<Label, string>> & {
  /** What stands above the first label of an entry. */
  heading?: string
}

/** «مدرک: لیسانس عمران، دانشگاه …» says more than its label. */
export const withoutLabel = (line: string): string =>
  ['degree', 'field', 'institution', 'period', 'role', 'company'].includes(
    labelOf(labelled.exec(line)?.[1] ?? '') ?? '',
  )
    ? line.replace(labelled, '$2')
    : line

/** The entries of a form, where each part of a job has its name in front; nothing for a section of another kind. */
export function labelledEntries(lines: readonly string[], left: string[]): Labelled[] | undefined {
  const cells = lines.flatMap((line) => line.split('\t'))
  const known = cells.map((cell) => labelOf(labelled.exec(cell)?.[1] ?? ''))
  const telling = known.filter((label) => label && !['description', 'aside', 'number'].includes(label))
  if (telling.length < (/[،,–-] /.test(lines[0] ?? '') ? 2 : Math.min(2, cells.length))) return undefined
  // «مدت: ۴ سال» below titles without labels
  if (telling.every((label) => label === 'period')) return undefined
  const entries: Labelled[] = []
  /** «۱. شرکت …» above «سمت: …» */
  let heading: string | undefined
  const describe = (text: string | undefined) => {
    const last = entries.at(-1)
    if (text && last) last.description = [last.description, text].filter(Boolean).join('\n')
    else if (text) left.push(text)
  }
  for (const [at, cell] of cells.entries()) {
    const label = known[at]
    const value = labelled.exec(cell)?.[2]?.trim() ?? ''
    const last = entries.at(-1)
    if (label === 'number') continue
    if (label === 'aside') left.push(cell)
    // "From Jan 2016 to Mar 2020"
    else if (!label && last && !last.period && readRange(cell) && tidy(without(cell, readRange(cell)!)) === '')
      last.period = cell
    else if (!label || label === 'description') {
      describe(heading)
      heading = label || cell.includes(':') || isBullet(cell) ? undefined : cell
      if (!heading) describe(label ? value : cell)
    } else if (!last || last[label] !== undefined) {
      // What is named again belongs to the next one.
      entries.push({ [label]: value, ...(heading && { heading: withoutMark(heading) }) })
      heading = undefined
    } else {
      describe(heading)
      heading = undefined
      last[label] = value
    }
  }
  describe(heading)
  return entries
}
