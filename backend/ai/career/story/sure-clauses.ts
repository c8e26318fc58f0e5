import type { Kind } from './lexicon.ts'
import type { Piece } from './piece.ts'
import type { Clause, Job } from './told.ts'

/** What it costs to leave a piece unread: the more it tells, the more. */
const weights: Partial<Record<Kind, number>> = {
  role: 2.2,
  place: 2.2,
  range: 1.4,
  since: 1.4,
  until: 1.2,
  long: 1.2,
  degree: 1.6,
  school: 1.2,
  skill: 1,
  language: 1,
  person: 3,
  greeting: 3,
  paper: 1,
  was: 0.8,
  worked: 0.8,
  experience: 1,
  word: 1,
}

const weightOf = ({ kind }: Piece): number => weights[kind] ?? 0.3

/** Two readings that are as good as each other leave open what was meant. */
const margin = 0.5

const is = (piece: Piece | undefined, ...kinds: Kind[]): boolean => piece !== undefined && kinds.includes(piece.kind)

export const isTime = (piece: Piece | undefined): boolean => is(piece, 'range', 'since', 'until', 'year', 'long')

/** Whether somebody is or was something there. */
const isBeing = (piece: Piece): boolean =>
  (piece.isBeing && piece.kind !== 'word') || is(piece, 'was', 'am', 'became', 'worked', 'works')

const isDated = ({ start, end, long }: Job): boolean => Boolean(start ?? end ?? long)

interface Reading {
  cost: number
  clauses: Clause[]
}

/** The reading of a story that leaves the least unread. */
function bestReading(
  pieces: readonly Piece[],
  clauses: readonly Clause[][],
  isAllowed: (clause: Clause) => boolean,
): Reading {
  const best: Reading[] = [{ cost: 0, clauses: [] }]
  for (let at = pieces.length - 1; at >= 0; at -= 1) {
    const rest = (to: number) => best[pieces.length - to]!
    const unread = rest(at + 1)
    // A time that is left right before a job would be of that job.
    const isLeft =
      isTime(pieces[at]) &&
      unread.clauses[0]?.from === at + 1 &&
      !pieces[at + 1]?.mark &&
      !(is(pieces[at], 'long') && is(pieces[at + 1], 'now', 'next', 'before'))
    let found: Reading = { cost: unread.cost + weightOf(pieces[at]!) + (isLeft ? 1.5 : 0), clauses: unread.clauses }
    for (const clause of clauses[at]!) {
      const cost = clause.cost + rest(clause.to).cost
      if (cost < found.cost && isAllowed(clause)) found = { cost, clauses: [clause, ...rest(clause.to).clauses] }
    }
    best.push(found)
  }
  return best.at(-1)!
}

/** Whether two readings tell the same job, one perhaps without its title. */
function isSame({ told }: Clause, { told: other }: Clause): boolean {
  if (told.kind !== 'job' || other.kind !== 'job') return false
  const [one, two] = [told.job, other.job]
  const isNamed = one.role === two.role || (one.company && (one.start || !one.role || !two.role))
  return Boolean(isNamed) && (['company', 'start', 'end', 'long'] as const).every((key) => one[key] === two[key])
}

/** What stands unread before and behind a clause, as far as nothing parts them. */
function besideOf(pieces: readonly Piece[], read: readonly Clause[], { from, to }: Clause): [Piece[], Piece[]] {
  const isUnread = (at: number) => !read.some((clause) => clause.from <= at && at < clause.to)
  const isEnd = (piece: Piece) => isBeing(piece) || is(piece, 'verb', 'have', 'know', 'studied')
  let begin = from
  if (!is(pieces[from], 'now', 'next', 'before'))
    while (begin > 0 && !pieces[begin]!.mark && isUnread(begin - 1) && !isEnd(pieces[begin - 1]!)) begin -= 1
  let end = to
  while (pieces[end] && !pieces[end]!.mark && isUnread(end) && !is(pieces[end], 'now', 'next', 'before')) {
    end += 1
    if (isEnd(pieces[end - 1]!) || is(pieces[end - 1], 'skill')) break
  }
  return [pieces.slice(begin, from), pieces.slice(to, end)]
}

