import { withCommas } from '#backend/ai/hub/text-tools/sentence-borders.ts'
import { isPastStem } from '#backend/ai/hub/words/verbs.ts'
import type { Fact } from '../career-facts.ts'
import { readFact, waiting } from '../text/read-parts.ts'
import type { Kind } from './lexicon.ts'
import { hasVerb, inOwnWords } from './own-words.ts'
import type { Piece } from './piece.ts'
import { isTime } from './sure-clauses.ts'
import { type Clause, endings, is, type Job } from './told.ts'

/** Alone they say nothing. */
const ties: Kind[] = [
  'now',
  'next',
  'before',
  'in',
  'as',
  'and',
  'also',
  'self',
  'with',
  'particle',
  'greeting',
  'same',
]

const ofWork: Kind[] = ['role', 'place', 'range', 'since', 'long']

/** «دنبال کارم» */
const isWish = ({ text }: Piece): boolean => /^(?:دنبال|بازنشسته|بیکار|آزاد|مستقل)/.test(text)

interface Run {
  from: number
  to: number
}

interface Unread {
  fact: Fact
  /** The job of which it tells more. */
  of?: Job
  /** What somebody says there that they are or were. */
  role?: string
  /** Where that job was. */
  company?: string
  isSkill?: boolean
}

/** Whether one sentence surely ends and another begins before a piece. */
function bordersOf(story: string, pieces: readonly Piece[], isRead: (at: number) => boolean) {
  const ends = new Set(withCommas(story).ends.flatMap(({ at, chance }) => (chance > 0.6 ? at : [])))
  return (at: number): boolean => {
    const [previous, next] = [pieces[at - 1], pieces[at]]
    if (!previous || !next || next.mark === '.') return true
    // «می‌رفتم | دفتر خدمات …»
    if (!next.mark && goesSomewhere.test(previous.text) && !is(next, ...beginnings)) return false
    // «انباردار بودم | از ۹۴ تا ۹۸ سرپرست شدم»: until then, or since?
    if (!next.mark && isTime(next) && !isRead(at - 1) && !isTimed(pieces, at - 1)) return false
    if (previous.isBeing === true || is(previous, ...endings))
      return next.mark !== '' || isRead(at - 1) || isRead(at) || ends.has(previous.to) || is(next, ...beginnings)
    // «بعد شدم مسئول خرید»
    if (is(previous, 'became') && is(next, 'role') && !next.mark && !is(pieces[at - 2], 'role', 'word')) return false
    // «بازنشسته آموزش و پرورش، سی سال دبیر بودم»
    if (next.mark === ',' && is(next, ...beginnings)) {
      const end = pieces.findIndex((piece, place) => place > at && piece.mark !== '')
      if (hasVerb(pieces.slice(at, end < 0 ? undefined : end))) return true
    }
    return (
      isRead(at - 1) &&
      (next.mark === ',' ? !is(previous, 'skill', 'language') : isTime(previous) || is(next, ...beginnings))
    )
  }
}

/** Whether a sentence that ends there tells when. */
function isTimed(pieces: readonly Piece[], end: number): boolean {
  let at = end
  while (at >= 0 && !isTime(pieces[at]) && !(at < end && is(pieces[at], ...endings)) && !pieces[at]!.mark) at -= 1
  return isTime(pieces[at])
}

/** What stands together among the pieces that nobody has read. */
function runsIn(pieces: readonly Piece[], isRead: (at: number) => boolean, isBorder: (at: number) => boolean): Run[] {
  const runs: Run[] = []
  const hasTold = ({ from, to }: Run) => hasVerb(pieces.slice(from, to))
  for (const at of pieces.keys()) {
    if (isRead(at)) continue
    const last = runs.at(-1)
    // «یک سال هم لمیز، لته آرت بلدم», «ام‌دی‌اف، هشت سال کارگاه …»
    const isTold =
      pieces[at]!.mark === ',' &&
      ((isTime(pieces[at]) && pieces[at + 1]?.mark === '') || pieces.slice(last?.from, at).some(isTime))
    const isNew = last?.to !== at || isTold || isBorder(at) || is(pieces[at], 'now', 'next', 'before')
    // «پاکبان بودم. ۸ سال.», but «نسخه می‌گیرم. قفسه می‌چینم. ۳ ساله.» means all of it.
    const isLone = is(pieces[at], 'long') && pieces[at + 1]?.mark !== '' && mayLast(pieces[at]!, pieces[at - 1])
    const isOfLast =
      last?.to === at &&
      isLone &&
      !(pieces[at]!.mark === '.' && hasTold(last) && runs.at(-2)?.to === last.from && hasTold(runs.at(-2)!)) &&
      !is(pieces[at - 1], 'know') &&
      (hasTold(last) || is(pieces[at - 1], 'place'))
    if (!isNew || isOfLast) last!.to = at + 1
    else runs.push({ from: at, to: at + 1 })
  }
  // «پیک بودم | با موتور خودم»
  const isTail = ({ from, to }: Run) =>
    !pieces[from]!.mark &&
    is(pieces[from], 'with', 'in') &&
    !hasVerb(pieces.slice(from, to)) &&
    runs.some((other) => other.to === from && hasVerb(pieces.slice(other.from, from)))
  return runs
    .map(({ from, to }) => ({ from, to: runs.find((run) => run.from === to && isTail(run))?.to ?? to }))
    .filter(({ from, to }) => !isTail({ from, to }))
}

