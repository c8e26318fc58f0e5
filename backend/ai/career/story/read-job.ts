import { isWritten } from '#backend/ai/hub/words/dictionary.ts'
import { isEmployer, type Kind, kindOf, squeezed } from './lexicon.ts'
import type { Piece } from './piece.ts'
import { thisYear } from './times.ts'
import { dated, is, lengthOf, type Told } from './told.ts'
import { written } from './words.ts'

/** «شرکت», «هنرستان» say nothing by themselves. */
const isKindOnly = (text: string): boolean => kindOf(squeezed(text)) === 'place'

const ofSchool = /^(?:استاد|مدرس|هیئت|عضو|کارمند|کارشناس|رئیس|مسئول|معاون|مدیر|پژوهش|مربی|نگهبان|کتابدار|دستیار|منشی)/

export function readJob(span: readonly Piece[], next: Piece | undefined): { told: Told; cost: number } | undefined {
  const found = new Map<Kind, Piece>()
  const verbs: Kind[] = []
  const notes: string[] = []
  let opener: Kind | undefined
  let isThere = false
  let cost = 0.5
  for (const [at, piece] of span.entries()) {
    const { kind } = piece
    const behind = span[at + 1]
    const isBegun = span.slice(0, at).some((one) => !is(one, 'now', 'next', 'before', 'self', 'and', 'also'))
    if (piece.isOpen) return undefined
    if (is(piece, 'now', 'next', 'before', 'self')) {
      if (isBegun) return undefined
      if (kind !== 'self') opener = kind
    } else if (kind === 'and') {
      if (at > 0) return undefined
    } else if (kind === 'in') {
      if (!is(behind, 'place', 'school', 'city', 'unit', 'same', 'also', 'word')) return undefined
    } else if (piece.text === 'با') {
      // «با نشر چشمه همکاری داشتم»
      if (!is(behind, 'place') || !is(span.at(-1), 'worked', 'works')) return undefined
    } else if (kind === 'as') {
      if (!is(behind, 'role')) return undefined
    } else if (kind === 'same') isThere = true
    // «بودم تو پالادیوم»
    // «دفتر آتی طرح»
    else if (
      piece.text === 'طرح' &&
      /^(?:دفتر|شرکت|استودیو|آتلیه|گروه) /.test(found.get('place')?.text ?? '') &&
      !piece.mark
    ) {
      found.set('place', { ...found.get('place')!, text: `${found.get('place')!.text} طرح` })
    } else if (kind === 'word') {
      if (!is(span[at - 1], 'in') || !found.has('place') || piece.isBeing || isWritten(written(piece.text)))
        return undefined
      found.set('city', piece)
      cost += 0.3
    } else if (kind === 'unit') {
      // «شرکت بلند پایه»
      if (!isBegun || /^(?:بخش|قسمت|واحد|شعبه|گروه|سرویس|خط|کلاس|پایه)$/.test(piece.text)) return undefined
      notes.push(piece.text)
    } else if (kind === 'school') {
      // «معمارم، دانشگاه یزد»: they have learnt it there.
      const role = found.get('role')
      const isLearntThere =
        (role?.isBeing || is(span[at - 1], 'am')) && !is(span[at - 1], 'in') && role && !ofSchool.test(role.text)
      if (found.has('place') || piece.mark || isLearntThere) return undefined
      found.set('place', piece)
      cost += 0.2
    } else if (kind === 'place' && found.has('place') && is(span[at - 1], 'in') && !piece.text.includes(' ')) {
      // «کارگاه جلیلوند تو قیدار»
      if (found.has('city') || piece.isBeing || isEmployer(squeezed(piece.text))) return undefined
      found.set('city', piece)
    } else if (is(piece, 'role', 'place', 'city', 'range', 'since', 'until', 'year', 'long')) {
      // «۱۵ سال تهران کار کردم»
      const isSomewhere =
        found.has('place') ||
        is(span[at - 1], 'in') ||
        (!behind?.mark && is(behind, 'worked', 'place', 'long', 'range'))
      if (found.has(kind) || (kind === 'city' && !isSomewhere)) return undefined
      // «بودم آشپز»
      if (kind === 'role' && verbs.some((verb) => /^(?:was|am|worked|works)$/.test(verb))) cost += 1
      found.set(kind, piece)
      if (piece.isBeing) verbs.push(piece.done ?? 'am')
    } else if (is(piece, 'was', 'worked', 'became', 'moved', 'am', 'works')) {
      verbs.push(kind)
    } else if (kind === 'experience') {
      if (!found.has('long') || (behind ? !is(behind, 'in', 'have', 'am', 'also') : next && !next.mark))
        return undefined
    } else if (kind === 'have') {
      // «کلینیک مهر رو دارم»
      if (piece.text === 'دارم' && is(span[at - 1], 'place') && !isEmployer(squeezed(span[at - 1]!.text)))
        verbs.push('works')
      // «۱۴ سال سابقه دارم تو پروژه … بودم» tells two things.
      else if (!span.some((other) => other.kind === 'experience') || is(span.at(-1), 'was', 'worked')) return undefined
    } else if (kind !== 'also') return undefined
  }
  const [role, place, range, since, until, long, year] = (
    ['role', 'place', 'range', 'since', 'until', 'long', 'year'] as const
  ).map((kind) => found.get(kind))
  // «اپراتور هستم دو سال …»
  const isLongBehind =
    long &&
    !long.time?.isNow &&
    !long.mark &&
    next?.mark === '' &&
    span.slice(0, span.indexOf(long)).some((piece) => is(piece, 'am', 'works') || (piece.isBeing && !piece.done))
  const isPast = verbs.some((verb) => verb === 'was' || verb === 'worked')
  // «دارای ده سال سابقه کار در … هستم»: it may be over.
  const isHad = span.some(({ kind }) => kind === 'experience')
  const isRetired = role?.text.endsWith(' بازنشسته') === true
  const isPresent =
    !isRetired && ((!isHad && verbs.some((verb) => verb === 'am' || verb === 'works')) || opener === 'now')
  const end = range?.time?.end ?? until?.time?.end ?? year?.time?.end
  const isUntilNow = range?.time?.isNow === true || until?.time?.isNow === true
  const isDated = Boolean(range || since || long || year || isUntilNow)
  if (role && /^عضو(?! هی)/.test(role.text) && !isDated) return undefined
  // «یه فروشگاه آنلاین هم طراحی کردم»: what was made, or where?
  const isMade =
    role?.done && place && span.indexOf(place) < span.indexOf(role) && !span.some(({ kind }) => kind === 'in')
  if (isMade) return undefined
  // «تو تولیدی نگین بودم راسته‌دوز بودم», but «مشاور مدرسه بودم مرکز مهر هم بودم» tells two.
  const [held, again] = span.flatMap((piece, at) => (is(piece, 'was', 'worked') ? at : []))
  if (again !== undefined && !is(span[held! + 1], 'role', 'long')) return undefined
  // «صندوق و فروش با من بود», «پشتیبانی شبکه»
  if (is(span.at(-1), 'unit') && next?.mark === '' && is(next, 'and', 'word', 'skill')) return undefined
  if (!role && place?.text.startsWith('بندر ')) return undefined
  // They pay the pension.
  if (place?.text === 'تامین اجتماعی' && span.some(({ text }) => text.includes('بازنشسته'))) return undefined
  // «پسرم تو تابلوسازی کار کرده»
  if (/ (?:کرده|بوده|می ?‌?کنه|می ?‌?کرده?)(?: |$)/.test(place?.text ?? '')) return undefined
  // «هتل و اداره زیاد کار کردم»
  if (/^\S+ و |(?:^| )(?:زیاد|بیشتر|همه|چند)(?: |$)/.test(place?.text ?? '') && isKindOnly(place!.text.split(' ')[0]!))
    return undefined
  const isBare = place !== undefined && isKindOnly(place.text)
  if (
    verbs.length > 3 ||
    !(role ? place || isDated : place && (isDated || (!isBare && verbs.some((verb) => verb !== 'moved'))))
  )
    return undefined
  if (
    (isPresent && (isPast || end)) ||
    (isUntilNow && verbs.includes('was')) ||
    (range && (since || until)) ||
    (year && (range || since || until || long || !isPast)) ||
    (long?.time?.isNow && isPast) ||
    isLongBehind
  )
    return undefined
  // «بعدش تا ۱۴۰۲ …»: since when?
  if (until && !since && !until.time?.isNow && opener !== 'next' && !long) return undefined
  // «از ۹۵ شرکت … بودم»: until when?
  if (since && !end && (isPast || verbs.includes('became'))) return undefined
  // «خیاطم، ۱۲ ساله» says no more than what somebody is.
  if (role && isPresent && !place && !since) return undefined
  const last = end ?? (range || since ? String(thisYear()) : undefined)
  const [first, final] = [range?.time?.start ?? since?.time?.start, last].map((date) => Number(date?.slice(0, 4)))
  if (long && first && final && Math.abs(final - first - long.time!.years!) > 1.6) return undefined
  if (!isDated) cost += isPresent ? 0.3 : 0.9
  if (!role) cost += 0.6
  if (!place) cost += 0.7
  if (verbs.length === 0) cost += 0.3
  // «استخر قدس ۹ سال نجات‌غریق»: or is that the next job?
  if (verbs.length === 0 && span.at(-1) === role && is(span.at(-2), ...dated)) cost += 0.6
  if (isRetired) notes.push('بازنشسته')
  return {
    cost,
    told: {
      kind: 'job',
      job: {
        role: isRetired ? role.text.replace(/(?<=ا)ی بازنشسته$| بازنشسته$/, '') : role?.text,
        company: place?.text,
        location: found.get('city')?.text,
        start: range?.time?.start ?? since?.time?.start ?? year?.time?.end,
        end,
        isNow: isUntilNow || isPresent || long?.time?.isNow === true || (since !== undefined && !end),
        long: long && lengthOf(long),
        notes,
        isThere,
        isEarlier: opener === 'before',
      },
    },
  }
}