/** What stands beside a job and wasn't read may be what it lacks. */
function isWhole(pieces: readonly Piece[], read: readonly Clause[], clause: Clause): boolean {
  const { from, to, told } = clause
  const jobs = read.filter((other) => other.told.kind === 'job')
  const [before, rest] = besideOf(pieces, read, clause)
  // «بنا هستم ۳۰ سال بنایی کردم | خونه و مدرسه ساختم»: another sentence.
  const isTimeOpen = isTime(pieces[to - 1]) && !pieces.slice(from, to).some(isBeing)
  const isOther = is(rest.at(-1), 'verb') && is(rest[0], 'place', 'role', 'word') && !isTimeOpen
  const behind = isOther ? [] : rest
  const isTrade = ({ told: other }: Clause) =>
    other.kind === 'title' || (other.kind === 'job' && other.job.isNow && other.job.role !== undefined)
  if (told.kind === 'experience') {
    const isOnly = pieces.every((piece, at) => !is(piece, 'long', 'range', 'since') || (from <= at && at < to))
    // «آرایشگرم. ۹ سال. از ۹۴ تا ۹۸ سالن رز»: all of it, where it is no less than what follows.
    const yearsOf = (of: readonly Piece[]) => of.reduce((sum, { time }) => sum + (time?.years ?? 0), 0)
    const isAll =
      jobs.every((job) => job.from >= to) &&
      yearsOf(pieces.slice(from, to)) >= jobs.reduce((sum, job) => sum + yearsOf(pieces.slice(job.from, job.to)), 0)
    return read.some(isTrade) && (!told.isLone || (isOnly && jobs.length === 0) || isAll)
  }
  // «تکنسین آسانسورم. نقشه‌کشی می‌کنم با اتوکد»
  if (told.kind === 'title' && told.isDeed && read.some((other) => other !== clause && other.told.kind === 'title'))
    return false
  if (told.kind === 'title') return isBeing(pieces[to - 1]!) || !is(behind[0], 'place', 'and', 'unit', 'school')
  if (told.kind !== 'job') return true
  const { job } = told
  const own = pieces.slice(from, to)
  const [last, following] = [jobs.find((other) => other.to === from), jobs.find((other) => other.from === to)]
  const previous = jobs[jobs.indexOf(clause) - 1]?.told
  // «همون‌جا»: where?
  if (job.isThere && !job.company && !(previous?.kind === 'job' && previous.job.company)) return false
  // «سفارت نه، مال پالادیوم»
  if (is(own.at(-1), 'place') && pieces[to]?.text === 'نه') return false
  const lacks = (piece: Piece) =>
    (is(piece, 'role') && !job.role) || (is(piece, 'place') && !job.company) || (isTime(piece) && !isDated(job))
  if ([...before, ...behind].some(lacks)) return false
  // «معلم قرآن و پیش‌دبستانی»: two trades, or a place?
  const isSecond = read.some((other) => other.to === from && other.told.kind === 'title')
  if (is(own[0], 'and') && !own[0]!.mark && isSecond) return false
  // «قبلش لینوکس ادمین ۲ سال»: a part of the title?
  if (
    is(own[0], 'role') &&
    !own[0]!.mark &&
    is(before.at(-1), 'skill', 'word') &&
    !before.at(-1)!.isBeing &&
    before.length < 3
  )
    return false
  // «آشپزم یه رستوران تو تورنتو گفته …»
  if (
    is(own.at(-1), 'place') &&
    rest.some(({ text }) => /^(?:گفته|زده|داده|خواسته|گذاشته|می ?‌?خواد|می ?‌?ده)$/.test(text))
  )
    return false
  // «شرکت رایان ۸۹ تا ۹۶ مدیر محصول دیجی‌کالا»
  if (is(before.at(-1), 'place', 'role', 'school') && (isTime(own[0]) || is(own[0], 'place'))) return false
  // «با کاله و میهن کار کردم», «اسنپ‌فود و اسنپ‌باکس»
  const joined = is(own[0], 'and') ? before.at(-1) : undefined
  if (is(joined, 'place', 'role', 'word', 'skill') || (is(behind[0], 'and') && is(behind[1], 'place'))) return false
  // «انباردار همین شرکت بودم», «۳۰ سال شاگردی پدرم کردم»
  const end = behind.at(-1)
  const isOwed =
    end &&
    (isBeing(end) ||
      (end.isBeing && behind.length > 1) ||
      (isTime(own.at(-1)) && /^(?!ن?می).*(?:کردم|داشتم)$/.test(end.text)))
  if (isOwed && !own.some(isBeing)) return false
  // «انباردار بودم تو …»: what kind of place?
  if (is(behind[0], 'in') && !job.company && !/^(?:خونه|خانه|منزل)/.test(behind[1]?.text ?? '')) return false
  // «آرایشگر ۱۰ سال سابقه سالن ملکه بودم ۵ سال», «… فروشنده بودم دو سال فروشگاه زارا»
  // «۶ سال باشگاه آوا ۲ ساله هم آنلاین …»: what has its time in front leaves the next one to others.
  const isNext =
    behind.length > 1 && own.some((piece, at) => is(piece, 'long') && is(own[at + 1], 'place', 'role', 'in'))
  if (
    (is(behind[0], 'long') && job.long && !job.start && !isNext && !isBeing(behind.at(-1)!)) ||
    (is(behind[0], 'place') && isTime(own.at(-1)))
  )
    return false
  // «فروشنده بوتیک بودم دو سال فروشگاه زارا …»: two years of which?
  const isTorn = ({ told: other }: Clause, at: number) =>
    other.kind === 'job' && !isDated(other.job) && !other.job.isNow && isTime(pieces[at]) && !pieces[at]!.mark
  // «بعد رفتم هتل لاله از ۹۵ تو کافه نادری هستم»: since then in which of them?
  const isTimeless =
    following?.told.kind === 'job' &&
    !isDated(following.told.job) &&
    !pieces[to]!.mark &&
    !is(pieces[to], 'now', 'next', 'before', 'and')
  // «سالن اسپای هتل …»: one employer or two?
  const isSplit = (at: number) => {
    let [end, begin] = [at - 1, at]
    while (is(pieces[end], 'unit')) end -= 1
    while (is(pieces[begin], 'also')) begin += 1
    const isParted = pieces.slice(end + 1, begin + 1).some(({ mark }) => mark)
    return is(pieces[end], 'place') && is(pieces[begin], 'place') && !isParted
  }
  // «ادمین یه مزون و یه کافه‌ام»
  const isShared = following && is(pieces[to], 'and') && !pieces[to]!.mark && !isDated(job) && !own.some(isBeing)
  return !(isShared || isSplit(to) || (following && isTime(own.at(-1)) && isTimeless) || (last && isTorn(last, from)))
}

/** What can only be meant in one way. */
export function sureClauses(pieces: readonly Piece[], clauses: readonly Clause[][]): Clause[] {
  const best = bestReading(pieces, clauses, () => true)
  const isSure = (clause: Clause) =>
    clause.told.kind !== 'job' ||
    bestReading(pieces, clauses, (other) => !isSame(clause, other)).cost - best.cost > margin
  const unsure = best.clauses.filter((clause) => !isSure(clause))
  // What no longer counts may have been part of what stands beside it, or tell something else.
  for (;;) {
    const isOpen = ({ from, to, told }: Clause) =>
      unsure.some((other) => from < other.to && other.from < to && told.kind === other.told.kind)
    const { clauses: read } = bestReading(pieces, clauses, (clause) => !isOpen(clause))
    const torn = read.filter((clause) => !isWhole(pieces, read, clause))
    if (torn.length === 0) return read
    unsure.push(...torn)
  }
}