/** What the clauses have left: whole sentences as one writes them, all else waits in its owner's words. */
export function unreadIn(story: string, pieces: readonly Piece[], read: readonly Clause[]): Unread[] {
  const isRead = (at: number) => read.some(({ from, to }) => from <= at && at < to)
  const isBorder = bordersOf(story, pieces, isRead)
  const runs = runsIn(pieces, isRead, isBorder)
  const piecesIn = ({ from, to }: Run) => pieces.slice(pieces[from]!.kind === 'and' ? from + 1 : from, to)
  const toldIn = (run: readonly Piece[]) => story.slice(run[0]!.from, run.at(-1)!.to)
  /** «کمک می‌کردم | لباس انتخاب کنن»: what goes on without a mark has to make sense, too. */
  const goesOn = (at: number) => {
    const next = pieces[at]?.mark === '' && !is(pieces[at], ...beginnings) && runs.find(({ from }) => from === at)
    const run = next ? piecesIn(next) : []
    return run.length > 0 && !hasVerb(run) && !inOwnWords(run, toldIn(run))
  }
  let behind: { at: number; job?: Job } = { at: -1 }
  return runs.flatMap(({ from, to }): Unread[] => {
    const run = piecesIn({ from, to })
    if (!run.some((piece) => !ties.includes(piece.kind) || isWish(piece))) return []
    const name = toldIn(run)
    const before = read.find((clause) => clause.to === from)?.told
    // «مهندس نرم‌افزار | با ۷ سال تجربه در جاوا»
    const isWith = run[0]!.text === 'با' && is(run[1], 'long') && is(run[2], 'experience') && pieces[to]?.mark !== ''
    if (isWith && before?.kind === 'title') return [{ fact: readFact({ name: `${before.role} ${name}` }) }]
    // «برنامه‌نویس react ۳ سال …»
    const skills = run.filter(({ kind }) => kind === 'skill')
    if (skills.length > 0 && run.every((piece) => is(piece, 'skill', 'and') && !piece.isCraft))
      return skills.map(({ text }) => ({ fact: readFact({ name: text }), isSkill: true }))
    const isTold = hasVerb(run)
    // «متره، صورت‌وضعیت، ایتبس»
    const isParted = (at: number) => isBorder(at) || (!isTold && pieces[at]?.mark !== '')
    // «فرش فرستادم | آلمان و ایتالیا»
    const isRest =
      !isTold && !run[0]!.mark && from > 0 && !isRead(from - 1) && /^(?:فرستادم|بردم)$/.test(pieces[from - 1]!.text)
    const isWhole = !isRest && isParted(from) && isParted(to) && !goesOn(to) && !(to === pieces.length && maySign(run))
    const tellsWork = run.some(({ kind }) => ofWork.includes(kind))
    const job = before?.kind === 'job' ? before.job : behind.at === from ? behind.job : undefined
    // «بعد خودم مشتری گرفتم»: when, if not in a job?
    const isLater = is(run[0], 'next') && !tellsWork
    const sentence = isWhole && !isLater ? inOwnWords(run, name) : undefined
    if (!sentence) {
      if (!tellsWork && !is(run[0], 'next', 'now', 'before')) behind = { at: to, job }
      return [{ fact: waiting(readFact({ name }, tellsWork ? ['name'] : [])) }]
    }
    const fact = readFact({ name: sentence })
    // «برنامه‌نویس جاوا ۶ سال. بانک ملت.»
    if (job && !job.company && run.length === 1 && is(run[0], 'place')) {
      behind = { at: to, job }
      return [{ fact, of: job, company: run[0]!.text }]
    }
    // «یه اپ هم تو بازار دارم» tells of no job that is over.
    const isPast = !isTold || /(?<!بل)[دت]م$/.test(sentence)
    const isOfJob = job !== undefined && !tellsWork && (job.isNow || (isPast && !is(run[0], 'now', 'next')))
    behind = { at: to, job: isOfJob ? job : undefined }
    // «شیفت شب», «ماهی ۴۰ تا»: of which work?
    if (!isOfJob && !isTold && !tellsWork && !isFullList(sentence)) return [{ fact: waiting(readFact({ name })) }]
    const held = run.find(
      (piece, at) =>
        is(piece, 'role') &&
        !is(run[at - 1], 'place', 'word') &&
        (piece.isBeing || is(run[at + 1], 'was', 'am', 'became')),
    )
    return [{ fact, of: isOfJob ? job : undefined, role: held?.text }]
  })
}

/** «سیم‌کشی و دوربین», «طراحی شبکه فشار متوسط» */
const isFullList = (text: string): boolean => / و |، /.test(text) || text.split(' ').length > 3

/** «نظافت می‌کنم ۵ ساله», but «دوربین چک می‌کردم. ۴۰ ساله» tells somebody's age. */
const mayLast = ({ time }: Piece, before: Piece | undefined): boolean =>
  !time?.isNow || ((time.years ?? 0) < 18 && !isPastStem(before?.text.replace(/^ن?می ?‌?|م$/g, '') ?? ''))

/** «کوشا نامدار»: who signs with a name that nobody here knows. */
const maySign = (run: readonly Piece[]): boolean =>
  run[0]!.mark === '.' && run.length < 4 && run.every(({ kind }) => /^(?:word|role|city)$/.test(kind))

const goesSomewhere = /^(?:ن?می ?‌?)?(?:رفتم|رم|روم|اومدم|آمدم|برگشتم|بردم|برم)$|^دادم$/
const beginnings: Kind[] = ['long', 'range', 'since', 'now', 'next', 'before', 'self', 'greeting', 'person']
