import type { Piece } from './piece.ts'
import { readJob } from './read-job.ts'
import { readPaper, readSkills, readStudy } from './read-learning.ts'
import { readExperience, readOthers, readTitle } from './read-person.ts'
import { type Clause, dated, endings, is } from './told.ts'

const leaving = /^(?:رسمی|بازنشست|بازخرید|تعدیل|استعفا|ورشکست|متاهل|مجرد|بیکار|راحت|آماده|ن?می ?‌?(?:خوا|تون))/

/** Whether what stands before and behind belongs to others. */
function isFree(pieces: readonly Piece[], from: number, to: number): boolean {
  const [first, last, previous, next] = [pieces[from]!, pieces[to - 1]!, pieces[from - 1], pieces[to]]
  // A verb belongs to what stands before it.
  if (is(first, ...endings)) return false
  const isEnded = is(last, ...endings) || last.isBeing === true
  const isClosed =
    isEnded ||
    last.isEnded ||
    is(
      last,
      ...dated,
      'school',
      'degree',
      'skill',
      'language',
      'level',
      'person',
      'city',
      'same',
      'greeting',
      'unit',
      'experience',
    )
  if (next && !next.mark) {
    // «درجه‌دار ۱۲ سال بازخرید شدم»
    const isLeaving = leaving.test(next.text)
    if ((is(next, ...endings) && (!isLeaving || is(last, 'also'))) || /^(?:را|رو)$/.test(next.text)) return false
    if (next.text === 'که' && !is(last, ...dated)) return false
    if (next.text === 'تا' && !isEnded && !is(first, 'person', 'self')) return false
    if (is(next, 'word') && !isClosed) return false
    // «نمایندگی بوتان تو رشت بودم ۴ سال», «شیفت شب هم می‌تونم وایسم»
    if (is(last, 'place') && is(next, 'in') && is(pieces[to + 1], 'city') && is(pieces[to + 2], 'was', 'worked'))
      return false
    if (is(last, 'unit') && is(next, 'also') && is(pieces[to + 1], 'verb')) return false
    const isTitle = is(first, 'role') && first === last && first.mark !== ''
    if (
      is(next, 'in', 'with') &&
      !isEnded &&
      !isTitle &&
      !is(last, 'person', 'greeting', 'school', 'degree', 'place', ...dated)
    )
      return false
  }
  if (!previous || first.mark || is(first, 'now', 'next', 'before', 'self', 'greeting')) return true
  // «می‌خواهم در شرکتی …»
  if (!is(first, 'person') && previous.kind === 'verb' && /خوا|تون|توان/.test(previous.text)) return false
  // «دنبال شیفت در بیمارستان …», «احیا و تریاژ بلدم»
  let at = from - 1
  while (is(pieces[at], 'also', 'and', 'unit') && !pieces[at]!.mark) at -= 1
  const before = pieces[at]
  const isApart = !before || before.isBeing || pieces.slice(at + 1, from).some(({ mark }) => mark)
  if (isApart) return true
  // «من گوهر پرستارم»
  if (is(before, 'word') && is(pieces[at - 1], 'self')) return true
  const isTied = is(before, 'word', 'particle', 'in', 'with', 'as', 'home', 'paper')
  return !isTied || (at === from - 1 && is(first, 'home', ...dated))
}

const longest = 14

/** All that may be meant from one piece on. */
export function clausesAt(pieces: readonly Piece[], from: number): Clause[] {
  const clauses: Clause[] = []
  for (let to = from + 1; to <= Math.min(pieces.length, from + longest); to += 1) {
    if (to > from + 1 && pieces[to - 1]!.mark === '.') break
    if (!isFree(pieces, from, to)) continue
    const span = pieces.slice(from, to)
    const isEnd = pieces[to]?.mark !== ''
    const isApart = isEnd && span[0]!.mark !== ''
    // What goes on behind a comma ends at one.
    if (!isEnd && span.slice(1).some(({ mark }) => mark !== '')) continue
    for (const read of [
      readJob(span, pieces[to]),
      readTitle(span, pieces[from - 1], pieces[to]),
      readExperience(span, isApart, pieces[from - 1]),
      readStudy(span),
      readSkills(span, isApart, pieces[to]),
      readPaper(span, isEnd),
      readOthers(span, pieces[from - 1], isEnd),
    ])
      if (read) clauses.push({ from, to, ...read })
  }
  return clauses
}
