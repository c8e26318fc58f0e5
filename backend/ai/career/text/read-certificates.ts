import type { Fact } from '../career-facts.ts'
import { parted, withoutMark } from './list-marks.ts'
import { isClean, isTold } from './position-names.ts'
import { type Reader, readFact, readPeriod, readRange, tidy, waiting, without } from './read-parts.ts'
import { isWorkplace } from './roles-and-places.ts'

/** Who gives certificates and awards. */
const issuers =
  /دانشگاه|سازمان|فنی و حرفه ?‌?ای|جهاد|کانون|انجمن|وزارت|اداره|شرکت|مؤسسه|موسسه|آموزشگاه|مجتمع|آکادمی|هلال|cent(?:er|re)|organi[sz]ation|institute|universit|academy|college|council|coursera|udemy|association/i

const isDate = (line: string) => {
  const period = readPeriod(line)
  return period !== undefined && tidy(without(line, period)) === ''
}

/** "Tax declaration", "Iran Accountants Association", "2020": one certificate in three lines. */
function withDates(lines: readonly string[]): readonly string[] {
  if (!isDate(lines.at(-1) ?? '')) return lines
  const joined: string[] = []
  let block: string[] = []
  for (const line of lines) {
    block.push(line)
    if (!isDate(line)) continue
    joined.push(...(block.length < 4 ? [block.join(', ')] : block))
    block = []
  }
  return joined
}

/** Not what one has learned */
const ofPerson = /^(?:married|single|military service|age\b|متأهل|متاهل|مجرد|پایان خدمت)/i

/** Certificates and awards: each a line with its year and who gave it. */
export const readDated =
  (title: 'name' | 'title', date: 'issue_date' | 'date'): Reader =>
  (lines) => {
    const facts: Fact[] = []
    // "ATLS (2015), ACLS (2017)"
    const each = withDates(lines).flatMap((line) => {
      const parts = line.split(/[،,] /)
      // "CELTA (2016), IELTS 8"
      const isList = parts.every((part) => !isDate(part)) && parts.slice(0, -1).some(readPeriod)
      return parts.length > 1 && (parts.every(readPeriod) || isList) ? parts : [line]
    })
    for (const [at, line] of each.entries()) {
      const text = withoutMark(line)
      const period = readPeriod(text)
      const pieces = parted((period ? without(text, period, '\t') : text).replace(/^issued |,? issued(?=\t|$)/gi, ''))
      const last = facts.at(-1)
      // «اینکوترمز ۲۰۲۰ - اتاق بازرگانی - ۱۳۹۹»: only one of them is a date.
      if (period && readPeriod(without(text, period, '\t'))) {
        facts.push(readFact({ [title]: tidy(text) }))
        continue
      }
      // "Coursera", "Issued Aug 2020": of the one above
      if (last && /^(?:issued|credential|see credential)/i.test(text)) {
        if (period) last[date] = period.end ?? period.start
        continue
      }
      if (last && /^issued/i.test(each[at + 1] ?? '')) {
        last.issuer = text
        continue
      }
      const issuer = pieces.length > 1 && issuers.test(pieces.at(-1)!) ? pieces.pop() : undefined
      if (
        pieces.length === 0 ||
        line.length > 140 ||
        /:\s/.test(text) ||
        !pieces.every(isClean) ||
        pieces.some((piece) => /^(?!issued$)[a-z]+$/.test(piece)) ||
        isTold(text) ||
        ofPerson.test(text) ||
        (readRange(text) && pieces.some(isWorkplace))
      )
        facts.push(waiting(readFact({ [title]: tidy(text) })))
      // «کنترل کیفی، ایمنی زیستی» are two, «ICDL – ۱۳۹۸» is one.
      else if (!period && !issuer && lines.length === 1)
        facts.push(...pieces.map((name) => readFact({ [title]: name })))
      else facts.push(readFact({ [title]: pieces.join('، '), issuer, [date]: period?.end ?? period?.start }))
    }
    return facts
  }
